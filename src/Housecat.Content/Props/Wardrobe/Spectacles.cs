/*
 * Builds the cat's eyewear, each style as a fresh Model around an origin between the eyes, with
 * the face looking along -Z and the arms or strap running back along +Z. Rimmed styles start from
 * Pair, which lays two filled outlines and a bridge over Arms; others start from Strap or Arms,
 * and the eye patch brings its own ring. Details are then chained on. Parts for both eyes are
 * placed on the +X side and mirrored by Paired, so a part without it stays on one side.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Glasses for a cat, centred on the bridge of its nose.</summary>
internal static class Spectacles
{
    /// <summary>Metres from the nose to the middle of an eye.</summary>
    private const float Eye = 0.04f;

    public static Model None() => new Model().Add(ClosetModels.Forbidden(0.04f), new Vector3(0, 0, -0.01f));

    /// <summary>
    /// Nothing here is Paired, so only the +X eye is covered. The ring's front lies at z = 0.084 -
    /// 0.092 = -0.008, level with the star.
    /// </summary>
    public static Model EyePatch() =>
        new Model()
            .Add(ClosetModels.Soft(0.06f, 0.06f, 0.016f).At(x: Eye), Palette.Ink)
            .Add(Torus(0.092f, 0.004f).Turned(z: -14).At(0, 0.016f, 0.084f), Palette.Ink)
            .Add(Extrusion(Contours.Star(0.013f, 0.006f), 0.004f).At(Eye, 0, -0.008f), Palette.Brass);

    /// <summary>
    /// The beard narrows downwards: rows of four, three and one ball, each centred on x = 0.
    /// </summary>
    public static Model Santa() =>
        Pair(Contours.Ellipse(0.062f, 0.052f), Palette.Brass, Palette.Frost)
            .Add(ClosetModels.Soft(0.06f, 0.02f, 0.018f).Turned(z: -12).At(Eye, 0.036f).Paired(), Palette.China)
            .Add(
                ClosetModels.Soft(0.05f, 0.022f, 0.024f).Turned(z: -20).At(0.022f, -0.05f, -0.02f).Paired(),
                Palette.China
            )
            .Add(Sphere(0.024f, sides: 8).Row(4, x: 0.032f).At(0, -0.078f, 0), Palette.China)
            .Add(Sphere(0.024f, sides: 8).Row(3, x: 0.03f).At(0, -0.105f, -0.004f), Palette.China)
            .Add(Sphere(0.022f, sides: 8).At(0, -0.13f, -0.006f), Palette.China);

    public static Model Vampire() =>
        Pair([(-0.03f, -0.018f), (0.018f, -0.024f), (0.05f, 0.03f), (-0.03f, 0.014f)], Palette.Ink, Palette.Tomato)
            .Add(Cone(0.006f, 0.028f).Turned(x: 180).At(0.016f, -0.06f).Paired(), Palette.China);

    public static Model Disco() => Pair(Contours.Star(0.048f, 0.028f), Palette.SafetyYellow, Palette.Plum);

    public static Model Hearts() => Pair(Contours.Heart(0.078f), Palette.Berry, Palette.Pink);

    /// <summary>
    /// Pair colours both lenses alike, so a thin block over the +X one gives it the second colour.
    /// At 0.06 by 0.045 it hides the whole lens, which is about 0.056 by 0.042.
    /// </summary>
    public static Model Cinema() =>
        Pair(Contours.RoundedRectangle(0.078f, 0.058f, 0.005f), Palette.China, Palette.Tomato)
            .Add(Block(0.06f, 0.045f, 0.004f).Centred().At(Eye, 0, -0.007f), Palette.Leaf);

    /// <summary>
    /// The visor is 0.05 high, so Y runs from -0.025 to 0.025 and the blend from 0.5 - 0.5 = 0 to
    /// 0.5 + 0.5 = 1. A new height needs a new factor in place of 20.
    /// </summary>
    public static Model Ski() =>
        Strap(Palette.Cobalt)
            .Add(Extrusion(Contours.RoundedRectangle(0.17f, 0.07f, 0.03f), 0.026f, 0.005f), Palette.China)
            .Add(
                Extrusion(Contours.RoundedRectangle(0.148f, 0.05f, 0.022f), 0.032f),
                point => Colour.Lerp(Palette.Berry, Palette.SafetyYellow, 0.5f + point.Y * 20)
            );

    /// <summary>
    /// The glints are repeated with Row, not Paired, because a mirror would flip their diagonal.
    /// Both sit 0.008 to the same side of their lens: -0.051 and 0.035 against centres at -0.043
    /// and 0.043.
    /// </summary>
    public static Model Pixel() =>
        Arms(Palette.Ink)
            .Add(Block(0.18f, 0.014f, 0.008f).At(y: 0.012f), Palette.Ink)
            .Add(Block(0.068f, 0.026f, 0.008f).At(Eye + 0.003f, -0.014f).Paired(), Palette.Ink)
            .Add(Block(0.042f, 0.013f, 0.008f).At(Eye + 0.003f, -0.027f).Paired(), Palette.Ink)
            .Add(
                Block(0.009f, 0.009f, 0.01f).Row(3, x: 0.009f, y: -0.009f).Row(2, x: 0.086f).At(-0.008f, -0.004f),
                Palette.China
            );

    public static Model SleepMask() =>
        Strap(Palette.Pink)
            .Add(ClosetModels.Soft(0.1f, 0.072f, 0.02f).At(x: Eye).Paired(), Palette.Lavender)
            .Add(
                Tube([(0.02f, 0.002f, -0.01f), (Eye, -0.012f, -0.011f), (0.062f, 0.002f, -0.009f)], 0.003f).Paired(),
                Palette.Ink
            );

    public static Model Goggles() =>
        Strap(Palette.Walnut)
            .Add(Cylinder(0.033f, 0.028f, 0.004f).Facing().At(Eye, 0, 0.008f).Paired(), Palette.Brass)
            .Add(Cylinder(0.024f, 0.031f).Facing().At(Eye, 0, 0.008f).Paired(), Palette.Teal)
            .Add(
                Extrusion(Contours.Star(0.024f, 0.017f, points: 9), 0.008f).At(0.072f, 0.032f, -0.006f),
                Palette.Copper
            );

    /// <summary>
    /// The outline is filled, not a ring, so the lens is the same shape at 0.72 of the size but
    /// 0.014 deep against 0.01. Without that extra depth the frame would hide it.
    /// </summary>
    private static Model Pair((float X, float Y)[] outline, Colour frame, Colour lens) =>
        Arms(frame)
            .Add(Extrusion(outline, 0.01f).At(x: Eye).Paired(), frame)
            .Add(Extrusion(outline, 0.014f).Scaled(0.72f, 0.72f, 1).At(x: Eye).Paired(), lens)
            .Add(Rod(new(-0.015f, 0.008f, 0), new(0.015f, 0.008f, 0), 0.004f), frame);

    private static Model Arms(Colour colour) =>
        new Model().Add(
            Tube([(0.065f, 0.012f, 0), (0.093f, 0.014f, 0.02f), (0.098f, 0.014f, 0.09f)], 0.004f, sides: 5).Paired(),
            colour
        );

    /// <summary>
    /// Scaled comes before At, so the stretch leaves the ring's centre at z = 0.088.
    /// </summary>
    private static Model Strap(Colour colour) =>
        new Model().Add(Torus(0.09f, 0.006f).Scaled(1.05f, 2.2f, 0.95f).At(z: 0.088f), colour);
}
