/*
 * Models Granny from simple shapes bound to a skeleton. The proportions give the skeleton and the
 * face, and the body mesh is then built up on one skinned model that the helpers add clothes,
 * slippers and glasses to in turn. Hair and bun are made separately from the body. Things on the
 * head are laid out in the face's own units and placed by the face, while clothes use the figure's
 * space; paired parts are modelled on one side and mirrored.
 */
using Housecat.Content.Characters.Cat.Figures;
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Granny;

/// <summary>Short and round, in a cardigan, a spotted skirt and slippers, with a silver bun and big glasses.</summary>
internal static class GrannyFigure
{
    /// <summary>
    /// The cardigan repeats some of these heights as plain numbers, such as 0.66 at the hips and
    /// 1.08 at the shoulders, so a change here has to be carried over there by hand.
    /// </summary>
    public static readonly HumanProportions Proportions = new()
    {
        HipHeight = 0.66f,
        HipWidth = 0.2f,
        ShoulderHeight = 1.08f,
        ShoulderWidth = 0.42f,
        ArmLength = 0.45f,
        ArmSpread = 0.15f,
        NeckLength = 0.025f,
        HeadSize = 0.37f,
    };

    /// <summary>
    /// Static fields are set in the order they are written, so this and the face must stay below
    /// the proportions they are made from.
    /// </summary>
    public static readonly Skeleton Skeleton = Proportions.ToSkeleton();

    public static readonly HumanFace Face = new(Proportions)
    {
        Brows = Colour.Lerp(Palette.Silver, Palette.Slate, 0.45f),
        BrowSize = 0.034f,
        Lips = Palette.Berry,
        Eyes = Palette.Teal,
    };

    private static Colour Wool => Colour.Lerp(Palette.Berry, Palette.Pink, 0.45f);

    /// <summary>
    /// Derived from the wool, so a new cardigan colour brings its cuffs, hem and edging along.
    /// </summary>
    private static Colour Trim => Wool.Darker(0.18f);

    /// <summary>
    /// The profile runs from the outer edge over a raised rim at 0.0095 and down to a flat middle
    /// at 0.0075. It has no back, since that side lies against the cardigan.
    /// </summary>
    private static Shape Button =>
        Lathe([(0.02f, 0), (0.02f, 0.006f), (0.016f, 0.0095f), (0.012f, 0.0075f), (0, 0.0075f)], sides: 12);

    public static Mesh Body()
    {
        var model = new SkinnedModel(Skeleton)
            .AddSkirt()
            .AddHands(Palette.Skin, girth: 0.93f, sides: 11)
            .AddSleeves(Wool, Trim, shoulder: 0.075f, wrist: 0.05f, weave: Fabric.Knit, cuffs: Fabric.Ribbed(28));
        AddCardigan(model);
        AddSlippers(model);
        var earring = Face.Place(Sphere(0.04f, sides: 10).At(0.54f, 0.305f, 0.02f));
        var middle = earring.Bounds.Centre;
        // Pearl shades by direction from the middle of the bead, so the centre is taken off first;
        // otherwise the whole earring would count as lying in one direction. Facing the light
        // gives about 0.62 + 0.49 = 1.11, past the top of the step and so full white, and the far
        // side gives 0.13, almost the rosy mix.
        model.AddBoth(earring, point => Pearl(point - middle), model.Rigid(Head));
        AddGlasses(model);
        return model.ToMesh("Granny");
    }

    /// <summary>
    /// Blobs overlap the main cap of hair to give it volume. Their places are in the face's units,
    /// where 0.85 is near the crown, and mean nothing in the figure's space until Face.Place has
    /// converted them.
    /// </summary>
    public static Mesh Hair() =>
        new SkinnedModel(Skeleton)
            .Add(
                Face.Hair(Curve.Smooth((0, 0.84f), (50, 0.72f), (85, 0.42f), (130, 0.16f), (180, 0.12f))),
                Colour.White,
                Head
            )
            .AddBoth(
                Face.Place(Blob(0.56f, 0.26f, 0.42f, sides: 12).Turned(20, 20, -32).At(0.215f, 0.85f, 0.17f)),
                Colour.White,
                Head
            )
            // Fills the parting, or the band of the bun shows through it.
            .Add(Face.Place(Blob(0.3f, 0.26f, 0.36f, sides: 10).At(0, 0.9f, 0.16f)), Colour.White, Head)
            .AddBoth(Face.Place(Blob(0.22f, 0.3f, 0.34f, sides: 10).At(0.44f, 0.63f, 0.03f)), Colour.White, Head)
            .ToMesh("Granny's hair");

