using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Toys;

/// <summary>One ball of a Newton's cradle: it passes its swing on to a slower one, and stops.</summary>
public sealed class ForceChain : Behaviour
{
    private const float TorquePerSpin = 10f;

    /// <summary>
    /// A collision evens two balls' speeds out before they hear of it, so the striker is known by this.
    /// </summary>
    private float _speedBeforeStep;

    public ArticulationBody ArticulationBody => field ??= Require<ArticulationBody>();

    public void SetChainVelocity(Vector3 velocity) => ArticulationBody.AddTorque(velocity);

    protected override void OnPhysicsStep() => _speedBeforeStep = ArticulationBody.AngularVelocity.Length();

    protected override void OnCollisionEnter(Collision collision)
    {
        if (collision.SceneObject.Get<ForceChain>() is not { } other || other._speedBeforeStep > _speedBeforeStep)
            return;
        other.SetChainVelocity(ArticulationBody.AngularVelocity * TorquePerSpin);
        ArticulationBody.Velocity = ArticulationBody.AngularVelocity = Vector3.Zero;
    }
}
