/*
 * Makes small metal tools that can be grabbed and carried in the mouth. The spanner is drawn once,
 * upright and centred, by UprightSpanner from SpannerOutline, and Spanner then lays that model
 * flat on the floor. SpannersRing ties the outline to the hole drawn over it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Cars;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Hammers and spanners.</summary>
public static class HandTools
{
    /// <summary>To be thrown at the dent.</summary>
    public static Prop PanelHammer() =>
        Prop.Named("Panel hammer")
            .Looks(
                new Model()
                    .Solid(Rod(new(0, 0.015f, 0), new(0, 0.24f, 0), 0.016f, 0.012f), Palette.Honey)
                    .Add(Cylinder(0.019f, 0.09f, 0.008f), Palette.Tomato)
                    .Solid(Cylinder(0.034f, 0.13f, 0.01f).Centred().Facing().At(y: 0.25f), Palette.Steel)
                    .Add(Sphere(0.03f).At(0, 0.25f, -0.07f), Palette.Steel)
                    .Glossy()
            )
            .Body(1, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0.1f, 0), lean: 50)
            .Mouthful()
            .Tagged<HammerLogic>();

    public static Prop Spanner()
    {
        const float Thickness = 0.018f;
        // The turn has to come first: it lays the spanner flat about its middle, and the lift of
        // half its thickness then brings its underside to the floor. The other way round, the turn
        // would swing the lift into Z. The solid block is 0.24 long to take in the outline, which
        // runs from -0.118 to about 0.117.
        return Prop.Named("Spanner")
            .Looks(
                new Model()
                    .Add(
                        UprightSpanner(Thickness, Palette.Ink),
                        Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, Thickness / 2, 0)
                    )
                    .Solid(Block(0.06f, Thickness, 0.24f))
                    .Glossy()
            )
            .Body(0.5f, material: SurfaceMaterial.Metal)
            .Grabbable()
            .Mouthful();
    }

    /// <summary>Centred, with its jaws at the top and a ring at its foot.</summary>
    /// <param name="behind">What is seen through the ring.</param>
    internal static Model UprightSpanner(float thickness, Colour behind) =>
        new Model()
            .Add(Extrusion(SpannerOutline, thickness, bevel: 0.0025f), Palette.Steel.Lighter(0.12f))
            .Add(Box(0.0085f, 0.085f, thickness + 0.0012f, 0.001f).At(y: -0.048f), Palette.Steel.Darker(0.16f))
            .Add(Cylinder(0.0125f, thickness + 0.001f, sides: 6).Centred().Facing().At(y: SpannersRing), behind);

    /// <summary>
    /// Height of the ring's centre, used for both the outline's lower arc and the six-sided hole,
    /// so that they stay concentric.
    /// </summary>
    private const float SpannersRing = -0.092f;

    private static (float X, float Y)[] SpannerOutline
    {
        get
        {
            const float Jaws = 0.088f;
            (float X, float Y)[] right =
            [
                .. Contours.Arc(0.026f, -90, 60, 5, y: SpannersRing),
                (0.0095f, -0.055f),
                (0.0095f, 0.05f),
                .. Contours.Arc(0.033f, -58, 62, 5, y: Jaws),
                (0.0125f, Jaws + 0.008f),
                (0.006f, Jaws - 0.004f),
            ];
            // The right half runs upwards from the foot, so the mirrored half is reversed to come
            // back down and close the outline. Its first point, at -90 degrees, lies on the axis
            // and would be doubled by its mirror image, hence the Skip.
            return [.. right, .. right.Skip(1).Reverse().Select(point => (-point.X, point.Y))];
        }
    }
}
