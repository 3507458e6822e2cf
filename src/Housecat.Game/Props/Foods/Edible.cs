using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Foods;

/// <summary>Something that a mouth can eat, in three bites. The last of it goes down whole.</summary>
public sealed class Edible : Behaviour
{
    /// <summary>The share of it that is gone after each of the first bites.</summary>
    private static readonly float[] Bites = [0.4f, 0.72f];

    /// <summary>In the mouth's space, and the seconds until it is there.</summary>
    private static readonly Vector3 Before = new(0f, 0.015f, 0.11f);
    private const float BringingTime = 0.2f;

    /// <summary>Seconds.</summary>
    private const float SwallowTime = 0.12f;

    public bool IsCanBeEaten = true;

    /// <summary>Seconds from one bite to the next.</summary>
    internal float _biteTime;

    /// <summary>The colour that a bite lays open, by its place in the mesh. Without it, that of the crumbs.</summary>
    internal Func<Vector3, Colour>? _insideAt;

    private DissolveTeleporter _dissolveTeleporter;
    private ParticleSystem? _crumbsParticleSystem;

    public event Action<Edible>? OnEdibleEaten;

    public SurfaceMarker? SurfaceMarker { get; private set; }

    /// <summary>From the bite on, so that two mouths can't both have it.</summary>
    public bool IsEaten { get; private set; }

    /// <summary>Returns whether there was anything to eat.</summary>
    /// <param name="mouth">It is bitten from there.</param>
    /// <param name="isHeldUp">It goes along with the mouth.</param>
    public bool Eat(Transform? mouth = null, bool isHeldUp = false)
    {
        if (!IsCanBeEaten || IsEaten)
            return false;

        IsEaten = true;
        SurfaceMarker?.ReleaseFromPaws();
        // A paw that took it in the frame until it dissolves would bring it back.
        SurfaceMarker?.SurfaceType = SurfaceType.None;
        StartRoutine(Vanish(mouth ?? Transform, isHeldUp));
        return true;
    }

    protected override void OnWake()
    {
        _dissolveTeleporter = Require<DissolveTeleporter>();
        _crumbsParticleSystem = GetInChildren<ParticleSystem>();
        SurfaceMarker = GetInParent<SurfaceMarker>();
    }

    protected override void OnStart() => _crumbsParticleSystem?.StartColour = _dissolveTeleporter.DissolveColor;

    private IEnumerator<Wait> Vanish(Transform mouth, bool isHeldUp)
    {
        _crumbsParticleSystem?.Transform.SetParent(isHeldUp ? mouth : null);
        if (isHeldUp)
            _crumbsParticleSystem?.Transform.LocalPosition = Before;
        _crumbsParticleSystem?.Play();
        yield return Wait.Frame;

        _dissolveTeleporter.Dissolve();
        if (_dissolveTeleporter.Phantom is { } remains)
        {
            // It is bitten, instead of dissolving, and stays as browned as it was.
            remains.SharedMaterials = _dissolveTeleporter.OriginalMaterials;
            if (isHeldUp)
                BringTo(mouth, remains);
            StartRoutine(Shrink(remains, mouth));
        }
        OnEdibleEaten?.Invoke(this);
        yield return Wait.Seconds(_crumbsParticleSystem?.Duration ?? 0f);
        _crumbsParticleSystem?.Transform.SetParent(Transform);
    }

    /// <summary>From the paw, which has let go of it, to where the player sees it being eaten.</summary>
    private static void BringTo(Transform mouth, MeshRenderer remains)
    {
        var look = remains.Transform;
        look.SetParent(mouth);
        var way = Before - mouth.InverseTransformPoint(remains.Bounds.Centre);
        look.TweenLocalPosition(look.LocalPosition + way, BringingTime);
    }

    private IEnumerator<Wait> Shrink(MeshRenderer remains, Transform mouth)
    {
        remains.CastsShadows = true;
        var crumbs = _dissolveTeleporter.DissolveColor;
        var marks = new BiteMarks(remains.Mesh!, _insideAt ?? (_ => crumbs));
        foreach (var share in Bites)
        {
            var (place, up) = (remains.Transform, remains.Transform.InverseTransformDirection(Vector3.Up));
            var (lips, left) = (place.InverseTransformPoint(mouth.Position), remains.Mesh);
            yield return Wait.For(Jobs.Schedule(() => left = marks.Bite(lips, up, share)));
            if (remains.IsDestroyed)
                yield break;
            remains.Mesh = left;
            yield return Wait.Seconds(_biteTime);
            if (remains.IsDestroyed)
                yield break;
        }
        remains.Transform.TweenScale(0f, SwallowTime);
    }
}
