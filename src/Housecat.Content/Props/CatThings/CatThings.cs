/*
 * Builds the cat's furniture and toys, each as a new prop with its feet at y = 0 and, where it has
 * a front, that front towards negative z. A method gathers shapes and finishes in a Model, gives
 * it to a Prop through Looks, and then says how it behaves: fixed pieces mostly get ledges, loose
 * ones a body and a grip. Add only draws, while Solid also collides, so what is seen and what is
 * stood on can differ. RopePost, Wound and Coils are open to other code as well, and changes to
 * them show there too.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The few things in the house that are meant for the cat.</summary>
public static class CatThings
{
    /// <summary>
    /// Three perches, each a jump above the last. A post collides as wide as its perch, so nothing overhangs.
    /// </summary>
    public static Prop Tree(Colour? plush = null)
    {
        // The prop is made before its looks, because the loop below adds a ledge to it for each
        // perch while it is still collecting the model.
        var cloth = Patterns.Carpet(plush ?? Palette.Lavender);
        var tree = Prop.Named("Cat tree");
        var model = new Model().Solid(Box(1.1f, 0.045f, 0.88f, round: 0.02f), cloth);
        foreach (
            var top in (Vector3[])[new(-0.36f, 0.45f, -0.18f), new(0.36f, 0.9f, -0.14f), new(-0.12f, 1.35f, 0.22f)]
        )
        {
            // Each entry is the middle of a perch's top, and the post's place on the floor is the
            // same point with its height taken away. The rope ends 5 cm below the top, inside the
            // cushion, whose profile starts 17 cm down at a radius just wider than the rope's
            // 0.16, so the end of the rope is never seen.
            model
                .Add(RopePost(top.Y - 0.05f, radius: 0.16f), top.WithY(0))
                .Add(
                    Lathe(
                            [
                                (0.164f, -0.17f),
                                (0.171f, -0.16f),
                                (0.173f, -0.1f),
                                (0.186f, -0.074f),
                                (0.212f, -0.06f),
                                (0.223f, -0.038f),
                                (0.218f, -0.014f),
                                (0.195f, 0),
                                (0, 0.002f),
                            ],
                            sides: 28
                        )
                        .At(top),
                    cloth
                )
                .Solid(Block(0.4f, top.Y, 0.4f).At(top.WithY(0)));
            // The height comes first, then x and z, unlike the order within the vector.
            tree.WithLedge(top.Y, top.X, top.Z);
        }
        // The thread goes from y = 0.55 to 0.85. Its upper end is within the cushion of the middle
        // perch, about 20 cm from that perch's axis, and its lower end is inside the ball, whose
        // middle is at 0.53. If that perch is moved, these have to follow.
        model
            .Add(Cylinder(0.003f, 0.3f).At(0.49f, 0.55f, -0.29f), Palette.Cream)
            .Add(Pompom(0.04f, Palette.Tomato), new Vector3(0.49f, 0.53f, -0.29f));
        return tree.Looks(model).Fixed(SurfaceMaterial.Fabric).Climbable();
    }

    /// <summary>Strands of wool, tied in the middle and cut to a ball.</summary>
    private static Model Pompom(float radius, Colour wool)
    {
        const int Strands = 110;
        const float Length = 0.018f;
        // In radians, as SinCos expects. Turning by this angle at every step keeps neighbouring
        // strands from lining up in rows.
        const float GoldenAngle = 2.39996f;
        var strand = Cone(0.0075f, Length, 0.004f, sides: 5);
        var places = new Matrix4x4[Strands];
        for (var i = 0; i < Strands; i++)
        {
            // Equal steps in height cut a sphere into bands of equal area, so the strands are
            // spread evenly. The odd numerator keeps clear of the poles: the heights go from about
            // 0.991 to -0.991, so the root below never reaches zero, and no strand points straight
            // down, where the turn from Up would be undefined.
            var height = 1 - (2 * i + 1f) / Strands;
            var (sin, cos) = MathF.SinCos(i * GoldenAngle);
            // The root is the ring's radius at that height, so the result has a length of one. The
            // strands start at radius - Length, which is 1 cm deep inside the core, and for a ball
            // of 4 cm just their outer 8 mm show.
            var way = (new Vector3(cos, 0, sin) * MathF.Sqrt(1 - height * height)).WithY(height);
            places[i] = Matrix4x4.TRS(way * (radius - Length), Quaternion.FromTo(Vector3.Up, way), Vector3.One);
        }
        // The shade is worked out from the place and not from chance, so the ball looks the same
        // each time it is built.
        return new Model()
            .Add(Sphere(radius - 0.008f, sides: 12), wool.Darker())
            .Add(strand.Copied(places), at => wool.Lighter(0.12f + 0.12f * MathF.Sin(at.X * 900 + at.Z * 700)));
    }

    /// <summary>
    /// The two collars are set by the height, with their bases at 0 and height - 0.056. At 0.9 m
    /// the upper one goes from 0.844 to 0.904 and so covers the post's end by 4 mm. The ledge is at
    /// the height itself.
    /// </summary>
    public static Prop ScratchingPost(float height = 0.9f) =>
        Prop.Named("Scratching post")
            .Looks(
                RopePost(height, radius: 0.17f)
                    .Add(
                        Cylinder(0.185f, 0.06f, round: 0.025f).At(y: height / 2 - 0.028f).Row(2, y: height - 0.056f),
                        Patterns.Carpet(Palette.Teal)
                    )
            )
            .Fixed(SurfaceMaterial.Fabric)
            .Climbable()
            .WithLedge(height);

    /// <summary>
    /// The warp first lifts the ring to stand on the floor, then stretches it by its depth: the rim
    /// is about 11 cm high in front, 16.5 cm at the sides and 22 cm at the back. The two crossed
    /// blocks stand in for a round floor, and their top is the ledge. SleepCushion takes its touch
    /// area from a basket's box colliders, so a change to these blocks can alter where a cat may
    /// fall asleep.
    /// </summary>
    public static Prop Basket(Colour? cloth = null) =>
        Prop.Named("Cat bed")
            .Looks(
                new Model()
                    .Add(
                        Torus(0.3f, 0.075f, sides: 32).Warped(at => at.WithY((at.Y + 0.075f) * (1.1f + at.Z * 1.2f))),
                        Patterns.Carpet(cloth ?? Palette.Berry)
                    )
                    .Add(Blob(0.56f, 0.1f, 0.56f, squareness: 0.2f).At(y: 0.04f), Patterns.Carpet(Palette.Cream))
                    .Solid(Block(0.72f, 0.09f, 0.5f))
                    .Solid(Block(0.5f, 0.09f, 0.72f))
                    // The rim, with its high back. The cat steps over it elsewhere.
                    .Solid(Block(0.1f, 0.14f, 0.4f).At(x: 0.31f).Paired())
                    .Solid(Block(0.4f, 0.18f, 0.1f).At(z: 0.31f))
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0.09f);

    /// <summary>A little bed with bars. Its head is at the back, and its front is open.</summary>
    public static Prop Cot(Colour? cloth = null)
    {
        // The head rail stands at positive z and the side rails are the same part turned by 90
        // degrees. No rail is added at negative z, which is the way in.
        const float Width = 0.72f;
        const float Depth = 0.68f;
        const float Head = 0.42f;
        const float Side = 0.24f;
        var (paint, sheet) = (Palette.Cream, cloth ?? Palette.Berry);
        var model = new Model()
            .Add(Box(Width, 0.04f, Depth, round: 0.015f), paint)
            .Add(Box(Width - 0.04f, 0.065f, Depth - 0.03f, round: 0.03f).At(y: 0.025f), Patterns.Carpet(sheet))
            .Add(Pillow(0.44f, 0.07f, 0.13f).Turned(x: -25).At(0, 0.12f, 0.26f), Palette.China)
            .Solid(Block(Width, 0.045f, Depth))
            .Add(Rail(Width, Head), new Vector3(0, 0, Depth / 2))
            .Add(Rail(Depth, Side), new Vector3(Width / 2, 0, 0), turn: 90)
            .Add(Rail(Depth, Side), new Vector3(-Width / 2, 0, 0), turn: 90)
            .Add(Extrusion(Contours.Heart(0.12f, points: 36), 0.03f, bevel: 0.005f).At(0, Head, Depth / 2), sheet);
        // The ledge is the top of the solid base at 4.5 cm. The mattress above it, up to 9 cm, is
        // only drawn.
        return Prop.Named("Cot").Looks(model).Fixed(SurfaceMaterial.Fabric).WithLedge(0.045f);
    }

    /// <summary>Bars between two posts.</summary>
    private static Model Rail(float length, float height) =>
        new Model()
            .Add(Cylinder(0.009f, height - 0.03f).At(y: 0.02f).Row(6, x: length / 7), Palette.Cream)
            .Add(Box(length, 0.028f, 0.026f, round: 0.012f).At(y: height - 0.028f), Palette.Cream)
            .Add(Cylinder(0.019f, height, round: 0.005f).At(x: length / 2).Paired(), Palette.Cream)
            .Add(Sphere(0.026f, sides: 16).At(length / 2, height + 0.014f).Paired(), Palette.Honey)
            .Solid(Block(length, height, 0.04f));

    /// <summary>
    /// The print has to follow the outer wall, which draws in from 0.115 to 0.096 over 5.5 cm, a
    /// slope of -0.345. At the print's height of 2.8 cm the wall is 0.1053 from the axis, so a
    /// print at 0.106 lies just outside it. If the profile changes, the wall and flare figures must
    /// be worked out again.
    /// </summary>
    public static Prop Dish(Colour? glaze = null) =>
        Prop.Named("Cat dish")
            .Looks(
                new Model()
                    .Add(
                        Lathe([
                            (0, 0),
                            (0.115f, 0),
                            (0.096f, 0.055f),
                            (0.088f, 0.06f),
                            (0.08f, 0.054f),
                            (0.068f, 0.018f),
                            (0, 0.016f),
                        ]),
                        glaze ?? Palette.Tomato
                    )
                    .Add(
                        Print(
                                [
                                    (-0.03f, 0),
                                    (-0.012f, 0.012f),
                                    (0.012f, 0.003f),
                                    (0.026f, 0.012f),
                                    (0.026f, -0.012f),
                                    (0.012f, -0.003f),
                                    (-0.012f, -0.012f),
                                ],
                                wall: 0.106f,
                                sides: 20,
                                flare: -0.345f
                            )
                            .At(y: 0.028f),
                        Palette.China
                    )
                    .Glossy()
            )
            .Body(mass: 0.8f, InteractionObject.Pot)
            .Grabbable();

    public static Prop Yarn(Colour? wool = null)
    {
        // Wound builds round the origin, so the ball is raised by this much to rest on the floor.
        const float Radius = 0.065f;
        return Prop.Named("Ball of yarn")
            .Looks(new Model().Add(Wound(Radius, wool ?? Palette.Berry), Vector3.UnitY * Radius).Floating())
            .Ball()
            .Body(mass: 0.5f, InteractionObject.Pillow, SurfaceMaterial.Fabric)
            .Grabbable();
    }

    /// <summary>A ball of wool round the origin: broad windings that lie over each other, every which way.</summary>
    /// <param name="isBedded">It lies among others, and nobody sees it from below.</param>
    internal static Model Wound(float radius, Colour wool, bool isBedded = false)
    {
        // Must not be a multiple of three. The tilts below are dealt out by i * 3 % Windings,
        // which for eight gives 0, 3, 6, 1, 4, 7, 2, 5, each once. With nine it would give just 0,
        // 3 and 6, and windings would share a tilt.
        const int Windings = 8;

        // Half of a winding's breadth, in radians about the ball.
        const float Breadth = 0.42f;
        // How often the picture of the threads is repeated along and across a winding.
        var threads = new Vector2(11, 1.5f);
        var (ball, yarn) = (new Model(), Patterns.Yarn(wool.Lighter(0.22f)));
        // The core shows through wherever no winding passes, and is darker so that it reads as
        // depth.
        ball.Add(
            Seen(Sphere(radius * 0.95f, sides: 12), Quaternion.Identity).Mapped(uv => uv * new Vector2(11, 5)),
            yarn.Darker()
        );
        for (var i = 0; i < Windings; i++)
        {
            // Each winding lies a little higher than the one before, from 0.965 to 1 of the
            // radius, so that where they cross the later one is plainly on top and the surfaces
            // don't flicker.
            var height = radius * float.Lerp(0.965f, 1, i / (Windings - 1f));
            // Its ring's axis, one of several that are spread over half a sphere.
            var tilt = MathF.Acos(1 - (i * 3 % Windings + 0.5f) / Windings) * Scalar.RadToDeg;
            // Tilts the ring's axis first and then swings it round the vertical. The tilts go from
            // about 20 to 86 degrees. The lower half isn't needed, as a ring whose axis points the
            // other way is the same ring.
            var turn = Quaternion.Euler(0, i * Scalar.GoldenAngle, 0) * Quaternion.Euler(tilt, 0, 0);
            // Faces are dropped while the sheet is still unturned, but the shading sees points
            // that have been turned, which is why it measures them against the turned axis. The
            // arcsine gives the angle from the middle of the winding, and dividing by Breadth
            // makes it -1 to 1. The darkening is 0.4 at the edges and only 0.025 halfway there.
            ball.Add(
                Seen(Sheet(26, 3, PointAt), turn).Mapped(uv => uv * threads).Turned(turn),
                yarn,
                at =>
                    Colour.White.Darker(
                        0.4f * Edge(MathF.Asin(Vector3.Dot(at.Normalized, turn * Vector3.Up)) / Breadth)
                    )
            );

            // Its edges lie on what is below.
            Vector3 PointAt(float u, float v)
            {
                // u goes once round the ring, and v crosses it from -1 to 1. SinCosPi is exact at
                // whole turns, so the end meets the beginning without a crack.
                var (around, side) = (float.SinCosPi(2 * u), 2 * v - 1);
                var (sin, cos) = MathF.SinCos(side * Breadth);
                // A point on a sphere, sunk towards the edges by 5 percent of the radius. Even the
                // highest winding thus comes down to 0.95, the radius of the core, and its edges
                // don't stand off.
                return new Vector3(-around.SinPi * cos, sin, around.CosPi * cos)
                    * (height - radius * 0.05f * Edge(side));
            }
        }
        return ball;

        Shape Seen(Shape part, Quaternion turned)
        {
            if (!isBedded)
                return part;
            // The directions are meant for the finished ball, but the part is turned only after
            // this, so they are turned back into its own space first. Without that, the faces
            // would be taken away from a different side of each winding.
            var below = Quaternion.Inverse(turned);
            return part.Without(
                below * Vector3.Down,
                below * new Vector3(0.8f, -0.6f, 0),
                below * new Vector3(-0.8f, -0.6f, 0),
                below * new Vector3(0, -0.6f, 0.8f),
                below * new Vector3(0, -0.6f, -0.8f)
            );
        }

        // The fourth power is the same for both edges and stays flat in the middle: 0.5 gives
        // 0.0625. PointAt and the shading both use it, so the dark rim falls where the surface
        // dips.
        static float Edge(float side) => side * side * side * side;
    }

    public static Prop ToyMouse()
    {
        // Along its back, from the tail to between the ears.
        Vector3[] seam =
        [
            new(0, 0.0335f, 0.0503f),
            new(0, 0.0435f, 0.0488f),
            new(0, 0.0525f, 0.0448f),
            new(0, 0.0592f, 0.036f),
            new(0, 0.0616f, 0.024f),
            new(0, 0.0612f, 0.011f),
            new(0, 0.0592f, -0.003f),
            new(0, 0.0545f, -0.02f),
            new(0, 0.047f, -0.041f),
        ];
        // The seam is used twice: whole as the thread, and without its two ends as the places of
        // the seven stitches across it. The body is turned on a lathe and then laid down, so its
        // tip comes to z = -0.061, where the nose sits. Moving the body means moving all that
        // follows.
        return Prop.Named("Toy mouse")
            .Looks(
                new Model()
                    // Felt, plump behind and pointed in front, with a seam down its back.
                    .Add(
                        Lathe(
                                Contours.Smooth([
                                    (0, 0),
                                    (0.02f, 0.004f),
                                    (0.031f, 0.025f),
                                    (0.029f, 0.055f),
                                    (0.017f, 0.09f),
                                    (0.006f, 0.109f),
                                    (0, 0.111f),
                                ]),
                                sides: 16
                            )
                            .Facing()
                            .At(0, 0.03f, 0.05f),
                        Patterns.Weave(Palette.Steel, 0.03f)
                    )
                    .Add(Tube(seam, 0.0011f, steps: 1, sides: 4), Palette.China)
                    .Add(
                        Rod(new(-0.0048f, -0.0003f, 0), new(0.0048f, -0.0003f, 0), 0.0011f, sides: 4)
                            .Copied([.. seam[1..^1].Select(Matrix4x4.CreateTranslation)]),
                        Palette.China
                    )
                    .Add(Blob(0.03f, 0.032f, 0.007f, sides: 12).At(0.021f, 0.06f, -0.013f).Paired(), Palette.Steel)
                    .Add(Blob(0.021f, 0.023f, 0.006f, sides: 12).At(0.021f, 0.059f, -0.0145f).Paired(), Palette.Pink)
                    .Add(Sphere(0.0042f, sides: 8).At(0.0105f, 0.043f, -0.036f).Paired(), Palette.Ink.Glossy())
                    .Add(Sphere(0.006f, sides: 10).At(0, 0.03f, -0.061f), Palette.Berry)
                    // Clear of the pile of a rug.
                    .Add(
                        Tube(
                            [
                                (0, 0.027f, 0.046f),
                                (0.004f, 0.0185f, 0.062f),
                                (0.014f, 0.0135f, 0.08f),
                                (0.017f, 0.0125f, 0.098f),
                                (0.008f, 0.0125f, 0.114f),
                                (-0.006f, 0.013f, 0.126f),
                                (-0.014f, 0.015f, 0.142f),
                                (-0.009f, 0.0185f, 0.158f),
                                (0.004f, 0.023f, 0.166f),
                            ],
                            0.0042f,
                            endRadius: 0.0016f,
                            steps: 2,
                            sides: 8
                        ),
                        Palette.Pink
                    )
                    .Solid(Block(0.05f, 0.055f, 0.1f))
            )
            .Body(mass: 0.5f, InteractionObject.Pillow, SurfaceMaterial.Fabric)
            .Grabbable()
            .Mouthful();
    }

    /// <summary>A solid pillar wound with sisal.</summary>
    public static Model RopePost(float height, float radius = 0.07f) =>
        new Model().Solid(Cylinder(radius, height), Coils);

    /// <summary>Rope wound round a post.</summary>
    internal static Finish Coils =>
        Patterns.Repeating(
            nameof(RopePost),
            metres: 0.05f,
            page =>
            {
                // Two turns of a rope that is twisted out of strands.
                const float Turn = Sketch.Width / 2;
                // The picture covers 5 cm and holds two turns, so the rope is 2.5 cm thick. What
                // stays of this dark ground are the grooves between the turns.
                page.Fill(Palette.Cardboard.Darker(0.4f));
                for (var top = 0f; top < Sketch.Width; top += Turn)
                {
                    // Leaves 3 units free above and below, so there is a groove of 6 between
                    // neighbours, also across the picture's edge when it repeats.
                    page.Box(0, top + 3, Sketch.Width, Turn - 6, Palette.Cardboard.Darker(0.12f));
                    // Starts a turn before the left edge and ends a turn after the right one, so a
                    // strand cut off at one side goes on at the other. The step is a quarter of
                    // the width, and it has to divide the width evenly for the repeats to join.
                    for (var x = -Turn; x < Sketch.Width + Turn; x += Turn / 2)
                        page.At(
                            x,
                            top + Turn / 2,
                            strand =>
                                strand
                                    .Path("M-16 21 C2 19 4 -17 16 -21 L30 -21 C20 -16 16 18 2 21 Z", Palette.Linen)
                                    .Path("M-9 19 C5 14 8 -14 19 -19", Palette.China.WithAlpha(0.45f), 2.2f)
                                    .Path("M-14 21 C4 19 6 -17 18 -21", Palette.Walnut.WithAlpha(0.4f), 1.6f)
                        );
                }
                page.Scatter(70, 8, hair => hair.Path("M-6 0 Q0 -2 6 0.6", Palette.China.WithAlpha(0.5f), 0.6f), 50)
                    .Scatter(70, 8, hair => hair.Path("M-6 0 Q0 -2 6 0.6", Palette.Walnut.WithAlpha(0.25f), 0.6f), 50);
            },
            pixels: 128
        );

    /// <summary>Its ledge is the litter.</summary>
    public static Prop LitterTray()
    {
        // The solid floor ends at 4 cm, the height of both the ledge and the middle of the litter.
        // The sheet is 0.55 by 0.4 m, which takes it 5 mm into the walls on every side, so no gap
        // shows along them.
        return Prop.Named("Litter tray")
            .Looks(
                new Model()
                    .Add(Box(0.6f, 0.09f, 0.03f).Row(2, z: 0.42f), Palette.Teal)
                    .Add(Box(0.03f, 0.09f, 0.45f).Row(2, x: 0.57f), Palette.Teal)
                    .Solid(Block(0.58f, 0.025f, 0.43f).At(y: 0.015f))
                    .Add(Sheet(16, 12, Raked).At(y: 0.04f), Patterns.Litter(Palette.Linen))
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0.04f);

        // Dug over by paws, and heaped up along the sides.
        static Vector3 Raked(float u, float v)
        {
            var (x, z) = (u - 0.5f, v - 0.5f);
            // Twice the larger distance from the middle is 0 there and 1 along the rim. The fourth
            // power leaves most of the tray flat: 2 mm halfway out, 3.5 cm at the walls. With the
            // ripple of up to 4 mm it reaches 7.9 cm, still below the walls' 9 cm.
            var heap = 0.035f * MathF.Pow(2 * MathF.Max(MathF.Abs(x), MathF.Abs(z)), 4);
            return new(x * 0.55f, heap + 0.004f * MathF.Sin(x * 26 + z * 9) * MathF.Sin(z * 17 + 1), z * 0.4f);
        }
    }

    /// <summary>
    /// Each layer starts below the top of the one under it, the second at 2.8 cm where the first
    /// ends at 4, so that no gap shows between the rounded edges.
    /// </summary>
    public static Prop Poop() =>
        Prop.Named("Poop")
            .Looks(
                new Model()
                    .Add(Blob(0.1f, 0.04f, 0.1f, sides: 20).At(y: 0.02f), Palette.Soil.Cookable())
                    .Add(Blob(0.074f, 0.036f, 0.074f, sides: 18).At(y: 0.046f), Palette.Soil.Lighter(0.05f).Cookable())
                    .Add(
                        Tube(
                            [(0, 0.058f, 0), (0.004f, 0.076f, 0), (-0.002f, 0.09f, 0), (-0.013f, 0.096f, 0)],
                            0.023f,
                            0.003f,
                            sides: 14
                        ),
                        Palette.Soil.Lighter(0.1f).Cookable()
                    )
            )
            .Body(mass: 0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Cooks(FoodType.Poop)
            .Blends(Palette.Soil);
}
