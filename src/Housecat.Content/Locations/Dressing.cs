using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Hud.Hints;

namespace Housecat.Content.Locations;

/// <summary>Arrangements that recur from room to room.</summary>
internal static class Dressing
{
    /// <summary>Returns its sill.</summary>
    public static Ledge CurtainedWindow(this Wall wall, float at, Colour cloth, float width = 1.2f)
    {
        wall.Place(Fabrics.Curtains(width, cloth: cloth), at);
        return wall.Window(at, width);
    }

    /// <summary>Spreads the things evenly over that width.</summary>
    public static Prop[] Spread(this Ledge ledge, float width, params Prop[] things)
    {
        for (var i = 0; i < things.Length; i++)
            ledge.Put(things[i], x: width * ((i + 0.5f) / things.Length - 0.5f));
        return things;
    }

    /// <summary>Hints for what is in those rooms lead the cat here first.</summary>
    public static Room WayTo(this Room room, Vector3 at, params IEnumerable<Room> beyond) =>
        room.StairsTo(at, Vector3.Zero, beyond);

    /// <param name="flight">Metres from there to the other end of the stairs.</param>
    public static Room StairsTo(this Room room, Vector3 at, Vector3 flight, params IEnumerable<Room> beyond)
    {
        room.Spot("Way", at)
            .SceneObject.Add(new HintWaypoint { _beyond = [.. beyond.Select(WithItsFloor)], _flight = flight });
        return room;

        // What lies on the floor may have sunk into it a little, and a cat in a doorway has to be in one of the two
        // rooms.
        static Bounds WithItsFloor(Room next)
        {
            var inside = next.Inside;
            inside.Expand(Room.Between);
            return inside;
        }
    }

    /// <summary>An empty place for a hint to point at.</summary>
    public static Prop Spot(this Room room, string name, Vector3 at) => room.Place(Prop.Named(name), at);
}
