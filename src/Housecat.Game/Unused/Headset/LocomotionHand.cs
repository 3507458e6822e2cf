/*
 * Every physics step turns the raw input pose into a world target, measures how fast that target
 * moves, and sets the body's velocity so that it would arrive within the step. Surfaces can hold
 * the body back, and the contact code reads the gap that remains as the direction of the push. The
 * previous positions carry over between steps, so a jump of the hand calls for ResetVelocities or
 * ResetHand.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Unused.Headset;

/// <summary>
/// One of the rig's paws: a small body that chases its input pose and reports the surfaces it pushes on.
/// </summary>
public sealed partial class LocomotionHand : Behaviour
{
    /// <summary>While it is set, no sample reaches the rig's states.</summary>
    public bool IsDisabled;

    internal VRController handSide;

    /// <summary>From the input pose to the target, in the pose's own frame.</summary>
    internal Vector3 offset;
    internal bool followController = true;
    internal TrackedRig _trackedRig;
    internal Transform visualHand;
    internal Transform visualHandTarget;
    internal Transform defaultPose;
    internal Rigidbody rigidbody;
    internal Speedometer speedometer;

    private Vector3 _velocityLocal;
    private Vector3 _prevPosLocal;
    private Vector3 _prevPosWorld;

    public RealHandTransform RealHandTransform { get; set; }

    public float HandSpeed { get; private set; }

    /// <summary>Of the target, in the world.</summary>
    public Vector3 MoveVelocity { get; private set; }

    public Rigidbody Rigidbody => rigidbody;

    public Transform VisualHand => visualHand;

    public Transform VisualHandTarget => visualHandTarget;

    public VRController HandSide => handSide;

    public HandAntiStuckHelper AntiStuckHelper => field ??= Require<HandAntiStuckHelper>();

    public Collider[] Colliders { get; private set; } = [];

    public RealHandTransform GetTargetPosition()
    {
        var space = _trackedRig.TrackingSpace;
        var raw = handSide == VRController.Left ? _trackedRig.RawInput.LeftHand : _trackedRig.RawInput.RightHand;
        var rotation = space.Rotation * raw.LocalRotation;
        // The offset is turned by the hand's world rotation, so it swings with the paw.
        var position = space.TransformPoint(raw.LocalPosition) + rotation * offset;
        return new(position, raw.LocalPosition, raw.LocalRotation, rotation, handSide);
    }

    /// <summary>Puts the hand on its target, at rest.</summary>
    public void ResetHand()
    {
        rigidbody.ResetInertiaTensor();
        rigidbody.ResetCentreOfMass();
        IsTouch = false;
        ResetVelocities();
        // This uses the stored target and reads no input, so RealHandTransform must be up to date
        // before the call.
        Transform.Position = RealHandTransform.position;
    }

    public void ResetVelocities()
    {
        // The next step measures its velocities from the default pose, as that becomes the
        // previous position.
        rigidbody.Velocity = _velocityLocal = MoveVelocity = Vector3.Zero;
        (_prevPosLocal, _prevPosWorld) = (defaultPose.LocalPosition, defaultPose.Position);
    }

    protected override void OnWake() => Colliders = GetAllInChildren<Collider>();

    protected override void OnPhysicsStep()
    {
        var target = RealHandTransform = GetTargetPosition();
        if (!target.controllerActive)
            return;
        // Measured inside the tracking space, this leaves out the rig's own travel: if the rig
        // moves 0.02 in a 0.01 s step and the hand is still within it, this is 0 while
        // MoveVelocity is 2.
        _velocityLocal = (target.localPosition - _prevPosLocal) / Time.DeltaTime;
        MoveVelocity = (target.position - _prevPosWorld) / Time.DeltaTime;
        // The whole gap is covered in one step: 0.1 at 0.02 s gives a speed of 5. A kinematic body
        // is left alone.
        if (followController && !rigidbody.IsKinematic)
            rigidbody.Velocity = (target.position - Transform.Position) / Time.DeltaTime;
        (_prevPosLocal, _prevPosWorld) = (target.localPosition, target.position);
        HandSpeed = speedometer.LocalLinearSpeed;
    }
}
