/*
 * Drives a FramePacer with made-up times, so that 20 seconds of play are tested without waiting.
 * Each turn waits as told, takes the frames that are due and moves the clock past the drawing.
 */
using Housecat.Desktop.Hosting;

namespace Housecat.Desktop.Tests.Hosting;

public sealed class FramePacerTests
{
    private const double Frame = 1.0 / 60;

    [Theory]
    [InlineData(144, 0.002, 60, 1)]
    [InlineData(60, 0.002, 60, 1)]
    [InlineData(50, 0.002, 60, 2)]
    [InlineData(60, 0.045, 60, 3)]
    [InlineData(60, 0.095, 40, 4)]
    public void Frames_keep_their_rate_on_any_monitor_until_drawing_takes_over_four_frames(
        int monitorRate,
        double drawingTime,
        int framesPerSecond,
        int mostFrames
    )
    {
        const int Seconds = 20;
        var pacer = new FramePacer();
        var jitter = new Random(1);
        var batches = new List<int>();
        for (var now = 0.0; now < Seconds; )
        {
            now += pacer.TimeToWait(now);
            batches.Add(pacer.TakeFrames(now, Frame));
            // A drawing ends at the next refresh of the monitor, plus up to 1 ms of jitter. At 60
            // Hz, 0.095 s is 5.7 refreshes and becomes 6, or 0.1 s; with four frames each that
            // makes 40 a second.
            now = Math.Ceiling((now + drawingTime) * monitorRate) / monitorRate + jitter.NextDouble() * 0.001;
        }

        Assert.Equal(framesPerSecond, batches.Sum() / (double)Seconds, tolerance: 0.5);
        Assert.Equal(mostFrames, batches.Max());
    }

    [Fact]
    public void A_long_stall_is_not_made_up_by_running_fast()
    {
        var pacer = new FramePacer();
        pacer.TakeFrames(0, Frame);

        Assert.Equal(FramePacer.MostFramesPerDrawing, pacer.TakeFrames(5, Frame));
        // The rest of the 300 frames due is dropped, so the next one is a full frame away.
        Assert.Equal(Frame, pacer.TimeToWait(5), tolerance: 1e-9);
    }
}
