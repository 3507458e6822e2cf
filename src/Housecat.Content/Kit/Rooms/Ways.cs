using Housecat.Engine.Maths;
using Housecat.Game.Hud.Hints;

namespace Housecat.Content.Kit.Rooms;

/// <summary>Where a cat goes from one room to the next, so that hints lead it there.</summary>
public static class Ways
{
    /// <summary>Metres. The knob of a door; in a lower hole, marks are half-way up.</summary>
    private const float Knob = 0.8f;

    /// <summary>Hints for what is in those rooms lead the cat here first.</summary>
    public static Room WayTo(this Room room, Vector3 at, params IEnumerable<Room> beyond) =>
        room.Mark(at, Vector3.Zero, beyond);

    /// <summary>
    /// Marks every doorway and stairwell that nothing leads round. Where ways run in a circle, which is the best depends
    /// on locks, ladders and drops.
    /// </summary>
    internal static void MarkAll(List<(Room First, Room Second, Bounds Hole)> openings)
    {
        foreach (var opening in openings)
        {
            var (first, second, hole) = opening;
            var others = openings.FindAll(other => other != opening);
            var (before, beyond) = (Reach(first, others), Reach(second, others));
            if (before.Contains(second))
                continue;

            var up = Vector3.UnitY * (second.Corner.Y - first.Corner.Y);
            if (up == Vector3.Zero)
            {
                var middle = hole.Centre.WithY(hole.Min.Y + MathF.Min(Knob, hole.Size.Y / 2));
                first.Mark(first.Inside.ClosestPoint(middle) - first.Corner, Vector3.Zero, beyond);
                second.Mark(second.Inside.ClosestPoint(middle) - second.Corner, Vector3.Zero, before);
            }
            else
            {
                var foot = new Vector3(hole.Centre.X, first.Corner.Y + Knob, hole.Min.Z);
                var flight = up.WithZ(hole.Size.Z);
                first.Mark(foot - first.Corner, flight, beyond);
                second.Mark(foot + flight - second.Corner, -flight, before);
            }
        }
    }

    private static List<Room> Reach(Room start, List<(Room First, Room Second, Bounds Hole)> openings)
    {
        List<Room> reached = [start];
        for (var i = 0; i < reached.Count; i++)
            reached.AddRange(
                openings
                    .Where(opening => opening.First == reached[i] || opening.Second == reached[i])
                    .Select(opening => opening.First == reached[i] ? opening.Second : opening.First)
                    .Except(reached)
                    .ToArray()
            );
        return reached;
    }

    /// <param name="flight">Metres from there to the other end of the stairs.</param>
    private static Room Mark(this Room room, Vector3 at, Vector3 flight, IEnumerable<Room> beyond)
    {
        room.Place(Prop.Named("Way"), at)
            .SceneObject.Add(new HintWaypoint { _beyond = [.. beyond.Select(WithItsFloor)], _flight = flight });
        return room;
    }

    // What lies on the floor may have sunk into it a little, and a cat in a doorway has to be in one of the two rooms.
    private static Bounds WithItsFloor(Room next)
    {
        var inside = next.Inside;
        inside.Expand(Room.Between);
        return inside;
    }
}
