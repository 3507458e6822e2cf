/*
 * Shapes and colours the ride-on mower, its wheels, stick, fuel tank and bricks; slots, pads and
 * driving are set up elsewhere in the class. Bodywork joins the fixed pieces into one model,
 * calling Deck, Nose, Mudguard and Seat along the way. The seat, badge and headlamps all take
 * their colours from the one page that Livery paints, so a region moved there must also move in
 * the mapping that reads it. Lengths are metres with +Z ahead, and the wheel radii double as axle
 * heights.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

public static partial class Mowers
{
    /// <summary>Metres from the middle of a wheel to its sides.</summary>
    private const float HalfTyre = 0.055f;

    /// <summary>
    /// Raises the seat's solids and look together with the points where the cat sits and stands up,
    /// so changing it here keeps them aligned.
    /// </summary>
    private const float SeatLift = 0.15f;

    /// <summary>
    /// Plain blocks without a colour give the bonnet and seat their solid form, while finer shapes
    /// at the same place give the look. The bonnet's warp works before it is moved into place: at
    /// its front, z = 0.17, the width shrinks to 0.94 and the height to 0.88, so it tapers ahead
    /// and slopes down. Moving a visible part therefore means moving its block too.
    /// </summary>
    private static Model Bodywork()
    {
        var (red, iron) = (Palette.Tomato, Palette.Charcoal);
        return new Model()
            .Solid(Block(0.8f, 0.1f, 1.05f))
            .Solid(Box(0.62f, 0.18f, 1.15f, 0.04f).At(y: 0.12f), red)
            .Add(Box(0.62f, 0.28f, 0.24f, 0.04f).At(0, 0.12f, 0.02f), red)
            .Solid(Block(0.5f, 0.22f, 0.34f).At(0, 0.26f, 0.42f))
            .Add(
                Box(0.5f, 0.22f, 0.34f, 0.07f)
                    .Warped(at => at * new Vector3(1 - at.Z * 0.35f, 1 - MathF.Max(at.Z, 0) * 0.7f, 1))
                    .At(0, 0.26f, 0.42f),
                red
            )
            .Add(Deck())
            .Add(Nose())
            // Its flanks, which are what a cat sees: a stripe, a step and the bonnet's vents and catch.
            .Add(Box(0.628f, 0.026f, 1.05f, 0.006f).At(y: 0.25f), Palette.Cream)
            .Add(Card(0.3f, 0.06f).Mapped(Badge).Turned(y: 90).At(-0.3115f, 0.2f, 0.37f).Around(2), Livery)
            .Add(Box(0.72f, 0.02f, 0.2f, 0.006f).At(0, 0.125f, 0.02f), iron)
            .Add(Block(0.73f, 0.008f, 0.012f).Row(6, z: 0.03f).At(0, 0.142f, 0.02f), iron.Lighter(0.12f))
            .Add(Box(0.512f, 0.012f, 0.1f, 0.004f).Row(4, y: 0.028f).At(0, 0.325f, 0.4f), Palette.Ink)
            .Add(Box(0.53f, 0.05f, 0.022f, 0.005f).At(0, 0.285f, 0.31f), Palette.Silver)
            .Add(Mudguard().At(0.365f, BigWheel, -0.38f).Paired(), red)
            .Add(Dashboard())
            .Add(Dome(0.045f).At(0.17f, 0.39f, 0.15f), Palette.Ink)
            // The seat, on its springs: high, or the driver wouldn't see what he runs into.
            .Solid(Block(0.42f, 0.07f + SeatLift, 0.36f).At(0, 0.29f, -0.28f))
            .Solid(Block(0.42f, 0.3f, 0.07f).At(0, 0.32f + SeatLift, -0.5f))
            .Add(Seat().At(y: SeatLift), Livery)
            .Add(Block(0.3f, 0.014f, 0.26f).At(0, 0.298f + SeatLift, -0.27f), iron)
            .Add(Torus(0.045f, 0.01f, sides: 16).At(0.09f, 0.38f, -0.27f).Row(5, y: 0.032f).Paired(), Palette.Steel)
            // The exhaust, with its rain cap, under which it is sooty.
            .Add(
                Tube([(0.2f, 0.42f, 0.47f), (0.2f, 0.6f, 0.47f), (0.2f, 0.64f, 0.52f)], 0.018f, steps: 4, sides: 8),
                at => Colour.Lerp(Palette.Steel, Palette.Walnut, Scalar.InverseLerp(0.56f, 0.64f, at.Y) * 0.6f)
            )
            .Add(Cylinder(0.026f, 0.09f, round: 0.008f, sides: 10).At(0.2f, 0.47f, 0.47f), Palette.Steel.Darker(0.15f))
            .Add(Rod(new(0.2f, 0.638f, 0.5175f), new(0.2f, 0.6408f, 0.521f), 0.014f, sides: 6), Palette.Ink)
            // What it stands on where a wheel is missing.
            .Add(Axle(SmallWheel, 0.42f), Palette.Steel.Darker(0.3f))
            .Add(Axle(BigWheel, -0.38f), Palette.Steel.Darker(0.3f))
            .Add(Disc(0.035f, sides: 10).Turned(z: -90).At(0.3505f, SmallWheel, 0.42f).Paired(), Palette.Steel)
            .Add(Disc(0.035f, sides: 10).Turned(z: -90).At(0.3505f, BigWheel, -0.38f).Paired(), Palette.Steel)
            .Glossy();

        // Turned to lie along X, it ends at 0.35 either side; the steel discs sit at 0.3505, just
        // beyond, so that the two faces don't coincide.
        static Shape Axle(float height, float z) =>
            Cylinder(0.05f, 0.7f, sides: 12).Centred().Turned(z: 90).At(0, height, z);
    }

    /// <summary>What covers the blades. Its skirt is green with what they have cut.</summary>
    private static Model Deck() =>
        new Model()
            .Add(
                Lathe(
                    [(0.37f, 0.06f), (0.4f, 0.036f), (0.42f, 0.044f), (0.42f, 0.085f), (0.4f, 0.11f), (0.3f, 0.125f)],
                    sides: 28
                ),
                at =>
                    Colour.Lerp(
                        Palette.Leaf.Darker(0.1f),
                        Palette.SafetyYellow,
                        Scalar.InverseLerp(0.036f, 0.08f, at.Y)
                    )
            )
            .Add(Disc(0.39f, sides: 16).Turned(z: 180).At(y: 0.06f), Palette.Forest.Darker(0.3f))
            .Add(Box(0.1f, 0.05f, 0.2f, 0.015f).Turned(z: -14).At(0.43f, 0.055f, 0.08f), Palette.Charcoal);

    private static Model Nose()
    {
        // The bonnet's face is at 0.42 + 0.17 = 0.59, so this lies 2 mm inside it. The grille is
        // layered outwards from here: the dark panel reaches 0.592 and the bars 0.599, which keeps
        // each visible before the one behind.
        const float Front = 0.588f;
        var chrome = Palette.Silver;
        return new Model()
            .Add(Box(0.2f, 0.13f, 0.016f, 0.008f).At(0, 0.3f, Front - 0.006f), chrome)
            .Add(Box(0.18f, 0.11f, 0.02f, 0.008f).At(0, 0.31f, Front - 0.006f), Palette.Ink)
            .Add(Box(0.17f, 0.009f, 0.014f, 0.004f).Row(5, y: 0.021f).At(0, 0.361f, Front + 0.004f), chrome)
            .Add(
                Lathe([(0.046f, 0), (0.046f, 0.016f), (0.041f, 0.022f), (0.035f, 0.016f)], sides: 20)
                    .Turned(x: 90)
                    .At(0.155f, 0.365f, Front - 0.004f)
                    .Paired(),
                chrome
            )
            .Add(
                Dome(0.037f, sides: 16)
                    .Scaled(1, 0.35f, 1)
                    .Mapped(Lens)
                    .Turned(x: 90)
                    .At(0.155f, 0.365f, Front + 0.008f)
                    .Paired(),
                Livery
            )
            .Add(Box(0.56f, 0.05f, 0.04f, 0.015f).At(0, 0.14f, 0.585f), Palette.Charcoal);
    }

    /// <summary>
    /// The outline goes out along the outer arc and returns along the inner one, hence the swapped
    /// angles. The inner radius of 0.214 clears the big wheel's 0.19 by 24 mm, and the turn brings
    /// the arc into the wheel's plane.
    /// </summary>
    private static Shape Mudguard() =>
        Extrusion([.. Contours.Arc(0.228f, 10, 150, 10), .. Contours.Arc(0.214f, 150, 10, 10)], 0.13f, bevel: 0.004f)
            .Turned(y: -90);

    /// <summary>
    /// A padded bucket. Its cover runs from the front edge over the back, and its shell back underneath.
    /// </summary>
    private static Shape Seat()
    {
        const float Width = 0.42f;
        // The middle line from the front edge, along the cushion and up the back, without
        // SeatLift, which Bodywork adds.
        Vector3[] spine =
        [
            new(0, 0.332f, -0.095f),
            new(0, 0.328f, -0.2f),
            new(0, 0.328f, -0.33f),
            new(0, 0.342f, -0.44f),
            new(0, 0.41f, -0.497f),
            new(0, 0.52f, -0.512f),
            new(0, 0.635f, -0.53f),
        ];
        return Sheet(
                10,
                32,
                (u, v) =>
                {
                    // One sheet makes both faces: v from 0 to 0.5 runs front to top as the cover,
                    // and the rest runs back as the shell. So v = 0.25 and v = 0.75 are the same
                    // place on opposite sides.
                    var (side, along) = v < 0.5f ? (1, 2 * v) : (-1, 2 - 2 * v);
                    // Easing crowds the rows towards both ends, where the padding curves most: 0.1
                    // becomes about 0.024, while 0.5 stays. The cosine below does the same across
                    // the width.
                    along = (1 - float.CosPi(along)) / 2;
                    var across = float.CosPi(u);
                    // The direction comes from points on either side. On clamps its input, so at
                    // an end the difference is one-sided but not zero.
                    var (at, ahead) = (On(along), On(along + 0.01f) - On(along - 0.01f));
                    // A quarter turn of the direction in the YZ plane: heading backwards along the
                    // cushion it gives up, and climbing the back it gives forwards, towards the
                    // driver.
                    var outwards = new Vector3(0, -ahead.Z, ahead.Y).Normalized;
                    // Falls to zero along all four edges, so cover and shell meet there without a
                    // gap.
                    var plump = Rounded(across) * Rounded(2 * along - 1);
                    // Raises the cover by up to 22 mm more near its sides, starting at 0.45 of the
                    // half width and full from 0.8. The shell gets none.
                    var bolster =
                        side > 0
                            ? 0.022f * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(0.45f, 0.8f, MathF.Abs(across)))
                            : 0;
                    // Sets the width last, narrowing it from 0.42 at the front by 12 % at the top.
                    return (at + outwards * plump * (side * 0.034f + bolster)).WithX(
                        across * Width / 2 * (1 - 0.12f * along * along)
                    );
                }
            )
            .Mapped(uv => new(uv.X / 2, uv.Y));

        // Stays nearly flat and then drops steeply: 0.5 gives 0.996, 0.9 gives 0.72 and 1 gives 0.
        // Max keeps rounding errors from putting a negative number under the root.
        static float Rounded(float share) => MathF.Sqrt(MathF.Max(1 - MathF.Pow(MathF.Abs(share), 7), 0));

        // Takes a share of the spine from 0 to 1 and gives a smooth point on it, counting its
        // points evenly and not by distance.
        Vector3 On(float share)
        {
            var place = Scalar.Clamp01(share) * (spine.Length - 1);
            // Held to the last segment, so that a share of 1 gives i = 5 with a fraction of 1
            // instead of reading past the end. The outer neighbours are clamped likewise,
            // repeating the end points.
            var i = Math.Min((int)place, spine.Length - 2);
            return Spline.CatmullRom(
                spine[Math.Max(i - 1, 0)],
                spine[i],
                spine[i + 1],
                spine[Math.Min(i + 2, spine.Length - 1)],
                place - i
            );
        }
    }

    /// <summary>
    /// Picks the name plate out of Livery: 52 to 98 across and, since the page counts y downwards,
    /// 1 to 10 down.
    /// </summary>
    private static Vector2 Badge(Vector2 uv) => new(0.52f + uv.X * 0.46f, 0.9f + uv.Y * 0.09f);

    private static Vector2 Lens(Vector2 uv)
    {
        // A dome is mapped round its axis, from the rim to the top.
        var (sin, cos) = float.SinCosPi(2 * uv.X);
        // Centred on the lamp that Livery paints at (63, 24): the rim samples 10 page units out,
        // and the top its middle.
        return new Vector2(0.63f, 0.76f) + new Vector2(sin, cos) * 0.1f * (1 - uv.Y);
    }

    /// <summary>The seat's cover and shell on the left; on the right the badge, and a lamp.</summary>
    private static Finish Livery =>
        Materials.GlossyTextured(
            Sketch.Paint(
                nameof(Livery),
                1024,
                1024,
                page =>
                {
                    var (vinyl, shell) = (Palette.Mustard, Palette.Charcoal);
                    // The page measures 100 by 100 whatever its pixels, with y downwards, so v = 0
                    // is y = 100. The shell thus fills the upper left quarter and the cover the
                    // lower, from the top of the back at 50 to the front edge at 100.
                    page.Box(0, 0, 50, 51, shell).Box(0, 50, 50, 50, vinyl);
                    // Each dark groove has a pale line near its lower edge, which makes the shell
                    // look ribbed.
                    for (var y = 4f; y < 48; y += 5)
                        page.Box(6, y, 38, 1.2f, shell.Darker(0.3f), round: 0.6f)
                            .Box(6, y + 1.1f, 38, 0.4f, shell.Lighter(0.2f), round: 0.2f);

                    // Pleats between two seams, paler where it is sat on.
                    for (var y = 53f; y < 97; y += 3.6f)
                        page.Box(11, y, 28, 3.6f, vinyl.Darker(0.16f))
                            .Box(11, y + 0.35f, 28, 2.7f, vinyl.Lighter(0.05f), round: 1.2f)
                            .Box(12, y + 0.7f, 26, 0.8f, vinyl.Lighter(0.32f), round: 0.4f);
                    // Worn patches: y = 84 falls on the cushion and y = 64 on the backrest.
                    page.Oval(25, 84, 12, 8, vinyl.Lighter(0.6f).WithAlpha(0.22f))
                        .Oval(25, 64, 10, 7, vinyl.Lighter(0.6f).WithAlpha(0.16f));
                    // The seams lie just outside the pleats, which span 11 to 39, and have a row
                    // of stitches on each side.
                    foreach (var x in (float[])[10.2f, 39.8f])
                    {
                        page.Box(x - 0.5f, 51, 1, 48, vinyl.Darker(0.4f));
                        for (var y = 51.5f; y < 98; y += 1.5f)
                            page.Box(x - 1.5f, y, 0.4f, 0.9f, Palette.China, round: 0.2f)
                                .Box(x + 1.1f, y, 0.4f, 0.9f, Palette.China, round: 0.2f);
                    }
                    // Painted after the pleats and seams to trim their ends, this border gives the
                    // cover the shell's colour where the two meet.
                    page.Box(0, 50, 1.6f, 50, shell).Box(48.4f, 50, 1.6f, 50, shell).Box(0, 50, 50, 1.4f, shell);

                    // Cracks, claw marks, and a tear that has been taped.
                    foreach (
                        var (x, y, turn) in ((float, float, float)[])
                            [(15, 91, 10), (33, 79, -30), (20, 74, 50), (6, 82, 80), (44, 90, 95)]
                    )
                        page.At(
                            x,
                            y,
                            crack =>
                                crack.Path("M-2.4 0 L-1 0.4 L0.3 -0.2 L2.4 0.3", Palette.Walnut.WithAlpha(0.6f), 0.22f),
                            turn
                        );
                    // The translucent strip goes first and is 0.3 taller, so it shows below the
                    // tape as a shadow.
                    page.At(
                        30,
                        88,
                        tape =>
                            tape.Box(-6, -1.7f, 12, 3.4f, Palette.Steel.Darker(0.3f).WithAlpha(0.4f), round: 0.3f)
                                .Box(-5.8f, -1.7f, 11.6f, 3.1f, Palette.Steel, round: 0.3f)
                                .Path("M-5 -0.9 H5 M-5 0 H5.2 M-5.2 0.8 H5", Palette.Silver, 0.2f),
                        turn: -24
                    );

                    // The red reaches past the area that Badge samples, so the cream plate keeps a
                    // red margin.
                    page.Box(51, 0, 49, 12, Palette.Tomato.Darker(0.15f))
                        .Box(52.5f, 1.4f, 45, 8.2f, Palette.Cream, round: 2)
                        .Text("GRASSHOPPER", 75, 5.6f, 5.6f, Palette.Tomato.Darker(0.2f), maxWidth: 41);

                    // A bulb before its reflector, behind ribbed glass.
                    page.Box(51, 12, 49, 24, Palette.Mustard.Darker(0.25f));
                    // The circles shrink from 10.5 to 2.1, each over the last, so they must go
                    // from large to small. Dividing by 7 lets the eighth reach full China.
                    for (var i = 0; i < 8; i++)
                        page.Circle(63, 24, 10.5f - i * 1.2f, Colour.Lerp(Palette.Mustard, Palette.China, i / 7f));
                    for (var x = 54f; x < 73; x += 1.7f)
                        page.Box(x, 12, 0.35f, 24, Palette.Mustard.Darker(0.2f).WithAlpha(0.45f));
                    // After the ribs, so that the glint lies on top of the glass.
                    page.Oval(60, 20, 2.6f, 1.6f, Colour.White.WithAlpha(0.8f));
                }
            )
        );

    /// <summary>It lies on its side, centred: a ribbed tyre round a dished rim.</summary>
    private static Model WheelLook(float radius)
    {
        // The big wheel gets 22 sides and the small one 18; the 0.15 threshold lies between their
        // radii of 0.19 and 0.12, and picks the number of lugs too.
        var (rim, hub, sides) = (radius * 0.6f, radius * 0.2f, radius > 0.15f ? 22 : 18);
        // Lugs go round one half of the tread and are then flipped to the other, turned by a
        // further 0.22 radians. For the big wheel's 14, which are 0.449 apart, that is about half
        // a gap, so the two halves alternate.
        var lug = Block(HalfTyre * 0.95f, 0.014f, 0.02f).Centred();
        return new Model()
            .Add(
                Lathe(
                    [
                        (rim, -HalfTyre + 0.008f),
                        (radius * 0.8f, -HalfTyre),
                        (radius - 0.016f, -HalfTyre + 0.012f),
                        (radius - 0.009f, 0),
                        (radius - 0.016f, HalfTyre - 0.012f),
                        (radius * 0.8f, HalfTyre),
                        (rim, HalfTyre - 0.008f),
                    ],
                    sides
                ),
                at => Palette.Charcoal.Lighter(at.XZ.Length() < radius * 0.9f && MathF.Abs(at.Y) > 0.053f ? 0.12f : 0)
            )
            .Add(
                Lathe(
                    [
                        (0, -HalfTyre + 0.006f),
                        (hub, -HalfTyre + 0.008f),
                        (hub, -0.02f),
                        (rim * 0.86f, -0.026f),
                        (rim + 0.002f, -HalfTyre + 0.004f),
                    ],
                    sides
                ),
                Painted
            )
            .Add(
                Lathe(
                    [
                        (rim + 0.002f, HalfTyre - 0.004f),
                        (rim * 0.86f, 0.026f),
                        (hub, 0.02f),
                        (hub, HalfTyre - 0.008f),
                        (0, HalfTyre - 0.006f),
                    ],
                    sides
                ),
                Painted
            )
            .Add(
                Disc(0.008f, sides: 6).At(rim * 0.56f, 0.0265f).Around(5).Copied(Matrix4x4.Identity, Flipped),
                Palette.Steel.Darker(0.3f)
            )
            .Add(
                lug.Turned(z: 90)
                    .Turned(x: 32)
                    .At(radius - 0.01f, HalfTyre * 0.42f)
                    .Around(radius > 0.15f ? 14 : 11)
                    .Copied(Matrix4x4.Identity, Flipped * Matrix4x4.CreateRotationY(0.22f)),
                Palette.Ink.Lighter(0.06f)
            )
            .Floating();

        // Muddy in the corners, and bare on the hub.
        Colour Painted(Vector3 at)
        {
            // Height tells the hub's cap, near 0.05, from its foot at 0.02, which has the same
            // radius but stays muddy. The extra millimetre catches points lying right on the hub's
            // edge despite rounding.
            var reach = at.XZ.Length();
            return reach < hub + 0.001f && MathF.Abs(at.Y) > 0.03f ? Palette.Steel
                : reach < rim * 0.9f ? Palette.SafetyYellow.Darker(0.3f)
                : Palette.SafetyYellow;
        }
    }

    /// <summary>Upside down, for the other side of a wheel.</summary>
    private static Matrix4x4 Flipped => Matrix4x4.CreateRotationX(MathF.PI);

    /// <summary>Two, a little awry, as high as the axle's end of the chassis.</summary>
    private static Model Bricks()
    {
        // Laid crosswise, the two reach 0.12, which is where the red chassis box begins.
        var clay = Patterns.Plaster(Palette.Terracotta);
        return new Model()
            .Add(Box(0.1f, 0.06f, 0.2f, 0.006f).Turned(y: 82), clay)
            .Add(Box(0.1f, 0.06f, 0.2f, 0.006f).Turned(y: 8).At(y: 0.06f), clay.Darker(0.1f));
    }

    /// <summary>
    /// The origin is under the can. The straps are larger than it by 4 mm at the front, back, top
    /// and bottom, so they stand out from its faces. The funnel is only drawn; the flat block under
    /// its rim is what is solid there.
    /// </summary>
    private static Model TankLook()
    {
        var green = Palette.Leaf;
        return new Model()
            .Solid(Box(0.44f, 0.13f, 0.24f, 0.03f), green)
            .Add(Box(0.446f, 0.012f, 0.246f, 0.005f).At(y: 0.06f), Palette.Leaf.Darker(0.2f))
            .Add(Box(0.026f, 0.138f, 0.248f, 0.008f).At(0.15f, -0.004f).Paired(), Palette.Charcoal)
            // As wide as a cat aims that sees little of it past the can.
            .Add(Vessel([(0.045f, 0.131f), (0.065f, 0.137f), (0.185f, 0.16f)]).At(z: -0.1f), Palette.SafetyYellow)
            .Add(Torus(0.184f, 0.007f, sides: 28).At(0, 0.16f, -0.1f), Palette.SafetyYellow.Darker(0.1f))
            .Add(Disc(0.05f).At(0, 0.134f, -0.1f), Palette.Ink)
            .Solid(Block(0.36f, 0.03f, 0.36f).At(0, 0.125f, -0.1f))
            .Glossy();
    }

    /// <summary>
    /// It points along +Z from its foot, and the mower's mount turns that upwards. The spare uses
    /// the same look, so it matches the one it stands for.
    /// </summary>
    private static Model StickLook() =>
        new Model()
            .Add(Rod(Vector3.Zero, Vector3.Forward * 0.14f, 0.011f), Palette.Steel)
            .Add(Sphere(0.034f).At(z: 0.15f), Palette.Cobalt)
            .Glossy()
            .Floating();
}
