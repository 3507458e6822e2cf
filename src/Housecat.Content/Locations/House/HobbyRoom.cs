/*
 * Fills the hobby room with the games and toys that the story's hunting chapter sends the cat to,
 * among them the mole cabinet, the balloons, the basket, the cheese and the computer. Furnish
 * marks the zone, then calls a helper for each part of the room. The helpers also tag some of the
 * things, so that errands and hints can find them. The secret drive belongs to the dormer; here it
 * is merely made known to the computer.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Props.Computers.Screens;
using Housecat.Game.Props.Toys;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.House;

/// <summary>The grandchildren's den, full of toys and games.</summary>
internal static class HobbyRoom
{
    /// <summary>
    /// Sets both how many balloons in AddSports are spare and how many times the popping errand
    /// asks for, so the two stay equal. It must not exceed 7, the length of the list there.
    /// </summary>
    public const int BalloonsToPop = 3;

    /// <summary>
    /// Makes a new style at each read. The scene needs it to create the room, so before Furnish is
    /// called.
    /// </summary>
    public static RoomStyle Style =>
        new(Patterns.Planks(Palette.Honey), Patterns.Dots(Palette.Mint.Lighter(0.4f), Palette.China, spacing: 0.3f))
        {
            Wainscot = Patterns.Boards(Palette.PowderBlue),
        };

    public static void Furnish(Room room, Prop secretDrive)
    {
        room.Zone(AreaZoneType.HobbyRoom);
        AddDesk(room, secretDrive);
        AddGames(room);
        AddToys(room);
        AddSports(room);
        AddSnug(room);

        room.Place(Fabrics.RoundRug(2.6f, first: Palette.Coral, second: Palette.Butter), (3.2f, 3.6f));
        room.HangFromCeiling(Lamps.Pendant(0.4f), (3.2f, 3.5f));
        room.View("from the door", from: (0.3f, 6.3f), towards: (4.6f, 2.4f))
            .View("north", from: (2.6f, 1.6f), towards: (3.6f, 7))
            .View("west", from: (4.3f, 5.3f), towards: (0, 2.2f));
    }

    private static void AddDesk(Room room, Prop secretDrive)
    {
        var desk = room.North.Place(Tables.Desk(1.6f), 3.2f).Top;
        var game = Computers.FlashDrive(SpecialsContentType.DinoGame, Palette.Leaf).Renamed("Game drive");
        // A flash drive comes with this hint. Taken off the game drive, it stays on the secret one
        // and doesn't lead the player here instead.
        game.Get<FlashDriveHintTag>().DestroyNow();
        // Takes the very drives it is to know. The secret one lies with the safe in the dormer, so
        // it is listed here but not placed.
        desk.Put(Computers.Desktop([secretDrive, game]));
        desk.Put(game, x: -0.68f, z: -0.15f, turn: 40);
        desk.Put(Crockery.Mug(Palette.Plum), x: 0.68f, z: 0.12f);
        room.Place(SwitchedLamps.RingLight(1.1f, wall: 0.28f, turn: -30), (2.1f, 6.7f), turn: -30);
        room.North.Hang(Storage.WallShelf(1.2f), 3.2f, height: 1.6f)
            .Top.Spread(1.1f, Books.Run(0.3f, 6), Plants.Cactus(), Ornaments.Photograph());
        room.Place(Seats.Chair(pad: Palette.Cobalt), (3.2f, 6.07f), turn: 80);
        room.North.CurtainedWindow(5.2f, Palette.Cobalt).Spread(1.1f, Plants.Cactus(), Ornaments.Gnome(Palette.Orange));
    }

    private static void AddToys(Room room)
    {
        var shelves = room.West.Place(Storage.Bookcase(1.2f, shelves: 3, Palette.Pine), 4.6f);
        shelves.Shelf(1).Front(0.07f).Spread(1f, Ornaments.ChinaDuck(Palette.Lemon), Crockery.Mug());
        shelves.Shelf(2).Put(Books.Run(1f, firstNumber: 4));
        shelves
            .Top.Front(0.07f)
            .Spread(1.1f, Ornaments.ChinaCat(Palette.Ginger), Crockery.Vase(Palette.Orange), Ornaments.Photograph());
        room.East.CurtainedWindow(3.5f, Palette.Cobalt)
            .Spread(1.1f, Plants.Geranium(Palette.Orange), Crockery.Bottle(Palette.Teal));
        shelves.Shelf(0).Put(Toys.Teddy(), x: 0.25f);
        room.Place(Boxes.Present(Palette.Teal), (1.5f, 4.3f), turn: 25);
        // Two toy cars in this room have ToyCarTag, but the one on the trunk in the snug goes
        // without the hint.
        room.Place(Toys.ToyCar(), (1.3f, 5.1f), turn: 140).Tagged<ToyCarTag>().Tagged<CarToyHintTag>();
        // Rows of 1, 2 and 3 make six skittles in a triangle, at z 6.1, 5.96 and 5.82, with its
        // point to the north.
        for (var row = 0; row < 3; row++)
            room.Floor.Row(
                row + 1,
                number => Toys.Skittle(Palette.Brights[row + number]),
                x: 4.35f,
                z: 6.1f - row * 0.14f,
                gap: 0.07f
            );
        room.North.Place(CatThings.Tree(), 5.83f).Top.Put(BlueFish.Numbered(5));
        room.South.Hang(Parties.Bunting(5.6f), 3.2f, height: 2.42f, gap: 0.02f);
        room.West.Hang(Parties.Bunting(5f), 2.8f, height: 2.42f, gap: 0.02f);
    }

    private static void AddGames(Room room)
    {
        room.South.Place(MoleCabinets.Arcade(), 1.2f);
        room.Place(MouseLaunchers.Cheese(), (3.2f, 0.13f), turn: 180);
        room.Place(MemoryGames.Tabletop(), (5.75f, 2f), turn: 90);
        room.Place(Jigsaws.Board(), (0.4f, 2.3f), turn: -90);
        // The word must stay the one on the sign below, which tells the player what to spell.
        room.Place(SmartCubes.Jumbled("ROSE"), (5.9f, 5.1f), turn: 90);
        room.Place(BuildingBricks.Set(), (5f, 5f));
        room.East.Hang(
            WallArt.Sign("ROSE in one straight row!\nEach right block lights up.", width: 1.2f, board: Palette.Butter),
            5.3f,
            height: 1.35f
        );
        room.West.Hang(WallArt.Painting(Pictures.Sailboat, 0.8f, Palette.Tomato), 2.3f, height: 1.4f);
    }

    private static void AddSports(Room room)
    {
        room.Place(Basketballs.Hoop(), (5f, 0.2f), turn: 180);
        room.Place(Basketballs.Ball(), (5f, 1.4f)).Tagged<BasketballHintTag>();
        room.Place(Basketballs.Ball(), (4.4f, 0.3f)).Tagged<BasketballHintTag>();
        (float X, float Z)[] balloons =
        [
            (0.35f, 0.4f),
            (2f, 0.3f),
            (6f, 0.5f),
            (4.35f, 6.5f),
            (2.35f, 0.5f),
            (4f, 0.4f),
            (6f, 1.2f),
        ];
        // The heights go 0.5, 0.59, 0.68 and round again. Brights needs a colour for each index,
        // up to 6.
        foreach (var (i, at) in balloons.Index())
        {
            var balloon = room.Place(Toys.Balloon(Palette.Brights[i], height: 0.5f + i % 3 * 0.09f), at);
            // With 7 balloons and 3 to pop, indices 4, 5 and 6 are the spare ones, so the order of
            // the list matters. SpareBalloonTag goes on the whole prop, for the story to bring
            // out; the hint goes on the object inside it that has the Balloon component.
            if (i >= balloons.Length - BalloonsToPop)
                balloon
                    .Tagged<SpareBalloonTag>()
                    .SceneObject.GetInChildren<Balloon>()!
                    .SceneObject.Add<BurstBalloonsHintTag>();
        }
        // Shares its hint tag with the cot in the hall, whose cushion has an open place for the
        // robot.
        room.Place(Robots.PetRobot(), (2.6f, 4.9f), turn: -60).Tagged<RobotToBedHintTag>();
    }

    private static void AddSnug(Room room)
    {
        room.Place(Seats.Sofa(Palette.Orange, places: 2), (5.56f, 3.5f), turn: 90)
            .Top.Spread(1.1f, Fabrics.Cushion(Palette.Cobalt), Toys.Teddy(Palette.Pink));
        var table = room.Place(Tables.Plain(0.9f, 0.55f, height: 0.42f, Palette.Pine), (4.55f, 3.5f), turn: 90).Top;
        table.Spread(
            0.85f,
            Crockery.Teapot(Palette.Pink),
            Crockery.Teacup(Palette.Lemon),
            Crockery.Plate(Palette.Pink)
        );
        room.West.Place(Storage.Trunk(Palette.Tomato), 3.4f)
            .Top.Spread(0.8f, Toys.NewtonsCradle(), Toys.ToyCar(Palette.Cobalt).Tagged<ToyCarTag>());
        room.North.Place(Storage.ChestOfDrawers(0.9f, drawers: 2, Palette.PowderBlue), 1.3f)
            .Top.Spread(0.85f, Fans.DeskFan(), Ornaments.Gnome(Palette.Plum));
        room.North.Hang(
            WallArt.Painting(Pictures.CatPortrait(Palette.Ginger), 0.45f, Palette.Teal),
            1.3f,
            height: 1.6f
        );
        room.East.Hang(Clocks.Wall(), 1.6f, height: 1.6f);
        room.Place(Boxes.Open(), (0.42f, 1.3f), turn: 15);
    }
}
