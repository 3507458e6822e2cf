/*
 * Copies head and paw poses from replaceable delegates into the rig's raw transforms, under one
 * shared vertical offset. OnStart sets the offset from the first head sample; from then on each
 * input update makes Track write the poses and ease the offset towards its new target. The rig and
 * its body collider must be in place before OnStart runs.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Writes the raw poses of head and paws, lifted so that the head is at half the body's height.</summary>
public sealed class TrackedPoses : Behaviour
{
    /// <summary>Per second.</summary>
    private const float HeightFollowRate = 10f;

    internal TrackedRig _trackedRig;

    // Where the poses come from.
    internal Func<Vector3> _headPosition = () => Vector3.Zero;
    internal Func<Quaternion> _headRotation = () => Quaternion.Identity;
    internal Func<Vector3> _leftHandPosition = () => Vector3.Zero;
    internal Func<Quaternion> _leftHandRotation = () => Quaternion.Identity;
    internal Func<Vector3> _rightHandPosition = () => Vector3.Zero;
    internal Func<Quaternion> _rightHandRotation = () => Quaternion.Identity;

    private float _heightOffset;

    /// <summary>Whether the paws' poses are written too.</summary>
    public bool TrackControllers { get; set; } = true;

    private float HeadHeight => _trackedRig.BodyCollider.Height / 2f;

    protected override void OnEnable() => Input.AfterUpdate += Track;

    protected override void OnDisable() => Input.AfterUpdate -= Track;

    protected override void OnStart() => _heightOffset = HeadHeight - _headPosition().Y;

    private void Track()
    {
        // The head is sampled once, so the pose written and the offset's next target come from the
        // same reading.
        var (raw, head, lift) = (_trackedRig.RawInput, _headPosition(), Vector3.Up * _heightOffset);
        raw.Head.SetLocalPose(head + lift, _headRotation());
        if (TrackControllers)
        {
            raw.LeftHand.SetLocalPose(_leftHandPosition() + lift, _leftHandRotation());
            raw.RightHand.SetLocalPose(_rightHandPosition() + lift, _rightHandRotation());
        }

        // The poses above used the previous offset; this one serves the next update. With a
        // capsule 1.0 high and the head at 1.6, the target is 0.5 - 1.6 = -1.1, and a fixed step
        // of 0.02 s closes 10 * 0.02 = 0.2 of the gap.
        _heightOffset = Scalar.Lerp(_heightOffset, HeadHeight - head.Y, HeightFollowRate * Time.FixedDeltaTime);
    }
}
