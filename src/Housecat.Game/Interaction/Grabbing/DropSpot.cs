using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Surfaces;

namespace Housecat.Game.Interaction.Grabbing;

/// <summary>Finds where on the surface that the cat looks at a prop can be put down, clear of all that stands there.</summary>
internal sealed class DropSpot(PhysicsWorld physics, LayerMask solid)
{
    /// <summary>Metres from the eyes.</summary>
    private const float Reach = 1f;

    /// <summary>Metres from the cat's middle: nearer, and it would stand on the prop.</summary>
    private const float Nearest = 0.25f;

    /// <summary>The upward part of a normal: off what is steeper, things slide.</summary>
    private const float Steepest = 0.8f;

    // Metres: the space left below the prop, and how far it may be lifted over what lies there already.
    private const float Gap = 0.01f;
    private const float Lift = 0.04f;
    private const float HighestLift = 0.24f;

    /// <summary>Metres by which the aim may miss the middle of a loose thing, such as a plate, and the prop still lands there.</summary>
    private const float MiddleHelp = 0.12f;

    private readonly List<RaycastHit> _hits = [];
    private readonly List<Collider> _around = [];

    /// <summary>The position of the prop when it is turned that way and put there, or null if the paw can't.</summary>
    public Vector3? Find(GrabbableObject prop, Quaternion turned, Ray gaze)
    {
        var held = (prop.Transform.Position, prop.Transform.Rotation);
        prop.Transform.Rotation = turned;
        try
        {
            return
                DropClearance.BoundsOf(prop.SurfaceMarker) is { } bounds
                && GroundAt(gaze, prop, bounds.Extents.XZ.Length()) is { } ground
                && Vector3.Distance(ground, gaze.Origin) < Reach
                && (ground - gaze.Origin).XZ.Length() > Nearest
                ? Fit(prop, bounds, ground, gaze.Origin)
                : null;
        }
        finally
        {
            prop.Transform.SetPose(held.Position, held.Rotation);
        }
    }

    /// <summary>What the cat looks at or, if things would slide off that, the ground before it.</summary>
    private Vector3? GroundAt(Ray gaze, GrabbableObject prop, float width)
    {
        if (First(gaze.Origin, gaze.Direction * Reach, prop) is not { } seen)
            return null;
        if (IsLoose(seen.Collider))
            return NearMiddle(seen);
        if (seen.Normal.Y > Steepest)
            return seen.Point;
        var before = seen.Point + seen.Normal.WithY(0).Normalized * width;
        return First(before, Vector3.Down * Reach, prop)?.Point;
    }

    private static Vector3 NearMiddle(in RaycastHit loose) =>
        Vector3.MoveTowards(
            loose.Point,
            loose.Collider.GetInParent<SurfaceMarker>()!.GetCenterOfMass().WithY(loose.Point.Y),
            MiddleHelp
        );

    private Vector3? Fit(GrabbableObject prop, Bounds bounds, Vector3 ground, Vector3 eye)
    {
        prop.Transform.Position += ground + Vector3.Up * (bounds.Extents.Y + Gap) - bounds.Centre;
        prop.Transform.Position += new DropClearance(physics, solid).ShiftFor(prop.SurfaceMarker, eye);
        var centre = DropClearance.BoundsOf(prop.SurfaceMarker)!.Value.Centre;
        for (var lift = 0f; lift <= HighestLift; lift += Lift)
        {
            var lifted = centre + Vector3.Up * lift;
            if (IsInSight(lifted, eye, prop) && IsFree(prop, lifted, bounds.Extents))
                return prop.Transform.Position + Vector3.Up * lift;
        }
        return null;
    }

    private bool IsInSight(Vector3 centre, Vector3 eye, GrabbableObject prop) =>
        First(eye, centre - eye, prop) is not { } between || IsLoose(between.Collider);

    private bool IsFree(GrabbableObject prop, Vector3 centre, Vector3 extents)
    {
        physics.OverlapBox(centre, extents, Quaternion.Identity, _around, solid, QueryTriggers.Ignore);
        return _around.TrueForAll(each => each.Transform.IsWithin(prop.Transform));
    }

    private RaycastHit? First(Vector3 from, Vector3 along, GrabbableObject prop)
    {
        physics.RaycastAll(from, along.Normalized, _hits, along.Length(), solid, QueryTriggers.Ignore);
        foreach (var hit in _hits)
            if (!hit.Collider.Transform.IsWithin(prop.Transform))
                return hit;
        return null;
    }

    private static bool IsLoose(Collider part) =>
        part.GetInParent<SurfaceMarker>() is { SurfaceType: SurfaceType.Dynamic };
}
