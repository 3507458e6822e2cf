using System.Runtime.InteropServices;
using Housecat.Engine.Maths;
using SkiaSharp;

namespace Housecat.Content.Kit.Painting;

public sealed partial class Sketch
{
    /// <summary>Pixels across a tuft, so that a page's pixels say how coarse its wool is.</summary>
    public const int TuftWidth = 7;

    /// <summary>Pixels across a page of pile that can be laid side by side.</summary>
    public const int PileSize = 36 * TuftWidth;

    /// <summary>Draws a picture in tufts of wool. Each has one colour, as in a rug that is knotted by hand.</summary>
    public Sketch Tufted(Action<Sketch> draw)
    {
        var (width, height) = (_canvas.DeviceClipBounds.Width, _canvas.DeviceClipBounds.Height);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var motif = new SKBitmap(info);
        using (var canvas = new SKCanvas(motif))
            OnPage(width, height, draw)(canvas);
        using var wool = new SKBitmap(info);

        var from = MemoryMarshal.Cast<byte, Colour32>(motif.GetPixelSpan());
        var to = MemoryMarshal.Cast<byte, Colour32>(wool.GetPixelSpan());
        var pile = Pile.Made;
        for (var y = 0; y < height; y++)
        for (var x = 0; x < width; x++)
        {
            var tuft = pile[y % Pile.Size * Pile.Size + x % Pile.Size];
            var (column, row) = (Math.Clamp(x + tuft.X, 0, width - 1), Math.Clamp(y + tuft.Y, 0, height - 1));
            var yarn = from[row * width + column];
            to[y * width + x] = new(Lit(yarn.R), Lit(yarn.G), Lit(yarn.B));

            byte Lit(byte colour) => (byte)Math.Min(colour * tuft.Light >> 7, 255);
        }

        _canvas.DrawBitmap(wool, new SKRect(0, 0, Width, Height), new SKSamplingOptions(SKFilterMode.Nearest));
        return this;
    }

    /// <summary>A square of pile that can be laid side by side.</summary>
    private static class Pile
    {
        public const int Size = PileSize;

        private const int Rows = 31;

        /// <summary>For each pixel, the way to the middle of its tuft, and how bright it is in 128ths.</summary>
        public static readonly (sbyte X, sbyte Y, byte Light)[] Made = Make();

        private static (sbyte, sbyte, byte)[] Make()
        {
            const int Columns = Size / TuftWidth;
            const float RowHeight = (float)Size / Rows;
            var random = new SeededRandom(5);
            var tufts = new (Vector2 Offset, float Light)[Columns * Rows];
            for (var i = 0; i < tufts.Length; i++)
                tufts[i] = (random.InsideUnitCircle * 0.34f, random.Range(-0.07f, 0.07f));

            var pile = new (sbyte, sbyte, byte)[Size * Size];
            for (var i = 0; i < pile.Length; i++)
            {
                var at = new Vector2(i % Size + 0.5f, i / Size + 0.5f);
                var (nearest, next) = (float.MaxValue, float.MaxValue);
                var (way, light) = (Vector2.Zero, 0f);
                var (column, row) = ((int)(at.X / TuftWidth), (int)(at.Y / RowHeight));
                for (var y = row - 1; y <= row + 1; y++)
                for (var x = column - 1; x <= column + 1; x++)
                {
                    var tuft = tufts[(y + Rows) % Rows * Columns + (x + Columns) % Columns];
                    var middle = new Vector2(x + 0.5f + tuft.Offset.X, y + 0.5f + tuft.Offset.Y);
                    var apart = middle * new Vector2(TuftWidth, RowHeight) - at;
                    // Strands stick out among those of the next tuft.
                    var distance = apart.Length() + random.Range(0, TuftWidth * 0.24f);
                    if (distance < nearest)
                        (next, nearest, way, light) = (nearest, distance, apart, tuft.Light);
                    else
                        next = MathF.Min(next, distance);
                }

                // Darker in between, and brightest where the tips lean over.
                var depth = Scalar.SmoothStep(0, 1, (next - nearest) / (TuftWidth * 0.7f));
                var shade = 0.84f + 0.22f * depth + light + 0.018f * way.Y + random.Range(-0.04f, 0.04f);
                pile[i] = ((sbyte)way.X, (sbyte)way.Y, (byte)(shade * 128));
            }
            return pile;
        }
    }
}
