using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Skeletons;

namespace Housecat.Engine.Animation.Authoring;

/// <summary>
/// How a figure differs from its rest pose. Immutable: every call gives a new pose, so poses can be named, shared and
/// built on. Bones are named as objects are; the empty name is the animated object itself.
/// </summary>
public sealed class Pose
{
    private readonly Dictionary<Channel, Vector4> _values;

    internal Pose(Dictionary<Channel, Vector4> values) => _values = values;

    public static Pose Rest { get; } = new([]);

    internal IReadOnlyDictionary<Channel, Vector4> Values => _values;

    /// <summary>Both poses at once: their turns, moves and weights add up.</summary>
    public static Pose operator +(Pose first, Pose second)
    {
        var sum = new Dictionary<Channel, Vector4>(first._values);
        foreach (var (channel, value) in second._values)
            sum[channel] = channel.RestsAtZero ? sum.GetValueOrDefault(channel) + value : value;
        return new Pose(sum);
    }

    /// <summary>A weaker or a stronger version of the pose.</summary>
    public static Pose operator *(Pose pose, float amount) =>
        new(pose._values.ToDictionary(each => each.Key, each => each.Value * (each.Key.RestsAtZero ? amount : 1)));

    /// <summary>
    /// Degrees. +X tips an upright bone forward and swings a hanging one back; +Y turns to the right; +Z tips an
    /// upright bone to the left and swings a hanging one to the right.
    /// </summary>
    public Pose Turn(string bone, float x = 0, float y = 0, float z = 0) =>
        With(new Channel(ChannelKind.Rotation, bone), new Vector4(x, y, z, 0));

    /// <summary>Turns a bone, and its twin on the other side as its mirror image.</summary>
    public Pose TurnBoth(string bone, float x = 0, float y = 0, float z = 0) =>
        Turn(bone, x, y, z).Turn(HumanBone.Opposite(bone), x, -y, -z);

    /// <summary>From the rest position, in the parent's space.</summary>
    public Pose Move(string bone, float x = 0, float y = 0, float z = 0) =>
        With(new Channel(ChannelKind.Position, bone), new Vector4(x, y, z, 0));

    public Pose Scale(string bone, float factor) => Scale(bone, factor, factor, factor);

    public Pose Scale(string bone, float x, float y, float z) =>
        With(new Channel(ChannelKind.Scale, bone), new Vector4(x - 1, y - 1, z - 1, 0));

    /// <summary>A blend shape of every mesh that has it, from 0 to 100.</summary>
    public Pose Shape(string name, float weight = 100) =>
        With(new Channel(ChannelKind.Shape, name), new Vector4(weight));

    /// <summary>A float parameter of the animator, for code to read.</summary>
    public Pose Parameter(string name, float value) =>
        With(new Channel(ChannelKind.Parameter, name), new Vector4(value));

    /// <summary>Unlike the rest of a pose, a property keeps its course through keys that don't mention it.</summary>
    public Pose Set(string target, AnimatedProperty property, float value) =>
        With(new Channel(ChannelKind.Property, target, property), new Vector4(value));

    /// <summary>
    /// Root motion: where the whole figure is, and how many degrees it has turned right, since the start.
    /// </summary>
    public Pose Travel(float x = 0, float y = 0, float z = 0, float yaw = 0) =>
        With(Channel.Root, new Vector4(x, y, z, yaw));

    /// <summary>
    /// Bends a limb so that its hand or foot is at a point, in the figure's space as it stood at the clip's start.
    /// A foot so placed stays level but for its own <see cref="Turn"/>. The clip needs a skeleton.
    /// </summary>
    public Pose Reach(string handOrFoot, float x, float y, float z) => Reach(handOrFoot, new Vector3(x, y, z));

    /// <inheritdoc cref="Reach(string, float, float, float)"/>
    public Pose Reach(string handOrFoot, Vector3 point) => Goal(handOrFoot, point, steadiness: 0);

    /// <summary>
    /// Reaches with a hand whose degrees of turn are in the figure's space too, whatever the arm does.
    /// </summary>
    public Pose Place(string hand, Vector3 point, Vector3 turn) =>
        Goal(hand, point, steadiness: 1).Turn(hand, turn.X, turn.Y, turn.Z);

    public Pose ReachBoth(string handOrFoot, float x, float y, float z) =>
        Reach(handOrFoot, x, y, z).Reach(HumanBone.Opposite(handOrFoot), -x, y, z);

    public Pose Mirrored() =>
        new(_values.ToDictionary(each => each.Key.Mirrored(), each => each.Key.Mirror(each.Value)));

    /// <summary>What moves a point of the resting figure along with a bone, into this pose.</summary>
    public Matrix4x4 MotionOf(string bone, Skeleton skeleton)
    {
        var frame = new PosedFrame(this);
        frame.Resolve(skeleton, nameof(Pose));
        var (position, rotation) = frame.Place(skeleton, skeleton.IndexOf(bone));
        return Matrix4x4.CreateTranslation(-skeleton[bone])
            * Matrix4x4.CreateFromQuaternion(rotation)
            * Matrix4x4.CreateTranslation(position);
    }

    private Pose Goal(string end, Vector3 point, float steadiness) =>
        With(new Channel(ChannelKind.Goal, end), new Vector4(point, 0))
            .With(new Channel(ChannelKind.GoalWeight, end), new Vector4(1, steadiness, 0, 0));

    private Pose With(Channel channel, Vector4 value) =>
        new(new Dictionary<Channel, Vector4>(_values) { [channel] = value });
}
