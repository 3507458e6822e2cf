using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Hud;

public sealed class HudSoundTests
{
    [Fact]
    public void The_watch_rings_ever_more_softly_until_it_is_answered()
    {
        using var game = new HudGame().WithoutRating();
        var (bell, volumes) = (game.Service<AudioEventSystem>().NotifyBell, new List<float>());
        game.Runtime.Audio.Started += sound =>
        {
            if (sound.Event == bell)
                volumes.Add(sound.Volume);
        };

        var scenes = game.Service<SceneLoadingService>();
        scenes.IsSettling = true;
        game.RunSeconds(1);
        scenes.IsSettling = false;
        Assert.Empty(volumes);

        game.RunUntil(() => volumes.Count == 6, withinSeconds: 14);

        Assert.Equal(volumes.OrderDescending(), volumes);
        Assert.Equal((1f, 0.1f, 0.1f), (volumes[0], volumes[3], volumes[5]));
    }

    [Fact]
    public void A_swipe_at_the_air_a_finished_task_and_the_pause_menu_are_heard()
    {
        using var game = new HudGame().WithoutRating().AnswerWatch();
        var (sounds, heard) = (game.Service<AudioEventSystem>(), new List<string>());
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
