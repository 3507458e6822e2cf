/*
 * Covers the workshop's powered tools, the task that counts painted or broken things, and the
 * migration of old garage saves. The first two tests play in a CatGame with a few props put in it.
 * The last one builds a quest container and a save record by hand, applies the migration to the
 * record and compares the record's lists.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Saws;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.ScenePoints.Cars;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Cars;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Props;

public sealed class WorkshopTests
{
    [Fact]
    public void A_squeeze_revs_the_screw_gun_and_the_circular_saw_runs_only_while_held()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Screwdrivers.ScrewGun(), -1f, 0.01f, 1f);
            scene.Put(Saws.CircularSaw(), 1f, 0.01f, 1f);
        });
        var (gun, saw) = (game.Scene.Require<ScrewDriver>(), game.Scene.Require<CircularSawLogic>());
        // Squeezing takes a moment to start the gun, so the button is held until it reports
        // activated. Half a second after the release it must be off again.
        game.Player.StandBy(gun)
            .Interact()
            .Holding(MouseButton.Right, () => game.RunUntil(() => gun.IsActivated, withinSeconds: 1));
        game.Player.Wait(0.5f).Drop();
        Assert.False(gun.IsActivated);

        var whine = game.Service<AudioEventSystem>().CircularSawLoop;
        // No button is pressed here: having the saw in hand is enough to make it whine. After the
        // drop the sound has 2.5 seconds to end.
        game.Player.StandBy(saw).Interact().Wait(1f);
        Assert.True(game.Runtime.Audio.IsPlaying(whine));
        game.Player.Drop().Wait(2.5f);
        Assert.False(game.Runtime.Audio.IsPlaying(whine));
    }

    [Fact]
    public void A_thing_counts_when_painted_or_broken_but_not_for_both()
    {
        // Three are needed but only two things exist, so the task stays open and a thing counted
        // twice would show as a 3.
        var task = new TaskPaintableProgressOrBreak { _executeTags = [typeof(CarDoorTag)], SubTaskCount = 3 };
        using var game = new CatGame(
            scene =>
            {
                for (var x = 1; x <= 2; x++)
                    scene.Put(
                        Prop.Named("Ornament")
                            .Looks(new Model().Add(Shapes.Box(0.1f, 0.1f, 0.1f), Palette.Cream).Unwrapped())
                            .Body(1f)
                            .Paintable(32)
                            .With(new PaintableProgressDetector { _progressThreshold = 0.5f })
                            .Tagged<CarDoorTag>()
                            .Breaks(2),
                        x,
                        0f,
                        1f
                    );
            },
            quests: () => [task.AsSideTask()]
        );
        var things = game.Scene.FindAll<PaintableProgressDetector>();
        // The first thing is painted and then broken, the second the other way round, so neither
        // order may add a second count.
        things[0].PaintAll();
        things[0].Get<Breakable>()!.Break();
        things[1].Get<Breakable>()!.Break();
        things[1].PaintAll();
        Assert.Equal(2, task.SubTaskCompletedCount);
    }

    /// <summary>
    /// Only a record of 1.1.0 whose point still stands at 0 loses its finished repair. A point at 1
    /// proves that the repair was counted, and a 1.2.0 record is left as it is.
    /// </summary>
    [Theory]
    [InlineData("1.1.0", 0, false)]
    [InlineData("1.1.0", 1, true)]
    [InlineData("1.2.0", 0, true)]
    public void An_old_record_reopens_a_repair_that_the_car_never_counted(string version, int counted, bool staysDone)
    {
        using var game = new FixtureGame(quests: () =>
        {
            var quests = QuestContainer.Create(SceneType.GrannyGarageScene, isStory: true);
            var point = new SceneObject("Dent counted", quests.ScenePointsParent).Add<ScenePointCarRepairProgression>();
            // The award is the one link between the task and the point that should have counted
            // it.
            new SceneObject("Task", quests.StoryTasksParent)
                .Add(new TaskCarDentFix { TaskName = "Dent" })
                .SceneObject.Add(new AwardChangeScenePointState { _scenePoint = point });
            return [quests];
        });
        // Names and states are parallel lists, matched by index. "Other" has no task in the
        // container and must come through unchanged.
        var record = new SaveObject
        {
            BuildVersion = version,
            NameQuestPhase = ["It's time to fix it", "Let's go!"],
            ActiveStatusQuestPhase = [false, true],
            NameStoryTasks = ["Other", "Dent"],
            CompleteStatusStoryTasks = [true, true],
            NameScenePoints = ["Dent counted"],
            StateIndexScenePoints = [counted],
        };
        GarageMigration.Apply(record, game.Service<QuestSystem>());
        Assert.Equal([true, staysDone], record.CompleteStatusStoryTasks);
        // The active phase moves from the second back to the first in both 1.1.0 cases, even where
        // the repair stays done.
        Assert.Equal([version == "1.1.0", version != "1.1.0"], record.ActiveStatusQuestPhase);
    }
}
