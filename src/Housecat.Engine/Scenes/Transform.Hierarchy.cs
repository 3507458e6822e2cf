using System.Runtime.InteropServices;

namespace Housecat.Engine.Scenes;

public sealed partial class Transform
{
    private List<Transform>? _children;

    public Transform? Parent { get; private set; }

    public Transform Root => Parent?.Root ?? this;

    /// <summary>
    /// A live view: copy it with <c>ToArray</c> before re-parenting or destroying children in a loop.
    /// </summary>
    public ReadOnlySpan<Transform> Children => CollectionsMarshal.AsSpan(_children);

    public int ChildCount => _children?.Count ?? 0;

    /// <summary>Its place among its parent's children; always 0 for a root.</summary>
    public int SiblingIndex
    {
        get => Parent?._children!.IndexOf(this) ?? 0;
        set
        {
            if (Parent?._children is not { } siblings)
                return;

            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    /// <summary>True for the transform itself, too.</summary>
    public bool IsWithin(Transform ancestor) => this == ancestor || (Parent?.IsWithin(ancestor) ?? false);

    /// <summary>Becomes the last child of <paramref name="parent"/>, or a root of its scene.</summary>
    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        if (parent == Parent || SceneObject.IsDestroyed)
            return;
        if (parent is not null && (parent.IsWithin(this) || parent.SceneObject.IsDestroyed))
            throw new InvalidOperationException($"{this} cannot be put under {parent}.");

        var (position, rotation, scale) = (Position, Rotation, LossyScale);
        var oldRoot = Root.SceneObject;
        LeaveParent();
        Parent = parent;
        if (parent is not null)
            (parent._children ??= []).Add(this);
        MarkStale();

        if (keepWorldPose)
        {
            SetPose(position, rotation);
            SetLossyScale(scale);
        }

        SceneObject.OnReparented(oldRoot);
    }

    /// <summary>Sets the world scale. An axis that the parent has flattened keeps its local scale.</summary>
    public void SetLossyScale(Vector3 scale)
    {
        var before = LocalScale;
        LocalScale = Vector3.One;
        var inherited = LossyScale;
        LocalScale = new(Solve(0), Solve(1), Solve(2));

        float Solve(int axis)
        {
            if (MathF.Abs(inherited[axis]) < 1e-12f)
                return before[axis];

            // Rounding would otherwise creep into the scale with every re-parenting.
            var solved = scale[axis] / inherited[axis];
            return MathF.Abs(solved - before[axis]) <= 1e-5f * MathF.Abs(solved) ? before[axis] : solved;
        }
    }

    internal void Separate() => (Parent, _children) = (null, null);

    internal void LeaveParent()
    {
        Parent?._children!.Remove(this);
        Parent = null;
    }
}
