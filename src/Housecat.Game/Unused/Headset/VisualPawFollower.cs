/*
 * Moves and turns its object towards FollowTarget after the frame's ordinary updates, with
 * position and rotation switched on separately. FollowTarget must be set if either switch is on.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Trails a paw's body late in each frame.</summary>
public sealed class VisualPawFollower : Behaviour
{
    public Transform FollowTarget;
    /// <summary>
    /// Share of the remaining gap closed each frame: 1 lands on the target at once, 0.5 halves the
    /// gap, so the trailing depends on the frame rate.
    /// </summary>
    public float PositionLerpFactor = 1f;
    public float RotationLerpFactor = 1f;
    public bool IsFollowPosition;
    public bool IsFollowRotation;
    public bool IsLeftPaw;

    internal bool _isOnlyYRotation;

    protected override void OnLateFrame()
    {
        if (IsFollowPosition)
            Transform.Position = Vector3.LerpClamped(Transform.Position, FollowTarget.Position, PositionLerpFactor);
        if (!IsFollowRotation)
            return;

        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, FollowTarget.Rotation, RotationLerpFactor);
        if (_isOnlyYRotation)
            Transform.EulerAngles = Transform.EulerAngles with { Y = FollowTarget.EulerAngles.Y };
    }
}
