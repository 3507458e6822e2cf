/*
 * Plays the mole cabinet from close-up to timeout and then starts it again. The test launches it
 * through the player, works the start button, hits five moles to complete the task and lets the
 * clock run out, while the music loop and the end sound are listened for from before the launch.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Props.MoleGames;
using Housecat.Game.Quests.Tasks.Games;

namespace Housecat.Game.Tests.Props;

public sealed class MoleGameTests
{
    [Fact]
    public void Only_clicked_moles_score_and_the_close_up_and_the_music_end_with_the_time()
    {
        var task = new TaskMoleGame { _moleCount = 5 };
        using var game = DeviceGames.With(scene => scene.Put(MoleCabinets.Arcade(seconds: 25), 0, 0, 0.8f), task);
        var (cabinet, music) = (
            game.Scene.Require<MoleHunter>(),
            game.Hear(sounds => sounds.ActiveGamesMusicMolesLoop)
        );
        var ends = game.Hear(sounds => sounds.ActiveGamesMusicMolesEnd);
        game.Player.Interact(new Vector3(0, 0.2f, 0.55f)).Wait(6);
        Assert.Equal((true, 0), (cabinet.IsGameLaunched, cabinet.Score));
        cabinet._startButton.ChangeStateController(1);

        for (var hit = 1; hit <= 5; hit++)
        {
            // Seeing every mole down first means the next one up has just risen, so no click is
            // spent on a mole already struck.
            game.RunUntil(() => cabinet._moles.All(mole => mole.IsPressed), withinSeconds: 5);
            game.RunUntil(() => cabinet._moles.Any(mole => !mole.IsPressed), withinSeconds: 3);
            game.RunSeconds(0.15f);
            game.ClickAt(
                DeviceGames.MiddleOf(cabinet._moles.First(mole => !mole.IsPressed).SceneObject) + Vector3.Up * 0.03f
            );
            game.RunSeconds(0.2f);
            Assert.Equal($"得分: {hit}", cabinet._scoreText.Text);
        }
        Assert.True(task.IsCompleted);

        game.RunUntil(() => game.Player.Movement.Enabled, withinSeconds: 20);
        game.RunSeconds(3);
        Assert.Equal(
            (false, "00:00", false),
            (cabinet.IsGameLaunched, cabinet._timerText.Text, music.Single().IsPlaying)
        );
        // Collected since before the launch, so this one entry covers the whole round: the end
        // sound plays once.
        Assert.Single(ends);
        game.Player.Interact().Wait(1);
        Assert.Equal((true, 0), (cabinet.IsGameLaunched, cabinet.Score));
    }
}
