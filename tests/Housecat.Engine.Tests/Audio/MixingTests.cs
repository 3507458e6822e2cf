/*
 * Checks what the mixer puts out by measuring rendered samples. A test starts sounds on its own
 * SoundStage, changes a position, volume, bus or parameter, then reads peaks through Listen or
 * whole waves through Record. No frames are run here, so playback moves on only by what is
 * rendered. xUnit builds a new instance for each case, so no sound carries over, and Dispose ends
 * the runtime.
 */
using Housecat.Engine.Audio;
using static Housecat.Engine.Tests.Audio.SoundStage;

namespace Housecat.Engine.Tests.Audio;

public sealed class MixingTests : IDisposable
{
    private readonly SoundStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_sound_on_the_left_is_louder_on_the_left_until_the_listener_turns_round()
    {
        // The sound stays at x = -1. Half a turn about Y puts it on the listener's right, so the
        // louder ear must swap.
        _stage.Start(Hum).PlaceAt(new Vector3(-1, 0, 0));
        var facingForward = _stage.Listen();
        _stage.Audio.Listener!.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
        var facingBack = _stage.Listen();

        Assert.True(facingForward.Left > 2 * facingForward.Right);
        Assert.True(facingBack.Right > 2 * facingBack.Left);
    }

    [Theory]
    [InlineData("Beep", 1, 0.48f, 0.51f)]
    [InlineData("Beep", 6, 0.08f, 0.14f)]
    [InlineData("Beep", 40, 0, 0)]
    [InlineData("Tune", 40, 0.48f, 0.51f)]
    public void Distance_quietens_positional_sounds_only(string name, float metres, float least, float most)
    {
        // Full level is the clip's peak of 0.5. Beep falls to about a fifth of that at 6 m and to
        // exactly zero at 40 m, while Tune, with IsPositional off, keeps all of it.
        _stage.Audio.Play(new SoundEvent(name), new Vector3(0, 0, metres));

        Assert.InRange(_stage.Listen().Left, least, most);
    }

    [Theory]
    [InlineData(LoopBus, true)]
    [InlineData("bus:/Loops", true)]
    [InlineData("bus:/", true)]
    [InlineData("bus:/Other", false)]
    public void Muting_a_bus_silences_what_feeds_it(string path, bool isSilent)
    {
        _stage.Start(Hum);
        // Lets the hum sound first, so the mute has to act on something already playing. Hum feeds
        // bus:/Loops/Machines, so that bus, its parent and the root must all silence it.
        _stage.Listen();
        _stage.Audio.GetBus(path).Volume = 0;

        Assert.Equal(isSilent, _stage.Listen().Left < 0.001f);
    }

    [Fact]
    public void Every_take_is_heard_before_one_is_repeated()
    {
        // Constant waves make the peak name the take: 0.2 heard means the second one.
        SoundClip[] takes =
        [
            .. new[] { 0.1f, 0.2f, 0.3f }.Select(level => new SoundClip(1, wave => Array.Fill(wave, level))),
        ];
        _stage.Audio.Load(new SoundBank([new SoundDefinition("Varied", new SoundVariant(takes))]));

        float[] heard =
        [
            .. Enumerable
                .Range(0, 6)
                .Select(_ =>
                {
                    var sound = _stage.Start(new SoundEvent("Varied"));
                    var level = _stage.Listen().Left;
                    sound.Stop();
                    // Renders past the stopped sound, which would otherwise add to the next peak.
                    _stage.Listen();
                    return MathF.Round(level, 1);
                }),
        ];

        // Sorting leaves the order of the takes free. The second round must then repeat the first
        // exactly.
        Assert.Equal([0.1f, 0.2f, 0.3f], heard[..3].Order());
        Assert.Equal(heard[..3], heard[3..]);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 0.05f)]
    public void Only_a_loop_without_a_tune_starts_anywhere(float pitchSpread, float leastDifference)
    {
        // The wave climbs from 0 to 1 in ten seconds, so its level tells where playback began:
        // about 0.4 means four seconds in.
        var rising = new SoundClip(
            10,
            wave => Array.ForEach([.. Enumerable.Range(0, wave.Length)], i => wave[i] = (float)i / wave.Length)
        );
        var loop = new SoundDefinition("Rising", new SoundVariant(rising)) { IsLoop = true, PitchSpread = pitchSpread };
        _stage.Audio.Load(new SoundBank([loop]));

        var (first, second) = (Begin(), Begin());

        // Without a spread both starts must agree to 0.001. With one, they must lie at least 0.05
        // apart, which is half a second of the ramp.
        Assert.InRange(MathF.Abs(first - second), leastDifference, leastDifference == 0 ? 0.001f : 1);

        float Begin()
        {
            var sound = _stage.Start(new SoundEvent("Rising"));
            var level = _stage.Listen().Left;
            sound.Stop();
            _stage.Listen();
            return level;
        }
    }

    [Fact]
    public void Volume_may_exceed_one_but_the_mix_never_clips()
    {
        var hum = _stage.Start(Hum);
        hum.SetVolume(1.5f);
        Assert.Equal(1.5f * ToneLevel, _stage.Listen().Left, 0.01f);

        // Twenty times 0.5 would be a peak of 10, yet the output must stay within 1 and still be
        // loud.
        hum.SetVolume(20);
        Assert.InRange(_stage.Record().Left.Max(MathF.Abs), 0.9f, 1f);
    }

    [Fact]
    public void A_loop_starts_wraps_and_stops_without_a_click()
    {
        var hum = _stage.Start(Hum);
        // The clip lasts 0.5 s, so this crosses its seam twice. It also ends after 480.24 cycles,
        // near a crest, where an abrupt stop would jump the furthest.
        var playing = _stage.Record(1.2006f).Left;
        hum.Stop();
        // The leading zero is the silence before the sound, so a jump at the very first sample
        // counts too.
        float[] all = [0, .. playing, .. _stage.Record().Left];

        // A sine of peak A and frequency f changes by at most A * 2 * pi * f / rate between
        // samples. Anything over 5% steeper is a click.
        var steepestOfTheTone = ToneLevel * MathF.Tau * 400 / AudioSystem.OutputRate;
        Assert.True(all.Zip(all.Skip(1), (a, b) => MathF.Abs(a - b)).Max() < 1.05f * steepestOfTheTone);
        Assert.True(playing[^500..].Max() > 0.45f);
        Assert.Equal(0, _stage.Listen().Left);
    }

    [Fact]
    public void The_parameter_switches_the_variant_of_a_playing_sound()
    {
        var hum = _stage.Start(Hum);
        Assert.Equal(400, Hertz(), 10f);

        // Mode 1 picks the variant with pitch 2, and the instance's own pitch multiplies it: 400 *
        // 2 * 1.5 = 1200.
        hum.SetParameter("mode", 1);
        hum.SetPitch(1.5f);
        Assert.Equal(1200, Hertz(), 10f);

        // A value past the last variant falls back to that last one, which is muffled above 50 Hz.
        // The tone lies far above that, so little of it is left.
        hum.SetParameter("mode", 99);
        Assert.InRange(_stage.Listen().Left, 0.01f, 0.1f);

        float Hertz()
        {
            var left = _stage.Record(0.25f).Left;
            // Counts upward zero crossings in a quarter of a second: 100 of them make 400 Hz. One
            // crossing more or less shifts the result by 4, within the tolerance of 10.
            return 4 * left.Zip(left.Skip(1)).Count(pair => pair is { First: < 0, Second: >= 0 });
        }
    }
}
