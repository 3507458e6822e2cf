/*
 * Furnishes the den, where the plugs and the bulbs on the east wall lead to the password console
 * beside the vault door. BackOfShop makes the room with Style, cuts the way to the vault at WayOn
 * and then calls Furnish. AddPuzzles places the puzzles, tags their parts and draws the conduit
 * between them and the console, while AddStudy adds the furniture.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Plugs;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>The butcher's secret room. Two puzzles on the east wall power the case that opens the vault.</summary>
internal static class Den
{
    /// <summary>Where the vault's door is, along the north wall.</summary>
    public const float WayOn = 2.3f;

    /// <summary>
    /// Counted from 0 in the order in which AddPuzzles finds the levers, so these are the first,
    /// third and fourth. Rearranging the levers of the bulb puzzle would move the tag to others.
    /// </summary>
    private static readonly int[] WinningSwitches = [0, 2, 3];

    public static RoomStyle Style =>
        new(
            Patterns.Planks(Palette.Walnut.Lighter(0.12f)),
            Patterns.Stripes(Palette.Forest, Palette.Forest.Lighter(0.12f))
        )
        {
            Wainscot = Patterns.Boards(Palette.Oak),
            WainscotHeight = 1,
            Ceiling = Patterns.Boards(Palette.Oak),
            Trim = Palette.Walnut,
        };

    public static void Furnish(Room room)
    {
        room.Zone(AreaZoneType.SecretRoom);
        AddPuzzles(room);
        AddStudy(room);
        // The works on its back reach into the doorway.
        room.North.Place(Ducts.SlidingPanel(Vaults.Door(), Vector3.Right * 1.3f, seconds: 2.5f), WayOn, gap: -0.057f)
            .Renamed("Vault door")
            .Tagged<VaultDoorTag>();
        // The doorway is 1.35 high, so at 1.95 the sign hangs clear above it.
        room.North.Hang(WallArt.Sign("Absolutely\nno cats", 0.9f, ink: Palette.OxBlood), WayOn, height: 1.95f);
        room.View("from the door", from: (0.1f, 1.6f), towards: (4.4f, 2.4f))
            .View("vault door", from: (2.4f, 1.4f), towards: (1.6f, 4))
            .View("desk", from: (3.6f, 3.2f), towards: (1.2f, 0));
    }

    private static void AddPuzzles(Room room)
    {
        // Set just off the east wall, at x = 4.575 in a room 4.6 wide, and turned to face into the
        // room. Its sign below hangs at the same 2.7 along the wall, as the bulbs' sign shares
        // their 1.2.
        var plugs = room.Place(ElectricPlugs.Switchboard(), (room.Width - 0.025f, 2.7f), turn: 90);
        // Tags the sockets one by one, because a tag on the board would not tell them apart.
        foreach (var socket in plugs.SceneObject.GetAllInChildren<ElectroPlug>())
            socket.SceneObject.Add<SecretRoomPlugTag>();

        var bulbs = room.Place(SwitchedLamps.BulbPuzzle(), (room.Width - 0.025f, 1.2f), turn: 90);
        var switches = bulbs.SceneObject.GetAllInChildren<Lever>();
        foreach (var index in WinningSwitches)
            switches[index].SceneObject.Add<WinningSwitchTag>();

        // The mark belongs to the whole console: on the keypad it would lie over a key.
        room.North.Place(SecretCases.Console(ButcherShopScene.Founded, "The year the\nshop opened"), 0.95f)
            .Tagged<PasswordHintTag>();

        room.East.Hang(WallArt.Sign("Colour to\ncolour", 0.6f, ink: Palette.Navy), 2.7f, height: 1.4f);
        room.East.Hang(WallArt.Sign("All five\nalight", 0.6f, ink: Palette.Navy), 1.2f, height: 1.4f);
        // Goes at the origin because its corners are already given in the room's coordinates.
        room.Place(Conduit(room), Vector3.Zero);
    }

    /// <summary>From both puzzles round the top of the walls to the case, to show what they are for.</summary>
    private static Prop Conduit(Room room)
    {
        const float High = 2.35f;
        // The pipes run 0.04 in from the walls, at x = 4.56 and z = 3.96 in this room.
        var (east, north) = (room.Width - 0.04f, room.Depth - 0.04f);
        var model = new Model().Floating();
        // From the bulbs, starting 0.4 north of their middle: 1.2 + 0.4 = 1.6.
        Lay(
            Palette.SafetyYellow,
            new(east, 0.7f, 1.6f),
            new(east, High, 1.6f),
            new(east, High, north),
            new(0.8f, High, north),
            new(0.8f, 0.6f, north)
        );
        // From the switchboard, likewise at 2.7 + 0.4 = 3.1. It runs 0.07 below the yellow pipe
        // and comes down at 0.9, before the yellow one does at 0.8, so the two never cross.
        Lay(
            Palette.Tomato,
            new(east, 0.5f, 3.1f),
            new(east, High - 0.07f, 3.1f),
            new(east, High - 0.07f, north),
            new(0.9f, High - 0.07f, north),
            new(0.9f, 0.6f, north)
        );
        return Prop.Named("Conduit").Looks(model).Fixed();

        // Adds to the model declared above, so both calls have to come before the model is made
        // into a prop.
        void Lay(Colour colour, params Vector3[] corners)
        {
            // Pairs each corner with the next, so five corners give four rods. The ball at the end
            // of each rod fills the bend; the first corner gets none, and a lone corner would draw
            // nothing.
            foreach (var (from, to) in corners.Zip(corners.Skip(1)))
                model
                    .Add(Shapes.Rod(from, to, 0.016f, sides: 6), colour)
                    .Add(Shapes.Sphere(0.028f, sides: 6).At(to), colour);
        }
    }

    private static void AddStudy(Room room)
    {
        room.South.Place(Tables.Desk(), 2.2f)
            .Top.Spread(
                1.2f,
                Lamps.Table(Palette.Forest),
                Books.Lying(4),
                Crockery.Mug(Palette.OxBlood),
                Ornaments.Photograph()
            );
        room.Place(Seats.Chair(Palette.Walnut, Palette.OxBlood), (2.3f, 0.93f), turn: 100);
        // Hangs at the same 2.2 as the sign over it and the desk beneath, so that portrait and
        // sign read as one poster.
        room.South.Hang(WallArt.Painting(Pictures.CatPortrait(Palette.Ginger), 0.55f), 2.2f, height: 1.65f);
        room.South.Hang(WallArt.Sign("WANTED", 0.6f, aspect: 4, Palette.OxBlood), 2.2f, height: 2.18f);
        room.South.Hang(Clocks.Wall(), 3.6f, height: 1.8f);

        // Shelves are counted from 0 and the last used is 3, so the bookcase's usual number of
        // shelves has to be at least four.
        var shelves = room.South.Place(Storage.Bookcase(1, wood: Palette.Walnut), 0.75f);
        shelves.Shelf(0).Put(Books.Run(0.85f, firstNumber: 2));
        shelves.Shelf(1).Row(4, i => Crockery.Bottle(Palette.Brights[i]), gap: 0.1f);
        shelves.Shelf(2).Put(Books.Run(0.85f, firstNumber: 9));
        shelves.Shelf(3).Spread(0.8f, Clocks.Mantel(), Lamps.Candlestick());

        room.Place(Seats.Armchair(Palette.OxBlood), (3.4f, 0.5f), turn: 180).Top.Put(Fabrics.Cushion(Palette.Mustard));
        room.West.Place(Tables.Pedestal(), 2.7f).Top.Put(Crockery.VaseOfFlowers(Palette.Brass));
        room.West.Hang(WallArt.Painting(Pictures.Cottage), 2.8f, height: 1.6f);
        room.Place(Plants.RubberPlant(), (4.3f, 0.3f));
        room.Place(Fabrics.Rug(2, 1.5f, Palette.Navy, Palette.Brass), (2.2f, 2.3f));
        room.HangFromCeiling(Lamps.Pendant(), (2.3f, 2));
    }
}
