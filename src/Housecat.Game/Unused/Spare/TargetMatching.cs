/*
 * Passes the target's current placement to the base class before the base runs its own physics
 * step.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Makes its body follow another transform.</summary>
public sealed class TargetMatching : RigidbodyMatchingBase
{
    public Transform Target;

    protected override void OnPhysicsStep()
    {
        SetTargetPlacement(Target);
        base.OnPhysicsStep();
    }
}
