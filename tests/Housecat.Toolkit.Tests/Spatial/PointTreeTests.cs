/*
 * Compares PointTree with answers worked out by plain loops, then checks its batch jobs. The first
 * test builds trees over awkward layouts and asks for ranges, boxes and nearest neighbours. The
 * second moves points in an existing tree, rebuilds it in a job and makes the query jobs depend on
 * that rebuild.
 */
using Housecat.Engine.Maths;
using Housecat.Testing;
using Housecat.Toolkit.Spatial;
using Housecat.Toolkit.Unused;

namespace Housecat.Toolkit.Tests.Spatial;

public sealed class PointTreeTests
{
    public enum Layout
    {
        Scattered,
        Identical,
        SharedCoordinate,
        Grid,
    }

    [Theory]
    [InlineData(Layout.Scattered, 0)]
    [InlineData(Layout.Scattered, 1)]
    [InlineData(Layout.Scattered, 20_000)]
    [InlineData(Layout.Identical, 300)]
    [InlineData(Layout.SharedCoordinate, 500)]
    [InlineData(Layout.Grid, 3000)]
    public void Queries_agree_with_brute_force(Layout layout, int count)
    {
        // Seeding with the count makes a failing case repeat with the same points.
        var random = new SeededRandom(count);
        var points = Enumerable
            .Range(0, count)
            .Select(i =>
                layout switch
                {
                    Layout.Identical => Vector3.One,
                    Layout.SharedCoordinate => random.InsideUnitSphere.WithX(i % 2 * 8),
                    Layout.Grid => Vector3.Round(random.InsideUnitSphere * 4f),
                    _ => random.InsideUnitSphere * 5f,
                }
            )
            .ToArray();
        var tree = new PointTree(points, buildNow: true);

        foreach (var reach in new[] { 0f, 1f, 2f, 3f, 5f, 50f })
        {
            // Whole coordinates put Grid points at exactly the reach from the centre, which tests
            // that the limits are inclusive.
            var at = Vector3.Round(random.InsideUnitSphere * 3f);
            float Distance(int i) => Vector3.DistanceSquared(points[i], at);
            var (all, inSphere, inBox, nearest) = (
                Enumerable.Range(0, count),
                new List<int>(),
                new List<int>(),
                new int[Math.Min(count, 70)]
            );
            tree.QueryRange(at, reach, inSphere);
            tree.QueryBox(at, new Vector3(reach), inBox);
            tree.QueryKNearest(at, nearest);

            Assert.Equal(all.Where(i => Distance(i) <= reach * reach), inSphere.Order());
            // Range results come farthest first. Comparing distances instead of indices leaves the
            // order of equally distant points open.
            Assert.Equal(inSphere.Select(Distance).OrderDescending(), inSphere.Select(Distance));
            Assert.Equal(all.Where(i => Vector3.Abs(points[i] - at).MaxComponent <= reach), inBox.Order());
            // The nearest points are also expected farthest first, hence the Reverse. With fewer
            // than 70 points the array shrinks to the count, down to empty.
            Assert.Equal(all.Select(Distance).Order().Take(nearest.Length).Reverse(), nearest.Select(Distance));
        }
    }

    [Fact]
    public void Batch_jobs_after_a_rebuild_see_the_moved_points()
    {
        using var test = new TestRuntime();
        var jobs = test.Runtime.Jobs;
        // The tree is built over three equal points and only then are they moved, so a query on
        // the old structure would give wrong answers.
        var tree = new PointTree(new Vector3[3], buildNow: true);
        (tree.Points[0], tree.Points[1], tree.Points[2]) = (new(9, 0, 0), new(0.9f, 0.9f, 0), new(0.5f, 0, 0));
        Vector3[] positions = [Vector3.Zero, Vector3.Zero, new(8, 0, 0)];
        Vector3[] sizes = [new(2), new(2), new(2)];
        // The 7 is no valid index here; it must be gone afterwards, which shows that the job
        // empties each list first.
        List<int>[] found =
        [
            [7],
            [7],
            [7],
        ];
        RangeQueryResult[] capped = [new(1)];
        var nearest = new int[6];

        var rebuilt = jobs.Schedule(new PointTreeRebuildJob(tree));
        jobs.ScheduleParallel(new QueryAnyFormBatchJob(tree, positions, sizes, [0, 1, 2], found), 3, 1, rebuilt);
        jobs.ScheduleParallel(new QueryKNearestBatchJob(tree, positions, nearest), 3, 1, rebuilt);
        jobs.ScheduleParallel(new QueryRangeBatchJob(tree, positions, [20f], capped), 1, 1, rebuilt);
        test.RunFrames();

        // Size 2 means a reach of 1. Point 1 is about 1.27 from the origin, so the first form
        // misses it, while the second, a box, takes it in at 0.9 on both axes.
        Assert.Equal(["2", "12", ""], found.Select(list => string.Concat(list.Order())));
        // Each query owns two neighbouring entries, farthest first. From x = 8, point 0 is 1 away
        // and point 1 about 7.16, just ahead of point 2 at 7.5.
        Assert.Equal([1, 2, 1, 2, 1, 0], nearest);
        // All three points lie within 20, but the result has room for one, and point 0, the
        // farthest, is the one it holds.
        Assert.Equal([0], capped[0].ToArray());
    }
}
