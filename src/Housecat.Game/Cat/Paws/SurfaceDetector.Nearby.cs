/*
 * Feels around a paw in three ways: a small sphere for movable things close by, a short ray ahead,
 * and lines along the sides. Each probe compares its result with the one kept from the last run
 * and speaks only on a change, the first two through events and the side probe by telling the
 * markers directly. OnFrame runs them, the side probe only while _checkSideTouch is set.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Paws;

// What the paw hovers over, and what its sides brush against.
public sealed partial class SurfaceDetector
{
    private const float HoverRadius = 0.02f;
    private const float HoverReach = 0.017f;

    internal LayerMask _dynamicOnlyLayers;
    internal bool _checkSideTouch;
    internal List<LineSegment> sideDetectPoints = [];

    /// <summary>
    /// One slot is enough, as ProbeAround asks only whether anything is there and reports a single
    /// collider.
    /// </summary>
    private readonly Collider[] _hoveredObjects = new Collider[1];
    private Collider? _aroundHovered;
    private bool _isTouchHovered;
    private SurfaceMarker? lastSideDetectedSurfaceMarker;

    public event Action<SurfaceMarker>? OnTouchHovered;

    [Uncalled]
    public event Action<Collider?>? OnTouchUnhovered;
    public event Action<Collider>? OnAroundHovered;
    public event Action<Collider>? OnAroundUnhovered;

    public RaycastHit DetectSideHit { get; private set; }

    private void ProbeAround()
    {
        var before = _aroundHovered;
        var count = Physics.OverlapSphere(Transform.Position, HoverRadius, _hoveredObjects, _dynamicOnlyLayers);
        _aroundHovered = count > 0 ? _hoveredObjects[0] : null;
        // Only a change between nothing and something is told. If one collider gives way to
        // another between two probes, neither event is raised, and a later unhover names the newer
        // one.
        if (before is null && _aroundHovered is not null)
            OnAroundHovered?.Invoke(_aroundHovered);
        else if (before is not null && _aroundHovered is null)
            OnAroundUnhovered?.Invoke(before);
    }

    private void ProbeAhead()
    {
        var start = StartDetectPoint.Position;
        // The end point gives only the direction; the ray's length is HoverReach, however far
        // apart the points are.
        var direction = (EndDetectPoint.Position - start).Normalized;
        var isHit = Physics.Raycast(
            start,
            direction,
            out var hit,
            HoverReach,
            _detectSurfaceLayers,
            QueryTriggers.Ignore
        );
        var marker = isHit ? hit.Transform.SceneObject.Get<SurfaceMarker>() : null;

        var wasHovered = _isTouchHovered;
        // A null marker fails this pattern, so the marker cannot be null where OnTouchHovered is
        // raised.
        _isTouchHovered = marker is { SurfaceType: SurfaceType.Dynamic or SurfaceType.CatWatch };
        if (_isTouchHovered && !wasHovered)
            OnTouchHovered?.Invoke(marker!);
        else if (wasHovered && !_isTouchHovered)
            OnTouchUnhovered?.Invoke(isHit ? hit.Collider : null);
    }

    private void ProbeSides()
    {
        var (previous, marker) = (lastSideDetectedSurfaceMarker, FindAtSides());
        if (marker == previous)
            return;

        // Stored before the markers are told, so a handler that looks here finds the new state.
        // The old marker is left before the new one is touched.
        lastSideDetectedSurfaceMarker = marker;
        previous?.RaiseSideDeTouch(this);
        marker?.RaiseSideTouch(this);
    }

    private SurfaceMarker? FindAtSides()
    {
        // The first line to meet a marker wins, so the list's order is its priority. A hit without
        // a marker is passed over, and DetectSideHit keeps its last value when nothing is found.
        foreach (var (start, end) in sideDetectPoints)
        {
            if (Feel(start, end, out var hit) && hit.Collider.GetInParent<SurfaceMarker>() is { } marker)
            {
                DetectSideHit = hit;
                return marker;
            }
        }

        return null;
    }
}

/// <summary>A probe between two points that move with a paw.</summary>
public readonly record struct LineSegment(Transform startPoint, Transform endPoint);
