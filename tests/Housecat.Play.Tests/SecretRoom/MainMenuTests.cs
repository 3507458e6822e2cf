/*
 * Works the main menu as a player would, by clicks and keys, and checks which scene follows, how
 * the cat on the rug moves and when the publisher's links show. Loading takes time, so the tests
 * wait for the next scene where a change is due, and run some seconds before claiming that nothing
 * happened. Each test starts from a game opened on the menu.
 */
using Housecat.Engine.Input;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Props.Mirrors;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Publisher.Storage;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.SecretRoom;

public sealed class MainMenuTests
{
    [Fact]
    public void The_cat_is_locked_and_the_play_button_loads_the_chosen_room_unless_that_is_locked()
    {
        using var game = TestGame.In(SceneType.MainMenu);
        var start = game.Player.Position;
        game.Player.Hold(Key.W, seconds: 0.5f);
        Assert.True(Vector3.Distance(start, game.Player.Position) < 0.01f);
        game.Player.Press(Key.Escape);
        // Escape must not pause here, so time still runs at full speed.
        Assert.Equal(1, game.Runtime.Time.TimeScale);

        // The menu starts at the house, so two steps on lead to the garage, which is still locked,
        // and Play has to leave the menu up.
        Click("Next", "Next", "Play");
        game.RunSeconds(3);
        Assert.Equal(SceneType.MainMenu, game.SceneType);

        // One step back from the garage is the secret room, which can be entered.
        Click("Previous", "Play");
        game.AwaitNextScene();
        Assert.Equal(SceneType.SecretRoomScene, game.SceneType);

        // State 1 unlocks the garage on the map. After that the same clicks as at the start must
        // load it.
        game.Quests.GetAllInChildren<ScenePoint>()
            .Single(point => point.SceneObject.Name == "Garage on the map")
            .ChangeState(1);
        game.Service<SceneLoadingService>().LoadScene(SceneType.MainMenu);
        game.RunSeconds(3);
        Click("Next", "Next", "Play");
        game.AwaitNextScene();
        Assert.Equal(SceneType.GrannyGarageScene, game.SceneType);

        void Click(params string[] buttons)
        {
            foreach (var name in buttons)
                game.Player.Click(game.Find<Button>(name)).Wait(0.5f);
        }
    }

    [Fact]
    public void No_key_works_the_menu_before_one_sees_it()
    {
        using var game = TestGame.In(SceneType.MainMenu);
        game.Service<SceneLoadingService>().LoadScene(SceneType.MainMenu);
        // Enter is pressed four times, at 0, 0.5, 1 and 1.5 seconds, while the menu is being
        // loaded anew.
        for (var time = 0f; time < 2f; time += 0.5f)
            game.Player.Press(Key.Enter).Wait(0.5f);
        game.RunSeconds(5);
        Assert.Equal(SceneType.MainMenu, game.SceneType);

        // The same key now has to work, which shows that the earlier presses were ignored for
        // their timing and not for the key.
        game.Player.Press(Key.Enter);
        game.AwaitNextScene();
        Assert.Equal(SceneType.GrannyHouseScene, game.SceneType);
    }

    [Fact]
    public void The_cat_on_the_rug_sits_blinks_and_shuts_its_mouth_after_a_meow()
    {
        using var game = TestGame.In(SceneType.MainMenu);
        var cat = game.Scene.Require<SharedPlayerAnimation>();
        var skin = cat._bodyMeshes[0];
        // Shape 1 is the blink and shape 0, used below, the open mouth.
        game.RunUntil(() => skin.GetBlendShapeWeight(1) > 90, withinSeconds: 5.5f);
        game.RunUntil(() => cat._animator.GetFloat(SharedPlayerAnimation.SitWeight) == 1, withinSeconds: 1);

        cat.PlayMeow();
        game.RunSeconds(0.5f);
        Assert.Equal(100, skin.GetBlendShapeWeight(0));
        // The mouth is fully open half a second after the meow and has to be shut again by 1.1
        // seconds.
        game.RunSeconds(0.6f);
        Assert.Equal(0, skin.GetBlendShapeWeight(0));
    }

    [Fact]
    public void Links_show_only_where_the_publisher_has_them_and_the_community_pays_once()
    {
        using var game = TestGame.In(SceneType.MainMenu);
        Assert.Null(game.Scene.Find<MainMenuTargetURLPanel>());
        Assert.Null(game.Scene.Find<DiscordButtonListener>());

        PublisherSettings.Current.communityLink = PublisherSettings.Current.crossPromoLink = "https://example.org/";
        // The scene is restarted because the panels missing above must be set up again with the
        // links in place.
        game.Scene.Require<SceneController>().RestartScene();
        game.RunSeconds(5);
        var community = game.Scene.Require<DiscordButtonListener>();
        // The second click must add nothing: the sum stays at 100.
        game.Player.Click(community).Click(community);

        Assert.NotNull(game.Scene.Find<MainMenuTargetURLPanel>());
        Assert.Equal(100, game.Service<ITransactionRepoService>().CalculateMoney());
    }
}
