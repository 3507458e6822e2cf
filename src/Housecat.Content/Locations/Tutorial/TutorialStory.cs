/*
 * Writes the tutorial's story: two phases of errands that lead the cat through the rooms of
 * TutorialScene, and three side errands. Most lessons end in a reward that opens the gate to the
 * next room. Write puts the whole together, Lesson adds text, hint and pay to an errand, and Opens
 * and OpensGate add the way on. Gates, screens, zones and hints are reached by number, type and
 * tag alone, so the lesson numbers must match the order in which TutorialScene adds its rooms.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Extensions;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Tutorial;

/// <summary>Five lessons, behind gates that open in turn. No phase has more than the watch can show in order.</summary>
public static class TutorialStory
{
    private const int Experience = 20;
    private const int Money = 5;

    /// <summary>For a lesson in two steps.</summary>
    private const int LongExperience = 30;

    public static Story Write()
    {
        var story = new Story(SceneType.TutorialScene);
        // Gates 1, 2 and 3 open in this phase, each before the errand that needs the room behind
        // it. "Enrol" asks only for the level to start, so gate 1 opens without any deed; it uses
        // OpensGate instead of Opens and leaves screen 1 to the side errand "Find the tower". The
        // last errand wants three departures from the zone, one for each figurine in the Parlour.
        story.Phase(
            "Kitten school",
            CatPersona.FluffyTamsel,
            "Psst! Tamsel here. You move in with Granny tomorrow, so today you learn to be a proper nuisance. Follow the screens!",
            // Its screen stays dark until the cat comes in: the first one teaches how to walk there.
            new Errand("Enrol", new TaskLevelStart()).OpensGate<ClimbLessonGate>(story, lesson: 1),
            new Errand("Climb the tower", Reaching(AreaZoneType.TutorialClimbTrigger))
                .Lesson<ClimbLessonHintTag>(
                    TaskIcons.Climb,
                    "The teal block with the paw prints. Keep walking into it!"
                )
                .Opens<JumpLessonGate>(story, lesson: 2),
            new Errand("Jump on the table", Reaching(AreaZoneType.TutorialJumpTrigger))
                .Lesson<JumpLessonHintTag>(TaskIcons.Paw, "Space jumps. First the red pouffe, then the table.")
                .Opens<FiguresLessonGate>(story, lesson: 3),
            new Errand("Clear the coffee table", Leaving<FiguresLessonHintTag>(AreaZoneType.TutorialFiguresTrigger))
                .Lesson<FiguresLessonHintTag>(
                    TaskIcons.Vase,
                    "Next room! Hop up, get close, and click: all three figurines must go."
                )
                .Times(3)
        );
        // Clearing the table opens no gate itself: gate 4 belongs to the first errand here, which
        // again asks only for a start. Eating the fish opens gate 5, the last, so falling asleep
        // records the milestone instead.
        story.Phase(
            "Supper and bed",
            CatPersona.SweetyOrmily,
            "What a lovely crash! Ormily here. Mischief is hungry work, so I have left the pantry open for you.",
            new Errand("Go in to supper", new TaskLevelStart()).Opens<FishLessonGate>(story, lesson: 4),
            new Errand("Steal a snack", new TaskFoodEdible { _typeCheck = TypeCheck.Type, _edible = FoodType.Fish })
                .Lesson<FishLessonHintTag>(
                    TaskIcons.Fish,
                    "E takes the lid, F throws it. Then look down, and walk into the fish."
                )
                .Pays(LongExperience, Money)
                .Opens<SleepLessonGate>(story, lesson: 5),
            new Errand("Sleep it off", new TaskFallAsleep())
                .Lesson<SleepLessonHintTag>(
                    TaskIcons.Bed,
                    "Go up to the round cushion, look at it, and hold E till you sleep."
                )
                .Pays(LongExperience, Money)
                .Then(new AwardSaveMilestone { _milestoneType = MilestoneType.TutorialEnded })
        );
        return story.Side(
            // Steps that are passed without a word pay nothing: the player would wonder what for.
            new Errand("Find the tower", Reaching(AreaZoneType.Hall)).Then(new AwardEnableScreen { _screenIndex = 1 }),
            new Errand("Lose the lid", Leaving<LidLessonHintTag>(AreaZoneType.TutorialFishTrigger)),
            new Errand("Find the basket", Reaching(AreaZoneType.TutorialSleepTrigger))
        );
    }

    /// <summary>
    /// THint is the tag of the thing to point out, which TutorialScene must have put on a prop or
    /// point. Errands with another pay than the usual state it after this call.
    /// </summary>
    private static Errand Lesson<THint>(this Errand errand, Sprite icon, string description)
        where THint : Component, ITag => errand.Shown(icon, description).Hint<THint>().Pays(Experience, Money);

    /// <summary>
    /// For a gate whose screen comes on at the same moment. Lesson 2, for example, takes away wall
    /// 2 and enables screen 2, the one in the Jumping room behind it. The story is passed on
    /// because OpensGate makes a scene point on it, named after the number.
    /// </summary>
    private static Errand Opens<TGate>(this Errand errand, Story story, int lesson)
        where TGate : TutorialGate =>
        errand.OpensGate<TGate>(story, lesson).Then(new AwardEnableScreen { _screenIndex = lesson });

    /// <summary>The award opens the gate now; the scene point opens it again for a player who comes back.</summary>
    private static Errand OpensGate<TGate>(this Errand errand, Story story, int lesson)
        where TGate : TutorialGate =>
        errand
            .Then(new AwardDisableWall { _wallIndex = lesson })
            .Sets(story.Point($"Tutorial gate {lesson}", Opening<TGate>()), atOnce: false);
}
