/*
 * Tests when routines start, wait, resume and end, mostly through a Host spawned in a TestRuntime,
 * and twice through a bare Routine that the test steps itself. The helper iterators Say and Tidily
 * add letters and brackets to _said, so one string shows both which steps ran and in what order.
 * Frames pass only when a test calls RunFrames.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Routines;

public sealed class RoutineTests : IDisposable
{
    private readonly TestRuntime _test = new();
    private readonly Host _host;
    private string _said = "";

    public RoutineTests() => _host = _test.Spawn<Host>();

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// At 60 frames a second, 2 s take 120 frames, and so does 1 s at half speed. A wait of 0 s
    /// still takes one frame, and real seconds go on while the time scale is 0.
    /// </summary>
    [Theory]
    [InlineData(0f, 1f, false, 1)]
    [InlineData(2f, 1f, false, 120)]
    [InlineData(1f, 0.5f, false, 120)]
    [InlineData(1f, 0f, true, 60)]
    public void A_wait_lasts_its_seconds_and_never_less_than_a_frame(
        float seconds,
        float timeScale,
        bool isReal,
        int frames
    )
    {
        _test.Runtime.Time.TimeScale = timeScale;
        var routine = _host.After(isReal ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds), () => { });

        // Stopping one frame short pins the length from both sides: not done here, done after one
        // more.
        _test.RunFrames(frames - 1);
        Assert.False(routine.IsDone);
        _test.RunFrames();
        Assert.True(routine.IsDone);
    }

    [Fact]
    public void Routines_run_at_once_to_their_first_wait_and_resume_in_start_order()
    {
        _host.StartRoutine(Outer());
        _host.StartRoutine(Say("x", "y"));
        Assert.Equal("(ax", _said);

        // The inner routine adds "b" and ends, and the outer one goes on in the same frame. Its
        // bracket therefore comes before the "y" of the routine started later.
        _test.RunFrames();
        Assert.Equal("(axb)y", _said);

        IEnumerator<Wait> Outer()
        {
            _said += "(";
            yield return Wait.For(Say("a", "b"));
            _said += ")";
        }
    }

    [Theory]
    [InlineData("disable", "(ab)")]
    [InlineData("deactivate", "(a)")]
    [InlineData("stop", "(a)")]
    [InlineData("stop all", "(a)")]
    [InlineData("destroy", "(a)")]
    public void Only_disabling_its_host_leaves_a_routine_running_and_one_cut_short_tidies_up(string deed, string said)
    {
        // Leaves "(a" behind, as the first step runs inside the call. What follows depends on the
        // deed.
        var routine = _host.StartRoutine(Tidily(Say("a", "b")));

        Action act = deed switch
        {
            "disable" => () => _host.Enabled = false,
            "deactivate" => () => _host.SceneObject.SetActive(false),
            "stop" => routine.Stop,
            "stop all" => _host.StopAllRoutines,
            _ => _host.DestroyNow,
        };
        act();
        // Switching the object on again shows that deactivating ended the routine rather than
        // pausing it: no "b" follows.
        _host.SceneObject.SetActive(true);
        _test.RunFrames(2);

        Assert.Equal(said, _said);
    }

    [Fact]
    public void A_routine_that_stops_itself_finishes_its_step_and_tidies_up_once()
    {
        var routine = new Routine(_test.Runtime.Time);
        routine.Run(Tidily(StopAndSpeak()));
        while (routine.Step()) { }
        Assert.Equal("(a)", _said);

        IEnumerator<Wait> StopAndSpeak()
        {
            yield return Wait.Frame;
            // The call comes from inside the running step, so that step still goes on to its next
            // yield and adds "a". Only then does the finally block in Tidily close the bracket,
            // and "b" is not reached.
            routine.Stop();
            _said += "a";
            yield return Wait.Frame;
            _said += "b";
        }
    }

    [Fact]
    public void A_routine_that_its_owner_steps_counts_its_seconds_in_those_steps()
    {
        var routine = new Routine(_test.Runtime.Time);
        routine.Run(Nap());

        // These frames pass without a step and must not count. Otherwise the half second would be
        // over at the first step instead of after 30 steps of a sixtieth each.
        _test.RunFrames(100);
        var steps = 0;
        while (routine.Step())
            steps++;
        Assert.Equal(30, steps);

        static IEnumerator<Wait> Nap()
        {
            yield return Wait.Seconds(0.5f);
        }
    }

    [Fact]
    public void An_awaited_task_resumes_in_a_frame_on_the_main_thread()
    {
        var work = new TaskCompletionSource();
        int? resumedOn = null;
        _host.After(
            0f,
            async () =>
            {
                await work.Task;
                resumedOn = Environment.CurrentManagedThreadId;
            }
        );
        _test.RunFrames();

        // The task is completed on another thread, and Join makes sure that this has happened. If
        // the rest of the action ran right there, resumedOn would already be set; it has to wait
        // for the next frame.
        var worker = new Thread(work.SetResult);
        worker.Start();
        worker.Join();
        Assert.Null(resumedOn);
        _test.RunFrames();

        Assert.Equal(Environment.CurrentManagedThreadId, resumedOn);
    }

    /// <summary>
    /// The closing bracket is in a finally block, so it appears both when the steps run out and
    /// when the routine is cut short.
    /// </summary>
    private IEnumerator<Wait> Tidily(IEnumerator<Wait> steps)
    {
        _said += "(";
        try
        {
            yield return Wait.For(steps);
        }
        finally
        {
            _said += ")";
        }
    }

    private IEnumerator<Wait> Say(string first, string second)
    {
        _said += first;
        yield return Wait.Frame;
        _said += second;
    }

    private sealed class Host : Behaviour;
}