    /// <summary>With its band and two knitting needles, round its own middle.</summary>
    public static Model Bun() =>
        new Model()
            .Add(
                new Model()
                    .Add(Blob(0.5f, 0.44f, 0.5f, sides: 20).Warped(Wound), Palette.Silver)
                    // The hair that it is wound from, or it would hover over the back of her head.
                    .Add(Cone(0.27f, 0.2f, 0.17f, sides: 14).Turned(x: -12).At(0, -0.34f, 0.03f), Palette.Silver)
                    .Add(Torus(0.19f, 0.04f, sides: 14).Turned(x: -8).At(0, -0.155f, 0.01f), Palette.Plum)
                    .Add(
                        Rod(new(-0.3f, -0.09f, 0.02f), new(0.38f, 0.2f, 0.02f), 0.014f, sides: 5).Paired(),
                        Palette.Oak
                    )
                    .Add(Sphere(0.04f, sides: 6).At(0.38f, 0.2f, 0.02f).Paired(), Palette.Tomato),
                scale: Proportions.HeadSize
            )
            .Floating();

    /// <summary>White where it faces the light, and rosy below: in one white it would be a crumb of chalk.</summary>
    private static Colour Pearl(Vector3 fromMiddle) =>
        Colour.Lerp(
            Colour.Lerp(Palette.DustyRose, Palette.Slate, 0.3f),
            Palette.China,
            Scalar.SmoothStep(0, 1, 0.62f + 0.5f * Vector3.Dot(fromMiddle.Normalized, new(-0.35f, 0.8f, 0.45f)))
        );

    /// <summary>Locks of hair, twisted into a knot.</summary>
    private static Vector3 Wound(Vector3 point)
    {
        // Must be a whole number: the angle jumps by a full turn behind the knot, and only whole
        // locks make the cosine agree on both sides of that seam.
        const int Locks = 5;
        // The height term shifts the furrows round as they climb, which gives the twist: 0.1
        // higher moves the phase by 1.1, or about 13 degrees round the knot.
        var turn = MathF.Atan2(point.Z, point.X) * Locks + point.Y * 11;
        // The wave runs from 0 to 1, and the fourth power narrows it to thin grooves between broad
        // locks: halfway up, 0.5 becomes 0.06.
        var furrow = MathF.Pow(0.5f - 0.5f * MathF.Cos(turn), 4);
        // Points are pulled towards the origin by at most 12 per cent, so the shape has to be
        // centred there. The grooves fade out close to the axis, where the angle changes abruptly
        // and they would pinch together.
        return point
            * (1 - 0.12f * furrow * Scalar.SmoothStep(0, 1, Scalar.InverseLerp(0.02f, 0.14f, point.XZ.Length())));
    }

