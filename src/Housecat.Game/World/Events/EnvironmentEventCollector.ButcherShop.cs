using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.Surfaces;

namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceGrabbed;
    public event Action<SurfaceDetector, SurfaceMarker>? OnSurfaceReleased;

    private void InitButcherShop(PropWiring wire)
    {
        wire.All<SurfaceMarker>(prop =>
        {
            prop.OnSurfaceGrab += (paw, marker) => wire.To(OnSurfaceGrabbed)?.Invoke(paw, marker);
            prop.OnSurfaceRelease += (paw, marker) => wire.To(OnSurfaceReleased)?.Invoke(paw, marker);
        });
    }
}
