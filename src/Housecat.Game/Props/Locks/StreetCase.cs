/*
 * Runs a hinged lid through two states, latched and open. While a latched lid is held, each
 * physics step turns the downward hinge force into strain, which tilts the lid and its clasps
 * slightly, and enough force opens it. An open lid latches again once it has risen and come back
 * down. Latch makes both changes of state, and OnLateFrame shows the strain that the physics steps
 * have worked out.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Locks;

/// <summary>The lid of a case, whose locks strain under a downward pull and then let it spring open.</summary>
public sealed class StreetCase : Behaviour
{
    private const float StrainSmoothing = 15f;

    internal HingeJoint _hingeJoint;

    /// <summary>Newtons, downwards on the hinge.</summary>
    internal float openThresholdForce = 50f;

    /// <summary>The share of that force at which the strain looks full.</summary>
    internal float visualOpenThresholdForceMultiplier = 1f;
    internal Transform[] locks = [];
    internal ParticleSystem[] closeFxes = [];

    // Degrees.
    [SetByContent]
    internal float locksMaxOpenAngle = 10f;
    internal float maxClosedLimit = 0.5f;
    internal float closeCaseAngle = 0.5f;
    internal float targetOpenedAngle = 120f;
    internal float targetMaxOpenedAngle = 120f;
    internal float targetClosedAngle;

    internal float targetOpenedSpring = 6f;
    internal float targetClosedSpring = 6000f;

    private AudioEventSystem _audioEventSystem;
    private SurfaceMarker _surfaceMarker;
    private float visualOpenStep;
    private float maxAngle;
    private bool isOpened;

    /// <summary>A lid that has just been unlocked is still down, and must not latch again for that.</summary>
    private bool _hasRisen;

    public event Action? OnOpen;

    public bool IsGrabbed => _surfaceMarker.IsGrabbed;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _surfaceMarker = Require<SurfaceMarker>();

    protected override void OnPhysicsStep()
    {
        if (IsGrabbed && !isOpened)
        {
            // Downward force is negative on Y, so it is negated, and an upward one counts as no
            // pull.
            Strain(MathF.Max(0f, -_hingeJoint.CurrentForce.Y));
            return;
        }
        // With closeCaseAngle at 0.5, a lid must first pass 0.5 degrees and then return to 0.5 or
        // less before it latches.
        if (isOpened && _hingeJoint.Angle > closeCaseAngle)
            _hasRisen = true;
        else if (isOpened && _hasRisen)
            Latch(isOpen: false, limit: 0f, targetClosedSpring, targetClosedAngle);
        // Reached whenever no strain is applied, so the clasps ease back after a release and also
        // after opening.
        visualOpenStep = Scalar.Lerp(visualOpenStep, 0f, Time.DeltaTime * StrainSmoothing);
    }

    protected override void OnLateFrame()
    {
        // Holds the visible lid to the strained angle when physics lets it overshoot. At a step of
        // 0.4 and a limit of 0.5, maxAngle is 0.2, and the lid is put back to 0.2 once it passes
        // 0.7.
        if (
            !isOpened
            && Transform.LocalEulerAngles is var angles
            && Scalar.DeltaAngle(0f, angles.X) > maxAngle + maxClosedLimit
        )
            Transform.LocalEulerAngles = angles.WithX(maxAngle);
        foreach (var clasp in locks)
            clasp.LocalRotation = Quaternion.Euler(locksMaxOpenAngle * visualOpenStep, 0f, 0f);
    }

    private void Strain(float pull)
    {
        // A multiplier of 0.8 would show full strain at 40 of the 50 newtons, before the lid
        // gives.
        var strain = Scalar.InverseLerp(0f, openThresholdForce * visualOpenThresholdForceMultiplier, pull);
        visualOpenStep = Scalar.Lerp(visualOpenStep, strain, Time.DeltaTime * StrainSmoothing);
        maxAngle = maxClosedLimit * visualOpenStep;
        _hingeJoint.Limits = _hingeJoint.Limits with { Max = maxAngle };
        // The raw pull decides, not the smoothed strain, so a sudden tug of 50 newtons opens the
        // lid at once even if the clasps have barely moved.
        if (Scalar.InverseLerp(0f, openThresholdForce, pull) < 1f)
            return;
        Latch(isOpen: true, targetMaxOpenedAngle, targetOpenedSpring, targetOpenedAngle);
        // Raised after Latch, so listeners find the lid already open. Latching shut raises no
        // event.
        OnOpen?.Invoke();
    }

    private void Latch(bool isOpen, float limit, float spring, float target)
    {
        (isOpened, _hasRisen) = (isOpen, false);
        _hingeJoint.Limits = _hingeJoint.Limits with { Max = limit };
        _hingeJoint.Spring = _hingeJoint.Spring with { Spring = spring, TargetAngle = target };
        foreach (var dust in closeFxes)
            dust.Play();
        _audioEventSystem.PlayOnObject(_audioEventSystem.RadioButtonPush, SceneObject);
    }
}
