using Housecat.Engine.Maths;
using Housecat.Engine.UI.Drawing;
using Housecat.Engine.UI.Text;

namespace Housecat.Engine.UI;

/// <summary>Text in a rectangle. It reads the tags <c>color=#RRGGBB</c>, <c>size=N</c> and <c>sup</c>.</summary>
public class Label : Graphic
{
    private const float ShrinkStep = 0.94f;
    private const float SmallestShare = 0.4f;

    public string Text
    {
        get;
        set => Change(ref field, value ?? "");
    } = "";

    /// <summary>The height of an em, in canvas units.</summary>
    public float FontSize
    {
        get;
        set => Change(ref field, value);
    } = 24;

    /// <summary>Where the text sits in the rectangle; an <see cref="Anchor"/>.</summary>
    public Vector2 Alignment
    {
        get;
        set => Change(ref field, value);
    } = Anchor.Centre;

    public bool Wraps
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>Makes the letters smaller when the text would spill out of the rectangle.</summary>
    public bool ShrinksToFit
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>False shows tags as they are written, for text that the player typed.</summary>
    public bool ReadsTags
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>The size of a font unit in the object's own space.</summary>
    private protected virtual float Unit => 1;

    private TextLayout Layout => Interface.TextLayout;

    /// <summary>The room that the text takes when it may be this wide.</summary>
    public Vector2 Measure(float maxWidth = float.PositiveInfinity) => Arrange(maxWidth, Unit);

    internal override void Draw(CanvasMesh mesh, Rect rect)
    {
        var scale = Unit;
        var block = Arrange(rect.Width, scale);
        while (ShrinksToFit && (block.X > rect.Width || block.Y > rect.Height) && scale > Unit * SmallestShare)
            block = Arrange(rect.Width, scale *= ShrinkStep);

        var topLeft = new Vector2(rect.Min.X, rect.Min.Y + block.Y + (rect.Height - block.Y) * Alignment.Y);
        if (Shadow.Colour.A > 0)
            DrawGlyphs(topLeft + Shadow.Offset * scale, Shadow.Colour, Outline.Width, Shadow.Blur);
        if (Outline.Width > 0)
            DrawGlyphs(topLeft, Outline.Colour, Outline.Width, blur: 0);
        DrawGlyphs(topLeft, backing: null, swell: 0, blur: 0);

        void DrawGlyphs(Vector2 origin, Colour? backing, float swell, float blur)
        {
            foreach (var placed in Layout.Glyphs)
            {
                var indent = (rect.Width - placed.LineWidth * scale) * Alignment.X;
                var pen = origin + placed.Pen * scale + new Vector2(indent, 0);
                var colour = (backing ?? placed.Colour) is { } other ? Faded(other) : Colour;
                mesh.AddGlyph(placed.Glyph, pen, placed.Size * scale, colour, swell / placed.Size, blur / placed.Size);
            }
        }
    }

    private Vector2 Arrange(float maxWidth, float scale) =>
        Layout.Arrange(Text, FontSize, Wraps ? maxWidth / scale : float.PositiveInfinity, ReadsTags) * scale;
}
