/*
 * Checks that actions in the interface start the right sounds. The names of started sounds are
 * gathered in one list that is never cleared, and each check asks that a name is in it exactly
 * once, whatever else was heard.
 */
using Housecat.Engine.Input;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Hud;

public sealed class HudSoundTests
{
    [Fact]
    public void A_swipe_at_the_air_a_finished_task_and_the_pause_menu_are_heard()
    {
        using var game = new HudGame().WithoutRating().AnswerWatch();
        var (sounds, heard) = (game.Service<AudioEventSystem>(), new List<string>());
        // Listening begins only after the watch is answered, so the sounds of opening it are not
        // counted.
        game.Runtime.Audio.Started += sound => heard.Add(sound.Event.Name!);

        game.Player.Press(Key.Tab).Wait(1).Hit().Wait(0.5f);
        Assert.Single(heard, sounds.PawSwipe.Name);

        game.Task("B").Do();
        game.RunSeconds(0.5f);
        Assert.Single(heard, sounds.MissionComplete.Name);

        game.Player.Press(Key.Escape).Wait(1).Press(Key.DownArrow).Wait(0.2f);
        Assert.Single(heard, sounds.MenuSelecting.Name);

        game.Player.Press(Key.UpArrow).Press(Key.Enter).Wait(0.2f);
        Assert.Single(heard, sounds.MenuButton.Name);
    }
}
