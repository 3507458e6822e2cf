/*
 * Relays the events of the garden and street props, such as hydrants, digging, slingshots and
 * spring plugs. InitOutside hands the wiring it gets from EnterScene to InitAnimals and InitYard
 * as well, so EraseDataOutside cuts all three sets together. Its own relays ask for inactive
 * objects too, which leaves a prop that is switched on later already wired; the exceptions are
 * ClawLineDrawer and GreenhouseGlassLogic.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Actors.Composition;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Cameras;
using Housecat.Game.Props.Claws;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Props.Paints;
using Housecat.Game.Props.Slingshots;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<Hydrant, RaycastHit>? OnHydrantHit;
    public event Action<FuelTank>? OnFuelTankFill;
    public event Action<PlantGrowController>? OnPlantHarvest;
    public event Action<PlantGrowController>? OnPlantGrow;
    public event Action<WaterGun, RaycastHit>? OnWaterGunHit;
    public event Action<DiggingSurface>? OnDiggingComplete;
    public event Action<Dandelion>? OnDandelionBlow;
    /// <summary>
    /// One event serves both values of the flag, so a listener that ignores the bool would take a
    /// fire going out for one being lit.
    /// </summary>
    public event Action<Fireplace, bool>? OnFireplaceFire;
    public event Action? OnStreetCaseOpen;
    public event Action<Slingshot, SlingshotProjectile, RaycastHit>? OnSlingshotHit;
    /// <summary>
    /// Comes from the SlingshotRagdoll module, not from the slingshot, and puts the actor ahead of
    /// the three arguments that OnSlingshotHit has. The relay does not make the two exclude each
    /// other, so a listener to both must be ready to hear of one shot twice.
    /// </summary>
    public event Action<ActorAI, Slingshot, SlingshotProjectile, RaycastHit>? OnSlingshotRagdollHit;
    public event Action<FruitBlenderLogic>? OnBlenderFill;
    public event Action? OnGreenhouseGlassBroken;
    /// <summary>
    /// The socket's side of a connection. SpringSocket and SpringPlug both name their event OnPlug,
    /// so the hub raises OnSocket for the socket's and OnPlug for the plug's, with the same
    /// arguments in the same order. The bool tells in from out; there is no separate event for
    /// unplugging.
    /// </summary>
    public event Action<SpringSocket, SpringPlug, bool>? OnSocket;
    public event Action<SpringSocket, SpringPlug, bool>? OnPlug;
    /// <summary>
    /// Carries a Collider, where OnClawLineDrawed for the finished line carries a marker that may
    /// be null. The two are cut separately, this one with the outside and that one with the house.
    /// </summary>
    public event Action<Collider, float>? OnClawDrawing;
    public event Action<PaintGraffitiWall>? OnGraffitiComplete;
    public event Action<SelfieActivator>? OnSelfieTaken;
    /// <summary>
    /// The int is the slot's index just as AttachSlots gives it; OnAttachSlotsComplete has none,
    /// since it speaks for the whole set.
    /// </summary>
    public event Action<AttachSlots, int>? OnAttachSlotsAttach;
    public event Action<AttachSlots>? OnAttachSlotsComplete;

    private void InitOutside(PropWiring wire)
    {
        InitAnimals(wire);
        wire.All<Hydrant>(
            prop => prop.OnHydrantHit += (hydrant, hit) => wire.To(OnHydrantHit)?.Invoke(hydrant, hit),
            inactiveToo: true
        );
        wire.All<FuelTank>(prop => prop.OnTankFill += tank => wire.To(OnFuelTankFill)?.Invoke(tank), inactiveToo: true);
        InitYard(wire);
        wire.All<PlantGrowController>(
            prop =>
            {
                prop.OnHarvested += plant => wire.To(OnPlantHarvest)?.Invoke(plant);
                prop.OnGrowComplete += plant => wire.To(OnPlantGrow)?.Invoke(plant);
            },
            inactiveToo: true
        );
        wire.All<WaterGun>(
            prop => prop.OnWaterHit += (gun, hit) => wire.To(OnWaterGunHit)?.Invoke(gun, hit),
            inactiveToo: true
        );
        wire.All<DiggingSurface>(
            prop => prop.OnDiggingComplete += patch => wire.To(OnDiggingComplete)?.Invoke(patch),
            inactiveToo: true
        );
        wire.All<Dandelion>(
            prop => prop.OnBlow += flower => wire.To(OnDandelionBlow)?.Invoke(flower),
            inactiveToo: true
        );
        wire.All<Fireplace>(
            prop => prop.OnFire += (heap, isFire) => wire.To(OnFireplaceFire)?.Invoke(heap, isFire),
            inactiveToo: true
        );
        wire.One<StreetCase>(prop => prop.OnOpen += () => wire.To(OnStreetCaseOpen)?.Invoke(), inactiveToo: true);
        wire.All<FruitBlenderLogic>(
            prop => prop.OnBlenderFill += blender => wire.To(OnBlenderFill)?.Invoke(blender),
            inactiveToo: true
        );
        wire.All<SpringSocket>(
            prop => prop.OnPlug += (socket, plug, isIn) => wire.To(OnSocket)?.Invoke(socket, plug, isIn),
            inactiveToo: true
        );
        wire.All<SpringPlug>(
            prop => prop.OnPlug += (socket, plug, isIn) => wire.To(OnPlug)?.Invoke(socket, plug, isIn),
            inactiveToo: true
        );
        // Inactive drawers are not asked for, as in InitHouse, so the drawing reports and the
        // finished lines come from the same choice of drawers.
        wire.All<ClawLineDrawer>(prop =>
            prop.OnDrawing += (surface, metres) => wire.To(OnClawDrawing)?.Invoke(surface, metres)
        );
        wire.All<PaintGraffitiWall>(
            prop => prop.OnGraffitiComplete += wall => wire.To(OnGraffitiComplete)?.Invoke(wall),
            inactiveToo: true
        );
        wire.All<SelfieActivator>(
            prop => prop.OnSelfieTaken += lens => wire.To(OnSelfieTaken)?.Invoke(lens),
            inactiveToo: true
        );
        wire.All<AttachSlots>(
            prop =>
            {
                prop.OnSlotAttached += (slots, index) => wire.To(OnAttachSlotsAttach)?.Invoke(slots, index);
                prop.OnSlotsComplete += slots => wire.To(OnAttachSlotsComplete)?.Invoke(slots);
            },
            inactiveToo: true
        );
        // Actors that are inactive at scene entry are included, so a hit on one that is activated
        // later is relayed.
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
        wire.One<GreenhouseGlassLogic>(prop => prop.OnBroken += () => wire.To(OnGreenhouseGlassBroken)?.Invoke());
    }
}
