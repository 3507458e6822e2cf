/*
 * Holds a clip half made, by blocking its wave function on an event, and checks that frames and
 * the device go on meanwhile. Speaker takes the place of a device: the runtime hands it a feed
 * through Start, and Pull asks that feed for samples when the test wants them. Disposing the
 * runtime must call Stop, which clears the feed.
 */
using Housecat.Engine.Audio;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Audio;

public sealed class SoundOutputTests
{
    [Fact]
    public void A_sound_that_is_still_being_synthesised_holds_up_neither_the_frame_nor_the_device()
    {
        using var mayFinish = new ManualResetEventSlim();
        var clip = new SoundClip(
            1,
            wave =>
            {
                // The wait has a limit, so synthesis on the test's own thread would delay the run
                // but not hang it.
                mayFinish.Wait(TimeSpan.FromSeconds(20));
                Array.Fill(wave, 0.5f);
            }
        );
        var speaker = new Speaker();
        using (var test = new TestRuntime(new RuntimeOptions { SoundOutput = speaker }))
        {
            test.Runtime.Audio.Load(new SoundBank([new SoundDefinition("Slow", new SoundVariant(clip))]));
            test.Runtime.Audio.Play(new SoundEvent("Slow"), Vector3.Zero);
            test.RunFrames(2);
            // The event is not set yet, so the sound is playing but has no samples. The device
            // must get silence at once.
            Assert.Equal(0, speaker.Pull());

            mayFinish.Set();
            // The wave is filled on another thread, so its end has to be polled for.
            Assert.True(SpinWait.SpinUntil(() => clip.IsReady, TimeSpan.FromSeconds(20)));
            Assert.Equal(0.5f, speaker.Pull(), 0.01f);
        }

        Assert.Null(speaker.Feed);
    }

    private sealed class Speaker : ISoundOutput
    {
        public SoundFeed? Feed { get; private set; }

        public void Start(SoundFeed feed) => Feed = feed;

        public void Stop() => Feed = null;

        public float Pull()
        {
            var stereo = new float[256];
            Feed!(stereo);
            // The last sample, in the right ear, leaves the rest of the buffer for the sound to
            // rise from silence.
            return stereo[^1];
        }
    }
}
