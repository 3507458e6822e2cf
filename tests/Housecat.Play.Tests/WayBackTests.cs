/*
 * Loads a scene directly, without playing up to it, and checks which cat holes can then be used to
 * leave.
 */
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.CatHoles;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests;

public sealed class WayBackTests
{
    [Theory]
    [InlineData(SceneType.GrannyGarageScene, SceneType.GrannyHouseScene)]
    [InlineData(SceneType.OutsideScene, SceneType.GrannyGarageScene)]
    [InlineData(SceneType.ButcherShopScene, SceneType.OutsideScene)]
    public void Who_comes_the_wrong_way_round_can_go_back_also_after_starting_over(SceneType from, SceneType to)
    {
        using var game = TestGame.In(from);

        // The first round arrives from the other scene. The second loads the same scene again
        // while the player is already in it, as starting over does, and the way back must still be
        // open.
        for (var visit = 0; visit < 2; visit++)
        {
            game.Service<SceneLoadingService>().LoadScene(to);
            game.AwaitNextScene();
            game.RunSeconds(1);
            // Single also fails the test if no hole, or more than one, leads back to that scene.
            Assert.True(game.Scene.FindAll<TransitionHole>().Single(way => way._transitToScene == from).IsAcessible);
        }
    }

    [Fact]
    public void The_secret_room_opens_no_way_to_the_garage()
    {
        using var game = TestGame.In(SceneType.SecretRoomScene);

        game.Service<SceneLoadingService>().LoadScene(SceneType.GrannyHouseScene);
        game.AwaitNextScene();
        game.RunSeconds(1);

        Assert.False(game.Find<TransitionHole>("Way to Garage").IsAcessible);
    }
}