    private static void AddCardigan(SkinnedModel model)
    {
        // Shared by the edging and the spotted panel, so that the opening of both starts at the
        // same height.
        const float Neckline = 0.93f;
        var skinning = model.OverSkirt();
        // The pairs give the outline by height, from the hips at 0.66 to the neck at 1.13. The
        // bulge adds most at 0.94 and nothing at the shoulders.
        var trunk = new Trunk(
            0.82f,
            (0.66f, 0.25f),
            (0.74f, 0.245f),
            (0.86f, 0.225f),
            (1, 0.225f),
            (1.08f, 0.195f),
            (1.13f, 0.07f)
        )
        {
            Bulge = Curve.Smooth((0.66f, 0.015f), (0.8f, 0.02f), (0.94f, 0.045f), (1.08f, 0)),
        };
        // One half of the edging: up beside the buttons at 2 degrees, outwards along the neckline,
        // and round to 180 at the nape. Its mirrored twin meets it there, and at the front leaves
        // 4 degrees between them for the buttons.
        Vector3[] edge =
        [
            trunk.At(2, 0.67f),
            trunk.At(2, 0.8f),
            trunk.At(2, Neckline),
            trunk.At(17, 1.02f),
            trunk.At(32, 1.08f),
            trunk.At(75, 1.112f),
            trunk.At(180, 1.112f),
        ];

        // The spotted panel widens from 1 degree at the neckline to 36 at 1.1, so at 1.08 it
        // reaches about 32, where the edging passes and covers its border. Likewise the pocket is
        // 14 degrees to either side of 40 at its top, so its ribbed border runs from 26 to 54.
        // Move such pairs together.
        model
            .Add(trunk.Whole(columns: 24, rows: 10), Wool, skinning, Fabric.Knit(110, 40))
            .Add(trunk.Band(trunk.Bottom + 0.012f, 0.014f, 0.028f), Trim, skinning, Fabric.Ribbed(110))
            // From below one would look through it between its hem and the skirt.
            .Add(Sheet(28, 1, (u, v) => trunk.At(360 * u, 0.67f + 0.03f * v, -0.08f * v)), Trim.Darker(), skinning)
            .Add(
                trunk.Panel(0, (Neckline, 1), (1.1f, 36), lift: 0.008f),
                Colour.Lerp(Palette.Sage, Palette.Mint, 0.4f),
                skinning,
                Fabric.Spotted(9, 9)
            )
            .Add(Tube(edge, 0.016f, steps: 3, sides: 7).Paired(), Trim, skinning, Fabric.Ribbed(0, 50))
            .Add(trunk.Panel(40, (0.75f, 12), (0.83f, 14), lift: 0.008f).Paired(), Wool, skinning, Fabric.Knit(10, 8))
            .Add(
                Tube(
                        [trunk.At(26, 0.835f, 0.008f), trunk.At(40, 0.837f, 0.008f), trunk.At(54, 0.835f, 0.008f)],
                        0.009f,
                        steps: 2,
                        sides: 6
                    )
                    .Paired(),
                Trim,
                skinning,
                Fabric.Ribbed(0, 12)
            );

        // The two holes are flat discs at 0.0077, a hair above the button's middle at 0.0075, or
        // the two surfaces would flicker through each other.
        foreach (var y in new[] { 0.73f, 0.8f, 0.87f })
            model
                .Add(trunk.Stick(Button, 0, y, 0.014f), Palette.Butter, skinning)
                .Add(
                    trunk.Stick(Disc(0.0032f, sides: 6).At(0.0055f, 0.0077f).Paired(), 0, y, 0.014f),
                    Palette.Walnut,
                    skinning
                );
        for (var pearl = -5; pearl <= 5; pearl++)
        {
            // Eleven pearls, 8 degrees apart, hang in a parabola: the middle one at 1.035, the
            // outermost, at 40 degrees either way, at 1.1.
            var place = trunk.At(pearl * 8, 1.035f + 0.0026f * pearl * pearl, 0.018f);
            // The colouring needs this bead's own centre, which is why the place is declared
            // inside the loop.
            model.Add(Sphere(0.0155f, sides: 10).At(place), point => Pearl(point - place), skinning);
        }
    }

