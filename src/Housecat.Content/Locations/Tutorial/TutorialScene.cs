/*
 * Builds the tutorial level as a chain of six rooms, from the Nursery to the Bedroom. Build drives
 * it all: NextRoom adds a room to the north with a gate in the doorway, and a Furnish method then
 * hangs its lesson screen and sets out props, hint tags and trigger zones. Two fields carry state
 * between the calls: _room is the room in hand, and the length of _screens numbers the next gate.
 * The order of calls therefore fixes the gate and screen numbers, and TutorialStory, which uses
 * the same numbers, zones and tags, has to agree with it.
 */
using Housecat.Content.Clips;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Televisions;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.AnimatedImages;

namespace Housecat.Content.Locations.Tutorial;

/// <summary>
/// The tutorial: a row of playrooms going north, each with a screen on its far wall and a gate beside that.
/// </summary>
public sealed class TutorialScene
{
    // Metres.
    private const float Width = 4.2f;
    /// <summary>
    /// For the rooms that NextRoom adds; the Nursery is 3 deep instead.
    /// </summary>
    private const float Depth = 3.6f;
    private const float GateAt = 1f;
    private const float ScreenAt = 2.57f;

    private readonly Building _building = new("Kitten school", Daylight.Homely()) { FarDetail = 0.03f };
    /// <summary>
    /// In the order of the rooms, so that the index is the lesson number: 0 for the Nursery, 1 for
    /// the Climbing room, up to 5 for the Bedroom.
    /// </summary>
    private readonly List<AvifPlayer> _screens = [];
    /// <summary>
    /// The northernmost room so far. Teach hangs its screen here, whatever room a Furnish method
    /// was passed, so the two must be the same.
    /// </summary>
    private Room _room;

    private TutorialScene() => _room = _building.Room("Nursery", Width, 3f, RoomStyle.Bedroom);

    public static void Build(Scene scene)
    {
        var school = new TutorialScene();
        school.FurnishNursery();
        // NextRoom is an argument, so it runs first and _room is already the new room when Teach
        // is called. Furnish each room before adding another, or the next gate gets a number too
        // low.
        school.FurnishClimbingRoom(
            school.NextRoom<ClimbLessonGate>("Climbing room", Playroom(Palette.Mint, Palette.Mustard))
        );
        school.FurnishJumpingRoom(
            school.NextRoom<JumpLessonGate>("Jumping room", Playroom(Palette.Butter, Palette.Coral))
        );
        school.FurnishParlour(school.NextRoom<FiguresLessonGate>("Parlour", RoomStyle.Parlour));
        school.FurnishPantry(school.NextRoom<FishLessonGate>("Pantry", RoomStyle.Kitchen));
        school.FurnishBedroom(school.NextRoom<SleepLessonGate>("Bedroom", Playroom(Palette.Lavender, Palette.Plum)));

        // After the last lesson, because the controller gets a copy of the list as it stands now;
        // a screen hung later would be missing from it.
        scene.Spawn(school._building.Build()).Add(new TutorialVideoController { _videos = [.. school._screens] });
        _ = new Stage(scene, SceneType.TutorialScene, new TutorialSceneController(), start: new(2.1f, 0f, 0.4f));

        // Nobody can rate a game that they have not played yet.
        scene.Require<RateUSMobileController>().Enabled = false;
    }

    private static RoomStyle Playroom(Colour paper, Colour boards) =>
        new(Patterns.Planks(Palette.Honey), Patterns.Dots(paper, Palette.China, spacing: 0.3f))
        {
            Wainscot = Patterns.Boards(boards.Lighter(0.35f)),
        };

    /// <summary>
    /// Adds a room with its gate and makes it the room in hand. The gate's number is the count of
    /// screens hung so far: after the Nursery's there is one, so the gate to the Climbing room gets
    /// 1, and that room's own screen then lands at index 1. A room's gate and screen thus share a
    /// number, which TutorialStory.Opens relies on.
    /// </summary>
    private Room NextRoom<TGate>(string name, RoomStyle style)
        where TGate : TutorialGate, new()
    {
        var next = _room.Beside(Side.North, name, Width, Depth, style);
        _room.DoorwayTo(next, GateAt, SchoolThings.GateWidth);
        // _room is still the room to the south, and its own depth counts: the Nursery's gate
        // stands at 3 plus the wall, the later ones at 3.6 plus the wall.
        _room.Place(SchoolThings.Gate<TGate>(lesson: _screens.Count), (GateAt, _room.Depth + Wall.Thickness));
        next.HangFromCeiling(Lamps.Pendant(), (Width / 2, Depth / 2));
        next.View("entrance", from: (GateAt, 0.2f), towards: (2.6f, Depth));
        return _room = next;
    }

    /// <summary>
    /// Hangs a screen on the north wall of _room and files its player under the next free index.
    /// The screen must contain an AvifPlayer, or the list gets a null that still uses up a number.
    /// </summary>
    private void Teach(ScreenClip clip, string caption, float height = 0.3f) =>
        _screens.Add(
            _room
                .North.Hang(SchoolThings.Screen(clip, caption), ScreenAt, height)
                .SceneObject.GetInChildren<AvifPlayer>()!
        );

