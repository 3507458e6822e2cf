using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Swiping;

// Where a struck thing is pushed: past what stands behind it, not into it.
public sealed partial class PawHitHandler
{
    /// <summary>Degrees from straight ahead, in the order of preference: the right paw sweeps to the left.</summary>
    private static readonly float[] Ways = [0f, -60f, 60f, -100f, 100f];

    // Metres: what a struck thing needs before it, and the height above its middle from which a step counts as a wall.
    private const float Room = 0.08f;
    private const float WallHeight = 0.07f;
    private const float WallWidth = 0.04f;

    /// <summary>
    /// Metres above a thing, or above the cat's eyes, up to which a board is a shelf and not a ceiling.
    /// </summary>
    private const float ShelfHeight = 0.4f;

    /// <summary>Degrees past the cat at which a claw hooks a thing out of a shelf.</summary>
    private const float HookAngle = 30f;

    /// <summary>Metres to the next thing from which a flat one, such as a plate, can't be pushed away.</summary>
    private const float Elbowroom = 0.05f;

    /// <summary>
    /// Metres up to which a thing is flat, and from which it is wide, and the share of the push that then flicks it up.
    /// </summary>
    private const float FlatHeight = 0.07f;
    private const float PlateWidth = 0.15f;
    private const float Flick = 0.6f;

    /// <summary>Between a pan and another plate, a plate would only scrape along.</summary>
    private Vector3 OverNext(SurfaceMarker marker, Vector3 force)
    {
        if (marker.SurfaceColliders is not [{ IsDestroyed: false, Bounds: var bounds }, .. var others])
            return Vector3.Zero;

        foreach (var part in others)
            if (part is { IsDestroyed: false, IsTrigger: false })
                bounds.Encapsulate(part.Bounds);
        if (bounds.Size.Y > FlatHeight || MathF.Min(bounds.Size.X, bounds.Size.Z) < PlateWidth)
            return Vector3.Zero;

        var reach = MathF.Max(bounds.Extents.X, bounds.Extents.Z) + Elbowroom;
        Physics.OverlapSphere(bounds.Centre + force.WithY(0f).Normalized * reach, Elbowroom, _overlaps, simpleHitLayer);
        return _overlaps.Exists(next => next.GetInParent<SurfaceMarker>() is { } other && other != marker)
            ? Vector3.Up * (force.Length() * Flick)
            : Vector3.Zero;
    }

    /// <summary>A wall or a chair's back right behind a thing would take the whole push.</summary>
    private Vector3 PastWall(SurfaceMarker marker, Vector3 force)
    {
        if (marker.SurfaceColliders is not [{ IsDestroyed: false, Bounds: var bounds }, ..])
            return force;

        var reach = MathF.Max(bounds.Extents.X, bounds.Extents.Z) + Room;
        foreach (var degrees in Ways)
        {
            var way = Quaternion.Euler(0f, degrees, 0f) * force;
            var from = bounds.Centre + Vector3.Up * WallHeight;
            if (
                !Physics.SphereCast(
                    from,
                    WallWidth,
                    way.Normalized,
                    out _,
                    reach,
                    GameLayers.Scenery,
                    QueryTriggers.Ignore
                )
            )
                return way;
            if (degrees == 0f && IsShelved(bounds))
                return HookOut(bounds.Centre, force);
        }
        return force;
    }

    /// <summary>
    /// In a compartment, where a push would only jam it against the back and the sides. Under the same roof the cat has
    /// no way out for it.
    /// </summary>
    private bool IsShelved(Bounds thing) =>
        HasRoof(thing.Centre.WithY(thing.Max.Y))
        && Graphics.MainCamera is { } eyes
        && !HasRoof(eyes.Transform.Position);

    private bool HasRoof(Vector3 point) =>
        Physics.Raycast(point, Vector3.Up, out _, ShelfHeight, GameLayers.Scenery, QueryTriggers.Ignore);

    private Vector3 HookOut(Vector3 thing, Vector3 force)
    {
        var isOnRight = Vector3.Dot(thing - Transform.Position, Transform.Right) > 0f;
        return Quaternion.Euler(0f, isOnRight ? -HookAngle : HookAngle, 0f)
            * -force.WithY(0f).Normalized
            * force.Length();
    }
}
