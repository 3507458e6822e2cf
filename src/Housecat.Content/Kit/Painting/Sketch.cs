using Housecat.Engine.Graphics.Text;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using SkiaSharp;

namespace Housecat.Content.Kit.Painting;

/// <summary>Flat drawing for textures and icons. The page is 100 units wide, with its origin at the top left.</summary>
public sealed partial class Sketch
{
    public const float Width = 100;

    private readonly SKCanvas _canvas;
    private readonly SKPaint _paint;

    private Sketch(SKCanvas canvas, SKPaint paint, float height) => (_canvas, _paint, Height) = (canvas, paint, height);

    public float Height { get; }

    /// <summary>Gives the same numbers every time the picture is drawn.</summary>
    public SeededRandom Random { get; } = new(7);

    /// <summary>
    /// Paints a texture the first time that its key is asked for. What is left unpainted is transparent.
    /// </summary>
    /// <param name="key">A name, or a tuple of a name and everything that the picture depends on.</param>
    public static ImageTexture Paint(
        object key,
        int width,
        int height,
        Action<Sketch> draw,
        TextureWrap wrap = TextureWrap.Clamp
    ) =>
        Shared<ImageTexture>.Get(
            (key, width, height),
            () =>
            {
                var texture = ImageTexture.PaintMeanwhile(width, height, OnPage(width, height, draw));
                (texture.Name, texture.Wrap) = (key.ToString()!, wrap);
                return texture;
            }
        );

    /// <summary>Paints a texture that nobody shares.</summary>
    public static ImageTexture PaintAnew(int width, int height, Action<Sketch> draw) =>
        ImageTexture.Paint(width, height, OnPage(width, height, draw));

    /// <summary>Paints a texture again. Apply it to show the change.</summary>
    public static void PaintOver(ImageTexture texture, Action<Sketch> draw) =>
        texture.Paint(OnPage(texture.Width, texture.Height, draw));

    /// <summary>A square picture of 100 by 100 units on a clear ground.</summary>
    public static ImageTexture Icon(object key, Action<Sketch> draw) => Paint(key, 128, 128, draw);

    /// <summary>A picture for the interface, of so many canvas units. It is drawn when it is first shown.</summary>
    public static Sprite ToSprite(float width, float height, Action<Sketch> draw) =>
        Sprite.Paint(width, height, OnPage(width, height, draw));

