using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Foods;

/// <summary>Where a cat has to stand so that its nose is in the food.</summary>
internal sealed class FoodReach(PlayerMovement cat)
{
    /// <summary>Metres that the cat keeps from what it would else push along, and the least height of that.</summary>
    private const float Gap = 0.13f;
    private const float Flat = 0.03f;

    // Metres: what a cat steps up by itself, and how far its nose reaches over the edge of anything higher.
    private const float Step = 0.16f;
    private const float Stretch = 0.25f;

    /// <summary>Metres below a table's top, in the thick of its board.</summary>
    private const float EdgeDepth = 0.01f;

    /// <summary>Metres until the cat would push the food, or the bowl that it is in, or would stand on it.</summary>
    public float DistanceTo(Edible food)
    {
        var feet = cat.Transform.Position;
        var left = Ground.Distance(food.Transform.Position, feet);
        var bowl = food.GetInParent<Nibbling>()?.GetInChildren<SurfaceMarker>();
        foreach (var marker in new ReadOnlySpan<SurfaceMarker?>([food.SurfaceMarker, bowl]))
            if (marker is { IsDestroyed: false, SurfaceColliders: [{ IsDestroyed: false, Bounds: var bounds }, ..] })
                if (bounds.Max.Y > feet.Y + Flat)
                    left = MathF.Min(left, Ground.Distance(Vector3.Clamp(feet, bounds.Min, bounds.Max), feet) - Gap);
        return left;
    }

    /// <summary>Right before the food, if a cat has to get up there first.</summary>
    public Vector3? PlaceBeyondEdge(Vector3 food)
    {
        var feet = cat.Transform.Position;
        if (!Hits(food, Vector3.Down, food.Y - feet.Y - Step, out var top))
            return null;

        var way = (food - feet).WithY(0f);
        var belowTop = feet.WithY(top.Point.Y - EdgeDepth);
        return Hits(belowTop, way.Normalized, way.Length() - Stretch, out _) ? top.Point - way.Normalized * Gap : null;
    }

    private bool Hits(Vector3 from, Vector3 way, float length, out RaycastHit hit) =>
        cat.Runtime.Physics.Raycast(from, way, out hit, length, GameLayers.Scenery, QueryTriggers.Ignore);
}
