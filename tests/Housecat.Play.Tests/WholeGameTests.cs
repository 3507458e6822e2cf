/*
 * Plays the whole game from a first launch to the closing text, quitting and relaunching once in
 * each location. All launches share one temporary folder, so progress survives only through what
 * was saved there. Relaunch replaces the game held in the field, which is why a walkthrough is
 * made anew for each step and not kept.
 */
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Props.CatHoles;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests;

public sealed class WholeGameTests : IDisposable
{
    private const int TasksBeforeQuitting = 10;

    /// <summary>
    /// In the order of the story, each scene with the name of its point on the map in the secret
    /// room.
    /// </summary>
    private static readonly (SceneType Scene, string OnTheMap)[] Locations =
    [
        (SceneType.GrannyHouseScene, "House"),
        (SceneType.GrannyGarageScene, "Garage"),
        (SceneType.OutsideScene, "Street"),
        (SceneType.ButcherShopScene, "Butcher"),
    ];

    private readonly string _folder = Directory.CreateTempSubdirectory("housecat-").FullName;
    private TestGame _game;

    public WholeGameTests() => _game = TestGame.Launch(_folder);

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_new_player_gets_from_the_first_launch_to_the_end_with_a_break_in_every_location()
    {
        Walkthrough.For(_game).PlayStory();
        foreach (var (scene, onTheMap) in Locations)
        {
            // The story before may already have ended in this location, and then there is nothing
            // to leave for.
            if (_game.SceneType != scene)
                Walkthrough.For(_game).LeaveFor(scene);
            Walkthrough.For(_game).PlayStory(atMost: TasksBeforeQuitting);

            // Taken before the relaunch, which disposes the game these tasks belong to.
            var done = DoneTasks();
            Relaunch(onTheMap);
            Assert.Equal(scene, _game.SceneType);
            Assert.Equal(done, DoneTasks());

            Walkthrough.For(_game).PlayStory();
        }

        var ending = _game.Scene.Require<CatWatchPC>()._finishAllTasksText;
        // The text grows into view, so being active is not enough: its scale must also pass 0.9
        // within six seconds.
        _game.RunUntil(() => ending is { IsActiveAndEnabled: true, Transform.LocalScale.X: > 0.9f }, withinSeconds: 6);
    }

    private string[] DoneTasks() =>
        [.. _game.Quests.SceneStoryTasks.Where(task => task.IsCompleted).Select(task => task.TaskName)];

    private void Relaunch(string onTheMap)
    {
        _game.Dispose();
        _game = TestGame.Launch(_folder);
        // A relaunch that does not lead to the secret room has already put the player in a
        // location. From the secret room the player has to pick the location on the map.
        if (_game.SceneType != SceneType.SecretRoomScene)
            return;

        _game.Player.Wait(1).StandBy(_game.Find<SecretRoomMapPoint>(onTheMap), distance: 0.6f).Interact();
        _game.AwaitNextScene();
    }
}
