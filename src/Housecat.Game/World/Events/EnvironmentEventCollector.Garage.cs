/*
 * Relays the garage group's events and adds the gym's by passing the same wiring to InitGym.
 * EnterScene also gives that wiring to InitCar, so one call of EraseDataGarage cuts the garage,
 * the gym and the car together.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Props.Cameras;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.NailGuns;
using Housecat.Game.Props.Pigeons;

namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action? OnPigeonChasedAway;
    public event Action<Drinkable>? OnDrinkableDrunk;
    public event Action<RaycastHit[]>? OnInstantCameraShot;
    /// <summary>
    /// Raised from NailGotInTarget of the NailArea, though the name speaks of a dart; it carries
    /// neither the nail nor the target.
    /// </summary>
    public event Action? OnDartInTarget;

    private void InitGarage(PropWiring wire)
    {
        wire.All<PigeonLogic>(prop => prop.WasChasedAWay += () => wire.To(OnPigeonChasedAway)?.Invoke());
        InitGym(wire);
        wire.All<Drinkable>(prop => prop.OnDrinkableDrunk += drink => wire.To(OnDrinkableDrunk)?.Invoke(drink));
        wire.One<InstantCamera>(prop =>
            prop.OnObjectPhotographed += hits => wire.To(OnInstantCameraShot)?.Invoke(hits)
        );
        wire.One<NailArea>(prop => prop.NailGotInTarget += () => wire.To(OnDartInTarget)?.Invoke());
    }
}
