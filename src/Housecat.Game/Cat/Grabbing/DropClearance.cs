using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Grabbing;

/// <summary>
/// A held prop passes through everything. This finds where it can be let go without being behind or inside a wall.
/// </summary>
internal sealed class DropClearance(PhysicsWorld physics, LayerMask walls)
{
    /// <summary>Metres.</summary>
    private const float Gap = 0.01f;

    private static readonly Vector3[] Ways =
    [
        Vector3.Up,
        Vector3.Right,
        -Vector3.Right,
        Vector3.Forward,
        -Vector3.Forward,
        Vector3.Down,
    ];

    private readonly List<RaycastHit> _hits = [];

    /// <summary>
    /// How far the prop must move to be clear of the walls and the floor, on the side of them where the eye is.
    /// </summary>
    public Vector3 ShiftFor(SurfaceMarker prop, Vector3 eye)
    {
        if (BoundsOf(prop) is not { } bounds)
            return Vector3.Zero;

        var centre = bounds.Centre;
        if (FirstWall(eye, centre - eye) is { } between)
            centre = between.Point + between.Normal * Gap;

        foreach (var way in Ways)
        {
            var extent = way * (bounds.Extents + new Vector3(Gap));
            if (FirstWall(centre, extent) is { } wall)
                centre = wall.Point - extent;
        }
        return centre - bounds.Centre;
    }

    private static Bounds? BoundsOf(SurfaceMarker prop)
    {
        Vector3[] corners =
        [
            .. prop
                .SurfaceColliders.Where(collider => collider is { IsActiveAndEnabled: true, IsTrigger: false })
                .SelectMany(collider => new[] { collider.Bounds.Min, collider.Bounds.Max }),
        ];
        return corners.Length == 0 ? null : Bounds.Around(corners);
    }

    /// <summary>Loose things give way, so they don't count.</summary>
    private RaycastHit? FirstWall(Vector3 from, Vector3 along)
    {
        physics.RaycastAll(from, along.Normalized, _hits, along.Length(), walls, QueryTriggers.Ignore);
        foreach (var hit in _hits)
            if (hit.Collider.GetInParent<SurfaceMarker>() is not { SurfaceType: SurfaceType.Dynamic })
                return hit;
        return null;
    }
}
