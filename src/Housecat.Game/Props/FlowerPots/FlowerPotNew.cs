/*
 * Holds the plant through a joint until the pot's Breakable reports a break; LetGo then switches
 * on the soil's collider and empties the joint's connected body, so the plant moves on its own.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Props.FlowerPots;

/// <summary>A pot whose plant is joined to it from the start, and comes out only when it breaks.</summary>
public sealed class FlowerPotNew : Behaviour
{
    internal Transform _plantAttachPoint;
    internal PlantNew? _plant;

    private SixAxisJoint _joint;
    private Breakable _breakable;

    protected override void OnWake() => (_joint, _breakable) = (Require<SixAxisJoint>(), Require<Breakable>());

    protected override void OnStart() => _joint.Anchor = _plantAttachPoint.LocalPosition;

    /// <summary>
    /// Paired with OnDisable, so a pot that is switched off and on again still has one
    /// subscription.
    /// </summary>
    protected override void OnEnable() => _breakable.OnBreak += LetGo;

    protected override void OnDisable() => _breakable.OnBreak -= LetGo;

    private void LetGo(Breakable breakable, Rigidbody[] parts)
    {
        if (_plant is null)
            return;
        _plant.SoilCollider.Enabled = true;
        _joint.ConnectedBody = null;
    }
}
