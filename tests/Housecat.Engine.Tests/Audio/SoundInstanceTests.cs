/*
 * Follows sounds through their life: created, started, released, stopped, faded or tied to an
 * object. Time moves mainly by running frames, and the results are read from handles, from
 * LoopingSound and from the counts of AudioSystem. Where a level matters, Listen renders a little
 * audio without running a frame. The stage is new for each case, so counts and messages start from
 * nothing.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Testing;
using static Housecat.Engine.Tests.Audio.SoundStage;

namespace Housecat.Engine.Tests.Audio;

public sealed class SoundInstanceTests : IDisposable
{
    private readonly SoundStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_released_sound_finishes_in_real_time_without_being_synthesised()
    {
        // Stops game time, so only real time can bring the sounds to their end.
        _stage.Test.Runtime.Time.TimeScale = 0;
        var released = _stage.Start(Beep);
        var kept = _stage.Start(Beep);
        released.Release();

        // At 60 frames a second 27 frames are 0.45 s, just short of the clip's 0.5 s. Six more
        // make 0.55 s, just past it.
        _stage.Test.RunFrames(27);
        Assert.True(released.IsPlaying);

        _stage.Test.RunFrames(6);
        Assert.False(released.IsValid);
        // The end frees only the released handle. The kept one stays valid until its owner lets
        // go.
        Assert.True(kept is { IsValid: true, IsPlaying: false });
        // Nothing was rendered, so the clip has no wave yet. The end must therefore come from the
        // clip's stated length.
        Assert.False(_stage.Clip.IsReady);
    }

    [Fact]
    public void A_dead_handle_cannot_touch_the_sound_that_took_its_place()
    {
        var old = _stage.Audio.CreateInstance(Hum);
        // A low volume and the muffled mode are left behind on purpose. If the next sound took
        // over either of them, its level would miss ToneLevel.
        old.SetVolume(0.2f);
        old.SetParameter("mode", 2);
        old.Release();
        // A released sound gives up its place when a frame runs, so the next one can take it.
        _stage.Test.RunFrames(1);
        var fresh = _stage.Start(Hum);

        old.SetVolume(0);
        old.Stop();

        Assert.True(fresh.IsPlaying);
        Assert.Equal(ToneLevel, _stage.Listen().Left, 0.01f);
    }

    [Fact]
    public void Empty_and_unknown_events_are_silent_and_the_unknown_one_is_reported_once()
    {
        SoundEvent[] sounds = [default, new("Moo"), new("Moo")];

        // Start also calls Start on the invalid handle, which must do nothing rather than throw.
        Assert.All(sounds, sound => Assert.False(_stage.Start(sound).IsValid));
        Assert.Single(_stage.Test.Messages);
    }

    [Fact]
    public void A_fade_out_takes_the_events_time()
    {
        var hum = _stage.Start(Hum);
        hum.FadeOut();

        // Nine frames are 0.15 s, half of Hum's fade of 0.3 s, hence half the level. The fade goes
        // by frames: if the 0.08 s rendered by Listen moved it on, the peak would miss the
        // tolerance.
        _stage.Test.RunFrames(9);
        Assert.Equal(ToneLevel / 2, _stage.Listen().Left, 0.02f);

        _stage.Test.RunFrames(10);
        Assert.False(hum.IsPlaying);
    }

    [Fact]
    public void Stopping_a_bus_spares_the_others()
    {
        var hum = _stage.Start(Hum);
        var beep = _stage.Start(Beep);

        // Hum plays on bus:/Loops/Machines, below this bus, so the stop has to reach down the
        // tree.
        _stage.Audio.GetBus("bus:/Loops").StopAll();

        Assert.False(hum.IsPlaying);
        Assert.True(beep.IsPlaying);
    }

    [Fact]
    public void A_looping_sound_plays_once_follows_its_object_and_can_restart_during_its_fade()
    {
        var fan = _stage.Test.Spawn(new SceneObject("Fan")).Transform;
        var loop = new LoopingSound();

        loop.Play(Hum, fan);
        // A second Play while the sound runs starts no second one, but its volume is taken over.
        loop.Play(Hum, fan, volume: 0.3f);
        fan.Position = Vector3.One;
        _stage.Test.RunSeconds(2);
        Assert.Equal(1, _stage.Audio.CountPlaying(Hum));
        Assert.Equal(Vector3.One, loop.Instance.Position);
        Assert.Equal(0.3f, loop.Instance.Volume);

        loop.FadeOut();
        loop.Play(Hum, fan);
        // One second outlasts the 0.3 s fade, so the count shows that the sound asked for during
        // the fade lives on, and only once.
        _stage.Test.RunSeconds(1);
        Assert.Equal(1, _stage.Audio.CountPlaying(Hum));
    }

    [Fact]
    public void Destroying_an_object_ends_its_loop_and_lets_its_one_shot_finish()
    {
        var vase = _stage.Test.Spawn(new SceneObject("Vase"));
        var loop = new LoopingSound();
        loop.Play(Hum, vase.Transform);
        _stage.Audio.Play(Beep, vase.Transform);

        vase.Destroy();
        // Longer than Hum's fade of 0.3 s, shorter than Beep's 0.5 s, so one has ended and the
        // other has not.
        _stage.Test.RunSeconds(0.4f);

        Assert.False(loop.IsPlaying);
        Assert.True(_stage.Audio.IsPlaying(Beep));
    }

    [Fact]
    public void A_loop_played_as_a_one_shot_ends_after_one_round()
    {
        _stage.Audio.Play(Hum, _stage.Audio.Listener!);

        // One round is the clip's half second. RunUntil gives the seconds that passed.
        Assert.Equal(0.5f, _stage.Test.RunUntil(() => !_stage.Audio.IsPlaying(Hum), withinSeconds: 1), 0.05f);
    }

    [Fact]
    public void Playing_sounds_allocates_nothing_once_warm()
    {
        var buffer = new float[1600];
        // The first round fills the pools and synthesises the clip. Its hundred frames outlast a
        // beep about three times, so sounds also end and give back their places.
        PlayFrames();

        Assert.Equal(0, Allocation.Of(PlayFrames));

        void PlayFrames()
        {
            for (var frame = 0; frame < 100; frame++)
            {
                _stage.Audio.Play(Beep, Vector3.One);
                _stage.Audio.Render(buffer);
                _stage.Test.RunFrames(1);
            }
        }
    }
}
