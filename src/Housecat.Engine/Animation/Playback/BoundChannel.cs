/*
 * Ties one clip channel to the thing it drives and mixes the values that clips give it in a frame.
 * Find picks the target and builds a write action that holds on to it. A frame runs Begin, then
 * some Adds and one EndLayer for each layer, then Write. Bone values are offsets from the local
 * pose found at binding, so a neutral value leaves the bone at rest.
 */
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Playback;

/// <summary>A channel tied to the thing it moves, with the blend of this frame.</summary>
internal sealed class BoundChannel
{
    private readonly ChannelKind _kind;
    private readonly Vector4 _rest;
    private readonly Action<Vector4> _write;
    private Vector4 _sum;
    private float _cover;

    /// <summary>
    /// Rotation starts from the identity quaternion, whatever rest is passed, since four zeros are
    /// no rotation.
    /// </summary>
    public BoundChannel(ChannelKind kind, Action<Vector4> write, Transform? bone = null, Vector4 rest = default) =>
        (_kind, _write, Bone, _rest) = (kind, write, bone, kind == ChannelKind.Rotation ? Vector4.UnitW : rest);

    public Transform? Bone { get; }
    public Vector4 Value { get; private set; }

    /// <summary>Null if the figure has no such thing.</summary>
    public static BoundChannel? Find(Channel channel, SceneObject figure, Dictionary<int, float> parameters) =>
        channel.Kind switch
        {
            ChannelKind.Shape => OfShape(channel.Target, figure),
            ChannelKind.Parameter => OfParameter(channel.Target, parameters),
            _ when FindObject(channel.Target, figure) is { } target => channel.Property is { } property
                ? OfProperty(property, target)
                : OfBone(channel.Kind, target.Transform),
            _ => null,
        };

    public void Begin() => Value = _rest;

    public void Add(Vector4 value, float weight)
    {
        // q and -q are the same turn, so a value facing away from the sum is negated, or the two
        // would cancel. The first value meets a zero sum, gives a dot of 0 and keeps its sign.
        _sum += value * (_kind == ChannelKind.Rotation && Vector4.Dot(_sum, value) < 0 ? -weight : weight);
        _cover += weight;
    }

    /// <summary>Lays the layer's mean over the layers below, as far as its clips key this channel.</summary>
    public void EndLayer(float weight)
    {
        // No clip keyed this channel in the layer, so the layers below stand and nothing is
        // divided by zero.
        if (_cover <= 0)
            return;
        var mean = _sum / _cover;
        // Offsets of 2 and 4 at weight 0.25 each give a sum of 1.5, a cover of 0.5 and a mean of
        // 3; at layer weight 1 the value goes half way from the one below to 3.
        var share = MathF.Min(_cover, 1) * weight;
        Value =
            _kind == ChannelKind.Rotation
                ? Quaternion.Lerp(Value.AsQuaternion(), Vector4.Normalize(mean).AsQuaternion(), share).AsVector4()
                : Vector4.Lerp(Value, mean, share);
        (_sum, _cover) = (default, 0);
    }

    public void Write() => _write(Value);

    /// <summary>Gives the bone's clone the rest value, which the clone will take as its own.</summary>
    public void RestoreRestOn(Cloner cloner)
    {
        if (Bone is null)
            return;
        var copy = cloner.Remap(Bone);
        if (_kind == ChannelKind.Position)
            copy.LocalPosition = RestOfBone.AsVector3();
        else if (_kind == ChannelKind.Rotation)
            copy.LocalRotation = RestOfBone.AsQuaternion();
        else
            copy.LocalScale = RestOfBone.AsVector3();
    }

    /// <summary>
    /// The bone's real local value, unlike _rest, which is the neutral offset.
    /// </summary>
    private Vector4 RestOfBone { get; init; }

    private static SceneObject? FindObject(string path, SceneObject figure) =>
        path.Split('/', StringSplitOptions.RemoveEmptyEntries)
            .Aggregate((SceneObject?)figure, (found, name) => found?.FindNamed(name));

    private static BoundChannel OfBone(ChannelKind kind, Transform bone)
    {
        // Read before the first write and kept by the lambdas, so offsets don't pile up from frame
        // to frame. A scale value of 0.5 gives 1.5 times the rest scale.
        var (position, rotation, scale) = (bone.LocalPosition, bone.LocalRotation, bone.LocalScale);
        return kind switch
        {
            ChannelKind.Position => new(kind, value => bone.LocalPosition = position + value.AsVector3(), bone)
            {
                RestOfBone = position.AsVector4(),
            },
            ChannelKind.Rotation => new(kind, value => bone.LocalRotation = rotation * value.AsQuaternion(), bone)
            {
                RestOfBone = rotation.AsVector4(),
            },
            _ => new(kind, value => bone.LocalScale = scale * (Vector3.One + value.AsVector3()), bone)
            {
                RestOfBone = scale.AsVector4(),
            },
        };
    }

    private static BoundChannel OfParameter(NameHash name, Dictionary<int, float> parameters) =>
        new(ChannelKind.Parameter, value => parameters[name.Value] = value.X);

    private static BoundChannel? OfProperty(AnimatedProperty property, SceneObject target) =>
        property.Find(target) is { } owner
            ? new(ChannelKind.Property, value => property.Set(owner, value.X), rest: new Vector4(property.Get(owner)))
            : null;

    private static BoundChannel? OfShape(string name, SceneObject figure)
    {
        // Meshes may hold the same shape at different indices, so each renderer is paired with its
        // own. The search runs once, at binding.
        var shapes = figure
            .GetAllInChildren<SkinnedMeshRenderer>(includeInactive: true)
            .Select(renderer => (Renderer: renderer, Index: renderer.Mesh?.IndexOfBlendShape(name) ?? -1))
            .Where(each => each.Index >= 0)
            .ToArray();
        return shapes.Length == 0 ? null : new BoundChannel(ChannelKind.Shape, Write);

        void Write(Vector4 value)
        {
            foreach (var (renderer, index) in shapes)
                renderer.SetBlendShapeWeight(index, value.X);
        }
    }
}