    /// <summary>Draws with a line round the whole of what is drawn.</summary>
    public Sketch Outlined(Colour colour, float thickness, Action<Sketch> draw)
    {
        const int Copies = 16;
        using var silhouette = SKColorFilter.CreateBlendMode(ToSkia(colour), SKBlendMode.SrcIn);
        using var layer = new SKPaint { ColorFilter = silhouette };
        _canvas.SaveLayer(layer);
        for (var i = 0; i < Copies; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Copies);
            At(cos * thickness, sin * thickness, draw);
        }
        _canvas.Restore();
        draw(this);
        return this;
    }

    /// <summary>
    /// Adds a picture that shows only in one channel, a pure red, green or blue, and leaves the others as they are.
    /// </summary>
    public Sketch Into(Colour channel, Action<Sketch> draw)
    {
        using var only = SKColorFilter.CreateBlendMode(ToSkia(channel), SKBlendMode.Modulate);
        using var layer = new SKPaint { ColorFilter = only, BlendMode = SKBlendMode.Plus };
        _canvas.SaveLayer(layer);
        draw(this);
        _canvas.Restore();
        return this;
    }

    /// <summary>Draws something as one, with its edges blurred that far.</summary>
    /// <param name="isInside">Keeps it to where something has been drawn before.</param>
    public Sketch Soft(float blur, Action<Sketch> draw, bool isInside = false)
    {
        using var filter = SKImageFilter.CreateBlur(blur, blur);
        using var layer = new SKPaint
        {
            ImageFilter = filter,
            BlendMode = isInside ? SKBlendMode.SrcATop : SKBlendMode.SrcOver,
        };
        _canvas.SaveLayer(layer);
        draw(this);
        _canvas.Restore();
        return this;
    }

    /// <summary>Draws something in one ink, thinner where it is lighter.</summary>
    public Sketch InShadesOf(Colour ink, Colour paper, Action<Sketch> draw)
    {
        const float Red = 0.35f;
        const float Green = 0.5f;
        const float Blue = 0.15f;
        using var shades = SKColorFilter.CreateColorMatrix([
            .. Shade(paper.R, ink.R),
            .. Shade(paper.G, ink.G),
            .. Shade(paper.B, ink.B),
            .. (ReadOnlySpan<float>)[0, 0, 0, 1, 0],
        ]);
        using var layer = new SKPaint { ColorFilter = shades };
        _canvas.SaveLayer(layer);
        draw(this);
        _canvas.Restore();
        return this;

        static float[] Shade(float light, float dark) =>
            [Red * (light - dark), Green * (light - dark), Blue * (light - dark), 0, dark];
    }

    /// <summary>Makes the page clear wherever something is drawn.</summary>
    public Sketch Cut(Action<Sketch> draw)
    {
        using var layer = new SKPaint { BlendMode = SKBlendMode.DstOut };
        _canvas.SaveLayer(layer);
        draw(this);
        _canvas.Restore();
        return this;
    }

    public Sketch Fill(Colour colour) => Box(0, 0, Width, Height, colour);

    /// <summary>Fills the page from one colour at the top to another at the bottom.</summary>
    public Sketch Fill(Colour top, Colour bottom)
    {
        using var blend = SKShader.CreateLinearGradient(
            default,
            new(0, Height),
            [ToSkia(top), ToSkia(bottom)],
            SKShaderTileMode.Clamp
        );
        _paint.Shader = blend;
        Fill(Colour.White);
        _paint.Shader = null;
        return this;
    }

    public Sketch Box(
        float left,
        float top,
        float width,
        float height,
        Colour colour,
        float round = 0,
        float outline = 0
    )
    {
        _canvas.DrawRoundRect(left, top, width, height, round, round, Pen(colour, outline));
        return this;
    }

    /// <summary>A line that runs round the page, that far in from its edge.</summary>
    public Sketch Border(float inset, float thickness, Colour colour, float round = 0) =>
        Box(inset, inset, Width - inset * 2, Height - inset * 2, colour, round, thickness);

    public Sketch Circle(float x, float y, float radius, Colour colour, float outline = 0) =>
        Oval(x, y, radius, radius, colour, outline);

    public Sketch Oval(float x, float y, float radiusX, float radiusY, Colour colour, float outline = 0)
    {
        _canvas.DrawOval(x, y, radiusX, radiusY, Pen(colour, outline));
        return this;
    }

    public Sketch Line(float fromX, float fromY, float toX, float toY, Colour colour, float thickness = 1)
    {
        _canvas.DrawLine(fromX, fromY, toX, toY, Pen(colour, thickness));
        return this;
    }

    /// <summary>SVG path data, filled, or stroked when given an outline: <c>"M10 90 Q50 0 90 90 Z"</c>.</summary>
    public Sketch Path(string data, Colour colour, float outline = 0)
    {
        using var path = SKPath.ParseSvgPathData(data) ?? throw new FormatException($"'{data}' is not a path.");
        _canvas.DrawPath(path, Pen(colour, outline));
        return this;
    }

    /// <summary>Centred on the point, line by line, and shrunk to fit <paramref name="maxWidth"/>.</summary>
    public Sketch Text(string text, float x, float y, float size, Colour colour, float maxWidth = 88)
    {
        const float LineSpacing = 1.1f;
        const float MiddleAboveBaseline = 0.35f;
        var lines = text.Split('\n');
        using var font = new SKFont(Typefaces.Default, size) { Subpixel = true, LinearMetrics = true };
        font.Size *= MathF.Min(1, maxWidth / lines.Max(line => font.MeasureText(line)));
        for (var i = 0; i < lines.Length; i++)
        {
            var baseline = y + ((i - (lines.Length - 1) / 2f) * LineSpacing + MiddleAboveBaseline) * font.Size;
            _canvas.DrawText(lines[i], x, baseline, SKTextAlign.Center, font, Pen(colour));
        }
        return this;
    }

    /// <summary>Draws with the origin moved to a point, turned clockwise by degrees, and scaled.</summary>
    public Sketch At(float x, float y, Action<Sketch> draw, float turn = 0, float scale = 1)
    {
        _canvas.Save();
        _canvas.Translate(x, y);
        _canvas.RotateDegrees(turn);
        _canvas.Scale(scale);
        draw(this);
        _canvas.Restore();
        return this;
    }

    /// <summary>Draws copies turned evenly about a point: petals, rays, the marks on a dial.</summary>
    public Sketch Around(float x, float y, int count, Action<Sketch> draw)
    {
        for (var i = 0; i < count; i++)
            At(x, y, draw, turn: 360f * i / count);
        return this;
    }

    /// <summary>
    /// Draws feathers or scales, half a page wide: rows of that height, each over the one below and half a feather
    /// aside.
    /// </summary>
    public Sketch Overlapping(float height, Action<Sketch> draw)
    {
        for (var row = 3; row >= -1; row--)
        for (var column = -1; column < 3; column++)
            At(column * 50 + (row & 1) * 25 + 25, row * height, draw);
        return this;
    }

    /// <summary>
    /// Draws a mark of up to that reach at random places. One that crosses an edge comes in at the other.
    /// </summary>
    public Sketch Scatter(int count, float reach, Action<Sketch> draw, float maxTurn = 180)
    {
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (Random.Value * Width, Random.Value * Height);
            var (turn, scale) = (Random.Range(-maxTurn, maxTurn), Random.Range(0.5f, 1));
            for (var atX = x - Width; atX < Width + reach; atX += Width)
            for (var atY = y - Height; atY < Height + reach; atY += Height)
                if (atX > -reach && atY > -reach)
                    At(atX, atY, draw, turn, scale);
        }
        return this;
    }

    private static Action<SKCanvas> OnPage(float width, float height, Action<Sketch> draw) =>
        canvas =>
        {
            using var paint = NewPen();
            canvas.Scale(width / Width);
            draw(new Sketch(canvas, paint, Width * height / width));
        };

    private static SKPaint NewPen() =>
        new()
        {
            IsAntialias = true,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };

    private static SKColor ToSkia(Colour32 colour) => new(colour.R, colour.G, colour.B, colour.A);

    private SKPaint Pen(Colour colour, float outline = 0)
    {
        (_paint.Color, _paint.IsStroke, _paint.StrokeWidth) = (ToSkia(colour), outline > 0, outline);
        return _paint;
    }
}
