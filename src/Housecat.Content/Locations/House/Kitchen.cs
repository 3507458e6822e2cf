/*
 * Furnishes the whole kitchen, from the zone that names it down to the table, trolley and shelves.
 * Furnish is the way in: it marks the zone, runs the helpers for the fridge, the two worktops, the
 * table, the trolley and the larder, then hangs the lamp and sets the views. The helpers share
 * only the room passed to them. Mug is shared between the north worktop and the larder, so that
 * their mugs carry the same tags.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Hud.Notes;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.House;

/// <summary>Worktops along two walls, and a table laid for tea.</summary>
internal static partial class Kitchen
{
    public static void Furnish(Room room)
    {
        // Given without a box, unlike the fridge top and DangerZoneB. The side task about the
        // tin's lid counts on this zone, since it watches for the lid leaving Kitchen.
        room.Zone(AreaZoneType.Kitchen);
        AddFridge(room);
        AddNorthRun(room);
        AddEastRun(room);
        AddTable(room);
        AddTrolley(room);
        AddLarder(room);

        room.HangFromCeiling(Lamps.Pendant(), (2.9f, 2f));
        room.View("from the door", from: (0.2f, 1.4f), towards: (3.4f, 4.4f))
            .View("south", from: (4.5f, 4.1f), towards: (1.4f, 0.4f))
            .View("from the table", from: new Vector3(2.6f, 1.1f, 2.2f), towards: new(4.4f, 1f, 4.8f));
    }

    /// <summary>
    /// Table, rug and lamp share the centre (2.9, 2), and the chairs and bench are placed round it
    /// by hand, so moving the table means moving them all.
    /// </summary>
    private static void AddTable(Room room)
    {
        room.Place(Fabrics.RoundRug(2.8f, 2.1f, Palette.Teal, Palette.Cream), (2.9f, 2f));
        var table = room.Place(Tables.Dining(), (2.9f, 2f)).Top;
        // These three corners get the hint, one for each plate the first errand wants broken.
        foreach (var (x, z) in new[] { (-0.5f, -0.28f), (0.5f, -0.28f), (-0.5f, 0.28f) })
            table.Put(Crockery.Plate(), x, z).Tagged<BreakPlatesHintTag>();
        // The fourth plate is a spare without a hint, so one can be lost and the errand still be
        // done.
        table.Put(Crockery.Plate(), x: 0.5f, z: 0.28f);
        table.Put(Pantry.Cake(), z: 0.28f);
        table.Put(Drinks.GlassOfJuice(), x: 0.2f, z: -0.3f);
        table.Put(Drinks.MilkBottle(), x: -0.1f, z: -0.33f);

        // Left as somebody got up, sideways to the table: a cat that jumps at one is stopped by its back or by the table.
        room.Place(Seats.Chair(), (1.86f, 1.95f), turn: -10);
        room.Place(Seats.Chair(), (3.94f, 2.05f), turn: 190);
        room.Place(Seats.Chair(), (2.9f, 1.23f), turn: 80);
        // A jump at the table from that side ends here.
        room.Place(Tables.Plain(1.3f, 0.4f, height: 0.45f), (2.9f, 2.69f)).Renamed("Bench");
    }

    private static void AddLarder(Room room)
    {
        var shelves = room.West.Place(Storage.Bookcase(1.1f, shelves: 3, Palette.Cream), 3.2f);
        // Stands 1.4 up at the bookcase's own 3.2 along the west wall; the two must move together.
        // The first chapter tells the player to flee to these shelves.
        room.Spot("Refuge", new(0.2f, 1.4f, 3.2f)).With(new Refuge("right to the top of the kitchen shelves"));

        // Whoever runs at the shelves from the table would else slip past them.
        room.West.Place(Storage.ChestOfDrawers(0.28f, drawers: 7, Palette.Sage), 3.92f);
        shelves.Shelf(0).Stack(3, _ => Crockery.Bowl(), x: -0.25f);
        // Row counts from 0, so the jars take colours 0 to 3.
        shelves.Shelf(2).Row(4, number => Crockery.JamJar(Palette.Brights[number]), gap: 0.1f);
        // Shifted by 3, the mugs take colours 3 to 5, so Palette.Brights needs at least six
        // entries. Colour 3 appears on both shelves.
        shelves.Shelf(1).Row(3, number => Mug(Palette.Brights[number + 3]), z: -0.08f, gap: 0.14f);

        // A cat that climbs up between them doesn't push them against the wall.
        foreach (
            var (x, glass) in new[] { (-0.48f, Palette.Forest), (-0.34f, Palette.Orange), (0.34f, Palette.Cobalt) }
        )
            shelves.Top.Put(Crockery.Bottle(glass), x, z: -0.12f).Tagged<BreakBottlesHintTag>();
        // The spare bottle: like the fourth plate, it has no hint, while the three before it match
        // the errand's Times(3).
        shelves.Top.Put(Crockery.Bottle(Palette.Berry), x: 0.48f, z: -0.12f);
        room.South.CurtainedWindow(2.9f, Palette.Tomato)
            .Spread(1.1f, Plants.Geranium(), Crockery.Bottle(), Plants.Fern());
        room.South.Hang(WallArt.Sign("No cats on\nthe table!", width: 0.7f), 4.6f, height: 1.75f);
        room.South.Place(Heaters.Radiator(), 2.9f, gap: 0.03f);
        room.Place(TrashCans.TrashCan(), (0.32f, 0.32f));
        // Shares the lowest shelf with the bowls, which stand at -0.25; these keep to the other
        // half.
        shelves.Shelf(0).Row(4, _ => Pantry.CatFood(), x: 0.25f, z: -0.05f, gap: 0.02f);
        room.Place(Dishes.CatsDinner(), (1.1f, 0.35f)).Tagged<ScatterBowlFoodHintTag>();
        room.Place(Fabrics.RoundRug(0.7f, 0.45f, Palette.Berry, Palette.Cream), (1.1f, 0.35f));
        // Has to stay near the bowl at 1.1, because the clue for draining it says "By your bowl".
        room.South.Place(Taps.WaterCooler(), 1.72f).Tagged<CoolerWaterHintTag>();
        room.Place(Pantry.KibbleTin(), (0.7f, 0.2f));
    }

    /// <summary>Everything for the recipes, within one jump of the floor.</summary>
    private static void AddTrolley(Room room)
    {
        var top = room.South.Place(Tables.Plain(1.3f, 0.55f, height: 0.5f, Palette.Pine), 4.45f).Top;
        top.Put(Dishes.RecipeBook(), x: -0.45f, z: 0.13f);
        top.Put(Dishes.DeepPlate(), x: -0.1f, z: 0.1f);
        top.Put(Dishes.FlatPlate(), x: 0.2f, z: 0.1f);
        top.Put(Cookware.FryingPan(), x: 0.5f, z: 0.12f);
        // The last arm catches number 3, and would give more chilies if the row were made longer.
        top.Row(
            4,
            number =>
                number switch
                {
                    0 => Vegetables.Cucumber(),
                    1 => Vegetables.Eggplant(),
                    2 => Vegetables.Carrot(),
                    _ => Vegetables.Chili(),
                },
            x: -0.15f,
            z: -0.17f
        );
    }

    /// <summary>
    /// CupTag makes it count for the tasks that fill or boil a cup; WaterToMugHintTag lets the hint
    /// point at it. Use this for any new mug that should do both.
    /// </summary>
    private static Prop Mug(Colour glaze) => Drinks.PouringMug(glaze).Tagged<CupTag>().Tagged<WaterToMugHintTag>();
}
