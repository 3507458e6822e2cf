using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Pictures, signs and mirrors to hang. Their origin is their middle.</summary>
public static class WallArt
{
    /// <summary>Hangs from a nail at its origin, and stays as crooked as a blow leaves it.</summary>
    public static Prop SwingingPainting(Texture? picture = null, float width = 0.5f, Colour? frame = null)
    {
        const float Cord = 0.12f;
        const float Swing = 16;
        picture ??= Pictures.Cottage;
        var middle = Cord + width * picture.Height / picture.Width / 2;
        var look = new Model()
            .Add(WallArt.Framed(picture, width, frame ?? Palette.Brass), new Vector3(0, -middle, 0))
            .Add(Rod(default, new(width * 0.3f, -Cord, 0), 0.003f, sides: 4).Paired(), Palette.Walnut)
            .Solid(Block(width + 0.06f, (middle - Cord) * 2 + 0.06f, 0.04f).Centred().At(y: -middle));

        // A swipe pushes straight at the wall. Only a hinge that is a little askew turns that into a swing.
        var nail = Prop.Named("Nail")
            .Looks(Rod(new(0, 0, -0.012f), new(0, 0, 0.05f), 0.007f, sides: 6), Palette.Brass)
            .Fixed();
        var painting = nail.Link("Painting", look, default, mass: 0.8f)
            .Turning(
                new Vector3(0.3f, 0, 1).Normalized,
                new()
                {
                    LowerLimit = -Swing,
                    UpperLimit = Swing,
                    Damping = 0.06f,
                }
            );
        painting.Marker.InteractionObject = InteractionObject.Paint;
        painting.Tagged<AudioPlayerDynamic>().Tagged<PaintTag>();
        return nail;
    }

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

    /// <summary>A picture of that width in a moulded frame, as tall as the picture asks.</summary>
    public static Model Framed(Texture picture, float width, Colour frame)
    {
        var (height, moulding) = (width * picture.Height / picture.Width, MathF.Min(0.012f + width * 0.06f, 0.06f));
        var depth = moulding * 0.75f;
        // From the wall over the crest, down a hollow to a bead, and to the picture.
        var profile = Array.ConvertAll(
            new (float Out, float Forward)[]
            {
                (1, -0.5f),
                (1, 0.24f),
                (0.9f, 0.42f),
                (0.7f, 0.5f),
                (0.52f, 0.42f),
                (0.36f, 0.22f),
                (0.24f, 0.2f),
                (0.16f, 0.3f),
                (0, 0.26f),
                (0, 0.1f),
            },
            point => (point.Out * moulding, point.Forward * depth)
        );
        return new Model()
            .Add(Card(width, height).At(z: -depth * 0.1f), picture)
            .Add(Block(width, height, depth * 0.4f).Centred().At(z: depth * 0.25f), Palette.Cardboard)
            .Add(
                Moulding(width, height, profile),
                frame,
                at => Colour.White.Darker(0.4f * Scalar.Clamp01(1 + at.Z / depth * 2.4f))
            );
    }

    /// <summary>A dream car against a sunset.</summary>
    public static Prop Poster(string slogan = "VROOM!", Colour? paint = null, float width = 0.6f)
    {
        var colour = paint ?? Palette.Tomato;
        var picture = Sketch.Paint(
            (nameof(Poster), slogan, colour),
            192,
            256,
            page =>
                page.Fill(Palette.SkyBlue, Palette.Butter)
                    .Circle(50, 62, 30, Palette.Orange)
                    .Box(0, 88, 100, 46, Palette.Navy)
                    .Path("M26 72 L36 56 H62 L74 72 Z", Palette.Frost)
                    .Box(10, 70, 80, 19, colour, round: 7)
                    .Circle(86, 77, 3, Palette.Lemon)
                    .Circle(29, 89, 9, Palette.Ink)
                    .Circle(71, 89, 9, Palette.Ink)
                    .Circle(29, 89, 4, Palette.Silver)
                    .Circle(71, 89, 4, Palette.Silver)
                    .Text(slogan, 50, 115, 17, Palette.Cream)
        );
        return WallArt.Painting(picture, width, Palette.Charcoal).Renamed("Poster");
    }
}
