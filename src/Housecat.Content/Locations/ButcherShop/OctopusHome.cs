/*
 * Furnishes the octopuses' washroom and tells the caller where the bather belongs. Furnish is the
 * way in: it zones the room, stands the bathtub on the north wall, then hands the same Room to the
 * helpers for the scattered octopus, the hidden door and the decorations. The helpers share
 * nothing but that Room and return nothing; each adds its props to it directly. The tub is kept in
 * a local because the returned point is made on it at the end.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>An old washroom that the octopuses have made as like the sea as they could.</summary>
internal static class OctopusHome
{
    /// <summary>Where the hidden door is, along the east wall.</summary>
    public const float WayOn = 1.6f;

    public static RoomStyle Style =>
        new(Patterns.Sand(Palette.Butter), Patterns.Dots(Palette.Teal.Lighter(0.25f), Palette.Mint, 0.45f))
        {
            Wainscot = Patterns.Tiles(Palette.Teal),
            Ceiling = Palette.SkyBlue,
            Trim = Palette.Cream,
            Underfoot = SurfaceMaterial.Fabric,
        };

    /// <summary>Returns the octopus's place in the bath.</summary>
    public static Transform Furnish(Room room)
    {
        // No position or size is given, unlike the smaller zones in the shop, which pass both.
        room.Zone(AreaZoneType.OctopusHome);
        var tub = room.North.Place(Seaside.Bathtub(), 2.2f, gap: 0.08f);
        // Set 0.42 to one side, since the Bather point made below is on the tub's middle line, at
        // x = 0.
        tub.Top.Put(Ornaments.ChinaDuck(Palette.Lemon), x: 0.42f);
        // In line with the "from the door" view at x = 2.3 and 0.9 m further in, so move the two
        // together if the entrance moves.
        room.Spot("Homecoming", new(2.3f, 0.2f, 1)).Tagged<HomecomingHintTag>();
        AddBrother(room);
        AddHiddenDoor(room);
        Decorate(room);
        room.View("from the door", from: (2.3f, 0.1f), towards: (1.7f, 3.6f))
            .View("east", from: (0.7f, 2.6f), towards: (4.2f, 1.3f));
        return tub.Point("Bather", Vector3.Up * 0.45f);
    }

    /// <summary>One arm lies in the open, one on a barrel, and one at the top of the shelves.</summary>
    private static void AddBrother(Room room)
    {
        // The spread into an array runs the Select once. Left as a lazy query, it would make new
        // tentacles each time it was read, and the ones given to InPieces would not be the ones
        // laid about the room. Names count from 1 and the array from 0, so arms[0] is "Tentacle
        // 1".
        Prop[] arms = [.. Enumerable.Range(1, 3).Select(number => Octopuses.Tentacle().Renamed($"Tentacle {number}"))];
        room.Place(Fabrics.RoundRug(1.5f, first: Palette.SkyBlue, second: Palette.China), (1.5f, 1.9f));
        // Shares the rug's x and z, and is raised 12 mm to lie on the rug and not in it.
        room.Place(Octopuses.InPieces(arms), new Vector3(1.5f, 0.012f, 1.9f));
        room.Floor.Put(arms[0], 3.1f, 2.4f, turn: 50);
        room.Place(Seaside.Barrel(0.3f), (0.45f, 0.5f)).Top.Put(arms[1], turn: -30);

        var shelves = room.West.Place(Storage.Bookcase(1, shelves: 2, Palette.Pine), 2.1f);
        shelves.Shelf(0).Row(4, i => Seaside.Conch(i % 2 == 0 ? Palette.Pink : Palette.Lavender), gap: 0.06f);
        shelves.Shelf(1).Row(8, i => Crockery.Bottle(i % 2 == 0 ? Palette.Mint : Palette.Teal), gap: 0.025f);
        shelves.Top.Put(arms[2], turn: 80);
    }

    private static void AddHiddenDoor(Room room)
    {
        // Built in layers along z, where a larger z is nearer the den: canvas at 0.022, paper at
        // 0.026, its written lines at 0.0275, stretcher bars at 0.031 and 0.032. Layers at equal
        // depth would flicker through each other. The paper and its lines share a tilt of -4 so
        // that the writing stays square to the sheet.
        var picture = new Model()
            .Add(WallArt.Framed(Pictures.Sailboat, 1.36f, Palette.Walnut), Vector3.Up * 0.58f)
            // The den sees its canvas, tacked to a stretcher.
            .Add(Shapes.Block(1.22f, 0.9f, 0.004f).At(0, 0.13f, 0.022f), Patterns.Weave(Palette.Linen, 0.05f))
            .Add(
                Shapes.Box(1.24f, 0.07f, 0.022f, 0.005f).Row(2, y: 0.83f).At(0, 0.545f, 0.032f),
                Patterns.Wood(Palette.Pine)
            )
            .Add(
                Shapes.Box(0.07f, 0.9f, 0.02f, 0.005f).Row(3, x: 0.585f).At(0, 0.13f, 0.031f),
                Patterns.Wood(Palette.Pine)
            )
            .Add(Shapes.Block(0.2f, 0.1f, 0.002f).Turned(z: -4).At(0.3f, 0.3f, 0.026f), Palette.China)
            .Add(
                Shapes.Block(0.15f, 0.008f, 0.002f).Row(3, y: 0.026f).Turned(z: -4).At(0.305f, 0.35f, 0.0275f),
                Palette.Cobalt
            )
            .Solid(Shapes.Block(1.4f, 1.1f, 0.05f));
        // The position comes from WayOn, which is public, so code that reads it stays in line with
        // the door when it moves. The 1.1 equals the height of the picture's solid block; change
        // them together.
        room.East.Place(Ducts.SlidingPanel(picture, Vector3.Up * 1.1f, seconds: 3, knocks: 5), WayOn, gap: 0.03f)
            .Renamed("Den door")
            .Tagged<DenDoorTag>();
    }

    private static void Decorate(Room room)
    {
        room.North.Hang(Seaside.Porthole(), 0.9f, height: 1.4f);
        room.North.Hang(Seaside.Porthole(), 3.5f, height: 1.4f);
        room.North.Hang(WallArt.Sign("Home sweet\nfoam", 0.9f, ink: Palette.Teal), 2.2f, height: 1.35f);
        room.West.Hang(Seaside.Lifebelt(), 2.1f, height: 1.7f);
        room.West.Hang(Seaside.Porthole(), 0.8f, height: 1.4f);
        room.South.Hang(Seaside.Lifebelt(), 1.2f, height: 1.3f);
        room.South.Hang(Seaside.Porthole(), 3.4f, height: 1.4f);
        // Length and middle both come from the room's width, so the bunting still spans the room
        // if that changes.
        room.HangFromCeiling(Parties.Bunting(room.Width), (room.Width / 2, 2.4f));
        room.Place(Seaside.Seaweed(1.5f), (0.35f, 3.45f));
        room.Place(Seaside.Seaweed(0.8f, Palette.Coral), (0.9f, 3.5f));
        room.Place(Seaside.Seaweed(1.3f), (3.9f, 3.5f));
        room.Place(Seaside.Seaweed(0.7f, Palette.Plum), (3.95f, 2.85f));
        room.Place(Seaside.Seaweed(1.2f, Palette.Forest), (3.9f, 0.3f));
        room.Place(Seaside.Barrel(0.36f), (3.45f, 3.3f)).Top.Put(Octopuses.AtEase(), turn: 25);
        room.Floor.Stack(5, _ => PiggyBanks.Coin(), 3.2f, 2.95f);
        room.West.Hang(WallArt.Sign("Some assembly\nrequired", 0.7f, ink: Palette.Berry), 3.05f, height: 1.15f);
        room.South.Place(Tables.Plain(0.9f, 0.4f, height: 0.32f, Palette.Pine), 1.25f)
            .Top.Row(4, i => Crockery.Teacup(Palette.Brights[i]), gap: 0.07f);
        // Index pairs each place with its number, which picks the colour and the turn: the four
        // starfish come out orange, berry, orange, berry at 0, 40, 80 and 120 degrees.
        foreach (var (i, (x, z)) in new[] { (3.2f, 0.7f), (0.9f, 2.9f), (2.6f, 2.7f), (3.5f, 2.6f) }.Index())
            room.Floor.Put(Seaside.Starfish(i % 2 == 0 ? Palette.Orange : Palette.Berry), x, z, turn: i * 40);
    }
}
