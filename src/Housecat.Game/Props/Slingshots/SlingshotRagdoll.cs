/*
 * Turns slingshot hits from the shared collector into a fall and a push for one actor. Check keeps
 * only hits on the ragdoll's own colliders, then raises OnHit with the actor's AI added. Construct
 * must run before the module is enabled.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Events;

namespace Housecat.Game.Props.Slingshots;

/// <summary>Lets any slingshot knock its actor over.</summary>
public sealed class SlingshotRagdoll : ActorModule
{
    /// <summary>Metres a second.</summary>
    [SetByContent]
    internal float Impulse = 10;

    private ActorRagdoll _actorRagdoll;
    private ActorAI _actorAI;
    private EnvironmentEventCollector _eventCollector;

    public event Action<ActorAI, Slingshot, SlingshotProjectile, RaycastHit>? OnHit;

    public void Construct(ActorRagdoll actorRagdoll, ActorAI actorAI, EnvironmentEventCollector eventCollector) =>
        (_actorRagdoll, _actorAI, _eventCollector) = (actorRagdoll, actorAI, eventCollector);

    protected override void OnEnable() => _eventCollector.OnSlingshotHit += Check;

    protected override void OnDisable() => _eventCollector.OnSlingshotHit -= Check;

    private void Check(Slingshot slingshot, SlingshotProjectile projectile, RaycastHit hit)
    {
        if (!_actorRagdoll.Colliders.Contains(hit.Collider))
            return;

        // An actor that is already down skips the fall and only gets the push.
        if (!_actorRagdoll.IsFallen)
            _actorRagdoll.ForceFall(hit.Point, Vector3.Up);
        // The push follows the projectile's measured direction, not the hit normal. VelocityChange
        // ignores mass, which is why Impulse is a speed.
        _actorRagdoll.HitMultiplier(
            Impulse,
            projectile.ProjectileSpeedometer.DirectionGlobal,
            ForceMode.VelocityChange
        );
        OnHit?.Invoke(_actorAI, slingshot, projectile, hit);
    }
}
