using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Painting;

/// <summary>The fair-weather clouds that stand round the horizon, as the sky's shader reads them.</summary>
public static class Clouds
{
    public static Material In(Material sky)
    {
        sky.SetTexture("_Clouds", Picture);
        return sky;
    }

    /// <summary>Its bottom is the horizon, and its sides meet.</summary>
    private static Texture Picture => Sketch.Paint(nameof(Clouds), 2048, 512, Draw, TextureWrap.Repeat);

    private static void Draw(Sketch page)
    {
        page.Fill(Colour.Black);
        // From the far ones, low and pale, to the great ones overhead.
        Row(page, count: 11, altitude: 4.5f, size: 6, cover: 0.6f);
        Row(page, count: 8, altitude: 9, size: 10, cover: 0.95f);
        Row(page, count: 4, altitude: 16, size: 12, cover: 1);
    }

    private static void Row(Sketch page, int count, float altitude, float size, float cover)
    {
        for (var i = 0; i < count; i++)
        {
            var x = (i + page.Random.Range(0.15f, 0.85f)) * Sketch.Width / count;
            var y = page.Height - altitude * page.Random.Range(0.75f, 1.2f);
            var puffs = Heap(page.Random, size * page.Random.Range(0.55f, 1.15f));
            foreach (var seam in (ReadOnlySpan<float>)[-Sketch.Width, 0, Sketch.Width])
                page.At(x + seam, y, cloud => Draw(cloud, puffs, cover));
        }
    }

    /// <summary>Balls on a level base, the highest in the middle.</summary>
    private static Vector3[] Heap(SeededRandom random, float width)
    {
        var puffs = new Vector3[13];
        for (var i = 0; i < puffs.Length; i++)
        {
            var across = (i * 5 % puffs.Length + 0.5f) / puffs.Length * 2 - 1;
            var dome = MathF.Sqrt(1 - across * across);
            var radius = width * (0.05f + 0.09f * dome) * random.Range(0.8f, 1.25f);
            puffs[i] = new(across * width * 0.45f, -radius - width * 0.13f * dome * random.Value, radius);
        }
        // The lower a ball, the nearer it is.
        Array.Sort(puffs, (a, b) => a.Y.CompareTo(b.Y));
        return puffs;
    }

    private static void Draw(Sketch cloud, Vector3[] puffs, float cover)
    {
        // Each ball has a shaded foot, which shows up against the one behind.
        foreach (var ball in puffs)
        {
            cloud.Circle(ball.X, ball.Y, ball.Z, Lit(0.62f));
            for (var step = 1; step <= 5; step++)
                cloud.Circle(
                    ball.X,
                    ball.Y - ball.Z * 0.035f * step,
                    ball.Z * (1 - 0.04f * step),
                    Lit(0.62f + step * 0.076f)
                );
        }
        Colour Lit(float share) => new(cover, cover * share, 0);
    }
}
