/*
 * Checks which ambience belongs to which scene, how volumes fade, and which sounds each stop call
 * ends. The tests give orders to the game's sound service and then ask the engine's audio what is
 * playing or how loud a bus is. xUnit makes a new instance for each test, so each has its own
 * running game, and time passes only when the test runs it.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Sound;

public sealed class AudioEventSystemTests : IDisposable
{
    private readonly FixtureGame _game = new();

    private AudioEventSystem Sounds => _game.Service<AudioEventSystem>();

    private AudioSystem Audio => _game.Runtime.Audio;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(SceneType.GrannyHouseScene, "MainSceneLoop")]
    [InlineData(SceneType.WardrobeScene, "MainSceneLoop")]
    [InlineData(SceneType.TutorialScene, "TutorialSceneLoop")]
    [InlineData(SceneType.GrannyGarageScene, "GarageLoop")]
    [InlineData(SceneType.ButcherShopScene, "ButcherLoop")]
    [InlineData(SceneType.SecretRoomScene, "SecretRoomLoop")]
    [InlineData(SceneType.OutsideScene, "OutsideLoop")]
    [InlineData(SceneType.MainMenu, null)]
    public void A_scene_plays_its_own_ambience_and_not_the_last_ones(SceneType scene, string? ambience)
    {
        var started = new List<string?>();
        // Listening begins after the game has started, so the list holds just what is started from
        // here on.
        Audio.Started += sound => started.Add(sound.Event.Name);

        _game.Define(scene, _ => { });
        _game.Load(scene);
        // The load and this call together may start the loop only once, as the expected list has a
        // single entry.
        Sounds.Init();
        _game.RunSeconds(30);

        Assert.Equal(ambience is null ? [] : [ambience], started);
        Assert.Equal(started.Count, Audio.CountPlaying(new SoundEvent(ambience)));
        // Scenes with another ambience, and the menu with none, must have the house loop silent.
        Assert.Equal(ambience == "MainSceneLoop", Audio.IsPlaying(Sounds.MainSceneLoop));
    }

    [Fact]
    public void The_splash_waits_a_second_and_then_fades_its_loop_in()
    {
        Sounds.SetMasterVolume(0, 0);
        _game.Define(SceneType.SplashScene, _ => { });
        _game.Load(SceneType.SplashScene);

        // RunUntil gives the seconds it took: about one until the loop starts, and about one more
        // until the volume has risen from 0 to 1.
        Assert.Equal(1, _game.RunUntil(() => Audio.IsPlaying(Sounds.SplashSceneLoop), withinSeconds: 2), 0.1f);
        Assert.Equal(1, _game.RunUntil(() => Sounds.MasterVolume == 1, withinSeconds: 2), 0.1f);
    }

    [Fact]
    public void The_last_fade_wins_even_while_the_game_is_paused()
    {
        // With the time scale at 0 the fades below can finish only if they do not follow the
        // scaled game time.
        _game.Runtime.Time.TimeScale = 0;
        Sounds.SetMasterVolume(0, 2);
        Sounds.SetLoopedSoundsVolume(0.25f, 0.1f);
        Sounds.SetCharactersVolume(0.5f, 0.1f);
        _game.RunSeconds(0.5f);

        // Replaces the two-second fade to 0 after half a second. The wait that follows goes past
        // the end of both, so an old fade still running would have left 0.
        Sounds.SetMasterVolume(1, 0.2f);
        _game.RunSeconds(2);

        Assert.Equal(1, Sounds.MasterVolume);
        Assert.Equal(0.25f, Audio.GetBus(SoundBuses.Looped).Volume);
        Assert.Equal(0.5f, Audio.GetBus(SoundBuses.Characters).Volume);
    }

    [Fact]
    public void Each_stop_silences_its_own_bus()
    {
        // The third sound is not started below: it is the ambience already playing, and only the
        // last stop may end it.
        SoundEvent[] sounds = [Sounds.FanLoop, Sounds.DogSleeping, Sounds.MainSceneLoop];
        Sounds.CreateSoundInstance(Sounds.FanLoop).Start();
        Sounds.PlayOnObject(Sounds.DogSleeping, _game.Spawn(new SceneObject("Dog")));

        Sounds.StopLoopedSounds();
        Assert.Equal([false, true, true], sounds.Select(Audio.IsPlaying));
        Sounds.StopCharactersSounds();
        Assert.Equal([false, false, true], sounds.Select(Audio.IsPlaying));
        Sounds.StopAllSounds();
        Assert.DoesNotContain(sounds, Audio.IsPlaying);
    }

    [Fact]
    public void The_cat_purrs_once_at_a_time_and_again_after_a_reload()
    {
        Sounds.PlayPurring();
        Sounds.PlayPurring();
        _game.RunSeconds(5);
        // Five seconds on, the purr is still there and still single, although it was asked for
        // twice.
        Assert.Equal(1, Audio.CountPlaying(Sounds.CatPurr));

        _game.Reload();
        // The reload must also clear what blocks a second purr, or this call would do nothing.
        Sounds.PlayPurring();
        Assert.Equal(1, Audio.CountPlaying(Sounds.CatPurr));

        Sounds.StopPurring();
        // Stopping lets the purr run out instead of cutting it, so it still plays now and gets a
        // second to end.
        Assert.True(Audio.IsPlaying(Sounds.CatPurr));
        _game.RunUntil(() => !Audio.IsPlaying(Sounds.CatPurr), withinSeconds: 1);
    }

    [Fact]
    public void A_jump_does_not_cut_a_meow_short()
    {
        Sounds.PlayMeow();
        Sounds.PlayJumpStart();
        // A few frames give the jump the chance to displace the meow before both are checked.
        _game.RunFrames(3);

        Assert.True(Audio.IsPlaying(Sounds.CatMeowOnTrigger));
        Assert.True(Audio.IsPlaying(Sounds.JumpStart));
    }
}
