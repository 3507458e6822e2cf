using Housecat.Engine.Maths;

namespace Housecat.Game.Unused.Spare;

/// <summary>Holds its body at a place in the world.</summary>
public sealed class PlacementMatching : RigidbodyMatchingBase
{
    public Vector3 TargetPosition;

    /// <summary>Euler angles, in degrees.</summary>
    public Vector3 TargetRotation;

    protected override void OnPhysicsStep()
    {
        SetTargetPlacement(TargetPosition, Quaternion.Euler(TargetRotation));
        base.OnPhysicsStep();
    }
}
