using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Batching;

/// <summary>Where a thing was, for telling whether it has moved.</summary>
public readonly record struct WorldPose(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static WorldPose Of(Transform transform) =>
        new(transform.Position, transform.Rotation, transform.LossyScale);

    /// <param name="squaredLength">For the position and the scale.</param>
    /// <param name="squaredTurn">For the rotation, taken as four numbers.</param>
    public bool IsNear(in WorldPose other, float squaredLength, float squaredTurn) =>
        Vector3.DistanceSquared(Position, other.Position) <= squaredLength
        && (Rotation - other.Rotation).LengthSquared() <= squaredTurn
        && Vector3.DistanceSquared(Scale, other.Scale) <= squaredLength;
}
