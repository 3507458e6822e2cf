using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Writes the raw poses of head and paws, lifted so that the head is at half the body's height.</summary>
public sealed class TrackedPoses : Behaviour
{
    /// <summary>Per second.</summary>
    private const float HeightFollowRate = 10f;

    internal TrackedRig trackedRig;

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

    private float HeadHeight => trackedRig.BodyCollider.Height / 2f;

    protected override void OnEnable() => Input.AfterUpdate += Track;

    protected override void OnDisable() => Input.AfterUpdate -= Track;

    protected override void OnStart() => _heightOffset = HeadHeight - headPosition().Y;

    private void Track()
    {
        var (raw, head, lift) = (trackedRig.RawInput, headPosition(), Vector3.Up * _heightOffset);
        raw.Head.SetLocalPose(head + lift, headRotation());
        if (TrackControllers)
        {
            raw.LeftHand.SetLocalPose(leftHandPosition() + lift, leftHandRotation());
            raw.RightHand.SetLocalPose(rightHandPosition() + lift, rightHandRotation());
        }

        _heightOffset = Scalar.Lerp(_heightOffset, HeadHeight - head.Y, HeightFollowRate * Time.FixedDeltaTime);
    }
}
