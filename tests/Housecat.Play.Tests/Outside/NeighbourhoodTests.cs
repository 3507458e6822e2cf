/*
 * Plays the outside scene with a simulated cat and checks where it can walk or leap, and how the
 * story copes with things done early or across a restart. Each test opens a game of its own and
 * disposes it, so progress in one can't reach another. The tests of the ground drive the player
 * directly, while the story tests hand the game to an OutsideWalkthrough, play up to some task and
 * then step out of the usual order.
 */
using Housecat.Content.Locations.Outside;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Garden;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.Outside;

namespace Housecat.Play.Tests.Outside;

public sealed class NeighbourhoodTests
{
    [Fact]
    public void The_cat_walks_from_the_garage_round_the_street_and_the_garden_to_the_backyard()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        (float X, float Z)[] round =
        [
            (3.4f, 8.5f),
            (3.4f, -2.6f),
            (9.9f, -3),
            (9.9f, -6.2f),
            (10.5f, -2),
            (10.5f, 6),
            (18.3f, 5.6f),
            (18.3f, 2.5f),
            (17.8f, 1.5f),
            (17.8f, -0.6f),
            (17.8f, 1.5f),
            (18.3f, 2.5f),
            (17.8f, 18),
        ];

        // Each leg starts where the last one ended, so the order of the points is the route under
        // test.
        foreach (var (x, z) in round)
            game.Player.WalkTo(new Vector3(x, 0, z), within: 0.2f);
    }

    [Theory]
    [InlineData(2.5f, Houses.GarageRoof, 14, -1, 0)]
    [InlineData(2, 0, -5.8f, -1, 0)]
    [InlineData(19, 0, -2.4f, 1, 0)]
    [InlineData(19, 0, 2, 1, 0)]
    [InlineData(8, 0, 29.5f, 0, 1)]
    public void No_leap_takes_the_cat_out_of_the_neighbourhood(float x, float y, float z, float east, float north)
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var start = new Vector3(x, y, z);

        // The direction is added to the start to get a point to look at: from (2, 0, -5.8) with
        // east -1 the cat faces (1, 0, -5.8).
        game.Player.StandAt(start).Face(start + new Vector3(east, 0, north));
        // W stays down through both leaps, so the second one starts from wherever the first has
        // brought the cat.
        game.Player.Holding(Key.W, () => game.Player.Wait(1).Press(Key.Space).Wait(1).Press(Key.Space).Wait(1.5f));

        // The Y limit catches a fall through the ground. Z has no lower limit, as no case faces
        // that way.
        Assert.True(
            game.Player.Position is { X: > -0.1f and < 20.1f, Y: > -0.05f, Z: < 30.9f },
            $"{game.Player.Position}"
        );
    }

    [Fact]
    public void The_way_to_the_garage_stays_open_once_the_spare_key_is_in()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var walkthrough = new OutsideWalkthrough(game);
        // Unless the hole is shut at first, leaving through it later would prove nothing about the
        // key.
        Assert.False(game.Find<TransitionHole>("Way to Garage").IsAcessible);

        walkthrough.PlayStory(restartsAfterEach: true, atMost: 1);

        walkthrough.LeaveFor(SceneType.GrannyGarageScene);
    }

    [Fact]
    public void Catnip_that_comes_before_it_is_asked_for_is_left_on_the_mat_and_the_trade_stays_open()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var walkthrough = new OutsideWalkthrough(game);
        walkthrough.PlayStory(atMost: 3);

        walkthrough.GrowCatnip();
        walkthrough.DeliverCatnip();
        Assert.Null(game.Scene.Find<LawnmoverWheelSmallTag>());

        // The wheel was absent after the early delivery, so it has to come from playing on.
        walkthrough.PlayStory(atMost: 3);
        Assert.NotNull(game.Scene.Find<LawnmoverWheelSmallTag>());
    }

    [Fact]
    public void Catnip_that_was_grown_while_the_watch_rang_counts_once_it_is_answered()
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var walkthrough = new OutsideWalkthrough(game);
        walkthrough.PlayStory(atMost: 3);

        walkthrough.GrowCatnip();
        game.AnswerWatch();

        game.Expect("Grow catnip");
    }

    [Theory]
    [InlineData("Grow catnip")]
    [InlineData("Grow something juicy")]
    public void What_was_grown_can_be_picked_after_a_restart(string name)
    {
        using var game = TestGame.In(SceneType.OutsideScene);
        var walkthrough = new OutsideWalkthrough(game);
        walkthrough.SkipTo(name);
        walkthrough.Restart();
        walkthrough.Do(walkthrough.NextTask());

        walkthrough.Restart();
        // Exactly one bed may hold a grown plant after the second restart, so a lost plant fails
        // here as well as a doubled one.
        Assert.Single(game.Scene.FindAll<WateringSurface>(), bed => bed.CurrentPlant is { IsGrown: true });
        walkthrough.Do(walkthrough.NextTask());
    }
}
