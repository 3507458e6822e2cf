using Housecat.Engine.Maths;

namespace Housecat.Engine.Animation.Clips;

/// <summary>A move of a figure's root, in the space it starts from.</summary>
/// <param name="Yaw">Degrees to the right.</param>
public readonly record struct RootStep(Vector3 Travel, float Yaw)
{
    internal RootStep(Vector4 packed)
        : this(packed.AsVector3(), packed.W) { }

    public Quaternion Rotation => Quaternion.CreateFromAxisAngle(Vector3.UnitY, Yaw * Scalar.DegToRad);

    internal Vector4 Packed => new(Travel, Yaw);

    public RootStep Then(RootStep next) => new(Travel + Rotation * next.Travel, Yaw + next.Yaw);

    /// <summary>The step that leads from this one's end to the other's.</summary>
    public RootStep To(RootStep other) => new(Rotation.Inverted * (other.Travel - Travel), other.Yaw - Yaw);
}
