using Housecat.Engine.Routines;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Aquariums;

/// <summary>A thing that the aquarium's water holds up.</summary>
public sealed class ObjectInWater(SurfaceMarker surfaceMarker)
{
    public SurfaceMarker SurfaceMarker => surfaceMarker;

    /// <summary>Runs once it has left.</summary>
    public Routine? StopPushingOutWaterCoroutine { get; set; }
}
