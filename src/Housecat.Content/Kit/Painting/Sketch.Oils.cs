using Housecat.Engine.Maths;
using SkiaSharp;

namespace Housecat.Content.Kit.Painting;

public sealed partial class Sketch
{
    /// <summary>Pixels across the motif that a painter copies. It is seen only in strokes of the brush.</summary>
    private const int MotifWidth = 320;

    /// <summary>Paints a picture in oils on canvas, in strokes that follow its outlines.</summary>
    /// <param name="brush">The width of the broadest strokes.</param>
    public Sketch InOils(Action<Sketch> draw, float brush = 4)
    {
        using var bitmap = new SKBitmap(MotifWidth, (int)(MotifWidth * Height / Width));
        using (var canvas = new SKCanvas(bitmap))
            OnPage(bitmap.Width, bitmap.Height, draw)(canvas);
        var motif = bitmap.Pixels;

        // Large strokes lay the colours on, and smaller ones bring back what they have blurred.
        draw(this);
        foreach (var width in (ReadOnlySpan<float>)[brush, brush * 0.55f, brush * 0.3f])
        {
            var spacing = width * 0.85f;
            for (var y = 0f; y < Height; y += spacing)
            for (var x = 0f; x < Width; x += spacing * 1.6f)
            {
                var at = new Vector2(x, y) + Random.InsideUnitCircle * spacing;
                var isOutline = Slope(motif, at, width * 0.8f).Length() > 0.05f;
                if (width == brush || isOutline || Random.Chance(0.06f))
                    Stroke(motif, at, width);
            }
        }
        return Canvas();
    }

    private void Stroke(SKColor[] motif, Vector2 at, float width)
    {
        const float Likeness = 0.07f;
        var colour = ColourAt(motif, at);
        var slope = Slope(motif, at, 3);
        var drift = Quaternion.Euler(0, 0, 25 * MathF.Sin(at.X * 0.09f + at.Y * 0.05f)) * Vector3.Right;
        var along = slope.Length() > 0.02f ? slope.Perpendicular.Normalized : drift.XY;
        var (from, to) = (Reach(-1), Reach(1));
        if ((to - from).Length() < width * 0.5f)
            return;

        var paint = Random.Value > 0.5f ? colour.Lighter(Random.Value * 0.1f) : colour.Darker(Random.Value * 0.09f);
        var across = along.Perpendicular * (width * 0.5f);

        // The paint stands up at the stroke's sides, and so throws a little shadow.
        Line(from, to, across * 0.16f, colour.Darker(0.16f), width);
        Line(from, to, default, paint, width * 0.94f);
        foreach (var bristle in (ReadOnlySpan<float>)[-0.4f, 0.35f])
            Line(
                from + along * (Random.Value * width * 0.6f),
                to - along * (Random.Value * width * 0.6f),
                across * bristle,
                (Random.Chance(0.5f) ? Colour.White : Palette.Ink).WithAlpha(Random.Range(0.06f, 0.15f)),
                width * 0.13f
            );

        // As far as the motif has much the same colour, so that a stroke stays inside the lines.
        Vector2 Reach(int side)
        {
            var end = at;
            for (var step = 0.5f; step < width * 1.7f; step += 0.5f)
            {
                var next = at + along * (step * side);
                if (Difference(ColourAt(motif, next), colour) > Likeness)
                    break;
                end = next;
            }
            return end;
        }

        void Line(Vector2 start, Vector2 end, Vector2 aside, Colour tint, float thickness) =>
            this.Line(start.X + aside.X, start.Y + aside.Y, end.X + aside.X, end.Y + aside.Y, tint, thickness);
    }

    /// <summary>Threads that show through the paint.</summary>
    private Sketch Canvas()
    {
        const float Thread = 0.55f;
        for (var y = 0f; y < Height; y += Thread)
            Box(0, y, Width, Thread * 0.4f, Palette.Ink.WithAlpha(0.045f));
        for (var x = 0f; x < Width; x += Thread)
            Box(x, 0, Thread * 0.4f, Height, Palette.China.WithAlpha(0.05f));
        return this;
    }

    private static Vector2 Slope(SKColor[] motif, Vector2 at, float reach)
    {
        return new(Rise(Vector2.UnitX), Rise(Vector2.UnitY));

        float Rise(Vector2 axis) =>
            Lightness(ColourAt(motif, at + axis * reach)) - Lightness(ColourAt(motif, at - axis * reach));
    }

    private static float Lightness(Colour colour) => colour.R * 0.35f + colour.G * 0.5f + colour.B * 0.15f;

    private static float Difference(Colour a, Colour b) =>
        MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B);

    private static Colour ColourAt(SKColor[] motif, Vector2 at)
    {
        var scale = MotifWidth / Width;
        var (column, row) = (Math.Clamp((int)(at.X * scale), 0, MotifWidth - 1), (int)(MathF.Max(at.Y, 0) * scale));
        var pixel = motif[Math.Min(row, motif.Length / MotifWidth - 1) * MotifWidth + column];
        return new Colour32(pixel.Red, pixel.Green, pixel.Blue);
    }
}
