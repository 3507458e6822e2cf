/*
 * Refreshes the squared distance and the near flag at each physics step, so readers between steps
 * see the last step's values.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;

namespace Housecat.Game.Unused.Headset;

/// <summary>Measures how far its object is from the cat.</summary>
public sealed class PlayerDistanceMeter : Behaviour
{
    private const float Near = 3f;

    private Transform _rig;

    public float DistanceSquared { get; private set; }

    public bool IsPlayerNear { get; private set; }

    protected override void OnWake() => _rig = Scene.Require<LocomotionRig>().Transform;

    protected override void OnPhysicsStep()
    {
        DistanceSquared = Vector3.DistanceSquared(_rig.Position, Transform.Position);
        // Comparing squares spares a square root: the limit is 9, and a distance of exactly 3
        // still counts as near.
        IsPlayerNear = DistanceSquared <= Near * Near;
    }
}
