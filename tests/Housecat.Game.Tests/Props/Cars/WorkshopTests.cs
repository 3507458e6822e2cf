using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Mechanic.Tablet;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Saws;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.ScenePoints.Cars;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Cars;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Game.Sound;
using Housecat.Game.Tests.Interaction;

namespace Housecat.Game.Tests.Props;

public sealed class WorkshopTests
{
    [Fact]
    public void The_pass_opens_the_shaft()
    {
        using var game = new CatGame(scene => scene.Put(Workshop.Shaft(), 0f, 0f, 2f));
        var shaft = game.Scene.Require<ShaftDoor>();
        game.Player.StandBy(shaft._key).Interact().StandAt(new(0.4f, 0f, 1.4f)).Interact(shaft.Lock).Wait(1.5f);
        game.Player.WalkAlong(new Vector3(0f, 0f, 1.5f), new Vector3(0f, 0f, 2.5f));
    }

    [Fact]
    public void The_gas_bursts_the_jar_past_half_way_and_goes_out_when_turned_back()
    {
        using var game = new CatGame(scene => scene.Put(Workshop.GasCylinder(), 0f, 0f, 0.8f));
        var gas = game.Scene.Require<GasCylinderLogic>();
        Turn(1);
        Assert.True(gas._fireFX.IsPlaying && !gas._gasBreakable.IsBreaked);
        Turn(2);
        Assert.True(gas._gasBreakable.IsBreaked);
        Turn(3);
        Assert.False(gas._fireFX.IsPlaying || gas._gasBreakable.IsBreaked);

        void Turn(int taps)
        {
            for (var tap = 0; tap < taps; tap++)
                game.Player.Interact(gas._reelController).Wait(0.6f);
        }
    }

    [Theory]
    [InlineData(0.05f, -0.25f)]
    [InlineData(0.45f, -0.5f)]
    public void A_second_swipe_scrolls_on_from_the_nearest_page(float after, float offset)
    {
        using var game = new FixtureGame(scene => scene.Put(Workshop.Tablet(), 0f, 0f, 0f));
        var tablet = game.Scene.Require<TabletLogic>();
        tablet.ScrollNextPage(0f);
        game.RunSeconds(after);
        tablet.ScrollNextPage(0.2f);
        game.RunSeconds(1f);
        Assert.Equal(new Vector4(0.25f, 1f, offset, 0f), tablet._screenMat.GetVector("_BaseMap_ST"));
    }

    [Fact]
    public void A_squeeze_revs_the_screw_gun_and_the_circular_saw_runs_only_while_held()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(HandTools.ScrewGun(), -1f, 0.01f, 1f);
            scene.Put(HandTools.CircularSaw(), 1f, 0.01f, 1f);
        });
        var (gun, saw) = (game.Scene.Require<ScrewDriver>(), game.Scene.Require<CircularSawLogic>());
        game.Player.StandBy(gun)
            .Interact()
            .Holding(MouseButton.Right, () => game.RunUntil(() => gun.IsActivated, withinSeconds: 1));
        game.Player.Wait(0.5f).Drop();
        Assert.False(gun.IsActivated);

        var whine = game.Service<AudioEventSystem>().CircularSawLoop;
        game.Player.StandBy(saw).Interact().Wait(1f);
        Assert.True(game.Runtime.Audio.IsPlaying(whine));
        game.Player.Drop().Wait(2.5f);
        Assert.False(game.Runtime.Audio.IsPlaying(whine));
    }

    [Fact]
    public void A_thing_counts_when_painted_or_broken_but_not_for_both()
    {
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
        things[0].PaintAll();
        things[0].Get<Breakable>()!.Break();
        things[1].Get<Breakable>()!.Break();
        things[1].PaintAll();
        Assert.Equal(2, task.SubTaskCompletedCount);
    }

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
            new SceneObject("Task", quests.StoryTasksParent)
                .Add(new TaskCarDentFix { TaskName = "Dent" })
                .SceneObject.Add(new AwardChangeScenePointState { _scenePoint = point });
            return [quests];
        });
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
        Assert.Equal([version == "1.1.0", version != "1.1.0"], record.ActiveStatusQuestPhase);
    }
}
