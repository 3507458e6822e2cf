using Housecat.Engine.Physics;

namespace Housecat.Game.World.Surfaces;

internal static class SurfaceMarkers
{
    /// <summary>Fills the list with the marker on or above each collider, once each, in the order first seen.</summary>
    public static void CollectDistinct(List<Collider> colliders, List<SurfaceMarker> markers)
    {
        markers.Clear();
        foreach (var collider in colliders)
            if (collider.GetInParent<SurfaceMarker>() is { } marker && !markers.Contains(marker))
                markers.Add(marker);
    }
}
