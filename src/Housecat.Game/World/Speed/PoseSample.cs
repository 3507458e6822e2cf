using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Speed;

/// <summary>A transform's pose in the world and in its parent, at one moment.</summary>
internal readonly record struct PoseSample(
    Vector3 WorldPosition,
    Vector3 LocalPosition,
    Quaternion WorldRotation,
    Quaternion LocalRotation
)
{
    public PoseSample(Transform transform)
        : this(transform.Position, transform.LocalPosition, transform.Rotation, transform.LocalRotation) { }
}
