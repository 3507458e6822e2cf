/*
 * Drives MixPacer with a simulated clock and sound device, to check how it catches up after a long
 * suspension and after a short delay.
 */
using Housecat.Desktop.Sound;
using Housecat.Engine.Audio;

namespace Housecat.Desktop.Tests.Sound;

public sealed class MixPacerTests
{
    [Fact]
    public void What_a_suspended_device_missed_is_mixed_in_time_and_dropped()
    {
        const double Suspended = 2,
            Resumed = 17,
            End = 20;
        var pacer = new MixPacer();
        var (taken, mixed, heard) = (0, 0, 0);
        for (var now = 0.0; now < End; now += 0.005)
        {
            // Each step lasts 1/200 s, so a running device takes that share of a second's frames.
            // Between 2 and 17 it takes none.
            if (now is < Suspended or > Resumed)
                taken += AudioSystem.OutputRate / 200;
            var (frames, areHeard) = pacer.Take(now, room: SoundDevice.Lead + taken - heard);
            mixed += frames;
            heard += areHeard ? frames : 0;

            // The mix never runs far behind the game, or all that it has missed would play at once.
            Assert.InRange(mixed / (double)AudioSystem.OutputRate, now - 0.3, now + 0.3);
        }

        // Of 20 seconds, 15 were suspended, so about 5 are heard.
        Assert.Equal(End - (Resumed - Suspended), heard / (double)AudioSystem.OutputRate, tolerance: 0.3);
    }

    [Fact]
    public void A_short_delay_is_made_up_without_losing_a_sound()
    {
        var pacer = new MixPacer();
        // The first call fills the lead and starts the clock.
        pacer.Take(0, SoundDevice.Lead);

        Assert.Equal((SoundDevice.Lead, true), pacer.Take(0.2, SoundDevice.Lead));
    }
}
