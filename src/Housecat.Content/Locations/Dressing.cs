using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Maths;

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

    /// <summary>An empty place for a hint to point at.</summary>
    public static Prop Spot(this Room room, string name, Vector3 at) => room.Place(Prop.Named(name), at);
}
