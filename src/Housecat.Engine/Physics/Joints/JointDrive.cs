namespace Housecat.Engine.Physics.Joints;

/// <summary>A spring and damper towards a joint's target, per metre or per radian. The default does nothing.</summary>
public readonly record struct JointDrive(
    float Spring,
    float Damper,
    float MaxForce = float.MaxValue,
    bool IgnoresMass = false
);
