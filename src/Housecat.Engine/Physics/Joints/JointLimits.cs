namespace Housecat.Engine.Physics.Joints;

/// <summary>Degrees.</summary>
public readonly record struct JointLimits(float Min, float Max);