    private static void AddSlippers(SkinnedModel model)
    {
        var stockings = Palette.PowderBlue;
        // Slippers and stockings are built round the right ankle only, and AddBoth mirrors them to
        // the left.
        var ankle = Skeleton[RightFoot];

        // Sheepskin round the opening, and a ball of wool.
        var trim = new Pelt(
            (round, along) =>
            {
                // Maps the pelt onto a ring of radius 0.05 and thickness 0.0195, the same as the
                // torus below. Along runs over the tube from 108 degrees through the outermost
                // line at 0.5 to -108, so the strewn range of 0.08 to 0.75 covers the top and the
                // outside.
                var ((aside, ahead), (up, outwards)) = (float.SinCosPi(2 * round), float.SinCosPi(0.6f - 1.2f * along));
                var reach = 0.05f + 0.0195f * outwards;
                return new(aside * reach, 0.0195f * up, ahead * reach);
            },
            girth: 0.3f,
            length: 0.09f
        );
        var bobble = new Pelt(
            (round, along) =>
            {
                // Here along runs from the top of a ball at 0 to its underside at 1. Girth and
                // length are about the full and half circumference for a radius of 0.029, so all
                // three change together.
                var ((aside, ahead), (across, up)) = (float.SinCosPi(2 * round), float.SinCosPi(along));
                return new Vector3(aside * across, up, ahead * across) * 0.029f;
            },
            girth: 0.18f,
            length: 0.09f
        );
        // The tufts of the trim share the tilt and place of the torus, and those of the bobble the
        // place of its sphere. Shift one without the other and the wool floats off its core.
        model
            .AddLegs(stockings, thigh: 0.075f, calf: 0.063f, ankle: 0.036f, Fabric.Knit(22, 58))
            .AddBoth(
                Lathe(Wrinkle(0.038f), sides: 14).Turned(x: -8, z: 7).At(ankle + new Vector3(0, 0.062f, -0.006f)),
                stockings,
                RightLowerLeg,
                Fabric.Ribbed(24)
            )
            .AddBoth(
                Lathe(Wrinkle(0.04f), sides: 14).Turned(x: 6, z: -5).At(ankle + new Vector3(0, 0.08f, -0.009f)),
                stockings,
                RightLowerLeg,
                Fabric.Ribbed(24)
            )
            .AddShoes(Palette.Mint, Palette.Linen, width: 0.135f, length: 0.27f)
            .AddBoth(
                Torus(0.05f, 0.0195f, sides: 12).Turned(x: -14).At(ankle + new Vector3(0, 0.008f, 0.008f)),
                Palette.China.Darker(0.05f),
                RightFoot,
                Fabric.Fur(90, 5)
            )
            .AddBoth(
                trim.Locks(Pelt.Strewn(30, (0, 1), (0.08f, 0.75f)), 0.018f, 0.021f, rise: 45, curl: 40)
                    .Turned(x: -14)
                    .At(ankle + new Vector3(0, 0.008f, 0.008f)),
                Palette.China.Darker(0.03f),
                RightFoot,
                Fabric.Fur(260, 60)
            )
            .AddBoth(Sphere(0.029f, sides: 8).At(ankle.X, 0.088f, 0.125f), Palette.Pink, RightFoot, Fabric.Fur(50, 5))
            .AddBoth(
                bobble
                    .Locks(Pelt.Strewn(32, (0, 1), (0.06f, 0.8f)), 0.016f, 0.019f, rise: 62, curl: 40)
                    .At(ankle.X, 0.088f, 0.125f),
                Palette.Pink,
                RightFoot,
                Fabric.Fur(260, 60)
            );
    }

    /// <summary>Of a stocking that has slipped down.</summary>
    private static (float, float)[] Wrinkle(float radius) =>
        [(radius - 0.003f, -0.01f), (radius + 0.006f, -0.004f), (radius + 0.006f, 0.004f), (radius - 0.003f, 0.01f)];

    private static void AddGlasses(SkinnedModel model)
    {
        const float Rim = 0.145f;
        const float Wire = 0.014f;
        var frame = Palette.OxBlood;
        // The rims and the front ends of the side pieces hang on this point, and follow when it
        // moves.
        var lens = HumanFace.OnFace(HumanFace.EyeX + 0.008f, HumanFace.EyeY, 0.07f);
        // The bridge has fixed ends at 0.05 to either side, so a change to the rim or the lens
        // needs them adjusted too. It crosses the middle, and is therefore added once and not
        // mirrored.
        model
            .AddBoth(Face.Place(Torus(Rim, Wire, sides: 22).Facing().Turned(y: 12).At(lens)), frame, Head)
            .AddBoth(
                Face.Place(
                    Tube(
                        [
                            lens + new Vector3(Rim, 0.02f, -0.03f),
                            new Vector3(0.45f, 0.53f, 0.26f),
                            new Vector3(0.49f, 0.52f, 0.02f),
                        ],
                        Wire,
                        steps: 2,
                        sides: 5
                    )
                ),
                frame,
                Head
            )
            .Add(
                Face.Place(
                    Tube(
                        [
                            new Vector3(-0.05f, 0.52f, 0.525f),
                            new Vector3(0, 0.545f, 0.53f),
                            new Vector3(0.05f, 0.52f, 0.525f),
                        ],
                        Wire,
                        steps: 2,
                        sides: 5
                    )
                ),
                frame,
                Head
            );
    }
}
