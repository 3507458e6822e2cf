/*
 * Sets up what the audio tests share: a runtime, a listener and three sounds made from one clip.
 * Start turns an event into a playing instance. Record renders interleaved stereo and splits it by
 * ear, and Listen reduces that to two peaks. Rendering moves the sound on but runs no frame, so
 * tests advance game time through Test.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Audio;

/// <summary>A runtime with a listener at the origin and a bank of plain tones.</summary>
internal sealed class SoundStage : IDisposable
{
    public const float ToneLevel = 0.5f;
    public const string LoopBus = "bus:/Loops/Machines";

    public static readonly SoundEvent Beep = new("Beep");
    public static readonly SoundEvent Hum = new("Hum");
    public static readonly SoundEvent Tune = new("Tune");

    public SoundStage()
    {
        // Hum's variants are chosen by "mode" in the order given: 0 is plain, 1 an octave higher,
        // 2 muffled. Changing the order breaks the tests that set the mode.
        var hum = new SoundVariant(Clip);
        Audio.Load(
            new SoundBank([
                new SoundDefinition("Beep", new SoundVariant(Clip)),
                new SoundDefinition("Hum", hum, hum with { Pitch = 2f }, hum with { MuffledAbove = 50f })
                {
                    IsLoop = true,
                    Bus = LoopBus,
                    Parameter = "mode",
                    FadeOutSeconds = 0.3f,
                },
                new SoundDefinition("Tune", hum) { IsPositional = false },
            ])
        );
        Audio.Listener = Test.Spawn(new SceneObject("Ears")).Transform;
    }

    /// <summary>
    /// Initialisers run before the constructor's body, which needs both this runtime and Clip.
    /// </summary>
    public TestRuntime Test { get; } = new();

    public AudioSystem Audio => Test.Runtime.Audio;

    /// <summary>Half a second at 400 Hz.</summary>
    public SoundClip Clip { get; } =
        new(
            0.5f,
            wave =>
            {
                // Half a second holds 200 whole cycles of 400 Hz, so the end of the clip meets its
                // beginning and a loop has no jump of its own.
                for (var i = 0; i < wave.Length; i++)
                    wave[i] = ToneLevel * MathF.Sin(MathF.Tau * 400f * i / SoundClip.SampleRate);
            }
        );

    public SoundInstance Start(SoundEvent sound)
    {
        // The handle is not released, so it can still be asked about after the sound has ended.
        var instance = Audio.CreateInstance(sound);
        instance.Start();
        return instance;
    }

    public (float[] Left, float[] Right) Record(float seconds = 0.1f)
    {
        // Cutting to a whole number before doubling keeps the length even, so the buffer holds
        // complete pairs of left and right.
        var stereo = new float[2 * (int)(seconds * AudioSystem.OutputRate)];
        Audio.Render(stereo);
        return ([.. stereo.Where((_, i) => i % 2 == 0)], [.. stereo.Where((_, i) => i % 2 == 1)]);
    }

    /// <summary>The peak in each ear, once changes of gain have settled.</summary>
    public (float Left, float Right) Listen()
    {
        // This part is thrown away. The 0.02 s after it hold eight cycles of the tone, enough to
        // catch its crest. A call thus uses up 0.08 s of the sound.
        Record(0.06f);
        var (left, right) = Record(0.02f);
        return (left.Max(MathF.Abs), right.Max(MathF.Abs));
    }

    public void Dispose() => Test.Dispose();
}
