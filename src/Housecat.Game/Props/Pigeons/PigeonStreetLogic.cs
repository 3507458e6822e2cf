/*
 * Extends the pigeon to several touchable parts, and to being switched off when it is far away.
 * OnWake subscribes the additional markers to FeelTouch, which remembers the touched one so that
 * squeezing is read from that part. The activation methods stop and restart the animator, and
 * IsCanBeDeactivated delays sleep until a suitable moment of the idle animation.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Pigeons;

/// <summary>The street pigeon, which can be caught by any of its parts and sleeps far from the cat.</summary>
public sealed class PigeonStreetLogic : Pigeon, IActivationHandler, IDeactivationBlocker
{
    public const string IdleTag = "idle";

    /// <summary>The share of an idle loop in which it may fall asleep.</summary>
    private const float LoopStart = 0.05f;

    internal Curve _flyCurve;

    // Seconds.
    internal float delayToVoiceSound = 0.5f;
    internal float untouchableDelay = 1f;

    private SurfaceMarker[] _surfaceMarkerAdditionals = [];
    private SurfaceMarker? grabbedSurfaceMarker;
    private float _touchableAt;

    protected override SurfaceMarker? HeldMarker => grabbedSurfaceMarker;
    protected override float SqueakPause => delayToVoiceSound;

    [Uncalled]
    public void FlyAway(bool withUntouhableDelay)
    {
        // FeelTouch ignores touches until this time, one second ahead by default, so a paw can't
        // bring the pigeon down as it leaves.
        if (withUntouhableDelay)
            _touchableAt = Time.Now + untouchableDelay;
        FlyAway();
    }

    [Uncalled]
    public void FullUngrab()
    {
        foreach (var marker in _surfaceMarkerAdditionals.Append(_surfaceMarker))
            marker.ReleaseFromPaws();
    }

    /// <summary>
    /// A limp pigeon must wake with its animator still off, or animation would fight the physics.
    /// </summary>
    public void OnActivateObject() => _animator.Enabled = !WasTouched;

    public void OnDeactivateObject() => _animator.Enabled = false;

    public bool IsCanBeDeactivated() =>
        _animator.CurrentState() is var state && state.HasTag(IdleTag) && state.NormalisedTime % 1f < LoopStart;

    protected override Tween EaseFlight(Tween flight) => flight.Eased(_flyCurve);

    protected override void OnWake()
    {
        base.OnWake();
        // The main marker is left out because the base has already subscribed it; a second
        // subscription would run FeelTouch twice for each touch.
        _surfaceMarkerAdditionals = Array.FindAll(
            GetAllInChildren<SurfaceMarker>(),
            marker => marker != _surfaceMarker
        );
        foreach (var marker in _surfaceMarkerAdditionals)
            marker.OnSurfaceTouch += FeelTouch;
    }

    protected override void FeelTouch(SurfaceDetector paw, SurfaceMarker marker)
    {
        if (Time.Now < _touchableAt)
            return;
        // Null until the first accepted touch, so until then the squeeze is read as 0.
        grabbedSurfaceMarker = marker;
        base.FeelTouch(paw, marker);
    }
}
