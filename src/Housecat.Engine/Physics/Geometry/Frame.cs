using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>A position, in solver units, and a rotation.</summary>
internal readonly record struct Frame(Vector3 Position, Quaternion Rotation)
{
    public static Frame Identity => new(Vector3.Zero, Quaternion.Identity);

    public Frame Inverted => new(Rotation.Inverted * -Position, Rotation.Inverted);

    public bool IsFinite => Position.AllFinite && float.IsFinite(Rotation.LengthSquared());

    public static Frame Of(Transform transform) => new(transform.Position * Units.PerMetre, transform.Rotation);

    /// <summary>A pose in the transform's local space, as an offset that no longer needs the scale.</summary>
    public static Frame Within(Transform transform, Vector3 position, Quaternion rotation) =>
        new(position * transform.LossyScale * Units.PerMetre, rotation);

    public static Frame operator *(Frame outer, Frame inner) =>
        new(outer * inner.Position, outer.Rotation * inner.Rotation);

    public static Vector3 operator *(Frame frame, Vector3 point) => frame.Position + frame.Rotation * point;

    public Frame RelativeTo(Frame origin) =>
        new(origin.Rotation.Inverted * (Position - origin.Position), origin.Rotation.Inverted * Rotation);

    /// <summary>The same but for the rounding that a trip through world space brings.</summary>
    public bool IsCloseTo(Frame other) =>
        Vector3.DistanceSquared(Position, other.Position) < 2.5e-7f
        && MathF.Min((Rotation - other.Rotation).LengthSquared(), (Rotation + other.Rotation).LengthSquared()) < 1e-10f;

    public void ApplyTo(Transform transform) => transform.SetPose(Position / Units.PerMetre, Rotation);
}
