/*
 * Puts together the closet's display models from simple shapes, in metres, with the front towards
 * negative z. Each public method that returns a Model builds a new one on every call. Dummy and
 * Fur share Face, which is modelled round its own origin and then lifted, and for Fur also shrunk,
 * onto the body. Soft picks the smoothness of rounded lumps by their size, and Claws repeats one
 * toe at four places round a palm.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Furs, watches and claws, and the dummies that the closet shows things on.</summary>
internal static class ClosetModels
{
    /// <summary>Metres up a dummy to the middle of its head.</summary>
    public const float DummyHead = 0.16f;

    /// <summary>A lump that stays round for a cat with its nose to the shelf.</summary>
    internal static Shape Soft(float width, float height, float depth, float squareness = 0)
    {
        // Half the mean of the three sizes. Sides grow with its square root, which keeps the flat
        // facets within about half a millimetre of the true curve at any size between the limits.
        // The head, 0.18 by 0.16 by 0.155, has a radius of 0.0825 and gets 28 sides; a glint in
        // the eye comes to 6 and is raised to 12. Halving, cutting to a whole number and doubling
        // keeps the count even.
        var radius = (width + height + depth) / 6;
        return Blob(width, height, depth, squareness, sides: Math.Clamp(2 * (int)(50 * MathF.Sqrt(radius)), 12, 30));
    }

    /// <summary>A ring with a bar across it, centred.</summary>
    public static Model Forbidden(float radius) =>
        new Model()
            .Add(Torus(radius, radius * 0.16f).Facing(), Palette.Tomato)
            .Add(Rod(Vector3.Left * radius, Vector3.Right * radius, radius * 0.15f).Turned(z: 45), Palette.Tomato);

    /// <summary>A cat's head on a stand.</summary>
    public static Model Dummy(Colour cloth) =>
        new Model()
            .Add(
                Lathe(
                    [
                        (0, 0),
                        (0.057f, 0),
                        (0.061f, 0.005f),
                        (0.058f, 0.011f),
                        (0.043f, 0.018f),
                        (0.028f, 0.027f),
                        (0.022f, 0.042f),
                        (0.026f, 0.09f),
                    ],
                    sides: 24
                ),
                Palette.Walnut
            )
            .Add(Face(cloth, cloth.Lighter(0.6f)), Vector3.Up * DummyHead);

    /// <summary>A little sitting cat in that coat.</summary>
    public static Model Fur(Colour coat, Colour stripes, Colour bib) =>
        new Model()
            .Add(Lathe([(0, 0), (0.07f, 0), (0.078f, 0.04f), (0.058f, 0.1f), (0.036f, 0.16f)]), coat)
            .Add(Torus(0.071f, 0.008f).At(y: 0.05f), stripes)
            .Add(Torus(0.06f, 0.008f).At(y: 0.082f), stripes)
            .Add(Soft(0.06f, 0.085f, 0.04f).At(0, 0.11f, -0.04f), bib)
            .Add(Soft(0.042f, 0.03f, 0.05f).At(0.026f, 0.015f, -0.07f).Paired(), bib)
            .Add(Tube([(0.05f, 0.02f, 0.03f), (0.105f, 0.05f, 0.01f), (0.1f, 0.14f, 0)], 0.014f), stripes)
            .Add(Face(coat, Palette.China), Vector3.Up * 0.195f, scale: 0.75f);

    /// <summary>Its strap lies flat round the origin, and its dial faces the viewer.</summary>
    public static Model Watch(Colour strap, Colour casing, (float X, float Y)[] outline) =>
        new Model()
            .Add(Torus(0.025f, 0.004f).Scaled(1, 2.6f, 1), strap)
            .Add(Extrusion(outline, 0.01f, 0.002f).At(z: -0.03f), casing)
            .Add(Cylinder(0.0145f, 0.003f, 0.001f, sides: 24).Facing().At(z: -0.034f), Palette.Cream)
            .Add(Block(0.0012f, 0.0006f, 0.003f).At(z: 0.0122f).Around(12).Facing().At(z: -0.037f), strap)
            .Add(
                Tube(
                    [(0, 0.0085f, -0.0378f), (0, 0, -0.0378f), (0.006f, -0.003f, -0.0378f)],
                    0.0008f,
                    steps: 1,
                    sides: 4
                ),
                Palette.Ink
            )
            .Add(Sphere(0.0017f, sides: 8).At(z: -0.0378f), Palette.Tomato);

    /// <summary>A raised paw, pads to the viewer. Its claws come out of the toes and hook towards him.</summary>
    /// <param name="hook">Metres by which they also bend to the side.</param>
    public static Model Claws(Colour fur, Colour horn, float length = 0.028f, float hook = 0.008f)
    {
        // Height of the middle of the palm. Pads and toes are placed from it, but the wrist below
        // is not: it ends at 0.11, inside the palm, which hides its open top. Raising this by more
        // than about 0.025 would bare that edge.
        const float Palm = 0.13f;
        var paw = new Model()
            .Add(Lathe([(0.043f, 0), (0.038f, 0.03f), (0.035f, 0.07f), (0.038f, 0.11f)]), fur)
            .Add(Blob(0.108f, 0.09f, 0.066f, sides: 20).At(y: Palm), fur)
            .Add(Blob(0.046f, 0.036f, 0.02f, sides: 16).At(0, Palm + 0.002f, -0.028f), Palette.Pink)
            .Add(Blob(0.026f, 0.026f, 0.018f, sides: 14).At(0.017f, Palm - 0.011f, -0.027f).Paired(), Palette.Pink);
        // Middles of the toes, measured from the palm, with the inner two higher. They are listed
        // one by one and not mirrored, because a mirror image would also flip the hook, and all
        // claws bend to the same side.
        foreach (
            var (x, y) in ((float, float)[])[(-0.043f, 0.026f), (-0.0155f, 0.045f), (0.0155f, 0.045f), (0.043f, 0.026f)]
        )
        {
            // Built round its own origin, so that it can be tilted before it is moved. The claw
            // starts inside the toe and thins towards its tip. Its points climb by 0.55, 0.9 and
            // 0.95 of the length while z runs from -0.006 to -0.03, so it rises first and then
            // curls forward. With the default length and hook, the tip is at (0.008, 0.0426,
            // -0.03).
            var toe = new Model()
                .Add(Blob(0.035f, 0.046f, 0.05f, sides: 14), fur)
                .Add(Blob(0.019f, 0.023f, 0.014f, sides: 12).At(0, -0.003f, -0.021f), Palette.Pink)
                .Add(
                    Tube(
                        [
                            (0, 0.012f, -0.004f),
                            (hook * 0.2f, 0.016f + length * 0.55f, -0.006f),
                            (hook * 0.6f, 0.016f + length * 0.9f, -0.016f),
                            (hook, 0.016f + length * 0.95f, -0.03f),
                        ],
                        0.01f,
                        0.001f,
                        sides: 10
                    ),
                    horn
                );
            // The tilt fans the toes outwards: about 7 degrees for the inner ones at 0.0155 and 21
            // for the outer ones at 0.043, each away from the middle. Add changes the paw itself,
            // so its result is not needed here.
            paw.Add(toe, Matrix4x4.TRS(new(x, Palm + y, 0), Quaternion.Euler(0, 0, -x * 480), Vector3.One));
        }
        return paw;
    }

    /// <summary>
    /// Eyes are three layers, each reaching a little further forward than the last: the iris to
    /// about z -0.0748, the pupil to -0.0762 and the glint to -0.0772. Move them together, or one
    /// will vanish inside another. The glints are 0.081 apart, just like the pupils, and both are
    /// shifted by 0.006 to the same side, which Paired would not do.
    /// </summary>
    private static Model Face(Colour coat, Colour muzzle) =>
        new Model()
            .Add(Soft(0.18f, 0.16f, 0.155f, squareness: 0.12f), coat)
            .Add(Cone(0.036f, 0.062f, 0.004f).Scaled(1, 1, 0.5f).Turned(z: -28).At(0.056f, 0.045f).Paired(), coat)
            .Add(
                Cone(0.021f, 0.038f, 0.002f).Scaled(1, 1, 0.5f).Turned(z: -28).At(0.0605f, 0.0556f, -0.0055f).Paired(),
                Palette.Pink
            )
            .Add(Soft(0.02f, 0.017f, 0.016f).At(0, -0.046f, -0.069f), Palette.Berry.Darker(0.25f))
            .Add(Soft(0.042f, 0.032f, 0.034f).At(0.017f, -0.031f, -0.068f).Paired(), muzzle)
            .Add(Whiskers(), muzzle)
            .Add(Soft(0.02f, 0.014f, 0.014f).At(0, -0.015f, -0.084f), Palette.Pink.Darker(0.1f))
            .Add(Soft(0.037f, 0.037f, 0.0155f).At(0.038f, 0.014f, -0.067f).Paired(), Palette.Leaf.Lighter(0.2f))
            .Add(Soft(0.021f, 0.028f, 0.014f).At(0.0405f, 0.014f, -0.0692f).Paired(), Palette.Ink)
            // The light is on the same side of both.
            .Add(Soft(0.009f, 0.01f, 0.006f).Row(2, x: 0.081f).At(0.006f, 0.021f, -0.0742f), Palette.China);

    /// <summary>
    /// One whisker, copied three times and then mirrored, makes six. Each is turned about its root
    /// before it is moved into place, so the roots stay 0.006 apart in height. The turn of 0.2
    /// radians lifts the tip of the upper one by about 0.012 and lowers that of the bottom one as
    /// much.
    /// </summary>
    private static Shape Whiskers() =>
        Rod(default, new(0.062f, 0, 0.012f), 0.0012f, 0.0005f, sides: 5)
            .Copied(
                Matrix4x4.CreateRotationZ(0.2f) * Matrix4x4.CreateTranslation(0.03f, -0.025f, -0.079f),
                Matrix4x4.CreateTranslation(0.032f, -0.031f, -0.079f),
                Matrix4x4.CreateRotationZ(-0.2f) * Matrix4x4.CreateTranslation(0.03f, -0.037f, -0.079f)
            )
            .Paired();
}
