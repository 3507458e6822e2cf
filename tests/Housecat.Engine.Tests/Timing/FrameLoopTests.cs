/*
 * Checks how the engine runs a frame: the order of phases, hooks and routines, the pace of physics
 * and drawing, errors, allocation and independence between threads. The tests build their own
 * runtimes, spawn small private behaviours and run frames by hand. Witness and Saboteur write a
 * word into a Seen list when a hook is called, and the assertions read that list afterwards.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;
using Housecat.Engine.Tweening;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Timing;

public sealed class FrameLoopTests
{
    [Fact]
    public void A_frame_runs_in_the_documented_order()
    {
        using var test = new TestRuntime();
        var witness = test.Spawn<Witness>();
        foreach (var phase in Enum.GetValues<FramePhase>())
            test.Runtime.Loop.On(phase, () => witness.Seen.Add($"{phase}"));
        // The routines are queued in the reverse of the order expected below, so it is the wait
        // that places them and not the order of these calls.
        witness.After(Wait.EndOfFrame, () => witness.Seen.Add("end-routine"));
        witness.After(Wait.Frame, () => witness.Seen.Add("routine"));
        witness.After(Wait.PhysicsStep, () => witness.Seen.Add("step-routine"));

        test.RunFrames();

        Assert.Equal(
            "start Input Pointers ActionCallbacks Completions step PhysicsEvents after-step step-routine StepTweens "
                + "frame routine Tweens Animation late LateTweens InverseKinematics Ragdolls "
                + "before-render Layout Audio Render end end-routine Finish",
            string.Join(" ", witness.Seen)
        );
    }

    /// <summary>
    /// There are 60 steps for each second of game time: ten seconds at scale 0.5 give 5 x 60 = 300,
    /// and a target of 30 frames a second still gives 600.
    /// </summary>
    [Theory]
    [InlineData(60, 1f, 600)]
    [InlineData(30, 1f, 600)]
    [InlineData(60, 0.5f, 300)]
    [InlineData(60, 0f, 0)]
    public void Physics_steps_keep_pace_with_game_time(int frameRate, float timeScale, int steps)
    {
        using var test = new TestRuntime();
        (test.Runtime.Time.TargetFrameRate, test.Runtime.Time.TimeScale) = (frameRate, timeScale);
        var witness = test.Spawn<Witness>();

        test.RunSeconds(10f);

        Assert.Equal(steps, witness.Seen.Count(what => what == "step"));
        // At scale 0 no step runs and StepDelta keeps its initial 0. At half speed the steps come
        // half as often but are still 1/60 long.
        Assert.Equal(steps > 0 ? 1f / 60f : 0f, witness.StepDelta);
        Assert.Equal(10f, test.Runtime.Time.RealTime, 0.001f);
    }

    /// <summary>
    /// Below 60 the target thins out only the drawing: at 20, the 60 frames still run and IsDrawing
    /// is true in 20 of them.
    /// </summary>
    [Theory]
    [InlineData(120, 120)]
    [InlineData(60, 60)]
    [InlineData(30, 60)]
    [InlineData(20, 60)]
    public void Fewer_drawings_a_second_leave_the_frames_as_they_are(int drawings, int frames)
    {
        using var test = new TestRuntime();
        test.Runtime.Time.TargetFrameRate = drawings;
        var (witness, drawn) = (test.Spawn<Witness>(), 0);
        test.Runtime.Loop.On(FramePhase.Render, () => drawn += test.Runtime.Loop.IsDrawing ? 1 : 0);

        test.RunSeconds(1);

        Assert.Equal((frames, drawings), (witness.Seen.Count(what => what == "frame"), drawn));
        Assert.Equal(1, test.Runtime.Time.Now, 0.001f);
    }

    [Fact]
    public void A_hook_that_throws_is_logged_and_later_orders_still_run()
    {
        // A plain Runtime lets the error be read from its log; under TestRuntime a throwing tween
        // makes RunFrames itself throw.
        using var runtime = new Runtime();
        var errors = new List<string>();
        runtime.Log.OnEntry += entry => errors.Add(entry.Text);
        var shelf = runtime.Scene.Spawn(new SceneObject("Shelf"));
        var witness = shelf.Add<Witness>();
        // Added second but run first, through its order of -1. Sharing the list shows that Witness
        // still gets its frame after the throw.
        shelf.Add(new Saboteur { Seen = witness.Seen });

        runtime.RunFrame(1f / 60f);

        Assert.Equal(["sabotage", "frame"], witness.Seen.Where(what => what is "sabotage" or "frame"));
        Assert.StartsWith("Saboteur on Shelf: ", Assert.Single(errors));
    }

    [Fact]
    public void A_frame_of_idle_behaviours_and_running_tweens_allocates_nothing()
    {
        using var test = new TestRuntime();
        // Tweens of 1000 seconds cannot finish within the 60 measured frames, so only steady
        // running is measured.
        for (var i = 0; i < 5000; i++)
        {
            var idler = test.Spawn<Idler>();
            if (i < 200)
                idler.Transform.TweenPosition(Vector3.One, 1000f);
        }

        Assert.Equal(0, test.AllocatedIn(frames: 60));
    }

    [Fact]
    public async Task Runtimes_on_two_threads_play_as_one_does_alone()
    {
        var alone = Play(seed: 7);

        // Seed 7 now runs beside another runtime, so random numbers or instance ids shared between
        // the two could change its result.
        var together = await Task.WhenAll(Task.Run(() => Play(seed: 7)), Task.Run(() => Play(seed: 8)));

        Assert.Equal(alone, together[0]);
        Assert.NotEqual(alone, together[1]);

        static (Vector3, int) Play(int seed)
        {
            using var test = new TestRuntime(new() { Seed = seed });
            var wanderer = test.Spawn<Wanderer>();
            test.RunFrames(2000);
            // Each frame used up an id on a footprint, so the id of one more object shows how far
            // this runtime's numbering has come.
            return (wanderer.Transform.Position, new SceneObject("last").InstanceId);
        }
    }

    private sealed class Witness : Behaviour
    {
        public readonly List<string> Seen = [];
        public float StepDelta;

        protected override void OnStart() => Seen.Add("start");

        protected override void OnPhysicsStep()
        {
            Seen.Add("step");
            StepDelta = Time.DeltaTime;
        }

        protected override void OnAfterPhysicsStep() => Seen.Add("after-step");

        protected override void OnFrame() => Seen.Add("frame");

        protected override void OnLateFrame() => Seen.Add("late");

        protected override void OnBeforeRender() => Seen.Add("before-render");

        protected override void OnFrameEnd() => Seen.Add("end");
    }

    [ExecutionOrder(-1)]
    private sealed class Saboteur : Behaviour
    {
        public List<string> Seen = [];

        protected override void OnFrame()
        {
            Seen.Add("sabotage");
            throw new InvalidOperationException();
        }
    }

    private sealed class Idler : Behaviour
    {
        protected override void OnFrame() { }
    }

    private sealed class Wanderer : Behaviour
    {
        protected override void OnFrame()
        {
            Transform.Position += new Vector3(Runtime.Current.Random.Value);
            Scene.Spawn(new SceneObject("footprint")).Destroy();
        }
    }
}
