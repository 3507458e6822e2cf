using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Foods;

/// <summary>Something that a mouth can eat: it dissolves in a puff of crumbs.</summary>
public sealed class Edible : Behaviour
{
    public bool IsCanBeEaten = true;

    private DissolveTeleporter _dissolveTeleporter;
    private ParticleSystem? _crumbsParticleSystem;

    public event Action<Edible>? OnEdibleEaten;

    public SurfaceMarker? SurfaceMarker { get; private set; }

    /// <summary>From the bite on, so that two mouths can't both have it.</summary>
    public bool IsEaten { get; private set; }

    /// <summary>Returns whether there was anything to eat.</summary>
    public bool Eat()
    {
        if (!IsCanBeEaten || IsEaten)
            return false;

        IsEaten = true;
        SurfaceMarker?.ReleaseFromPaws();
        StartRoutine(Vanish());
        return true;
    }

    protected override void OnWake()
    {
        _dissolveTeleporter = Require<DissolveTeleporter>();
        _crumbsParticleSystem = GetInChildren<ParticleSystem>();
        SurfaceMarker = GetInParent<SurfaceMarker>();
    }

    protected override void OnStart() => _crumbsParticleSystem?.StartColour = _dissolveTeleporter.DissolveColor;

    private IEnumerator<Wait> Vanish()
    {
        _crumbsParticleSystem?.Transform.SetParent(null);
        _crumbsParticleSystem?.Play();
        yield return Wait.Frame;

        _dissolveTeleporter.Dissolve();
        OnEdibleEaten?.Invoke(this);
        yield return Wait.Seconds(_crumbsParticleSystem?.Duration ?? 0f);
        _crumbsParticleSystem?.Transform.SetParent(Transform);
    }
}
