/*
 * Relays fireplace events in two groups: burning goes with the butcher shop and fire changes with
 * the outside, so each is cut separately.
 */
using Housecat.Game.Props.Fires;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<FireplaceBase>? OnFireplaceBurned;
    public event Action<Fireplace, bool>? OnFireplaceFire;

    private void WireBurning(PropWiring wire) =>
        wire.All<FireplaceBase>(prop => prop.OnFireplaceBurned += target => wire.To(OnFireplaceBurned)?.Invoke(target));

    /// <summary>
    /// Fireplaces hidden on entry are wired too, because the search is not repeated later.
    /// </summary>
    private void WireFireplaces(PropWiring wire) =>
        wire.All<Fireplace>(
            prop => prop.OnFire += (heap, isFire) => wire.To(OnFireplaceFire)?.Invoke(heap, isFire),
            inactiveToo: true
        );
}
