/*
 * Relays grabs, touches and floor contacts of SurfaceMarker props to the hub. Grabs are wired with
 * the butcher shop group, touches and floor contacts with the house group. The same marker thus
 * gets handlers from both, and cutting one group leaves the other heard.
 */
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    [Uncalled]
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceGrabbed;

    [Uncalled]
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceReleased;
    public event Action<SurfaceMarker>? OnDynamicObjectOnFloor;
    public event Action<SurfaceMarker>? OnDynamicObjectLeaveFloor;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceTouch;

    [Uncalled]
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceDeTouch;

    private void WireGrabs(PropWiring wire) =>
        wire.All<SurfaceMarker>(prop =>
        {
            prop.OnSurfaceGrab += (paw, marker) => wire.To(OnSurfaceGrabbed)?.Invoke(paw, marker);
            prop.OnSurfaceRelease += (paw, marker) => wire.To(OnSurfaceReleased)?.Invoke(paw, marker);
        });

    /// <summary>
    /// Pieces of a Breakable are wired while still hidden, provided their marker is enabled, so
    /// they are heard after the whole breaks.
    /// </summary>
    private void WireTouchesAndFalls(PropWiring wire) =>
        wire.All<SurfaceMarker>(prop =>
        {
            // Contacts made while the scene is settling are dropped, not queued for later.
            prop.OnFloorCollisionEnter += marker => wire.To(OnDynamicObjectOnFloor)?.Invoke(marker);
            prop.OnFloorCollisionExit += marker => wire.To(OnDynamicObjectLeaveFloor)?.Invoke(marker);
            prop.OnSurfaceTouch += (paw, marker) => wire.To(OnSurfaceTouch)?.Invoke(paw, marker);
            prop.OnSurfaceDeTouch += (paw, marker) => wire.To(OnSurfaceDeTouch)?.Invoke(paw, marker);
        });
}
