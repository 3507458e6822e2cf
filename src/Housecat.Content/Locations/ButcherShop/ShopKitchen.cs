/*
 * Furnishes the butcher's kitchen, with a larder that is nailed shut, a cooking range, a sink, a
 * fryer and a table for building a burger. Furnish calls one helper for each area, then adds the
 * lamps and views. The helpers share just the Room and TableHeight, so most can be changed alone.
 * AddBurgerTable is the exception in its inner order: the board and its ghost point come first,
 * the buns and layers are made against them, and the finished lists go to GrowsBurger last.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.World.Catchers;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>
/// Where the butcher fries his lunch. The ways to the vents and the cold room lead off its north wall.
/// </summary>
internal static class ShopKitchen
{
    /// <summary>Metres: one jump, and low enough to see onto from the floor.</summary>
    private const float TableHeight = 0.3f;

    /// <summary>
    /// Copies RoomStyle.Shop and replaces the surfaces named here; anything else follows the shared
    /// style.
    /// </summary>
    public static RoomStyle Style =>
        RoomStyle.Shop with
        {
            Floor = Patterns.Tiles(Palette.Terracotta.Lighter(0.15f), 0.3f),
            Walls = Patterns.Plaster(Palette.Cream),
            Wainscot = Patterns.Tiles(Palette.PowderBlue),
            WainscotHeight = 1.4f,
            Ceiling = Palette.Cream,
        };

    public static void Furnish(Room room)
    {
        AddGrille(room);
        AddLarder(room);
        AddRange(room);
        AddWashingUp(room);
        AddFryer(room);
        AddBurgerTable(room);
        room.HangFromCeiling(Lamps.Pendant(), (2.2f, 2.3f));
        room.HangFromCeiling(Lamps.Pendant(), (4.6f, 2.3f));
        room.View("from the door", from: (1.3f, 0.2f), towards: (4, 3.5f))
            .View("west", from: (5.2f, 3.5f), towards: (0, 2.4f))
            .View("from the burger table", from: new Vector3(2.7f, 0.7f, 2.4f), towards: new(6, 0.6f, 1.2f));
    }

    private static void AddGrille(Room room)
    {
        // Set 2 cm beyond the north wall's line, with its sign hung at the same 0.8. The hammer
        // below shares its hint tag, which ties the tool to the thing it is for.
        room.Place(BatteredDoors.Grille(), (0.8f, room.Depth + 0.02f)).Tagged<GrilleHintTag>();
        room.North.Hang(
            WallArt.Sign("Do not feed\nthe vent", 0.6f, ink: Palette.Ink, board: Palette.SafetyYellow),
            0.8f,
            height: 1.12f
        );
        room.Place(BatteredDoors.Hammer(), (1.4f, 3.2f), turn: 50).Tagged<GrilleHintTag>();
    }

    /// <summary>The butcher has nailed his sweets away from himself.</summary>
    private static void AddLarder(Room room)
    {
        var shelves = room.West.Place(Storage.Bookcase(0.9f, shelves: 3, Palette.Cream), 2.3f);
        shelves.Shelf(0).Put(BlueFish.Numbered(23), x: -0.2f, z: -0.09f);
        shelves.Shelf(0).Put(Pantry.Cake(), x: 0.22f);
        shelves.Shelf(1).Row(4, number => Pantry.Doughnut(Palette.Brights[number].Lighter()));
        shelves.Shelf(2).Row(4, _ => Pantry.Cookie());
        shelves.Top.Row(3, number => Crockery.JamJar(Palette.Brights[number]), z: 0.04f, gap: 0.12f);
        // The boards take their height from the bookcase's bounds, so they still cover it if the
        // shelves change. Their 0.92 width is a little over the bookcase's 0.9, and both are at
        // 2.3 along the wall.
        room.Place(BatteredDoors.NailedShut(0.92f, shelves.Bounds.Size.Y), (0.425f, 2.3f), turn: -90);
        room.West.Hang(WallArt.Sign("SWEETS. Hands off!\nThat means me.", 0.8f, aspect: 2.6f), 2.3f, height: 1.95f);
        room.West.Place(Boxes.Crate(), 1.55f).Top.Put(Boxes.Parcel(), turn: 20);
        room.West.Hang(Clocks.Wall(), 3.6f, height: 1.9f);
        room.West.Place(Pantry.Sack("SUGAR", Palette.Pink.Lighter()), 3.1f);
        // The month before the three that hang in the shop, which run from May to July.
        room.West.Hang(ShopSigns.ButcherOfTheMonth("April", Palette.Lavender), 0.8f, height: 1.85f);
    }

    private static void AddRange(Room room)
    {
        // The two counters and the cooker are at 2.1, 3 and 3.6, which fits units 0.6 m wide
        // standing edge to edge. Changing the bays of one means moving its neighbours.
        var left = room.North.Place(KitchenUnits.Counter(bays: 2, Palette.Steel), 2.1f, gap: 0).Top;
        left.Row(3, _ => Eggs.FryingEgg(), x: 0.25f, z: -0.22f, gap: 0.06f);
        left.Put(Cookware.Saucepan(Palette.Copper), x: -0.3f, turn: 60);
        room.Place(Cookers.Gas(Palette.OxBlood), (3, room.Depth - 0.3f));
        room.North.Place(KitchenUnits.Counter(bays: 1, Palette.Steel), 3.6f, gap: 0)
            .Top.Put(Cookware.FryingPan(), turn: 30);
        room.North.Hang(ShopFittings.ExtractorHood(), 3.15f, height: 1.9f);
        room.Place(Fabrics.Rug(1.5f, 0.6f, Palette.Teal, Palette.Cream), (3.1f, 3.55f));
        room.North.Hang(KitchenUnits.WallCupboard(bays: 2, Palette.OxBlood.Lighter(0.15f)), 2.1f, height: 1.7f);
        room.Place(Seats.Stool(paint: Palette.Teal), (2.1f, 3.7f));
    }

    private static void AddWashingUp(Room room)
    {
        var drainer = room.South.Place(KitchenUnits.Counter(bays: 2, Palette.Steel), 2.9f, gap: 0).Top;
        drainer.Stack(5, _ => Crockery.Plate(Palette.OxBlood), x: -0.3f, z: -0.14f);
        drainer.Stack(3, _ => Crockery.Bowl(Palette.Mustard), x: 0.05f, z: -0.14f);
        drainer.Put(Crockery.Teapot(), x: 0.4f, z: -0.1f);
        // Placed by coordinates and not through the south wall, so it has to be turned by hand to
        // face into the room. It fills the space between the counters at 2.9 and 4.4.
        room.Place(Taps.Sink(Palette.Steel), (3.8f, 0.3f), turn: 180);
        room.South.Place(KitchenUnits.Counter(bays: 1, Palette.Steel), 4.4f, gap: 0)
            .Top.Row(3, number => Crockery.Mug(Palette.Brights[number]), z: -0.18f);
        room.Place(Seats.Stool(paint: Palette.Tomato), (2.05f, 0.35f));
        room.South.Hang(Storage.WallShelf(1.4f), 3.3f, height: 1.7f)
            .Top.Row(6, number => Pantry.Tin(Palette.Brights[number]), gap: 0.09f);
        room.South.Hang(MeatRails.OnTheWall(1.4f), 5.5f, height: 1.9f);
        room.Place(Fabrics.Rug(1.5f, 0.55f, Palette.Mustard, Palette.Cream), (3.6f, 1));
        room.South.Place(Boxes.Carton(), 5.3f).Top.Put(Boxes.Parcel(), turn: -15);
    }

    private static void AddFryer(Room room)
    {
        // Sunk behind the table, since a cat that looks down holds things too low to clear a rim.
        var stand = room.East.Place(Tables.Plain(1.7f, 0.5f, height: 0.12f, Palette.Slate), 1.9f, gap: 0.03f).Top;
        // The hint tag sits on a holder 0.2 m above the fryer's base, so the hint points there and
        // not at the machine's origin.
        stand.Put(Fryers.Fryer(), x: -0.35f, z: -0.03f).Holder("Hint", Vector3.Up * 0.2f).Tagged<FryerHintTag>();
        stand.Put(Boxes.Open(0.5f, 0.2f, 0.4f), x: 0.42f).Top.Row(3, _ => Vegetables.Potato(), gap: 0.02f);
        // The gap of 0.53 is the stand's own 0.03 gap plus its 0.5 depth, so the table starts
        // exactly where the stand ends. Change the stand's depth and this must change too.
        var top = room.East.Place(ShopFittings.WorkTable(1.7f, 0.65f, TableHeight), 1.9f, gap: 0.53f).Top;
        // These potatoes carry the fryer's hint tag; the ones in the box behind are spares without
        // it.
        top.Row(3, _ => Vegetables.Potato(), x: 0.45f, z: -0.15f, gap: 0.06f).Tagged<FryerHintTag>();
        room.East.Window(1.9f, width: 1.5f, height: 1, sill: 1.3f)
            .Spread(1.3f, Plants.Fern(), Crockery.Bottle(Palette.Mustard), Plants.Geranium());
        room.East.Hang(Cookware.PanRail(), 3.6f, height: 1.9f);
        // Far enough from the fryer for a cat to step down between them.
        room.East.Place(Pantry.Sack("SPUDS", Palette.Cardboard), 3.35f);
        room.East.Place(Pantry.Sack(), 3.8f);
        room.Place(Vegetables.Carrot(), (5.9f, 3.2f), turn: 40);
        // Tucked into the south-east corner, measured back from the room's width.
        room.Place(Washroom.MopAndBucket(), (room.Width - 0.2f, 0.2f), turn: 135);
    }

    private static void AddBurgerTable(Room room)
    {
        var top = room.Place(ShopFittings.WorkTable(1.7f, 1.1f, TableHeight), (3.3f, 2.2f)).Top;
        var board = top.Put(Tables.Plain(0.5f, 0.4f, height: 0.04f, Palette.Pine).Renamed("Bread board"), z: 0.3f)
            .Tagged<BreadBoardHintTag>();
        // Reaches 0.05 m past the board on each side. Lifted 0.3 with a height of 0.7, a centred
        // zone also starts 0.05 below the board's top, so a bun lying on it is inside.
        room.Zone(AreaZoneType.KitchenBreadZone, board.Top.Middle + Vector3.Up * 0.3f, new(0.6f, 0.7f, 0.5f));

        // Two of everything, for when one rolls away.
        var ghostAt = board.Point("Middle", Vector3.Up * 0.042f);
        // The point is 0.042 up, 2 mm above the board's 0.04 height, so the ghost is not buried in
        // the wood. The place is typed by BreadInZoneTag, the tag that the bottom buns get below.
        ghostAt.SceneObject.Add(new OpenPlace<BreadInZoneTag> { _radius = 0.25f });
        List<Prop> buns = [];
        List<Prop> layers = [];
        // Each pass lays out one full set, so buns ends with two entries and layers with six, in
        // the order patty, cheese, top bun, then the same again.
        foreach (var z in new[] { -0.4f, -0.17f })
        {
            var bun = top.Put(BurgerParts.BottomBun(), x: -0.68f, z)
                .Tagged<BreadInZoneTag>()
                .Tagged<BreadBoardHintTag>();
            // Each bun gets its own ghost, but both ghosts are at the one point on the board, so
            // either bun will do.
            bun.With(new HologramCreator { hologramObject = KeysAndLocks.GhostOf(bun, ghostAt) });
            buns.Add(bun);
            layers.Add(top.Put(BurgerParts.Patty(), x: -0.44f, z));
            layers.Add(top.Put(BurgerParts.CheeseSlice(), x: 0.44f, z));
            layers.Add(top.Put(BurgerParts.TopBun(), x: 0.68f, z));
        }
        // The first bun, the one at z = -0.4, is the one given a teleporter, with the ghost's
        // point as its target.
        buns[0].With(new PhysicsTeleporter { _target = ghostAt });
        // Called after the loop so that both lists are full. The burger grows at the ghost's own
        // position, where the bun is meant to lie.
        board.Point("Burger", ghostAt.LocalPosition).GrowsBurger(buns, layers);
        // Loose on the table: it is not added to layers, so GrowsBurger is not given it.
        top.Put(BurgerParts.TomatoSlice(), x: 0.42f, z: 0.12f);
        top.Put(Cookers.Stove(), x: -0.58f, z: 0.28f);
        top.Put(Crockery.Bottle(Palette.Tomato), x: 0.7f, z: 0.4f);
        top.Put(Crockery.Bottle(Palette.Mustard), x: 0.55f, z: 0.42f);
    }
}
