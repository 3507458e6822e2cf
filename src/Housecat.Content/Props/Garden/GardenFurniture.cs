/*
 * Builds the ornaments and furniture of a garden, from a birdhouse to a rose arch. Each public
 * method that returns a Prop composes a model from simple shapes, then makes it fixed, or gives it
 * a body that can be grabbed. The private helpers supply shapes, colours or points along a curve
 * to those methods, and some places have to agree: FeedHose begins where the first point of Turn
 * lies, and SteppingStones takes each stone's place from the public SteppingStone, so that callers
 * can find the stones. Nothing is kept between calls, and the arch's random growth has a fixed
 * seed.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What Granny keeps out of doors.</summary>
public static class GardenFurniture
{
    /// <summary>
    /// The roof boards are turned by 45 degrees because the gable rises 0.07 m over a half width of
    /// 0.07. The dark disc stands 1 mm in front of the wall and passes for a hole.
    /// </summary>
    public static Prop Birdhouse(Colour? paint = null) =>
        Prop.Named("Birdhouse")
            .Looks(
                new Model()
                    .Add(
                        Extrusion([(-0.07f, 0), (0.07f, 0), (0.07f, 0.14f), (0, 0.21f), (-0.07f, 0.14f)], 0.13f),
                        paint ?? Palette.SkyBlue
                    )
                    .Add(Block(0.14f, 0.014f, 0.17f).Turned(z: -45).At(0.045f, 0.165f).Paired(), Palette.Tomato)
                    .Add(Disc(0.026f, sides: 20).Facing().At(0, 0.12f, -0.066f), Palette.Ink)
                    .Add(Torus(0.027f, 0.003f, sides: 20).Facing().At(0, 0.12f, -0.066f), Palette.Pine)
                    .Add(Rod(new(0, 0.06f, -0.06f), new(0, 0.06f, -0.1f), 0.006f, sides: 6), Palette.Walnut)
            )
            .Body(0.6f, InteractionObject.WoodSmall)
            .Grabbable()
            .Breaks(into: 4, inside: Palette.Pine)
            .Tagged<BirdhouseTag>();

    /// <summary>A drive, a path or a border, laid flat on the grass with an edging.</summary>
    public static Prop Laid(Finish? surface = null, float width = 1, float depth = 2)
    {
        var edging = Patterns.Bricks(Palette.Terracotta).Lengthwise();
        // The long strips run past the corners and the short ones fit between them, so that they
        // never overlap. At the default size they measure 2.085 and 0.915 m.
        var laid = Prop.Named("Paving")
            .Looks(
                new Model()
                    .Add(Patch(width, depth).At(y: 0.004f), surface ?? Patterns.Paving(Palette.Linen))
                    .Add(Block(0.085f, 0.008f, depth + 0.085f).Row(2, x: width), edging)
                    .Add(Block(width - 0.085f, 0.008f, 0.085f).Row(2, z: depth), edging)
                    .Floating()
            )
            .Fixed();
        laid.Shadowless();
        return laid;
    }

    /// <summary>
    /// The layers are stacked by a millimetre or two, mat at 0.016, inner patch at 0.018 and hearts
    /// from 0.0185, so that none of them flickers through another.
    /// </summary>
    public static Prop Doormat() =>
        Prop.Named("Doormat")
            .Looks(
                new Model()
                    .Solid(Block(0.94f, 0.016f, 0.54f), Patterns.Weave(Palette.Forest))
                    .Add(Patch(0.84f, 0.44f).At(y: 0.018f), Patterns.Weave(Palette.Cardboard))
                    .Add(Slab(Contours.Heart(0.2f, points: 36), 0.001f).Row(3, x: 0.25f).At(y: 0.0185f), Palette.Tomato)
            )
            .Fixed(SurfaceMaterial.Fabric);

    /// <summary>As low as a cat looks. Its boards point to the right, to a tree and to a duck.</summary>
    public static Prop Fingerpost()
    {
        const float Height = 0.82f;
        // Both boards are moved to the right, so that their points stick out further than their
        // blunt ends, and hang 0.15 and 0.42 m below the top, in front of the post.
        return Prop.Named("Fingerpost")
            .Looks(
                new Model()
                    .Solid(Rod(Vector3.Zero, Vector3.Up * Height, 0.035f, sides: 8), Palette.Oak)
                    .Add(Sphere(0.05f, sides: 10).At(y: Height + 0.02f), Palette.Tomato)
                    .Add(
                        Board(Palette.Tomato, page => page.Tree(38, 10, 7.5f, Palette.Leaf)),
                        new Vector3(0.1f, Height - 0.15f, -0.05f)
                    )
                    .Add(
                        Board(
                            Palette.Cobalt,
                            page =>
                                page.Duck(38, 14, 9.5f, Palette.China)
                                    .Path(
                                        "M22 21.5 Q25 19.5 28 21.5 T34 21.5 T40 21.5 T46 21.5 T52 21.5",
                                        Palette.SkyBlue,
                                        1
                                    )
                        ),
                        new Vector3(0.1f, Height - 0.42f, -0.05f)
                    )
            )
            .Fixed();

        // The picture is a sticker as large as the board, with a line round its edge.
        static Model Board(Colour paint, Action<Sketch> draw) =>
            new Model()
                .Add(
                    Extrusion(
                        [(-0.32f, -0.12f), (0.26f, -0.12f), (0.42f, 0), (0.26f, 0.12f), (-0.32f, 0.12f)],
                        0.03f,
                        bevel: 0.004f
                    ),
                    paint
                )
                .Add(Card(0.74f, 0.24f).At(0.05f, 0, -0.0158f), Materials.CutOut(Sticker(paint, draw)));

        // The size in pixels has the proportions of the card, 0.74 by 0.24 m, so the picture is
        // not stretched. The key holds the paint but not the drawing, so two boards of one paint
        // would have the same key; these two differ in paint. The cream line is drawn first, with
        // the picture over it.
        static ImageTexture Sticker(Colour paint, Action<Sketch> draw) =>
            Sketch.Paint(
                (nameof(Fingerpost), paint),
                768,
                249,
                page =>
                {
                    page.Path("M2.4 2.4 H77.4 L95.6 16.2 L77.4 30 H2.4 Z", Palette.Cream, 0.9f);
                    draw(page);
                }
            );
    }

    public static Prop Parasol(Colour? cloth = null)
    {
        // The pole and its heavy foot. The canopy is added to the same model further down, and
        // only the pole is solid.
        var look = new Model()
            .Solid(Cylinder(0.025f, 2.2f, sides: 6), Palette.China)
            .Add(
                Lathe([(0.2f, 0), (0.2f, 0.035f), (0.17f, 0.055f), (0.06f, 0.07f), (0.045f, 0.12f)], sides: 22),
                Patterns.Plaster(Palette.Slate)
            );
        // One of ten panels of 36 degrees. With u it goes round, and with v it goes from the rim,
        // 1.1 m out and 1.85 m high, to the top, 0.02 m out and 2.2 m high. It is two-sided
        // because it is seen from below as well.
        var gore = Sheet(
                1,
                1,
                (u, v) => (Quaternion.Euler(0, -u * 36, 0) * Vector3.Back * (1.1f - v * 1.08f)).WithY(1.85f + v * 0.35f)
            )
            .TwoSided();
        // The ribs follow the slope of the cloth about 2 cm beneath it. As a panel begins at the
        // same angle as a rib, all ten of them run under the seams.
        var rib = Rod(new(0, 1.835f, -1.08f), new(0, 2.175f, -0.03f), 0.006f, sides: 4);
        // The struts go from the ring on the pole, at 1.7 m, to about the middle of each rib, and
        // end just under it.
        look.Add(rib.Around(10), Palette.Honey)
            .Add(Rod(new(0, 1.72f, -0.02f), new(0, 1.99f, -0.56f), 0.006f, sides: 4).Around(10), Palette.Honey)
            .Add(Cylinder(0.045f, 0.05f, round: 0.01f, sides: 12).At(y: 1.7f), Palette.Honey)
            .Add(Sphere(0.04f, sides: 10).At(y: 2.22f), Palette.Honey);
        // Five panels in the chosen cloth and five in white, turned by one panel, fill the circle
        // in alternation.
        return Prop.Named("Parasol")
            .Looks(look.Add(gore.Around(5), cloth ?? Palette.Coral).Add(gore.Turned(y: 36).Around(5), Palette.China))
            .Fixed();
    }

    /// <summary>Shallow enough for a cat to wade in.</summary>
    public static Prop Flamingo() =>
        Prop.Named("Plastic flamingo")
            .Looks(
                new Model()
                    .Solid(Cone(0.08f, 0.025f, 0.07f, sides: 16), Palette.Leaf)
                    .Add(
                        Tube([(0.004f, 0.02f, 0), (0.018f, 0.135f, 0), (0.004f, 0.25f, 0)], 0.0065f, steps: 2, sides: 6)
                            .Row(2, z: 0.034f),
                        Palette.Berry.Lighter(0.25f)
                    )
                    .Add(Sphere(0.0105f, sides: 6).At(0.018f, 0.135f).Row(2, z: 0.034f), Palette.Berry.Lighter(0.1f))
                    .Solid(FlamingosBody())
                    .Add(FlamingosBody(), Feathers)
                    // Three rows of feathers to a wing, and a tail.
                    .Add(Wing(0.14f, 0.07f).At(0.012f, 0.284f, 0.042f).Copied(Matrix4x4.Identity, Mirrored), Feathers)
                    .Add(
                        Wing(0.1f, 0.048f).At(0.044f, 0.29f, 0.05f).Copied(Matrix4x4.Identity, Mirrored),
                        Palette.Pink.Darker(0.14f)
                    )
                    .Add(
                        Wing(0.062f, 0.03f).At(0.075f, 0.3f, 0.052f).Copied(Matrix4x4.Identity, Mirrored),
                        Palette.Berry.Lighter(0.3f)
                    )
                    .Solid(Block(0.07f, 0.2f, 0.04f).At(-0.09f, 0.31f))
                    .Add(
                        Tube(
                            [
                                new(-0.06f, 0.27f, 0),
                                new(-0.112f, 0.302f, 0),
                                new(-0.132f, 0.35f, 0),
                                new(-0.112f, 0.4f, 0),
                                new(-0.084f, 0.44f, 0),
                                new(-0.082f, 0.483f, 0),
                                new(-0.108f, 0.508f, 0),
                                new(-0.135f, 0.503f, 0),
                            ],
                            along => 0.032f * (1 - along) * (1 - along) + 0.0125f + 0.009f * along * along * along,
                            steps: 2,
                            sides: 8
                        ),
                        Palette.Pink
                    )
                    // The beak is bent in the middle, and black from there on.
                    .Add(
                        Tube(
                            [(-0.145f, 0.503f, 0), (-0.168f, 0.497f, 0), (-0.181f, 0.478f, 0), (-0.18f, 0.46f, 0)],
                            0.0125f,
                            0.003f,
                            steps: 2,
                            sides: 6
                        ),
                        at => at.Y > 0.487f ? Palette.Cream : Palette.Ink
                    )
                    .Add(Sphere(0.0062f, sides: 6).Row(2, z: 0.036f).At(-0.132f, 0.51f), Palette.Lemon)
                    .Add(Sphere(0.0042f, sides: 6).Row(2, z: 0.0435f).At(-0.134f, 0.511f), Palette.Ink)
            )
            .Body(mass: 0.6f, InteractionObject.Figure)
            .Grabbable();

    /// <summary>
    /// The bend adds nothing at the middle or at the neck's end, X = -0.11, and lifts the tail's
    /// end, X = 0.11, by 0.11 * 0.22 * 1.4 = 0.034 m. It has to come before the body is raised to
    /// its height. The flamingo uses this shape twice, once as its solid and once for its looks.
    /// </summary>
    private static Shape FlamingosBody() =>
        Blob(0.22f, 0.12f, 0.1f, sides: 16)
            .Warped(at => at + new Vector3(0, at.X * (at.X + 0.11f) * 1.4f, 0))
            .At(y: 0.27f);

    /// <summary>
    /// Flips Z, to copy a wing to the other flank. It mirrors about the body's middle plane, so the
    /// wing has to be in its place before it is copied.
    /// </summary>
    private static Matrix4x4 Mirrored => Matrix4x4.CreateScale(1, 1, -1);

    /// <summary>Sun-bleached on top, as whatever has stood on a lawn for years.</summary>
    private static Colour Feathers(Vector3 at) =>
        Colour.Lerp(Palette.Pink.Darker(0.16f), Palette.Pink.Lighter(0.25f), Scalar.InverseLerp(0.22f, 0.33f, at.Y));

    /// <summary>
    /// A flattened dome, whose negative depth makes it bulge towards +Z, away from the body. The
    /// shear lifts its rear end, by 0.07 * 0.3 = 0.021 m for the largest, and in proportion to the
    /// height, so the smaller rows slope less.
    /// </summary>
    private static Shape Wing(float length, float height) =>
        Dome(1, sides: 12)
            .Facing()
            .Scaled(length / 2, height / 2, -0.013f)
            .Warped(at => at + new Vector3(0, at.X * 0.3f * height / 0.07f, 0));

    /// <summary>
    /// The profile steps outwards from 0.07 to 0.08 m at a single height, which makes the thick
    /// rim.
    /// </summary>
    public static Prop ClayPot() =>
        Prop.Named("Clay pot")
            .Looks(
                Vessel([(0.05f, 0), (0.07f, 0.1f), (0.08f, 0.1f), (0.08f, 0.13f)], wall: 0.01f, sides: 14),
                Palette.Terracotta
            )
            .Body(mass: 0.6f, InteractionObject.Cup, SurfaceMaterial.Stone)
            .Grabbable()
            .Breaks(into: 4);

    /// <summary>
    /// The 65 points make 64 steps of a twentieth of a round, so the hose goes round 3.2 times.
    /// Since the points are already close together, the tube needs no steps between them.
    /// </summary>
    public static Prop HoseCoil() =>
        Prop.Named("Hose coil")
            .Looks(
                new Model()
                    .Add(Tube([.. Enumerable.Range(0, 65).Select(Turn)], 0.02f, steps: 1, sides: 7), Palette.Linen)
                    .Add(Cylinder(0.031f, 0.05f, sides: 12).Turned(z: 90).At(0.02f, 0.14f, 0.23f), Palette.Orange)
            )
            .Fixed();

    /// <summary>From the coil's foot to the hydrant beyond the fence.</summary>
    public static Prop FeedHose() =>
        Prop.Named("Feed hose")
            .Looks(
                new Model()
                    .Add(
                        Tube(
                            [
                                (0, 0.02f, 0.24f),
                                (-0.22f, 0.02f, 0.1f),
                                (-0.25f, 0.02f, -0.35f),
                                (0.04f, 0.022f, -0.8f),
                                (0.14f, 0.2f, -1.02f),
                                (0.22f, 0.33f, -1.13f),
                            ],
                            0.02f,
                            sides: 8
                        ),
                        Palette.Linen
                    )
                    .Floating()
            )
            .Fixed();

    /// <summary>Twenty to a round, each lying a little awry on the one below.</summary>
    private static Vector3 Turn(int step)
    {
        // The argument is in half turns, so 20 steps make 2 and thus a full round. Step 0 is at
        // (0, 0.02, 0.24), where the feed hose starts.
        var (sin, cos) = float.SinCosPi(step / 10f);
        var round = step / 20f;
        // The radius sways by up to 0.018 m. Its rhythm of 4 radians a round does not fit a full
        // turn, so no round lies exactly on the one below.
        var reach = 0.24f + 0.018f * MathF.Sin(round * 4);
        // Each round is 0.037 m higher than the last, just under twice the 0.02 given as the
        // tube's thickness, so the coils lie close. It also drifts a little to +X and -Z, so the
        // pile leans.
        return new(sin * reach + round * 0.012f, 0.02f + round * 0.037f, cos * reach - round * 0.006f);
    }

    /// <summary>A rose arch over a gateway 1.4 m wide.</summary>
    public static Prop Arch()
    {
        // Half is both half the span and the radius of the bow, which springs from the legs at
        // Shoulder, so the crown is at 1.5 + 0.75 = 2.25 m. Foot is the height at which the growth
        // begins, and Pitch the distance between its clumps along the frame.
        const float Half = 0.75f,
            Shoulder = 1.5f,
            Foot = 0.55f,
            Pitch = 0.13f;
        // One half of the frame, mirrored for the other. The first point is at the ground, and the
        // eight after it go from the shoulder to the crown: 7 * 0.1683 = 1.178 m, a quarter of the
        // circle's circumference. A change to Half therefore needs a new step.
        var look = new Model().Add(
            Tube(
                    [.. Enumerable.Range(0, 8).Select(i => At(i * 0.1683f)).Prepend(new(Half, 0, 0))],
                    0.03f,
                    steps: 1,
                    sides: 8
                )
                .Paired(),
            // Where it is overgrown, white would glare through the leaves.
            at => at.Y < Foot ? Palette.China : Palette.Forest
        );
        // The seed is fixed, so the arch looks the same each time. All the draws below come from
        // this one sequence, so one that is added, removed or moved changes whatever grows after
        // it.
        var random = new SeededRandom(5);
        // In turn it grows out along the path and across it, or from the side there would be a gap in the middle.
        var across = 0;
        // It climbs from 0.55 m above the ground, which is -0.95 as measured from the shoulder, to
        // just short of the crown. That takes 17 steps, each with 2 sides and 2 opposite faces, or
        // 68 clumps.
        for (var along = Foot - Shoulder; along < Half * MathF.PI / 2; along += Pitch, across = 90 - across)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            foreach (var face in (ReadOnlySpan<int>)[across, across + 180])
            {
                // It thins out towards the ground.
                var size = 0.36f + MathF.Min(0, along) * 0.14f;
                // At gives points on the right half only, and a side of -1 mirrors them to the
                // left. The shift of up to 5 cm breaks up the even spacing.
                var place = At(along + random.Range(-0.05f, 0.05f)) * new Vector3(side, 1, 1);
                // The clump is tilted and rolled about its own middle first and then moved 6 cm
                // outwards, so that the later turn by face swings it to the right side of the
                // frame.
                var growth = Sprays
                    .Rosette(size)
                    .Turned(x: random.Range(-25f, 25f), z: random.Range(0f, 360f))
                    .At(z: -0.06f);
                look.Add(
                    growth.Turned(y: face + side * 20).At(place),
                    Sprays.In(Colour.Lerp(Palette.Leaf.Darker(0.15f), Palette.Leaf.Lighter(0.1f), random.Value))
                );
                // About two clumps in five bear a rose. It is moved 0.13 m outwards before it is
                // turned by the same face, so it sits in front of its leaves, which are only 0.06
                // m out.
                if (random.Value < 0.4f)
                    look.Add(
                        Sprays
                            .Rose(0.058f)
                            .Turned(x: -80)
                            .At(random.Range(-0.07f, 0.07f), 0, -0.13f)
                            .Turned(y: face)
                            .At(place),
                        Sprays.In(Palette.Berry.Lighter(random.Value * 0.2f))
                    );
            }
        return Prop.Named("Rose arch").Looks(look).Fixed();

        // Metres from its shoulder, up and over or down.
        static Vector3 At(float along)
        {
            // Below the shoulder the angle is held at 0 and only the height changes; above it the
            // height is fixed and the angle grows. So -0.95 gives (0.75, 0.55), 0 gives (0.75,
            // 1.5) and 1.178 gives the crown at (0, 2.25).
            var (sin, cos) = MathF.SinCos(MathF.Max(0, along) / Half);
            return new(cos * Half, Shoulder + MathF.Min(0, along) + sin * Half, 0);
        }
    }

    /// <summary>The middle of one of the <see cref="SteppingStones"/>, from where they begin.</summary>
    public static Vector3 SteppingStone(int index) => new(MathF.Sin(index * 2.1f) * 0.1f, 0, index * 0.62f);

    /// <summary>Worn stones along +Z, too low to trip on.</summary>
    public static Prop SteppingStones(int count = 5)
    {
        var look = new Model().Floating();
        // The outline is worn while the stone is still round and at the origin, since Worn
        // measures angles about it. Then it is stretched, turned by 67 degrees more than the one
        // before, and laid in its place. The warp reads i from the loop's one variable, so it has
        // to be carried out before the loop moves on.
        for (var i = 0; i < count; i++)
            look.Add(
                Lathe([(0.262f, 0), (0.256f, 0.011f), (0.243f, 0.0165f), (0.21f, 0.018f), (0, 0.018f)], sides: 26)
                    .Warped(at => at * Worn(at, i))
                    .Scaled(1.15f, 1, 0.9f)
                    .Turned(y: i * 67)
                    .At(SteppingStone(i)),
                Patterns.Asphalt(Palette.Linen.Darker(i % 3 * 0.05f)),
                // Damp at its foot, in the grass.
                at => at.Y < 0.006f ? Colour.White.Darker(0.55f) : Colour.White
            );
        return Prop.Named("Stepping stones").Looks(look).Fixed().Shadowless();

        static Vector3 Worn(Vector3 at, int stone)
        {
            // The angle is counted 3 and 5 times, both whole numbers, so the outline closes
            // without a notch where it jumps from 180 to -180 degrees.
            var angle = MathF.Atan2(at.Z, at.X);
            // It stays within 0.06 + 0.035 of 1, that is from 0.905 to 1.095. The stone's number
            // shifts both waves, so each has its own outline. Height is multiplied by 1, which
            // keeps the top flat.
            var reach = 1 + 0.06f * MathF.Sin(angle * 3 + stone) + 0.035f * MathF.Sin(angle * 5 + stone * 2);
            return new(reach, 1, reach);
        }
    }
}
