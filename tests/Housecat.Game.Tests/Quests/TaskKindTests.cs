/*
 * Puts tasks about touching, dropping, breaking, spraying and moving things through their counting
 * rules, and checks what awards do when a task ends. Each test passes its task to With, which
 * makes it a side task in a game furnished by Furnish. The test then raises touches and grabs on
 * surface markers, breaks props or moves them between the two fixed places, and reads the count
 * from the task. That task object is kept over reloads, while props are found by name whenever
 * they are needed.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.ScenePoints.Switching;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Breaking;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Game.Quests.Tasks.Touching;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Quests;

public sealed class TaskKindTests
{
    /// <summary>
    /// The zone object is spawned without a position of its own, so the origin is where props count
    /// as inside.
    /// </summary>
    private static readonly Vector3 Kitchen = Vector3.Zero;

    /// <summary>
    /// Props start along this line, nine units from the zone and outside it.
    /// </summary>
    private static readonly Vector3 Elsewhere = new(9f, 0f, 0f);

    [Theory]
    [InlineData(TypeCheck.List, "Cup Cup Vase Plate", 1)]
    [InlineData(TypeCheck.Type, "Plate Plate Vase", 2)]
    public void A_list_counts_each_target_once_and_a_kind_counts_every_time(TypeCheck check, string touched, int count)
    {
        // Both a tag list and a kind are set, and the check decides which is used. By list the
        // first Cup counts, while its repeat and the other props do not, giving 1. By kind both
        // touches of the Plate count, giving 2. The target of 9 keeps the task open throughout.
        var task = new TaskTouchObjectByTag
        {
            _typeCheck = check,
            _dynamicObjectTags = [typeof(CupTag)],
            _touchedObject = InteractionObject.Plate,
            SubTaskCount = 9,
        };
        using var game = With(task);

        foreach (var name in touched.Split(' '))
            Marker(game, name).RaiseTouch(Paw());

        Assert.Equal(count, task.SubTaskCompletedCount);
    }

    [Fact]
    public void Of_a_kind_that_is_dropped_every_fall_counts()
    {
        var task = new TaskDropOnFloor
        {
            _isTypeCheck = true,
            _interactionObject = InteractionObject.Cup,
            SubTaskCount = 9,
        };
        using var game = With(task);
        // The furnished scene has no floor, so a block marked as ground is added for the props to
        // fall on.
        CatGame
            .Block(game.Scene, Kitchen, new(4f, 0.2f, 4f))
            .Add(new SurfaceMarker { SurfaceType = SurfaceType.Ground });

        foreach (var name in new[] { "Cup", "Cup", "Plate" })
        {
            Move(game, name, Vector3.UnitY * 0.3f);
            game.RunSeconds(1f);
        }

        // Two falls of the cup must both count, and the lower bound leaves room for a bounce that
        // counts again.
        Assert.True(task.SubTaskCompletedCount >= 2);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Breaks_are_remembered_over_a_reload_unless_the_task_wants_them_in_one_visit(bool resets, int count)
    {
        var task = new TaskBreakSomething
        {
            _breakableNames = ["Plate", "Vase"],
            SubTaskCount = 2,
            ResetProgressOnReload = resets,
        };
        using var game = With(task);
        // The cup is not on the list, so only the plate counts and the task stands at 1 before the
        // reload.
        Marker(game, "Cup").Require<Breakable>().Break();
        Marker(game, "Plate").Require<Breakable>().Break();

        game.Reload();

        Assert.Equal((count, false), (task.SubTaskCompletedCount, task.IsCompleted));
    }

    [Fact]
    public void Walls_sprayed_before_a_relaunch_do_not_count_in_the_next_visit()
    {
        var task = new TaskGraffiti { SubTaskCount = 2 };
        using var game = With(task);
        game.Define(SceneType.SplashScene, _ => { });
        task.ActionSubTaskIncrement();

        // Passing through the splash and loading the saved progress plays the part of a relaunch:
        // the saved 1 comes back first, and entering the house then clears it.
        game.Load(SceneType.SplashScene);
        game.Service<QuestSystem>().LoadProgress();
        Assert.Equal(1, task.SubTaskCompletedCount);
        game.Load(SceneType.GrannyHouseScene);

        Assert.Equal(0, task.SubTaskCompletedCount);
    }

    [Fact]
    public void A_prop_carried_out_of_its_zone_again_comes_off_the_count()
    {
        var task = new TaskMoveToSomeArea
        {
            _areaTypes = [AreaZoneType.Kitchen],
            _checkerObjectType = CheckerObjectType.DynamicObject,
            _dynamicObjectNames = ["Cup", "Plate"],
            SubTaskCount = 2,
        };
        using var game = With(task);
        // The vase is not on the list and leaves the count at 1. Taking the cup out gives 0, the
        // plate makes 1, and the cup's return makes 2 and ends the task.
        var steps = new[]
        {
            ("Cup", Kitchen),
            ("Vase", Kitchen),
            ("Cup", Elsewhere),
            ("Plate", Kitchen),
            ("Cup", Kitchen),
        };

        // Nothing moves yet: the steps run when the assertion spreads the query into an array, so
        // completion may be checked only after that.
        var counts = steps.Select(step =>
        {
            Move(game, step.Item1, step.Item2);
            return task.SubTaskCompletedCount;
        });

        Assert.Equal([1, 1, 0, 1, 2], [.. counts]);
        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void Only_the_cat_leaving_ends_a_task_to_leave()
    {
        var task = new TaskLeaveFromAreaByTag { _areaTypes = [AreaZoneType.Kitchen] };
        using var game = With(task);
        Move(game, "Cup", Kitchen);
        Move(game, "Cup", Elsewhere);
        Move(game, "CatWatch", Kitchen);
        // By now the cup has been in and out and the cat has only come in, and neither may end the
        // task.
        Assert.False(task.IsCompleted);

        Move(game, "CatWatch", Elsewhere);

        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void What_breaks_inside_a_zone_has_left_it()
    {
        var task = new TaskLeaveSomeArea
        {
            _areaTypes = [AreaZoneType.Kitchen],
            _checkerObjectType = CheckerObjectType.DynamicObject,
            _surfacesTypeTags = [typeof(CupTag)],
            SubTaskCount = 1,
        };
        using var game = With(task);
        Move(game, "Cup", Kitchen);
        Move(game, "Plate", Kitchen);
        // The plate lacks the tag the task looks for, so its breaking inside the zone changes
        // nothing.
        Marker(game, "Plate").Require<Breakable>().Break();
        Assert.False(task.IsCompleted);

        Marker(game, "Cup").Require<Breakable>().Break();

        Assert.True(task.IsCompleted);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_put_down_counts_unless_the_prop_is_snatched_up_again(bool isSnatched, bool counts)
    {
        var task = PuttingDown(cups: 1);
        using var game = With(task);
        var (cup, paw) = (Marker(game, "Cup"), Paw());
        // The cup is carried in while held, so its arrival alone does not count and the release is
        // what starts the put-down.
        cup.RaiseGrab(paw);
        Move(game, "Cup", Kitchen);

        cup.RaiseRelease(paw);
        // A release is not judged at once: a grab a tenth of a second later still calls it off,
        // and without one the task has counted by the end of the next half second.
        game.RunSeconds(0.1f);
        if (isSnatched)
            cup.RaiseGrab(paw);
        game.RunSeconds(0.5f);

        Assert.Equal(counts, task.IsCompleted);
    }

    [Fact]
    public void A_thrown_prop_counts_only_if_it_gets_there_at_once()
    {
        // A target of two keeps the task open after the second round, which is the one that
        // counts.
        var task = PuttingDown(cups: 2);
        using var game = With(task);
        var (cup, paw) = (Marker(game, "Cup"), Paw());
        // Arriving 0.3 seconds after the release is too late and leaves 0, while arriving straight
        // after it gives 1. Each round takes the cup back out of the zone first.
        foreach (var (delay, count) in new[] { (0.3f, 0), (0, 1) })
        {
            cup.RaiseGrab(paw);
            Move(game, "Cup", Elsewhere);
            cup.RaiseRelease(paw);
            game.RunSeconds(delay);
            Move(game, "Cup", Kitchen);
            game.RunSeconds(0.3f);
            Assert.Equal(count, task.SubTaskCompletedCount);
        }
    }

    [Fact]
    public void Food_counts_as_soon_as_it_is_there_though_the_cat_still_has_it()
    {
        var task = new TaskMoveFoodToSomeArea { _areaTypes = [AreaZoneType.Kitchen], SubTaskCount = 1 };
        using var game = With(task);
        Marker(game, "Cheese").RaiseGrab(Paw());

        // No release follows, unlike with the put-down task: being in the zone is enough for food.
        Move(game, "Cheese", Kitchen);

        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void Awards_change_the_scene_for_good_and_one_without_its_target_does_nothing()
    {
        var task = new TaskTouchObject
        {
            _dynamicObjectNames = ["Plate"],
            SubTaskCount = 1,
            XpAward = 40,
        };
        using var game = With(
            task,
            quests =>
            {
                // The task already has its scene object here, because With calls AsSideTask before
                // this callback.
                var point = new SceneObject("Cup gone", quests.ScenePointsParent).Add(
                    new ScenePointUpdateActiveStateObjects { _objectTags = [typeof(CupTag)] }
                );
                // This award is given no wall and comes first, so the checks below also show that
                // it does not keep the later ones from working.
                task.SceneObject.Add<AwardDisableWall>();
                task.SceneObject.Add<AwardAddExperience>();
                task.SceneObject.Add(
                    new AwardChangeScenePointState
                    {
                        _scenePoint = point,
                        _stateIndex = 1,
                        _isNeedToRealizeState = true,
                    }
                );
                task.SceneObject.Add(new AwardSaveMilestone { _milestoneType = MilestoneType.SecretRoomOpened });
            }
        );

        Marker(game, "Plate").RaiseTouch(Paw());
        game.RunSeconds(0.2f);
        Assert.Null(game.Scene.Find<CupTag>());

        game.Reload();
        // The reload builds the cup anew, and the point then has to turn it off again from its
        // saved state, which takes a moment.
        Assert.NotNull(game.Scene.Find<CupTag>());
        game.RunSeconds(1.2f);
        Assert.Null(game.Scene.Find<CupTag>());
        var saved = game.Service<SaveLoadProgressService>().LoadProgress()!;
        // The 40 points are those of the task, and only the milestone that was named is set.
        Assert.Equal(
            (40, true, false),
            (saved.CurrentCollectedExperience, saved.IsSecretRoomOpened, saved.IsTutorialEnded)
        );
    }

    private static TaskMoveToSomeAreaUngrabbedByTag PuttingDown(int cups) =>
        new()
        {
            _areaTypes = [AreaZoneType.Kitchen],
            _checkerObjectType = CheckerObjectType.DynamicObject,
            _surfacesTypeTags = [typeof(CupTag)],
            SubTaskCount = cups,
        };

    private static FixtureGame With(QuestTask task, Action<QuestContainer>? addMore = null)
    {
        var game = new FixtureGame(
            Furnish,
            quests: () =>
            {
                var quests = task.AsSideTask();
                addMore?.Invoke(quests);
                return [quests];
            }
        );
        // A few frames pass so that the scene is running before a test touches or moves anything.
        game.RunFrames(5);
        return game;
    }

    private static void Furnish(Scene scene)
    {
        scene.Spawn(new SceneObject("Kitchen")).Add(new DistanceCheckArea { AreaZoneType = AreaZoneType.Kitchen });
        foreach (
            var kind in new[]
            {
                InteractionObject.Cup,
                InteractionObject.Plate,
                InteractionObject.Vase,
                InteractionObject.CatWatch,
            }
        )
        {
            // The kind serves as the name too, so tests can find a prop by name while tasks match
            // it by kind.
            var prop = Prop.Named($"{kind}")
                .Looks(new Model().Solid(Shapes.Box(0.1f, 0.1f, 0.1f), Colour.White))
                .Body(0.5f, kind)
                .Breaks();
            // Spacing the props by the number of their kind keeps them from being spawned inside
            // each other.
            scene.Spawn(prop, Elsewhere + Vector3.UnitZ * (int)kind, Quaternion.Identity);
        }

        // Only the cup gets the tag, which sets it apart from the other props for tasks that go by
        // tag.
        scene.FindNamed("Cup")!.Add<CupTag>();
        scene.Spawn(Pantry.Cheese(), Elsewhere - Vector3.UnitZ, Quaternion.Identity);
    }

    /// <summary>
    /// Makes a new paw at each call, so a test that grabs and releases keeps one in a variable for
    /// both.
    /// </summary>
    private static SurfaceDetector Paw() => new SceneObject("Paw").Add<SurfaceDetector>();

    private static SurfaceMarker Marker(FixtureGame game, string name) =>
        game.Scene.FindNamed(name)!.Require<SurfaceMarker>();

    /// <summary>
    /// Sets the prop down at its goal without passing through the space between, then runs four
    /// frames so that the zone can notice.
    /// </summary>
    private static void Move(FixtureGame game, string name, Vector3 to)
    {
        Marker(game, name).Transform.Position = to;
        game.RunFrames(4);
    }
}
