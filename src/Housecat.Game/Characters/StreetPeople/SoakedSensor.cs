/*
 * Turns the hydrant and water gun hits that the collector reports into a sensor for one actor.
 * Both events end in the same Feel, which drops hits on anything but this actor's ragdoll, notes
 * the time and activates the sensor. Construct must come before OnStart, which subscribes to the
 * collector.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Events;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Characters.StreetPeople;

/// <summary>The actor has got wet.</summary>
public sealed class SoakedSensor : BaseSensorWithTimeout
{
    /// <summary>Seconds for which a jet may miss the actor and still count as one.</summary>
    private const float Gap = 0.3f;

    private EnvironmentEventCollector _environmentEventCollector;
    private ActorRagdoll _ragdoll;
    /// <summary>
    /// Minus infinity makes the time since the last hit infinite, so he is not under a jet before
    /// the first one. After a hit at 10 s, IsUnderJet still holds at 10.2 s but no longer at 10.4
    /// s.
    /// </summary>
    private float _lastHit = float.NegativeInfinity;

    /// <summary>Whether the water is still coming.</summary>
    public bool IsUnderJet => Time.Now - _lastHit < Gap;

    public void Construct(EnvironmentEventCollector environmentEventCollector, ActorRagdoll ragdoll) =>
        (_environmentEventCollector, _ragdoll) = (environmentEventCollector, ragdoll);

    protected override void OnStart()
    {
        _environmentEventCollector.OnHydrantHit += Feel;
        _environmentEventCollector.OnWaterGunHit += Feel;
    }

    protected override void OnDestroy()
    {
        _environmentEventCollector.OnHydrantHit -= Feel;
        _environmentEventCollector.OnWaterGunHit -= Feel;
    }

    private void Feel(Hydrant hydrant, RaycastHit hit) => Feel(hit);

    private void Feel(WaterGun gun, RaycastHit hit) => Feel(hit);

    private void Feel(in RaycastHit hit)
    {
        // The collector reports hits on other things too, and only a collider of his own ragdoll
        // counts.
        if (Array.IndexOf(_ragdoll.Colliders, hit.Collider) < 0)
            return;
        _lastHit = Time.Now;
        ActivateSensor();
    }
}
