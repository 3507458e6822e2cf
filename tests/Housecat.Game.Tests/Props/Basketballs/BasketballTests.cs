/*
 * Plays a whole round on the reaction trainer, from the button to the final score, with a task
 * that asks for two points. Two balls are swiped, the clock runs out, and the button is pressed
 * again shortly after, which must neither start a new round nor clear the display.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Gym;
using Housecat.Game.Quests.Tasks.Gym;

namespace Housecat.Game.Tests.Props;

public sealed class BasketballTests
{
    [Fact]
    public void Swiped_balls_score_and_a_press_as_the_game_ends_does_not_wipe_the_result()
    {
        var task = new TaskReactionTrainer { _completeAmount = 2 };
        using var game = DeviceGames.With(scene => scene.Put(Exercisers.ReactionTrainer(), 0, 0, 0.8f), task);
        var (trainer, results) = (game.Scene.Require<ReactionTrainerLogic>(), new List<int>());
        trainer.OnReactionTrainerCompleted += results.Add;
        // Shortens the round before the button starts it, so that the wait for 00:00 below fits in
        // its ten seconds.
        trainer._gameDuration = 10;

        game.Use("Reaction button");
        game.Player.Wait(4);
        foreach (var ball in trainer._ballPool._balls[..2])
            game.Player.StandAt(ball.Transform.Position.WithY(0) + Vector3.Back * 0.35f).LookAt(ball).Hit();
        game.Player.StandAt(Vector3.Zero);
        game.RunUntil(() => trainer._counter.Text == "00:00", withinSeconds: 10);
        game.Player.Wait(1.1f);
        game.Use("Reaction button");
        game.Player.Wait(3);

        // Single fails if the round was reported twice, and hands back the one score.
        Assert.InRange(Assert.Single(results), 2, 5);
        Assert.True(task.IsCompleted);
        Assert.Equal(("00:00", $"得分: {results[0]}"), (trainer._counter.Text, trainer._score.Text));
    }
}
