using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>Writes the raw poses of head and paws, lifted so that the head is at half the body's height.</summary>
public sealed class LocomotionControllersTracker : Behaviour
{
    /// <summary>Per second.</summary>
    private const float HeightFollowRate = 10f;

    /// <summary>Only its height counts, and that is rewritten in every frame: move it late in the frame.</summary>
    public Vector3 PositionOffset;

    /// <summary>Euler degrees added to the head's rotation.</summary>
    public Vector3 RotationOffset;

    internal LocomotionRig locomotionRig;

    // Where the poses come from.
    internal Func<Vector3> headPosition = () => Vector3.Zero;
    internal Func<Quaternion> headRotation = () => Quaternion.Identity;
    internal Func<Vector3> leftHandPosition = () => Vector3.Zero;
    internal Func<Quaternion> leftHandRotation = () => Quaternion.Identity;
    internal Func<Vector3> rightHandPosition = () => Vector3.Zero;
    internal Func<Quaternion> rightHandRotation = () => Quaternion.Identity;

    private float _heightOffset;

    /// <summary>Whether the paws' poses are written too.</summary>
    public bool TrackControllers { get; set; } = true;

    protected override void OnEnable() => Input.AfterUpdate += Track;

    protected override void OnDisable() => Input.AfterUpdate -= Track;

    protected override void OnStart() => _heightOffset = PositionOffset.Y - headPosition().Y;

    protected override void OnFrame() => PositionOffset.Y = locomotionRig.BodyCollider.Height / 2f;

    private void Track()
    {
        var (raw, head, lift) = (locomotionRig.RawInput, headPosition(), Vector3.Up * _heightOffset);
        raw.Head.SetLocalPose(head + lift, Quaternion.Euler(headRotation().EulerAngles + RotationOffset));
        if (TrackControllers)
        {
            raw.LeftHand.SetLocalPose(leftHandPosition() + lift, leftHandRotation());
            raw.RightHand.SetLocalPose(rightHandPosition() + lift, rightHandRotation());
        }

        _heightOffset = Scalar.Lerp(_heightOffset, PositionOffset.Y - head.Y, HeightFollowRate * Time.FixedDeltaTime);
    }
}
