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
            var width = size * page.Random.Range(0.65f, 1.3f);
            var puffs = Heap(page.Random, width);
            foreach (var seam in (ReadOnlySpan<float>)[-Sketch.Width, 0, Sketch.Width])
                if (x + seam > -width && x + seam < Sketch.Width + width)
                    page.At(x + seam, y, cloud => Draw(cloud, puffs, width, cover));
        }
    }

    /// <summary>Balls on a level base, the highest towards the middle.</summary>
    private static Vector3[] Heap(SeededRandom random, float width)
    {
        var puffs = new Vector3[11];
        var peak = random.Range(-0.35f, 0.35f);
        for (var i = 0; i < puffs.Length; i++)
        {
            var across = (i + random.Range(0.2f, 0.8f)) / puffs.Length * 2 - 1;
            var dome = MathF.Max(0, 1 - MathF.Abs(across - peak) / (1 + MathF.Abs(peak)));
            var radius = width * (0.04f + 0.085f * dome) * random.Range(0.75f, 1.3f);
            puffs[i] = new(across * width * 0.4f, radius * -0.8f - width * 0.08f * dome * random.Value, radius);
        }
        return puffs;
    }

    /// <summary>One soft shape: the light falls on all of it from above, and doesn't pick out the balls.</summary>
    private static void Draw(Sketch cloud, Vector3[] puffs, float width, float cover)
    {
        cloud.Soft(
            width * 0.006f,
            shape =>
            {
                Heaped(shape, 0, 1, Lit(0.3f));
                shape.Soft(width * 0.03f, light => Heaped(light, width * 0.05f, 1, Lit(0.72f)), isInside: true);
                shape.Soft(width * 0.03f, light => Heaped(light, width * 0.1f, 0.92f, Lit(1)), isInside: true);
            }
        );

        Colour Lit(float share) => new(cover, cover * share, 0);

        void Heaped(Sketch page, float lift, float size, Colour colour)
        {
            page.Box(width * -0.45f, width * -0.08f - lift, width * 0.9f, width * 0.09f, colour, width * 0.045f);
            foreach (var ball in puffs)
                page.Circle(ball.X, ball.Y - lift, ball.Z * size, colour);
        }
    }
}
