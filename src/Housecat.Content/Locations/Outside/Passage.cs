/*
 * Furnishes the strip beside the house. Bins, boxes and a bush stand near x = 4, across from the
 * locker and drainpipe near x = 0, which leaves the middle free to walk. Furnish places the plain
 * things itself and leaves the locker and the drainpipe, which need wiring up, to a method each.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Game.Props.SpringSockets;

namespace Housecat.Content.Locations.Outside;

/// <summary>The way round the house to the backyard, where the neighbours keep their bins.</summary>
internal static class Passage
{
    public static void Furnish(Room room)
    {
        room.Place(StreetFurniture.WheelieBin(Palette.Plum), (4.07f, 1.2f), turn: 90).Top.Put(Boxes.Parcel(), turn: 20);
        room.Place(StreetFurniture.WheelieBin(Palette.Cobalt), (4.05f, 1.9f), turn: 84);
        room.Place(Boxes.Carton(), (4.07f, 2.65f), turn: 100).Top.Put(Crockery.Bottle(), z: -0.1f);
        room.Place(Boxes.Open(), (3.9f, 4.2f), turn: 80);
        room.Place(BlueFish.Numbered(13), new Vector3(4.15f, 0.002f, 3.4f), turn: 10);
        room.Place(Greenery.Bush(0.9f), (4.05f, 5.1f));
        AddLocker(room);
        AddDrainpipe(room);
        room.Place(Parties.Bunting(4.6f), new Vector3(2.1f, 2.7f, 0.4f));
        room.Place(
            WallArt.Sign("BEWARE OF\nTHE DOG", 0.8f, ink: Palette.Tomato),
            new Vector3(4.37f, 1.3f, 3.5f),
            turn: 90
        );
        room.Place(
            WallArt.Sign(
                "PLEASE DO NOT\nspray the walls\nbreak the greenhouse\ncarry off the ducks\nor touch the axe",
                1.3f,
                aspect: 1.4f
            ),
            new Vector3(-0.2f, 1.3f, 1.6f),
            turn: -90
        );
        room.View("from the front", from: (1.2f, -1), towards: (3, 5))
            .View("house wall", from: (2.6f, 2.2f), towards: (0, 2.6f));
    }

    private static void AddLocker(Room room)
    {
        // The card is made first because the locker is built for this very prop.
        var card = room.Place(Keys.KeyCard(), new Vector3(3.45f, 0.002f, 1.55f), turn: 25);
        room.Place(Keys.Locker(card), (0.02f, 1.6f), turn: -90).Top.Row(2, _ => Meats.Fish(), gap: 0.02f);
    }

    /// <summary>
    /// The throw leans about 19 degrees from upright, 0.35 along x for 1 up, so it leaves the wall
    /// at x = -0.19 towards the passage.
    /// </summary>
    private static void AddDrainpipe(Room room) =>
        room.Place(Pigeons.InADrainpipe(), (-0.19f, 3.4f), turn: -90).Get<SpringSocketThrower>().WorldDir = new(
            0.35f,
            1,
            0
        );
}
