/*
 * Gathers the events of single ducks and dog splash modules into the collector's own, so that
 * listeners subscribe in one place.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Actors.Composition;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Characters.Ducks;

namespace Housecat.Game.World.Events;

// The dog and the ducks of the outside group.
public sealed partial class EnvironmentEventCollector
{
    public event Action<DuckStates>? OnDuckEat;

    /// <summary>With whether the stream is juice.</summary>
    public event Action<ActorAI, RaycastHit, bool>? OnDogSplash;

    private void InitAnimals(PropWiring wire)
    {
        // The collector's event is read when a duck eats, not during wiring, so listeners may
        // subscribe after InitAnimals.
        wire.All<DuckStates>(prop => prop.OnEat += duck => wire.To(OnDuckEat)?.Invoke(duck), inactiveToo: true);
        wire.All<DogSplashModule>(
            module =>
                module.OnWaterSplash += (actor, hit, isJuice) => wire.To(OnDogSplash)?.Invoke(actor, hit, isJuice),
            inactiveToo: true
        );
    }
}
