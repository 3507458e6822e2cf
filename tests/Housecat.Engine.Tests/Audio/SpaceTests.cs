/*
 * Measures how distance, direction, walls and rooms colour a sound. Hear plays a click, runs
 * frames so that the runtime takes in the new state, and pulls the left ear's wave from Speaker.
 * Brightness then judges how dull the wave is, and Level how much of an echo is left. The listener
 * starts at the origin facing +Z, so a negative Z lies behind it.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Audio;

/// <summary>What a place does to a sound. The sound is a click, which holds all pitches.</summary>
public sealed class SpaceTests : IDisposable
{
    private const int WallLayer = 0;

    private static readonly SoundEvent Click = new("Click");

    private readonly Speaker _speaker = new();
    private readonly TestRuntime _test;

    public SpaceTests()
    {
        _test = new TestRuntime(new RuntimeOptions { SoundOutput = _speaker });
        // A single sample that isn't zero holds all frequencies equally, so whatever is filtered
        // out shows.
        var clip = new SoundClip(0.01f, wave => wave[10] = 0.9f);
        // Synthesises the wave now. Otherwise the first click could be pulled before it was ready
        // and be heard as silence.
        clip.Prepare();
        Audio.Load(new SoundBank([new SoundDefinition("Click", new SoundVariant(clip))]));
        Audio.Listener = _test.Spawn(new SceneObject("Ears")).Transform;
    }

    private AudioSystem Audio => _test.Runtime.Audio;

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Sounds_from_afar_from_behind_and_from_behind_a_wall_are_duller()
    {
        // Brightness divides the energy of the steps between samples by the energy of the samples,
        // so loudness cancels out. A lone sample of 0.9 gives the square root of 2 * 0.81 / 0.81,
        // about 1.41, and smoothing lowers it.
        var near = Brightness(Hear(new(0, 0, 1)));
        var far = Brightness(Hear(new(0, 0, 8)));
        var behind = Brightness(Hear(new(0, 0, -1)));

        Audio.Walls = LayerMask.Of(WallLayer);
        // The sofa stands across the straight line from ear to sound, but at 0.8 m high it must
        // not muffle. The wall spawned below is 6 m high and must.
        _test.Spawn(new BoxCollider { Size = new(4, 0.8f, 0.1f) }, at: new(0, 0, 3));
        // Lets the new collider settle into the physics before the click is played.
        _test.RunFrames();
        var beyondSofa = Brightness(Hear(new(0, 0, 8)));
        _test.Spawn(new BoxCollider { Size = new(4, 6, 0.1f) }, at: new(0, 0, 4));
        _test.RunFrames();
        var beyondWall = Brightness(Hear(new(0, 0, 8)));

        Assert.True(far < 0.8 * near);
        Assert.True(behind < 0.8 * near);
        Assert.Equal(far, beyondSofa, 0.01 * far);
        Assert.True(beyondWall < 0.6 * far);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(1.2f)]
    public void A_room_answers_for_as_long_as_it_should_and_the_open_air_not_at_all(float seconds)
    {
        var rooms = new RoomEchoes();
        // The room reaches 2.5 m from the origin, so the listener starts inside it. Muffling only
        // above 20 kHz leaves the decay almost untouched.
        rooms.Add(new Bounds(Vector3.Zero, new Vector3(5)), new Echo(seconds, Loudness: 0.5f, MuffledAbove: 20_000));
        _test.Spawn(rooms);
        var inside = Hear(Vector3.UnitZ, seconds);
        Audio.Listener!.Position = new(0, 0, 20);
        // Not measured: its two seconds let the room's echo, 1.2 s at the longest, die away before
        // the outside is judged.
        Hear(new(0, 0, 21), seconds: 2);
        var outside = Hear(new(0, 0, 21), seconds);

        // Halfway it has fallen by 30 dB.
        var early = Level(inside, 0.25f * seconds, 0.35f * seconds);
        // The two windows lie half the echo's length apart. An echo's length is the time it takes
        // to fall by 60 dB, so half of it should cost 30.
        var late = Level(inside, 0.75f * seconds, 0.85f * seconds);
        Assert.Equal(-30, 20 * Math.Log10(late / early), 5d);
        // Skips the click itself: for 0.3 s the window opens at 0.015 s, after the clip's 0.01 s.
        // From there on the open air must be exactly silent.
        Assert.Equal(0, Level(outside, 0.05f * seconds, seconds));
    }

    private static double Level(float[] wave, float from, float to)
    {
        // The root mean square of the stretch between two times in seconds. The wave must reach as
        // far as the later one.
        var part = wave[(int)(from * AudioSystem.OutputRate)..(int)(to * AudioSystem.OutputRate)];
        return Math.Sqrt(part.Average(sample => (double)sample * sample));
    }

    /// <summary>How steep the wave is for its size.</summary>
    private static double Brightness(float[] wave) =>
        Math.Sqrt(
            wave.Zip(wave.Skip(1), (a, b) => (double)(b - a) * (b - a)).Sum()
                / wave.Sum(sample => (double)sample * sample)
        );

    private float[] Hear(Vector3 at, float seconds = 0.05f)
    {
        Audio.Play(Click, at);
        // The click was only asked for so far. Running frames before the pull lets its position,
        // the walls and the room take effect.
        _test.RunFrames();
        return _speaker.Pull(seconds);
    }

    private sealed class Speaker : ISoundOutput
    {
        private SoundFeed? _feed;

        public void Start(SoundFeed feed) => _feed = feed;

        public void Stop() => _feed = null;

        /// <summary>The left ear.</summary>
        public float[] Pull(float seconds)
        {
            var stereo = new float[2 * (int)(seconds * AudioSystem.OutputRate)];
            _feed!(stereo);
            return [.. stereo.Where((_, i) => i % 2 == 0)];
        }
    }
}
