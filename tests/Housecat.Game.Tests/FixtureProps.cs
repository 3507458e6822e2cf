using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Showcases;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Game.Tests;

/// <summary>Small arrangements of the real props, which stand in no scene.</summary>
internal static class FixtureProps
{
    /// <summary>A blank canvas at a cat's height. The canvas is the child that takes paint.</summary>
    public static Prop Easel()
    {
        var easel = Prop.Named("Easel")
            .Looks(
                new Model()
                    .Add(Rod(new(0.3f, 0, 0.03f), new(0.05f, 0.85f, 0.03f), 0.016f, sides: 6).Paired(), Palette.Honey)
                    .Add(Rod(new(0, 0, 0.4f), new(0, 0.82f, 0.04f), 0.016f, sides: 6), Palette.Honey)
                    .Add(Box(0.74f, 0.025f, 0.07f, 0.008f).At(y: 0.075f), Palette.Oak)
                    .Add(Box(0.16f, 0.04f, 0.06f, 0.008f).At(0, 0.6f, 0.01f), Palette.Oak)
            )
            .Fixed();
        easel
            .Part(
                "Canvas",
                new Model().Solid(Box(0.68f, 0.5f, 0.03f, 0.005f), Palette.China).Floating().Unwrapped(),
                new(0, 0.1f, 0)
            )
            .Fixed(SurfaceMaterial.Fabric)
            .Paintable(resolution: 512, counts: point => point.Z < -0.014f);
        return easel;
    }

    /// <summary>A wall with its three cans before it.</summary>
    public static Prop GraffitiCorner(int id = 0)
    {
        var (corner, cans) = (Prop.Named("Graffiti corner"), Graffiti.Cans());
        Graffiti.Wall(id, cans).Under(corner);
        foreach (var (index, can) in cans.Index())
            can.Under(corner, new((index - 1) * 0.3f, 0, -0.6f));
        return corner;
    }

    /// <summary>A framed pane on feet, which a shot or anything thrown shatters.</summary>
    public static Prop GlassPane(float width = 0.7f, float height = 0.8f)
    {
        const float Bar = 0.04f;
        var frame = Prop.Named("Glass frame")
            .Looks(
                new Model()
                    .Solid(Box(Bar, height + Bar * 2, Bar).At(x: (width + Bar) / 2).Paired(), Palette.China)
                    .Solid(Box(width + Bar, Bar, Bar).At(y: (height + Bar) / 2).Row(2, y: height + Bar), Palette.China)
                    .Add(Box(Bar * 1.4f, 0.03f, 0.26f).At(x: (width + Bar) / 2).Paired(), Palette.Sage)
            )
            .Fixed();
        SlingshotRange.Pane(width, height).Under(frame, Vector3.Up * Bar);
        return frame.Tagged<ShowcaseBreakableLogic>();
    }

    public static Prop MugOfWater() => JuiceMugs.JuiceMug(volume: 1);

    /// <summary>
    /// A row of beds a metre apart, with a pack of seeds for each crop in front. Each plant carries its crop's tag.
    /// </summary>
    public static Prop Plot(int beds = 1, Crop[]? crops = null)
    {
        crops ??= [Crop.Tomato, Crop.Pepper];
        var plot = Prop.Named("Vegetable plot");
        var packs = crops
            .Select(
                (crop, i) =>
                    (
                        crop,
                        DirtBeds
                            .SeedPack(crop)
                            .Under(plot, new((i - (crops.Length - 1) / 2f) * 0.25f, 0, -DirtBeds.Side))
                    )
            )
            .ToArray();
        for (var i = 0; i < beds; i++)
            DirtBeds.Bed(packs).Under(plot, Vector3.Right * (i - (beds - 1) / 2f));
        return plot;
    }
}
