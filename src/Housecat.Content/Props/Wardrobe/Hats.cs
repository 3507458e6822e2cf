/*
 * Models the wardrobe's hats from simple shapes, one method to a hat. Outfits holds these methods
 * as the looks of its items, and each call builds a new model, so a hat on a dummy and one in the
 * stock share nothing made here. The origin is the point on the crown where the hat stands, y goes
 * up, and faces and badges are on the -z side. Parts that come in twos are modelled at +x and
 * mirrored by Paired, so they must be moved into place before that call. Bicorn, Collar and Eyes
 * are shapes that the hats draw on.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Hats for a cat. Each stands on the crown of a head 0.19 m wide.</summary>
internal static class Hats
{
    /// <summary>
    /// Stands for wearing no hat: a sign that floats 0.09 m above the crown.
    /// </summary>
    public static Model None() => new Model().Add(ClosetModels.Forbidden(0.04f), Vector3.Up * 0.09f);

    /// <summary>
    /// The brass outline is larger than the ink one but thinner and 0.003 m further back, so it
    /// shows only as a rim. Scaling leaves the outline's base at y = 0, hence the 0.002 m drop for
    /// a rim below. The crossed bones are one slanting rod and its mirror image.
    /// </summary>
    public static Model Pirate() =>
        new Model()
            .Add(Dome(0.068f), Palette.Charcoal)
            .Add(Extrusion(Bicorn, 0.03f, 0.008f).At(z: -0.055f), Palette.Ink)
            .Add(Extrusion(Bicorn, 0.02f).Scaled(1.06f, 1.08f, 1).At(y: -0.002f, z: -0.052f), Palette.Brass)
            .Add(ClosetModels.Soft(0.034f, 0.032f, 0.012f).At(y: 0.06f, z: -0.071f), Palette.China)
            .Add(Rod(new(-0.026f, 0.018f, -0.072f), new(0.026f, 0.042f, -0.072f), 0.004f).Paired(), Palette.China)
            .Add(Sphere(0.0045f).At(0.007f, 0.061f, -0.075f).Paired(), Palette.Ink);

    /// <summary>
    /// The tube thins from 0.058 to 0.008 m as it bends over towards +x, and the bobble sits just
    /// past its end, so the two must move together. Collar's second figure is half the ring's
    /// thickness: 0.062 and 0.018 make a ring from 0.044 to 0.08 m in radius.
    /// </summary>
    public static Model Santa() =>
        new Model()
            .Add(
                Tube(
                    [(0, 0.02f, 0), (0.006f, 0.07f, 0), (0.04f, 0.115f, 0), (0.085f, 0.09f, 0)],
                    0.058f,
                    0.008f,
                    sides: 20
                ),
                Palette.Tomato
            )
            .Add(Collar(0.062f, 0.018f).At(y: 0.008f), Palette.China)
            .Add(Sphere(0.021f).Lumpy().At(0.092f, 0.078f), Palette.China);

    /// <summary>
    /// The outline is one wing, drawn from its root at x = 0. It is moved out to 0.045 before it is
    /// paired, so the two wings spring from opposite sides of the hat and reach 0.115 m.
    /// </summary>
    public static Model Vampire() =>
        new Model()
            .Add(Cylinder(0.085f, 0.012f, 0.004f).At(y: 0.008f), Palette.Ink)
            .Add(Cone(0.046f, 0.115f, 0.056f).At(y: 0.012f), Palette.Charcoal)
            .Add(Cylinder(0.051f, 0.026f).At(y: 0.018f), Palette.OxBlood)
            .Add(
                Extrusion(
                        [
                            (0, 0),
                            (0.02f, 0.014f),
                            (0.036f, 0.006f),
                            (0.052f, 0.022f),
                            (0.07f, 0.022f),
                            (0.045f, 0.055f),
                            (0, 0.03f),
                        ],
                        0.006f
                    )
                    .At(0.045f, 0.05f)
                    .Paired(),
                Palette.Plum
            );

    public static Model Spider()
    {
        var spider = new Model()
            .Add(ClosetModels.Soft(0.1f, 0.07f, 0.1f).At(y: 0.05f), Palette.Plum)
            .Add(Sphere(0.03f).At(0, 0.045f, -0.055f), Palette.Charcoal)
            .Add(Eyes(0.012f), new Vector3(0, 0.055f, -0.078f));
        // Four legs, each mirrored, make eight. They fan out because z grows along a leg: for
        // 0.045 it goes from 0.0225 at the body through 0.045 at the knee to 0.072 at the foot.
        // The feet end at y = -0.01, a little below the crown. Add changes the model in place, so
        // its result can be ignored here.
        foreach (var z in new[] { -0.045f, -0.015f, 0.015f, 0.045f })
            spider.Add(
                Tube(
                        [(0.03f, 0.05f, z / 2), (0.08f, 0.08f, z), (0.108f, -0.01f, z * 1.6f)],
                        0.006f,
                        0.004f,
                        steps: 2,
                        sides: 5
                    )
                    .Paired(),
                Palette.Charcoal
            );
        return spider;
    }

    /// <summary>
    /// The teeth are cones turned over to point down before they are set in a row, five of them
    /// 0.021 m apart, or 0.084 m from first to last. The fin is likewise turned about its own foot
    /// before it is lifted onto the back.
    /// </summary>
    public static Model Shark() =>
        new Model()
            .Add(ClosetModels.Soft(0.16f, 0.1f, 0.21f).At(0, 0.035f, -0.015f), Palette.SkyBlue.Darker(0.15f))
            .Add(
                Extrusion([(-0.04f, 0), (0.045f, 0), (0.025f, 0.03f), (0.035f, 0.075f)], 0.02f, 0.006f)
                    .Turned(y: -55)
                    .At(y: 0.075f),
                Palette.Cobalt
            )
            .Add(ClosetModels.Soft(0.075f, 0.014f, 0.04f).Turned(z: -25).At(0.095f, 0.02f).Paired(), Palette.Cobalt)
            .Add(Cone(0.011f, 0.026f, sides: 5).Turned(x: 180).Row(5, x: 0.021f).At(0, 0.014f, -0.095f), Palette.China)
            .Add(Sphere(0.009f).At(0.04f, 0.055f, -0.09f).Paired(), Palette.Ink);

    /// <summary>
    /// One strip of peel is bent down and moved off the middle, and only then copied to four
    /// quarters; the last turn of 45 degrees sets them on the diagonals. The stalk begins where the
    /// tube ends, at (0.03, 0.135).
    /// </summary>
    public static Model Banana() =>
        new Model()
            .Add(Tube([(0, 0.02f, 0), (0.004f, 0.08f, 0), (0.03f, 0.135f, 0)], 0.034f, 0.012f, sides: 6), Palette.Lemon)
            .Add(Rod(new(0.03f, 0.135f, 0), new(0.043f, 0.155f, 0), 0.008f), Palette.Walnut)
            .Add(
                Leaf(0.11f, 0.055f, curl: 70).Turned(x: -85).At(0, 0.045f, -0.015f).Around(4).Turned(y: 45),
                Palette.Lemon.Darker(0.06f)
            );

    /// <summary>
    /// Nine knobs to a ring are 40 degrees apart, so turning the other two rings by 20 sets their
    /// knobs between those of the middle one. Those rings also lie closer in, at 0.047 against
    /// 0.053, as the fruit narrows away from its middle.
    /// </summary>
    public static Model Pineapple() =>
        new Model()
            .Add(ClosetModels.Soft(0.11f, 0.115f, 0.11f).At(y: 0.05f), Palette.Mustard)
            .Add(Sphere(0.008f, sides: 5).At(0, 0.05f, -0.053f).Around(9), Palette.Oak)
            .Add(Sphere(0.008f, sides: 5).Row(2, y: 0.052f).At(0, 0.05f, -0.047f).Around(9).Turned(y: 20), Palette.Oak)
            .Add(Leaf(0.08f, 0.026f, curl: 60).At(y: 0.1f).Around(6), Palette.Leaf);

    /// <summary>
    /// The muzzle, nose and fangs are set further towards -z than the head's own middle so that
    /// they come out of its surface; the nose is the foremost, at -0.094.
    /// </summary>
    public static Model Panther() =>
        new Model()
            .Add(ClosetModels.Soft(0.17f, 0.1f, 0.16f).At(y: 0.03f), Palette.Charcoal)
            .Add(ClosetModels.Soft(0.05f, 0.055f, 0.025f).At(0.06f, 0.082f).Paired(), Palette.Ink)
            .Add(ClosetModels.Soft(0.06f, 0.035f, 0.04f).At(0, 0.02f, -0.075f), Palette.Slate)
            .Add(ClosetModels.Soft(0.02f, 0.012f, 0.012f).At(0, 0.031f, -0.094f), Palette.Pink)
            .Add(
                ClosetModels.Soft(0.032f, 0.016f, 0.014f).Turned(z: 18).At(0.033f, 0.052f, -0.064f).Paired(),
                Palette.Lemon
            )
            .Add(Cone(0.006f, 0.024f).Turned(x: 180).At(0.018f, 0.008f, -0.082f).Paired(), Palette.China);

    /// <summary>
    /// The bowl goes round the whole head, so its middle is 0.05 m below the crown. The collar is
    /// 0.092 m below that middle, where a sphere of radius 0.125 has a radius of about 0.085, the
    /// same as the ring's.
    /// </summary>
    public static Model Space() =>
        new Model()
            .Add(Sphere(0.125f).At(y: -0.05f), Palette.Frost.Glass(0.25f))
            .Add(Collar(0.085f, 0.018f).At(y: -0.142f), Palette.China)
            .Add(Cylinder(0.03f, 0.02f, 0.006f).Turned(z: -90).At(0.115f, -0.05f).Paired(), Palette.Orange)
            .Add(Rod(new(0.13f, -0.04f, 0), new(0.13f, 0.08f, 0), 0.003f), Palette.Steel)
            .Add(Sphere(0.01f).At(0.13f, 0.085f), Palette.Tomato);

    /// <summary>
    /// The band dips to y = -0.02 at both ends to follow the head. Each horn starts on it and
    /// tapers from 0.019 to 0.002 m.
    /// </summary>
    public static Model Devil() =>
        new Model()
            .Add(
                Tube(
                    [
                        (-0.08f, -0.02f, -0.02f),
                        (-0.04f, 0.018f, -0.02f),
                        (0.04f, 0.018f, -0.02f),
                        (0.08f, -0.02f, -0.02f),
                    ],
                    0.008f,
                    sides: 12
                ),
                Palette.OxBlood
            )
            .Add(
                Tube(
                        [(0.032f, 0.02f, -0.03f), (0.055f, 0.055f, -0.035f), (0.04f, 0.105f, -0.035f)],
                        0.019f,
                        0.002f,
                        sides: 16
                    )
                    .Paired(),
                Palette.Tomato
            );

    /// <summary>
    /// The points run once round the outline, and isClosed joins the last to the first. They are
    /// symmetrical about x = 0, which keeps the hat even when it is scaled.
    /// </summary>
    private static (float X, float Y)[] Bicorn =>
        Contours.Smooth(
            [
                (-0.115f, 0),
                (0.115f, 0),
                (0.11f, 0.035f),
                (0.06f, 0.05f),
                (0.035f, 0.092f),
                (-0.035f, 0.092f),
                (-0.06f, 0.05f),
                (-0.11f, 0.035f),
            ],
            isClosed: true
        );

    /// <summary>A thick ring, lying flat.</summary>
    private static Shape Collar(float radius, float thickness) =>
        Lathe(
            Array.ConvertAll(Contours.Arc(thickness, -180, 180, 14), point => (radius + point.X, point.Y)),
            sides: 28
        );

    /// <summary>
    /// The whites touch at x = 0, as each is moved out by its own radius. A pupil is half as large
    /// and 0.7 of a radius forward, so it stands out by 0.2: 0.0024 m for a radius of 0.012.
    /// </summary>
    private static Model Eyes(float radius) =>
        new Model()
            .Add(Sphere(radius).At(x: radius).Paired(), Palette.China)
            .Add(Sphere(radius / 2).At(radius, 0, -radius * 0.7f).Paired(), Palette.Ink);
}
