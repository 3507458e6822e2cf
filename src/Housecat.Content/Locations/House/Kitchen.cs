using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Props.House;
using Housecat.Content.Props.Mechanisms;
using Housecat.Engine.Maths;
using Housecat.Game.Hud.Hints.Tags;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.House;

/// <summary>Worktops along two walls, and a table laid for tea.</summary>
internal static class Kitchen
{
    public static void Furnish(Room room)
    {
        room.Zone(AreaZoneType.Kitchen);
        AddNorthRun(room);
        AddEastRun(room);
        AddTable(room);
        AddLarder(room);

        room.HangFromCeiling(Lamps.Pendant(), (2.9f, 2f));
        room.View("from the door", from: (0.2f, 1.4f), towards: (3.4f, 4.4f))
            .View("south", from: (4.5f, 4.1f), towards: (1.4f, 0.4f))
            .View("from the table", from: new Vector3(2.6f, 1.1f, 2.2f), towards: new(4.4f, 1f, 4.8f));
    }

    private static void AddNorthRun(Room room)
    {
        room.North.Place(KitchenUnits.Counter(), 1.5f, gap: 0);
        room.North.Place(KitchenUnits.Counter(bays: 1), 3f, gap: 0);
        room.North.Place(KitchenUnits.Sink(), 3.6f, gap: 0);
        var corner = room.North.Place(KitchenUnits.Counter(bays: 3), 4.8f, gap: 0);
        corner.Top.Stack(4, _ => Crockery.Plate(Palette.Teal), x: -0.65f, z: -0.12f);
        corner.Top.Row(3, number => Crockery.JamJar(Palette.Brights[number * 2]), x: 0.5f, z: 0.15f);
        room.North.Window(3.6f, height: 0.95f, sill: 1.3f).Spread(1f, Plants.Cactus(), Ornaments.ChinaDuck());
        room.North.Hang(KitchenUnits.WallCupboard(), 5.1f, height: 1.6f);
        room.Place(Seats.Stool(), (1.5f, 4.45f));
        room.North.Hang(Homely.PanRail(), 2.4f, height: 1.95f);
    }

    private static void AddEastRun(Room room)
    {
        room.East.Place(KitchenUnits.Counter(bays: 3), 3.86f, gap: 0);
        room.East.Place(KitchenUnits.Counter(bays: 2), 1.76f, gap: 0);
        room.East.Hang(KitchenUnits.WallCupboard(bays: 2), 3.9f, height: 1.6f);
        room.East.Hang(WallArt.Clock(), 1.8f, height: 1.9f);
        room.Place(Seats.Stool(paint: Palette.Tomato), (5.4f, 0.85f));
    }

    private static void AddTable(Room room)
    {
        room.Place(Fabrics.RoundRug(2.8f, 2.1f, Palette.Teal, Palette.Cream), (2.9f, 2f));
        var table = room.Place(Tables.Dining(), (2.9f, 2f)).Top;
        foreach (var (x, z) in new[] { (-0.5f, -0.28f), (0.5f, -0.28f), (-0.5f, 0.28f), (0.5f, 0.28f) })
            table.Put(Crockery.Plate(), x, z).Tagged<BreakPlatesHintTag>();
        table.Put(Crockery.Teapot(Palette.Tomato), z: 0.2f);
        table.Put(Crockery.Teacup(), x: 0.2f, z: -0.3f);
        room.Place(Seats.Chair(), (1.85f, 2f), turn: -90);
        room.Place(Seats.Chair(), (3.95f, 2f), turn: 90);
        room.Place(Seats.Chair(), (2.9f, 1.2f), turn: 180);
    }

    private static void AddLarder(Room room)
    {
        var shelves = room.West.Place(Storage.Bookcase(1.1f, shelves: 3, Palette.Cream), 3.2f);
        shelves.Shelf(0).Stack(3, _ => Crockery.Bowl(), x: -0.25f);
        shelves.Shelf(1).Row(4, number => Crockery.JamJar(Palette.Brights[number]), gap: 0.1f);
        shelves.Shelf(2).Row(3, number => Crockery.Mug(Palette.Brights[number + 3]), gap: 0.14f);
        Colour[] glass = [Palette.Forest, Palette.Orange, Palette.Cobalt, Palette.Berry];
        shelves
            .Top.Row(glass.Length, number => Crockery.Bottle(glass[number]), gap: 0.14f)
            .Tagged<BreakBottlesHintTag>();
        room.South.CurtainedWindow(2.9f, Palette.Tomato)
            .Spread(1.1f, Plants.Geranium(), Crockery.Bottle(), Plants.Fern());
        room.South.Hang(WallArt.Sign("No cats on\nthe table!", width: 0.7f), 4.6f, height: 1.75f);
        room.South.Place(Homely.Radiator(), 2.9f, gap: 0.03f);
        room.Place(TrashCans.TrashCan(), (4.5f, 0.35f));
    }
}
