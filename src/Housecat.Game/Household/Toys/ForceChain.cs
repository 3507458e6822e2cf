/*
 * On contact, hands this ball's spin to another ball that has a ForceChain, as a torque, and then
 * sets its own angular velocity to zero.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Household.Toys;

/// <summary>One ball of a Newton's cradle: it passes its swing on to a slower one, and stops.</summary>
public sealed class ForceChain : Behaviour
{
    private const float TorquePerSpin = 10f;

    public ArticulationBody ArticulationBody => field ??= Require<ArticulationBody>();

    public void SetChainVelocity(Vector3 velocity) => ArticulationBody.AddTorque(velocity);

    protected override void OnCollisionEnter(Collision collision)
    {
        var spin = ArticulationBody.AngularVelocity;
        // Only a strictly faster partner blocks the hand-over: at equal speed this ball still
        // gives its spin away.
        if (
            collision.SceneObject.Get<ForceChain>() is not { } other
            || other.ArticulationBody.AngularVelocity.Length() > spin.Length()
        )
            return;
        other.SetChainVelocity(spin * TorquePerSpin);
        ArticulationBody.AngularVelocity = Vector3.Zero;
    }
}
