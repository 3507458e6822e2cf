/*
 * Furnishes the front garden, with Furnish calling one helper for each area and then adding the
 * named views. Positions are in the room's metres, x to the east and z from the fence towards the
 * house, and Houses supplies the wall. Several tasks run across the areas, so props are shared:
 * the catnip seeds go to Harbeck's door and to the beds, and the mower's spare parts are spread
 * over the garden, the door and the heap. A prop that is handed to two places must be made once
 * and passed on, as a second copy would be a different object.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.World.Catchers;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Outside;

/// <summary>
/// Granny's front garden. From the west: the drive, the lawn, the path, the vegetables, and Harbeck's door.
/// </summary>
internal static partial class MainYard
{
    /// <summary>Before the garage.</summary>
    public static readonly Vector3 Start = new(4.5f, 0, 9.6f);

    /// <summary>Metres east.</summary>
    private const float Path = 10.5f;

    /// <summary>Where the rubbish heap stands and burns down.</summary>
    public static readonly Rect Ashes = new(15.6f, 1.6f, 2, 2);

    public static void Furnish(Room room)
    {
        room.Zone(AreaZoneType.MainYard);
        // Made before the areas are filled, because both Harbeck's corner and the beds need this
        // very pack.
        var catnipSeeds = DirtBeds.SeedPack(Crop.Catnip).Tagged<CatnipSeedsTag>().Tagged<CatnipHintTag>();
        AddBorders(room);
        AddDrive(room);
        AddTerrace(room);
        AddHarbecksCorner(room, catnipSeeds);
        AddHeap(room);
        AddLawn(room);
        AddMower(room);
        AddBeds(room, catnipSeeds);
        AddJuiceBar(room);

        room.View("from the gate", from: (Path, 0.3f), towards: (10, 9))
            .View("drive", from: (0.8f, 2.6f), towards: (5, 8))
            .View("terrace", from: (5.4f, 8.6f), towards: (12, 10.5f))
            .View("beds", from: (11.4f, 6), towards: (15, 10))
            .View("heap", from: (16.5f, 5.5f), towards: (17, 0))
            .View("Harbeck's door", from: (18.2f, 6), towards: (20, 7.2f))
            .View("from the corner", from: (19.5f, 0.6f), towards: (8, 8));
    }

    private static void AddBorders(Room room)
    {
        (float From, float To)[] fences = [(3.9f, Path - 0.75f), (Path + 0.75f, 17.4f), (19, 20)];
        // A fence is placed by its middle: from 3.9 to 9.75 makes 5.85 m at x = 6.825. The gaps
        // between the fences are 1.5 m for the arch on the path and 1.6 m further east, before
        // Harbeck's.
        foreach (var (from, to) in fences)
            room.Place(Fences.Picket(to - from), ((from + to) / 2, 0));
        room.Place(GardenFurniture.Arch(), (Path, 0));
        room.Place(GardenFurniture.Laid(width: 1.2f, depth: 9), (Path, 4.45f));
        foreach (var x in (float[])[6.8f, 13.6f])
        {
            room.Place(GardenFurniture.Laid(Patterns.Earth(Palette.Soil), width: 4.6f, depth: 0.5f), (x, 0.4f));
            // Five bunches 0.97 m apart, from 1.94 m on one side of the bed's middle to 1.94 m on
            // the other. With four colours the fifth bunch has the first one's again.
            for (var i = 0; i < 5; i++)
                room.Place(Greenery.Tulips(Blooms[i % Blooms.Length]), (x - 1.94f + i * 0.97f, 0.42f), turn: i * 50);
        }
        room.Place(GardenFurniture.Flamingo(), (11.6f, 1.3f), turn: 20);
        room.Place(GardenFurniture.Flamingo(), (12.1f, 1.6f), turn: 160);
        room.Place(BirdBaths.BirdBath(), (13.4f, 2.2f)).Top.Put(Ornaments.ChinaDuck(), turn: 60);
        room.Place(Toys.BeachBall(), (2.3f, 5.8f));
        // On top of the drive, which runs under the fence.
        room.Place(
            GardenFurniture.Laid(Patterns.Earth(Palette.Soil), width: 0.3f, depth: 2.8f),
            new Vector3(0.17f, 0.008f, 4.25f)
        );
        // Heights go 1.05, 1.22, 1.39 and 1.05 m, and z runs from 3.2 to 5.3, within the strip of
        // earth just laid.
        for (var i = 0; i < 4; i++)
            room.Place(Greenery.Sunflower(1.05f + i % 3 * 0.17f), (0.17f, 3.2f + i * 0.7f), turn: -75 - i * 9);
    }

    private static Colour[] Blooms => [Palette.Berry, Palette.Lemon, Palette.Orange, Palette.Lavender];

    private static void AddDrive(Room room)
    {
        room.Place(
            // Its edging runs under the fence, or a thread of grass would show between them.
            GardenFurniture.Laid(Patterns.Paving(Palette.Concrete.Lighter()), width: 3.7f, depth: 11.1f),
            (1.85f, 5.5f)
        );
        // One key for two uses: it lies on the doormat, and the locked way to the garage is made
        // with it. A key made anew for either would not be the one that the lock knows.
        var key = Keys.DoorKey(Palette.SafetyYellow, "Garage key").Tagged<SpareKeyTag>();
        room.Place(GardenFurniture.Doormat(), (Path, 10.75f));
        room.Place(key, new Vector3(Path, 0.03f, 10.65f), turn: 60);
        var way = CatHoles.Locked(SceneType.GrannyGarageScene, "Garage", key, Palette.SafetyYellow);
        // The tag goes on the lock and not on the whole way.
        CatHoles.LockOf(way).Tagged<GarageDoorLockTag>();
        room.Place(way, (4.5f, Houses.Front - 0.01f));

        room.Place(Boxes.Crate(0.48f), (0.29f, 9.87f), turn: 3);
        room.Floor.Row(2, _ => GardenFurniture.ClayPot(), x: 0.35f, z: 9.2f);
        room.Place(StreetFurniture.WheelieBin(), (0.38f, 10.45f), turn: -90).Top.Put(BlueFish.Numbered(11), turn: 30);
        room.Place(Wheelbarrows.Wheelbarrow(), (0.55f, 1.8f), turn: 95)
            .Top.Spread(0.6f, GardenFurniture.ClayPot(), Plants.Geranium(), GardenFurniture.ClayPot());
    }

    private static void AddTerrace(Room room)
    {
        room.Place(
            GardenFurniture.Laid(Patterns.Paving(Palette.Terracotta.Lighter(0.45f)), width: 14.2f, depth: 2.1f),
            (10.85f, 10.05f)
        );
        // Near the house, so that the mower can turn at the end of the lawn.
        var table = room.Place(Tables.Plain(0.9f, 0.7f, wood: Palette.China), (7.3f, 10.45f));
        // Offsets count from the middle of the table, which is 0.9 by 0.7 m, so x has to stay
        // within 0.45 and z within 0.35.
        table.Top.Put(Crockery.Teapot(Palette.Mint), -0.15f, 0.15f);
        table.Top.Put(Crockery.Teacup(Palette.Mint), -0.28f, -0.2f);
        table.Top.Put(Crockery.Teacup(Palette.Pink), 0.3f, 0.2f);
        table.Top.Put(Pantry.Cake().Tagged<CakeFullTag>(), 0.18f, -0.12f);
        room.Place(Seats.Stool(paint: Palette.Mint), (6.5f, 10.35f));
        room.Place(Seats.Stool(paint: Palette.Coral), (8.1f, 10.25f));
        room.Place(GardenFurniture.Parasol(), (8.2f, 10.7f));
        room.Place(Greenery.Bush(0.9f, Palette.Pink), (5.9f, 10.75f));
        room.Place(Greenery.Bush(0.8f, Palette.China), (9.3f, 10.75f));
        room.Place(Ornaments.Gnome(), (11.3f, 10.7f), turn: 15);
        room.Place(Ornaments.Gnome(Palette.Mustard), (9.75f, 8.7f), turn: -40);
        // High enough for a bottle that is pushed off to break.
        room.Place(Boxes.Crate(0.34f), (9.6f, 9.75f), turn: 8).Top.Row(2, _ => Drinks.MilkBottle(), gap: 0.06f);
    }

    private static void AddHarbecksCorner(Room room, Prop catnipSeeds)
    {
        // Each pair ties a tag to a prop: mail to the catnip seeds, the catnip's fruit to the
        // mower's small wheel. The wheel's tag is the one that the mower's other spare parts have.
        var door = Neighbours.HarbecksDoor(
            (typeof(MailTag), catnipSeeds),
            (typeof(KotovnikFruitTag), Mowers.SpareSmallWheel().Tagged<RepairHintTag>())
        );
        room.Place(door, (20.06f, 6.8f), turn: 90);
        // Just before the door, 0.46 m to its west, so it has to move with the door. OpenPlace
        // looks after grabbable things within 0.3 m of it.
        room.Spot("Harbeck's mat", new(19.6f, 0.15f, 6.8f))
            .Tagged<HarbeckHintTag>()
            .Tagged<MailHintTag>()
            .With(new OpenPlace<GrabbableObject> { _radius = 0.3f });
        room.Place(
            WallArt.Sign("HARBECK\nno visitors", 0.6f, ink: Palette.Plum),
            new Vector3(20.07f, 0.95f, 5.8f),
            turn: 90
        );
        room.Place(GardenFurniture.Laid(width: 2, depth: 11.1f), (19.03f, 5.55f));
        room.Place(Greenery.Bush(0.9f, Palette.Lavender), (19.7f, 4.6f));
        room.Place(Greenery.Bush(0.8f, Palette.Lemon), (19.75f, 8.1f));
        room.Place(CatThings.Dish(Palette.Plum), (19.7f, 6));
        // Whoever calls on Harbeck walks past the way to the backyard, and all that is there.
        room.Place(GardenFurniture.Fingerpost(), (16.25f, 10.6f), turn: 12);
        // The teleporter's target is 0.3 m beyond Ashes, which ends at z = 3.6, so the lighter
        // does not land where the heap stands. If the heap moves, this spot has to follow.
        var lighter = Lighters
            .FlipLighter()
            .Tagged<HeapHintTag>()
            .With(new PhysicsTeleporter { _target = room.Spot("Beside the heap", new(16.6f, 0.01f, 3.9f)).Transform });
        var seat = room.Place(StreetFurniture.Bench(Palette.Lavender), (19.7f, 9.7f), turn: 90).Top;
        seat.Put(Plants.Cactus(), x: -0.45f);
        seat.Put(Books.Lying(3));
        // At the very edge, where a cat on the ground can see it.
        seat.Put(lighter, x: 0.4f, z: -0.15f);
    }

    private static void AddHeap(Room room)
    {
        var streetCase = Cases.StreetCase();
        // The tag belongs on the object inside the case that has the StreetCase component, which
        // may not be the outermost one. It is wrapped in a Prop only to be tagged.
        new Prop(streetCase.SceneObject.GetInChildren<StreetCase>()!.SceneObject).Tagged<CaseTag>();
        var heap = RubbishHeaps.Heap(streetCase, Mowers.SpareStick().Tagged<RepairHintTag>());
        // The middle of Ashes, 15.6 + 1 and 1.6 + 1. The numbers are written out here and for the
        // oil can below, so a change to Ashes does not move either of them.
        room.Place(heap, (16.6f, 2.6f)).Tagged<HeapHintTag>();
        // Starts hidden in the middle of the heap. Its teleport target is 0.6 m to the west, level
        // with it and still within Ashes.
        room.Place(PouringCans.OilCan(), new Vector3(16.6f, 0.025f, 2.6f), turn: 90)
            .With(new ObjectTeleport { targetPoint = room.Spot("Beside the case", new(16, 0.01f, 2.6f)).Transform })
            .Tagged<OilCanTag>()
            .Hidden();

        var hose = room.Place(Sprayers.HoseNozzle(), (18.3f, 1), turn: -45);
        // As with the case, the tag goes on the object that has the component, here the Hydrant
        // inside the nozzle's prop.
        new Prop(hose.SceneObject.GetInChildren<Hydrant>()!.SceneObject).Tagged<WaterTag>();
        var coil = room.Place(GardenFurniture.HoseCoil(), (18.62f, 0.65f));
        // Takes the point where the hose leaves the coil into the world and from there into the
        // nozzle's own space. Both must have been placed by then, or the hose would start
        // somewhere else; and as the nozzle is turned by -45 degrees, a plain difference of
        // positions would not do.
        hose.WithHoseFrom(
            hose.Transform.InverseTransformPoint(coil.Transform.TransformPoint(new(-0.02f, 0.14f, 0.23f)))
        );
        // In the coil's own place, so the two have to be moved together.
        room.Place(GardenFurniture.FeedHose(), (18.62f, 0.65f));
    }
}
