using Housecat.Engine.Physics;
using Housecat.Game.Household.Pigeons;
using Housecat.Game.Kitchen.Eating;
using Housecat.Game.Mechanisms.Tools;
using Housecat.Game.Painting.Photos;

namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action? OnPigeonChasedAway;
    public event Action<Drinkable>? OnDrinkableDrunk;
    public event Action<RaycastHit[]>? OnInstantCameraShot;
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
