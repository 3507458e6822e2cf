namespace Housecat.Engine.Physics;

/// <summary>Where two colliders touch. The normal leads away from the other one.</summary>
public readonly record struct ContactPoint(Vector3 Point, Vector3 Normal);
