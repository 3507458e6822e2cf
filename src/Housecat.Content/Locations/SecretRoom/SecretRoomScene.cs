/*
 * Builds the cats' club room and puts it into a scene. Build makes a building with one room, and
 * the four Add methods fill that room: the ways out, the lounge, the stores and the beams. They
 * share nothing but the Room that is handed to them, and each gives positions in metres within the
 * room or along one of its walls. Only when the room is furnished is the building built and
 * spawned, and a Stage then ties the scene to its controller.
 */
using Housecat.Content.Clips;
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Quests.Progress;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.SecretRoom;

/// <summary>The secret room: the cats' club under the rafters, from which every other place can be reached.</summary>
public static class SecretRoomScene
{
    // Metres.
    private const float Width = 5.4f;
    /// <summary>
    /// The room, the map, the beams and the views follow these sizes. Most furniture doesn't: its
    /// positions are plain numbers, such as 2.7 for half the width, and need going through by hand
    /// if the room is resized.
    /// </summary>
    private const float Depth = 4.6f;
    private const float Height = 2.2f;

    public static void Build(Scene scene)
    {
        var style = new RoomStyle(Patterns.Planks(Palette.Oak), Patterns.Bricks(Palette.Brick.Lighter(0.2f)))
        {
            Wainscot = Patterns.Boards(Palette.Teal.Darker(0.1f)),
            WainscotHeight = 0.55f,
            Ceiling = Patterns.Boards(Palette.Honey),
            Trim = Palette.Pine,
        };
        var building = new Building("Secret room", Daylight.Homely());
        var room = building.Room("Club room", Width, Depth, style, height: Height).Zone(AreaZoneType.SecretRoom);

        // Whatever belongs to the room is added before building.Build() below hands over the
        // result.
        AddWays(room);
        AddLounge(room);
        AddStores(room);
        AddRafters(room);
        room.View("map", from: (2.7f, 2.4f), towards: (2.7f, Depth))
            .View("south", from: (2.7f, 3.8f), towards: (2.7f, 0))
            .View("east", from: (0.9f, 2.6f), towards: (Width, 2.2f))
            .View("west", from: (4.4f, 2.6f), towards: (0, 2.2f));
        scene.Spawn(building.Build());
        // Nothing holds on to the stage here, so its constructor has to do all the work. The last
        // argument is a point on the floor near the middle, clear of the walls' furniture.
        _ = new Stage(scene, SceneType.SecretRoomScene, new SecretRoomSceneController(), room.Point(2.7f, 0, 2.5f));
    }

    /// <summary>
    /// The map leads to the places of the game, the two cat holes to the house and the wardrobe,
    /// and the two posts out of the game's scenes: one to the main menu, the other by way of
    /// erasing the progress.
    /// </summary>
    private static void AddWays(Room room)
    {
        // The map stands 0.1 m above the floor, 3 cm off the north wall. It is 1.1 m high, so its
        // chart ends at 1.2 m, under the sign that hangs at 1.48 m.
        room.Place(TownMap.Make(), new Vector3(2.7f, 0.1f, Depth - 0.03f));
        room.North.Hang(
            WallArt.Sign("The Secret Society of Cats", 1.5f, aspect: 6, Palette.Butter, Palette.Plum),
            2.7f,
            height: 1.48f
        );
        room.West.Place(CatHoles.Open(SceneType.GrannyHouseScene, "House", Palette.Tomato), 3.2f, gap: 0);
        room.East.Place(CatHoles.Open(SceneType.WardrobeScene, "Museum", Palette.Teal), 3.2f, gap: 0);
        room.North.Place(
            HoldPosts.Make(
                "Main menu",
                Palette.Cobalt,
                Glyphs.Back,
                new TransitionButton { _transitToScene = SceneType.MainMenu }
            ),
            4.45f
        );
        room.South.Place(
            HoldPosts.Make("Erase all progress\nand quit", Palette.Tomato, Glyphs.Bin, new ClearProgressButton()),
            0.45f
        );
        // Hangs at the same 0.45 m along the wall as the erasing post, so the two must be moved
        // together.
        room.South.Hang(
            WallArt.Sign("Careful!\nThere is no way back.", 0.62f, ink: Palette.Tomato, board: Palette.Lemon),
            0.45f,
            height: 1.25f
        );
    }

