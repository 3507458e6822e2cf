/*
 * Holds one pose's channel values while its goals are worked into bone rotations. Resolve bends a
 * limb for each goal and writes the result into the same values that Place reads, so Place gives
 * the final position of a bone only after Resolve has run. Place climbs from a bone to the root
 * and composes moves and turns on the way back.
 */
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Animation.Authoring;

/// <summary>A pose on its way into a clip: Euler angles become quaternions, and goals become bent limbs.</summary>
internal sealed class PosedFrame(Pose pose)
{
    /// <summary>
    /// A fresh dictionary, because Resolve overwrites rotations and the pose must stay unchanged.
    /// Goals and their weights are left out so that they don't become tracks.
    /// </summary>
    private readonly Dictionary<Channel, Vector4> _values = pose
        .Values.Where(each => each.Key.Kind is not (ChannelKind.Goal or ChannelKind.GoalWeight))
        .ToDictionary(
            each => each.Key,
            each =>
                each.Key.Kind == ChannelKind.Rotation
                    ? Quaternion.Euler(each.Value.AsVector3()).AsVector4()
                    : each.Value
        );

    public Dictionary<Channel, Vector4> Resolve(Skeleton? skeleton, string clipName)
    {
        // Goals are solved one after another, each seeing the rotations that earlier ones wrote.
        foreach (var (channel, goal) in pose.Values.Where(each => each.Key.Kind == ChannelKind.Goal))
        {
            var limb = Limb.All.FirstOrDefault(each => each.End == channel.Target);
            if (skeleton is null || limb is null)
                throw new InvalidOperationException(
                    $"The clip \"{clipName}\" has no limb that ends in \"{channel.Target}\"."
                );
            var weights = pose.Values[channel with { Kind = ChannelKind.GoalWeight }];
            // A leg steadies its foot as strongly as it reaches, so a goal at half weight also
            // levels the foot by half. Other limbs use their own figure: 0 from Pose.Reach, 1 from
            // Pose.Place.
            var steadiness = skeleton.Legs.Contains(limb) ? weights.X : weights.Y;
            Reach(skeleton, limb, goal.AsVector3(), Scalar.Clamp01(weights.X), Scalar.Clamp01(steadiness));
        }
        return _values;
    }

    /// <summary>Where a bone is, in the space that the figure started in.</summary>
    public (Vector3 Position, Quaternion Rotation) Place(Skeleton skeleton, int index)
    {
        // An index below zero stands for the figure itself and ends the recursion.
        if (index < 0)
        {
            var root = new RootStep(_values.GetValueOrDefault(Channel.Root));
            return (root.Travel, root.Rotation);
        }
        var bone = skeleton.Bones[index];
        var parent = Place(skeleton, bone.Parent);
        var moved = _values.GetValueOrDefault(new Channel(ChannelKind.Position, bone.Name)).AsVector3();
        return (
            parent.Position + parent.Rotation * (skeleton.RestOffset(index) + moved),
            parent.Rotation * RotationOf(bone.Name)
        );
    }

    private void Reach(Skeleton skeleton, Limb limb, Vector3 goal, float weight, float steadiness)
    {
        // Every placement is read before the first SetRotation, since Place would otherwise mix
        // old and new rotations.
        var upperIndex = skeleton.IndexOf(limb.Upper);
        var parent = Place(skeleton, skeleton.Bones[upperIndex].Parent).Rotation;
        var upper = Place(skeleton, upperIndex);
        var lower = Place(skeleton, skeleton.IndexOf(limb.Lower));
        var end = Place(skeleton, skeleton.IndexOf(limb.End));

        // Weight 0 aims where the limb already ends, 0.5 halfway to the goal.
        var target = Vector3.Lerp(end.Position, goal, weight);
        var bend = LimbBend.Solve(upper.Position, lower.Position, end.Position, target, upper.Rotation * limb.Bend);
        var upperRotation = bend.Swing * upper.Rotation;
        var lowerRotation = bend.Swing * bend.Hinge * lower.Rotation;
        // Values are kept relative to the parent, so the parent's rotation is taken off. The lower
        // bone is measured against the upper one's new rotation, not its old.
        SetRotation(limb.Upper, parent.Inverted * upperRotation);
        SetRotation(limb.Lower, upperRotation.Inverted * lowerRotation);
        if (steadiness == 0)
            return;

        var own = RotationOf(limb.End);
        // Cancels the limb's rotation and puts the figure's in its place, so at steadiness 1 the
        // end faces as the root does, plus its own turn.
        var level = lowerRotation.Inverted * Place(skeleton, -1).Rotation * own;
        SetRotation(limb.End, Quaternion.Slerp(own, level, steadiness));
    }

    private Quaternion RotationOf(string bone) =>
        _values.GetValueOrDefault(new Channel(ChannelKind.Rotation, bone), Vector4.UnitW).AsQuaternion();

    /// <summary>
    /// Normalized because products of quaternions drift from unit length.
    /// </summary>
    private void SetRotation(string bone, Quaternion rotation) =>
        _values[new Channel(ChannelKind.Rotation, bone)] = rotation.Normalized.AsVector4();
}
