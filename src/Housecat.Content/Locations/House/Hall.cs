/*
 * Furnishes the ground-floor hall, from which the stairs climb to the landing and a locked cat
 * hole leads to the garage. Furnish marks a zone over the floor, then leaves the parts of the hall
 * to its helpers; the landing is needed for the height of the stairs and the well above them, the
 * key for the lock. The stair constants shape the flight, its well and its zone alike. Start and
 * StartYaw go to the stage when the scene is built.
 */
using Housecat.Content.Hud;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Locations.House;

/// <summary>The front door, the stairs, and the cat's corner beside them.</summary>
internal static class Hall
{
    /// <summary>By the cot.</summary>
    public static readonly Vector3 Start = new(1.2f, 0, 6.3f);

    /// <summary>Towards the sign to the kitchen, beside the front door.</summary>
    public const float StartYaw = 158;

    // Metres.
    public const float StairWidth = 1.1f;
    /// <summary>
    /// Counted along the hall from the front door's wall; head less foot gives a run of 3.8.
    /// </summary>
    public const float StairFoot = 2.8f;
    public const float StairHead = 6.6f;

    public static void Furnish(Room room, Room landing, Prop garageKey)
    {
        // From -0.05 to 0.45 in height, so it covers the whole floor but little above it.
        room.Zone(AreaZoneType.Hall, new(room.Width / 2, 0.2f, room.Depth / 2), new(room.Width, 0.5f, room.Depth));
        AddStairs(room, landing);
        AddEntrance(room);
        AddCatCorner(room);
        AddWayToGarage(room, garageKey);
        AddRewards(room);

        room.Place(Fabrics.Rug(3.6f, 1.3f, Palette.Berry, Palette.Mustard), (1.25f, 3.6f), turn: 90);
        room.HangFromCeiling(Lamps.Pendant(0.4f), (1.3f, 1.6f));
        room.HangFromCeiling(Lamps.Pendant(0.4f), (1.3f, 5.6f));
        room.View("from the cot", from: (1.2f, 6.3f), towards: (1.6f, 0))
            .View("from the door", from: (1.3f, 0.5f), towards: (1.9f, 6));
    }

    private static void AddStairs(Room room, Room landing)
    {
        // The middle comes to 3.6 - 0.55 = 3.05, against the east wall. The rise is the height of
        // the landing's corner, so it follows the storey's height and takes the hall's own floor
        // to be at 0.
        var (middle, rise, run) = (room.Width - StairWidth / 2, landing.Corner.Y, StairHead - StairFoot);
        room.Place(Stairs.Flight(StairWidth, rise, run, Palette.Berry, railSide: -1), (middle, StairFoot));
        // The same rectangle as the flight, x 2.5 to 3.6 and z 2.8 to 6.6. Were it smaller, the
        // landing's floor would close over the steps.
        room.StairwellTo(landing, new Rect(room.Width - StairWidth, StairFoot, StairWidth, run));
        // This lies 0.4 in front of the first step. A toy car in the hobby room carries the same
        // tag, so a search for it finds both.
        room.Spot("Foot of the stairs", new(middle, 0.2f, StairFoot - 0.4f)).Tagged<CarToyHintTag>();
        room.Spot("Refuge", new(middle, 0.6f, StairFoot + 0.8f)).With(new Refuge("all the way up the stairs"));
        room.Zone(AreaZoneType.Stairs, new(middle, rise / 2, StairFoot + run / 2), new(StairWidth, rise, run));
        room.East.Hang(WallArt.Painting(Pictures.CatPortrait(Palette.Silver), 0.35f), 3.3f, height: 1.5f);
        room.East.Hang(WallArt.Painting(Pictures.CatPortrait(Palette.Charcoal), 0.35f), 4.05f, height: 2f);
        room.Place(KitchenUnits.CupboardDoor(), new Vector3(room.Width - StairWidth, 0.03f, 5.85f), turn: 90);
        room.East.Hang(WallMirrors.Oval(), 2.45f, height: 1.45f);
    }

    private static void AddEntrance(Room room)
    {
        var table = room.West.Place(Tables.Plain(1.2f, 0.42f, wood: Palette.Walnut), 1.55f);
        table.Top.Spread(
            1.15f,
            Crockery.VaseOfFlowers(),
            Ornaments.Photograph(),
            Ornaments.ChinaDuck(),
            Lamps.Candlestick()
        );
        room.Place(Seats.Stool(paint: Palette.Mustard), (0.3f, 2.4f));
        room.West.Hang(
            WallArt.Sign("A cuddle? Stand right at\nGranny's toes, and\ngaze at her face", width: 1),
            1.55f,
            height: 1.55f
        );
        room.Place(Entrances.FrontDoor(), (1.5f, 0.035f), turn: 180);
        room.Place(Seats.Stool(), (1.8f, 0.32f));
        room.Place(Fabrics.Rug(1.1f, 0.7f, Palette.Forest, Palette.Cardboard), (1.5f, 0.55f));
        room.Place(Storage.CoatStand(), (0.45f, 0.4f), turn: 215);
        room.Place(Fabrics.Slipper(), (2.35f, 0.3f), turn: 170);
        room.Place(Fabrics.Slipper(), (2.52f, 0.33f), turn: 195);
        // Ahead of whoever comes down the hall. On the way there it would point at the living room.
        room.South.Hang(WallArt.Painting(Pictures.WaySign("Kitchen"), 0.9f, Palette.Oak), 2.54f, height: 1.35f);
        room.South.Place(Clocks.Longcase(), 3.3f);
        room.Place(BlueFish.Numbered(1), (0.2f, 1.5f), turn: 80);
    }

