using Housecat.Engine.Maths;
using Housecat.Engine.UI.Drawing;

namespace Housecat.Engine.UI;

/// <summary>A tinted sprite or, without one, a plain shape: a box, a rounded card, a disc or a ring.</summary>
public sealed class Image : Graphic
{
    /// <summary>A corner radius that makes a disc of a square and a pill of anything else.</summary>
    public const float Round = float.MaxValue;

    public Sprite? Sprite
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>
    /// The part of the sprite that is shown, in shares of it from the bottom left: a frame of a sheet.
    /// </summary>
    public Rect Window
    {
        get;
        set => Change(ref field, value);
    } = new(0, 0, 1, 1);

    /// <summary>Fits the sprite inside the rectangle instead of stretching it.</summary>
    public bool KeepsAspect
    {
        get;
        set => Change(ref field, value);
    }

    public float CornerRadius
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Above zero, only a band of this width along the edge is drawn.</summary>
    public float RingWidth
    {
        get;
        set => Change(ref field, value);
    }

    public FillMode FillMode
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The share that is shown, 0 to 1.</summary>
    public float FillAmount
    {
        get;
        set => Change(ref field, Scalar.Clamp01(value));
    } = 1;

    internal override void Draw(CanvasMesh mesh, Rect rect)
    {
        if (!(FillAmount > 0) || rect.Width <= 0 || rect.Height <= 0)
            return;

        if (Sprite is not null && KeepsAspect)
            rect = FitInside(rect, Sprite.Size * Window.Size);

        var filled = FilledPart(rect);
        var sweep = FillMode == FillMode.Radial ? FillAmount : 1;

        // A plain bar shrinks instead of being cut, so that its end stays round.
        var shape = new Shape(Sprite is null ? filled : rect, CornerRadius, RingWidth, Blur: 0, sweep);
        if (Shadow.Colour.A > 0)
        {
            var behind = new Rect(shape.Rect.Min + Shadow.Offset, shape.Rect.Size);
            var isSolid = Sprite is null && RingWidth <= 0 && sweep >= 1 && Alpha * mesh.State.Tint.A >= 1;
            var covered = isSolid ? shape.Inside(CanvasMesh.EdgeRoom) : default;
            mesh.AddShape(shape with { Rect = behind, Blur = Shadow.Blur }, Faded(Shadow.Colour), covered);
        }

        if (Sprite is null)
            mesh.AddShape(shape, Colour);
        else
            mesh.AddSprite(Sprite, Window, shape, filled, Colour);

        if (Outline.Width > 0)
            mesh.AddShape(shape with { RingWidth = Outline.Width }, Faded(Outline.Colour));
    }

    private static Rect FitInside(Rect rect, Vector2 aspect)
    {
        var size = aspect * MathF.Min(rect.Width / aspect.X, rect.Height / aspect.Y);
        return new Rect(rect.Centre - size / 2, size);
    }

    private Rect FilledPart(Rect rect) =>
        FillMode switch
        {
            FillMode.Horizontal => new Rect(rect.Min, rect.Size * new Vector2(FillAmount, 1)),
            FillMode.Vertical => new Rect(rect.Min, rect.Size * new Vector2(1, FillAmount)),
            _ => rect,
        };
}
