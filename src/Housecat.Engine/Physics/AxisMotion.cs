namespace Housecat.Engine.Physics;

/// <summary>What a joint allows along or about one axis.</summary>
public enum AxisMotion
{
    Locked,
    Limited,
    Free,
}
