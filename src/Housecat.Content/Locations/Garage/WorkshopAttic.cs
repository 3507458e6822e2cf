/*
 * Fits out the attic as a camp, a shooting range and a lumber corner. Furnish first marks the zone
 * that tells the story the cat has come up, then passes the room to a helper for each corner and
 * adds the beams, the canoe and the views. The gym pass comes from the caller, since the shaft's
 * door down in the workshop is built with the same prop. The holes for the lift and the pole are
 * not made here: WorkshopFloor cuts them and lays the chevrons round them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.NailGuns;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Garage;

/// <summary>
/// Where the mechanic goes on holiday without leaving work. The crane comes up in the north-east corner.
/// </summary>
internal static class WorkshopAttic
{
    public static RoomStyle Style =>
        new(Patterns.Planks(Palette.Oak), Patterns.Boards(Palette.Pine))
        {
            Ceiling = Patterns.Boards(Palette.Honey),
            Trim = Palette.Walnut,
        };

    public static void Furnish(Room room, Prop pass)
    {
        // Reaching this zone is what ends the errand to ride the lift. It is centred 0.05 above
        // the middle of the room but has the room's full height, so its underside is 0.05 above
        // the attic's floor, a little further from the workshop below.
        room.Zone(
            AreaZoneType.WorkshopAttic,
            new(room.Width / 2, room.Height / 2 + 0.05f, room.Depth / 2),
            new(room.Width, room.Height, room.Depth)
        );
        AddCamp(room, pass);
        AddRange(room);
        AddLumber(room);

        foreach (var z in (float[])[0.5f, 2.4f, 4.3f])
            room.HangFromCeiling(Timber.RoofBeam(room.Width), (room.Width / 2, z));
        // Hung at z 3.35, midway between the beams at 2.4 and 4.3. If the beams move, this has to
        // move too.
        room.HangFromCeiling(Camping.Canoe(), (2.6f, 3.35f));
        room.View("from the crane", from: (4.8f, 4.6f), towards: (0.8f, 3.2f))
            .View("range", from: (2.2f, 4.2f), towards: (5.5f, 1.2f));
    }

    private static void AddCamp(Room room, Prop pass)
    {
        room.Place(Fabrics.RoundRug(2.4f, first: Palette.Leaf, second: Palette.SpringGreen), (2.7f, 4.3f));
        var tent = room.Place(Camping.Tent(), (0.9f, 4.6f), turn: -90).Top;
        // Shares its hint tag with the reader on the shaft's door, so that one hint leads to both
        // the pass and the place where it is used.
        tent.Put(pass.Tagged<ShaftHintTag>(), z: -0.1f, turn: 30);
        tent.Put(Lamps.Lantern(), x: 0.3f, z: 0.3f);
        // Two parts of the stove play different roles: the breakable one is what the jam errand
        // waits to see broken, and the reel is what its hint points at. Swapping the tags would
        // leave the errand watching the valve.
        var stove = room.Place(GasCylinders.GasCylinder(), (2.9f, 4.5f), turn: -70).Get<GasCylinderLogic>();
        stove._gasBreakable.SceneObject.Add<CampJamTag>();
        stove._reelController.SceneObject.Add<GasValveHintTag>();
        room.Place(Camping.Bedroll(), (2.2f, 5.5f), turn: 15);
        room.Place(Seats.Stool(0.35f, Palette.Mustard), (2.4f, 3.5f)).Top.Put(Crockery.Mug(Palette.Forest));
        room.North.Window(2.9f, width: 1.2f, height: 0.9f, sill: 0.85f)
            .Spread(1.1f, Crockery.JamJar(), Plants.Geranium(), Crockery.JamJar(Palette.Orange));
        room.North.Place(Storage.Trunk(Palette.Forest), 3.1f, gap: 0.22f)
            .Top.Spread(0.8f, Crockery.Teapot(Palette.SkyBlue), Crockery.Plate(Palette.Leaf));
        room.North.Hang(WallArt.Sign("Gone\nfishing", 0.6f, ink: Palette.Cobalt), 1.3f, height: 1.5f);
        room.West.Hang(WallArt.Painting(Pictures.Sailboat, 0.9f, Palette.Walnut), 4.7f, height: 1.55f);
        room.North.Hang(Parties.Bunting(3.6f), 2, height: 2.05f, gap: 0.1f);
    }

    private static void AddRange(Room room)
    {
        // The dartboard, the rug and the nail gun all lie at 2.4 along the room, which keeps the
        // range in one straight line. The gun gets the same hint tag as the board.
        room.East.Hang(NailGuns.Dartboard(), 2.4f, height: 0.45f).Tagged<TargetHintTag>();
        room.East.Hang(
            WallArt.Sign("Best score: 3\n(the cat)", 0.7f, ink: Palette.Lemon, board: Palette.Charcoal),
            2.4f,
            height: 1.1f
        );
        // Hung at the same place as the cat's sign but 0.03 off the wall and slightly larger, so
        // it covers that one. It has to stay an object of its own, because the story hides it by
        // OldRecordTag when the record is beaten.
        room.East.Hang(
                WallArt.Sign("Best score: 2\n(the mechanic)", 0.72f, ink: Palette.China, board: Palette.Charcoal),
                2.4f,
                height: 1.1f,
                gap: 0.03f
            )
            .Unmerged()
            .Tagged<OldRecordTag>();
        room.East.Hang(Parties.Bunting(3.6f), 2.4f, height: 1.8f, gap: 0.02f);
        room.East.Hang(WallArt.Painting(Pictures.Cottage, 0.8f, Palette.Walnut), 3.7f, height: 1.15f);
        room.Place(Lamps.Floor(), (5.7f, 1.5f));
        room.Place(Fabrics.Rug(1.5f, 0.7f, Palette.OxBlood, Palette.Butter), (5.2f, 2.4f));
        var gun = room.Place(NailGuns.NailGun(), (4.7f, 2.4f), turn: 90).SceneObject.GetInChildren<NailGun>()!;
        gun.SceneObject.Add<TargetHintTag>();
        room.East.Place(GymFittings.Bench(1.1f), 3.7f)
            .Top.Row(5, i => Crockery.Bottle(Palette.Brights[i], Crockery.EmptyBottle), gap: 0.1f);
        room.Place(Seats.Armchair(Palette.Mustard), (5.35f, 0.75f), turn: 130).Top.Put(Fabrics.Cushion(Palette.Forest));
    }

    private static void AddLumber(Room room)
    {
        var shelves = room.West.Place(Storage.Bookcase(1.2f, shelves: 3, Palette.Walnut), 2.8f);
        shelves.Shelf(0).Put(Books.Run(0.9f, firstNumber: 2));
        shelves.Shelf(1).Spread(1, Ornaments.ChinaDuck(), Toys.ToyCar(Palette.Orange), Lamps.Candlestick());
        shelves.Shelf(2).Spread(1, Crockery.Vase(Palette.Teal), Clocks.Mantel());
        shelves.Top.Put(Lamps.Lantern(Palette.Tomato), x: 0.35f);
        room.Place(Boxes.Carton(), (0.33f, 1.5f), turn: -85).Top.Put(Boxes.Parcel(), turn: 20);
        room.Place(Boxes.Carton(0.7f, 0.85f, 0.6f), (0.37f, 0.6f), turn: -95).Top.Put(Toys.Teddy());
        room.Place(Boxes.Open(), (4.2f, 0.5f), turn: 170).Top.Put(CatThings.Yarn(Palette.Teal));
        room.South.Place(Storage.ChestOfDrawers(0.9f, drawers: 3, Palette.Sage), 3.2f)
            .Top.Spread(0.85f, Lamps.Table(Palette.Teal), Ornaments.Photograph());
        room.South.Hang(WallArt.Painting(Pictures.Cottage, 0.7f, Palette.Walnut), 4.2f, height: 1.3f);
        room.Place(Camping.Bedroll(Palette.Berry), (3.6f, 1.5f), turn: 60);
        // The 1.7 is a fixed distance in the attic's own metres. The chevrons round the pole's
        // hole are worked out from WorkshopFloor.Pole, so moving the pole takes them along but
        // leaves this sign behind.
        room.South.Hang(WallArt.Sign("This way down", 0.7f, aspect: 3, ink: Palette.Tomato), 1.7f, height: 1.1f);
    }
}
