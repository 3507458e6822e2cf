/*
 * Sets toys going in small physics scenes and checks what they report or where they come to rest.
 * Some tests act through the player, by swipe, claw or throw, while others hurl or drop bodies or
 * apply an impulse directly. Each lets simulated time run and then reads a task, an event count or
 * a pose, with bounds that leave the physics some room.
 */
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Basketballs;
using Housecat.Game.Props.Pranks.Traps;
using Housecat.Game.Props.Toys;
using Housecat.Game.Quests.Tasks.Breaking;
using Housecat.Game.Quests.Tasks.Games;
using Housecat.Game.Tests.Characters.Anatomy;

namespace Housecat.Game.Tests.Props;

public sealed class ToyTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_balloon_floats_until_a_swipe_or_a_claw_pops_it(bool withClaws)
    {
        var task = new TaskDestroyBalloons();
        using var game = new PropGame(() => Toys.Balloon(), new(0, 0, 0.5f), task);
        var balloon = game.Find<Balloon>();
        game.RunSeconds(3);
        Assert.InRange(balloon.Transform.Position.Y, 0.53f, 0.56f);

        if (withClaws)
            game.Claw(balloon, () => game.Player.Hold(Key.W, 0.1f));
        else
            game.Player.LookAt(balloon).Hit().Wait(0.5f);

        Assert.True(task.IsCompleted);
        Assert.False(balloon.Require<MeshRenderer>().Enabled);
    }

    /// <summary>
    /// Near, middle and far throws go to the right, straight on and to the left, so the same way of
    /// aiming is tried from each.
    /// </summary>
    [Theory]
    [InlineData(1.1f, 0.25f)]
    [InlineData(1.7f, 0)]
    [InlineData(2.3f, -0.4f)]
    public void A_ball_thrown_at_the_painted_square_scores_once(float distance, float aside)
    {
        var task = new TaskBasketBallScored();
        using var game = new PropGame(
            scene =>
            {
                PropGame.Put(scene, Basketballs.Hoop(), new(aside, 0, distance));
                PropGame.Put(scene, Basketballs.Ball(), new(0, 0, 0.4f));
            },
            task
        );

        game.Player.Interact(game.Named("Basketball"))
            .Wait(0.6f)
            .LookAt(new Vector3(aside, 0.8f, distance))
            .Throw()
            .Wait(5);

        Assert.True(task.IsCompleted, $"{game.Named("Basketball").Transform.Position}");
        // The single basket is worth two points, so the text also shows that the ball was not
        // counted again on its way down.
        Assert.Equal("2", game.Find<BasketballScoreCounter>()._scoreText.Text);
    }

    [Fact]
    public void A_peel_reports_one_of_two_characters_that_land_on_it_together()
    {
        using var game = new PropGame(FootTraps.BananaPeel, new(0, 0, 1));
        var reports = 0;
        game.Find<Banana>().OnCharacterTouched += (_, _) => reports++;

        // Both bodies start at the same height, 0.06 to either side of the peel, so they land
        // together and compete for the one report.
        foreach (var x in new[] { -0.06f, 0.06f })
            PropGame.Put(game.Scene, Fixtures.Toy().OnLayer(GameLayers.Character), new(x, 0.15f, 1));
        game.RunSeconds(0.8f);

        Assert.Equal(1, reports);
    }

    [Fact]
    public void A_thrown_bat_knocks_Granny_over_away_from_the_thrower()
    {
        using var game = new BodyGame();

        game.Hurl(Bats.Bat(), new(0, 0.9f, 3), speed: 6);
        game.RunSeconds(0.5f);

        Assert.True(game.Granny.Ragdoll.IsFallen);
        // Averaging over the limbs keeps one flung arm from deciding which way the body fell.
        Assert.True(game.Granny.Ragdoll.Colliders.Average(limb => limb.Bounds.Centre.Z) > 3);
    }

    [Fact]
    public void The_cradle_passes_a_swing_to_its_far_ball()
    {
        using var game = new PropGame(Toys.NewtonsCradle, new(0, 0, 1));
        // Sorting by x makes the first and last entries the two end balls, whatever order the
        // scene returns them in.
        var balls = game.Scene.FindAll<ForceChain>().OrderBy(ball => ball.Transform.Position.X).ToArray();

        balls[0].ArticulationBody.AddForce(Vector3.Left * 2, ForceMode.Impulse);

        // A ball that swings out to the right tilts its up axis to the left, hence the negative
        // bound for the far ball.
        game.RunUntil(() => balls[^1].Transform.Up.X < -0.15f, withinSeconds: 2);
        Assert.InRange(balls[0].Transform.Up.X, -0.08f, 0.08f);
        game.RunSeconds(20);
        // An up component above 0.9 allows a lean of about 26 degrees, so the balls need not hang
        // quite still.
        Assert.All(balls, ball => Assert.True(ball.Transform.Up.Y > 0.9f));
    }
}
