using Housecat.Game.Application.Scenes;
using Housecat.Game.Application.Transitions;
using Housecat.Game.Hud.Watch;
using Housecat.Play.Tests.ButcherShop;
using Housecat.Play.Tests.Garage;
using Housecat.Play.Tests.House;
using Housecat.Play.Tests.Outside;

namespace Housecat.Play.Tests;

public sealed class WholeGameTests : IDisposable
{
    private const int TasksBeforeQuitting = 10;

    private static readonly (SceneType Scene, string OnTheMap, Func<TestGame, Walkthrough> Walkthrough)[] Locations =
    [
        (SceneType.GrannyHouseScene, "House", game => new HouseWalkthrough(game)),
        (SceneType.GrannyGarageScene, "Garage", game => new GarageWalkthrough(game)),
        (SceneType.OutsideScene, "Street", game => new OutsideWalkthrough(game)),
        (SceneType.ButcherShopScene, "Butcher", game => new ShopWalkthrough(game)),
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
        TutorialTests.TakeEveryLesson(_game);
        foreach (var (scene, onTheMap, walkthrough) in Locations)
        {
            if (_game.SceneType != scene)
                walkthrough(_game).LeaveFor(scene);
            walkthrough(_game).PlayStory(atMost: TasksBeforeQuitting);

            var done = DoneTasks();
            Relaunch(onTheMap);
            Assert.Equal(scene, _game.SceneType);
            Assert.Equal(done, DoneTasks());

            walkthrough(_game).PlayStory();
        }

        var ending = _game.Scene.Require<CatWatchPC>()._finishAllTasksText;
        _game.RunUntil(() => ending is { IsActiveAndEnabled: true, Transform.LocalScale.X: > 0.9f }, withinSeconds: 6);
    }

    private string[] DoneTasks() =>
        [.. _game.Quests.SceneStoryTasks.Where(task => task.IsCompleted).Select(task => task.TaskName)];

    private void Relaunch(string onTheMap)
    {
        _game.Dispose();
        _game = TestGame.Launch(_folder);
        if (_game.SceneType != SceneType.SecretRoomScene)
            return;

        _game.Player.Wait(1).StandBy(_game.Find<SecretRoomMapPoint>(onTheMap), distance: 0.6f).Interact();
        _game.AwaitNextScene();
    }
}
