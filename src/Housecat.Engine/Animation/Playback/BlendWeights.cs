namespace Housecat.Engine.Animation.Playback;

/// <summary>Shares a weight of one among motions placed on a line or a plane.</summary>
internal static class BlendWeights
{
    /// <summary>
    /// Each point fades out on the way to every other. On a line that is a straight blend between the two nearest,
    /// whatever their order.
    /// </summary>
    public static void Share(ReadOnlySpan<Vector2> points, Vector2 at, Span<float> weights)
    {
        var total = 0f;
        for (var i = 0; i < points.Length; i++)
        {
            var weight = 1f;
            foreach (var other in points)
            {
                var way = other - points[i];
                if (way != Vector2.Zero)
                    weight = MathF.Min(weight, 1 - Vector2.Dot(at - points[i], way) / way.LengthSquared());
            }
            total += weights[i] = MathF.Max(weight, 0);
        }
        for (var i = 0; i < points.Length; i++)
            weights[i] = total > 0 ? weights[i] / total : 0;
    }
}
