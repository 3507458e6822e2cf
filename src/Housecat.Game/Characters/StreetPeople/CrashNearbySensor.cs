/*
 * Activates the sensor when a breakable breaks close to the actor. It hears of breaks through the
 * shared event collector from its start until it is destroyed, and tests the distance at the
 * moment of each break.
 */
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Events;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Characters.StreetPeople;

/// <summary>Something has been broken right beside the actor, such as his teapot.</summary>
public sealed class CrashNearbySensor : BaseSensorWithTimeout
{
    /// <summary>Metres.</summary>
    internal float _distance = 2.5f;

    private EnvironmentEventCollector _environmentEventCollector;
    private ActorRagdoll _ragdoll;

    public void Construct(EnvironmentEventCollector environmentEventCollector, ActorRagdoll ragdoll) =>
        (_environmentEventCollector, _ragdoll) = (environmentEventCollector, ragdoll);

    protected override void OnStart() => _environmentEventCollector.OnBreakableBreak += Hear;

    protected override void OnDestroy() => _environmentEventCollector.OnBreakableBreak -= Hear;

    private void Hear(Breakable broken)
    {
        // Measured from the ragdoll's moving body. With the default distance a break 2.4 m away
        // counts, while one at exactly 2.5 m does not.
        if (Ground.Distance(broken.Transform.Position, _ragdoll.Rig.MovingBody.Position) < _distance)
            ActivateSensor();
    }
}
