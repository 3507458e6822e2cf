using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Lamps;
using Housecat.Game.Props.Passwords;
using Housecat.Game.Props.Pianos;
using Housecat.Game.Props.Televisions;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Games;
using Housecat.Game.Quests.Tasks.Locks;
using Housecat.Game.Tests.Interaction;
using Housecat.Game.World.Events;
using Housecat.Game.World.Presence;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class DeviceTests
{
    [Fact]
    public void The_remote_works_the_television_whose_picture_moves_only_while_it_is_watched()
    {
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

        tv.DisableVolume();
        game.Use("Volume down");
        Assert.Equal(0f, programme[0].Volume);
        tv.EnableVolume();
        Assert.Equal(0.8f, programme[0].Volume);

        tv.SetChannelUp();
        tv.TurnOffTV();
        game.RunSeconds(0.5f);
        Assert.Equal((0f, 0f), (tv._screen.Transform.LocalScale.Y, programme[0].Volume));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(180)]
    public void Each_tap_on_the_radio_is_one_step_and_its_aerial_lets_noise_in(float turn)
    {
        var task = new TaskRadioVolume { _targetVolume = 0.5f };
        var facing = Quaternion.Euler(0, turn, 0);
        using var game = DeviceGames.With(
            scene => scene.Spawn(Radios.Wireless(), facing * new Vector3(0, 0, 0.55f), facing),
            task
        );
        var (station, noise) = (
            game.Hear(sounds => sounds.RadioSecondProgram),
            game.Hear(sounds => sounds.RadioWhiteNoice)
        );
        game.Reload();
        game.Player.Ready().Land();

        game.Use("Volume", "Volume", "Tuning");
        Assert.True(task.IsCompleted);
        Heard(0, 0.52f);
        game.Use("Tuning");
        Heard(0.52f, 0);
        game.Use("Aerial");
        Heard(0.364f, 0.156f);
        game.Use("Station 3");
        Heard(0, 0.156f);
        game.Use("Station 2", "Volume", "Volume", "Volume");
        Heard(0.525f, 0.225f);

        void Heard(float music, float hiss) =>
            Near.Equal(new Vector3(music, hiss, 0), new(station[0].Volume, noise[0].Volume, 0), 0.002f);
    }

    [Fact]
    public void The_piano_plays_by_digits_and_pointer_and_a_wrong_key_starts_the_melody_over()
    {
        var task = new TaskPianoMelody { _melody = [KeyTone.C, KeyTone.E, KeyTone.Fd] };
        using var game = DeviceGames.With(scene => scene.Put(Pianos.Upright(), 0, 0, 0.75f), task);
        var notes = game.Hear(sounds => sounds.PianoLoudly);
        var pitches = new List<int>();
        game.Service<EnvironmentEventCollector>().OnPianoKeyPressed += key => pitches.Add(key._keyIndex);
        game.Player.Wait(4).Interact(game.Thing("Key 7").SceneObject).Wait(1);

        game.Type("1313");
        Point("Key 6");
        Assert.False(task.IsCompleted);
        game.Type("13");
        Point("Key 6");
        Assert.True(task.IsCompleted);
        Assert.Equal([0, 4, 0, 4, 6, 0, 4, 6], pitches);

        var key = game.Thing("Key 0").Get<PianoKey>();
        key.PlayKeySound(0);
        key.StopKeySound();
        key.PlayKeySound(0);
        game.RunSeconds(0.3f);
        Assert.Equal(notes[^1], notes.Single(note => note.IsValid));

        void Point(string name)
        {
            var top = DeviceGames.MiddleOf(game.Thing(name)) + Vector3.Up * 0.025f;
            game.Input.MoveMouseTo(game.Runtime.Graphics.MainCamera!.WorldToScreenPoint(top).AsVector2());
            game.RunSeconds(0.5f);
            game.Input.MoveMouseTo(Vector2.One);
        }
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
        Assert.True(Screen().HasKeyword("_SCREEN_ENABLED") && Screen().HasKeyword("_USE_SCREEN_EFFECT"));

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
        Assert.True(Screen().HasKeyword("_SCREEN_ENABLED") && !Screen().HasKeyword("_USE_SCREEN_EFFECT"));

        Material Screen() => game.Scene.Require<RateUSTV>().screenRenderers[0].SharedMaterial;
    }

    [Fact]
    public void The_secret_case_wakes_only_when_both_puzzles_are_solved()
    {
        using var game = new FixtureGame(scene => scene.Put(SecretCases.Console(), 0, 0, 1));
        var secret = game.Scene.Require<SecretCaseTV>();
        secret.OnBulbsLighted();
        game.RunSeconds(1.1f);
        Assert.Equal((false, 0f), State());

        secret.OnElectroPlugged();
        game.RunSeconds(1.1f);
        Assert.Equal((true, 1f), State());

        (bool, float) State() =>
            (secret.passwordBoard.IsActivated, secret.tVActivator.tvScreenMaterial.GetFloat("_EnablingPower"));
    }

    [Fact]
    public void Idle_devices_allocate_next_to_nothing()
    {
        using var game = new CatGame(scene =>
        {
            Prop[] devices =
            [
                Televisions.Television(),
                Televisions.RateUs(),
                Radios.Wireless(),
                Computers.Desktop(),
                MouseLaunchers.Cheese(),
                SmartCubes.Jumbled(),
            ];
            foreach (var (i, device) in devices.Index())
                scene.Put(device, i * 1.3f - 3, 0, 2);
        });
        game.RunSeconds(5);
        Assert.InRange(game.AllocatedIn(frames: 60), 0, 2000);
    }

    [Fact]
    public void The_password_board_takes_keys_once_activated_and_can_be_restored_as_solved()
    {
        var task = new TaskEnterCorrectPassword();
        using var game = DeviceGames.With(scene => scene.Put(PasswordBoards.Keypad("258"), 0, 0, 0.6f), task);
        var board = game.Scene.Require<PasswordBoardLogic>();
        game.Use("Pad 2");
        board.Activate();

        game.Use("Pad 5", "Pad 8", "Pad enter");
        Assert.Equal(("Decline!", false), (board.PasswordPanel._resultText.Text, task.IsCompleted));
        game.Player.Wait(1);
        game.Use("Pad 2", "Pad 7", "Pad backspace", "Pad 5", "Pad 8");
        game.Player.Wait(2);
        Assert.Equal(
            ("Opened!", 1f, true),
            (board.PasswordPanel._resultText.Text, board.PasswordPanel._resultText.Alpha, task.IsCompleted)
        );

        game.Reload();
        var point = game.Spawn(new ScenePointUpdatePasswordLogic { StateIndex = 1 });
        point.Init();
        point.RealizeState();
        game.Player.Ready().Land();
        game.Use("Pad 1");
        var display = game.Scene.Require<PasswordPanel>();
        Assert.Equal(("Opened!", ""), (display._resultText.Text, display._textInput.Text.Text));
    }
}
