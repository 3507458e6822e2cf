using Housecat.Content.Interface.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Game.Interaction.Tags;
using Housecat.Game.Painting.Sponges;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Props;
using Housecat.Game.Quests.ScenePoints.Switching;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Common;
using Housecat.Game.Quests.Tasks.Gardening;
using Housecat.Game.Quests.Tasks.Outside;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Outside;

// Two trades with the neighbour, and the fire that the second leads to.
public static partial class OutsideStory
{
    /// <summary>The state of a switching point in which its things are gone for good.</summary>
    private const int UsedUp = 2;

    private static void MeetHarbeck(Story story, ScenePoint smallWheel)
    {
        var letter = story.Point("Letter dropped", HeldBack<MailTag>());
        var mailTraded = story.Point("Letter traded", new ScenePointHarbeckDoor { TradeID = 0 });
        var catnipTraded = story.Point("Catnip traded", new ScenePointHarbeckDoor { TradeID = 1 });
        var seeds = story.Point("Catnip seeds earned", Switching<CatnipSeedsTag>());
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
                    new Errand("Deliver the post", Bringing<MailTag>(AreaZoneType.HarbeckMailBox))
                        .Shown(TaskIcons.Cat, "Take the letter by the red pillar box to Harbeck's mat.")
                        .Hint<MailHintTag>()
                        .Then(new AwardOutsideDeliverHint { _isMail = true })
                        .Sets(letter, UsedUp, atOnce: false)
                        .Sets(mailTraded, atOnce: false)
                        .Sets(seeds, atOnce: false)
                ),
            ]
        );
        story.Phase(
            "Green paws",
            CatPersona.SweetyOrmily,
            "He paid you in catnip seeds? Oh, he wants you to grow them for him! Look down to shake them out, and look down to pour. Be gentle.",
            Paying(
                chapter: 11,
                new Errand("Grow catnip", new TaskPlantGrow { _types = [typeof(KotovnikTag)] })
                    .Shown(TaskIcons.Plant, "Shake Harbeck's seeds over a bed, then water it well.")
                    .Hint<CatnipHintTag>(),
                new Errand("Pick catnip", new TaskHarvest { _types = [typeof(KotovnikTag)] })
                    .Shown(TaskIcons.Vegetable, "Pull a purple bud off your catnip plant.")
                    .Hint<DirtTag>()
            )
        );
        PlayWithFire(story, catnipTraded, smallWheel);
    }

    // One phase, because nothing here can be done twice and each task frees what the next one needs.
    private static void PlayWithFire(Story story, ScenePoint catnipTraded, ScenePoint smallWheel)
    {
        const int BurntOut = 2;
        var lighter = story.Point("Lighter earned", Switching<FlipLighterTag>());
        var heap = story.Point("Heap lit", new ScenePointOutsideFireplace());
        story.Phase(
            "Playing with fire",
            CatPersona.ScratchyBrenvia,
            "The mechanic hid something under that rubbish heap. Harbeck has a lighter, and he'll do anything for catnip. You see where I'm going with this.",
            [
                new Errand("Harbeck gets a craving", new TaskLevelStart()).Sets(catnipTraded, state: 0),
                .. Paying(
                    chapter: 12,
                    new Errand("Trade the catnip", Bringing<KotovnikFruitTag>(AreaZoneType.HarbeckMailBox))
                        .Shown(TaskIcons.Heart, "Drop a bud of catnip on Harbeck's mat. The beds grow more.")
                        .Hint<HarbeckHintTag>()
                        .Then(new AwardOutsideDeliverHint())
                        .Sets(catnipTraded, atOnce: false)
                        .Sets(lighter, atOnce: false),
                    new Errand("Light the heap", new TaskFireplace())
                        .Shown(TaskIcons.Fire, "Squeeze Harbeck's lighter beside the rubbish heap.")
                        .Hint<HeapHintTag>()
                        .Sets(heap, atOnce: false),
                    new Errand("Put it out!", new TaskFireplace { IsStartFire = false })
                        .Shown(TaskIcons.Water, "Take the hose by the hydrant and squeeze it at the fire.")
                        .Hint<WaterTag>()
                        .Sets(heap, BurntOut, atOnce: false),
                    new Errand("Force the case", new TaskOpenStreetCase())
                        .Shown(TaskIcons.Scratch, "Claw the lid of the case in the ashes, and drag downwards.")
                        .Hint<CaseTag>()
                        .Sets(smallWheel)
                        .Sets(
                            story.Point(
                                "Small wheel out of its case",
                                new ScenePointObectPosition
                                {
                                    _objectTags = [typeof(LawnmoverWheelSmallTag)],
                                    findInludeInactive = true,
                                }
                            ),
                            atOnce: false
                        )
                        .Cheers("A wheel and a gear stick. Somebody has been hiding bits of the mower!")
                ),
            ]
        );
    }

    /// <summary>For things that stay as they were placed until state 1 shows them, or <see cref="UsedUp"/> hides them.</summary>
    private static ScenePointUpdateActiveStateObjectsOutside Switching<TTag>() =>
        new() { _objectTags = [typeof(TTag)] };

    /// <summary>The same, for things that are placed active and must not be found before their task.</summary>
    private static ScenePointUpdateActiveStateObjectsOutsideWithDelay HeldBack<TTag>() =>
        new() { _objectTags = [typeof(TTag)] };
}
