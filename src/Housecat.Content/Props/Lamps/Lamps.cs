/*
 * Builds each lamp as one chain: a model made mostly of turned profiles, then either a body that
 * can be grabbed or a fixed mount. The table, floor and ceiling lamps share Shade, which has its
 * foot at its own origin and so is placed at the height where the cloth begins. Light is suggested
 * by glowing finishes and by colours worked out from each point's position. Globe and the bulkhead
 * lamp also borrow SwitchedLamps.Pool and tip it up to lay a soft patch on the wall, a few
 * millimetres off the origin's plane so that the two surfaces don't coincide.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Lamps that are always lit. They glow, but cast no light.</summary>
public static class Lamps
{
    /// <summary>
    /// With no paint given, the foot and cap are both forest green. The glass spans 0.04 to 0.15,
    /// from the top of the foot to the underside of the cap. Its shading is full white at 0.085 and
    /// darkens with distance, up to 0.3: the bottom edge gets about 0.25, while the top edge lies
    /// 0.065 away, past the 0.055 limit, and is clamped to 0.3.
    /// </summary>
    public static Prop Lantern(Colour? paint = null) =>
        Prop.Named("Lantern")
            .Looks(
                new Model()
                    .Add(Cylinder(0.06f, 0.04f, round: 0.008f, sides: 18), paint ?? Palette.Forest)
                    .Add(
                        Lathe(
                            [
                                (0.035f, 0.04f),
                                (0.046f, 0.055f),
                                (0.053f, 0.075f),
                                (0.054f, 0.095f),
                                (0.049f, 0.12f),
                                (0.035f, 0.15f),
                            ],
                            sides: 22
                        ),
                        Palette.Lemon.Glowing(),
                        // Brightest where the flame stands.
                        at => Colour.White.Darker(0.3f * Scalar.Clamp01(MathF.Abs(at.Y - 0.085f) / 0.055f))
                    )
                    .Add(
                        Tube([(0.043f, 0.04f, 0), (0.059f, 0.085f, 0), (0.043f, 0.152f, 0)], 0.0022f, sides: 5)
                            .Around(4),
                        Palette.Steel
                    )
                    .Add(Cone(0.06f, 0.045f, 0.02f, sides: 18).At(y: 0.15f), paint ?? Palette.Forest)
                    .Add(Torus(0.035f, 0.005f, sides: 14).Facing().At(y: 0.21f), Palette.Steel)
            )
            .Body(0.6f, material: SurfaceMaterial.Metal)
            .Grabbable();

    /// <summary>
    /// Only the middle of the profile is smoothed, twice over; the points at the foot and top stay
    /// outside that call, so the underside and the rim keep their flat faces. The heights stack:
    /// the brass closes at 0.13, where the candle starts, and the wick starts at 0.24, where the
    /// candle ends. Change one and the parts above it must move too.
    /// </summary>
    public static Prop Candlestick() =>
        Prop.Named("Candlestick")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0, 0),
                                (0.05f, 0),
                                .. Contours.Smooth(
                                    Contours.Smooth([
                                        (0.05f, 0.008f),
                                        (0.042f, 0.016f),
                                        (0.011f, 0.022f),
                                        (0.012f, 0.044f),
                                        (0.026f, 0.06f),
                                        (0.01f, 0.08f),
                                        (0.009f, 0.112f),
                                        (0.026f, 0.124f),
                                    ])
                                ),
                                (0.026f, 0.13f),
                                (0, 0.13f),
                            ],
                            sides: 20
                        ),
                        Palette.Brass
                    )
                    .Add(Cylinder(0.013f, 0.11f, round: 0.004f).At(y: 0.13f), Palette.Cream)
                    .Add(Cylinder(0.002f, 0.014f, sides: 4).At(y: 0.24f), Palette.Ink)
                    .Glossy()
            )
            .Body(mass: 0.7f, InteractionObject.Cutlery, SurfaceMaterial.Metal)
            .Grabbable();

    /// <summary>Hangs from its origin.</summary>
    public static Prop Strip(float length = 1.3f) =>
        Prop.Named("Strip light")
            .Looks(
                new Model()
                    .Add(Block(0.012f, 0.14f, 0.012f).At(length / 3, -0.14f).Paired(), Palette.Charcoal)
                    .Add(Box(length, 0.045f, 0.2f).At(y: -0.18f), Palette.Silver)
                    .Add(
                        Rod(new(0.05f - length / 2, -0.2f, 0), new(length / 2 - 0.05f, -0.2f, 0), 0.022f, sides: 6)
                            .Row(2, z: 0.09f),
                        Palette.China.Glowing()
                    )
                    .Floating()
            )
            .Fixed()
            .Shadowless();

    /// <summary>
    /// With no glaze given, the base is teal. The brass neck starts at 0.2, just under the top of
    /// the base at 0.21, so no gap shows. The two unpainted blocks are plain boxes for collisions:
    /// one for the base up to 0.25, and a wider one for the shade from there to 0.42. They meet at
    /// the height where the shade is placed, so the three numbers belong together.
    /// </summary>
    public static Prop Table(Colour? glaze = null) =>
        Prop.Named("Table lamp")
            .Looks(
                new Model()
                    .Add(
                        Lathe([
                            (0, 0),
                            (0.07f, 0),
                            (0.066f, 0.018f),
                            (0.08f, 0.045f),
                            (0.09f, 0.08f),
                            (0.088f, 0.11f),
                            (0.075f, 0.142f),
                            (0.052f, 0.168f),
                            (0.03f, 0.187f),
                            (0.022f, 0.205f),
                            (0, 0.21f),
                        ]),
                        glaze ?? Palette.Teal
                    )
                    .Add(Cylinder(0.012f, 0.08f).At(y: 0.2f), Palette.Brass)
                    .Add(Shade(0.15f, 0.17f, Palette.Coral), new Vector3(0, 0.25f, 0))
                    .Solid(Block(0.14f, 0.25f, 0.14f))
                    .Solid(Block(0.2f, 0.17f, 0.2f).At(y: 0.25f))
            )
            .Body(mass: 1.5f, InteractionObject.Vase, SurfaceMaterial.Glass)
            .Grabbable()
            .Breaks(into: 5, wall: 0.005f);

    /// <summary>
    /// The foot and the stem are separate profiles because the foot is turned with 24 sides and the
    /// stem with 9. They overlap between 0.06 and 0.07, where their radii are both close to 0.04,
    /// and this hides the joint. The stem ends at 1.4, inside the shade and just below its bulb,
    /// whose lowest point is at about 1.41. The shade's height of 1.32 is repeated in both
    /// collision blocks.
    /// </summary>
    public static Prop Floor() =>
        Prop.Named("Floor lamp")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [(0.17f, 0), (0.172f, 0.014f), (0.16f, 0.026f), (0.07f, 0.05f), (0.04f, 0.07f)],
                            sides: 24
                        ),
                        Palette.Walnut
                    )
                    .Add(
                        Lathe(
                            [
                                (0.045f, 0.06f),
                                (0.024f, 0.1f),
                                (0.02f, 0.14f),
                                (0.031f, 0.18f),
                                (0.034f, 0.2f),
                                (0.029f, 0.225f),
                                (0.016f, 0.28f),
                                (0.016f, 0.76f),
                                (0.027f, 0.785f),
                                (0.027f, 0.815f),
                                (0.014f, 0.84f),
                                (0.014f, 1.4f),
                            ],
                            sides: 9
                        ),
                        Palette.Walnut
                    )
                    .Add(Shade(0.27f, 0.32f, Palette.DustyRose), new Vector3(0, 1.32f, 0))
                    .Solid(Block(0.06f, 1.32f, 0.06f))
                    .Solid(Block(0.36f, 0.32f, 0.36f).At(y: 1.32f))
            )
            .Fixed();

    /// <summary>Hangs down from its origin.</summary>
    public static Prop Pendant(float drop = 0.55f) =>
        Prop.Named("Ceiling lamp")
            .Looks(
                new Model()
                    .Add(Dome(0.07f).Scaled(1, -0.5f, 1), Palette.Brass)
                    .Add(Cylinder(0.007f, drop - 0.1f).At(y: 0.1f - drop), Palette.Brass)
                    .Add(Shade(0.25f, 0.22f, Palette.Coral), new Vector3(0, -drop, 0))
                    .Floating()
            )
            .Fixed()
            .Shadowless();

    /// <summary>For a wall, by its middle.</summary>
    public static Prop Bulkhead() =>
        Prop.Named("Bulkhead lamp")
            .Looks(
                new Model()
                    .Add(Cylinder(0.11f, 0.03f, sides: 14).Facing(), Palette.Charcoal)
                    .Add(Dome(0.085f, sides: 14).Facing().At(z: -0.03f), Palette.Butter.Glowing())
                    .Add(
                        Tube(
                                [
                                    (0, 0.092f, -0.02f),
                                    (0, 0.074f, -0.088f),
                                    (0, 0, -0.12f),
                                    (0, -0.074f, -0.088f),
                                    (0, -0.092f, -0.02f),
                                ],
                                0.007f,
                                sides: 6
                            )
                            .Row(2, x: 0.07f),
                        Palette.Charcoal
                    )
                    .Add(
                        SwitchedLamps.Pool(0.55f, strength: 0.5f),
                        Matrix4x4.TRS(new(0, 0, -0.003f), Emitters.Upwards, Vector3.One)
                    )
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>
    /// Stacked from the ground up, each part starting where the last one ends: the base to 0.82,
    /// the post to 3, the lantern to 3.36 and the roof to 3.68. Base and post share the radius
    /// 0.045 at their joint. The lantern and roof both have six sides, so their corners line up.
    /// The row of two brass rings is centred on 0.43, which puts them at 0.18 and 0.68, just below
    /// and above the ten ribs.
    /// </summary>
    public static Prop LampPost() =>
        Prop.Named("Lamp post")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0.15f, 0),
                                (0.15f, 0.05f),
                                (0.125f, 0.07f),
                                (0.12f, 0.13f),
                                (0.1f, 0.17f),
                                (0.088f, 0.19f),
                                (0.08f, 0.64f),
                                (0.098f, 0.67f),
                                (0.098f, 0.7f),
                                (0.06f, 0.76f),
                                (0.045f, 0.82f),
                            ],
                            sides: 22
                        ),
                        Palette.Forest
                    )
                    .Add(Lathe([(0.045f, 0.82f), (0.04f, 2.9f), (0.12f, 3)], sides: 12), Palette.Forest)
                    .Add(Block(0.014f, 0.4f, 0.02f).At(0, 0.21f, -0.08f).Around(10), Palette.Forest.Lighter(0.1f))
                    .Add(
                        Lathe([(0.1f, -0.009f), (0.109f, 0), (0.1f, 0.009f)], sides: 22).Row(2, y: 0.5f).At(y: 0.43f),
                        Palette.Brass
                    )
                    .Solid(Block(0.16f, 3, 0.16f))
                    .Solid(Block(0.26f, 0.14f, 0.26f))
                    .Add(Cone(0.11f, 0.36f, 0.2f, sides: 6).At(y: 3), Palette.Butter.Lighter())
                    .Add(Lathe([(0, 3.36f), (0.26f, 3.36f), (0.05f, 3.55f), (0, 3.68f)], sides: 6), Palette.Forest)
                    .Add(Block(0.6f, 0.03f, 0.03f).At(y: 2.7f), Palette.Forest)
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>A bare bulb in its socket, lit, with its back at the origin.</summary>
    internal static Model Globe(float radius)
    {
        // All sizes scale with the radius except the patch's 0.002 gap from the wall. For a radius
        // of 0.1 the socket reaches 0.04 out and the bulb spans 0.015 to 0.215, so its back is
        // sunk in the socket and no gap shows.
        return new Model()
            .Add(Cylinder(radius * 0.72f, radius * 0.4f, radius * 0.12f, sides: 20).Facing(), Palette.Brass.Glossy())
            .Add(Sphere(radius, sides: 24).At(z: -radius * 1.15f), Colour.White.Glowing(), Heat)
            .Add(
                SwitchedLamps.Pool(radius * 2.4f, strength: 0.7f),
                Matrix4x4.TRS(new(0, 0, -0.002f), Emitters.Upwards, Vector3.One)
            );

        // White where one looks through the most of it, and amber round the rim.
        Colour Heat(Vector3 at)
        {
            // Heat sees points after the sphere is moved, so 1.15 is taken off again. The result
            // is 0 at the sphere's middle plane, 1 at its front tip and clamped to 0 for the back
            // half. The square root makes the colour change fastest near the rim: a depth of 0.25
            // is already halfway to white.
            var depth = Scalar.Clamp01(-at.Z / radius - 1.15f);
            return Colour.Lerp(Palette.Mustard.Lighter(0.35f), Palette.China, MathF.Sqrt(depth));
        }
    }

    /// <summary>Stands on its fringe, with the bulb showing from below.</summary>
    private static Model Shade(float radius, float height, Colour fringe)
    {
        // The cloth is turned with twice this many sides, so that its edges alternate between
        // ridge and fold. IsFold counts in the same steps, and both must use this number.
        const int Pleats = 14;
        // The tassels are spaced about 0.145 of the radius apart and are 0.13 of it wide at the
        // foot, so they nearly touch. More of them would overlap.
        const int Tassels = 44;
        // Every other edge is drawn in to 0.96 of its radius, for example from 0.15 to 0.144. X
        // and Z shrink alike, which leaves the angle unchanged, so IsFold still gives the same
        // answer when the colours are worked out. The cloth is made two-sided because its inside
        // can be seen from below.
        var cloth = Lathe([(radius, 0), (radius * 0.72f, height * 0.5f), (radius * 0.56f, height)], Pleats * 2)
            .Warped(at => IsFold(at) ? at * new Vector3(0.96f, 1, 0.96f) : at)
            .TwoSided();
        // The cloth fades from cream at the fringe to butter at the top, and folds are 0.09
        // darker, which makes the shallow pleats readable on a glowing surface. The lower ribbon
        // has as many sides as the cloth and a slightly larger radius, so it stays outside the
        // ridges. The tassels hang just outside that ribbon and reach about 0.19 of the radius
        // below the origin.
        return new Model()
            .Add(
                cloth,
                Colour.White.Glowing(),
                at =>
                    Colour
                        .Lerp(Palette.Cream, Palette.Butter.Darker(0.04f), at.Y / height)
                        .Darker(IsFold(at) ? 0.09f : 0)
            )
            .Add(Sphere(radius * 0.2f, sides: 10).At(y: height * 0.45f), Colour.White.Glowing())
            .Add(Ribbon(radius * 1.01f, -radius * 0.03f, Pleats * 2), fringe)
            .Add(Ribbon(radius * 0.58f, height - radius * 0.05f, Pleats), fringe)
            .Add(Tassel().At(0, -radius * 0.01f, -radius * 1.012f).Around(Tassels), fringe);

        // Its height is 0.07 of the shade's radius, not of its own reach, so both ribbons are
        // equally tall.
        Shape Ribbon(float reach, float foot, int sides) =>
            Lathe([(reach, foot), (reach, foot + radius * 0.07f)], sides).TwoSided();

        // Wider at its foot, where its threads are loose.
        Shape Tassel() =>
            Sheet(1, 1, (u, v) => new Vector3((u - 0.5f) * (0.13f - 0.05f * v), (v - 1) * 0.18f, 0) * radius)
                .TwoSided();

        // The angle becomes a step number from -14 to 14, and odd steps are folds. The remainder
        // is compared with 0 because it is -1 for negative odd numbers. The seam is consistent, as
        // -14 and 14 are both even.
        static bool IsFold(Vector3 at) => (int)MathF.Round(MathF.Atan2(at.X, at.Z) / MathF.PI * Pleats) % 2 != 0;
    }
}
