/*
 * Furnishes the east half of the workshop and joins it to the rooms above and beyond it. Besides
 * placing props, it opens a doorway to the gym and cuts two holes up to the attic, one for the
 * lift and one for the pole, so all three rooms must already have their corners and sizes. The
 * lift and its fuse box are built with their missing parts, which are then laid about the room for
 * the cat to find. Tags put on sockets, parts and controls let the story watch them, change them
 * and hint at them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Cranes;
using Housecat.Game.Props.Doors;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Garage;

/// <summary>
/// The workshop's east half: the benches, the crane up to the attic and the shaft through to the gym.
/// </summary>
internal static class WorkshopFloor
{
    /// <summary>Where the shaft is, along the wall that it shares with the gym.</summary>
    public const float ShaftAt = 4.7f;
    /// <summary>
    /// The steel door has a face on each side of the wall, and GymHall puts its own at this same
    /// distance.
    /// </summary>
    public const float DoorAt = 3.3f;

    /// <summary>
    /// In the workshop's own metres, like Pole. The platform, its hole and the chevrons on both
    /// floors are all worked out from this, but the signs and the fuse box beside it have places of
    /// their own.
    /// </summary>
    public static readonly (float X, float Z) Lift = (8.4f, 5.2f);
    public static readonly (float X, float Z) Pole = (5.3f, 1.3f);

    /// <summary>Metres across the holes in the ceiling.</summary>
    private const float Well = 0.8f;

    public static RoomStyle Style =>
        RoomStyle.Garage with
        {
            Floor = Patterns.Paving(Palette.Concrete.Lighter(0.15f)),
            Walls = Patterns.Bricks(Palette.Linen),
            Wainscot = Patterns.Boards(Palette.Sage.Darker(0.15f)),
            WainscotHeight = 1,
        };

    /// <summary>
    /// The lever and the wires are made here because two helpers need each of them: AddCrane builds
    /// the lift and the fuse box to fit them, then the others put them in their hiding places. Pass
    /// the same props to both, or the cat would find a part that the lift wasn't built for. The
    /// pass is shared with the attic in the same way.
    /// </summary>
    public static void Furnish(Room room, Room attic, Room gym, Prop pass)
    {
        room.Zone(AreaZoneType.Workshop);
        AddShaft(room, gym, pass);
        var lever = Cranes.LostLever().Tagged<CraneLeverHintTag>();
        Prop[] wires = [Cranes.Wire(Palette.Tomato), Cranes.Wire(Palette.Cobalt)];
        AddCrane(room, attic, lever, wires);
        AddBench(room, lever);
        AddWoodwork(room, wires[0]);
        AddStores(room, wires[1]);
        AddFirePole(room, attic);

        room.HangFromCeiling(Lamps.Strip(), (3.4f, 3));
        room.HangFromCeiling(Lamps.Strip(), (6.8f, 3.6f));
        room.View("from the gate", from: (3.4f, 0.5f), towards: (7.4f, 5))
            .View("south", from: (5.2f, 5), towards: (8.2f, 0.5f))
            .View("bench", from: new Vector3(6.1f, 0.8f, 4.6f), towards: new(6.3f, 1.2f, 6))
            .View("crane", from: (7.2f, 3.6f), towards: (8.8f, 5.4f));
    }

    private static void AddShaft(Room room, Room gym, Prop pass)
    {
        room.DoorwayTo(gym, ShaftAt, width: 0.6f, height: 0.7f);
        // Stands 0.1 in from the north wall, in front of the doorway just cut at the same distance
        // along it. The hint tag goes on the door's attacher, where the pass is used, and that
        // must exist once the shaft is built.
        var shaft = room.Place(ShaftDoors.Shaft(pass), (ShaftAt, room.Depth - 0.1f));
        shaft.Get<ShaftDoor>()._attacher!.SceneObject.Add<ShaftHintTag>();
        room.North.Place(Hatchways.SteelDoor(), DoorAt, gap: 0);
        room.North.Hang(
            WallArt.Sign("GYM\nMembers only", 0.7f, ink: Palette.Navy, board: Palette.Lemon),
            ShaftAt,
            height: 1.75f
        );
        room.North.Hang(PartSigns.Pass(), ShaftAt + 0.72f, height: 0.4f);
    }

    private static void AddCrane(Room room, Room attic, Prop lever, Prop[] wires)
    {
        var at = Lift;
        // The height from this floor to the attic's floor, which tells the crane how far it has to
        // travel.
        var rise = attic.Corner.Y - room.Corner.Y;
        var crane = room.Place(Cranes.PlatformCrane(rise, lever), at);
        // The lever is already tagged where it lies. Tagging its attacher as well lets the hint
        // show where it belongs. This is read only after the crane has been built with the lever,
        // so keep that order.
        lever.Get<AttacherHologram>()._attacher.SceneObject.Add<CraneLeverHintTag>();
        crane.Point("Hint", new(0, 0.3f, 0)).SceneObject.Add<CraneHintTag>();
        crane.Get<PlatformCraneLogic>()._controller!.SceneObject.Add<CraneHintTag>();
        // The hole is 0.8 wide but 1 long, with the extra 0.2 all on the north side: x runs from 8
        // to 8.8 and z from 4.8 to 5.8.
        room.StairwellTo(attic, new Rect(at.X - Well / 2, at.Z - Well / 2, Well, Well + 0.2f));
        room.Place(Hatchways.Chevrons(0.7f), at);
        // Turns a place in the workshop into one in the attic: Point adds this room's corner and
        // the subtraction takes the attic's away. The height comes out as 0, the attic's floor,
        // because rise is the difference between the two corners.
        attic.Place(Hatchways.Chevrons(Well + 0.1f), room.Point(at.X, rise, at.Z) - attic.Corner);
        room.North.Hang(
            WallArt.Sign(
                "LIFT for 1 cat\nPull, get on,\nand pull again",
                0.7f,
                ink: Palette.Ink,
                board: Palette.SafetyYellow
            ),
            9.1f,
            height: 1.35f
        );
        room.North.Hang(PartSigns.Lever(), 9.1f, height: 0.6f);

        var fuseBox = room.Place(Cranes.Transistor(wires), (9.42f, 3.9f), turn: 90)
            .With(box => box.Point("Hint", new(0, 0.3f, 0)).SceneObject.Add<FuseBoxHintTag>())
            .Get<TransistorLogic>();
        // The first socket gets two tags and the second gets one. WireSocketTag lets the story
        // fill both at once, and FirstWireSocketTag lets it fill just this one when a single wire
        // is in.
        fuseBox._firstAttacher.SceneObject.Add<WireSocketTag>();
        fuseBox._firstAttacher.SceneObject.Add<FirstWireSocketTag>();
        fuseBox._secondAttacher.SceneObject.Add<WireSocketTag>();
        wires.Tagged<FuseBoxHintTag>();
        room.East.Hang(
            WallArt.Sign("DANGER\nHigh voltage", 0.5f, ink: Palette.China, board: Palette.Tomato),
            3.9f,
            height: 1.3f
        );
        room.East.Hang(PartSigns.Wires(), 3.9f, height: 0.8f);
    }

    private static void AddBench(Room room, Prop lever)
    {
        var bench = room.North.Place(Workbenches.Workbench(1.9f, paint: Palette.Teal), 6.55f);
        room.North.Hang(Workbenches.Pegboard(1.1f), 6.95f, height: 1.65f);
        var magnet = room.North.Hang(Magnets.Horseshoe(), 5.95f, height: 1.3f);
        // Placed from the magnet's own position, 0.08 below it and 0.1 out from the wall, so the
        // lever goes along if the magnet is moved.
        room.Place(lever, magnet.Transform.LocalPosition + new Vector3(0, -0.08f, -0.1f));
        bench.Top.Row(3, i => Magnets.Nut(i == 1 ? Palette.Brass : null), x: 0.1f, z: -0.15f);
        bench.Top.Put(HandTools.Spanner(), x: 0.45f, z: 0.1f, turn: 30);
        bench.Top.Put(Crockery.Mug(Palette.Teal), x: 0.15f, z: 0.18f);
        bench
            .Shelf(0)
            .Spread(
                1.5f,
                Canisters.PaintTin(Palette.Mint),
                Canisters.Oiler(),
                Boxes.Parcel(),
                Canisters.PaintTin(Palette.Berry)
            );
        room.Place(Boxes.Crate(0.46f), (6.1f, 5f), turn: 8);
    }

    private static void AddWoodwork(Room room, Prop wire)
    {
        var boards = room.Place(Workbenches.Trestles(), (6.9f, 2.8f)).Top;
        boards.Put(Saws.CircularSaw(), x: -0.7f, turn: 70);
        boards.Row(3, i => GardenFurniture.Birdhouse(Palette.Brights[i + 1]), x: 0.1f, z: -0.08f, gap: 0.1f);
        // The first wire lies in the open here. The second is on the bottom shelf of the rack in
        // AddStores, so mending the fuse box takes a search in two places.
        boards.Put(wire, x: 0.75f, z: -0.12f, turn: 25);
        room.Place(Timber.Sawdust(), (6.4f, 2.6f));
        // Each offcut is 0.05 smaller than the one before: 0.34, 0.29, 0.24 and 0.19.
        room.Floor.Stack(4, i => Timber.Offcut(0.34f - i * 0.05f), x: 6.6f, z: 1.7f);
        room.Place(Timber.Offcut(), (7.3f, 2.1f), turn: 50);
        room.South.Place(Timber.Planks(), 6.1f, gap: 0.02f);
        room.South.Place(Workbenches.PillarDrill(), 7.2f).Top.Put(Timber.Offcut());
        room.South.Hang(WallArt.Sign("Measure twice,\ncut once", 0.8f, ink: Palette.Forest), 8.2f, height: 1.8f);
        room.Place(Workbenches.Anvil(), (8f, 0.6f), turn: 160);
    }

    private static void AddStores(Room room, Prop wire)
    {
        var rack = room.East.Place(Workbenches.SteelRack(1.3f, paint: Palette.Orange), 1.6f);
        rack.Shelf(0).Spread(1.1f, Canisters.Jerrycan(Palette.Forest), wire, Canisters.PaintTin());
        rack.Shelf(1).Row(5, i => Crockery.NutJar(i % 2 == 0 ? Palette.Steel : Palette.Brass), gap: 0.1f);
        rack.Shelf(2)
            .Spread(1.1f, GardenFurniture.Birdhouse(), Boxes.Parcel(), GardenFurniture.Birdhouse(Palette.Lemon));
        rack.Top.Spread(1.3f, Canisters.PaintTin(Palette.Cobalt), BlueFish.Numbered(9), Ornaments.Gnome());
        room.East.Window(2.95f, width: 1, height: 1, sill: 1.2f).Spread(0.9f, Plants.Cactus(), Crockery.Bottle());
        room.East.Place(Workbenches.ToolChest(paint: Palette.Cobalt), 2.95f)
            .Top.Spread(0.8f, Canisters.Oiler(Palette.Mustard), HandTools.Spanner());
        room.Place(Canisters.OilDrum(Palette.Teal), (9.2f, 0.4f));
        room.East.Hang(Clocks.Wall(), 5, height: 2);
    }

    private static void AddFirePole(Room room, Room attic)
    {
        var at = Pole;
        var rise = attic.Corner.Y - room.Corner.Y;
        room.StairwellTo(attic, new Rect(at.X - Well / 2, at.Z - Well / 2, Well, Well));
        // The pole is as long as the climb to the attic plus the attic's own height, so it reaches
        // from this floor to the attic's ceiling. Its hole is a plain 0.8 square round the pole.
        room.Place(Hatchways.FirePole(rise + attic.Height), at);
        room.South.Hang(WallArt.Sign("Pole: down only", 0.8f, aspect: 4, ink: Palette.Tomato), at.X, height: 1.55f);
        attic.Place(Hatchways.Chevrons(Well + 0.1f), room.Point(at.X, rise, at.Z) - attic.Corner);
    }
}
