/*
 * Fits out the fridge corner and the cupboards along the north and east walls, with the food,
 * tools and cookers that the cooking chapters ask for. Furnish calls the three methods, and each
 * works on the room it is given and keeps nothing. Floor positions are x and z, with x growing
 * towards the east wall and z towards the north; a place on a wall is given by its distance along
 * it. Tags put on here are what the story's hints and tasks look for, so dropping one cuts an
 * errand off from its target.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.House;

// The two runs of cupboards, and what cooks on them.
internal static partial class Kitchen
{
    /// <summary>The way up is by the stool, the counter and the shelf.</summary>
    private static void AddFridge(Room room)
    {
        var fridge = room.Place(Fridges.Fridge(), (0.55f, room.Depth - 0.33f));
        fridge.Shelf(0).Put(Meats.Sausage(), x: -0.12f, z: 0.1f);
        fridge.Shelf(0).Put(Meats.ChickenLeg(), x: 0.1f, z: -0.12f).Tagged<ChickenMicrowaveHintTag>();
        // First picks the drumstick, which is listed first, so the cheese gets no microwave hint.
        // Swapping the two would move the hint to the cheese.
        fridge.Shelf(1).Spread(0.56f, Meats.ChickenLeg(), Pantry.Cheese()).First().Tagged<ChickenMicrowaveHintTag>();
        fridge.Shelf(2).Spread(0.56f, Meats.Steak(), Vegetables.Tomato().Tagged<TomatoFullTag>());
        fridge.Shelf(3).Put(Meats.Fish());
        fridge.Top.Put(Crockery.JamJar(Palette.Orange), x: -0.22f, z: 0.18f);
        // The box is 0.8 high and centred 0.4 above the top, so it begins at the fridge's top
        // surface and doesn't reach down its sides.
        room.Zone(AreaZoneType.RefrigeratorTopPoint, fridge.Top.Middle + Vector3.Up * 0.4f, new(0.76f, 0.8f, 0.86f));
        room.Spot("Top of the fridge", fridge.Top.Middle).Tagged<TopRefrigeratorHintTag>();
        room.North.Hang(Storage.WallShelf(0.5f, depth: 0.34f), 1.15f, height: 1.3f);
        room.Place(Seats.Stool(), (1.6f, 4.5f));
        fridge.Top.Put(BlueFish.Numbered(3), x: -0.1f, z: -0.15f);
    }

    private static void AddNorthRun(Room room)
    {
        var left = room.North.Place(KitchenUnits.Counter(), 1.5f, gap: 0).Top;
        left.Put(Cookware.Saucepan(), x: -0.35f, z: -0.1f, turn: 70);
        left.Put(Cookware.Thermometer(), x: 0.45f, z: 0.18f, turn: 60);
        var gas = room.Place(Cookers.Gas(), (2.4f, room.Depth - 0.3f));
        // One spot serves two chapters: lighting the rings and frying the potato.
        room.Spot("Burners", gas.Top.Middle).Tagged<BurnersHintTag>().Tagged<PotatoFryHintTag>();
        room.North.Hang(Cookware.PanRail(), 2.3f, height: 1.95f);

        var middle = room.North.Place(KitchenUnits.Counter(bays: 1), 3f, gap: 0).Top;
        middle.Row(3, _ => Vegetables.Potato(), z: 0.2f, gap: 0.03f).Tagged<PotatoFryHintTag>();
        // Has CupTag, so it passes as a cup in the tasks, but not the hint for filling a mug that
        // Mug adds.
        middle.Put(Drinks.MugOfTea(Palette.Pink).Renamed("Mug of tea"), x: 0.2f, z: 0.03f).Tagged<CupTag>();
        room.Place(Taps.Sink(), (3.6f, room.Depth - 0.3f)).Top.Put(Fabrics.TeaTowel());
        // Typed in by hand at the sink's x of 3.6, so it has to be moved along with the sink and
        // the window.
        room.Spot("Tap", new(3.6f, 1.1f, 5.2f)).Tagged<FaucetHintTag>();
        room.North.Window(3.6f, height: 0.9f, sill: 1.4f).Spread(1f, Plants.Cactus(), Ornaments.ChinaDuck());

        // Taking a bay as 0.6 wide, the three bays reach 0.9 to each side of 4.8 and start at 3.9,
        // just where a sink of the same width round 3.6 ends.
        var corner = room.North.Place(KitchenUnits.Counter(bays: 3), 4.8f, gap: 0).Top;
        corner.Put(Mug(Palette.Teal), x: -0.55f, z: 0.21f);
        corner.Stack(4, _ => Crockery.Plate(Palette.Teal), x: -0.25f, z: 0.14f);
        corner.Put(Meats.ChickenLeg(), x: 0.1f, z: 0.1f, turn: 30).Tagged<ChickenMicrowaveHintTag>();

        // On a stand, so that a cat on the counter can see what it puts in.
        corner
            .Put(Tables.Plain(0.6f, 0.4f, height: 0.16f), x: 0.68f, z: 0.08f)
            .Top.Put(Microwaves.Microwave())
            .Tagged<ChickenMicrowaveHintTag>();
        room.North.Hang(KitchenUnits.WallCupboard(bays: 1), 4.75f, height: 1.7f);
        // Reaches from 0.8 to 5.8 in x, from 3.4 to 5.4 in z and up to 1.3 high, which takes in
        // the worktops but stays below the wall cupboards' 1.7.
        room.Zone(AreaZoneType.DangerZoneB, new(3.3f, 0.6f, 4.4f), new(5f, 1.4f, 2f));
    }

    private static void AddEastRun(Room room)
    {
        var chopping = room.East.Place(KitchenUnits.Counter(bays: 3), 3.86f, gap: 0).Top;
        var board = chopping.Put(Cookware.ChoppingBoard(), x: 0.5f, z: 0.1f).Top;
        // TomatoFullTag marks the tomato as whole, as on the one in the fridge; only these two and
        // the knife carry the cutting hint.
        board.Row(2, _ => Vegetables.Tomato()).Tagged<TomatoFullTag>().Tagged<CutTomatoHintTag>();
        chopping.Put(Knives.KitchenKnife(), x: 0.15f, z: 0.12f).Tagged<CutTomatoHintTag>();
        chopping.Put(Blenders.Cup(), x: -0.3f, z: 0.16f);
        room.East.Hang(KitchenUnits.WallCupboard(bays: 2), 3.9f, height: 1.7f);

        // Fills the gap between the two counters: with bays of 0.6 they end at 2.96 and 2.36,
        // either side of 2.66. It carries no hint tag, unlike the gas cooker.
        room.Place(Cookers.Electric(), (room.Width - 0.3f, 2.66f), turn: 90);

        var breakfast = room.East.Place(KitchenUnits.Counter(bays: 2), 1.76f, gap: 0).Top;
        // Kept in a variable because the toaster is built from these slices, so the stack has to
        // be laid before it.
        var slices = breakfast.Stack(3, _ => Pantry.BreadSlice(), x: 0.1f, z: 0.18f).Tagged<ToasterHintTag>();
        breakfast.Put(Toasters.Toaster(slices), x: -0.3f, z: 0.17f).Tagged<ToasterHintTag>();
        breakfast.Put(Pantry.Loaf(), x: 0.42f, z: 0.17f, turn: 80);
        room.East.Hang(Clocks.Wall(), 1.8f, height: 1.9f);
        room.Place(Seats.Stool(paint: Palette.Tomato), (5.4f, 0.92f));
    }
}
