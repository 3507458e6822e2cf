using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>
/// Takes back the last frame's solving before the next, so it never builds up on bones that no clip keys.
/// </summary>
internal sealed class PoseCorrections
{
    private readonly HashSet<Transform> _noted = [];
    private readonly List<(Transform Bone, LocalPose Before, LocalPose After)> _changes = [];

    public void Note(Transform bone)
    {
        if (_noted.Add(bone))
            _changes.Add((bone, LocalPose.Of(bone), default));
    }

    public void Close()
    {
        for (var i = 0; i < _changes.Count; i++)
            _changes[i] = _changes[i] with { After = LocalPose.Of(_changes[i].Bone) };
    }

    /// <summary>What other code has set in the meantime stays.</summary>
    public void Undo()
    {
        foreach (var (bone, before, after) in _changes)
        {
            if (bone.LocalPosition == after.Position)
                bone.LocalPosition = before.Position;
            if (bone.LocalRotation == after.Rotation)
                bone.LocalRotation = before.Rotation;
        }
        _changes.Clear();
        _noted.Clear();
    }

    private readonly record struct LocalPose(Vector3 Position, Quaternion Rotation)
    {
        public static LocalPose Of(Transform bone) => new(bone.LocalPosition, bone.LocalRotation);
    }
}