    private void FurnishNursery()
    {
        // Index 0. The story's awards enable screens 1 to 5, so this one waits for no errand.
        Teach(LessonClips.WalkLesson, "Tab answers\nyour watch");
        _room.Place(Fabrics.RoundRug(1.8f), (2.1f, 1.4f));
        _room.Place(CatThings.Yarn(), (2.35f, 2.15f));
        _room.Place(CatThings.ToyMouse(), (1.15f, 1.7f), turn: -40);
        // Away from walls and drawers, or a cat that jumps over it is trapped behind it.
        _room.Place(Boxes.Open(), (2.75f, 1.6f), turn: 15);
        _room.East.Hang(WallArt.Sign("Kitten\nSchool", width: 0.75f), 2.4f, height: 1.2f);
        _room.East.Place(Storage.ChestOfDrawers(), 1.55f).Top.Put(Lamps.Table(), x: 0.33f, z: -0.1f);
        _room.South.Place(Seats.Armchair(), 3.65f);
        _room.South.Hang(WallArt.Painting(Pictures.CatPortrait(Palette.Ginger)), 1.4f, height: 1.1f);
        _room.HangFromCeiling(Lamps.Pendant(), (Width / 2, 1.5f));
        _room.West.CurtainedWindow(1.4f, Palette.Berry).Put(Plants.Cactus());
    }

    private void FurnishClimbingRoom(Room room)
    {
        Teach(LessonClips.ClimbLesson, "Cats climb cloth,\nrope and shelves");
        // Reaching this zone completes the side errand "Find the tower", which enables screen 1;
        // opening the gate does not.
        room.Zone(AreaZoneType.Hall);
        // Only the distance along the wall is given and the wall settles the rest, so the trigger
        // below reads the position back from the tower.
        var tower = room.East.Place(SchoolThings.Tower(), 2.3f, gap: 0f);
        tower.Point("Summit", Vector3.UnitY * SchoolThings.TowerHeight).SceneObject.Add<ClimbLessonHintTag>();
        // Not over the edge, where a cat that still hangs there has its head.
        room.Zone(
            AreaZoneType.TutorialClimbTrigger,
            tower.Transform.LocalPosition + Vector3.Up * (SchoolThings.TowerHeight + 0.45f),
            new(0.84f, 0.5f, 1.04f)
        );

        room.Place(Fabrics.Rug(2f, 1.4f, Palette.Mustard, Palette.Teal), (2.1f, 2f));
        room.Place(Plants.RubberPlant(), (3.7f, 0.55f));
        room.Place(Tables.Pedestal(), (0.35f, 2.7f)).Top.Put(Ornaments.ChinaCat());
        room.Place(CatThings.Yarn(Palette.Cobalt), (1.4f, 2.1f));
        room.South.Hang(WallArt.Painting(Pictures.Sailboat), 2.7f, height: 1.2f);
        room.West.CurtainedWindow(1.4f, Palette.Teal).Put(Plants.Geranium());
        room.West.Hang(WallArt.Sign("Up the curtain:\nface it, hold W", width: 0.7f), 2.95f, height: 0.95f);
    }

    private void FurnishJumpingRoom(Room room)
    {
        Teach(LessonClips.JumpLesson, "On the pouffe,\nthen the table");
        // Low, wide and against the wall: whoever jumps at it, lands on it, and nobody runs under it or falls down
        // behind.
        const float Height = SchoolThings.JumpTableHeight;
        // Turned a quarter, so the table's own x runs along the room's z: teapot and teacup, at
        // -0.75 and 0.75, lie 1.5 m apart from north to south, and the trigger is longest in z for
        // the same reason.
        var table = room.Place(SchoolThings.JumpTable(), (3.64f, 2.1f), turn: -90);
        table.Top.Put(Crockery.Teapot(), x: -0.75f, z: 0.3f);
        table.Top.Put(Crockery.Teacup(), x: 0.75f, z: 0.3f);
        table.Point("Middle", Vector3.UnitY * Height).SceneObject.Add<JumpLessonHintTag>();
        room.Zone(AreaZoneType.TutorialJumpTrigger, new(3.64f, Height + 0.4f, 2.1f), new(1.1f, 0.5f, 1.9f));
        // The step up to the table, at the same z of 2.1 as its middle. At 0.9 wide it reaches x =
        // 3.13, close to the table's edge.
        room.Place(Seats.Pouffe(Palette.Berry, width: 0.9f), (2.68f, 2.1f));
        // Softens the corner behind the table, and leads up again.
        room.Place(Seats.Pouffe(Palette.Teal, width: 0.5f), (3.85f, 3.32f));

        room.Place(Fabrics.RoundRug(1.6f, first: Palette.Coral, second: Palette.Cream), (2, 1.7f));
        room.East.Hang(Clocks.Wall(), 2.2f, height: 1.7f);
        var bookcase = room.South.Place(Storage.Bookcase(), 3.3f);
        bookcase.Shelf(0).Put(Books.Run(0.75f, firstNumber: 4));
        bookcase.Shelf(1).Put(Books.Run(0.45f), x: -0.14f);
        bookcase.Shelf(2).Put(Books.Run(0.6f, firstNumber: 9), x: 0.08f);
        room.Place(Boxes.Present(gift: CatThings.ToyMouse()), (0.35f, 2.6f), turn: -20);
        room.West.CurtainedWindow(1.4f, Palette.Coral);
    }

