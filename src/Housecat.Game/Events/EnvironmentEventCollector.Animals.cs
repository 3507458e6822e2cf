/*
 * Passes on what the octopus, the aquarium, the pigeons, the ducks and the dog do as events of the
 * collector, so that listeners need not know the props themselves. Each Wire method hooks a
 * handler to a kind of prop, and the handler hands the collector's event to wire.To and invokes
 * whatever comes back, if anything.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Characters.Ducks;
using Housecat.Game.Props.Aquariums;
using Housecat.Game.Props.Octopuses;
using Housecat.Game.Props.Pigeons;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action? OnOctopusUnfreezed;
    public event Action? OnFoodFish;

    [Uncalled]
    public event Action? OnCatInWater;

    [Uncalled]
    public event Action? OnWaterTouched;
    public event Action<AquariumFish>? OnFishCaught;
    public event Action<SurfaceMarker>? OnDropSomethingInWater;
    public event Action? OnPigeonChasedAway;
    public event Action<DuckStates>? OnDuckEat;

    /// <summary>With whether the stream is juice.</summary>
    public event Action<ActorAI, RaycastHit, bool>? OnDogSplash;

    /// <summary>
    /// The event is read inside the handler, when the prop raises its own, so listeners that
    /// subscribe after the wiring are still reached.
    /// </summary>
    private void WireOctopus(PropWiring wire) =>
        wire.All<Octopus>(prop => prop.OnUnfreezed += () => wire.To(OnOctopusUnfreezed)?.Invoke());

    private void WireAquarium(PropWiring wire) =>
        wire.One<AquariumWater>(prop =>
        {
            prop.OnFoodFish += () => wire.To(OnFoodFish)?.Invoke();
            prop.OnCatInWater += () => wire.To(OnCatInWater)?.Invoke();
            prop.OnWaterTouched += () => wire.To(OnWaterTouched)?.Invoke();
            prop.OnFishCaught += fish => wire.To(OnFishCaught)?.Invoke(fish);
            prop.OnDropSomethingInWater += marker => wire.To(OnDropSomethingInWater)?.Invoke(marker);
        });

    private void WirePigeons(PropWiring wire) =>
        wire.All<PigeonLogic>(prop => prop.WasChasedAWay += () => wire.To(OnPigeonChasedAway)?.Invoke());

    private void WireDucksAndDog(PropWiring wire)
    {
        // Ducks and the dog's splash module are wired even while inactive, so that those switched
        // on later are heard as well.
        wire.All<DuckStates>(prop => prop.OnEat += duck => wire.To(OnDuckEat)?.Invoke(duck), inactiveToo: true);
        wire.All<DogSplashModule>(
            module =>
                module.OnWaterSplash += (actor, hit, isJuice) => wire.To(OnDogSplash)?.Invoke(actor, hit, isJuice),
            inactiveToo: true
        );
    }
}
