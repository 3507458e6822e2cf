/*
 * Relays snowballs, eggs, the nail gun, water guns and slingshots to the hub. Snowballs and eggs
 * are wired with the butcher shop group, the nail gun with the garage, and water guns and
 * slingshots with the outside. Only the outside kinds are wired when hidden on entry.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Eggs;
using Housecat.Game.Props.NailGuns;
using Housecat.Game.Props.Slingshots;
using Housecat.Game.Props.Snow;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<SnowBall>? OnSnowballCreated;
    public event Action<SnowBall>? OnSnowballAimHitted;
    public event Action<Collider[]>? OnButcherEggCollidersHitted;
    public event Action? OnDartInTarget;
    public event Action<WaterGun, RaycastHit>? OnWaterGunHit;
    public event Action<ActorAI, Slingshot, SlingshotProjectile, RaycastHit>? OnSlingshotRagdollHit;
    public event Action<Slingshot, SlingshotProjectile, RaycastHit>? OnSlingshotHit;

    private void WireSnowballs(PropWiring wire)
    {
        // This search and the next both take the first SnowLogic in play, so creation and target
        // hits come from the same source.
        wire.One<SnowLogic>(prop => prop.OnSnowballCreated += ball => wire.To(OnSnowballCreated)?.Invoke(ball));
        wire.One<SnowLogic>(prop => prop.OnSnowballAimHitted += ball => wire.To(OnSnowballAimHitted)?.Invoke(ball));
    }

    private void WireEggs(PropWiring wire) =>
        wire.All<ButcherEgg>(prop =>
            prop.OnCollidersHitted += splashed => wire.To(OnButcherEggCollidersHitted)?.Invoke(splashed)
        );

    /// <summary>
    /// A hit is reported by the target, NailArea, and reaches listeners as OnDartInTarget with no
    /// details of the shot.
    /// </summary>
    private void WireNailGun(PropWiring wire) =>
        wire.One<NailArea>(prop => prop.NailGotInTarget += () => wire.To(OnDartInTarget)?.Invoke());

    private void WireWaterGuns(PropWiring wire) =>
        wire.All<WaterGun>(
            prop => prop.OnWaterHit += (gun, hit) => wire.To(OnWaterGunHit)?.Invoke(gun, hit),
            inactiveToo: true
        );

    /// <summary>
    /// Ragdoll hits and slingshot hits come from different components and are relayed
    /// independently. The hub does not weigh one against the other, so a shot that raises both
    /// events is heard twice, once with the ActorAI and once without.
    /// </summary>
    private void WireSlingshots(PropWiring wire)
    {
        wire.All<SlingshotRagdoll>(
            module =>
                module.OnHit += (actor, slingshot, projectile, hit) =>
                    wire.To(OnSlingshotRagdollHit)?.Invoke(actor, slingshot, projectile, hit),
            inactiveToo: true
        );
        wire.All<Slingshot>(
            prop =>
                prop.OnHit += (slingshot, projectile, hit) =>
                    wire.To(OnSlingshotHit)?.Invoke(slingshot, projectile, hit),
            inactiveToo: true
        );
    }
}
