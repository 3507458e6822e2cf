/*
 * Checks the gym machines together with the tasks and scene points that depend on them: treadmill,
 * weights, punching bag, strength machine and training dummy. Each test places one device in front
 * of the cat, acts through swipes, buttons and walking, and compares the task's count with the
 * machine's state. Scene points and tasks spawned by hand need Init before they are realized or
 * started.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Game.Events;
using Housecat.Game.Props.Gym;
using Housecat.Game.Quests.ScenePoints.Gym;
using Housecat.Game.Quests.Tasks.Gym;

namespace Housecat.Game.Tests.Props;

public sealed class GymTests
{
    [Fact]
    public void The_treadmill_runs_only_under_the_cat_throws_off_an_idle_one_and_a_whole_run_ends_the_task()
    {
        var task = new TaskTreadmill();
        using var game = DeviceGames.With(scene => scene.Put(Exercisers.Treadmill(seconds: 4), 0, 0, 2), task);
        var (treadmill, switches) = (game.Scene.Require<TreadmillLogic>(), new List<bool>());
        game.Service<EnvironmentEventCollector>().OnTreadmillStateChanged += switches.Add;

        // Its button is out of reach for who isn't on the belt.
        var presses = 0;
        // Adds up the reported states, so a single press that got through would show as more than
        // zero.
        treadmill._button.OnStateChanged += (_, state, _, _) => presses += state;
        game.Player.StandAt(new(0.6f, 0, 2.4f));
        game.Use("Treadmill button");
        Assert.Equal(0, presses);

        game.Player.StandAt(new(0, 0, 1)).WalkTo(new Vector3(0, 0, 2.1f));
        game.Use("Treadmill button");
        // The treadmill is set to 4 seconds, but the countdown has already begun by the time the
        // label is read.
        Assert.Equal("00 : 03", treadmill._timerVisualizer.Text);
        game.Player.Wait(4);
        // A cat that stands idle is carried back from 2.1 and off the belt, and the run doesn't
        // count.
        Assert.InRange(game.Player.Position.Z, 1, 1.45f);
        Assert.False(task.IsCompleted);

        game.Player.WalkTo(new Vector3(0, 0, 2.1f));
        game.Use("Treadmill button");
        game.Player.Hold(Key.W, 4);
        Assert.True(task.IsCompleted);
        // The failed run and the whole one each switch the belt on and off once.
        Assert.Equal([true, false, true, false], switches);
        // The third component holds the texture's offset along the belt, so a value this low shows
        // that it has scrolled.
        Assert.True(treadmill._treadmillMaterial.GetVector("_BaseMap_ST").Z < -5);
    }

    [Fact]
    public void Each_raising_of_a_tagged_weight_counts_once()
    {
        // Nine is more than the test ever reaches, so the task stays open and keeps counting.
        var task = new TaskLiftObject { _needToLiftTags = [typeof(DumbBellTag)], SubTaskCount = 9 };
        using var game = DeviceGames.With(
            scene =>
            {
                scene.Put(Exercisers.Dumbbell(), 0, 0, 0.5f);
                scene.Put(Exercisers.Kettlebell(), 0.4f, 0, 0.4f);
            },
            task
        );

        foreach (var weight in new[] { "Dumbbell", "Kettlebell" })
        {
            game.Use(weight);
            // Up, down and up again makes two raisings. The kettlebell goes through the same moves
            // but has no listed tag, so the count must still be 2 after it.
            game.Player.Turn(0, up: 70).Wait(0.5f).Turn(0, up: -80).Wait(0.5f).Turn(0, up: 80).Wait(0.5f).Drop();
            Assert.Equal(2, task.SubTaskCompletedCount);
        }
    }

    [Theory]
    [InlineData(0.62f)]
    [InlineData(0.85f)]
    public void Every_swipe_at_the_bag_counts_once(float distance)
    {
        var task = new TaskHitPunchingBag { SubTaskCount = 9 };
        using var game = DeviceGames.With(scene => scene.Put(Boxing.PunchingBag(), 0, 0, distance), task);

        // The pauses let the bag swing out, and its swinging must not add to the three swipes.
        game.Player.Hit().Wait(3).Hit().Wait(3).Hit();

        Assert.Equal(3, task.SubTaskCompletedCount);
    }

    [Fact]
    public void The_strength_machine_recovers_from_any_punch_until_it_may_be_beaten()
    {
        using var game = DeviceGames.With(scene => scene.Put(Boxing.StrengthMachine(), 0, 0, 0.7f));
        var (machine, wins) = (game.Scene.Require<PowerCheckerLogic>(), 0);
        game.Service<EnvironmentEventCollector>().OnPowerCheckerCompleted += () => wins++;

        game.Player.Hit();
        // A punch puts the machine out of action, and within four seconds it is ready again
        // without a win.
        Assert.False(machine._isActive);
        game.Player.Wait(4);
        Assert.True(machine._isActive);
        Assert.Equal(0, wins);

        // State 1 makes the machine beatable, so the next punch wins.
        var point = game.Spawn(new ScenePointPowerChecker { StateIndex = 1 });
        point.Init();
        point.RealizeState();
        game.Player.Hit().Wait(1.5f);
        Assert.Equal(1, wins);
        Assert.False(machine.SceneObject.IsActiveSelf);
        // The broken parts outlive the machine for a while and are gone two seconds later.
        Assert.True(machine._parts[0].IsActiveAndEnabled);
        game.Player.Wait(2);
        Assert.DoesNotContain(machine._parts, part => part.IsActiveAndEnabled);
    }

    [Fact]
    public void The_dummy_gives_up_its_key_only_once_its_task_has_started()
    {
        using var game = DeviceGames.With(scene => scene.Put(Boxing.TrainingDummy(), 0, 0, 0.45f));
        var dummy = game.Scene.Require<TrainingDummyLogic>();

        // The same pummelling as below, but before the task has started, so that only the start
        // can explain the difference.
        Pummel();
        Assert.All(dummy._destructableParts, part => Assert.True(part._visual.IsActiveInHierarchy));
        Assert.False(dummy._key.IsActiveSelf);

        var task = game.Spawn(new TaskDestroyDummy());
        task.Init();
        task.ActionTaskStart();
        Pummel();
        Assert.True(task.IsCompleted);
        Assert.True(dummy._key.IsActiveSelf);
        Assert.False(dummy._visual.IsActiveSelf);

        game.Reload();
        var point = game.Spawn(new ScenePointTrainingDummy { StateIndex = 1 });
        point.Init();
        point.RealizeState();
        game.RunSeconds(0.5f);
        // The reload replaces the scene, so the dummy must be looked up again; the old reference
        // would show the broken one.
        dummy = game.Scene.Require<TrainingDummyLogic>();
        Assert.True(dummy._key.IsActiveSelf);
        // A restored state shows the loaded look in place of the whole dummy, with the key already
        // out.
        Assert.True(dummy._visualLoaded.IsActiveSelf);
        Assert.False(dummy._visual.IsActiveSelf);

        void Pummel()
        {
            // The loop includes its limit, so each part gets one swipe more than it needs: 3 for a
            // part that takes 2.
            foreach (var part in dummy._destructableParts)
                for (var i = 0; i <= part._hitsToDestroy; i++)
                    game.Player.LookAt(part.Transform.Position).Hit();
        }
    }
}
