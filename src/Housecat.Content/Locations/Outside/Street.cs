/*
 * Lays out the street in its own space, with z growing northwards from the butcher's front.
 * Furnish handles the road, the near pavement and the far one in turn, then names the views. The
 * butcher's key comes from the caller and is passed on to the far pavement, where the locked cat
 * door is made for it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Application.Scenes;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.Outside;

/// <summary>The road and its two pavements, with the butcher's shop on the far side.</summary>
internal static class Street
{
    /// <summary>Metres north.</summary>
    private const float RoadMiddle = 3.5f;

    public static void Furnish(Room room, Prop butchersKey)
    {
        AddRoad(room);
        AddNearPavement(room);
        AddFarPavement(room, butchersKey);
        room.View("from the gate", from: (10.5f, 6.8f), towards: (12, 0))
            .View("from the west", from: (0.8f, 5), towards: (12, 4.5f))
            .View("from the east", from: (19, 1.2f), towards: (9, 7))
            .View("from the south-east corner", from: (19.6f, 0.4f), towards: (8, 9))
            .View("from the south-west corner", from: (0.4f, 0.4f), towards: (12, 8));
    }

    private static void AddRoad(Room room)
    {
        // At 56 m about x = 9 the road goes from -19 to 37, far past the hoardings that close the
        // street at 0 and room.Width, so it does not end in plain sight behind them.
        room.Place(StreetFurniture.Road(length: 56), (9, RoadMiddle));
        room.Place(StreetFurniture.ZebraCrossing(), (10.5f, RoadMiddle));
        room.Place(StreetFurniture.Manhole(), (13.4f, 4.2f));
        room.Place(StreetFurniture.Hoarding(7.2f), (0, RoadMiddle), turn: -90);
        room.Place(StreetFurniture.Hoarding(7.2f), (room.Width, RoadMiddle), turn: 90);
        (float X, float Z)[] cones =
        [
            (1.3f, 2.5f),
            (1.5f, 3.4f),
            (1.3f, 4.4f),
            (18.9f, 2.6f),
            (19, 4.5f),
            (12.9f, 4.6f),
        ];
        // The angle comes from the cone's own z, 100 degrees at 2.5 and 180 at 4.5. They look
        // carelessly set down, yet stand the same each time.
        foreach (var at in cones)
            room.Place(StreetFurniture.TrafficCone(), at, turn: at.Z * 40);

        room.Place(ParkedCars.Small(), (16.2f, 2.8f)).Top.Put(BlueFish.Numbered(12), turn: 70);
        room.Place(Boxes.Crate(0.4f), (14.45f, 2.6f), turn: 8);
    }

    private static void AddNearPavement(Room room)
    {
        room.Place(StreetFurniture.PillarBox(), (4.7f, 6.4f));
        room.Place(Neighbours.Letter().Tagged<MailHintTag>(), new Vector3(4.9f, 0.002f, 5.8f), turn: 25);
        room.Place(Lamps.LampPost(), (8.9f, 5.3f));
        room.Place(StreetFurniture.Bench(Palette.Teal), (13, 6.6f))
            .Top.Front(0.12f)
            .Spread(1.3f, Books.Lying(5), Boxes.Parcel(0.24f, 0.14f, 0.2f), Crockery.Bottle());
        room.Place(TrashCans.TrashCan(Palette.Forest), (11.85f, 6.6f));
        room.Place(Hydrants.Hydrant(), (18.9f, 6.6f), turn: 60);
    }

    private static void AddFarPavement(Room room, Prop butchersKey)
    {
        // The lock is made for the prop it is given, so this must be the same key that Sewer.Dig
        // lays on the crocodile.
        var way = CatHoles.Locked(SceneType.ButcherShopScene, "Butcher", butchersKey, Palette.OxBlood);
        CatHoles.LockOf(way).Tagged<ButcherDoorLockTag>();
        room.Place(way, (9.9f, -0.05f), turn: 180);
        // Reaches 0.8 m to either side of the door and out to z = 1.5. It shares the door's x of
        // 9.9, as does the hint spot that Sewer adds, so move all three together.
        room.Zone(AreaZoneType.ButcherLock, new(9.9f, 0.4f, 0.7f), new(1.6f, 1, 1.6f));

        room.Place(StreetFurniture.SandwichBoard("FRESH\nFISH\ntoday"), (8.7f, 1.3f), turn: 160);
        room.Place(Lamps.LampPost(), (19.3f, 1.6f));
        room.Place(Boxes.Crate(0.45f), (14.6f, 0.25f)).Top.Put(Vegetables.Eggplant());
        room.Place(SlingshotRange.Slingshot(), (16.4f, 1.2f), turn: -100).Tagged<AdditionalSlingshotTag>();
        room.Place(
            StreetFurniture.SandwichBoard("FREE SHOTS\nEmpty your paw,\ntake the sling,\nstep back, press F"),
            (16.1f, 0.45f),
            turn: 50
        );
        room.Place(Pigeons.StreetPigeon(new(0, 0, 2.2f)), (2.2f, 0.8f), turn: 90);
        room.Place(Pigeons.StreetPigeon(new(0.6f, 0, 2.4f)), (5.6f, 1.3f), turn: -80);
        room.Place(Greenery.Bush(0.8f, Palette.Coral), (18.4f, 0.25f));
        room.Floor.Row(2, _ => Crockery.Bottle(Palette.China), x: 6.7f, z: 0.15f);
    }
}
