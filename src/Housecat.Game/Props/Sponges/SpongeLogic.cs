/*
 * Swaps the material of the sponge's colliders as paws take hold of its markers and let go. Both
 * events of each marker lead to Refresh, which asks the markers afresh instead of counting grabs.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Sponges;

/// <summary>Gives a sponge another friction while a paw holds any part of it.</summary>
public sealed class SpongeLogic : Component
{
    internal Collider[] _colliders = [];
    internal PhysicsMaterial _defaultPhysicMat;
    internal PhysicsMaterial _onGrabPhysicMat;
    internal SurfaceMarker[] _surfaceMarkers = [];

    protected override void OnEnable()
    {
        foreach (var marker in _surfaceMarkers)
        {
            marker.OnSurfaceGrab += Refresh;
            marker.OnSurfaceRelease += Refresh;
        }
    }

    protected override void OnDisable()
    {
        foreach (var marker in _surfaceMarkers)
        {
            marker.OnSurfaceGrab -= Refresh;
            marker.OnSurfaceRelease -= Refresh;
        }
    }

    private void Refresh(SurfaceDetector paw, SurfaceMarker marker)
    {
        // The event's own marker isn't enough: with two parts held and one let go, the other still
        // reports IsGrabbed, so the grab material stays until the last is released.
        var material = _surfaceMarkers.Any(part => part.IsGrabbed) ? _onGrabPhysicMat : _defaultPhysicMat;
        foreach (var collider in _colliders)
            collider.Material = material;
    }
}
