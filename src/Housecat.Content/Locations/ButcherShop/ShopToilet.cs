/*
 * Builds the look and the contents of the toilet. Style gives the surfaces, and Furnish fills a
 * room that must already have its size, since the zone, the sink and the corner pieces are worked
 * out from its width, height and depth. The showcase key is made by the caller; here it only gets
 * its place on the shelf and its two tags.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>The toilet, which is also the broom cupboard.</summary>
internal static class ShopToilet
{
    /// <summary>
    /// A changed copy of the shop's style: what isn't set here stays as RoomStyle.Shop has it.
    /// </summary>
    public static RoomStyle Style =>
        RoomStyle.Shop with
        {
            Floor = Patterns.Chequer(Palette.WhiteTile, Palette.Teal.Lighter(), 0.2f),
            Walls = Patterns.Dots(Palette.Butter, Palette.China),
            Wainscot = Patterns.Tiles(Palette.Mint),
            WainscotHeight = 1.2f,
            Trim = Palette.China,
        };

    public static void Furnish(Room room, Prop showcaseKey)
    {
        // What a cat on the washbasin holds out reaches into the wall, and hasn't left yet.
        const float Paw = 0.6f;
        // The centre moves by half of what the width gains, so the zone grows by Paw to the east
        // only. In depth the centre stays in the middle, so it grows by Paw at both ends.
        room.Zone(
            AreaZoneType.Toilet,
            new Vector3(room.Width + Paw, room.Height, room.Depth) / 2,
            new Vector3(room.Width + Paw, room.Height, room.Depth + 2 * Paw) + new Vector3(Room.Between)
        );

        // The way up is by the lid and the cistern.
        var lavatory = room.East.Place(Washroom.Toilet(), 1.1f, gap: 0.02f);
        room.Place(Fabrics.RoundRug(0.8f, 0.6f, Palette.Pink, Palette.China), (1.55f, 1.1f), turn: 90);
        var shelf = room.East.Hang(Storage.WallShelf(0.9f, depth: 0.32f), 1.85f, height: 1.2f).Top;
        shelf.Put(showcaseKey, turn: 60).Tagged<ShowcaseKeyTag>().Tagged<ShowcaseHintTag>();
        shelf.Put(Crockery.Bottle(Palette.Lavender), x: -0.33f);
        room.East.Hang(WallArt.Painting(Pictures.Sailboat, 0.5f), 1.1f, height: 1.8f);
        room.Place(BlueFish.Numbered(22), (2.42f, 0.55f), turn: 80);
        room.Place(Books.Lying(2), (1.9f, 0.45f), turn: 25);

        room.Floor.Row(3, _ => Washroom.PaperRoll(), x: 2.25f, z: 1.75f, gap: 0.01f);
        room.Floor.Stack(3, _ => Washroom.PaperRoll(), x: 2.3f, z: 1.95f);
        room.Place(Taps.Sink(Palette.Teal), (1.2f, room.Depth - 0.3f));
        // Low enough for a cat on the basin to see herself.
        room.North.Hang(WallMirrors.Oval(), 1.2f, height: 1.47f);
        room.Place(Seats.Stool(paint: Palette.Mustard), (0.6f, 2.45f));
        room.Place(Washroom.MopAndBucket(), (0.18f, room.Depth - 0.18f), turn: -90);
        // The same distance from both walls keeps it in the corner, and 45 degrees sets it across.
        room.Place(ShopFloor.Cobweb(), (room.Width - 0.22f, room.Depth - 0.22f), turn: 45);
        room.South.Window(1.3f, width: 0.8f, height: 0.6f, sill: 1.6f).Put(Plants.Cactus());
        room.South.Place(Heaters.Radiator(0.7f), 1f, gap: 0.03f);
        room.West.Hang(WallArt.Sign("Now wash\nyour paws", 0.55f, ink: Palette.Teal), 2.1f, height: 1.6f);
        room.HangFromCeiling(Lamps.Pendant(0.4f), (1.3f, 1.4f));
        room.View("from the door", from: (0.2f, 0.8f), towards: (2.2f, 1.8f));
    }
}
