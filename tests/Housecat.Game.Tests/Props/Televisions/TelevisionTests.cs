/*
 * Works two kinds of television and a ring light, and checks picture, sound, on-screen text and
 * task state. The first test drives the TV through its buttons and then through its own methods,
 * reading the screen's height as the sign of a picture: zero is dark. The second follows the
 * keywords of a screen material across a reload.
 */
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Lamps;
using Housecat.Game.Props.Televisions;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.Props;

public sealed class TelevisionTests
{
    [Fact]
    public void The_remote_works_the_television_whose_picture_moves_only_while_it_is_watched()
    {
        // The index counts from zero, so 2 is the channel that the screen shows as 03.
        var task = new TaskTVChannel { _channelIndex = 2 };
        using var game = DeviceGames.With(
            scene =>
            {
                scene.Put(Televisions.Television(), 0, 0, 1.1f);
                var downstairs = new DistanceCheckArea
                {
                    AreaFormType = AreaFormType.Box,
                    AreaFunction = AreaFunction.GameZoneArea,
                    AreaZoneType = AreaZoneType.Floor1st,
                };
                scene.Spawn(new SceneObject("Downstairs").Add(downstairs).SceneObject).Transform.LocalScale = new(10);
            },
            task
        );
        var programme = game.Hear(sounds => sounds.TVThirdChannelLoop);
        game.Reload();
        game.Player.Ready().Land();
        var tv = game.Scene.Require<TV>();

        game.Use("Channel down");
        Assert.Equal((false, 0f), (task.IsCompleted, tv._screen.Transform.LocalScale.Y));

        // Channel down lands on the last of the three channels, so stepping below the first wraps
        // round to the end.
        game.Use("Power", "Channel down", "Volume up");
        Assert.Equal(
            ("03", "50%", 1f),
            (tv._channelIndexText.Text, tv._volumePercentText.Text, programme.Single().Volume)
        );
        Assert.True(task.IsCompleted);

        game.Player.LookAt(tv._screen).Wait(0.2f);
        Assert.Equal([false, false, true], tv._channels.Select(channel => channel.IsPlaying));
        game.Player.Turn(right: 180).Wait(0.2f);
        Assert.False(tv._channels[2].IsPlaying);

        // A volume step taken while sound is disabled is remembered but not heard: the source
        // stays at 0, then comes back at 0.8, one step below 1.
        tv.DisableVolume();
        game.Use("Volume down");
        Assert.Equal(0f, programme[0].Volume);
        tv.EnableVolume();
        Assert.Equal(0.8f, programme[0].Volume);

        // Turning the set off straight after a channel change checks that the change does not
        // bring back picture or sound.
        tv.SetChannelUp();
        tv.TurnOffTV();
        game.RunSeconds(0.5f);
        Assert.Equal((0f, 0f), (tv._screen.Transform.LocalScale.Y, programme[0].Volume));

        game.Player.StandBy(tv._screen).Press(MouseButton.Left);
        // The screen has to open past half height first; without this wait, a press that did
        // nothing would pass the closing check too.
        game.RunUntil(() => tv._screen.Transform.LocalScale.Y > 0.5f, withinSeconds: 0.5f);
        game.RunSeconds(0.5f);
        Assert.Equal((0f, false), (tv._screen.Transform.LocalScale.Y, tv.IsTVOn));
    }

    [Fact]
    public void The_rate_us_set_stays_as_it_was_left_and_the_ring_light_toggles()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Televisions.RateUs(), 0, 0, 0.7f);
            scene.Put(SwitchedLamps.RingLight(), -0.5f, 0, 0.3f);
        });
        game.RunSeconds(0.5f);
        Assert.True(Screen().HasKeyword("_SCREEN_ENABLED"));
        Assert.True(Screen().HasKeyword("_USE_SCREEN_EFFECT"));

        var light = game.Scene.Require<RingLightLogic>();
        game.Player.Interact(light._controller).Wait(0.3f);
        Assert.True(light._lightFX.IsActiveSelf);
        game.Player.Interact(light._controller).Wait(0.3f);
        Assert.False(light._lightFX.IsActiveSelf);

        game.Use("Switch off");
        game.Reload();
        game.Player.Ready().Land().Wait(1);
        Assert.False(Screen().HasKeyword("_SCREEN_ENABLED"));
        game.Use("Switch on");
        game.Player.StandAt(new(0, 0, -3)).Wait(1);
        Assert.True(Screen().HasKeyword("_SCREEN_ENABLED"));
        Assert.False(Screen().HasKeyword("_USE_SCREEN_EFFECT"));

        // Looks the set up at each call, because a material kept from before the reload could
        // belong to the earlier scene.
        Material Screen() => game.Scene.Require<RateUSTV>().screenRenderers[0].SharedMaterial;
    }
}
