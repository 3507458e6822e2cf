namespace Housecat.Engine.Physics.Joints;

/// <summary>Turns a hinge at so many degrees a second, with at most that many newton metres.</summary>
public readonly record struct JointMotor(float TargetVelocity, float Force);
