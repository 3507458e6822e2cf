/*
 * Builds the props of a sewer: the gutter and the outfall that run with ooze, brick ribs, glowing
 * toadstools, a drain's rim and a crocodile with a moving upper jaw. The ooze is drawn with one
 * shared material, Sludge, and the alpha of the colour given with it picks the kind of flow. The
 * crocodile's jaws, teeth, tongue and palate all pass through Muzzle, which works in coordinates
 * measured from the middle of a jaw, so they narrow together. Shapes are first made round their
 * own origin and then moved into place, and that order matters wherever a warp or a colour depends
 * on position.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Sewers;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The fittings of a sewer, and what lives or ends up in it.</summary>
public static class Drains
{
    /// <summary>Of the outline of a crocodile's jaw: 2 would be an egg.</summary>
    private const float JawPower = 3.4f;

    /// <summary>
    /// The hue of the ooze in its three flows. The gutter uses it as it is, the falling stream at
    /// alpha 0.5 and the spreading pool at 0.25. Those alphas are signals to the shader, so
    /// changing one to make the ooze clearer would change how it moves.
    /// </summary>
    private static readonly Colour Slime = Colour.Hex(0x5FC98A);
    private static readonly Colour Froth = Colour.Hex(0xD9FBB4);

    /// <summary>What Sludge.glsl makes of the ooze: it creeps, or falls, or spreads in rings.</summary>
    private static readonly Colour Falling = Slime.WithAlpha(0.5f);
    private static readonly Colour Spreading = Slime.WithAlpha(0.25f);

    /// <summary>
    /// The material is asked for by name, with a factory for when it has to be made, so gutters and
    /// outfalls share one entry.
    /// </summary>
    internal static Material Sludge =>
        Materials.Get(nameof(Sludge), () => new Material(Shader.Load(typeof(Drains), "Sludge.glsl")));

    /// <summary>
    /// A shallow stream between kerbs, along Z. It splashes, but is only paint, so that nothing is lost in it.
    /// </summary>
    public static Prop Gutter(float length = 4, float width = 0.6f)
    {
        // Height of the surface. The water box is twice as high and centred on the floor, so its
        // top lies exactly here, and the splashes are given the same height.
        const float Level = 0.01f;
        // The mapping gives the shader -1 to 1 across the stream, 0 being the middle, and metres
        // along it, so a longer gutter shows more of the pattern and does not stretch it. The
        // kerbs are 0.08 wide and stand width + 0.08 apart, which puts their inner faces at the
        // stream's edges.
        var gutter = Prop.Named("Gutter")
            .Looks(
                new Model()
                    .Add(
                        Patch(width, length).Mapped(uv => new(uv.X * 2 - 1, uv.Y * length)).At(y: 0.005f),
                        new Finish(Sludge, Slime)
                    )
                    .Add(Box(0.08f, 0.008f, length, 0.003f).Row(2, x: width + 0.08f), Patterns.Plaster(Palette.Slate))
                    .Floating()
            )
            .Fixed();
        // The water box has an object of its own because a layer belongs to a whole object; the
        // gutter and its trigger keep theirs.
        gutter.Holder("Ooze").OnLayer(GameLayers.Water).With(new BoxCollider { Size = new(width, 2 * Level, length) });
        return gutter
            // High enough to notice a thing before the floor has stopped it.
            .With(new BoxCollider { Size = new(width, 0.1f, length), IsTrigger = true })
            .Splashes(Level, new Gradient(Slime.Lighter(0.2f), Froth), size: 0.05f);
    }

    /// <summary>An arch across a tunnel that runs along Z.</summary>
    public static Prop Rib(float width = 1.4f, float height = 2)
    {
        // Thickness of the arch's legs.
        const float Pier = 0.07f;
        // The arch is a half circle up to a width of 1.5, and flatter beyond that: 1.4 gives a
        // rise of 0.7, but 2 gives 0.75 where a half circle would need 1.
        var (half, rise) = (width / 2, MathF.Min(width / 2, 0.75f));
        // Six points of a quarter ellipse, from the leg's inner face up to the crown. With the
        // default sizes they run from (0.63, 1.18) to (0, 1.88), leaving 0.12 of brick above the
        // crown.
        var curve = Enumerable
            .Range(0, 6)
            .Select(i => ((half - Pier) * float.CosPi(i / 10f), height - 0.12f - rise * (1 - float.SinPi(i / 10f))));
        // Only the right half is outlined, clockwise from the top of the middle line and back to
        // it along the curve. Both ends must stay at x = 0, or the mirrored half would not meet
        // it.
        return Prop.Named("Rib")
            .Looks(
                Extrusion([(0, height), (half, height), (half, 0), (half - Pier, 0), .. curve], 0.24f).Paired(),
                Patterns.Bricks(Palette.Brick).Darker(0.4f)
            )
            .Fixed(SurfaceMaterial.Stone);
    }

    /// <summary>For the foot of a wall: a pipe's mouth that spills into a gutter.</summary>
    /// <param name="hasGrate">For where there is none, and the ooze runs off through the floor.</param>
    public static Prop Outfall(float height = 0.7f, bool hasGrate = false)
    {
        // The stream lands at z = -0.46, and the pool or grate and the splash below use that same
        // number; shift all of them together. Its upper points hang from height and its bend lies
        // at 0.4 of it, so the fall follows a higher or lower pipe.
        var mouth = Prop.Named("Outfall")
            .Looks(
                new Model()
                    .Add(
                        Vessel([(0.2f, 0), (0.2f, 0.2f), (0.24f, 0.2f), (0.24f, 0.27f)], wall: 0.04f, sides: 20)
                            .Facing()
                            .At(y: height),
                        Palette.Copper.Darker()
                    )
                    .Add(Disc(0.18f, sides: 20).Facing().At(0, height, -0.08f), Palette.Ink)
                    .Add(
                        Tube(
                                [
                                    (0, height - 0.14f, -0.1f),
                                    (0, height - 0.17f, -0.32f),
                                    (0, height * 0.4f, -0.43f),
                                    (0, 0, -0.46f),
                                ],
                                0.04f,
                                0.03f,
                                sides: 12
                            )
                            .Scaled(2.2f, 1, 1),
                        new Finish(Sludge, Falling)
                    )
                    .Add(
                        hasGrate
                            ? Grate()
                            : new Model().Add(
                                Lathe([(0.28f, 0.006f), (0.25f, 0.009f), (0, 0.009f)], sides: 24),
                                new Finish(Sludge, Spreading)
                            ),
                        new Vector3(0, 0, -0.46f)
                    )
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Metal);
        // Plume hands back the particles and not the prop, which is why the prop is kept in a
        // variable and returned separately.
        mouth
            .Plume(
                "Splash",
                ParticleLook.Puff,
                Slime.Lighter(),
                new(0, 0.02f, -0.46f),
                rate: 10,
                speed: 0.4f,
                size: 0.08f,
                life: 0.5f,
                width: 0.2f
            )
            .PlaysOnEnable = true;
        return mouth;
    }

    /// <summary>It spreads unevenly over the tiles.</summary>
    private static Shape Puddle(float size) =>
        Lathe([(0.42f, 0.004f), (0.39f, 0.007f), (0.2f, 0.008f), (0, 0.008f)], sides: 48)
            .Warped(at =>
            {
                // Direction of the point from the middle. At the very centre it is 0, which does
                // no harm, as x and z are 0 there too.
                var angle = MathF.Atan2(at.X, at.Z);
                // The waves go round 2, 5 and 9 times. Whole numbers make the edge meet itself
                // where the angle jumps from 180 to -180 degrees. The reach stays between 0.81 and
                // 1.19.
                var reach =
                    1
                    + 0.1f * MathF.Sin(angle * 2 + 0.6f)
                    + 0.06f * MathF.Sin(angle * 5)
                    + 0.03f * MathF.Sin(angle * 9);
                // Height is left alone, so a larger puddle is no thicker. Two puddles of different
                // size keep the same outline, which gives the one of 1.2 a wet margin round the
                // one of 1.
                return new(at.X * size * reach, at.Y, at.Z * size * reach);
            });

    /// <summary>Ooze that runs off between iron bars, in a puddle on wet tiles.</summary>
    private static Model Grate()
    {
        const float Radius = 0.2f;
        // Distance between the middles of neighbouring bars. The outermost lie at twice this,
        // 0.124, which has to stay below Radius or the root in the loop becomes NaN.
        const float Gap = 0.062f;
        var grate = new Model()
            .Add(Puddle(1.2f).At(y: -0.002f), Palette.Ink.Glass(0.3f))
            .Add(Puddle(1), new Finish(Sludge, Spreading))
            .Add(
                Lathe(
                    [(Radius + 0.03f, 0.004f), (Radius + 0.026f, 0.016f), (Radius, 0.016f), (Radius, 0.006f)],
                    sides: 36
                ),
                Palette.Slate.Darker(0.15f)
            );
        // Each bar is as long as the chord of the hole where it lies: 0.4 in the middle, about
        // 0.38 next to it and 0.31 at the outside.
        for (var bar = -2; bar <= 2; bar++)
            grate.Add(
                Box(0.022f, 0.009f, 2 * MathF.Sqrt(Radius * Radius - MathF.Pow(bar * Gap, 2)), 0.003f)
                    .At(bar * Gap, 0.007f),
                Palette.Slate
            );
        return grate;
    }

    /// <summary>
    /// Three toadstools in a ring, built from one design in unscaled measures and then shrunk or
    /// enlarged by a matrix. The local functions below share the cap's colour and its dimensions.
    /// </summary>
    public static Prop Toadstools(Colour? glow = null)
    {
        // The underside has twice as many sides as this, so that pale and dark can alternate from
        // one side to the next.
        const int Gills = 14;
        // Height of the cap's edge, its radius, and how far its top stands above the edge.
        // Profile, spots and shading all reckon with these three, so they stay in step when one
        // changes.
        const float Rim = 0.1f,
            Radius = 0.074f,
            Rise = 0.054f;
        var cap = glow ?? Palette.Mint;
        var look = new Model();
        // The index sets the place and the size: 1.3 at 0 degrees, 0.9 at 120 and 0.6 at 240, each
        // 0.08 from the middle. The further turn of 70 degrees for each keeps them from leaning
        // and showing their spots alike.
        foreach (var (i, size) in ((float[])[1.3f, 0.9f, 0.6f]).Index())
            look.Add(
                new Model()
                    .Add(
                        Lathe([(0.024f, 0), (0.019f, 0.02f), (0.013f, 0.06f), (0.015f, 0.108f)], sides: 14),
                        Palette.Linen
                    )
                    // The torn skin that once closed the cap.
                    .Add(Lathe([(0.027f, 0.066f), (0.023f, 0.072f), (0.012f, 0.08f)], sides: 14), Palette.Cream)
                    .Add(
                        Lathe([(0.013f, Rim + 0.012f), (Radius - 0.004f, Rim - 0.002f)], sides: Gills * 2),
                        at => IsGill(at) ? Palette.Cream : cap.Darker(0.5f)
                    )
                    .Add(
                        Lathe(
                            [
                                (Radius - 0.004f, Rim - 0.002f),
                                (Radius, Rim + 0.006f),
                                (Radius * 0.93f, Rim + Rise * 0.36f),
                                (Radius * 0.7f, Rim + Rise * 0.71f),
                                (Radius * 0.36f, Rim + Rise * 0.94f),
                                (0, Rim + Rise),
                            ],
                            sides: 20
                        ),
                        Colour.White.Glowing(),
                        Shining
                    )
                    .Add(Spot(0.015f, 90, 0), Colour.White.Glowing(), Speckled)
                    .Add(Spot(0.013f, 48, 20).Around(4), Colour.White.Glowing(), Speckled)
                    .Add(Spot(0.01f, 20, 62).Around(5), Colour.White.Glowing(), Speckled),
                Matrix4x4.TRS(
                    Quaternion.Euler(0, i * 120, 0) * Vector3.Right * 0.08f,
                    Quaternion.Euler(0, i * 70, 0) * Quaternion.Euler(0, 0, -5),
                    new Vector3(size)
                )
            );
        return Prop.Named("Toadstools").Looks(look).Fixed();

        // What glows has no shade of its own.
        Colour Shining(Vector3 at) =>
            Colour.Lerp(cap * cap, cap.Lighter(0.3f), (at.Y - Rim) / Rise * 0.85f - at.X / Radius * 0.2f + 0.1f);

        // A quarter of the cap's own colour at that point stays in, so the spots follow its
        // shading.
        Colour Speckled(Vector3 at) => Colour.Lerp(Shining(at), Palette.China, 0.75f);

        // Numbers the points round the cap and takes the even ones. Adding 28 keeps the number
        // positive, between 14 and 42. Both ends of the range are even, so the two sides of the
        // join at 180 degrees agree.
        static bool IsGill(Vector3 at) =>
            (int)MathF.Round(MathF.Atan2(at.X, at.Z) / MathF.PI * Gills + 2 * Gills) % 2 == 0;

        // Degrees up from the rim, and round the cap.
        static Shape Spot(float radius, float up, float turn)
        {
            // The angle runs over an ellipse, Radius wide and Rise high: 90 is the top of the cap
            // and 0 its rim.
            var (sin, cos) = float.SinCosPi(up / 180);
            // Flattens a small dome, lays it square to the cap's surface, moves it there, and only
            // then turns it round the stem. The tilt follows the ellipse's normal and not the
            // angle itself: 48 degrees up gives a tilt of about 33, where a sphere would give 42.
            return Dome(radius, sides: 8)
                .Scaled(1, 0.3f, 1)
                .Turned(x: 90 - MathF.Atan2(sin * Radius, cos * Rise) * Scalar.RadToDeg)
                .At(0, Rim + Rise * sin, Radius * cos)
                .Turned(y: turn);
        }
    }

    /// <summary>The iron frame round a square hole in the ground.</summary>
    public static Prop Rim(float size = 1) =>
        Prop.Named("Drain's rim")
            .Looks(
                new Model()
                    // Narrow enough to vanish under what covers the hole.
                    .Add(
                        Block(size + 0.07f, 0.008f, 0.07f).At(0.035f, 0, size / 2 + 0.035f).Around(4),
                        Palette.Steel.Darker(0.3f)
                    )
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>A blow-up crocodile with its jaws agape. Its ledge is its tongue.</summary>
    public static Prop Crocodile()
    {
        // Height of the lower jaw. Its collision block ends here and the ledge lies here, while
        // the tongue and the lower teeth are placed a little below it, so all of them follow this
        // number.
        const float Tongue = 0.15f;
        var tooth = Cone(0.026f, 0.07f, 0.004f, sides: 10);
        // Everything that moves with the upper jaw. It becomes a part placed at (0, 0.2, 0), so
        // heights here count from that hinge and not from the ground. The teeth are turned over to
        // point down.
        var snout = new Model()
            .Add(Jaw(0.15f).At(0, 0.07f, -0.34f), Vinyl(0.02f, 0.13f))
            .Add(Palate(), Gullet)
            .Add(Teeth(tooth.Turned(z: 180), [-0.18f, -0.29f, -0.4f, -0.51f, -0.62f], 0.015f))
            .Add(Sphere(0.045f, sides: 16).At(0.09f, 0.14f, -0.62f).Paired(), Palette.Leaf)
            .Add(Sphere(0.02f, sides: 10).At(0.095f, 0.165f, -0.65f).Paired(), Palette.Forest);
        // Everything that stays still. Collision comes from two plain blocks without a colour, one
        // for the body and one for the lower jaw. The tongue is warped while still centred on its
        // origin, since both Muzzle and the groove down its middle, 0.008 deep, depend on that.
        var look = new Model()
            .Solid(Block(0.66f, 0.42f, 1.2f).At(z: 0.5f))
            .Add(Body(), Vinyl(0.04f, 0.38f))
            // Its valve.
            .Add(Cylinder(0.026f, 0.03f, 0.006f, sides: 14).Turned(x: 30).At(0.16f, 0.335f, 0.95f), Palette.China)
            .Add(Blob(0.32f, 0.16f, 0.24f, sides: 16).AtCorners(0.4f, 0.32f).At(0, 0.08f, 0.5f), Palette.Leaf)
            .Add(
                Sphere(0.042f, sides: 12)
                    .Row(3, x: 0.085f)
                    .At(0, -0.035f, -0.1f)
                    .AtCorners(0.4f, 0.32f)
                    .At(0, 0.08f, 0.5f),
                Palette.Leaf.Lighter(0.12f)
            )
            .Add(
                Cone(0.075f, 0.13f, 0.012f, sides: 14).Scaled(0.45f, 1, 1).Row(4, z: 0.17f).At(0, 0.38f, 0.58f),
                Palette.Lemon
            )
            .Add(Jaw(Tongue).At(0, Tongue / 2 - 0.012f, -0.34f), Palette.SpringGreen.Lighter())
            .Solid(Block(0.46f, Tongue, 0.72f).At(z: -0.34f))
            .Add(
                Blob(0.34f, 0.05f, 0.68f, squareness: 0.35f, sides: 16)
                    .Warped(point => Muzzle(point) + Vector3.Down * (0.008f * MathF.Exp(-point.X * point.X / 0.0009f)))
                    .At(0, Tongue - 0.018f, -0.33f),
                at => Colour.Lerp(Palette.Berry.Darker(0.2f), Palette.Pink, Scalar.SmoothStep(0, 1, -at.Z / 0.3f))
            )
            .Add(
                Blob(0.36f, 0.16f, 0.07f, sides: 14).At(0, 0.2f, -0.105f),
                at => Palette.OxBlood.Darker(0.35f + 0.4f * MathF.Exp(-at.X * at.X / 0.004f))
            )
            .Add(
                Tube([(0, 0.29f, -0.13f), (0, 0.25f, -0.15f), (0, 0.215f, -0.15f)], 0.016f, 0.026f, sides: 10),
                Palette.Coral
            )
            .Add(Teeth(tooth, [-0.18f, -0.3f, -0.42f, -0.54f], Tongue - 0.03f))
            .Glossy();
        // The sign of x mirrors the turn, so the eyes look apart by about 24 degrees each.
        foreach (var x in (float[])[-0.27f, 0.27f])
            look.Add(Eyeballs.Eyeball(0.09f, Quaternion.Euler(-80, -x * 90, 0)), at: new(x, 0.44f, 0.08f));
        var crocodile = Prop.Named("Crocodile").Looks(look).Fixed(SurfaceMaterial.Fabric);
        // SnappingJaws gets the transform of the jaw part alone, so the body and the lower jaw
        // keep still when it snaps.
        return crocodile
            .WithLedge(Tongue, z: -0.52f)
            .With(new SnappingJaws { _jaw = crocodile.Part("Upper jaw", snout.Glossy(), new(0, 0.2f, 0)).Transform });
    }

    /// <summary>With the tail, which it runs out into.</summary>
    private static Shape Body() =>
        Grown(
            1500,
            cell: 0.035f,
            blend: 0.06f,
            [
                new(new(-0.12f, 0.21f, 0.11f), new(-0.07f, 0.2f, 0.8f), 0.21f, 0.17f),
                new(new(0.12f, 0.21f, 0.11f), new(0.07f, 0.2f, 0.8f), 0.21f, 0.17f),
                new(new(0, 0.2f, 0.8f), new(0.08f, 0.14f, 1.2f), 0.18f, 0.115f),
                new(new(0.08f, 0.14f, 1.2f), new(0.28f, 0.11f, 1.42f), 0.115f, 0.085f),
                new(new(0.28f, 0.11f, 1.42f), new(0.56f, 0.1f, 1.46f), 0.085f, 0.058f),
                new(new(0.56f, 0.1f, 1.46f), new(0.85f, 0.12f, 1.35f), 0.058f, 0.03f),
            ]
        );

    /// <summary>
    /// The squareness comes from JawPower, (3.4 - 2) / 4 = 0.35, so that the outline agrees with
    /// the palate's, which uses the power directly. The tongue repeats 0.35 as a plain number.
    /// </summary>
    private static Shape Jaw(float height) =>
        Blob(0.5f, height, 0.8f, squareness: (JawPower - 2) / 4, sides: 28).Warped(Muzzle);

    /// <summary>Draws in a jaw, as long as it is, behind the nostrils.</summary>
    private static Vector3 Muzzle(Vector3 at)
    {
        // 0 at the throat end of a jaw 0.8 long, 0.5 in its middle and 1 at the tip. It holds only
        // for points measured from the jaw's middle.
        var ahead = 0.5f - at.Z / 0.8f;
        // Full width at the throat, about 0.7 of it at 0.62 of the way, and 0.84 from 0.85
        // onwards, where the nostrils swell.
        var width =
            1 - 0.3f * Scalar.SmoothStep(0, 1, ahead / 0.62f) + 0.14f * Scalar.SmoothStep(0, 1, (ahead - 0.6f) / 0.25f);
        return at with { X = at.X * width };
    }

    /// <summary>One on either side at each distance from the throat.</summary>
    private static Model Teeth(Shape tooth, ReadOnlySpan<float> places, float y)
    {
        var teeth = new Model();
        // The places are in the crocodile's coordinates, so 0.34 is added to measure them from the
        // jaw's middle as Muzzle expects. A tooth at -0.4 thus moves in from 0.2 to about 0.14 and
        // stays on the narrowed jaw.
        foreach (var z in places)
            teeth.Add(tooth.At(Muzzle(new(0.2f, 0, z + 0.34f)).X, y, z).Paired(), Palette.China);
        return teeth;
    }

    /// <summary>Pale below, and darker along the back, between two heights.</summary>
    private static Func<Vector3, Colour> Vinyl(float belly, float back) =>
        at =>
            Colour.Lerp(
                Palette.SpringGreen.Lighter(0.3f),
                Palette.SpringGreen.Darker(0.16f),
                Scalar.SmoothStep(0, 1, Scalar.InverseLerp(belly, back, at.Y))
            );

    /// <summary>The roof of the mouth, below the upper jaw: a vault with a seam and folds across it.</summary>
    private static Shape Palate() =>
        Sheet(
            8,
            36,
            (u, v) =>
            {
                // Stops at 0.9 of the jaw's half length, since at 1 the outline closes and the row
                // would shrink to a point.
                var z = 0.9f * (2 * v - 1);
                // Each row is as wide as the outline allows at that z, and 0.88 of that, which
                // keeps the sum inside Round below 1.
                var x = 0.88f * (1 - 2 * u) * Round(z, 0);
                // 1 in the middle of the mouth and falling towards the lips.
                var vault = Round(x, z);
                // Six waves from end to end, between 0 and 0.014 deep. Adding the distance from
                // the middle bends them into arcs.
                var folds = 0.007f + 0.007f * MathF.Cos(v * 6 * MathF.Tau + MathF.Abs(x));
                var seam = 0.01f * MathF.Exp(-x * x / 0.008f);
                // The factors 0.25, 0.075 and 0.4 are half the upper jaw's width, height and
                // length, and 0.07 is its height above the hinge. The sheet therefore follows the
                // jaw's underside, and a change to that jaw must be repeated here.
                var at = Muzzle(new(x * 0.25f, 0.07f - vault * 0.075f, z * 0.4f));
                // Hangs the sheet 0.003 below the jaw so that it is not buried in it. The square
                // of the vault fades the folds and the seam out towards the lips.
                return at + new Vector3(0, -0.003f - (folds + seam) * vault * vault, -0.34f);

                // Height of a rounded box of unit size. Points beyond the outline would give a
                // negative base and NaN, which the limits on x and z above prevent.
                static float Round(float x, float z) =>
                    MathF.Pow(1 - MathF.Pow(MathF.Abs(x), JawPower) - MathF.Pow(MathF.Abs(z), JawPower), 1 / JawPower);
            }
        );

    /// <summary>Pink at the lips, and dark where the throat begins.</summary>
    private static Colour Gullet(Vector3 at) =>
        Colour
            .Lerp(Palette.OxBlood.Darker(0.3f), Palette.Coral, Scalar.SmoothStep(0, 1, -at.Z / 0.62f))
            .Darker(MathF.Max(0, -0.012f - at.Y) * -12 + 0.2f);
}
