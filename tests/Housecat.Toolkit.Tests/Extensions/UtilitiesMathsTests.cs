/*
 * Pins down the numeric edge cases of the maths helpers: clamping, rotations, circles, bounds,
 * flags and byte sizes. Each test calls the static helpers directly and needs no runtime. Most
 * expected values can be worked out by hand, and several cases sit exactly on a boundary, where a
 * change in the order of comparisons would alter the result.
 */
using Housecat.Engine.Maths;
using Housecat.Testing;
using Housecat.Toolkit.Extensions;

namespace Housecat.Toolkit.Tests.Extensions;

public sealed class UtilitiesMathsTests
{
    /// <summary>
    /// With the bounds swapped to 1 and 0, the order of the checks shows. A value of 15 maps to
    /// 0.5, which is below the first bound, so the result is 1. A value of 10 maps to 1, which is
    /// not below the first bound but is above the second, so the result is 0.
    /// </summary>
    [Theory]
    [InlineData(15, 0, 100, 50)]
    [InlineData(25, 0, 100, 100)]
    [InlineData(5, 0, 100, 0)]
    [InlineData(15, 1, 0, 1)]
    [InlineData(10, 1, 0, 0)]
    public void Clamped_remapping_compares_with_the_first_bound_first(
        float value,
        float min,
        float max,
        float expected
    ) => Assert.Equal(expected, value.RemapClamped(10, 20, min, max));

    /// <summary>
    /// The arc runs from 0 to 60 degrees. A yaw of 170 is 110 degrees from its end and 170 from its
    /// start, so it counts as 1, while -100 is nearer to the start and counts as 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(15, 0.25f)]
    [InlineData(60, 1)]
    [InlineData(80, 1)]
    [InlineData(170, 1)]
    [InlineData(-20, 0)]
    [InlineData(-100, 0)]
    public void A_rotation_outside_the_arc_counts_as_the_nearer_end(float yaw, float expected) =>
        Assert.Equal(
            expected,
            Utilities.InverseLerp(Quaternion.Identity, Quaternion.Euler(0, 60, 0), Quaternion.Euler(0, yaw, 0)),
            0.001f
        );

    [Fact]
    public void Yaw_and_swings_stay_level()
    {
        Near.Equal(Quaternion.Euler(0, 90, 0), Quaternion.Euler(30, 90, 10).GetYAxis());
        // Pitched by 90 degrees, the forward axis is vertical and has no heading of its own, and
        // the expected yaw is zero.
        Near.Equal(Quaternion.Identity, Quaternion.Euler(90, 0, 0).GetYAxis());
        // The distances 1 and 3 average to 2, and halfway round the quarter turn both axes get 2 ×
        // 0.7071 = 1.414.
        Near.Equal(
            new Vector3(1.414f, 0, 1.414f),
            Utilities.LerpAroundPoint(Vector3.Right, Vector3.Forward * 3, Vector3.Zero, 0.5f)
        );
        // The two directions are opposite, so the swing may pass on either side. Abs accepts both,
        // with radius 2 and height 1.
        Near.Equal(
            new Vector3(2, 1, 0),
            Vector3.Abs(Utilities.LerpAroundPointXZ(Vector3.Forward, new(0, 2, -3), Vector3.Zero, 0.5f))
        );
    }

    /// <summary>
    /// The order of the crossings is part of the check. A tangent gives one point rather than two,
    /// and a segment wholly inside the circle, or of zero length at its centre, gives none.
    /// </summary>
    [Theory]
    [InlineData(-2, 2, 0, new[] { 1f, -1f })]
    [InlineData(0, -2, 0, new[] { -1f })]
    [InlineData(-1, 2, 0, new[] { -1f, 1f })]
    [InlineData(-2, 2, 1, new[] { 0f })]
    [InlineData(-0.5f, 0.5f, 0, new float[0])]
    [InlineData(-2, 2, 1.5f, new float[0])]
    [InlineData(0, 0, 0, new float[0])]
    public void A_segment_meets_a_circle_only_on_its_rim(float fromX, float toX, float z, float[] crossings)
    {
        var centre = new Vector3(40, 0, 40);
        var (start, end) = (centre + new Vector3(fromX, 0, z), centre + new Vector3(toX, 0, z));
        Assert.Equal(
            crossings,
            Utilities.FindCircleLineIntersectionsXZ(start, end, centre, 1).Select(point => point.X - centre.X)
        );
        Assert.Equal(crossings.Length > 0, Utilities.IsCircleLineIntersectiongXZ(start, end, centre, 1));
    }

    [Fact]
    public void Boxes_overlap_and_fit_on_the_ground_plane()
    {
        var (room, box) = (
            new Bounds(Vector3.Zero, new Vector3(4)),
            new Bounds(new Vector3(2, 5, -2.5f), new Vector3(2))
        );
        // The room spans -2 to 2 and the box covers X 1 to 3 and Z -3.5 to -1.5, so they share X 1
        // to 2 and Z -2 to -1.5. Fitting then moves the centre to (1, -1) on the ground and keeps
        // its height of 5.
        Assert.Equal(new Bounds(new Vector3(1.5f, 0, -1.75f), new Vector3(1, 0, 0.5f)), room.IntersectXZ(box));
        Assert.Equal(new Vector3(1, 5, -1), Utilities.FitBoundsInsideXZ(room, box).Centre);
        Assert.Equal(
            Vector3.Right,
            Utilities.GetClosestPointOnFiniteLine(new Vector3(3, 1, 0), Vector3.Zero, Vector3.Right)
        );
    }

    [Fact]
    public void Flags_are_tested_bit_by_bit()
    {
        const FileShare both = FileShare.Read | FileShare.Write;
        // An empty set of flags is contained in any value under the "all" test, yet it fails the
        // "any" test below.
        Assert.True(
            FileShare.Write.IsSingleFlag()
                && both.IsContainsAllFlags(FileShare.None)
                && FileShare.Read.IsContainsAnyFlags(both)
        );
        Assert.False(
            both.IsSingleFlag()
                || FileShare.None.IsSingleFlag()
                || FileShare.Read.IsContainsAllFlags(both)
                || both.IsContainsAnyFlags(FileShare.None)
        );
    }

    /// <summary>
    /// The smallest long has no positive counterpart in 64 bits, so taking its absolute value as a
    /// long would overflow. It equals -8 × 2^60, hence -8EB.
    /// </summary>
    [Theory]
    [InlineData(0, "0B")]
    [InlineData(1023, "1023B")]
    [InlineData(1536, "1.5KB")]
    [InlineData(-2048, "-2KB")]
    [InlineData(long.MinValue, "-8EB")]
    public void Sizes_read_in_the_largest_unit_that_fits(long bytes, string text) =>
        Assert.Equal(text, Utilities.BytesToString(bytes));
}
