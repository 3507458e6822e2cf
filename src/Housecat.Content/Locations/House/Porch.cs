/*
 * Sets out a few props, with most places reckoned from the room's Width and Depth so that the mat,
 * carton, gnome and sign stay about the middle if its size changes: in a room 4 m wide the carton
 * stands at x 2.7.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;

namespace Housecat.Content.Locations.House;

/// <summary>The front garden, as much of it as the peephole shows.</summary>
internal static class Porch
{
    public static void Furnish(Room room)
    {
        room.Place(Fabrics.Rug(1.1f, 0.7f, Palette.Cardboard, Palette.Walnut), (room.Width / 2, room.Depth - 1.2f));
        room.Place(Boxes.Carton(), (room.Width / 2 + 0.7f, room.Depth - 1.7f), turn: 20);
        room.Place(Plants.RubberPlant(), (1.2f, 1.5f));
        room.Place(Plants.RubberPlant(), (room.Width - 1.1f, 1.2f));
        room.Place(Ornaments.Gnome(), (room.Width / 2 - 0.6f, room.Depth - 1.6f), turn: 160);
        room.South.Hang(WallArt.Sign("Beware of\nthe Granny", width: 1), room.Width / 2, height: 0.9f);
    }
}
