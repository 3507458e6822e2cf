/*
 * Makes framed pictures for walls, either fixed or swinging from a nail. Framed builds the model
 * for both: it takes the height from the picture's proportions and the moulding from the width.
 * Sign and Poster only prepare a picture, pass it to Painting and rename the result.
 * SwingingPainting instead links the framed model to a fixed nail as a second, moving body. The
 * room is on the side of negative z, so whatever should be seen has the smaller z.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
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
        const float Swing = 25;
        picture ??= Pictures.Cottage;
        // From the nail down to the middle of the picture: the cord and half the picture's height.
        // A picture twice as wide as it is tall, at a width of 0.5, gives 0.12 + 0.125 = 0.245.
        // The width comes first, so the division is one of floats even where both sizes are whole
        // numbers.
        var middle = Cord + width * picture.Height / picture.Width / 2;
        // All of it hangs below the origin, since that is what the painting turns about. The cords
        // end at the picture's upper edge, and the block without a finish covers the picture and
        // 0.03 more on each side.
        var look = new Model()
            .Add(WallArt.Framed(picture, width, frame ?? Palette.Brass), new Vector3(0, -middle, 0))
            .Add(Rod(default, new(width * 0.3f, -Cord, 0), 0.003f, sides: 4).Paired(), Palette.Walnut)
            .Solid(Block(width + 0.06f, (middle - Cord) * 2 + 0.06f, 0.04f).Centred().At(y: -middle));

        // A swipe pushes straight at the wall. Only a hinge that is a little askew turns that into a swing.
        var nail = Prop.Named("Nail")
            .Looks(Rod(new(0, 0, -0.012f), new(0, 0, 0.05f), 0.007f, sides: 6), Palette.Brass)
            .Fixed();
        // A push along z on something that hangs straight below the nail turns it about x only.
        // The normalised axis has an x of about 0.2, so roughly a fifth of that turning force goes
        // into the swing; with x at 0 there would be none.
        var painting = nail.Link("Painting", look, default, mass: 0.8f)
            .Turning(
                new Vector3(0.2f, 0, 1).Normalized,
                new()
                {
                    LowerLimit = -Swing,
                    UpperLimit = Swing,
                    Damping = 0.06f,
                }
            );
        painting.Marker.InteractionObject = InteractionObject.Paint;

        // Only a paw tilts it, and not a cat that jumps past, or what is thrown: those are no touches.
        painting.Get<ArticulationBody>().ExcludedLayers = LayerMask.Of(GameLayers.LocomotionBody, GameLayers.Dynamic);
        // The tags go on the painting, as it is the part that moves and gets touched, and not on
        // the nail.
        painting.Tagged<AudioPlayerDynamic>().Tagged<PaintTag>();
        // The nail is the root that carries the painting, so whoever places the prop places the
        // nail.
        return nail;
    }

    /// <summary>
    /// Sign and Poster are made through this, so a change here reaches them as well.
    /// </summary>
    public static Prop Painting(Texture? picture = null, float width = 0.7f, Colour? frame = null) =>
        Prop.Named("Painting")
            .Looks(Framed(picture ?? Pictures.Cottage, width, frame ?? Palette.Brass).Floating())
            .Fixed();

    /// <summary>
    /// The aspect shapes only the picture, and Framed then reads the height of the sign from that.
    /// </summary>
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
        // The moulding grows with the picture until it reaches its limit of 0.06 at a width of
        // 0.8; at 0.5 it is 0.042.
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
        // The picture lies at a tenth of the depth, where the profile ends, with the cardboard
        // behind it. The last argument darkens the hollows: nothing at the crest, where z is half
        // the depth forward, about 0.3 beside the picture, and the full 0.4 from z = 0 backwards.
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
        // The tuple tells one poster from another, so it names what the drawing takes from
        // outside: the slogan and the colour. The width only scales the frame. Coordinates run to
        // 100 across, which makes the page about 133 high.
        var picture = Sketch.Paint(
            (nameof(Poster), slogan, colour),
            576,
            768,
            page =>
            {
                // Painted from far to near, as each shape covers those before it. The mountains
                // and the meadow reach down to 96 and the road starts at 90, which hides their
                // lower edges. The smaller orange disc leaves a yellow rim of 3 around the sun.
                page.Fill(Palette.SkyBlue, Palette.Butter)
                    .Around(50, 58, 18, ray => ray.Path("M0 0 L-6 -110 H6 Z", Palette.Cream.WithAlpha(0.35f)))
                    .Circle(50, 58, 32, Palette.Lemon)
                    .Circle(50, 58, 29, Palette.Orange)
                    .Path("M0 78 L14 62 L24 72 L42 56 L58 74 L74 60 L100 80 V96 H0 Z", Palette.Plum.Lighter(0.3f))
                    .Path("M14 62 L18 66 L13 67 L10 66.5 Z M42 56 L48 63 L42 62 L36 62 Z", Palette.China)
                    .Path("M0 82 Q26 74 52 82 T100 79 V96 H0 Z", Palette.Forest.Lighter(0.15f))
                    .Box(0, 90, 100, 46, Palette.Navy)
                    .Box(0, 90, 100, 1, Palette.Cream);
                // Five dashes of 11 with gaps of 9, from 4 to 95.
                for (var x = 4f; x < 100; x += 20)
                    page.Box(x, 99, 11, 1.4f, Palette.Cream, round: 0.5f);
                // The dark slogan goes first, 0.8 to the right and down, to become the shadow of
                // the light one.
                page.At(0, 1, car => DrawCar(car, colour))
                    .Text(slogan, 50.8f, 118.8f, 17, Palette.Ink)
                    .Text(slogan, 50, 118, 17, Palette.Cream)
                    .Border(2.5f, 0.7f, Palette.Cream.WithAlpha(0.8f));
            }
        );
        return WallArt.Painting(picture, width, Palette.Charcoal).Renamed("Poster");
    }

    /// <summary>An old roadster at full speed, from its right.</summary>
    internal static void DrawCar(Sketch page, Colour paint)
    {
        // The streaks come before the body, which covers the ends of those that reach it. The car
        // faces right, so they trail at the left.
        foreach (var (y, length) in new[] { (70f, 9f), (76, 6), (82, 10) })
            page.Line(1, y, 1 + length, y, Palette.Cream, 0.8f);
        // The order matters here too: the body hides the lower edge of the windows, and the lamp
        // hides the tip of its beam.
        page.Oval(50, 96, 42, 2.4f, Palette.Ink.WithAlpha(0.5f))
            // Windows, the roof over them, and the body.
            .Path("M36 71 Q38 60 46 58.5 H57 Q65 60 69 71 Z", Palette.Frost)
            .Path("M40 71 L46 59 H49 L43 71 Z M60 71 L56 59 H57.5 L63 71 Z", Palette.China)
            .Path("M33 72 Q36 57 46 56 H58 Q67 57.5 72 72 L69 72 Q65 60.5 57 59.5 H46.5 Q39 60.5 36.5 72 Z", paint)
            .Line(51.5f, 58, 51.5f, 71, paint.Darker(0.2f), 1.6f)
            .Path("M10 89 Q7 76 17 73 Q34 68 52 70.5 Q74 69 86 73.5 Q94 77 92 89 Z", paint)
            .Path("M9.3 83 Q50 80 92.6 83 L92 89 H10 Z", paint.Darker(0.25f))
            .Path("M16 75.5 Q34 71 52 73 Q74 72 84 75.5", paint.Lighter(0.45f), 1)
            .Path("M39 72 V86 Q45 88 58 86 Q63 80 62 72", paint.Darker(0.35f), 0.6f)
            .Box(54, 75.5f, 5, 1.2f, Palette.Silver, round: 0.6f)
            .Path("M88 77 L100 73 V86 L89 80 Z", Palette.Butter.WithAlpha(0.6f))
            .Oval(88, 78.5f, 2.6f, 3.2f, Palette.Silver)
            .Oval(88.5f, 78.5f, 1.8f, 2.4f, Palette.Lemon)
            .Box(86, 87, 10, 2.6f, Palette.Silver, round: 1.3f)
            .Box(5, 87, 10, 2.6f, Palette.Silver, round: 1.3f);
        // The dark arch is larger than the tyre and its centre is 1 higher, which leaves a gap of
        // 2.6 above the wheel but only 0.6 below.
        foreach (var x in new[] { 27f, 74 })
            page.Circle(x, 87, 10, paint.Darker(0.5f))
                .Circle(x, 88, 8.4f, Palette.Ink)
                .Circle(x, 88, 5.6f, Palette.China)
                .Circle(x, 88, 4.4f, Palette.Silver)
                .Circle(x, 88, 1.6f, paint);
    }
}
