using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Content.Locations.Outside;

/// <summary>The short grass of both yards. It spares what is laid, dug or built on.</summary>
internal static class Turf
{
    /// <summary>Metres that are kept clear about a thing.</summary>
    private const float Margin = 0.13f;

    /// <summary>Metres from the middle of a place that is dug up to where the earth has been thrown.</summary>
    private const float Dug = 0.5f;

    /// <summary>Metres from a stepping stone's middle, without the margin.</summary>
    private const float Stone = 0.17f;

    /// <summary>Metres above the ground, from which on grass has room under a thing.</summary>
    private const float Clear = 0.05f;

    public static void Lay(Room yard, Room backyard)
    {
        Lay(
            yard,
            Rect.FromMinMax(new(3.9f, 0.8f), new(17.8f, 8.8f)),
            Rect.FromMinMax(new(9.85f, 0), new(11.15f, 9)),
            Rect.FromMinMax(new(12.6f, 7), new(15, 7.8f)),
            MainYard.Ashes
        );
        Lay(
            backyard,
            Rect.FromMinMax(new(0.2f, 0.3f), new(19.8f, 13.8f)),
            [
                // As far as it is trodden.
                Rect.FromMinMax(DogRun.Reach.Min - new Vector2(0.3f), DogRun.Reach.Max + new Vector2(0.3f)),
                Rect.FromMinMax(new(0.75f, 10.75f), new(4.85f, 13.3f)),
                Rect.FromMinMax(new(5.8f, 3.3f), new(9.2f, 6.7f)),
                .. Backyard.Stones.Select(at => Rect.FromMinMax(at - new Vector2(Stone), at + new Vector2(Stone))),
            ]
        );
    }

    private static void Lay(Room room, Rect lawn, params Rect[] bare)
    {
        var spared = Array.ConvertAll(
            [.. bare, .. Footprints(room)],
            spot => Rect.FromMinMax(spot.Min - new Vector2(Margin), spot.Max + new Vector2(Margin))
        );
        room.Place(Lawns.Mown(lawn.Size, at => !spared.Any(spot => spot.Contains(lawn.Min + at))), lawn.Min.ToXZ(0));
    }

    /// <summary>Of whatever stands there for good. Else blades would come up through the bottom of a box.</summary>
    private static IEnumerable<Rect> Footprints(Room room)
    {
        foreach (var place in room.SceneObject.GetAllInChildren<DiggingSurfaceTag>(includeInactive: true))
        {
            var middle = room.SceneObject.Transform.InverseTransformPoint(place.Transform.Position).XZ;
            yield return Rect.FromMinMax(middle - new Vector2(Dug), middle + new Vector2(Dug));
        }
        foreach (var solid in room.SceneObject.GetAllInChildren<BoxCollider>(includeInactive: true))
        {
            if (solid.IsTrigger || solid.GetInParent<Rigidbody>() is not null)
                continue;

            var (least, most) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
            for (var corner = 0; corner < 8; corner++)
            {
                var side = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) - new Vector3(0.5f);
                var point = room.SceneObject.Transform.InverseTransformPoint(
                    solid.Transform.TransformPoint(solid.Centre + solid.Size * side)
                );
                (least, most) = (Vector3.Min(least, point), Vector3.Max(most, point));
            }
            if (least.Y < Clear && most.Y > 0)
                yield return Rect.FromMinMax(least.XZ, most.XZ);
        }
    }
}
