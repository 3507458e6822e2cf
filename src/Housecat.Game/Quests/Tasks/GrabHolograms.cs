using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Surfaces;
using Housecat.Game.Mechanisms.Holograms;

namespace Housecat.Game.Quests.Tasks;

/// <summary>Shows where a prop belongs for as long as the cat holds it, in a paw or in its mouth.</summary>
internal sealed class GrabHolograms
{
    private readonly Dictionary<SurfaceMarker, Hologram> _hologramMap = [];

    /// <summary>Takes the props that have a marker and a hologram, in place of those it had.</summary>
    public void Track(IEnumerable<Component> props)
    {
        _hologramMap.Clear();
        foreach (var prop in props)
            if (prop.TryGet<SurfaceMarker>(out var marker) && prop.TryGet<Hologram>(out var hologram))
                _hologramMap[marker] = hologram;
    }

    public void Listen()
    {
        foreach (var (marker, hologram) in _hologramMap)
        {
            marker.OnSurfaceGrab += Refresh;
            marker.OnSurfaceRelease += Refresh;
            marker.OnSurfaceMouthGrab += Refresh;
            marker.OnSurfaceMouthRelease += Refresh;
            hologram.Init();
        }
    }

    public void StopListening()
    {
        foreach (var marker in _hologramMap.Keys)
        {
            marker.OnSurfaceGrab -= Refresh;
            marker.OnSurfaceRelease -= Refresh;
            marker.OnSurfaceMouthGrab -= Refresh;
            marker.OnSurfaceMouthRelease -= Refresh;
        }
    }

    public void DeactivateHolograms()
    {
        foreach (var hologram in _hologramMap.Values)
            hologram.Deactivate();
    }

    private void Refresh(Component holder, SurfaceMarker marker)
    {
        if (marker.IsGrabbed || marker.IsMouthGrabbed)
            _hologramMap[marker].Activate();
        else
            _hologramMap[marker].Deactivate();
    }
}
