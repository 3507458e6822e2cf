namespace Housecat.Engine.Physics.Joints;

/// <summary>
/// Turns a hinge towards an angle in degrees. The spring is in N m per radian, the damper per radian a second.
/// </summary>
public readonly record struct JointSpring(float Spring, float Damper, float TargetAngle = 0f);