    private static void AddCatCorner(Room room)
    {
        var cot = CatThings.Cot().SleepCushion(wakesIn: SceneType.GrannyHouseScene);
        // The robot's place is on the cushion's touch panel, not on the cot as a whole. The cot
        // must have such a panel beneath it: without one this throws.
        new Prop(cot.SceneObject.GetInChildren<TouchPanel>()!.SceneObject)
            .Holder("On the cushion", Vector3.Up * 0.02f)
            .With(new OpenPlace<PetRobotTag> { _radius = 0.32f });
        // The SleepingCot zone below repeats this spot, 0.6 and 7.35, so move the two together.
        // The arrow is made from the cot itself and needs no position of its own.
        room.Place(cot, (0.6f, 7.35f))
            .Tagged<RobotToBedHintTag>()
            .With(new CatBedHintTag { closeArrow = HintArrows.Over(cot, Vector3.Up * 0.25f) });
        room.Place(CatThings.LitterTray(), (3.2f, 7.55f), turn: 90)
            .Top.Put(CatThings.Poop())
            .Tagged<CatPoopTag>()
            .Tagged<PoopHintTag>();
        room.Spot("Beside the cot", new(1.3f, 0.1f, 6.9f)).Tagged<PillowHintTag>();
        // Below its rails, so that only what lies in it is there.
        room.Zone(AreaZoneType.SleepingCot, new(0.6f, 0.12f, 7.35f), new(0.7f, 0.2f, 0.66f));
        room.Place(CatThings.Yarn(), (0.7f, 5.7f));
        room.Place(CatThings.ToyMouse(), (1.3f, 5.3f), turn: 50);

        var chest = room.West.Place(Storage.ChestOfDrawers(drawers: 3, wood: Palette.Oak), 5.2f);
        chest.Top.Front(0.12f).Spread(0.85f, Lamps.Table(), Ornaments.Gnome(), Crockery.Vase(Palette.Teal));
        room.West.Place(Boxes.Carton(), 6.05f).Top.Put(Boxes.Parcel(), turn: 15);
        room.West.Hang(Clocks.Wall(), 5.2f, height: 1.8f);
        room.North.Place(HoldPosts.Nap("Nap while\nshe tidies"), 1.26f, gap: 0);
        room.West.Hang(WallArt.Sign("Nothing left\nto break? F5\ntidies up!", width: 0.8f), 7.1f, height: 1.3f);
        room.North.Window(0.8f, width: 1).Spread(0.9f, Plants.Cactus(), Ornaments.ChinaCat());
    }

    private static void AddWayToGarage(Room room, Prop key)
    {
        // The lock is made for this very key, which the dormer hides in the cubby behind the big
        // watch. Lock and key both carry GarageHintTag.
        var way = CatHoles.Locked(SceneType.GrannyGarageScene, "Garage", key, Palette.SafetyYellow);
        CatHoles.LockOf(way).Tagged<GarageLockTag>().Tagged<GarageHintTag>();
        room.North.Place(way, 2.05f, gap: 0);
    }

    /// <summary>
    /// Behind the stairs: they burst before anybody could read a word of what they are, so they do it unseen.
    /// </summary>
    private static void AddRewards(Room room)
    {
        // The three boxes stand beyond z 6.6, where the stairs end. Each has a different tag, by
        // which its prize can be told from the others.
        room.Place(RewardBoxes.Holding<PaidBoxStuffBananaTag>(FootTraps.BananaPeel(), "banana"), (3.25f, 6.8f));
        room.Place(RewardBoxes.Holding<PaidBoxStuffShockerTag>(Shockers.Shocker(), "shocker"), (2.3f, 7.1f));
        var bat = Bats.Bat();
        room.Place(RewardBoxes.Holding<PaidBoxStuffBaseballTag>(bat, "baseball"), (2.75f, 6.85f));
        // A local pose counts from the parent, so it is set after the box has taken the bat. It
        // turns the bat a quarter about x.
        bat.Transform.SetLocalPose(new(0, 0.04f, -0.22f), Quaternion.Euler(90, 0, 0));
    }
}
