/*
 * Tests bounds, curves, gradients, paths, noise and seeded random numbers. Each test stands alone
 * and compares results with values worked out by hand or with a slower, plainer calculation.
 */
using Housecat.Engine.Maths;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Maths;

public sealed class ShapeAndCurveTests
{
    [Fact]
    public void A_transformed_box_is_the_box_round_its_transformed_corners()
    {
        var box = new Bounds(Vector3.One, new Vector3(1, 2, 3));
        var matrix = Matrix4x4.TRS(Vector3.Up, Quaternion.Euler(20, 130, 5), new Vector3(2, -1, 1));
        // Moves all eight corners one by one and encloses them, as a check on the direct method.
        // The scale of -1 on Y mirrors the box, so a method that kept least and greatest corners
        // in their roles would fail.
        var expected = Bounds.Around([.. Enumerable.Range(0, 8).Select(i => matrix.MultiplyPoint(box.Corner(i)))]);
        Near.Equal(expected.Min, box.Transformed(matrix).Min);
        Near.Equal(expected.Max, box.Transformed(matrix).Max);
    }

    [Fact]
    public void A_curve_follows_its_tangents_and_keeps_edited_keys_in_order()
    {
        var curve = Curve.Straight((0, 0), (2, 4), (3, 0));
        // Before the first key and after the last, the end values hold. At 0.5 the slope of 2
        // gives 1, and at 2.25 the slope of -4 has taken 4 down to 3.
        Assert.Equal([0f, 1f, 4f, 3f, 0f], new[] { -1f, 0.5f, 2f, 2.25f, 9f }.Select(curve.Evaluate));
        // There is a key at time 2 already, so the new one is refused with -1 and the value there
        // stays 4.
        Assert.Equal(-1, curve.AddKey(new CurveKey(2, 7)));
        // Moving the first key from 0 to 5 puts it behind the keys at 2 and 3, at index 2. The
        // curve then starts with 4 and ends with 8.
        Assert.Equal(2, curve.MoveKey(0, new CurveKey(5, 8)));
        Assert.Equal([4f, 8f], new[] { 0f, 6f }.Select(curve.Evaluate));
    }

    [Fact]
    public void A_gradient_blends_between_its_nearest_stops()
    {
        // The stops are given out of order. At 0.75, halfway from red at 0.5 to blue at 1, half of
        // each is left, and positions outside the stops take the nearest colour.
        var gradient = new Gradient((1f, Colour.Blue), (0f, Colour.Black), (0.5f, Colour.Red));
        Assert.Equal(
            [Colour.Black, new Colour(0.5f, 0, 0.5f), Colour.Blue],
            new[] { -1f, 0.75f, 2f }.Select(gradient.Evaluate)
        );
    }

    [Fact]
    public void A_closed_path_comes_home_at_an_even_speed()
    {
        var path = BezierPath.Through(
            [Vector3.Zero, new(1, 0, 0), new(6, 0, 4), new(0, 0, 4), Vector3.Zero],
            closed: true
        );
        Near.Equal(Vector3.Zero, path.PointAt(1f));
        for (var i = 0; i < 100; i++)
            Assert.InRange(
                Vector3.Distance(path.PointAt(i / 100f), path.PointAt((i + 1) / 100f)) * 100f / path.Length,
                0.9f,
                1.01f
            );
    }

    [Fact]
    public void Noise_is_smooth_and_varied()
    {
        var samples = Enumerable.Range(-1000, 2000).Select(i => Noise.Perlin(i * 0.01f, i * 0.007f)).ToArray();
        // Neighbouring samples may differ by 0.03 at most. The range runs through zero, so a jump
        // where coordinates change sign would show.
        Assert.All(samples.Zip(samples.Skip(1)), pair => Assert.Equal(pair.First, pair.Second, 0.03f));
        // A constant would pass the check for smoothness, so some spread is asked for too.
        Assert.True(samples.Max() - samples.Min() > 0.4f);
    }

    [Fact]
    public void Random_numbers_repeat_for_a_seed_and_cover_their_range()
    {
        static int[] Draw(int seed)
        {
            var random = new SeededRandom(seed);
            return [.. Enumerable.Range(0, 200).Select(_ => random.Range(-2, 3))];
        }

        Assert.Equal(Draw(5), Draw(5));
        Assert.NotEqual(Draw(5), Draw(6));
        // The upper limit of 3 is left out, and 200 draws are plenty for all five values to turn
        // up.
        Assert.Equal([-2, -1, 0, 1, 2], Draw(5).Distinct().Order());
    }
}
