/*
 * Digs a one-way route of four rooms below ground, furnishes them and tells the rooms which way
 * leads on. Dig lays each room against the one before it, so moving the drain moves them all, then
 * cuts doorways and shafts, and only then furnishes. ShowTheWay takes the array that Dig returns
 * and relies on its order. The butcher's key is made by the caller: here it becomes the
 * crocodile's bait and gets a landing place in the street.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Pipes;
using Housecat.Game.Props.Sewers;
using Housecat.Game.World.Catchers;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Locations.Outside;

/// <summary>
/// Under the backyard: the drain, the pump hall west of it, and behind its gate the lost property, from which a culvert
/// runs south to a manhole in the street.
/// </summary>
internal static class Sewer
{
    // Metres.
    private const float Height = 2;
    /// <summary>
    /// From the sewer's floor up to the ground. The corner of the first room, the ladders and the
    /// rims all use it, so they must change together.
    /// </summary>
    private const float Depth = Height + Room.Between;
    /// <summary>
    /// Along the hall's south wall. The doorway, the pipe board and the waypoint are all set out
    /// from it.
    /// </summary>
    private const float GateAt = 3.2f;
    private const float CulvertAt = 6.4f;
    private const float Manhole = 0.8f;

    /// <summary>Returns the rooms on the way from the drain to the manhole.</summary>
    public static Room[] Dig(Building outside, Room backyard, Room street, Prop butchersKey)
    {
        var style = new RoomStyle(
            Patterns.Paving(Palette.Slate.Darker(0.1f)),
            Patterns.Bricks(Palette.Slate.Darker(0.2f))
        )
        {
            Wainscot = Patterns.Bricks(Palette.Forest.Darker(0.1f)),
            WainscotHeight = 0.45f,
            Ceiling = Patterns.Paving(Palette.Navy.Darker(0.1f)),
            Trim = Palette.Charcoal,
            Underfoot = SurfaceMaterial.Stone,
        };
        // The shaft below is centred on x = 1.5 and z = 0.5 of this room, so taking those off
        // DogRun.Drain puts the hole exactly under the drain.
        var corner = backyard.Point(DogRun.Drain.X - 1.5f, -Depth, DogRun.Drain.Z - 0.5f);
        var drain = outside.Room("Drain", width: 3, depth: 3, style, corner, Height);
        var hall = drain.Beside(Side.West, "Pump hall", width: 6.5f, depth: 4.4f, style);
        // The shift of 2.2 decides where the gate comes out: 3.2 in the hall is x = 1 in here,
        // which is where the first zone and the view from the gate are.
        var hoard = hall.Beside(
            Side.South,
            "Lost property",
            width: 7.4f,
            depth: 3.6f,
            style with
            {
                Walls = Patterns.Bricks(Palette.Plum.Darker(0.45f)),
            },
            shift: 2.2f
        );
        // CulvertAt is the culvert's middle, so half its width comes off: it spans 5.7 to 7.1 of
        // the hoard's 7.4 m. The doorway below is measured in the culvert itself, hence 0.7.
        var culvert = hoard.Beside(Side.South, "Culvert", width: 1.4f, depth: 19.4f, style, shift: CulvertAt - 0.7f);
        drain.DoorwayTo(hall, at: 2, width: 1.5f, height: 1.5f);
        hall.DoorwayTo(hoard, GateAt, width: 0.7f, height: 0.75f);
        culvert.DoorwayTo(hoard, at: 0.7f, width: 1, height: 1.4f);

        AddShaft(drain, backyard, at: 1.5f, size: 1).Tagged<DrainHintTag>();
        // The rim was placed in the street, so its local position is already in the street's
        // space. The cover, the exit zone and the key's place follow from it.
        var manhole = AddShaft(culvert, street, at: 0.7f, Manhole).Tagged<ManholeHintTag>().Transform.LocalPosition;
        street.Place(Ducts.SlidingPanel(Ducts.Hatch(Manhole), Vector3.Left), manhole).Tagged<ManholeCoverTag>();
        street.Zone(AreaZoneType.SeweerExit, manhole + Vector3.Up * 0.5f, new(2.4f, 1, 2.4f));
        // The key's landing place is 1 m south of the manhole, still inside the exit zone, which
        // reaches 1.2 m each way.
        butchersKey.With(
            new PhysicsTeleporter
            {
                _target = street.Spot("Key's place", manhole + new Vector3(-0.3f, 0.04f, -1)).Transform,
            }
        );
        // Keep x in step with the door that Street places at 9.9.
        street.Spot("Butcher's cat door", new(9.9f, 0.4f, 0.4f)).Tagged<ButchersDoorHintTag>();

        FurnishDrain(drain);
        FurnishHall(hall);
        FurnishHoard(hoard, butchersKey);
        FurnishCulvert(culvert);

        // No sun gets down here. Loose things keep their shadows, which set them on the floor, and so does the furniture
        // that they stand on, or they would cast theirs through it.
        const float Furniture = 1;
        // ShowTheWay unpacks the rooms by index, so this order is a contract. The loop has to
        // follow the furnishing, as it only reaches renderers that exist by now.
        Room[] rooms = [drain, hall, hoard, culvert];
        foreach (var room in rooms)
        foreach (var renderer in room.SceneObject.GetAllInChildren<MeshRenderer>())
            renderer.CastsShadows &= !renderer.IsStatic || renderer.Bounds.Max.Y < room.Corner.Y + Furniture;
        return rooms;
    }

    /// <summary>In by the drain, and out by the manhole.</summary>
    public static void ShowTheWay(Room[] sewer, Room backyard, Room[] open)
    {
        var (drain, hall, hoard, culvert) = (sewer[0], sewer[1], sewer[2], sewer[3]);
        // Each call gives a spot in the room's own space and the rooms that lie beyond it. The
        // lists shrink on the way, and none names a room already passed, so the guidance runs from
        // drain to manhole only. The caller's open rooms come after the culvert.
        backyard.WayTo(DogRun.Drain + Vector3.Up * 0.2f, sewer);
        drain.WayTo(new(0, 0.7f, 2), [hall, hoard, culvert, .. open]);
        hall.WayTo(new(GateAt, 0.4f, 0), [hoard, culvert, .. open]);
        hoard.WayTo(new(CulvertAt, 0.7f, 0), [culvert, .. open]);
        culvert.WayTo(new(0.7f, 0.8f, 0.4f), open);
    }

    /// <summary>A square hole with a ladder, against the lower room's south wall. Returns its rim.</summary>
    private static Prop AddShaft(Room below, Room above, float at, float size)
    {
        // Measured in the lower room, with z = 0 at its south wall. For the drain, at 1.5 and size
        // 1 give a hole from x = 1 to 2 and z = 0 to 1.
        below.StairwellTo(above, new Rect(at - size / 2, 0, size, size));
        below.South.Place(Ducts.Ladder(Depth, size - 0.06f), at, gap: 0);
        // The point is found through the lower room and then taken into the upper one's space by
        // subtracting its corner, so the rim sits over the hole wherever the two rooms lie.
        return above.Place(Drains.Rim(size), below.Point(at, Depth, size / 2) - above.Corner);
    }

    private static void FurnishDrain(Room room)
    {
        room.Zone(AreaZoneType.Seweer, new(1.5f, 0.6f, 1.5f), new(3, 1.4f, 3));
        // It runs from x = -0.2 to 3, so it pokes out through the west doorway, which is also at
        // 2, towards the hall's own gutter.
        room.Place(Drains.Gutter(3.2f), (1.4f, 2), turn: 90);
        room.East.Place(Drains.Outfall(), at: 2, gap: 0);
        room.North.Hang(
            WallArt.Sign("< PUMP HALL", 0.9f, aspect: 3.5f, Palette.Ink, Palette.SafetyYellow),
            at: 1.3f,
            height: 0.75f
        );
        room.North.Hang(Lamps.Bulkhead(), at: 1.3f, height: 1.4f);
        room.North.Hang(Pipework.WallPipes(3), at: 1.5f, height: 1.85f);
        room.Place(Drains.Toadstools(), (2.75f, 2.75f));
        room.Place(StreetFurniture.TrafficCone(), (0.45f, 0.5f));
        room.Place(DogThings.ChewedBone(), (2.3f, 1), turn: 70);
        room.Place(Seaside.Barrel(), (2.65f, 0.4f)).Top.Put(Canisters.BeerCan());
        room.View("from the corner", from: (0.3f, 2.7f), towards: (2.2f, 0.6f));
    }

    private static void FurnishHall(Room room)
    {
        // A second zone, for a cat that is already at the waterworks when it is sent below.
        room.Zone(AreaZoneType.Seweer, new(4.4f, 0.6f, 0.7f), new(2.4f, 1.4f, 1.4f));
        // Waterworks() is told nothing of the gateway, yet its PipeLogic drives the gate. The 1.2
        // m between board and gateway therefore has to suit the board's own build.
        var board = room.South.Place(PipeBoards.Waterworks(), at: GateAt + 1.2f, gap: 0);
        new Prop(board.Get<PipeLogic>()._doorAnimator.SceneObject).Tagged<SewerGateTag>();
        board.Holder("Middle", new(0, 0.45f, -0.2f)).Tagged<WaterworksHintTag>();
        room.South.Hang(
            WallArt.Sign("1. Fit the pipes\n2. Turn the valve", 0.9f, aspect: 2.6f, Palette.Ink, Palette.SafetyYellow),
            at: 4.5f,
            height: 1.2f
        );
        room.South.Hang(Lamps.Bulkhead(), at: 5.45f, height: 1.2f);

        room.Place(Drains.Gutter(6.6f), (3.3f, 2), turn: 90);
        room.West.Place(Drains.Outfall(0.9f), at: 2, gap: 0);
        foreach (var x in (float[])[2.2f, 6])
            room.Place(Drains.Rib(room.Depth, Height), (x, room.Depth / 2), turn: 90);
        room.North.Hang(Pipework.WallPipes(6.5f), at: 3.25f, height: 1.6f);
        room.North.Hang(Lamps.Bulkhead(), at: 3, height: 1.1f);
        room.West.Hang(Lamps.Bulkhead(), at: 3.3f, height: 1.2f);
        room.West.Hang(Seaside.Lifebelt(), at: 0.9f, height: 1);
        room.North.Hang(Ducts.Fan(), at: 1.1f, height: 1.05f);

        var bench = room.North.Place(Workbenches.Workbench(paint: Palette.Teal), at: 4.6f).Top;
        bench.Spread(
            1.6f,
            Lamps.Lantern(),
            Crockery.Mug(),
            HandTools.Spanner(),
            Canisters.PaintTin(),
            Crockery.Bottle()
        );
        room.Place(Boxes.Crate(0.45f), (3.35f, 3.95f), turn: 8);
        room.Place(Canisters.OilDrum(Palette.Mustard), (0.45f, 3.95f));
        room.Place(Seaside.Barrel(), (1.15f, 3.9f)).Top.Put(Canisters.Oiler());
        room.Place(ColdStore.Pallet(), (1.1f, 0.55f), turn: 6)
            .Top.Stack(3, i => Canisters.PaintTin(Palette.Brights[i]));
        room.Place(Ornaments.ChinaDuck(Palette.Lemon), (2.7f, 2.05f), turn: 60);
        room.Place(Drains.Toadstools(), (0.2f, 2.8f));
        room.Place(Drains.Toadstools(Palette.Pink), (2.5f, 0.2f));
        room.Place(Drains.Toadstools(), (6.3f, 3.7f));
        room.View("from the drain", from: (6.3f, 2.3f), towards: (1, 1.6f))
            .View("waterworks", from: (4, 1.9f), towards: (4, 0))
            .View("gate", from: (3.6f, 1.4f), towards: (3.1f, 0));
    }

    private static void FurnishHoard(Room room, Prop butchersKey)
    {
        // For a cat that had the gate open before it was sent down the drain.
        room.Zone(AreaZoneType.Seweer, new(1, 0.6f, 2.8f), new(2, 1.4f, 1.6f));
        // Covers x = 0 to 2.4 and z = 0.55 to 3.45, so it takes in both the inside of the gate and
        // the crocodile.
        room.Zone(AreaZoneType.Underground, new(1.2f, 0.6f, 2), new(2.4f, 1.4f, 2.9f));

        // Whoever mends the pipes sees its teeth between the gate's bars.
        var crocodile = room.Place(Drains.Crocodile(), (1.1f, 1.6f), turn: 180).Tagged<CrocodileHintTag>();
        crocodile.Top.Put(butchersKey, turn: 70);
        // The jaws need the marker of this very key, the one that was just laid on the crocodile.
        crocodile.Get<SnappingJaws>()._bait = butchersKey.Marker;

        room.North.Hang(WallArt.Sign("LOST PROPERTY", 1.4f, aspect: 4.5f), at: 4.4f, height: 1.15f);
        room.Place(Parties.Bunting(3.6f), new Vector3(3, 1.8f, 1.8f), turn: 90);
        room.East.Hang(
            WallArt.Sign("WAY OUT >", 0.8f, aspect: 3.5f, Palette.China, Palette.Leaf),
            at: 0.9f,
            height: 0.8f
        );
        room.East.Hang(Lamps.Bulkhead(), at: 2.1f, height: 1.3f);
        room.South.Hang(Lamps.Bulkhead(), at: 1.4f, height: 1.2f);
        room.South.Hang(WallArt.Painting(Pictures.Sailboat), at: 4.2f, height: 1.1f);
        room.West.Place(Drains.Outfall(1.1f, hasGrate: true), at: 1.2f, gap: 0);
        room.Place(Drains.Rib(room.Depth, Height), (2.3f, room.Depth / 2), turn: 90);

        var trunk = room.North.Place(Storage.Trunk(), at: 3.3f).Top;
        trunk.Spread(0.8f, Toys.Teddy(), Lamps.Lantern(Palette.Tomato), Crockery.Teapot());
        room.South.Place(Boxes.Crate(0.45f), at: 3.1f).Top.Put(Ornaments.Gnome());
        room.South.Place(Canisters.OilDrum(Palette.Teal), at: 3.7f).Top.Put(BlueFish.Numbered(15));
        room.Place(Fabrics.RoundRug(2.6f, 2, Palette.Berry, Palette.Mustard), (4.6f, 2.1f));
        var gold = room.Place(Vaults.CoinHeap(), (4.6f, 2.1f));
        // Four rounds, at 35, 125, 215 and 305 degrees, with three coins each. The lower step's
        // pair lies 30 degrees apart, at 30 and 60 in the first round, on either side of the coin
        // above.
        for (var turn = 35; turn < 360; turn += 90)
        {
            Strew(gold.Top, turn, away: 0.26f);
            Strew(gold.Shelf(0), turn - 5, away: 0.41f);
            Strew(gold.Shelf(0), turn + 25, away: 0.41f);
        }
        room.Place(Toys.BeachBall(), (6.7f, 3));
        room.Place(Fabrics.Slipper(), (2.2f, 2.9f), turn: 40);
        room.Place(Toys.ToyCar(), (4.8f, 0.5f), turn: 110);
        room.Floor.Row(3, i => Ornaments.ChinaDuck(Palette.Lemon), x: 5, z: 3.35f);
        room.Place(Drains.Toadstools(Palette.Pink), (0.25f, 0.25f));
        room.Place(Drains.Toadstools(), (7.15f, 1.7f));
        room.View("from the gate", from: (1, 3), towards: (5, 1.7f))
            .View("crocodile", from: (2.2f, 3.2f), towards: (0.9f, 1.3f));

        static void Strew(Ledge step, float turn, float away)
        {
            // Turns an angle and a distance into a spot on the step: 35 degrees at 0.26 m gives x
            // = 0.21 and z = 0.15.
            var (sin, cos) = MathF.SinCos(turn * Scalar.DegToRad);
            step.Put(Vaults.Coin(), cos * away, sin * away, turn);
        }
    }

    private static void FurnishCulvert(Room room)
    {
        // Runs from z = 1 to the north end at 19.4, which keeps it clear of the ladder's shaft,
        // 0.8 m deep.
        room.Place(Drains.Gutter(room.Depth - 1, width: 0.5f), (0.7f, room.Depth / 2 + 0.5f));
        for (var i = 0; i < 6; i++)
        {
            // Ribs stand at z = 2, 5.1 and so on to 17.5. Even ones have their lamp on the east
            // wall and toadstools at the west, odd ones the other way about, so the light changes
            // sides along the tunnel.
            var (z, wall) = (2 + i * 3.1f, i % 2 == 0 ? room.East : room.West);
            room.Place(Drains.Rib(room.Width, Height), (0.7f, z));
            wall.Hang(Lamps.Bulkhead(), at: z - 1.2f, height: 1.1f);
            room.Place(Drains.Toadstools(i % 3 == 0 ? Palette.Pink : null), (i % 2 == 0 ? 0.16f : 1.24f, z + 0.3f));
        }
        room.West.Hang(Pipework.WallPipes(room.Depth - 1.2f), at: room.Depth / 2 + 0.6f, height: 1.6f);
        room.Place(Crockery.Bottle(), (0.25f, 13));
        room.Place(Canisters.BeerCan(), (1.15f, 7));
        room.View("from the north", from: (0.7f, 18.8f), towards: (0.7f, 10))
            .View("ladder", from: (0.7f, 3), towards: (0.7f, 0));
    }
}
