/*
 * Builds the fittings of a shop as props that stay where they are put. Each method stacks simple
 * shapes, sized in metres, into a model and then fixes the prop with a surface material; the
 * scales and the work table also get a ledge. A shape given to Solid takes part in collision, and
 * one given without a finish is there for that alone. Ledge heights repeat the tops of drawn
 * shapes and must follow them: the pan of the scales ends at 0.07 + 0.025 = 0.095. Fronts face
 * negative z.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What a shop is fitted with.</summary>
public static class ShopFittings
{
    /// <summary>Its ledge is its pan.</summary>
    public static Prop Scales() =>
        Prop.Named("Scales")
            .Looks(
                new Model()
                    .Solid(Box(0.3f, 0.07f, 0.32f, 0.02f), Palette.Tomato)
                    .Solid(Cylinder(0.13f, 0.025f, 0.008f).At(0, 0.07f, -0.04f), Palette.Silver)
                    .Solid(Box(0.07f, 0.2f, 0.05f).At(0, 0.06f, 0.13f), Palette.Tomato)
                    .Add(Cylinder(0.13f, 0.06f, 0.012f).Facing().At(0, 0.35f, 0.16f), Palette.Tomato)
                    .Add(Cylinder(0.11f, 0.01f).Facing().At(0, 0.35f, 0.106f), Palette.China)
                    .Add(
                        Block(0.006f, 0.012f, 0.02f).At(z: 0.09f).Around(12).Facing().At(0, 0.35f, 0.106f),
                        Palette.Ink
                    )
                    .Add(Rod(new(0, 0.35f, 0.094f), new(0.05f, 0.41f, 0.094f), 0.005f), Palette.OxBlood)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(0.095f, z: -0.04f);

    /// <summary>A clear funnel to stand on a mincer's bowl, so that what is dropped near it slides in.</summary>
    public static Prop Hopper()
    {
        // Radii at the bottom and the top, and the height between them. The glass is drawn 0.01
        // wider than both radii, so that it lies just outside the middle of the collision panels.
        const float Throat = 0.145f,
            Mouth = 0.33f,
            Tall = 0.22f;
        // Above a cat's eyes, where its outline shows each corner.
        const int Sides = 48;
        // How far the wall runs outwards and upwards: (0.185, 0.22), which is about 0.287 long and
        // 40 degrees off the vertical.
        var slope = new Vector2(Mouth - Throat, Tall);
        // One flat collision panel, tipped outwards about its bottom edge. Eight of them make the
        // funnel, which leaves the middle open as a single solid would not. At the mouth an
        // octagon needs sides of 2 × 0.33 × tan 22.5° = 0.273, so a width of 0.28 closes the gaps,
        // and lower down the panels overlap.
        var side = Block(0.28f, slope.Length(), 0.01f).Turned(x: MathF.Atan2(slope.X, slope.Y) * Scalar.RadToDeg);
        return Prop.Named("Hopper")
            .Looks(
                new Model()
                    .Add(
                        Lathe([(Throat + 0.01f, 0), (Mouth + 0.01f, Tall)], sides: Sides).TwoSided(),
                        Palette.Frost.Glass(0.35f)
                    )
                    .Add(Torus(Mouth + 0.01f, 0.012f, sides: Sides).At(y: Tall), Palette.OxBlood.Glossy())
                    .Solid(side.At(z: Throat).Around(8))
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Glass);
    }

    /// <summary>It hangs over a cooker, with its flue going up that far.</summary>
    public static Prop ExtractorHood(float flue = 0.7f) =>
        Prop.Named("Extractor hood")
            .Looks(
                new Model()
                    .Add(Box(0.8f, 0.07f, 0.52f), Palette.Silver)
                    .Add(
                        Extrusion([(-0.38f, 0.07f), (0.38f, 0.07f), (0.15f, 0.32f), (-0.15f, 0.32f)], 0.48f, 0.01f),
                        Palette.Steel
                    )
                    .Add(Box(0.28f, flue, 0.28f).At(0, 0.3f, 0.12f), Palette.Steel)
                    .Add(Block(0.03f, 0.004f, 0.38f).Row(9, x: 0.07f).At(y: -0.003f), Palette.Slate)
                    .Glossy()
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Metal);

    /// <summary>Stainless, with room on it for a machine and a cat.</summary>
    public static Prop WorkTable(float width = 1.8f, float depth = 1, float height = 0.4f)
    {
        // Sizes follow from the three parameters, with the top's upper face at the height that the
        // ledge uses. The cabinet starts 0.06 up to leave room for the castors, and the plain
        // block below it closes that gap to collision. The door panels are 0.17 shorter than the
        // table, so the height must stay above that.
        return Prop.Named("Work table")
            .Looks(
                new Model()
                    .Solid(Box(width, 0.05f, depth).At(y: height - 0.05f), Patterns.Brushed(Palette.Silver))
                    .Solid(Box(width - 0.04f, height - 0.11f, depth - 0.04f).At(y: 0.06f), Palette.Steel)
                    // On castors, as it is too low for a table that has grown there.
                    .Add(
                        OnCastors(Cylinder(0.03f, 0.022f, 0.005f, sides: 18).Turned(z: 90).Centred(), 0.03f),
                        Palette.Charcoal
                    )
                    .Add(OnCastors(Cylinder(0.012f, 0.03f, sides: 10).Turned(z: 90).Centred(), 0.03f), Palette.Silver)
                    .Add(OnCastors(Block(0.034f, 0.03f, 0.026f), 0.045f), Palette.Silver)
                    .Solid(Block(width - 0.04f, 0.06f, depth - 0.04f))
                    .Add(
                        Box(width / 2 - 0.08f, height - 0.17f, depth - 0.015f).At(width / 4 - 0.015f, 0.09f).Paired(),
                        Palette.Steel.Lighter()
                    )
                    .Add(Box(width - 0.016f, height - 0.17f, depth - 0.14f).At(y: 0.09f), Palette.Steel.Lighter())
                    .Add(Fittings.Handle(0.18f).At(width / 4, height - 0.15f, -depth / 2).Paired(), Palette.Slate)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal)
            .WithLedge(height);

        // Puts a copy under each corner, 0.06 in from the table's edges, so the castors follow its
        // width and depth. The height is that of the part's middle: a wheel of radius 0.03 at 0.03
        // just touches the floor.
        Shape OnCastors(Shape part, float y) => part.AtCorners(width / 2 - 0.06f, depth / 2 - 0.06f).At(y: y);
    }
}
