/*
 * Relays claw marks, finished paint jobs and graffiti to the hub, spread over the house, garage
 * and outside groups.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Claws;
using Housecat.Game.Props.Paints;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    /// <summary>
    /// The marker can be null, so a listener has to check it before use.
    /// </summary>
    public event Action<SurfaceMarker?>? OnClawLineDrawed;
    public event Action<PaintableProgressDetector>? OnPaintableCompleted;
    public event Action<Collider, float>? OnClawDrawing;
    public event Action<PaintGraffitiWall>? OnGraffitiComplete;

    private void WireClawLines(PropWiring wire) =>
        wire.All<ClawLineDrawer>(prop => prop.OnLineDrawn += marker => wire.To(OnClawLineDrawed)?.Invoke(marker));

    private void WirePaintables(PropWiring wire) =>
        wire.All<PaintableProgressDetector>(prop =>
            prop.PaintingCompleted += done => wire.To(OnPaintableCompleted)?.Invoke(done)
        );

    /// <summary>
    /// ClawLineDrawer is wired in two groups: OnLineDrawn with the house, OnDrawing here with the
    /// outside. After EraseDataHouse alone, OnClawDrawing is still heard while OnClawLineDrawed is
    /// not.
    /// </summary>
    private void WireScratchesAndGraffiti(PropWiring wire)
    {
        wire.All<ClawLineDrawer>(prop =>
            prop.OnDrawing += (surface, metres) => wire.To(OnClawDrawing)?.Invoke(surface, metres)
        );
        wire.All<PaintGraffitiWall>(
            prop => prop.OnGraffitiComplete += wall => wire.To(OnGraffitiComplete)?.Invoke(wall),
            inactiveToo: true
        );
    }
}
