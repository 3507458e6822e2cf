using Housecat.Dev.Live;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests;

public sealed class CatPlaceTests
{
    [Fact]
    public void A_cat_that_is_put_back_into_its_scene_sees_what_it_saw()
    {
        using var game = TestGame.In(SceneType.SecretRoomScene);
        var player = game.Player.Hold(Key.A, 0.5f).Turn(70, -15).Wait(1);
        var (position, view) = (player.Position, player.Eyes.Forward);

        var place = CatPlace.Parse(CatPlace.Of(game.Runtime)!.ToString())!;
        game.Runtime.Scenes.OnSceneLoaded += place.PutCat;
        game.Service<SceneLoadingService>().LoadScene(place.Scene);
        game.AwaitNextScene();

        Assert.InRange(Vector3.Distance(position, player.Position), 0, 0.02f);
        Assert.InRange(Vector3.Distance(view, player.Eyes.Forward), 0, 0.02f);
    }
}
