using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Game.Props.Cars;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Hammers and spanners.</summary>
public static class HandTools
{
    /// <summary>Thrown at the dent.</summary>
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
            .Grabbable(grip: new(0, 0.1f, 0))
            .Mouthful()
            .Tagged<HammerLogic>();

    /// <summary>Upright and centred, with its jaws at the top.</summary>
    internal static (float X, float Y)[] SpannerOutline =>
        [
            (-0.02f, -0.12f),
            (0.02f, -0.12f),
            (0.026f, -0.095f),
            (0.011f, -0.07f),
            (0.011f, 0.05f),
            (0.034f, 0.08f),
            (0.028f, 0.12f),
            (0.014f, 0.12f),
            (0.012f, 0.085f),
            (-0.012f, 0.085f),
            (-0.014f, 0.12f),
            (-0.028f, 0.12f),
            (-0.034f, 0.08f),
            (-0.011f, 0.05f),
            (-0.011f, -0.07f),
            (-0.026f, -0.095f),
        ];

    public static Prop Spanner() =>
        Prop.Named("Spanner")
            .Looks(
                new Model().Add(Slab(SpannerOutline, 0.018f), Palette.Steel).Solid(Block(0.06f, 0.018f, 0.24f)).Glossy()
            )
            .Body(0.5f, material: SurfaceMaterial.Metal)
            .Grabbable()
            .Mouthful();
}
