/*
 * Checks that a new message restarts the time for which InfoPanelHUD stays open, using a panel put
 * together by hand from bare objects and a real CardStage.
 */
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Notes;

namespace Housecat.Game.Tests.Hud;

public sealed class InfoPanelTests
{
    [Fact]
    public void A_second_message_keeps_the_info_panel_open_for_its_own_time()
    {
        using var game = new FixtureGame();
        var card = new SceneObject("Card");
        var panel = game.Spawn(
            new InfoPanelHUD
            {
                _stage = game.Spawn(new CardStage()),
                _canvasHUD = game.Scene.Spawn(card).Transform,
                _messageText = new SceneObject("Text").Add<Label>(),
                _messageIcon = new SceneObject("Icon").Add<Image>(),
                _shineParticleSystem = card.Add<ParticleSystem>(),
            }
        );
        game.RunFrames(2);

        // Each message is checked after 3 seconds. The second check comes 6 seconds after "One",
        // by when its time alone would have run out.
        foreach (var message in new[] { "One", "Two" })
        {
            panel.ShowMessage(message);
            game.RunSeconds(3);
            Assert.True(card.IsActiveSelf);
        }

        // This makes 4.5 seconds since "Two", so a message's time lies between 3 and 4.5 seconds.
        game.RunSeconds(1.5f);
        Assert.False(card.IsActiveSelf);
    }
}