    private void FurnishParlour(Room room)
    {
        Teach(LessonClips.SwipeLesson, "Get close, then\nclick to swipe", height: 0.55f);
        var table = room.Place(Tables.Coffee(), (2.4f, 1.7f));
        // As many as the errand "Clear the coffee table" asks for with Times(3); change both
        // together.
        Prop[] figurines = [Ornaments.ChinaCat(), Ornaments.ChinaDuck(), Ornaments.Gnome()];
        table.Top.Row(figurines.Length, index => figurines[index], gap: 0.16f).Tagged<FiguresLessonHintTag>();
        // The errand counts what leaves this zone, so the figurines have to stand inside it at the
        // start. Its height is taken from the table top and follows if the table changes.
        room.Zone(
            AreaZoneType.TutorialFiguresTrigger,
            new(2.4f, table.Top.Middle.Y + 0.15f, 1.7f),
            new(1.1f, 0.45f, 0.7f)
        );

        room.Place(Fabrics.Rug(), (2.3f, 1.7f));
        room.East.Place(Seats.Sofa(), 2f);
        room.East.Hang(WallArt.Painting(Pictures.Cottage, width: 0.9f), 2f, height: 1.3f);
        room.Place(Lamps.Floor(), (3.8f, 0.45f));
        room.Place(Tables.Pedestal(), (0.4f, 2.7f)).Top.Put(Crockery.VaseOfFlowers());
        room.West.CurtainedWindow(1.4f, Palette.Sage).Put(Plants.Fern());
    }

    private void FurnishPantry(Room room)
    {
        Teach(LessonClips.FishLesson, "Lift the lid, and\nwalk into the fish!");
        var top = room.Place(SchoolThings.ServingBoard(), (2.7f, 1.7f)).Top;
        var fish = top.Put(Fishes.Sardine().EasyToBite()).Tagged<FishLessonHintTag>();
        // However the lid is swiped off it, it stays where it lies.
        (fish.Rigidbody.Mass, fish.Rigidbody.ExcludedLayers) = (20, LayerMask.Of(GameLayers.Dynamic));
        // Put at the same default spot as the fish, so that it covers it. "Lose the lid" looks for
        // this tag leaving the zone below, while the fish's tag serves the hint of "Steal a
        // snack".
        top.Put(SchoolThings.Lid()).Tagged<LidLessonHintTag>();
        room.Zone(AreaZoneType.TutorialFishTrigger, new(2.7f, 0.2f, 1.7f), new(0.6f));

        var counter = room.East.Place(KitchenUnits.Counter(bays: 4), 2f);
        counter.Top.Stack(3, _ => Crockery.Plate(), x: -0.6f);
        // Behind the board as seen from the door, for whoever wonders where to throw the lid.
        room.Floor.Stack(3, level => Crockery.JamJar(level == 1 ? Palette.Orange : null), x: 3.2f, z: 2.6f);
        room.East.Hang(KitchenUnits.WallCupboard(bays: 3), 2f, height: 1.5f);
        room.Place(CatThings.Dish(), (0.4f, 2.7f));
        room.Place(Boxes.Crate(), (3, 0.4f), turn: -10);
        room.West.CurtainedWindow(1.4f, Palette.Tomato).Put(Crockery.Bottle());
    }

    private void FurnishBedroom(Room room)
    {
        // Behind the basket as seen from the door, and low: the cat has it before its eyes while it drops off.
        Teach(LessonClips.GetawayLesson, "Granny after you?\nJump at the shelves!", height: 0.12f);
        room.North.Hang(WallArt.Painting(LessonClips.SleepPoster, width: 1.2f), 1, height: 1.1f);
        // The way out of the tutorial: the bed leads to Granny's house. Its tag is the hint for
        // "Sleep it off", and the zone around it completes "Find the basket".
        room.Place(SchoolThings.Bed(leadsTo: SceneType.GrannyHouseScene), (1.8f, 1.9f)).Tagged<SleepLessonHintTag>();
        room.Zone(AreaZoneType.TutorialSleepTrigger, new(1.8f, 0.4f, 1.9f), new(1.4f));

        room.Place(Fabrics.RoundRug(1.5f, first: Palette.Plum, second: Palette.Cream), (1.8f, 1.8f));
        room.South.Place(Beds.Quilted(), 3.4f);
        room.East.Hang(WallArt.Painting(Pictures.Bouquet), 1.2f, height: 1.3f);
        room.East.Place(Storage.BedsideTable(), 2.9f).Top.Put(Lamps.Table());
        room.West.CurtainedWindow(1.4f, Palette.Navy);
    }
}
