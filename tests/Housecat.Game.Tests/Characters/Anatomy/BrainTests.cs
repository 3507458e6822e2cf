/*
 * Checks the planning brain on its own, with made-up facts and actions in a scene without the cat.
 * StartMorning sets up a small round in which washing allows dressing, dressing is the goal, and
 * an alarm calls for an urgent answer. The scripted actions write their beginning, end or
 * interruption into one diary, which most tests compare as a sequence. A mind must have its goals,
 * actions and sensors before it enters the scene, as entering starts the thinking.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Routines;
using Housecat.Game.Application.Diagnostics;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Planning;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.Butcher;
using static Housecat.Game.Characters.Anatomy.Actions.ActionsTaskGroups;

namespace Housecat.Game.Tests.Characters.Anatomy;

public sealed class BrainTests : IDisposable
{
    /// <summary>
    /// The facts are shared by the tests as mere keys. Their values live in the mind, which xUnit
    /// creates anew for each test along with the class.
    /// </summary>
    private static readonly FactBook Book = new();
    private static readonly Fact Washed = Book.Add(StateCategory.Blackboard);
    private static readonly Fact Dressed = Book.Add(StateCategory.Blackboard);
    private static readonly Fact Alarm = Book.Add(StateCategory.Blackboard);
    private static readonly Fact Rested = Book.Add(StateCategory.Timers);
    private static readonly Fact Ready = Book.Add(StateCategory.Combined);

    private readonly FixtureGame _game = new(_ => { });
    private readonly List<string> _diary = [];
    private readonly Mind _mind = new(Book, ActorPersonality.Butcher);

    private ActorBlackboard Blackboard => _mind.Brain.GetModule<ActorBlackboard>()!;

    /// <summary>
    /// Called by xUnit after each test, so a game does not outlive the test that made it.
    /// </summary>
    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_round_runs_in_order_and_begins_again_with_a_clean_blackboard()
    {
        StartMorning();
        _game.RunUntil(() => _diary.Count == 5, withinSeconds: 1);

        // The second "begin Wash" is possible only if Washed has been cleared, since washing
        // requires that it does not hold.
        Assert.Equal(["begin Wash", "end Wash", "begin Dress", "end Dress", "begin Wash"], _diary);
        Assert.False(Blackboard.GetValue(Dressed));
    }

    [Fact]
    public void A_finished_day_starts_over_with_the_appetite_gone()
    {
        var hungry = new FactBook().Add(StateCategory.Events);
        _mind.Root.Add<MainSetReseter>();
        // The sensor is ready at the start and again after a delay of 2 seconds, which the two
        // checks straddle at 1.5 and 3 seconds.
        _mind.Sense(
            new ButcherEatSensor
            {
                isReadyToEat = hungry,
                isReadyOnStart = true,
                eatDelay = 2,
            }
        );
        _mind
            .Pursues("Day", new StaticGoalsBuilder(Washed))
            .Urgent("Answer", Act(), when: [Alarm], then: [!Alarm])
            .LastResort("Wash", Act(), when: [hungry, !Washed], then: [Washed]);
        _mind.Enter(_game.Scene);

        _game.RunSeconds(1.5f);
        // The day's goal was met and reset, but a second wash also needs hunger, so the diary must
        // stand still until the delay has passed.
        Assert.Equal(["begin Wash", "end Wash"], _diary);
        _game.RunSeconds(1.5f);
        Assert.Equal(["begin Wash", "end Wash", "begin Wash", "end Wash"], _diary);
    }

    [Fact]
    public void An_urgent_action_interrupts_and_what_was_cut_short_tidies_up_and_starts_over()
    {
        StartMorning(wash: Soak);
        _game.RunFrames(10);
        Blackboard.SetValue(Alarm, true);
        _game.RunSeconds(1);

        // "tap off" comes from the routine's finally block and stands before "drop Wash", so the
        // routine is cleaned up before the action is told it was dropped. Washing then begins from
        // the start.
        Assert.Equal(["begin Wash", "tap off", "drop Wash", "begin Answer", "end Answer", "begin Wash"], _diary);
    }

    [Fact]
    public void A_paused_cast_stands_still_and_then_carries_on()
    {
        StartMorning(wash: Nap);
        _game.RunFrames(2);
        var actors = _game.Scene.Container.Resolve<ActorsContainer>();
        actors.SetActorsActivity(false);
        _game.RunSeconds(1);
        Assert.Equal(["begin Wash"], _diary);

        actors.SetActorsActivity(true);
        // The nap lasts 0.5 seconds and had barely begun before the pause. Needing nearly all of
        // that time now shows that the paused second was not counted.
        Assert.InRange(_game.RunUntil(() => _diary.Count > 1, withinSeconds: 1f), 0.4f, 0.6f);
        Assert.Equal("end Wash", _diary[1]);
        Assert.Same(_mind.Brain, actors.GetActor(ActorPersonality.Butcher));
        Assert.Null(_mind.Brain.GetModule<ActorVision>());
    }

    [Fact]
    public void A_pause_wakes_nobody_who_sleeps()
    {
        StartMorning();
        _game.RunFrames(2);
        // Put to sleep separately before the pause. Ending the pause must restore this state, not
        // switch each actor on; otherwise the wash would go on and add to the diary.
        _mind.Brain.IsActive = false;
        var actors = _game.Scene.Container.Resolve<ActorsContainer>();
        actors.SetActorsActivity(false);
        actors.SetActorsActivity(true);
        _game.RunSeconds(1);

        Assert.Equal(["begin Wash"], _diary);
    }

    [Fact]
    public void Thinking_allocates_nothing()
    {
        StartMorning(wash: Soak);
        // Lets start-up and the first planning pass, so the measured frames hold steady thinking
        // with a long action running.
        _game.RunFrames(30);

        Assert.Equal(0, _game.AllocatedIn(frames: 60));
    }

    [Fact]
    public void A_timer_is_due_at_first_and_conclusions_follow_it()
    {
        _mind.Concludes(Ready.WhenAll(Rested, !Alarm));
        _mind.Enter(_game.Scene);
        var timers = _mind.Brain.GetModule<ActorTimersManager>()!;
        var world = _mind.Brain.GetModule<ActorWorldStates>()!.WorldData;

        timers.UpdateTimer(Rested, 5);
        _game.RunFrames(3);
        // The first update asks for 5 seconds, yet the conclusion holds after three frames, so a
        // timer counts as due until it has been restarted once.
        Assert.True(world.Holds(Ready));

        timers.UpdateTimer(Rested, 5);
        // Gives the old conclusion time to fall. Without these frames the wait below could end at
        // once on the value left from before.
        _game.RunFrames(2);
        Assert.InRange(_game.RunUntil(() => world.Holds(Ready), withinSeconds: 6), 4.9f, 5.1f);
    }

    [Fact]
    public void Shuffled_groups_share_out_the_ranks_below_a_fixed_one()
    {
        var table = _mind.Reflexes("Ranks").Ranks(first: Red, Green, Blue);
        // Added in an order unlike the ranking, so the result cannot come from the order of
        // registration.
        foreach (var group in new[] { Default, Green, Blue, Red })
            table.Routine(group, $"{group}", Act(), when: [Alarm], then: []);
        _mind.Enter(_game.Scene);

        var actions = _mind.Brain.GetModule<ActorPlanner>()!.Actions.ToArray();
        // Red is fixed at 3000, Green and Blue share 2000 and 1000 in either order, and Default,
        // which was not ranked, gets 1. That is why the next check names Red alone.
        Assert.Equal([3000, 2000, 1000, 1], actions.Select(action => action.Priority));
        Assert.Equal(Red, actions[0].ActionsTaskGroup);
    }

    [Fact]
    public void The_dump_names_states_and_the_running_action_once_diagnostics_are_on()
    {
        StartMorning(wash: Soak);
        Blackboard.SetValue(Dressed, false);
        _game.RunSeconds(2);
        // The brain has been running for two seconds by now, so silence here shows that dumps
        // depend on the switch.
        Assert.DoesNotContain(_game.Messages, line => line.Contains("dump"));

        _game.Service<Diagnostic>().Activate();
        _game.RunFrames(2);
        var dump = Assert.Single(_game.Messages, line => line.Contains("ActorAI dump"));
        Assert.All(
            ["Actor name: Butcher", "-- Dressed: 0", "--- (0) Wash: Running", nameof(Soak)],
            part => Assert.Contains(part, dump)
        );
    }

    /// <summary>
    /// Wash needs Washed to be false and makes it true, Dress needs it true and reaches the goal,
    /// and Answer clears the alarm that calls for it. A test may pass its own routine for the wash;
    /// with none, the action finishes by itself.
    /// </summary>
    private void StartMorning(Func<IEnumerator<Wait>>? wash = null)
    {
        _mind
            .Round("Morning", Dressed, !Alarm)
            .Urgent("Answer", Act(), when: [Alarm], then: [!Alarm])
            .LastResort("Dress", Act(), when: [Washed], then: [Dressed])
            .LastResort(
                "Wash",
                wash is null ? Act() : new ScriptedAction { Diary = _diary, Work = wash },
                when: [!Washed],
                then: [Washed]
            );
        _mind.Enter(_game.Scene);
    }

    /// <summary>
    /// Each call gives a new action, as one instance should not serve two entries, but all write to
    /// the same diary.
    /// </summary>
    private ScriptedAction Act() => new() { Diary = _diary };

    private static IEnumerator<Wait> Nap()
    {
        yield return Wait.Seconds(0.5f);
    }

    /// <summary>
    /// Lasts longer than the tests that use it, so "tap off" is written when the routine is cut
    /// short, not when it runs out.
    /// </summary>
    private IEnumerator<Wait> Soak()
    {
        try
        {
            yield return Wait.For(StandardRoutines.WaitForSeconds(100));
        }
        finally
        {
            _diary.Add("tap off");
        }
    }
}
