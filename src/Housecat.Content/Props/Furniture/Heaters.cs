/*
 * Builds two heat sources that stay where they are placed, a column radiator and a brick
 * fireplace. Both are put together in a Model and then wrapped as a fixed Prop. The radiator is
 * detailed with Add and has one plain block as its solid, while the fireplace uses its visible
 * masonry for that. Log makes a Model rather than a Prop, so that the fireplace can stack three of
 * differing length.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A radiator and a hearth.</summary>
public static class Heaters
{
    /// <summary>Enamelled columns on two feet, with its valve at the right end.</summary>
    public static Prop Radiator(float width = 0.9f)
    {
        const float Column = 0.085f;
        // The cast drops the remainder, so a width of 0.9 gives 10 columns (10.59 cut short), and
        // one below 0.085 gives none.
        var (columns, enamel, pipe) = ((int)(width / Column), Palette.China.Glossy(), Palette.Copper.Glossy());
        // The centre of the last column, 0.3825 for ten, since the row is centred on the origin.
        // Feet and pipe are placed from it, and so follow the columns and not the width.
        var end = (columns - 1) * Column / 2;
        var valve = end + 0.075f;
        // The widest radius is half of Column, so neighbours just touch. Raised by 0.1, the tops
        // reach 0.6, the height of the solid block.
        var column = Lathe([(0.03f, 0.005f), (0.0425f, 0.04f), (0.0425f, 0.46f), (0.03f, 0.492f), (0, 0.5f)], 10);
        var model = new Model()
            .Add(column.Scaled(1, 1, 1.45f).At(y: 0.1f).Row(columns, x: Column), enamel)
            .Add(
                Lathe([(0.034f, 0), (0.034f, 0.014f), (0.019f, 0.035f), (0.026f, 0.12f)], sides: 10)
                    .Scaled(1, 1, 1.6f)
                    .Row(2, x: end * 2),
                enamel
            )
            .Add(Rod(new(end, 0.17f, 0), new(valve, 0.17f, 0), 0.016f, sides: 8), pipe)
            .Add(Cylinder(0.011f, 0.17f, sides: 8).At(valve), pipe)
            .Add(Cylinder(0.026f, 0.008f, sides: 12).At(valve), pipe)
            .Add(Cylinder(0.021f, 0.035f, round: 0.004f, sides: 10).At(valve, 0.155f), Palette.Brass.Glossy())
            .Add(Cylinder(0.027f, 0.06f, round: 0.01f, sides: 12).At(valve, 0.19f), Palette.Tomato.Glossy())
            .Solid(Block(width, 0.6f, 0.12f));
        return Prop.Named("Radiator").Looks(model).Fixed(SurfaceMaterial.Metal);
    }

    /// <summary>A brick hearth with logs laid ready. Its ledge is the mantelpiece.</summary>
    public static Prop Mantelpiece()
    {
        const float Height = 1.05f;
        var bricks = Patterns.Bricks(Palette.Brick);
        // Lintel and back reach 0.01 into what they meet, which leaves no gaps. The upper log's
        // axis is about 0.095 from those of the lower two, just under two radii, so it rests on
        // both.
        var model = new Model()
            .Solid(Box(0.3f, Height - 0.06f, 0.34f).At(x: 0.52f).Paired(), bricks)
            .Solid(Box(0.76f, 0.3f, 0.34f).At(y: Height - 0.36f), bricks)
            .Solid(Block(0.76f, 0.7f, 0.05f).At(z: 0.14f), Patterns.Bricks(Palette.Brick.Darker(0.62f)))
            .Solid(Box(1.46f, 0.06f, 0.38f, round: 0.02f).At(0, Height - 0.06f, -0.02f), Palette.China)
            .Add(Box(1.5f, 0.025f, 0.62f).At(z: -0.14f), Patterns.Paving(Palette.Concrete))
            .Add(Log(0.5f), new Vector3(0, 0.072f, -0.052f))
            .Add(Log(0.46f), new Vector3(0.01f, 0.072f, 0.052f))
            .Add(Log(0.42f), new Vector3(0, 0.152f, 0), turn: 6);
        return Prop.Named("Mantelpiece").Looks(model).Fixed(SurfaceMaterial.Stone).WithLedge(Height, z: -0.02f);
    }

    /// <summary>Along X, with furrowed bark and sawn ends.</summary>
    private static Model Log(float length)
    {
        const float Radius = 0.048f;
        // Each smaller disc stands 1 mm further out than the last, so that the rings don't flicker
        // against each other or the sawn end.
        return new Model()
            .Add(
                Cylinder(Radius, length, round: 0.005f, sides: 14).Centred().Turned(z: 90),
                Patterns.Bark(Palette.Oak.Darker(0.1f))
            )
            .Add(Disc(Radius * 0.84f, sides: 14).Turned(z: -90).At(length / 2 + 0.001f).Paired(), Palette.Pine)
            .Add(Disc(Radius * 0.5f, sides: 12).Turned(z: -90).At(length / 2 + 0.002f).Paired(), Palette.Honey)
            .Add(Disc(Radius * 0.36f, sides: 10).Turned(z: -90).At(length / 2 + 0.003f).Paired(), Palette.Pine);
    }
}
