/*
 * Builds seaside props, from a bathtub and seaweed to a barrel. Each public method puts together a
 * Model from shapes and colours, in metres, and returns a new Prop; the starfish and the conch are
 * not fixed in place, the others are. Curved shapes come from functions of u and v that Sheet
 * samples, and some colours from functions of a point on the shape. Frond and Rib both follow
 * Winding, which keeps a rib on its frond, and Barrel and IsStave both count by Staves.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What makes an octopus feel at home.</summary>
public static class Seaside
{
    /// <summary>
    /// Barrel gives its lathe twice this many sides, 24, so edges come every 15 degrees. IsStave
    /// numbers them by angle and Barrel darkens the odd ones: the edge at 15 degrees gives 1 + 24 =
    /// 25, a joint. Both must use this same count, or the dark edges drift off the lathe's own.
    /// </summary>
    private const int Staves = 12;

    /// <summary>Brimming. The cat wades on top of the water.</summary>
    public static Prop Bathtub()
    {
        // The water's radius of 0.34 is less than the tub's outer 0.367 or so at that height, so
        // its rim is buried in the wall. Both are stretched by 2 along X and must stay so
        // together. The solid block and the ledge end at 0.43, just above the water at 0.42, which
        // is what holds the cat up.
        var tub = Prop.Named("Bathtub")
            .Looks(
                new Model()
                    .Add(
                        Vessel([(0.26f, 0.08f), (0.33f, 0.16f), (0.37f, 0.44f), (0.41f, 0.47f)], wall: 0.04f, sides: 32)
                            .Scaled(2, 1, 1),
                        Palette.China
                    )
                    .Add(Disc(0.34f, sides: 32).Scaled(2, 1, 1).At(y: 0.42f), Palette.SkyBlue)
                    .Add(Sphere(0.06f, sides: 12).At(y: 0.055f).AtCorners(0.42f, 0.17f), Palette.Brass)
                    .Add(
                        Tube(
                            [(0.84f, 0, 0), (0.84f, 0.66f, 0), (0.76f, 0.76f, 0), (0.64f, 0.68f, 0)],
                            0.022f,
                            steps: 5
                        ),
                        Palette.Brass
                    )
                    .Add(
                        Blob(0.2f, 0.12f, 0.18f, sides: 8).Lumpy().Row(3, x: 0.1f, z: 0.07f).At(-0.42f, 0.44f, 0.05f),
                        Palette.Frost
                    )
                    .Solid(Block(1.4f, 0.43f, 0.66f))
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Glass)
            .WithLedge(0.43f);
        // Plume returns the bubbles and not the tub, so the tub is kept in a variable and returned
        // by itself. A rate of 4 and a life of 5 keep about 20 bubbles going at once.
        tub.Plume(
            "Bubbles",
            ParticleLook.Bubble,
            Palette.Frost,
            Vector3.Up * 0.45f,
            rate: 4,
            speed: 0.3f,
            size: 0.1f,
            life: 5,
            width: 0.6f
        ).PlaysOnEnable = true;
        return tub;
    }

    /// <summary>
    /// The height must be above zero, as the colouring divides by it.
    /// </summary>
    public static Prop Seaweed(float height = 1.1f, Colour? colour = null)
    {
        var model = new Model().Add(Blob(0.34f, 0.16f, 0.28f, sides: 24).Lumpy(0.1f), Palette.Slate);
        for (var i = 0; i < 4; i++)
        {
            // Each frond is shorter than the last: at a height of 1.1 they are about 1.1, 0.91,
            // 0.73 and 0.54.
            var tall = height * (1 - i * 0.17f);
            var blade = (colour ?? Palette.Leaf).Lighter(i * 0.08f);
            // Frond and rib take the same height and turn, or they would part. Steps of 97
            // degrees, not 90, keep the fronds from standing in a regular cross. The shading goes
            // by the full height and not by the frond's own, so the shortest, which ends at 0.49
            // of it, gets only 0.7 of the way to the light colour.
            model
                .Add(
                    Frond(tall).Turned(y: i * 97),
                    at =>
                        Colour.Lerp(
                            blade.Darker(0.35f),
                            blade.Lighter(0.12f),
                            Scalar.InverseLerp(0, 0.7f, at.Y / height)
                        )
                )
                .Add(Rib(tall).Turned(y: i * 97), blade.Lighter(0.3f));
        }
        return Prop.Named("Seaweed").Looks(model).Fixed();
    }

    /// <summary>A ribbon with a ruffled edge, which winds up from the origin.</summary>
    private static Shape Frond(float tall) =>
        Sheet(
                4,
                24,
                (u, v) =>
                {
                    // From -1 at one edge through 0 at the rib to 1 at the other.
                    var side = 2 * u - 1;
                    // About half of the full width at the root, widest at v 0.44, and a point at
                    // the tip. Max guards Pow: if rounding made the sine slightly negative, a
                    // power of 0.6 would give NaN.
                    var half = 0.036f * MathF.Pow(MathF.Max(float.SinPi(0.1f + v * 0.9f), 0), 0.6f);
                    // Both edges get the same factor, from 0.88 to 1.12, because side -1 and side
                    // 1 are a whole turn of the cosine apart. So the outline swells evenly on
                    // either side.
                    half *= 1 + 0.12f * float.CosPi(v * 7 + side);
                    // The square leaves the middle flat, where the rib runs. At the edges the sine
                    // is half a turn apart, so one edge goes forward as the other goes back.
                    var ruffle = 0.014f * side * side * float.SinPi(v * 6 + side * 0.5f);
                    return Winding(v, tall) + new Vector3(side * half, 0, ruffle);
                }
            )
            .TwoSided();

    /// <summary>The rib along the middle of a frond.</summary>
    private static Shape Rib(float tall) =>
        Tube([.. Enumerable.Range(0, 9).Select(i => Winding(i / 8.4f, tall))], 0.006f, 0.002f, steps: 2, sides: 5);

    /// <summary>
    /// The middle line of a frond at v, from 0 at the root to 1 at the tip. Only Y grows with the
    /// height, so short fronds sway as far as tall ones. The 0.02 sets the root off the axis, so
    /// that turned fronds don't all sprout from one point.
    /// </summary>
    private static Vector3 Winding(float v, float tall) =>
        new(0.02f + 0.06f * v + 0.045f * float.SinPi(v * 2.4f), v * tall, 0.035f * float.SinPi(v * 2));

    /// <summary>
    /// The star is made upright and turned to lie flat, so its thickness of 0.03 becomes its
    /// height, and the beads at y 0.03 sit on its upper face.
    /// </summary>
    public static Prop Starfish(Colour? colour = null) =>
        Prop.Named("Starfish")
            .Looks(
                new Model()
                    .Add(
                        Extrusion(Contours.Star(0.1f, 0.045f), 0.03f, 0.008f).Turned(x: 90).Standing(),
                        colour ?? Palette.Orange
                    )
                    .Add(Sphere(0.008f, sides: 8).At(0, 0.03f, 0.045f).Around(5), Palette.Cream)
            )
            .Body(mass: 0.5f, material: SurfaceMaterial.Fabric)
            .Grabbable();

    /// <summary>
    /// The colour reaches China at a height of 1/6, or 0.167, a little below the tip at 0.19.
    /// </summary>
    public static Prop Conch(Colour? colour = null) =>
        Crockery.China(
            "Conch",
            InteractionObject.Cup,
            new Model()
                .Add(Whorls(), at => Colour.Lerp(colour ?? Palette.Pink, Palette.China, at.Y * 6))
                .Add(
                    Blob(0.035f, 0.075f, 0.03f, sides: 14).Turned(z: 14).At(0.012f, 0.05f, -0.052f),
                    (colour ?? Palette.Pink).Darker(0.3f)
                ),
            pieces: 4
        );

    /// <summary>A ridge that winds up to the tip, ever narrower.</summary>
    private static Shape Whorls()
    {
        const float Height = 0.19f;
        return Sheet(
            18,
            20,
            (u, v) =>
            {
                var (turn, rise) = (float.SinCosPi(2 * u), 1 - v);
                // The ridge makes 4.4 turns from base to tip. The root crowds them towards the
                // base: a quarter of the way up, half are done. The factor on u must stay whole,
                // so that the sheet's two side edges meet.
                var ridge = float.CosPi(2 * (u + 4.4f * MathF.Sqrt(v)));
                // The base starts at 0.45 of the width, and Min lets it open to the full by v
                // 0.14. From there the power of rise takes over and closes it to nothing at the
                // tip. The ridge adds or takes up to 11 per cent.
                var radius = 0.074f * MathF.Pow(rise, 0.8f) * MathF.Min(1, 0.45f + v * 4) * (1 + 0.11f * ridge);
                // Unlike a frond, this sheet isn't two-sided, so the minus matters: without it the
                // shell would be mirrored and its faces turned round.
                return new Vector3(-turn.SinPi * radius, v * Height, turn.CosPi * radius);
            }
        );
    }

    /// <summary>For a wall. Its origin is its middle.</summary>
    public static Prop Porthole() =>
        Prop.Named("Porthole")
            .Looks(
                new Model()
                    .Add(
                        Extrusion(Contours.Ellipse(0.6f, 0.6f, 32), 0.02f),
                        Sketch.Paint(
                            nameof(Porthole),
                            256,
                            256,
                            page =>
                                page.Fill(Palette.SkyBlue, Palette.Cobalt)
                                    .Oval(50, 100, 60, 16, Palette.Butter)
                                    .Path("M26 90 Q16 74 26 62 Q34 52 26 40 M76 90 Q84 78 76 66", Palette.Leaf, 5)
                                    .Fish(56, 40, 15, Palette.Orange)
                                    .Fish(50, 68, 9, Palette.Lemon)
                                    .Circle(44, 20, 3, Palette.Frost, 1)
                                    .Circle(50, 12, 2, Palette.Frost, 1)
                        )
                    )
                    .Add(Torus(0.31f, 0.04f, sides: 32).Facing().At(z: -0.02f), Palette.Brass)
                    .Floating()
            )
            .Fixed();

    /// <summary>For a wall. Its origin is its middle.</summary>
    public static Prop Lifebelt() =>
        Prop.Named("Lifebelt")
            .Looks(
                new Model()
                    .Add(
                        Torus(0.24f, 0.07f, sides: 32).Facing(),
                        at => at.X * at.Y > 0 ? Palette.Tomato : Palette.China
                    )
                    .Floating()
            )
            .Fixed();

    /// <summary>The cat can jump on to it.</summary>
    public static Prop Barrel(float height = 0.5f) =>
        Prop.Named("Barrel")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0.2f, 0),
                                (0.228f, height * 0.2f),
                                (0.24f, height * 0.5f),
                                (0.228f, height * 0.8f),
                                (0.2f, height),
                            ],
                            Staves * 2
                        ),
                        Patterns.Wood(Palette.Oak),
                        at => Colour.White.Darker(IsStave(at) ? 0 : 0.3f)
                    )
                    // Sunk a little, as lids are.
                    .Add(Cylinder(0.19f, height - 0.012f, sides: 20), Patterns.Wood(Palette.Oak.Lighter(0.1f)))
                    .Add(
                        Lathe([(0.2f, height), (0.186f, height), (0.186f, height - 0.014f)], sides: 20),
                        Palette.Oak.Darker(0.15f)
                    )
                    .Add(
                        Cylinder(0.236f, 0.03f, 0.004f, sides: 24).At(y: height / 2 - 0.015f).Row(2, y: height * 0.5f),
                        Palette.Charcoal
                    )
                    .Add(
                        Dome(0.008f, sides: 8)
                            .Facing()
                            .At(0.02f, height / 2, -0.236f)
                            .Paired()
                            .Row(2, y: height * 0.5f),
                        Palette.Steel
                    )
                    .Solid(Block(0.4f, height, 0.4f))
            )
            .Fixed()
            .WithLedge(height);

    /// <summary>Every second edge is a joint between two staves.</summary>
    private static bool IsStave(Vector3 at) =>
        (int)MathF.Round(MathF.Atan2(at.X, at.Z) / MathF.PI * Staves + 2 * Staves) % 2 == 0;
}
