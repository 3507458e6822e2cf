/*
 * Tests the job system: dependencies, completion on frames, failures and allocation. Jobs are
 * scheduled on a runtime's Jobs and return handles, which later jobs can depend on and which
 * Complete waits for. The runtime's IsRealTime option decides whether a job's end is tied to a
 * frame, so several tests differ in it.
 */
using Housecat.Engine.Jobs;
using Housecat.Engine.Timing;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Jobs;

public sealed class JobTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Jobs_wait_for_those_they_depend_on_and_visit_each_index_once(bool isRealTime)
    {
        using var test = new TestRuntime(new RuntimeOptions { IsRealTime = isRealTime });
        var jobs = test.Runtime.Jobs;
        for (var round = 0; round < 500; round++)
        {
            // The sum starts at -1 so that a job that did not run is noticed even in round 0,
            // where the arrays are empty and the right sum is 0.
            var (left, right, sum) = (new int[round], new int[round], -1);
            var filled = jobs.Schedule(() => Array.Fill(left, 1));
            var both = jobs.Combine(
                jobs.ScheduleParallel(new Double(left), round, 7, filled),
                jobs.Schedule(() => Array.Fill(right, 3))
            );
            var summed = jobs.Schedule(() => sum = left.Sum() + right.Sum(), both);
            // In every third round a frame passes between scheduling and completing, so both ways
            // of getting jobs done are covered.
            if (round % 3 == 0)
                test.RunFrames();
            summed.Complete();
            // Each index holds 1 doubled to 2, plus 3. In round 4 that is 8 + 12 = 20. An index
            // missed would add 1 in place of 2, and one visited twice 4.
            Assert.Equal(round * 5, sum);
            Assert.True(filled.IsDone);
        }
    }

    [Fact]
    public void Headless_a_job_is_done_on_the_next_frame_however_fast_it_was_and_knows_its_runtime()
    {
        using var test = new TestRuntime();
        Runtime? seen = null;
        var handle = test.Runtime.Jobs.Schedule(() => Volatile.Write(ref seen, Runtime.Current));
        // Waits until the job's body has really run on its other thread, without a frame. Only
        // then does the next line show that the handle itself waits for the frame.
        Assert.True(SpinWait.SpinUntil(() => Volatile.Read(ref seen) is not null, TimeSpan.FromSeconds(60)));
        Assert.False(handle.IsDone);

        test.RunFrames();
        Assert.True(handle.IsDone);
        Assert.Same(test.Runtime, seen);
    }

    [Fact]
    public void In_real_time_frames_go_on_while_a_job_runs()
    {
        using var test = new TestRuntime(new RuntimeOptions { IsRealTime = true });
        using var release = new ManualResetEventSlim();
        // The time limit keeps the test from hanging: if frames waited for the job, it would end
        // after 30 seconds and the check of IsDone would fail.
        var handle = test.Runtime.Jobs.Schedule(() => release.Wait(TimeSpan.FromSeconds(30)));
        test.RunFrames(3);
        Assert.False(handle.IsDone);
        release.Set();
        handle.Complete();
    }

    [Fact]
    public void A_failure_reaches_whoever_completes_the_chain_or_else_the_log()
    {
        using var test = new TestRuntime();
        var jobs = test.Runtime.Jobs;
        var chain = jobs.Schedule(() => { }, jobs.Schedule(() => throw new FormatException()));
        // The failure of the first job passes on to the one that depends on it. Once thrown here
        // it is dealt with, so the next frame must run without an exception.
        Assert.Throws<FormatException>(chain.Complete);
        test.RunFrames();

        jobs.Schedule(() => throw new FormatException());
        // Nobody completes this job, so its failure comes out of the frame, wrapped in another
        // exception.
        Assert.IsType<FormatException>(Assert.ThrowsAny<Exception>(() => test.RunFrames()).InnerException);
    }

    [Fact]
    public void Scheduling_in_every_frame_makes_no_garbage()
    {
        using var test = new TestRuntime();
        var (jobs, job) = (test.Runtime.Jobs, new Double(new int[256]));
        test.Runtime.Loop.On(
            FramePhase.Finish,
            () => jobs.ScheduleParallel(job, 256, 128, jobs.ScheduleParallel(job, 256, 128))
        );

        Assert.Equal(0, test.AllocatedIn(20));
    }

    private readonly struct Double(int[] numbers) : IParallelJob
    {
        /// <summary>
        /// Copies of the struct share one array, so the caller sees the results. Each index touches
        /// its own element and needs no lock.
        /// </summary>
        public void Execute(int index) => numbers[index] *= 2;
    }
}
