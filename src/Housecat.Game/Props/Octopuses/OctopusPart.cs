using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Octopuses;

/// <summary>The body of the frozen octopus, which a joint holds until a paw has stretched it far enough.</summary>
public sealed class OctopusPart : Behaviour
{
    private const float Damper = 40f;
    private const float SnapTime = 0.02f;

    /// <summary>Metres that a paw may lag before it slips off an octopus that cannot be freed.</summary>
    private const float SlipDistance = 0.15f;

    /// <summary>On an object of its own, with this as its connected body.</summary>
    internal SixAxisJoint connectJoint;

    /// <summary>When it comes free, each of these snaps to the animation bone of the same index.</summary>
    internal List<Transform> visualBones = [];
    internal List<Transform> animationBones = [];

    /// <summary>Metres of pull at which the progress starts, and at which it is full.</summary>
    internal Vector2 distanceLimits;
    internal Collider legsCollider;
    internal bool canBeUnfreezed = true;
    internal Transform[] eyes = [];

    /// <summary>The cat's eyes, unless it is set.</summary>
    internal Transform? eyeFollowTarget;

    // Newtons a metre.
    internal float grabYSpring = 1000f;
    internal float defaultYSpring = 10000f;

    /// <summary>Metres that it may be pushed down before it is put back.</summary>
    internal float yMoveOffset = 0.1f;

    private Vector3 connectStartPosition;
    private bool isGrabbing;

    public event Action? OnGrabbed;
    public event Action? OnUnGrabbed;
    public event Action? OnUnfreezed;

    /// <summary>Each physics step of a pull, with its progress from 0 to 1.</summary>
    public event Action<float>? OnHold;

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();
    public bool IsUnfreezed { get; private set; }

    /// <summary>Restores a saved state, and so raises nothing.</summary>
    public void ImmediateUnfreeze()
    {
        var body = Require<Rigidbody>();
        (IsUnfreezed, legsCollider.Enabled, body.IsKinematic) = (true, true, true);
        connectJoint.ConnectedBody = null;
        SnapBones(1f);
        After(
            Octopus.RestoreDelay,
            () =>
            {
                SnapBones(1f);
                body.IsKinematic = false;
            }
        );
    }

    protected override void OnWake()
    {
        connectStartPosition = connectJoint.Transform.LocalPosition;
        legsCollider.Enabled = false;
        Get<GrabbableObject>()?.InteractBlockers.Add(() => IsUnfreezed);
        SurfaceMarker.OnSurfaceGrab += (_, _) => SetGrabbed(true, grabYSpring, OnGrabbed);
        SurfaceMarker.OnSurfaceRelease += (_, _) => SetGrabbed(false, defaultYSpring, OnUnGrabbed);
    }

    protected override void OnPhysicsStep()
    {
        if (IsUnfreezed)
            return;
        if (isGrabbing)
            MeasurePull();
        OctopusEyes.Follow(eyes, eyeFollowTarget ?? Graphics.MainCamera?.Transform);
    }

    protected override void OnLateFrame()
    {
        if (isGrabbing && !IsUnfreezed && Transform.LocalPosition.Y < connectStartPosition.Y - yMoveOffset)
            Transform.LocalPosition = Transform.LocalPosition.WithY(connectStartPosition.Y);
    }

    private void SetGrabbed(bool isGrabbed, float spring, Action? listeners)
    {
        if (IsUnfreezed)
            return;
        isGrabbing = isGrabbed;
        connectJoint.YDrive = new JointDrive(spring, Damper);
        listeners?.Invoke();
    }

    private void MeasurePull()
    {
        var progress = Scalar.InverseLerp(
            distanceLimits.X,
            distanceLimits.Y,
            Vector3.Distance(Transform.LocalPosition, connectStartPosition)
        );
        OnHold?.Invoke(progress);
        if (canBeUnfreezed && progress >= 1f)
            BreakFree();
        else if (!canBeUnfreezed && SurfaceMarker.FirstGrabbedSurfaceDetector?.Pid.DistanceToHand > SlipDistance)
            SurfaceMarker.ReleaseFromPaws();
    }

    private void BreakFree()
    {
        IsUnfreezed = true;
        connectJoint.ConnectedBody = null;
        Tweens
            .Progress(SnapTime, SnapBones)
            .OnComplete(() =>
            {
                legsCollider.Enabled = true;
                OnUnfreezed?.Invoke();
            })
            .For(this);
    }

    private void SnapBones(float share)
    {
        foreach (var (shown, animated) in visualBones.Zip(animationBones))
            shown.SetPose(
                Vector3.LerpClamped(shown.Position, animated.Position, share),
                Quaternion.SlerpClamped(shown.Rotation, animated.Rotation, share)
            );
    }
}