    private static void AddLounge(Room room)
    {
        room.Place(Fabrics.RoundRug(2.6f, first: Palette.Plum, second: Palette.Butter), (2.7f, 2.3f));
        // The index gives each cushion its own colour and turn: 0, 35 and 70 degrees.
        foreach (var (i, (x, z)) in new[] { (2.1f, 1.5f), (2.8f, 1.7f), (3.5f, 1.45f) }.Index())
            room.Place(Fabrics.Cushion(Palette.Brights[i]), (x, z), turn: i * 35);
        room.Place(CatThings.Yarn(Palette.Berry), (1.7f, 2.9f));
        room.Place(CatThings.ToyMouse(), (3.7f, 3.1f), turn: 50);
        room.East.Place(CatThings.Tree(Palette.Lavender), 1.3f);
        room.West.Place(CatThings.Basket(Palette.Mustard), 1.9f);
        room.South.Place(Lamps.Floor(), 4.15f);
        // The tag goes on the plug and not on the outlet that holds it.
        room.South.Place(ElectricPlugs.Outlet(Plugs.MainsPlug().Tagged<SecretRoomPlugTag>()), 3.5f, gap: 0);
        room.South.Place(Boxes.Carton(0.9f, 0.16f, 0.5f), 2.7f).Top.Put(Televisions.RateUs(Channels.Hats));

        // The paintings hang at 1.8 m, 2.4 m, 3 m and so on. With 0.4 m for each, 0.2 m of wall
        // stays free between two neighbours.
        foreach (var (i, member) in Portraits.Paintings().Index())
            room.South.Hang(WallArt.Painting(member, 0.4f, Palette.Brass), 1.8f + i * 0.6f, height: 1.45f);
        room.West.Hang(WallArt.Sign("Rule 1: naps\nRule 2: no dogs", 0.8f), 1.9f, height: 1.1f);
        room.East.Hang(Clocks.Wall(), 3.2f, height: 1.5f);
    }

    /// <summary>What the members have carried off, stacked so that the crates are a stair to the shelf.</summary>
    private static void AddStores(Room room)
    {
        // The steps of the stair are 0.4 m for this crate, 0.8 m for the carton in the corner and
        // 1.25 m for the shelf, so none is higher than 0.45 m. A change to one of these heights
        // changes the climb.
        room.North.Place(Boxes.Crate(0.4f), 1.15f).Top.Put(Fishes.Sardine(), turn: 30);
        room.North.Place(Boxes.Carton(0.7f, 0.8f, 0.5f), 0.45f).Top.Spread(0.5f, Ornaments.Gnome(), Crockery.Teapot());
        room.West.Hang(Storage.WallShelf(1.4f), 3.5f, height: 1.25f)
            .Top.Spread(
                1.2f,
                Ornaments.ChinaDuck(),
                Crockery.Vase(Palette.Mint),
                Fabrics.Slipper(),
                Lamps.Candlestick()
            );
        room.Place(CatThings.ScratchingPost(), (5.05f, 4.25f));
        room.South.Place(Boxes.Open(), 4.85f);
        room.South.Place(CatThings.Dish(), 1.35f, gap: 0.1f);
    }

    /// <summary>Beams, with a string of lamps and pennants slung under each.</summary>
    private static void AddRafters(Room room)
    {
        // Being odd, the number puts a lamp at both ends of the string: nine lamps with eight
        // pennants between them.
        const int Hangings = 17;

        // The beam's top lies at height 0, where the model is hung from the ceiling, so everything
        // else in it has a negative height.
        var rafter = new Model().Add(Box(Width, 0.14f, 0.14f).At(y: -0.14f), Palette.Walnut).Floating();
        // Points along the string, from -2.6 m to 2.6 m. The sine is 0 at the points 0, 8 and 16,
        // where the string is held just below the beam, and at its largest at 4 and 12, where it
        // sags to -0.37 m. That makes two equal swags.
        var slung = Enumerable
            .Range(0, Hangings)
            .Select(i => new Vector3(
                (i / (Hangings - 1f) - 0.5f) * (Width - 0.2f),
                -0.15f - 0.22f * MathF.Abs(MathF.Sin(i * MathF.PI / 8)),
                0
            ))
            .ToArray();
        rafter.Add(Tube(slung, _ => 0.005f, steps: 1, sides: 4), Palette.Charcoal);
        foreach (var (i, at) in slung.Index())
        {
            // Even points carry lamps and odd ones pennants. Halving the odd numbers 1, 3, 5
            // counts the pennants 0, 1, 2.
            if (i % 2 == 0)
                rafter.Add(Sphere(0.032f, sides: 8).At(at - Vector3.Up * 0.03f), Palette.Lemon.Lighter().Glowing());
            else
                rafter.AddPennant(at, i / 2);
        }
        // One model serves all three beams, so a change to it shows on each.
        foreach (var z in new[] { 0.7f, 2.3f, 4.3f })
            room.HangFromCeiling(Prop.Named("Rafter").Looks(rafter).Fixed(), (Width / 2, z));
    }
}
