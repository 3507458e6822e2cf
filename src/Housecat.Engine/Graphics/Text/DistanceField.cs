namespace Housecat.Engine.Graphics.Text;

/// <summary>Turns a drawn shape into distances from its edge, which stay sharp at any magnification.</summary>
internal static class DistanceField
{
    private const float Far = 1e10f;

    /// <summary>For each pixel of an anti-aliased mask, the pixels to the nearest edge; positive inside.</summary>
    public static float[] Measure(ReadOnlySpan<byte> coverage, int width, int height)
    {
        var toInside = new float[width * height];
        var toOutside = new float[width * height];
        for (var i = 0; i < toInside.Length; i++)
        {
            // A partly covered pixel tells how far the edge is from its centre.
            var depth = coverage[i] / 255f - 0.5f;
            toInside[i] = coverage[i] == 0 ? Far : MathF.Min(depth, 0) * MathF.Min(depth, 0);
            toOutside[i] = coverage[i] == 255 ? Far : MathF.Max(depth, 0) * MathF.Max(depth, 0);
        }

        Spread(toInside, width, height);
        Spread(toOutside, width, height);
        for (var i = 0; i < toInside.Length; i++)
            toOutside[i] = MathF.Sqrt(toOutside[i]) - MathF.Sqrt(toInside[i]);
        return toOutside;
    }

    private static void Spread(float[] squared, int width, int height)
    {
        for (var x = 0; x < width; x++)
            SpreadLine(squared.AsSpan(x), stride: width, count: height);
        for (var y = 0; y < height; y++)
            SpreadLine(squared.AsSpan(y * width), stride: 1, count: width);
    }

    /// <summary>Replaces each value by the lower envelope of the parabolas that stand on all of them.</summary>
    private static void SpreadLine(Span<float> line, int stride, int count)
    {
        Span<float> heights = stackalloc float[count];
        Span<int> roots = stackalloc int[count];
        Span<float> starts = stackalloc float[count + 1];
        var last = -1;
        for (var i = 0; i < count; i++)
        {
            heights[i] = line[i * stride];
            if (heights[i] >= Far)
                continue;

            var start = float.NegativeInfinity;
            for (; last >= 0; last--)
            {
                var root = roots[last];
                start = (heights[i] - heights[root] + i * i - root * root) / (2f * (i - root));
                if (start > starts[last])
                    break;
            }

            roots[++last] = i;
            starts[last] = start;
        }

        for (int i = 0, current = 0; i < count && last >= 0; i++)
        {
            while (current < last && starts[current + 1] < i)
                current++;
            var offset = i - roots[current];
            line[i * stride] = heights[roots[current]] + offset * offset;
        }
    }
}
