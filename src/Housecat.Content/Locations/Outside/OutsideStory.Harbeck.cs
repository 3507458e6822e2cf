/*
 * Writes the two trades with Harbeck and the bonfire that follows from them. MeetHarbeck writes
 * two phases that share their scene points: the post buys catnip seeds, and the grown catnip buys
 * the mower's small wheel. PlayWithFire then lends a lighter, has the heap lit and put out, and
 * ends with the oil can that MowTheLawn needs for the tank. Things are shown and removed by moving
 * points between states, with Switching and HeldBack choosing the kind of point by how the thing
 * was placed.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Garden;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Game.Quests.ScenePoints.Placing;
using Housecat.Game.Quests.ScenePoints.Switching;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Fires;
using Housecat.Game.Quests.Tasks.Garden;
using Housecat.Game.Quests.Tasks.Locks;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Outside;

// Two trades with the neighbour, and a bonfire.
public static partial class OutsideStory
{
    /// <summary>The state of a switching point in which its things are gone for good.</summary>
    private const int UsedUp = 2;

    /// <summary>
    /// The wheel's point comes from the caller because two chapters use it: the catnip trade sets
    /// it here, and MowTheLawn moves it to UsedUp once the wheel is on the mower. Both must be
    /// given the same point.
    /// </summary>
    private static void MeetHarbeck(Story story, ScenePoint smallWheel)
    {
        // The letter passes through two changes: it appears when the first phase starts, and goes
        // to UsedUp when it has been delivered, so that it cannot be handed in again.
        var letter = story.Point("Letter dropped", HeldBack<MailTag>());
        var mailTraded = story.Point("Letter traded", new ScenePointHarbeckDoor { TradeID = 0 });
        // Used as a lock on the second trade. It is set as soon as the first phase starts, put
        // back to 0 when the second one starts, and set again when a bud has been delivered.
        var catnipTraded = story.Point("Catnip traded", new ScenePointHarbeckDoor { TradeID = 1 });
        var seeds = story.Point("Catnip seeds earned", Switching<CatnipSeedsTag>());
        // No errand sets this one through Sets when the plant is grown; AwardKeepPlant is given
        // the point instead. The trade at the end puts it back to 0.
        var catnip = story.Point("Catnip grown", new ScenePointPlantGrown { _types = [typeof(KotovnikTag)] });
        // The opening errand stands outside Paying, as it only prepares the scene and asks nothing
        // of the player. Delivery changes three points together: the letter is used up, the trade
        // is marked as done and the seeds are shown. The seeds must come out here, because the
        // next phase starts by asking for them to be planted.
        story.Phase(
            "Special delivery",
            CatPersona.SkinnyHarbeck,
            "Harbeck here, next door. I know where the butcher's key went, but I never go out and I never give credit. Fetch my post, and we'll talk.",
            [
                // He takes no catnip before he has asked for it, or the task would never see it arrive.
                new Errand("The postman calls", new TaskLevelStart())
                    .Sets(letter)
                    .Sets(catnipTraded),
                .. Paying(
                    chapter: 11,
                    new Errand("Call on Harbeck", Reaching(AreaZoneType.HarbeckDoorArea))
                        .Shown(TaskIcons.Door, "His is the purple door, across the front garden.")
                        .Hint<HarbeckHintTag>(),
                    new Errand("Deliver the post", PuttingDown<MailTag>(AreaZoneType.HarbeckMailBox))
                        .Shown(TaskIcons.Cat, "The postman left it by the red pillar box. Harbeck's mat will do.")
                        .Hint<MailHintTag>()
                        .Then(new AwardOutsideDeliverHint { _isMail = true })
                        .Sets(letter, UsedUp, atOnce: false)
                        .Sets(mailTraded, atOnce: false)
                        .Sets(seeds, atOnce: false)
                ),
            ]
        );
        // Reopening the trade comes first in the list, since the last errand depends on it.
        // Growing, picking and trading then follow one plant: the first keeps it through its
        // point, the second takes the fruit, and the third clears the plant's point and sets the
        // small wheel's, which is the payment.
        story.Phase(
            "Green paws",
            CatPersona.SweetyOrmily,
            "He paid you in catnip seeds? Oh, he wants you to grow them for him! Look down to shake them out, and look down to pour. Be gentle.",
            [
                new Errand("Harbeck gets a craving", new TaskLevelStart()).Sets(catnipTraded, state: 0),
                .. Paying(
                    chapter: 11,
                    new Errand("Grow catnip", new TaskPlantGrow { _types = [typeof(KotovnikTag)] })
                        .Shown(TaskIcons.Plant, "The seeds on Harbeck's mat want a garden bed, and a drink.")
                        .Hint<CatnipHintTag>()
                        .Then(new AwardKeepPlant { _scenePoint = catnip }),
                    new Errand("Pick catnip", new TaskHarvest { _types = [typeof(KotovnikTag)] })
                        .Shown(TaskIcons.Catnip, "Your plant in the garden bed has purple buds. Pull!")
                        .Hint<DirtTag>(),
                    // He overlooks a bud that was on the mat before he asked, and would not pay for it.
                    new Errand(
                        "Trade the catnip",
                        Bringing<KotovnikFruitTag>(AreaZoneType.HarbeckMailBox, onlyOnEntry: true)
                    )
                        .Shown(TaskIcons.Heart, "One bud on Harbeck's mat, and he pays. The beds grow more.")
                        .Hint<HarbeckHintTag>()
                        .Then(new AwardOutsideDeliverHint())
                        .Sets(catnipTraded, atOnce: false)
                        .Sets(catnip, state: 0, atOnce: false)
                        .Sets(smallWheel, atOnce: false)
                ),
            ]
        );
    }

    // The heap burns only once, so the lighter is kept back until the fire is asked for.
    private static void PlayWithFire(Story story)
    {
        // The state of the heap's point once the fire has been put out. It has the same number as
        // UsedUp but belongs to another kind of point, so the two need not change together.
        const int BurntOut = 2;
        var lighter = story.Point("Lighter lent", HeldBack<FlipLighterTag>());
        // The lighter has two points, one that shows it and one that moves it. This one is made
        // second, so it is applied to a lighter that has already been shown.
        var lighterLeft = story.Point(
            "Lighter left by the heap",
            new ScenePointPhysicsTeleporter { _teleporterTags = [typeof(FlipLighterTag)] }
        );
        // One point covers the whole fire: lighting the heap sets it, and putting the fire out
        // moves it on to BurntOut.
        var heap = story.Point("Heap lit", new ScenePointOutsideFireplace());
        var can = story.Point("Oil can found", Switching<OilCanTag>());
        // The search includes inactive objects, because the can may still be hidden when it is
        // looked for and would then be missed.
        var canOut = story.Point(
            "Oil can out of its case",
            new ScenePointObectPosition { _objectTags = [typeof(OilCanTag)], findInludeInactive = true }
        );
        // The errands have to stay in this order, as the case is reached through the ashes. Both
        // fire errands use TaskFireplace, and IsStartFire = false turns the second into putting
        // the fire out. Forcing the case sets two points, one to show the can and one for its
        // place outside the case.
        story.Phase(
            "Playing with fire",
            CatPersona.ScratchyBrenvia,
            "A wheel? So that's where the mower went. The rest of it is under that rubbish heap. I've left a lighter on Harbeck's bench. You see where I'm going with this.",
            [
                new Errand("Borrow a lighter", new TaskLevelStart()).Sets(lighter),
                .. Paying(
                    chapter: 12,
                    new Errand("Light the heap", new TaskFireplace())
                        .Shown(TaskIcons.Fire, "It would burn beautifully. Harbeck's bench has a lighter: right-click!")
                        .Hint<HeapHintTag>()
                        .Sets(heap, atOnce: false)
                        .Sets(lighterLeft, atOnce: false),
                    new Errand("Put it out!", new TaskFireplace { IsStartFire = false })
                        .Shown(TaskIcons.Water, "The hydrant has a hose. Quickly!")
                        .Hint<WaterTag>()
                        .Sets(heap, BurntOut, atOnce: false),
                    new Errand("Force the case", new TaskOpenStreetCase())
                        .Shown(TaskIcons.Scratch, "In the ashes. Hook its lid with right-click, and look down to pull.")
                        .Hint<CaseTag>()
                        .Sets(can)
                        .Sets(canOut, atOnce: false)
                        .Cheers("A full can of fuel. Under a bonfire. Let's never speak of this.")
                ),
            ]
        );
    }

    /// <summary>
    /// For things that stay as they were placed until state 1 shows them, or <see cref="UsedUp"/> hides them.
    /// </summary>
    private static ScenePointUpdateActiveStateObjectsOutside Switching<TTag>() =>
        new() { _objectTags = [typeof(TTag)] };

    /// <summary>The same, for things that are placed active and must not be found before their task.</summary>
    private static ScenePointUpdateActiveStateObjectsOutsideWithDelay HeldBack<TTag>() =>
        new() { _objectTags = [typeof(TTag)] };
}
