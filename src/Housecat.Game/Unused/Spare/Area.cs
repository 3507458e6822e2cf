/*
 * Queries a box for colliders each frame and, when their number differs from the stored list's,
 * rebuilds that list and the surface markers found through it. Comparing the new markers with the
 * previous ones yields the leave and enter events. Two marker lists swap roles at each rebuild, so
 * the previous set stays at hand for the comparison.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// A box, as large as its local scale, that keeps a list of what is in it. It looks again only when the number changes.
/// </summary>
public sealed class Area : Behaviour
{
    private const int MaxColliders = 300;

    internal string _areaName = "";
    internal AreaType _areaType;
    internal LayerMask _dynamicObjectsLayer;

    private readonly Collider[] _detectedObjectsInArea = new Collider[MaxColliders];
    private readonly List<Collider> _currentObjectsInArea = [];
    private List<SurfaceMarker> _markers = [];
    private List<SurfaceMarker> _markersBefore = [];

    public event Action<Area, SurfaceMarker>? OnObjectInArea;
    public event Action<Area, SurfaceMarker>? OnObjectLeaveArea;

    protected override void OnFrame()
    {
        // The query takes half extents, hence the halved scale: a local scale of 2 x 1 x 2 gives 1
        // x 0.5 x 1.
        var count = Physics.OverlapBox(
            Transform.Position,
            Transform.LocalScale / 2f,
            Transform.Rotation,
            _detectedObjectsInArea,
            _dynamicObjectsLayer
        );
        if (count == _currentObjectsInArea.Count)
            return;

        _currentObjectsInArea.Clear();
        // Only the first count entries belong to this query; colliders from an earlier, larger
        // result may still lie behind them.
        _currentObjectsInArea.AddRange(_detectedObjectsInArea.AsSpan(0, count));
        (_markers, _markersBefore) = (_markersBefore, _markers);
        SurfaceMarkers.CollectDistinct(_currentObjectsInArea, _markers);
        // Departures are announced before arrivals. A marker present in both lists raises neither
        // event, as when one of its two colliders leaves.
        Announce(_markersBefore, except: _markers, OnObjectLeaveArea);
        Announce(_markers, except: _markersBefore, OnObjectInArea);
    }

    private void Announce(
        List<SurfaceMarker> markers,
        List<SurfaceMarker> except,
        Action<Area, SurfaceMarker>? listeners
    )
    {
        foreach (var marker in markers)
            if (!except.Contains(marker))
                listeners?.Invoke(this, marker);
    }
}
