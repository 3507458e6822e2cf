/*
 * Runs a stick through its cycle: a grab calls Light, which widens the blast area and starts a
 * timed tween; the tween drives Burn, and its completion calls Explode. Area events keep
 * _affectedRbs up to date, so the blast needs no search of its own. Explode pushes those bodies,
 * frees the stick from paws and socket, raises Exploded and breaks it. DynamiteBoxLogic counts
 * those events and later calls ResetDynamite, which makes the stick ready to be lit again. _isLit
 * stays set from the grab until that reset.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Sockets;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Dynamite;

/// <summary>A stick of dynamite: it lights when it is grabbed, and blows away the bodies near it.</summary>
public sealed class DynamiteLogic : AreaListener
{
    private const float PopInSeconds = 0.5f;

    private static readonly ShaderProperty Progress = "_Progress";

    /// <summary>Seconds.</summary>
    internal float _explosionDelay = 3f;

    /// <summary>Newtons, for one step.</summary>
    [SetByContent]
    internal float _explosionForce = 10f;

    internal float _explosionRadius = 0.75f;
    internal SurfaceMarker _surfaceMarker;
    internal Breakable _breakable;
    internal Transform _dynamiteVisual;
    internal MeshRenderer _dynamiteRenderer;
    internal Socketable? _socketable;

    /// <summary>A sphere, on an object of its own: it is scaled.</summary>
    internal DistanceCheckArea _dynamiteArea;
    internal DistanceCheckAgent _dynamiteAgent;
    internal ParticleSystem _explosionFX;

    /// <summary>The spark, which runs through the three points in turn.</summary>
    internal Transform _fireFX;
    internal Transform _firstPoint;
    internal Transform _secondPoint;
    internal Transform _thirdPoint;
    internal MeshRenderer _wick;

    /// <summary>
    /// Bodies now inside the blast area, each held once. One may be destroyed while listed, so
    /// Explode checks before pushing.
    /// </summary>
    private readonly List<Rigidbody> _affectedRbs = [];
    private readonly LoopingSound _wickLoop = new();
    private AudioEventSystem _audioEventSystem;
    private bool _isLit;

    public event Action? Exploded;

    /// <summary>A spent stick is hidden, and may be brought back among the same bodies.</summary>
    protected override bool ListensWhileDisabled => true;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <summary>Brings a spent stick back, to be broken only by exploding again.</summary>
    public void ResetDynamite()
    {
        SceneObject.SetActive(true);
        _dynamiteRenderer.Enabled = true;
        // Starts from nothing so that the tween below has the whole size to grow through.
        _dynamiteVisual.LocalScale = Vector3.Zero;
        _dynamiteVisual.TweenScale(1f, PopInSeconds).Eased(Ease.OutBack).During(TweenPhase.Late);
        _audioEventSystem.PlayOnObject(_audioEventSystem.FlipLighterOpen, SceneObject);

        _fireFX.SceneObject.SetActive(false);
        _isLit = false;
        // Returns the spark to the first point and the wick to unburnt.
        Burn(0f);
        // The parent comes first, because the zero position below is measured from it; in the
        // other order the effect could end up away from the stick.
        _explosionFX.Transform.SetParent(Transform);
        _explosionFX.Transform.LocalPosition = Vector3.Zero;
        _breakable.IsCanBreak = _breakable.IsBreaked = false;
    }

    protected override void OnWake()
    {
        // The area has no extent until Light scales it up, so an unlit stick gathers no bodies.
        _dynamiteArea.Transform.LocalScale = Vector3.Zero;
        _surfaceMarker.OnSurfaceGrab += Light;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _surfaceMarker.OnSurfaceGrab -= Light;
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        // Leaves out the stick's own agent, so that it does not blow itself away, and agents
        // without a body, which could not be pushed.
        if (area != _dynamiteArea || agent == _dynamiteAgent || agent.Get<Rigidbody>() is not { } body)
            return;

        if (!entered)
            _affectedRbs.Remove(body);
        else if (!_affectedRbs.Contains(body))
            _affectedRbs.Add(body);
    }

    private void Light(SurfaceDetector paw, SurfaceMarker marker)
    {
        // A second grab while the wick burns must not start a second countdown.
        if (_isLit)
            return;

        _isLit = true;
        // Scale works as a diameter, so the radius is doubled: 0.75 gives a scale of 1.5. Bodies
        // that come within reach after lighting are still caught, as the area stays open until the
        // blast.
        _dynamiteArea.Transform.LocalScale = new Vector3(2f * _explosionRadius);
        _wickLoop.Play(_audioEventSystem.DynamiteLoop, Transform);
        _fireFX.SceneObject.SetActive(true);
        Tweens.Progress(_explosionDelay, Burn).OnComplete(Explode).For(this);
    }

    private void Burn(float progress)
    {
        // Each half of the progress covers one leg: 0.25 is midway between the first and second
        // points, and 0.75 becomes 0.75 * 2 - 1 = 0.5, midway between the second and third. The
        // points are read anew on each call, so the spark follows a stick that is carried about.
        _fireFX.Position =
            progress < 0.5f
                ? Vector3.LerpClamped(_firstPoint.Position, _secondPoint.Position, progress * 2f)
                : Vector3.LerpClamped(_secondPoint.Position, _thirdPoint.Position, progress * 2f - 1f);
        _wick.Material.SetFloat(Progress, progress);
    }

    private void Explode()
    {
        _wickLoop.Stop();
        _audioEventSystem.PlayOnObject(_audioEventSystem.DynamiteExplode, SceneObject);
        foreach (var body in _affectedRbs)
            if (body is { IsDestroyed: false, IsKinematic: false })
                body.AddExplosionForce(_explosionForce, Transform.Position, _explosionRadius);

        // Shrunk only after the loop, since bodies that leave the area are taken out of the list
        // the loop reads.
        _dynamiteArea.Transform.LocalScale = Vector3.Zero;
        _surfaceMarker.ReleaseFromPaws();
        _socketable?.LastSocket?.ForceUnattach(dueToDisabling: true);
        // Raised before the stick breaks. The box's refill begins with a wait, so its reset does
        // not overtake the break below.
        Exploded?.Invoke();
        // ResetDynamite leaves this flag off, so it has to be set again before Break is called.
        _breakable.IsCanBreak = true;
        _breakable.Break();
    }
}
