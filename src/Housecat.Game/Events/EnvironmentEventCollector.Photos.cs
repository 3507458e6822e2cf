/*
 * Relays instant-camera shots with the garage group and selfies with the outside group.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Props.Cameras;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    /// <summary>
    /// Listeners all receive the same array, so none should change it.
    /// </summary>
    public event Action<RaycastHit[]>? OnInstantCameraShot;
    public event Action<SelfieActivator>? OnSelfieTaken;

    private void WireInstantCamera(PropWiring wire) =>
        wire.One<InstantCamera>(prop =>
            prop.OnObjectPhotographed += hits => wire.To(OnInstantCameraShot)?.Invoke(hits)
        );

    /// <summary>
    /// Activators hidden on entry are wired too, unlike the instant camera.
    /// </summary>
    private void WireSelfies(PropWiring wire) =>
        wire.All<SelfieActivator>(
            prop => prop.OnSelfieTaken += lens => wire.To(OnSelfieTaken)?.Invoke(lens),
            inactiveToo: true
        );
}
