/*
 * Follows the granny through her day in a ParlourGame and checks that her round of chores survives
 * disturbance. Her chores are gated by facts such as Watched and Peered: a test marks some of them
 * finished to steer her to the next one, then waits for an action by its name. Into that it puts a
 * trouble, such as a cat in the way, a lost path, a cut-off walk or a sleeping scene. Most tests
 * end by awaiting a later chore, which proves that she did not get stuck.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.Granny;
using Housecat.Game.Characters.Granny.Television;
using Housecat.Game.Characters.People.Glances;
using Housecat.Game.Props.Televisions;
using static Housecat.Content.Characters.Granny.GrannyFacts;
using static Housecat.Content.Characters.Minds.PersonFacts;

namespace Housecat.Game.Tests.Characters.Granny;

public class GrannyDayTests
{
    private static readonly GrannyRound Round = ParlourGame.Round;

    [Fact]
    public void She_keeps_up_her_round_between_the_furniture_for_ten_minutes()
    {
        const float LongestWalk = 25f;
        using var game = new ParlourGame();
        // Ties the name of each chore to the station where it belongs. Walks and other actions are
        // left out, so the loop does not check a position for them.
        var spots = new Dictionary<string, Station>
        {
            ["Get up"] = Round.Sofa,
            ["Peer out"] = Round.Window,
            ["Browse"] = Round.Shelf,
            ["Sweep"] = Round.Entrance,
            ["Phone"] = Round.Kitchen,
        };
        var visits = new List<string>();
        var (doing, since) = ("", 0f);

        // Samples her twice a second for ten minutes of game time, long enough for several full
        // rounds.
        while (game.Runtime.Time.Now < 600f)
        {
            game.RunSeconds(0.5f);
            // Having no action gets a name that starts with Walk, so standing idle for too long
            // fails the stuck check below just like a walk that never arrives.
            var now = game.Doing ?? "Walk nowhere";
            // A visit is counted on the change of action only, so a chore that spans many samples
            // counts once.
            if (now != doing && spots.TryGetValue(now, out var spot))
            {
                Assert.InRange(Ground.Distance(game.GrannyAt, spot.At), 0f, now == "Get up" ? 0.7f : 0.3f);
                visits.Add(now);
            }
            (doing, since) = (now, now == doing ? since + 0.5f : 0f);
            Assert.False(doing.StartsWith("Walk") && since > LongestWalk, $"Stuck in '{doing}' at {game.GrannyAt}");
        }

        // The lower bound catches a chore that is being skipped, the upper one a chore that she
        // keeps repeating.
        Assert.All(spots.Keys, chore => Assert.InRange(visits.Count(visit => visit == chore), 3, 6));
        // Gaze objects are roots of the scene. More than one after ten minutes would mean that
        // they pile up.
        Assert.InRange(game.Scene.Roots.Count(root => root.Name == "Gaze"), 0, 1);
    }

    [Fact]
    public void She_switches_the_television_back_on_even_after_changing_channel_and_off_when_she_has_had_enough()
    {
        using var game = new ParlourGame();
        var tv = game.Scene.Require<TV>();
        game.RunUntil(() => tv.IsTVOn, withinSeconds: 8);
        var channels = new List<int>();
        // Subscribed once the television is on, so the channel shown at switch-on is not taken for
        // the change asked for below.
        tv.OnChannelEnabled += channels.Add;

        game.RunSeconds(1);
        game.Scene.Require<SitToWatchTV>().ChangeChannel();
        game.RunUntil(() => channels.Count > 0, withinSeconds: 2);
        // Switched off behind her back while she is still watching, so she has to notice and press
        // again.
        tv.TurnOffTV();
        game.RunUntil(() => tv.IsTVOn, withinSeconds: 4);

        game.Await("Get up", withinSeconds: 120);
        Assert.False(tv.IsTVOn);
    }

    [Fact]
    public void She_still_switches_off_after_the_cat_has_distracted_her_from_a_press()
    {
        using var game = new ParlourGame();
        // She watches for four seconds, and the gap of 100 seconds between her pastimes keeps them
        // from interfering.
        var (tv, watching) = (game.Scene.Require<TV>(), game.Scene.Require<SitToWatchTV>());
        (watching.watchingTVDuration, watching.actionDurationRange) = (4, new(100, 100));
        game.Player.StandAt(new(2, 0.5f, 5.25f));
        // The cat is already in place when the remote comes out, so the distraction falls in the
        // middle of the press.
        game.RunUntil(
            () => game.Module<ActorAnimator>().IsState(GrannyAnimations.TVUseRemote, SharedAnimatorLayers.Base),
            withinSeconds: 8
        );

        // The set is turned on by the test and not by her interrupted press. She must still switch
        // it off when she gets up.
        tv.TurnOnTV();
        game.RunSeconds(2);
        game.Player.StandAt(ParlourGame.CatCorner);

        game.Await("Get up", withinSeconds: 10);
        Assert.False(tv.IsTVOn);
    }

    [Fact]
    public void A_walk_whose_path_failed_goes_on_once_there_is_a_way()
    {
        using var game = new ParlourGame();
        var (grid, locator) = (game.Scene.Require<GridGraph>(), game.Module<ActorLocator>());
        // With the other four chores marked as done, the telephone in the kitchen is what remains.
        game.Finish(Watched, Peered, Browsed, Swept);
        game.Await("Walk to the kitchen", withinSeconds: 10);
        game.RunSeconds(1);

        // With the grid off, the path asked for next fails. Two seconds without a delivery show
        // that she holds on to the walk although she has no path.
        grid.Enabled = false;
        locator.RegeneratePath();
        var delivered = 0;
        locator.OnPathChanged += _ => delivered++;
        game.RunSeconds(2);
        Assert.Equal(("Walk to the kitchen", 0), (game.Doing, delivered));

        // Only the walk itself may ask again, not the grid's announcement that it is back.
        locator.Enabled = false;
        grid.Enabled = true;
        // A few frames pass with the locator still off, so the grid's announcement is over before
        // it can listen again.
        game.RunFrames(5);
        locator.Enabled = true;
        game.Await("Phone", withinSeconds: 20);
    }

    [Fact]
    public void Watching_television_allocates_nothing()
    {
        using var game = new ParlourGame();
        // Puts her next pastime far beyond the measured frames, so that plain watching is what
        // gets counted. The ten seconds below take her to the sofa and past start-up.
        game.Scene.Require<SitToWatchTV>().actionDurationRange = new(100, 100);
        game.RunSeconds(10);

        Assert.Equal(0, game.AllocatedIn(frames: 30));
    }

    [Fact]
    public void The_cat_on_the_table_wakes_her_from_a_nap()
    {
        using var game = new ParlourGame();
        // A long watch keeps her on the sofa, and very short gaps between pastimes bring on a nap
        // soon.
        game.Scene.Require<SitToWatchTV>().watchingTVDuration = 500;
        game.Scene.Require<SitToWatchTV>().actionDurationRange = new(0.1f, 0.2f);
        game.RunUntil(() => game.Knows(Asleep), withinSeconds: 60);

        game.Player.StandAt(new(2, 0.5f, 5.25f));
        game.RunUntil(() => game.Knows(!Asleep), withinSeconds: 1);
        game.RunSeconds(1);
        // Compares references: she has to be looking at this cat's head, not merely at a point
        // near it.
        Assert.Same(game.Player.Locomotion.Rig.Head, game.Module<ActorIK>().LookingIK.ActiveLookTransform);
    }

    [Fact]
    public void She_waits_for_a_cat_under_her_feet_and_walks_on_when_it_has_gone()
    {
        using var game = new ParlourGame();
        game.Finish(Watched, Peered, Browsed, Swept);
        game.Await("Walk to the kitchen", withinSeconds: 10);
        game.RunSeconds(4);

        // Turning Forward by her root rotation gives the direction she faces, which puts the cat
        // 0.6 ahead of her on her path.
        game.Player.StandAt(game.GrannyAt + game.Module<ActorMover>().RootRotation * Vector3.Forward * 0.6f);
        game.Await("Wait for the cat", withinSeconds: 2);
        // One second lets her come to a halt before the spot is noted. The next three show that
        // she neither creeps forward nor gives up waiting.
        game.RunSeconds(1);
        var stoppedAt = game.GrannyAt;
        game.RunSeconds(3);
        Assert.Equal("Wait for the cat", game.Doing);
        Assert.InRange(Ground.Distance(stoppedAt, game.GrannyAt), 0f, 0.05f);

        game.Player.StandAt(ParlourGame.CatCorner);
        game.Await("Phone", withinSeconds: 20);
    }

    [Fact]
    public void A_walk_cut_short_at_another_of_her_places_is_taken_up_again()
    {
        using var game = new ParlourGame();
        game.AwaitPhoneCall();
        game.Await("Walk to the sofa", withinSeconds: 15);

        // Single fails unless exactly one walk is running. The walk is broken off as it starts,
        // while she is still near the telephone, so being at one of her places must not pass for
        // having reached the sofa.
        game.Scene.FindAll<MoveToLocation>().Single(walk => walk.Status == ActionStatus.Running).InterruptAction();
        game.Await("Watch television", withinSeconds: 20);
    }

    [Fact]
    public void She_waves_to_a_cat_that_looks_at_her()
    {
        using var game = new ParlourGame();
        // Set above a hundred per cent, so that the greeting does not hinge on a roll.
        game.Scene.Require<LookAtWalkingCatSideAction>().chanceToSomeAction = 101;
        game.Player.StandAt(new(7, 0, 4.3f)).LookAt(game.GrannyAt + Vector3.Up);
        // Browsing is left open, so she sets off for the shelf while the cat is looking at her.
        game.Finish(Watched, Peered, Swept, Phoned);

        game.RunUntil(() => game.Knows(Waving), withinSeconds: 25);
        Assert.Equal("Greet the cat", game.Glancing);
        game.RunUntil(() => game.Glancing != "Greet the cat", withinSeconds: 10);
        // Greeting may change her walking speed, and the override has to be back at full once it
        // ends.
        Assert.Equal(1f, game.Module<ActorMover>().SpeedOverridePercentage);
    }

    [Fact]
    public void Asleep_as_a_prop_she_stands_still_and_carries_on_when_woken()
    {
        using var game = new ParlourGame();
        // Watched stands in as the permission to deactivate. It is still false at first, and
        // Finish sets it below, which turns the answer to true.
        var activity = game.Brain.SceneObject.Add(new ActorActivityController { _isCanBeDeactivated = Watched });
        Assert.False(activity.IsCanBeDeactivated());
        game.Finish(Watched, Peered, Browsed, Swept);
        game.Await("Walk to the kitchen", withinSeconds: 10);
        game.RunSeconds(2);
        Assert.True(activity.IsCanBeDeactivated());

        // Deactivated in the middle of a walk. Two frames let that take effect before her position
        // is noted, and after that she may not move more than a centimetre.
        activity.OnDeactivateObject();
        game.RunFrames(2);
        var parkedAt = game.GrannyAt;
        game.RunSeconds(2);
        Assert.InRange(Ground.Distance(parkedAt, game.GrannyAt), 0f, 0.01f);

        // Nothing is replanned by the test, so arriving at the telephone shows that she went on
        // with the walk herself.
        activity.OnActivateObject();
        game.Await("Phone", withinSeconds: 20);
    }
}
