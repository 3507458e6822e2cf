/*
 * Tries the winter props: snow that is rubbed into balls, a snowman, a hot plate that bursts
 * balls, and icicles. The snowball tests share MakeSnowball, which rubs a fixed spot just in front
 * of the cat and returns a ready ball from the scene's pool. The ball then bursts on something or
 * is killed directly, and the tests check its flags, the tasks or the creation event.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Snow;
using Housecat.Game.Quests.Tasks.Shooting;

namespace Housecat.Game.Tests.Props;

public sealed class WinterTests
{
    [Fact]
    public void Rubbing_snow_makes_a_ball_that_bursts_on_the_snowman()
    {
        var (made, hit) = (new TaskCreateSnowballs(), new TaskSnowballsHitAim());
        using var game = new PropGame(
            scene =>
            {
                PropGame.Put(scene, SnowAndIce.Snowdrift(), new(0, 0, 0.55f));
                PropGame.Put(scene, SnowAndIce.Snowman(), new(1.2f, 0, 1.8f));
            },
            made,
            hit
        );

        var ball = MakeSnowball(game);
        Assert.True(made.IsCompleted);
        game.Take(ball.SceneObject);
        game.Player.LookAt(new Vector3(1.2f, 0.55f, 1.8f)).Throw().Wait(1);

        Assert.True(hit.IsCompleted);
        Assert.False(ball.SceneObject.IsActiveSelf);
    }

    [Fact]
    public void Snow_that_lies_against_a_wall_gives_snowballs_too()
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, SnowAndIce.Snowdrift(), new(4, 0, 0));
            PropGame.Put(scene, ColdStore.SnowBank(), new(0, 0, 0.55f));
        });

        // The drift lies at X 4 and the bank at X 0, so a ball within 1 m of the middle can only
        // have come from the bank.
        Assert.InRange(MakeSnowball(game).Transform.Position.X, -1, 1);
    }

    [Fact]
    public void A_swipe_takes_the_snowmans_head_off()
    {
        using var game = new PropGame(() => SnowAndIce.Snowman(), new(0, 0, 0.6f));
        var head = game.Named("Snowman's head").Transform;
        game.RunSeconds(1);
        // Fixes the height of the head at rest, so that the drop below 0.3 m is down to the swipe.
        Assert.InRange(head.Position.Y, 0.6f, 0.7f);

        game.Player.LookAt(head.Position).Hit();
        game.RunUntil(() => head.Position.Y < 0.3f, withinSeconds: 3, "the head falls");
    }

    [Fact]
    public void A_pooled_ball_is_still_reported_after_the_snow_was_switched_off_and_on()
    {
        using var game = new PropGame(() => SnowAndIce.Snowdrift(), new(0, 0, 0.55f));
        var (snow, pool, reports) = (game.Find<SnowLogic>(), game.Find<SnowballPool>(), 0);
        // With one ball left in the pool, the second snowball has to be the first one used again.
        pool.snowBalls = [pool.snowBalls[0]];
        snow.OnSnowballCreated += _ => reports++;

        // The ball must be killed before the next is made, or it would still count as ready and
        // the pool would have none to give.
        MakeSnowball(game).ForceKill();
        snow.Enabled = false;
        snow.Enabled = true;
        MakeSnowball(game);

        Assert.Equal(2, reports);
    }

    [Fact]
    public void A_snowball_bursts_on_a_hot_plate()
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, SnowAndIce.Snowdrift(), new(0, 0, 0.55f));
            PropGame.Put(scene, Cookers.Stove(), new(1, 0, 0));
        });
        var ball = MakeSnowball(game);
        ball.Transform.Position = new(1, 0.16f, 0);
        game.RunSeconds(0.5f);
        // The plate is still off, so merely lying on it does no harm.
        Assert.False(ball.IsKilled);

        // No frame runs between this call and the check, so switching the plate on must burst a
        // ball that already lies there.
        game.Find<HotArea>().EnableArea();

        Assert.True(ball.IsKilled);
    }

    [Fact]
    public void An_icicle_can_be_picked_up_only_after_the_claws_have_pulled_it_off_and_never_stands_on_its_tip()
    {
        using var game = new PropGame(() => SnowAndIce.Icicles(count: 1), new(0, 0.6f, 0.45f));
        var icicle = game.Find<Icicle>();
        // Neither picking up nor swiping may free the icicle; that takes the pull with the claws
        // below.
        game.Player.Interact(icicle).Hit().Wait(1);
        Assert.Null(game.Held);

        game.Claw(icicle, () => game.Player.HoldUntil(Key.S, () => icicle.IsActive, withinSeconds: 0.5f));
        game.RunSeconds(1);
        (icicle.Rigidbody.Position, icicle.Rigidbody.Rotation) = (new(0.3f, 0.35f, 0.6f), Quaternion.Identity);
        // It now stands upright without any motion, so if it topples, it does so by itself.
        icicle.Rigidbody.Velocity = icicle.Rigidbody.AngularVelocity = Vector3.Zero;
        game.RunSeconds(2);
        // An up vector with Y within 0.5 of zero is tilted at least 60 degrees from upright,
        // either way up: the icicle lies on its side.
        Assert.InRange(icicle.Transform.Up.Y, -0.5f, 0.5f);
        game.Take(icicle.SceneObject);

        Assert.NotNull(game.Held);
    }

    /// <summary>
    /// Needs snow at about 0.55 m in front of the cat and no other ready ball in the pool, since
    /// such a ball would end the rubbing at once and be returned instead. The pool's array is read
    /// on each call, so a replaced one is respected.
    /// </summary>
    private static SnowBall MakeSnowball(PropGame game)
    {
        var balls = game.Find<SnowballPool>().snowBalls;
        game.Claw(new Vector3(0, 0.04f, 0.38f), () => game.RubUntil(() => balls.Any(IsReady), degreesAFrame: 1));
        game.RunSeconds(1);
        return balls.First(IsReady);

        static bool IsReady(SnowBall ball) => ball is { IsCreated: true, IsKilled: false };
    }
}
