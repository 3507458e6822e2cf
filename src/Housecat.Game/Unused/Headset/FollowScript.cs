/*
 * Follows a target's position, rotation or both. All three frame callbacks call Follow, which goes
 * on for the one phase that UpdateType names, so the type can be changed while running.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

public enum FollowingUpdateType
{
    LateFrame = 0,
    Frame = 1,
    PhysicsStep = 2,
}

/// <summary>Copies a target's pose, or eases towards it, in one phase of the frame.</summary>
public sealed class FollowScript : Behaviour
{
    public bool IsFollowing = true;
    public Transform FollowTarget;
    public FollowingUpdateType UpdateType;
    public bool IsFollowPosition;
    public bool IsFollowRotation;
    /// <summary>
    /// The share of the remaining way covered per call, not per second: with a factor below 1, the
    /// pace depends on how often the chosen phase runs.
    /// </summary>
    public float PositionLerpFactor = 1f;
    public float RotationLerpFactor = 1f;

    internal bool _isOnlyYRotation;

    private float _rotationLerpFactor = 1f;

    /// <summary>
    /// Swaps the factor out for 1, which makes rotation immediate. Pair each call with
    /// EnableRotationLerp, because a second call in a row would store the 1 in place of the factor.
    /// </summary>
    public void DisableRotationLerp() => (_rotationLerpFactor, RotationLerpFactor) = (RotationLerpFactor, 1f);

    public void EnableRotationLerp() => RotationLerpFactor = _rotationLerpFactor;

    protected override void OnPhysicsStep() => Follow(FollowingUpdateType.PhysicsStep);

    protected override void OnFrame() => Follow(FollowingUpdateType.Frame);

    protected override void OnLateFrame() => Follow(FollowingUpdateType.LateFrame);

    private void Follow(FollowingUpdateType phase)
    {
        if (!IsFollowing || phase != UpdateType)
            return;

        if (IsFollowPosition)
            Transform.Position = Vector3.LerpClamped(Transform.Position, FollowTarget.Position, PositionLerpFactor);
        if (!IsFollowRotation)
            return;

        var own = Transform.EulerAngles;
        // Keeps its own pitch and roll when only yaw is followed: own angles (10, 0, 0) and a
        // target yaw of 90 give (10, 90, 0).
        var wanted = _isOnlyYRotation
            ? Quaternion.Euler(own.X, FollowTarget.EulerAngles.Y, own.Z)
            : FollowTarget.Rotation;
        Transform.Rotation = Quaternion.SlerpClamped(Transform.Rotation, wanted, RotationLerpFactor);
    }
}
