/*
 * Builds a garage's furniture and storage from measured parts, with the front towards -Z wherever
 * a piece has one. A typical method works out its sizes, fills a Model with Solid and merely Added
 * parts, then fixes the prop and declares ledges. Ledge heights are given separately from the
 * shapes, so whoever moves a shelf or a top has to move its ledge too. Where there are several
 * ledges, they are declared from the bottom up.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.Interaction.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What a garage keeps its things on.</summary>
public static class Racks
{
    /// <summary>Its ledges are its shelves from the bottom up. The cat can climb it.</summary>
    public static Prop SteelRack(float width = 1.2f, int shelves = 4, Colour? paint = null)
    {
        const float Depth = 0.42f;
        const float Spacing = 0.5f;
        const float Lowest = 0.12f;
        // Height is the top of the highest shelf: four shelves give 0.12 + 3 * 0.5 = 1.62. It
        // takes at least one shelf, since none would make the height negative.
        var (steel, height) = ((paint ?? Palette.Cobalt).Glossy(), Lowest + (shelves - 1) * Spacing);
        // Row spreads its copies evenly to both sides of where the shape stands, so the shelves
        // are placed by the midpoint of the lowest and highest. For four that is 0.87, which puts
        // their tops at 0.12, 0.62, 1.12 and 1.62.
        var middle = (Lowest + height) / 2;
        var model = new Model()
            .Solid(Box(0.04f, height, 0.04f, 0.006f).AtCorners(width / 2 - 0.02f, Depth / 2 - 0.02f), steel)
            .Solid(
                Block(width - 0.02f, 0.03f, Depth - 0.02f).At(y: middle - 0.03f).Row(shelves, y: Spacing),
                Patterns.Wood(Palette.Pine)
            )
            .Add(
                Block(width - 0.06f, 0.045f, 0.012f)
                    .At(y: middle - 0.05f)
                    .Row(shelves, y: Spacing)
                    .Row(2, z: Depth - 0.018f),
                Palette.Orange.Glossy()
            )
            .Add(
                Rod(
                        new(0.03f - width / 2, Lowest, Depth / 2 - 0.01f),
                        new(width / 2 - 0.03f, height - 0.04f, Depth / 2 - 0.01f),
                        0.008f,
                        sides: 5
                    )
                    .Paired(),
                steel
            );
        // The climbable sheet covers the whole front, its outer face level with the shelves'
        // depth; the diagonal braces are on the other side.
        var rack = Prop.Named("Steel rack")
            .Looks(model)
            .Fixed(SurfaceMaterial.Metal)
            .Climbable(across: Block(width, height, 0.02f).At(z: 0.01f - Depth / 2));
        // These are the same heights as the shelves' tops. WithLedge's result is dropped, so the
        // loop relies on it changing the rack itself.
        for (var level = 0; level < shelves; level++)
            rack.WithLedge(Lowest + level * Spacing);
        return rack;
    }

    /// <summary>With a vice at its right end. Its ledges are the shelf below and the top.</summary>
    public static Prop Workbench(float width = 1.8f, float height = 0.9f, Colour? paint = null)
    {
        const float Depth = 0.65f;
        // The vice's parts are modelled around their own origin and then moved by this one vector,
        // so they stay together when the bench changes size. By default it is (0.74, 0.9, -0.225),
        // on the top near the front edge.
        var (frame, vice) = (paint ?? Palette.Slate, new Vector3(width / 2 - 0.16f, height, 0.1f - Depth / 2));
        var model = new Model()
            .Solid(Box(width, 0.06f, Depth).At(y: height - 0.06f), Patterns.Wood(Palette.Honey))
            .Solid(Box(0.07f, height - 0.06f, 0.07f).AtCorners(width / 2 - 0.08f, Depth / 2 - 0.07f), frame)
            .Solid(Box(width - 0.14f, 0.035f, Depth - 0.12f).At(y: 0.14f), Patterns.Wood(Palette.Oak))
            .Add(Block(width - 0.16f, 0.13f, Depth - 0.14f).At(y: height - 0.19f), frame.Darker())
            .Add(
                Box(width / 2 - 0.2f, 0.1f, 0.02f).At(width / 4 - 0.06f, height - 0.175f, 0.065f - Depth / 2).Paired(),
                Palette.SafetyYellow
            )
            .Add(
                Box(0.12f, 0.018f, 0.03f, 0.006f).At(width / 4 - 0.06f, height - 0.135f, 0.045f - Depth / 2).Paired(),
                Palette.Charcoal
            )
            .Solid(Box(0.09f, 0.07f, 0.17f).At(vice), Palette.Cobalt.Glossy())
            .Add(Box(0.13f, 0.06f, 0.03f).Row(2, z: 0.07f).At(vice).At(y: 0.06f, z: -0.03f), Palette.Steel.Glossy())
            .Add(Rod(new(-0.06f, 0, -0.11f), new(0.06f, 0.08f, -0.11f), 0.007f).At(vice), Palette.Silver.Glossy());
        // The lower ledge is the shelf's top, 0.14 + 0.035. The shelf doesn't move with the
        // bench's height, so this number doesn't either.
        return Prop.Named("Workbench").Looks(model).Fixed().WithLedge(0.175f).WithLedge(height);
    }

    /// <summary>A cabinet of drawers on castors.</summary>
    public static Prop ToolChest(float width = 0.95f, Colour? paint = null)
    {
        const float Height = 0.85f;
        const float Depth = 0.55f;
        var colour = paint ?? Palette.Tomato;
        // The castors' centres are one radius, 0.045, above the floor, so they touch it and reach
        // up to the body at 0.09. The drawers are spaced around 0.4 and start at 0.13, 0.265, 0.4,
        // 0.535 and 0.67; the handles use the same spacing from 0.48, which puts each 0.08 up its
        // drawer.
        var model = new Model()
            .Solid(Box(width, Height - 0.11f, Depth, 0.02f).At(y: 0.09f), colour.Darker(0.2f))
            .Solid(Box(width + 0.02f, 0.025f, Depth + 0.02f).At(y: Height - 0.025f), Palette.Charcoal)
            .Add(Box(width - 0.07f, 0.12f, 0.02f).At(0, 0.4f, -Depth / 2).Row(5, y: 0.135f), colour)
            .Add(
                Block(width - 0.25f, 0.016f, 0.02f).At(0, 0.48f, -0.016f - Depth / 2).Row(5, y: 0.135f),
                Palette.Silver
            )
            .Add(
                Cylinder(0.045f, 0.04f, sides: 10)
                    .Centred()
                    .Turned(z: 90)
                    .At(y: 0.045f)
                    .AtCorners(width / 2 - 0.08f, Depth / 2 - 0.08f),
                Palette.Ink
            )
            .Glossy();
        return Prop.Named("Tool chest").Looks(model).Fixed(SurfaceMaterial.Metal).WithLedge(Height);
    }

    /// <summary>Open, and just the size of a cat. Its ledge is inside.</summary>
    public static Prop Toolbox()
    {
        const float Width = 0.72f;
        const float Depth = 0.42f;
        const float Height = 0.09f;
        var paint = Palette.Cobalt;
        // The open lid stands behind the box and is as tall as the box is deep, so it looks as if
        // it would close. Lining and spanners sit slightly further forward than the lid, in that
        // order, so each shows in front of the last. Only the floor and the four walls are Solid.
        var model = new Model()
            .Solid(Block(Width - 0.01f, 0.015f, Depth - 0.01f), Palette.Navy)
            .Solid(Box(Width, Height, 0.015f, 0.005f).Row(2, z: Depth), paint)
            .Solid(Box(0.015f, Height, Depth, 0.005f).Row(2, x: Width), paint)
            .Add(Box(Width, Depth, 0.04f).At(0, Height, Depth / 2 + 0.015f), paint)
            .Add(Block(Width - 0.06f, Depth - 0.06f, 0.004f).At(0, Height + 0.03f, Depth / 2 - 0.007f), Palette.Navy)
            .Add(Spanners(5, 0.012f).At(0, Height + Depth / 2, Depth / 2 - 0.012f), Palette.Silver)
            .Add(Box(0.05f, 0.05f, 0.012f, 0.004f).At(0.2f, 0.035f, -0.01f - Depth / 2).Paired(), Palette.Brass)
            .Glossy();
        // The ledge is the top of the floor plate, which is 0.015 thick, and not the rim at 0.09.
        return Prop.Named("Toolbox").Looks(model).Fixed(SurfaceMaterial.Metal).WithLedge(0.015f);

        static Shape Spanners(int count, float thickness) =>
            Extrusion(Supplies.SpannerOutline, thickness).Row(count, x: 0.11f);
    }

    /// <summary>Hangs by its middle, with tools that are only for show.</summary>
    public static Prop Pegboard(float width = 1.6f)
    {
        // The board's face is at -0.01, so a tool 0.02 thick centred here clears it by 0.002.
        const float Front = -0.022f;
        // Most tools are placed from the nearer end and the hammer from the middle, so a narrow
        // board crowds them. The innermost screwdriver's grip reaches in to right - 0.408, and
        // below a width of about 1.07 it would run into the hammer's head, which ends at 0.125.
        var (left, right) = (-width / 2, width / 2);
        var model = new Model()
            .Add(
                Box(width, 0.8f, 0.02f, 0.006f).Centred(),
                Patterns.Dots(Palette.Cardboard, Palette.Walnut, spacing: 0.07f)
            )
            .Add(Box(width + 0.04f, 0.035f, 0.03f).Centred().Row(2, y: 0.8f), Palette.Slate)
            .Add(
                Extrusion([(0, -0.06f), (0.42f, -0.025f), (0.42f, 0.02f), (0, 0.06f)], 0.006f)
                    .At(left + 0.2f, -0.23f, Front),
                Palette.Silver
            )
            .Add(Torus(0.05f, 0.015f, sides: 10).Facing().At(left + 0.16f, -0.23f, Front), Palette.Orange)
            .Add(Block(0.03f, 0.32f, 0.02f).At(0.05f, -0.08f, Front), Palette.Honey)
            .Add(Box(0.15f, 0.06f, 0.04f).At(0.05f, 0.22f, Front), Palette.Charcoal)
            .Add(
                Torus(0.11f, 0.012f, sides: 14).Facing().Row(3, x: 0.012f, y: 0.012f).At(right - 0.24f, -0.2f, Front),
                Palette.Leaf
            );
        // Spanners shrink from 1.3 to 0.85 of their size as they go inwards. A screwdriver's blade
        // loses at its foot just what it is raised by, so its top stays at 0.2, where the grip
        // starts: the last is 0.085 long and starts at 0.115. Brights has to hold at least four
        // colours.
        for (var i = 0; i < 4; i++)
            model
                .Add(
                    Extrusion(Supplies.SpannerOutline, 0.01f)
                        .Scaled(1.3f - i * 0.15f)
                        .At(left + 0.14f + i * 0.11f, 0.14f + i * 0.02f, Front),
                    Palette.Steel
                )
                .Add(Cylinder(0.018f, 0.1f, sides: 6).At(right - 0.12f - i * 0.09f, 0.2f, Front), Palette.Brights[i])
                .Add(
                    Block(0.008f, 0.16f - i * 0.025f, 0.008f).At(right - 0.12f - i * 0.09f, 0.04f + i * 0.025f, Front),
                    Palette.Silver
                );
        return Prop.Named("Pegboard").Looks(model.Floating()).Fixed().Shadowless();
    }

    public static Prop OilDrum(Colour? paint = null)
    {
        const float Radius = 0.28f;
        const float Height = 0.82f;
        var colour = paint ?? Palette.Cobalt;
        // The four hoops start at about 0.002, 0.267, 0.532 and 0.797. The middle two cover the
        // edges of the cream band, which runs from 0.28 to 0.54, and stand out further than it
        // does. The Solid block is a little narrower than the drum.
        var model = new Model()
            .Add(Cylinder(Radius, Height, sides: 16), colour)
            .Add(Cylinder(Radius + 0.003f, 0.26f, sides: 16).At(y: 0.28f), Palette.Cream)
            .Add(
                Cylinder(Radius + 0.012f, 0.024f, sides: 16).At(y: Height / 2 - 0.011f).Row(4, y: 0.265f),
                colour.Darker()
            )
            .Add(Blob(0.12f, 0.14f, 0.02f, sides: 8).At(0, 0.4f, -Radius), Palette.Charcoal)
            .Add(Cone(0.045f, 0.09f, sides: 8).Scaled(1, 1, 0.2f).At(0, 0.44f, -Radius - 0.002f), Palette.Charcoal)
            .Solid(Block(0.5f, Height, 0.5f))
            .Glossy();
        return Prop.Named("Oil drum").Looks(model).Fixed(SurfaceMaterial.Metal).WithLedge(Height);
    }

    /// <summary>Under a board, which makes it a step.</summary>
    public static Prop TyreStack(int tyres = 3)
    {
        const float Thick = 0.15f;
        // The profile leaves the inner wall open. The board on top is wider than the hole and
        // hides this from above.
        var tyre = Lathe(
            [
                (0.17f, 0.02f),
                (0.26f, 0),
                (0.3f, 0.035f),
                (0.3f, Thick - 0.035f),
                (0.26f, Thick),
                (0.17f, Thick - 0.02f),
            ],
            sides: 14
        );
        // Top is the upper face of the board, 0.465 for three tyres. The board is 0.02 thick, so
        // it sinks 0.005 into the last tyre and leaves no gap.
        var (model, top) = (new Model(), tyres * Thick + 0.015f);
        // Even tyres shift by -0.015 and odd ones by 0.015 and are a little lighter, so that the
        // stack looks uneven and its tyres can be told apart.
        for (var i = 0; i < tyres; i++)
            model.Add(tyre.At(i % 2 * 0.03f - 0.015f, i * Thick), Palette.Charcoal.Lighter(i % 2 * 0.08f));
        model.Add(Cylinder(0.25f, 0.02f, sides: 14).At(y: top - 0.02f), Palette.Pine).Solid(Block(0.52f, top, 0.52f));
        return Prop.Named("Tyres").Looks(model).Fixed(SurfaceMaterial.Fabric).WithLedge(top);
    }

    /// <summary>Hangs from its origin.</summary>
    public static Prop StripLight(float length = 1.3f) =>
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
}
