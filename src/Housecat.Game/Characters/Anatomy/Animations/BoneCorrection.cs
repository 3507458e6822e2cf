using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Anatomy.Animations;

/// <summary>
/// Moves a bone on top of its animation. Clips only rewrite what they key, so corrections would otherwise pile up.
/// </summary>
public sealed class BoneCorrection(Transform bone)
{
    private (Vector3 Position, Quaternion Rotation) _animated;
    private (Vector3 Position, Quaternion Rotation)? _corrected;

    public Transform Bone => bone;

    /// <summary>Takes back as much of the last correction as no clip has overwritten since.</summary>
    public void Undo()
    {
        if (bone.LocalPosition == _corrected?.Position)
            bone.LocalPosition = _animated.Position;
        if (bone.LocalRotation == _corrected?.Rotation)
            bone.LocalRotation = _animated.Rotation;
        _corrected = null;
    }

    /// <summary>In world space.</summary>
    public void Apply(Vector3 position, Quaternion rotation)
    {
        _animated = (bone.LocalPosition, bone.LocalRotation);
        bone.SetPose(position, rotation);
        _corrected = (bone.LocalPosition, bone.LocalRotation);
    }
}
