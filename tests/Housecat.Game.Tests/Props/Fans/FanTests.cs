/*
 * Switches a desk fan on and off and checks that its sound outlasts its wind. One second after
 * switching off, the particles have stopped but the loop still plays; the closing wait gives it
 * three more seconds to fall silent.
 */
using Housecat.Content.Props;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Fans;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Props;

public sealed class FanTests
{
    [Fact]
    public void The_fan_hums_while_it_is_on_and_until_it_has_run_down()
    {
        using var game = new PropGame(Fans.DeskFan, new(0, 0, 0.6f));

        var rocker = game.Find<Tumbler>();
        game.Player.Interact(rocker.onButton).Wait(2).Interact(rocker.offButton).Wait(1);
        Assert.True(game.Hears(nameof(AudioEventSystem.FanLoop)));
        Assert.False(game.Find<FanLogic>()._windFX.IsEmitting);

        game.RunUntil(() => !game.Hears(nameof(AudioEventSystem.FanLoop)), withinSeconds: 3);
    }
}
