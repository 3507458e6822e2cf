using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things to hang. Their origin is their middle.</summary>
public static class WallArt
{
    public static Prop Painting(Texture? picture = null, float width = 0.7f, Colour? frame = null) =>
        Prop.Named("Painting")
            .Looks(Framed(picture ?? Pictures.Cottage, width, frame ?? Palette.Brass).Floating())
            .Fixed();

    public static Prop Sign(
        string text = "Home\nsweet home",
        float width = 0.6f,
        float aspect = 2,
        Colour? ink = null,
        Colour? board = null
    ) =>
        Painting(Pictures.Sign(text, ink ?? Palette.Berry, board ?? Palette.Cream, aspect), width, Palette.Oak)
            .Renamed("Sign");

    public static Prop Clock() =>
        Prop.Named("Wall clock")
            .Looks(
                new Model()
                    .Add(Extrusion(Contours.Ellipse(0.32f, 0.32f), 0.03f), Pictures.ClockFace)
                    .Add(Torus(0.165f, 0.022f).Facing().At(z: -0.008f), Palette.Tomato)
                    .Floating()
            )
            .Fixed();

    /// <summary>A picture of that width in a moulded frame, as tall as the picture asks.</summary>
    public static Model Framed(Texture picture, float width, Colour frame)
    {
        var (height, moulding) = (width * picture.Height / picture.Width, MathF.Min(0.012f + width * 0.06f, 0.06f));
        var depth = moulding * 0.75f;
        return new Model()
            .Add(Card(width, height).At(z: -depth * 0.1f), picture)
            .Add(Block(width, height, depth * 0.4f).Centred().At(z: depth * 0.25f), Palette.Cardboard)
            .Add(Box(width + moulding * 2, moulding, depth).Centred().Row(2, y: height + moulding), frame)
            .Add(Box(moulding, height + moulding, depth * 0.98f).Centred().Row(2, x: width + moulding), frame);
    }
}
