/*
 * Passes what the butcher shop group's props report on to the hub's own events, so that a listener
 * subscribes to the hub and need not find the props. EnterScene makes a new PropWiring for the
 * scene and hands it to InitButcherShop, which attaches a small lambda to the prop events. When a
 * prop raises one, the lambda sends the matching hub event through wire.To and invokes what comes
 * back, if anything. EraseDataButcherShop, which LeaveScene also calls, cuts that wiring; the hub
 * events themselves keep their listeners, so a listener must unsubscribe when it is done.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Blenders.Mincers;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Eggs;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Props.Lamps;
using Housecat.Game.Props.Octopuses;
using Housecat.Game.Props.Passwords;
using Housecat.Game.Props.Plugs;
using Housecat.Game.Props.Showcases;
using Housecat.Game.Props.Snow;
using Housecat.Game.Props.Stickers;
using Housecat.Game.Props.Tills;
using Housecat.Game.Props.Trash;
using Housecat.Game.World.Areas;

namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action? OnButcherGameLightsCompleted;
    public event Action? OnAllElectroPlugsCorrectlyPlugged;
    /// <summary>
    /// It carries no argument, so when a scene has several octopuses a listener learns that one of
    /// them thawed but not which.
    /// </summary>
    public event Action? OnOctopusUnfreezed;
    public event Action<SnowBall>? OnSnowballCreated;
    public event Action<SnowBall>? OnSnowballAimHitted;
    /// <summary>
    /// Separate from OnFireplaceFire of the outside group: this one carries a FireplaceBase and no
    /// flag, and has its own source event and wiring.
    /// </summary>
    public event Action<FireplaceBase>? OnFireplaceBurned;
    /// <summary>
    /// Grab and release are wired here, while touch, de-touch and floor contact of the same
    /// SurfaceMarker are wired in InitHouse. EraseDataButcherShop therefore cuts these two and
    /// leaves the others.
    /// </summary>
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceGrabbed;
    public event Action<ExtrudedTube>? OnBlenderTubeCreated;
    public event Action? OnFridgeActivated;
    public event Action<float>? OnFridgeTemperatureUpdated;
    public event Action<FoodConnector>? OnFoodConnectionCreated;
    /// <summary>
    /// The relay hands on the list it was given without copying it, so a listener that changes it
    /// changes what the listeners after it see.
    /// </summary>
    public event Action<List<Food>>? OnFryingStopped;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceReleased;
    public event Action<SurfaceMarker>? OnShowcaseFoodMagneted;
    public event Action<RigidbodyAttacher>? OnRigidbodyAttacherAttached;
    public event Action<RigidbodyAttacher>? OnRigidbodyAttacherDeAttached;
    public event Action<bool>? OnButcherStoreOpenCloseStateChanged;
    public event Action<SurfaceMarker>? OnButcherSurfaceTrashed;
    public event Action<RaycastHit>? OnStickerSticked;
    public event Action<KillableDoor>? OnKillableDoorKilled;
    /// <summary>
    /// Comes as one array for one raise, not as a call per collider, and the listeners share that
    /// array.
    /// </summary>
    public event Action<Collider[]>? OnButcherEggCollidersHitted;
    public event Action<CashBlocker>? OnCashBlockerAccessed;
    /// <summary>
    /// Raised for OnLockOpened of a ShowcaseLogic, without saying which: with two showcases in a
    /// scene, either lock leads to the same bare call.
    /// </summary>
    public event Action? OnFishShowcaseOpened;
    public event Action? OnCorrectPasswordEntered;

    /// <summary>
    /// Runs on each scene entry with a wiring made just before. The hub event is read inside the
    /// lambda, at the moment the prop raises, so a listener that subscribes after this method has
    /// run is still reached. Reading it outside the lambda would fix the set of listeners at wiring
    /// time.
    /// </summary>
    private void InitButcherShop(PropWiring wire)
    {
        wire.One<LightGameLogic>(prop => prop.OnAllBulbsLight += () => wire.To(OnButcherGameLightsCompleted)?.Invoke());
        wire.One<ElectroPlugsLogic>(prop =>
            prop.OnAllPluggedCorrect += () => wire.To(OnAllElectroPlugsCorrectlyPlugged)?.Invoke()
        );
        wire.All<Octopus>(prop => prop.OnUnfreezed += () => wire.To(OnOctopusUnfreezed)?.Invoke());
        wire.One<SnowLogic>(prop => prop.OnSnowballCreated += ball => wire.To(OnSnowballCreated)?.Invoke(ball));
        wire.One<SnowLogic>(prop => prop.OnSnowballAimHitted += ball => wire.To(OnSnowballAimHitted)?.Invoke(ball));
        wire.All<FireplaceBase>(prop => prop.OnFireplaceBurned += target => wire.To(OnFireplaceBurned)?.Invoke(target));
        wire.One<BlenderLogic>(prop => prop.OnTubeCreated += tube => wire.To(OnBlenderTubeCreated)?.Invoke(tube));
        wire.One<FridgeLogic>(prop =>
        {
            prop.OnActivateFridge += () => wire.To(OnFridgeActivated)?.Invoke();
            prop.OnUpdateFridgeTemperature += degrees => wire.To(OnFridgeTemperatureUpdated)?.Invoke(degrees);
        });
        // Connectors on inactive objects are asked for too, so that one switched on later in the
        // scene is already wired when it makes a connection.
        wire.All<FoodConnector>(
            prop => prop.OnConnectionCreated += piece => wire.To(OnFoodConnectionCreated)?.Invoke(piece),
            inactiveToo: true
        );
        wire.One<FryerLogic>(prop => prop.OnStopFryingFood += foods => wire.To(OnFryingStopped)?.Invoke(foods));
        wire.All<CashBlocker>(prop => prop.OnAccessed += blocker => wire.To(OnCashBlockerAccessed)?.Invoke(blocker));
        wire.All<RigidbodyAttacher>(prop =>
        {
            prop.OnChildAttachedRb += key => wire.To(OnRigidbodyAttacherAttached)?.Invoke(key);
            prop.OnChildDetachedRb += key => wire.To(OnRigidbodyAttacherDeAttached)?.Invoke(key);
        });
        // The value called food here is a SurfaceMarker, not a Food.
        wire.One<MagneticShowcaseFoodArea>(prop =>
            prop.OnSurfaceMagneted += food => wire.To(OnShowcaseFoodMagneted)?.Invoke(food)
        );
        wire.All<SurfaceMarker>(prop =>
        {
            prop.OnSurfaceGrab += (paw, marker) => wire.To(OnSurfaceGrabbed)?.Invoke(paw, marker);
            prop.OnSurfaceRelease += (paw, marker) => wire.To(OnSurfaceReleased)?.Invoke(paw, marker);
        });
        wire.One<WellcomeBoard>(prop =>
            prop.OnChangeWellcomeState += isOpen => wire.To(OnButcherStoreOpenCloseStateChanged)?.Invoke(isOpen)
        );
        wire.One<TrashCanLogic>(prop =>
            prop.OnSurfaceTrashed += trash => wire.To(OnButcherSurfaceTrashed)?.Invoke(trash)
        );
        wire.One<StickerMachine>(prop => prop.OnStickerSticked += hit => wire.To(OnStickerSticked)?.Invoke(hit));
        wire.All<KillableDoor>(prop => prop.OnKill += door => wire.To(OnKillableDoorKilled)?.Invoke(door));
        wire.All<ButcherEgg>(prop =>
            prop.OnCollidersHitted += splashed => wire.To(OnButcherEggCollidersHitted)?.Invoke(splashed)
        );
        wire.One<PasswordBoardLogic>(prop =>
            prop.OnCorrectPasswordEntered += () => wire.To(OnCorrectPasswordEntered)?.Invoke()
        );
        wire.All<ShowcaseLogic>(prop => prop.OnLockOpened += () => wire.To(OnFishShowcaseOpened)?.Invoke());
    }
}
