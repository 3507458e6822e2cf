/*
 * Tells the gym's three chapters, from the warm-up to the fight that yields the car key, and adds
 * its side tasks. WorkOut is the way in and adds the phases in playing order; the key won in the
 * last is what DriveOff needs to start the car. Points set at once bring props out during play,
 * while those with atOnce: false put a finished result back after a load. Some amounts are shared
 * with the texts through constants, and others are written out twice.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Quests.ScenePoints.Gym;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.Quests.Tasks.Gym;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Garage;

// The gym, where the car's key is sewn into a dummy.
public static partial class GarageStory
{
    /// <summary>
    /// Used for both the task's goal and its text, so the two can't drift apart.
    /// </summary>
    private const int BallsToCatch = 6;

    private static void WorkOut(Story story)
    {
        WarmUp(story);
        PeakInTime(story);
        WinTheKey(story);
        // The kettlebells use the same kind of task as the dumbbells in WarmUp, and the tag is
        // what tells the two apart: WeightTag here, DumbBellTag there.
        story.Side(
            Aside("Step into the ring", Reaching(AreaZoneType.Ring)),
            Aside("Swing a kettlebell", new TaskLiftObject { _needToLiftTags = [typeof(WeightTag)] }).Times(3),
            Aside("Topple the champions", Breaking<GymTrophyTag>()).Times(2),
            BlueFish.Search(story, 10)
        );
    }

    /// <summary>
    /// Nothing is kept back for this phase, so the paid errands are its whole list. The treadmill's
    /// seconds come from GymHall.Run and follow any change there. "Five times" and "Eight good
    /// ones" are plain words, though, and have to be changed together with Times(5) and Times(8).
    /// </summary>
    private static void WarmUp(Story story) =>
        story.Phase(
            "Basic training",
            CatPersona.ScratchyBrenvia,
            "Intelligence says the car key is sewn inside the gym's dummy. With those paws you couldn't open a yoghurt. To the gym, recruit!",
            Paying(
                chapter: 11,
                new Errand("Go for a run", new TaskTreadmill())
                    .Shown(
                        TaskIcons.Stopwatch,
                        $"{GymHall.Run} seconds on the gym's treadmill. Nobody is even chasing you."
                    )
                    .Hint<TreadmillHintTag>(),
                new Errand("Pump some iron", new TaskLiftObject { _needToLiftTags = [typeof(DumbBellTag)] })
                    .Shown(TaskIcons.Dumbbell, "Dumbbells, by the gym's mirror. Five times up and down, mind!")
                    .Times(5)
                    .Hint<DumbBellTag>(),
                new Errand("Work the bag", new TaskHitPunchingBag())
                    .Shown(TaskIcons.Glove, "The gym's red punching bag. Eight good ones.")
                    .Times(8)
                    .Hint<BagHintTag>(),
                new Errand("Scale the wall", Reaching(AreaZoneType.GymWall))
                    .Shown(TaskIcons.Climb, "The gym has one for climbing. Right to the top!")
                    .Hint<SummitHintTag>()
            )
        );

    private static void PeakInTime(Story story)
    {
        // Made first so that the opening errand can set it. That errand sets it at once, which
        // brings out the shakes as the phase begins; had it been atOnce: false, "Drink your
        // protein" would have nothing to drink until a load.
        var served = story.Point("Shakes served", Showing<ProteinCocktailTag>());
        // "Order a shake" has no text or hint and stands outside Paying, so it is a step of the
        // story and not a job for the player. ProteinCocktailTag ties the chapter together: the
        // point shows what carries it, the task waits for it to be drunk, and the hint leads to
        // it.
        story.Phase(
            "A little pick-me-up",
            CatPersona.SweetyOrmily,
            "Brenvia does go on, dear. You look quite boiled! I've ordered you a nice salmon shake. Cool off, and then have a little game of ball.",
            [
                new Errand("Order a shake", new TaskLevelStart()).Sets(served),
                .. Paying(
                    chapter: 11,
                    new Errand("Cool off", new TaskChangeControllerState { _typeTag = typeof(FanTag) })
                        .Shown(TaskIcons.Snow, "There's a fan by the gym's treadmill, and it's doing nothing.")
                        .Hint<FanTag>(),
                    new Errand(
                        "Drink your protein",
                        new TaskDrinkable { _needToDrinkTags = [typeof(ProteinCocktailTag)] }
                    )
                        .Shown(TaskIcons.Bottle, "It's pink, and it stands before the gym's bar. Nose in!")
                        .Hint<ProteinCocktailTag>(),
                    new Errand("Sharpen your reflexes", new TaskReactionTrainer { _completeAmount = BallsToCatch })
                        .Shown(
                            TaskIcons.Ball,
                            $"At the gym's purple board, stand back and swipe {BallsToCatch} balls in one game."
                        )
                        .Hint<ReactionHintTag>()
                ),
            ]
        );
    }

    private static void WinTheKey(Story story)
    {
        // The player has just broken the record on the machine, so the point is left for later
        // loads.
        var strong = story.Point("Strong enough", new ScenePointPowerChecker());
        // Keeps the dummy beaten after a load. The car's key comes out of him, so without this a
        // returning player would find him whole again with the errand already done.
        var dummyBeaten = story.Point("Dummy beaten", new ScenePointTrainingDummy());
        // Times(2) asks for both gloves in the corner's zone, so one glove leaves the errand half
        // done. The gloves are also the one thing here that is held back, while the strength
        // machine and the dummy get no Revealing step.
        story.Phase(
            "Fight night",
            CatPersona.ScratchyBrenvia,
            "Look at those muscles! In the red corner: you. In the middle: a dog made of sacks. Get in there and knock the stuffing out of him.",
            [
                // A glove that lay in the corner already would not count.
                Revealing<BoxingGloveTag>(story, "Gloves out"),
                .. Paying(
                    chapter: 12,
                    new Errand("Break the record", new TaskPowerChecker())
                        .Shown(TaskIcons.Bang, "The gym's strength machine has never met a cat.")
                        .Hint<StrengthHintTag>()
                        .Sets(strong, atOnce: false),
                    new Errand("Glove up", Bringing<BoxingGloveTag>(AreaZoneType.BoxingGloves))
                        .Shown(TaskIcons.Glove, "Both boxing gloves belong in the red corner of the gym's ring.")
                        .Times(2)
                        .Hint<GlovesHintTag>(),
                    new Errand("Knock out the dummy", new TaskDestroyDummy())
                        .Shown(TaskIcons.Dog, "He's waiting in the gym's ring. Take him apart.")
                        .Hint<DummyHintTag>()
                        .Sets(dummyBeaten, atOnce: false)
                        .Cheers("A knockout! And there's the car key.")
                ),
            ]
        );
    }
}
