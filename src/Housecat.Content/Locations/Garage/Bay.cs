/*
 * Furnishes the garage corner by corner, with one method for each part of the room. Furnish marks
 * the whole room as a zone, then calls them in turn and ends with the camera views. The car's
 * tools, made with the car, are handed in and spread about: the saw and pump go by the bench here,
 * the rest is placed with the car itself. Tools and keys carry kit tags for the stage they belong
 * to and hint tags that match the lock or car part they are used on. The two cat holes lead to
 * other scenes, each with a key of its own.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Garage;

/// <summary>The car, the stairs to the attic, and both cat holes.</summary>
internal static partial class Bay
{
    /// <summary>By the way to the house.</summary>
    public static readonly Vector3 Start = new(2, 0, 1.3f);

    /// <summary>Its gate stands in the east wall.</summary>
    public static readonly Vector3 CarPlace = new(7.25f, 0, 3.4f);

    // Metres.
    public const float RollerGateAt = 3.4f;
    /// <summary>
    /// Flight, stairwell, foot spot and the posters on the side of the stairs are all placed by
    /// these three, so a change here moves them together.
    /// </summary>
    public const float StairWidth = 1;
    public const float StairFoot = 2;
    /// <summary>
    /// Less StairFoot, this gives the length of the flight: 6.3 - 2 = 4.3.
    /// </summary>
    public const float StairHead = 6.3f;

    /// <summary>
    /// A copy of the garage style, in which only these four are replaced.
    /// </summary>
    public static RoomStyle Style =>
        RoomStyle.Garage with
        {
            Floor = Patterns.Slabs(Palette.Concrete),
            Wainscot = Patterns.Blockwork(Palette.Slate.Lighter(0.4f)),
            WainscotHeight = 1.1f,
            Trim = Palette.SafetyYellow,
        };

    /// <summary>
    /// The attic must already be in its place above, since the height of the stairs is read from
    /// it, and the car must be made, since its parts are set down here.
    /// </summary>
    public static void Furnish(Room room, Room attic, MechanicsCar car)
    {
        room.Zone(AreaZoneType.Garage);
        AddCar(room, car);
        AddStairs(room, attic);
        AddRollerGate(room);
        AddToolCorner(room);
        AddBench(room, car);
        AddPaintCorner(room);
        AddRacks(room);
        AddBeerCorner(room);
        AddWayToStreet(room);
        DressFloorAndCeiling(room);

        room.View("from the house", from: (2, 1.3f), towards: (7, 4))
            .View("from the workshop", from: (3.6f, 6.6f), towards: (6, 1))
            .View("from the gate", from: (8.9f, 5.7f), towards: (1, 4.6f))
            .View("along the bench", from: (8.6f, 1.5f), towards: (1, 1.4f))
            .View("from the stairs", new Vector3(1.15f, 2, 4.2f), new Vector3(8, 0.6f, 5));
    }

    /// <summary>
    /// Builds the flight along the west wall and opens the ceiling over it, then fills the space
    /// beside and before it.
    /// </summary>
    private static void AddStairs(Room room, Room attic)
    {
        const float Run = StairHead - StairFoot;
        // The rise is the height of the attic's corner, so the top step meets its floor. The
        // flight is placed by the middle of its width, half of StairWidth from the wall.
        room.Place(Stairs.Flight(StairWidth, attic.Corner.Y, Run, Palette.Slate), (StairWidth / 2, StairFoot));
        // The hole covers the same ground as the flight, from 0 to 1 across and from 2 to 6.3
        // along. Were it shorter, a cat would meet the ceiling on its way up.
        room.StairwellTo(attic, new Rect(0, StairFoot, StairWidth, Run));
        room.Spot("Foot of the stairs", new(StairWidth / 2, 0.5f, StairFoot + 0.4f)).Tagged<AtticStairsHintTag>();

        // Hung by position and not through a wall, because the side of the stairs isn't one. It
        // sits 0.02 clear of the side, so that it doesn't sink into it.
        room.Place(WallArt.Poster("VROOM!"), new Vector3(StairWidth + 0.02f, 1.25f, 4.85f), turn: 270);
        room.Place(
            WallArt.Poster("ONE DAY", Palette.Teal, 0.7f),
            new Vector3(StairWidth + 0.02f, 1.45f, 5.7f),
            turn: 270
        );
        room.Place(Canisters.Extinguisher(), (StairWidth + 0.14f, 3.6f), turn: 270);
        room.West.Hang(
            WallArt.Sign("ATTIC\nkeep out", ink: Palette.Ink, board: Palette.SafetyYellow),
            1.5f,
            height: 1.45f
        );
        // No gap round the drum: things that fly down the stairs end here.
        room.West.Place(Boxes.Carton(), 0.8f).Top.Put(Canisters.Oiler(Palette.Leaf));
        room.Place(Canisters.OilDrum(Palette.Leaf), (0.28f, 0.28f), turn: 180);

        room.Place(Canisters.OilDrum(Palette.Tomato), (1.35f, 7)).Top.Put(Canisters.Oiler(Palette.Mustard));
        room.Place(Boxes.Crate(), (0.7f, 7.1f));
        room.Place(BlueFish.Numbered(6), (0.2f, 6.75f), turn: 30);
        room.Place(Tyres.Stack(2), (1.35f, 6.4f));
    }

    /// <summary>
    /// The gate goes beyond the room's depth by the thickness of the wall, on its outer side, while
    /// the hatching lies 0.3 inside. Both use RollerGateAt, which keeps them in line.
    /// </summary>
    private static void AddRollerGate(Room room)
    {
        room.Place(RollerGates.RollerGate(), (RollerGateAt, room.Depth + Wall.Thickness));
        room.Place(FloorMarks.Hatching(), (RollerGateAt, room.Depth - 0.3f));
        room.North.Hang(WallArt.Sign("PULL", 0.3f, ink: Palette.China, board: Palette.Tomato), 4.8f, height: 0.85f);
    }

    /// <summary>
    /// The way to the house with its key, and the chest on which that key lies.
    /// </summary>
    private static void AddToolCorner(Room room)
    {
        // Key and lock share WayHomeHintTag, so a hint can lead to either. The key is made before
        // the cat hole, which takes it as the one that fits, and is put in the toolbox only
        // afterwards.
        var key = Keys.DoorKey(Palette.DustyRose, "House key").Tagged<HouseKeyTag>().Tagged<WayHomeHintTag>();
        var way = CatHoles.Locked(SceneType.GrannyHouseScene, "House", key, Palette.DustyRose);
        CatHoles.LockOf(way).Tagged<HouseLockTag>().Tagged<WayHomeHintTag>();

        // Well away from the tyres, as a cat that missed its jump there would slip off home.
        room.South.Place(way, 1.35f, gap: 0);
        room.South.Hang(Clocks.Wall(), 1.35f, height: 1.7f);

        room.Place(Tyres.Stack(), (3.05f, 0.32f));
        var toolbox = room
            .South.Place(Workbenches.ToolChest(), 3.85f)
            .Top.Put(Workbenches.Toolbox())
            .Tagged<ToolboxHintTag>();
        // Taken from where the toolbox has come to stand on the chest, so the zone follows if the
        // chest is moved along the wall.
        room.SeatZone(AreaZoneType.Toolbox, toolbox.Transform.LocalPosition, width: 0.66f, depth: 0.36f);
        // Key and screwdriver lie on opposite sides of the middle, at z -0.09 and 0.11, so that
        // neither covers the other.
        toolbox.Top.Put(key, x: -0.24f, z: -0.09f, turn: 70);
        toolbox
            .Top.Put(Screwdrivers.Screwdriver(), x: -0.16f, z: 0.11f, turn: 95)
            .Tagged<TrimKitTag>()
            .Tagged<GloveBoxHintTag>();
        room.South.Hang(WallArt.Sign("NO CATS", ink: Palette.Tomato, board: Palette.China), 3.6f, height: 1.9f);
    }

    /// <summary>
    /// The screw gun is the one thing on the bench with a part in the repairs: its BoltsHintTag is
    /// also on the car's axle. What else lies there is dressing and has no tags.
    /// </summary>
    private static void AddBench(Room room, MechanicsCar car)
    {
        var bench = room.South.Place(Workbenches.Workbench(), 5.3f);
        room.South.Hang(Workbenches.Pegboard(), 5.3f, height: 1.65f);
        bench.Top.Put(Screwdrivers.ScrewGun(), x: 0.5f, turn: 70).Tagged<RepairKitTag>().Tagged<BoltsHintTag>();
        bench.Top.Put(Crockery.Mug(Palette.Tomato), x: 0.1f, z: -0.2f);
        bench.Top.Put(HandTools.Spanner(), x: -0.2f, z: -0.15f, turn: 50);
        bench.Top.Put(Canisters.Oiler(), x: -0.7f, z: -0.18f);
        // Two jars, numbered from 0: the first is steel, the second brass.
        bench.Top.Row(2, jar => Crockery.NutJar(jar == 0 ? Palette.Steel : Palette.Brass), x: -0.5f, z: 0.22f);
        bench
            .Shelf(0)
            .Spread(
                1.4f,
                Canisters.Jerrycan(),
                Boxes.Parcel(),
                Canisters.PaintTin(Palette.Plum),
                Canisters.Jerrycan(Palette.Tomato)
            );
        // Tipped onto its side by 90 degrees about z, then turned by 80. Place only turns things
        // about the upright axis, so the rotation is set afterwards and replaces the turn given
        // there.
        room.Place(car.Saw, new Vector3(4.9f, 0.03f, 1), turn: 0).Transform.LocalRotation = Quaternion.Euler(0, 80, 90);
        room.South.Window(7.3f, width: 1.4f, height: 0.9f, sill: 1.4f)
            .Spread(1.2f, Canisters.BeerCan(Palette.Cobalt), Crockery.Bottle(), Canisters.Oiler(Palette.Teal));
        room.Place(car.Pump, (7.4f, 0.3f), turn: 180);
    }

    /// <summary>
    /// The spray paint shares its hint tag with the car's doors. The brush belongs to the same kit
    /// but carries no hint, and the sponge has no tag at all.
    /// </summary>
    private static void AddPaintCorner(Room room)
    {
        var rack = room.South.Place(Workbenches.SteelRack(shelves: 3, paint: Palette.Forest), 8.9f);
        rack.Shelf(0).Put(CarPaints.SprayPaint(), x: 0.35f, z: -0.08f).Tagged<TrimKitTag>().Tagged<CarPaintHintTag>();
        rack.Shelf(0).Put(CarPaints.CarBrush(), z: -0.03f, turn: 60).Tagged<TrimKitTag>();
        rack.Shelf(0).Put(Sponges.CarSponge(), x: -0.35f);
        // These tins take colours 0 to 4 and the two on top 5 and 6, so all seven differ, and
        // Brights must hold at least that many.
        rack.Shelf(1).Row(5, tin => Canisters.PaintTin(Palette.Brights[tin]));
        rack.Top.Stack(2, tin => Canisters.PaintTin(Palette.Brights[tin + 5]), x: 0.3f);
        rack.Top.Put(Crockery.Bottle(Palette.Copper), x: -0.3f);
        // In the colour of the car's own paint, before the rack where the spray paint stands.
        room.Place(FloorMarks.OilStain(0.5f, CarBodywork.Paint), (8.7f, 0.9f), turn: 30);
        room.East.Hang(WallArt.Poster("FRESH PAINT", Palette.Mustard), 0.9f, height: 1.75f);
    }

    private static void AddRacks(Room room)
    {
        var left = room.North.Place(Workbenches.SteelRack(), 5.9f);
        left.Shelf(0).Spread(1.1f, Canisters.Jerrycan(Palette.Mustard), Boxes.Parcel(), Canisters.Jerrycan());
        left.Shelf(1)
            .Spread(1.1f, Canisters.Oiler(), Crockery.Bottle(), Crockery.Bottle(Palette.Copper), HandTools.Spanner());
        left.Shelf(2).Row(4, _ => Canisters.BeerCan(Palette.Tomato), x: -0.15f);
        left.Top.Put(StreetFurniture.TrafficCone(), x: -0.35f);

        var right = room.North.Place(Workbenches.SteelRack(), 7.12f);
        // Starts three colours on, with 3 to 6, so the row doesn't begin like the one in the paint
        // corner.
        right.Shelf(0).Row(4, tin => Canisters.PaintTin(Palette.Brights[tin + 3]));
        right.Shelf(1).Spread(1.1f, Boxes.Parcel(), Canisters.Jerrycan(Palette.Tomato), Boxes.Parcel(0.24f, 0.3f));
        right
            .Shelf(2)
            .Spread(
                1.1f,
                Canisters.PaintTin(Palette.Pink),
                Canisters.PaintTin(Palette.Mint),
                Canisters.PaintTin(Palette.Lemon)
            );
        right.Top.Put(BlueFish.Numbered(7), x: 0.3f, turn: 70);
    }

    /// <summary>
    /// Stacks beer cans on a crate, each storey one can shorter than the one below: 4, 3, 2 and 1
    /// make 10.
    /// </summary>
    private static void AddBeerCorner(Room room)
    {
        const int Storeys = 4;
        const float CanWidth = 0.085f;
        // Sets how far each storey is raised, so it must match the can's real height, or the cans
        // would float or overlap.
        const float CanHeight = 0.131f;
        var crate = room.North.Place(Boxes.Crate(), 8.3f, gap: 0.25f);
        // Each storey is a row on a copy of the crate's ledge, lifted by the cans below it: 0,
        // 0.131, 0.262 and 0.393. The crate's own ledge stays as it was, and the zone below is
        // still measured from it.
        for (var storey = 0; storey < Storeys; storey++)
            (crate.Top with { Middle = crate.Top.Middle + Vector3.Up * storey * CanHeight }).Row(
                Storeys - storey,
                _ => Canisters.BeerCan(storey % 2 == 0 ? Palette.Leaf : Palette.Cobalt),
                z: -0.12f,
                gap: CanWidth / 10
            );
        // Reaches from 0.1 below the crate's top to 0.7 above it, which takes in the whole stack,
        // about 0.52 high.
        room.Zone(AreaZoneType.BeerCansZone, crate.Top.Middle + Vector3.Up * 0.3f, new(0.6f, 0.8f, 0.6f));
        room.Place(Canisters.OilDrum(), (9.2f, 7.02f));
        room.North.Hang(WallArt.Poster("ROAD KING", Palette.Plum), 8.6f, height: 1.85f);
    }

    /// <summary>
    /// The same pattern as the way home: the key is handed to the cat hole it opens, and key and
    /// lock share a hint tag.
    /// </summary>
    private static void AddWayToStreet(Room room)
    {
        var key = Keys.DoorKey(Palette.Leaf, "Street key").Tagged<StreetKeyTag>().Tagged<WayOutHintTag>();
        var way = CatHoles.Locked(SceneType.OutsideScene, "Street", key, Palette.Leaf);
        CatHoles.LockOf(way).Tagged<StreetLockTag>().Tagged<WayOutHintTag>();
        // The cat hole and the window share the place 6 along the wall; the sill at 1.5 leaves
        // room for the hole beneath.
        room.East.Place(way, 6, gap: 0);
        room.East.Window(6, width: 1, height: 0.62f, sill: 1.5f);

        // The crash shakes it down from over the gate.
        room.Place(key, new Vector3(8.2f, 1.8f, 5.5f), turn: 40);
    }

    /// <summary>
    /// Things on the floor and under the ceiling that belong to no corner. None of them is tagged.
    /// </summary>
    private static void DressFloorAndCeiling(Room room)
    {
        // In line with the car through CarPlace.Z, while the x is a number of its own and must be
        // changed by hand if the car moves.
        room.Place(FloorMarks.ParkingLines(), (7.4f, CarPlace.Z));
        room.Place(FloorMarks.Drain(), (3.4f, 3.6f));
        room.Place(FloorMarks.OilStain(0.9f), (7.9f, 3.3f), turn: 20);
        room.Place(FloorMarks.OilStain(), (2.2f, 6.2f), turn: 70);
        room.Place(FloorMarks.OilStain(0.45f), (4.3f, 2.4f));
        room.Place(Fabrics.Rug(1.7f, 0.8f, Palette.Slate, Palette.Mustard), (5.3f, 1.25f));
        room.Place(Workbenches.Creeper(), (5.68f, 3.4f), turn: 86);
        room.Place(HandTools.Spanner(), (3.1f, 2.7f), turn: 120);
        room.Place(Canisters.BeerCan(), (2.4f, 4.1f));
        // The turn comes from x, so that the cones don't stand alike: 196, 184 and 60 degrees.
        foreach (var (x, z) in new[] { (4.9f, 2.2f), (4.6f, 4.5f), (1.5f, 2.6f) })
            room.Place(StreetFurniture.TrafficCone(), (x, z), turn: x * 40);

        room.South.Hang(Pipework.WallPipes(room.Width), room.Width / 2, height: 2.7f);
        // Each beam is as long as the room is deep, and is turned by 90 degrees to run that way.
        // They hang at 2.0, 4.7 and 7.4.
        foreach (var x in new[] { 2.2f, 4.9f, 7.6f })
            room.HangFromCeiling(Timber.RoofBeam(room.Depth), (x - 0.2f, room.Depth / 2)).Transform.LocalEulerAngles =
                new(0, 90, 0);
        // Two rows, at 3.4 and 6.1, about halfway between the beams, so that no lamp hangs inside
        // one.
        foreach (var (x, z) in new[] { (3.4f, 2), (3.4f, 5.4f), (6.1f, 2), (6.1f, 5.4f) })
            room.HangFromCeiling(Lamps.Strip(), (x, z));
    }
}
