/*
 * Plays two rounds of the mouse launcher. In the first nobody catches the mice, so after 8 seconds
 * the launcher returns them itself and the task stays open; in the second the player carries each
 * loose toy to a free hole until the task completes and the game stops.
 */
using Housecat.Content.Props;
using Housecat.Game.Props.MouseGames;
using Housecat.Game.Quests.Tasks.Games;

namespace Housecat.Game.Tests.Props;

public sealed class MouseGameTests
{
    [Fact]
    public void Mice_left_running_are_fetched_home_without_a_win_and_carried_home_they_win()
    {
        var task = new TaskMouseGame();
        using var game = DeviceGames.With(scene => scene.Put(MouseLaunchers.Cheese(seconds: 8), 0, 0, 0.7f), task);
        var launcher = game.Scene.Require<MouseLauncher>();
        game.Player.StandBy(launcher._launchButton).Hit().StandAt(new(0.6f, 0, 0.4f));
        // Keeps each toy's greatest distance over six one-second samples, so a toy that ran out
        // and came back still passes, while one that never left fails the 0.25 minimum.
        var farthest = new float[launcher._mouseToys.Count];
        for (var second = 0; second < 6; second++)
        {
            game.RunSeconds(1);
            foreach (var (index, toy) in launcher._mouseToys.Index())
                farthest[index] = MathF.Max(
                    farthest[index],
                    Vector3.Distance(toy.Transform.Position, launcher.Transform.Position)
                );
        }
        Assert.All(farthest, metres => Assert.InRange(metres, 0.25f, 8));
        game.RunSeconds(4);
        Assert.False(launcher.IsGameStarted);
        Assert.False(task.IsCompleted);
        Assert.True(launcher._holes.All(hole => hole.IsHoleBusy));
        Assert.InRange(launcher._border.JointPosition[0], -0.05f, 0.05f);

        launcher._timeForRound = 90;
        game.Use("Launch");
        game.RunSeconds(3);
        while (Array.FindLast(launcher._holes, hole => !hole.IsHoleBusy) is { } hole)
        {
            var toy = launcher._mouseToys.First(toy => !toy.IsInHole);
            Assert.True(task.IsMissing(toy.SceneObject));
            // Repeats the approach because the toy may move on before the grab.
            for (var attempt = 0; attempt < 12 && game.Held is null; attempt++)
                game.Player.StandBy(toy, distance: 0.6f).Interact();
            Assert.False(game.Held!.Require<MouseToy>().IsEnabled);
            // Even with a toy already picked up, the task must still report the launcher as
            // missing.
            Assert.True(task.IsMissing(launcher.SceneObject));
            game.Player.StandAt(hole.Transform.Position with { Y = 0, Z = 0.1f }).Interact(hole).Wait(0.5f);
            Assert.True(hole.IsHoleBusy);
            Assert.False(task.IsMissing(toy.SceneObject));
        }
        Assert.True(task.IsCompleted);
        Assert.False(launcher.IsGameStarted);
    }
}
