/*
 * Keeps an object's local position, rotation and scale, and works out the world pose only when it
 * is asked for. Setters go through Write, which marks this transform and all below it stale; world
 * reads go through Fresh, which recomputes a stale transform from its parent's fresh values. The
 * cached matrix and rotation may therefore be read only after Fresh. World setters convert the
 * value into the parent's space and store it as a local one.
 */
using Housecat.Engine.Maths;

namespace Housecat.Engine.Scenes;

/// <summary>Where an object is: left-handed, Y up, +Z forward, in metres.</summary>
public sealed partial class Transform
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _localToWorld;
    private Quaternion _rotation;
    private int _version;

    // Whatever lies below a stale transform is stale too.
    private bool _isStale = true;

    internal Transform(SceneObject owner) => SceneObject = owner;

    public SceneObject SceneObject { get; }

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set => Write(ref _localPosition, value);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        // Unit length matters because the conjugate is used as the inverse throughout this class.
        set => Write(ref _localRotation, Normalised(value));
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set => Write(ref _localScale, value);
    }

    public Vector3 Position
    {
        get => Fresh()._localToWorld.Translation;
        set
        {
            // Under a parent, an unchanged world position is not written, since the trip through
            // the parent's space could alter the local one by rounding.
            if (Parent is null)
                LocalPosition = value;
            else if (value != Position)
                LocalPosition = Parent.InverseTransformPoint(value);
        }
    }

    public Quaternion Rotation
    {
        get => Fresh()._rotation;
        set
        {
            // World rotation is parent times local, so the parent's conjugate on the left leaves
            // the local part: a parent at 90 degrees about Y and a world value of 120 give 30.
            if (Parent is null)
                LocalRotation = value;
            else if (value != Rotation)
                LocalRotation = Quaternion.Conjugate(Parent.Rotation) * value;
        }
    }

    /// <summary>Degrees, read back in 0..360.</summary>
    public Vector3 EulerAngles
    {
        get => Rotation.EulerAngles;
        set => Rotation = Quaternion.Euler(value);
    }

    public Vector3 LocalEulerAngles
    {
        get => LocalRotation.EulerAngles;
        set => LocalRotation = Quaternion.Euler(value);
    }

    /// <summary>The world scale along its own axes; only approximate under a rotated, unevenly scaled parent.</summary>
    public Vector3 LossyScale =>
        Parent is null
            ? _localScale
            : new(
                Vector3.Dot(TransformVector(Vector3.UnitX), Right),
                Vector3.Dot(TransformVector(Vector3.UnitY), Up),
                Vector3.Dot(TransformVector(Vector3.UnitZ), Forward)
            );

    public Vector3 Right
    {
        get => TransformDirection(Vector3.UnitX);
        set => Rotation = Quaternion.FromTo(Vector3.UnitX, value);
    }

    public Vector3 Up
    {
        get => TransformDirection(Vector3.UnitY);
        set => Rotation = Quaternion.FromTo(Vector3.UnitY, value);
    }

    public Vector3 Forward
    {
        get => TransformDirection(Vector3.UnitZ);
        set => Rotation = Quaternion.LookRotation(value);
    }

    /// <summary>For row vectors, as System.Numerics has them: <c>Vector3.Transform(point, LocalToWorld)</c>.</summary>
    public Matrix4x4 LocalToWorld => Fresh()._localToWorld;

    /// <summary>An axis scaled to zero maps to zero.</summary>
    public Matrix4x4 WorldToLocal
    {
        get
        {
            // Undoes the local steps in reverse: translation, then rotation, then scale. With row
            // vectors the left factor applies first, so the parent's inverse stands before this
            // one. Nothing is cached, and each call climbs to the root.
            var fromParent =
                Matrix4x4.CreateTranslation(-_localPosition)
                * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(_localRotation))
                * Matrix4x4.CreateScale(Reciprocal(_localScale));
            return Parent is null ? fromParent : Parent.WorldToLocal * fromParent;
        }
    }

    /// <summary>Changes whenever the world pose or scale may have, also through a parent.</summary>
    public int Version => Fresh()._version;

    public void SetPose(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    public void SetLocalPose(Vector3 position, Quaternion rotation)
    {
        LocalPosition = position;
        LocalRotation = rotation;
    }

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, Fresh()._localToWorld);

    /// <summary>Rotates and scales.</summary>
    public Vector3 TransformVector(Vector3 local) => Vector3.TransformNormal(local, Fresh()._localToWorld);

    /// <summary>Only rotates.</summary>
    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    /// <summary>
    /// Subtracting the world position removes the offsets of all levels at once, so only rotations
    /// and scales are left to undo.
    /// </summary>
    public Vector3 InverseTransformPoint(Vector3 world) => InverseTransformVector(world - Position);

    public Vector3 InverseTransformVector(Vector3 world)
    {
        // The outermost parent is undone first. With a parent scale of 2 and an own scale of 5, a
        // world length of 10 becomes 5 and then 1.
        var inParent = Parent?.InverseTransformVector(world) ?? world;
        return Vector3.Transform(inParent, Quaternion.Conjugate(_localRotation)) * Reciprocal(_localScale);
    }

    public Vector3 InverseTransformDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Conjugate(Rotation));

    /// <summary>Turns by Euler angles about its own axes.</summary>
    public void Rotate(Vector3 degrees) => LocalRotation *= Quaternion.Euler(degrees);

    /// <summary>Swings about a world axis through a world point.</summary>
    public void RotateAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.AngleAxis(degrees, axis);
        // The turn stands on the left, so it acts about world axes, whereas Rotate multiplies on
        // the right. Half a turn about Y through the origin takes (1, 0, 0) to (-1, 0, 0).
        SetPose(point + Vector3.Transform(Position - point, turn), turn * Rotation);
    }

    public void LookAt(Vector3 point) => LookAt(point, Vector3.UnitY);

    public void LookAt(Vector3 point, Vector3 up)
    {
        // A point at its own position gives no direction, so the rotation stays as it is.
        if (point != Position)
            Rotation = Quaternion.LookRotation(point - Position, up);
    }

    public override string ToString() => SceneObject.ToString();

    private static Vector3 Reciprocal(Vector3 scale) =>
        new(Reciprocal(scale.X), Reciprocal(scale.Y), Reciprocal(scale.Z));

    /// <summary>
    /// A scale of 4 gives 0.25, and a negative one keeps its sign. Near zero the result is 0
    /// instead of infinity, which is how a flattened axis maps to zero.
    /// </summary>
    private static float Reciprocal(float scale) => MathF.Abs(scale) < 1e-12f ? 0f : 1f / scale;

    private static Quaternion Normalised(Quaternion rotation)
    {
        var square = rotation.LengthSquared();
        // A rotation that is already of unit length is kept bit for bit, so writing back a value
        // just read counts as no change in Write. One of almost no length, such as the default,
        // cannot be normalised and becomes the identity.
        if (MathF.Abs(square - 1f) < 1e-6f)
            return rotation;
        return square < 1e-12f ? Quaternion.Identity : Quaternion.Normalize(rotation);
    }

    private void Write<T>(ref T slot, T value)
        where T : IEquatable<T>
    {
        // An equal value leaves the caches and the version as they were, here and in all children.
        if (slot.Equals(value))
            return;

        slot = value;
        MarkStale();
    }

    private void MarkStale()
    {
        // Recompute reads the parent through Fresh, so no child turns fresh under a stale parent
        // and the walk can stop here.
        if (_isStale)
            return;

        _isStale = true;
        foreach (var child in Children)
            child.MarkStale();
    }

    private Transform Fresh()
    {
        if (_isStale)
            Recompute();
        return this;
    }

    private void Recompute()
    {
        // Scale applies first, then rotation, then translation, then the parent's matrix: with
        // scale 2 and position (3, 0, 0), the local point (1, 0, 0) lands at (5, 0, 0) in the
        // parent. The world rotation is tracked apart from the matrix, where scale is mixed in,
        // and its product has the parent on the left.
        var local = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        local.Translation = _localPosition;
        _localToWorld = Parent is null ? local : local * Parent.LocalToWorld;
        _rotation = Parent is null ? _localRotation : Parent.Rotation * _localRotation;
        // Counts recomputations, not writes: several changes between two reads raise it once.
        _version++;
        _isStale = false;
    }
}
