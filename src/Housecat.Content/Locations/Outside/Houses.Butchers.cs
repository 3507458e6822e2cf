/*
 * Builds the butcher's shop as one prop whose display window is a real recess in the wall.
 * Butchers sets the brickwork back behind the lower front, closes the gap with tiled panels round
 * an opening, and has AddDisplay fill that opening with a back wall, shelf, goods and hams. These
 * steps add to the same model, look, which is changed in place, so the prop is made from it only
 * when they are done. Awning and Ham return models of their own that are then added to a larger
 * one, and the glass comes last as a separate part.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Locations.ButcherShop;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.Outside;

/// <summary>The butcher's shop, whose window is a shallow room behind glass.</summary>
internal static partial class Houses
{
    /// <summary>The window's middle and size, and how far it goes in.</summary>
    private static readonly Vector2 Display = new(-2, 1.4f);
    /// <summary>
    /// With Display this puts the opening at x from -3.7 to -0.3 and y from 0.7 to 2.1. It has to
    /// stay within the shopfront, 4.2 m to either side and 2.5 m high, because the tiled panels get
    /// what is left over as their widths and heights. The width also sets the scale of the goods'
    /// picture.
    /// </summary>
    private static readonly Vector2 DisplaySize = new(3.4f, 1.4f);
    private const float DisplayDepth = 0.4f;

    /// <summary>The share of the goods' picture up to which there is parsley; above it is what hangs.</summary>
    private const float HangingFrom = 0.17f;

    /// <summary>
    /// The origin is at ground level in the middle of the front. Positive z goes into the building
    /// and negative z towards the street, which is why what stands out from the wall has a z below
    /// zero.
    /// </summary>
    public static Prop Butchers()
    {
        const float Width = 8.4f,
            Depth = 5,
            Eaves = 5.4f,
            Shopfront = 2.5f;
        var (bricks, tiles) = (Patterns.Bricks(Palette.Brick), Patterns.Tiles(Palette.WhiteTile));
        // One solid block stands for the whole building, display included, so nothing can enter
        // the recess. The visible bricks are in two pieces: the main one starts 0.4 m behind the
        // front, and the other fills that layer from 2.5 m up to the eaves. What remains open
        // below is for the tiles and the window.
        var look = Facades
            .Roof(Width, Depth, Eaves, 1.6f, bricks, Palette.Slate)
            .Solid(Block(Width, Eaves, Depth).At(z: Depth / 2))
            .Add(Block(Width, Eaves, Depth - DisplayDepth).At(z: (Depth + DisplayDepth) / 2), bricks)
            .Add(Block(Width, Eaves - Shopfront, DisplayDepth).At(0, Shopfront, DisplayDepth / 2), bricks)
            .Add(Block(Width + 0.05f, 0.6f, 0.08f), Patterns.Tiles(Palette.OxBlood.Lighter(0.12f)))
            .Add(Facades.Door(Palette.OxBlood), at: new(1.4f, 0, -0.02f))
            .Add(Block(5.3f, 0.8f, 0.16f).At(y: 2.95f), Palette.Brass)
            .Add(
                Card(5.2f, 0.7f).At(0, 3.35f, -0.09f),
                Pictures.Sign($"BUTCHER · Est. {ButcherShopScene.Founded}", Palette.Cream, Palette.OxBlood, 7.4f)
            )
            .Add(Awning(Width - 0.1f), new Vector3(0, 2.9f, 0));
        foreach (var (x, home) in ((float, int)[])[(-2.6f, 1), (0, 3), (2.6f, 2)])
            look.Add(Facades.Window(Palette.OxBlood, height: 0.95f, home: home), at: new(x, 4.05f, 0));

        // The tiled front, round the window.
        var (left, right) = (Display.X - DisplaySize.X / 2, Display.X + DisplaySize.X / 2);
        var (bottom, top) = (Display.Y - DisplaySize.Y / 2, Display.Y + DisplaySize.Y / 2);
        // Four panels make a frame: left and right of the window at full height, then below and
        // above it between them. They reach from 3 cm before the front back to the bricks, a depth
        // of 0.43 m round z = 0.185, so the recess has tiled sides and no gap behind.
        Front(-Width / 2, 0, left, Shopfront);
        Front(right, 0, Width / 2, Shopfront);
        Front(left, 0, right, bottom);
        Front(left, top, right, Shopfront);
        AddDisplay(look);

        var shop = Prop.Named("Butcher's shop").Looks(look).Fixed(SurfaceMaterial.Stone);
        // A part of its own, so that the glass can go without a shadow while the building keeps
        // its own.
        shop.Part(
                "Pane",
                new Model()
                    .Add(Card(DisplaySize.X, DisplaySize.Y).At(Display.X, Display.Y), Palette.Frost.Glass(0.1f))
                    .Floating()
            )
            .Shadowless();
        return shop;

        void Front(float fromX, float fromY, float toX, float toY) =>
            look.Add(
                Block(toX - fromX, toY - fromY, DisplayDepth + 0.03f)
                    .At((fromX + toX) / 2, fromY, (DisplayDepth - 0.03f) / 2),
                tiles
            );
    }

    /// <summary>
    /// Striped, with a deep scalloped edge: from the street a cat sees little else of it. The stripes are not as red as
    /// the bricks, among which they would be lost.
    /// </summary>
    private static Model Awning(float width)
    {
        // An odd number makes the first and the last stripe teal, like the cheeks that close the
        // awning's ends.
        const int Stripes = 13;
        const float Reach = 1.05f;
        const float Slope = 26;
        const float Drop = 0.26f;
        var (sin, cos) = MathF.SinCos(Slope * Scalar.DegToRad);
        // The front edge of the slope, seen from where the cloth meets the wall: about 0.46 m down
        // and 0.94 m out. Hung at 2.9 m, the edge is at 2.44 m and the scallops end near 2.21 m,
        // just clear of the window's top at 2.1 m.
        var (each, edge) = (width / Stripes, new Vector3(0, -Reach * sin, -Reach * cos));
        var (model, half) = (new Model(), each / 2);
        // Cloth is too thin for its edges to be seen.
        Vector3[] sides = [Vector3.Left, Vector3.Right, Vector3.Forward, Vector3.Back];
        // The flat cloth keeps its top and bottom faces, and the scallops, which hang upright,
        // keep their front and back. The scallop's outline starts 1 cm above the edge, so that it
        // overlaps the cloth and leaves no slit.
        Vector3[] edges = [Vector3.Left, Vector3.Right, Vector3.Up, Vector3.Down];
        (float X, float Y)[] scallop =
        [
            (half, 0.01f),
            (-half, 0.01f),
            (-half, -Drop * 0.5f),
            (-half * 0.6f, -Drop * 0.9f),
            (half * 0.6f, -Drop * 0.9f),
            (half, -Drop * 0.5f),
        ];
        for (var i = 0; i < Stripes; i++)
        {
            // Stripes are centred on x = 0. For a width of 8.3 m one is about 0.64 m wide, and the
            // first has its middle at -3.83 and its outer side at -4.15, half the width.
            var (x, cloth) = ((i - (Stripes - 1) / 2f) * each, i % 2 == 0 ? Palette.Teal : Palette.Cream);
            // The cloth is moved out by half its reach before it is turned, so that it turns about
            // its edge at the wall. Turned first, it would tilt about its own middle and its front
            // would miss the scallops at edge.
            model
                .Add(Block(each, 0.016f, Reach).Without(sides).At(z: -Reach / 2).Turned(x: -Slope).At(x), cloth)
                .Add(Extrusion(scallop, 0.016f).Without(edges).At(edge + Vector3.Right * x), cloth);
        }
        // The cheeks are triangles under the slope, drawn in x and y and then turned to run out
        // from the wall, so they take their corners from edge as well. Paired gives the other end
        // its copy.
        return model
            .Add(
                Extrusion([(0, 0), (-edge.Z, edge.Y), (0, edge.Y)], 0.016f).Turned(y: 90).At(x: width / 2).Paired(),
                Palette.Teal
            )
            .Add(Rod(edge.WithX(-width / 2), edge.WithX(width / 2), 0.022f, sides: 6), Palette.China);
    }

    private static void AddDisplay(Model look)
    {
        var (width, height) = (DisplaySize.X, DisplaySize.Y);
        // The strips are cut from one picture, in which the window's width stands for the whole of
        // u. A strip's width must therefore be its share of u times the window's width, as 0.3
        // goes with 0.36 to 0.66, or the goods would look stretched beside the others. Heights
        // here count from the window's middle.
        var (goods, inside) = (Materials.CutOut(HangingMeats.Goods), new Model());
        inside
            .Add(Card(width, height).At(z: DisplayDepth - 0.01f), Patterns.Tiles(Palette.PowderBlue))
            .Add(
                Block(width, 0.09f, DisplayDepth).At(0, -height / 2, DisplayDepth / 2),
                Patterns.Plaster(Palette.China)
            )
            // Its frame, which covers the wall's edges, with a sill that the rain has bleached.
            .Add(Box(width + 0.2f, 0.11f, 0.14f).Row(2, y: height + 0.09f).At(0, -0.055f, -0.01f), Palette.OxBlood)
            .Add(Box(0.11f, height, 0.14f).At((width + 0.09f) / 2, -height / 2).Paired(), Palette.OxBlood)
            .Add(Box(0.06f, height, 0.06f).At(width / 6, -height / 2, -0.02f).Paired(), Palette.OxBlood)
            .Add(Box(width + 0.3f, 0.05f, 0.2f).At(0, -height / 2 - 0.13f, -0.05f), Palette.OxBlood.Lighter(0.2f))
            // Two rows of what hangs, the front one shorter, and parsley along the glass.
            .Add(Strip(width, 0, 1, HangingFrom, 1).At(0, height / 2 - 0.57f, DisplayDepth - 0.12f), goods)
            .Add(Strip(width * 0.3f, 0.36f, 0.66f, HangingFrom, 1).At(-1.08f, height / 2 - 0.57f, 0.13f), goods)
            .Add(Strip(width * 0.3f, 0.06f, 0.36f, HangingFrom, 1).At(1.1f, height / 2 - 0.57f, 0.13f), goods)
            .Add(Strip(width, 0, 1, 0, HangingFrom).At(0, -height / 2 + 0.15f, 0.04f), goods);
        // The turn follows from the place, so that the hams do not lie parallel: -75.6, -63.6 and
        // -51 degrees from left to right.
        foreach (var x in (float[])[-1.3f, -0.3f, 0.75f])
            inside.Add(Ham(), at: new(x, -height / 2 + 0.2f, 0.2f), turn: x * 12 - 60);
        // Moves the finished display from the window's own middle to its place in the wall.
        look.Add(inside, at: new(Display.X, Display.Y, 0));

        // A part of the picture at the window's scale.
        static Shape Strip(float width, float fromU, float toU, float fromV, float toV) =>
            Card(width, (toV - fromV) * DisplaySize.X * HangingMeats.Goods.Height / HangingMeats.Goods.Width)
                .Mapped(uv => new(Scalar.Lerp(fromU, toU, uv.X), Scalar.Lerp(fromV, toV, uv.Y)));
    }

    /// <summary>It lies with its cut end to the left, on the height of its axis.</summary>
    private static Model Ham() =>
        new Model()
            .Add(
                Lathe([(0.116f, 0), (0.128f, 0.05f), (0.11f, 0.15f), (0.045f, 0.25f), (0, 0.26f)], sides: 16)
                    .Turned(z: -90),
                at => Colour.Lerp(Palette.Brick.Darker(0.1f), Palette.Mustard, at.X * 2)
            )
            .Add(Cut(0.116f, 0), Palette.Cream)
            .Add(Cut(0.1f, 0.002f), Palette.Pink.Darker(0.08f))
            .Add(Cut(0.022f, 0.004f).At(0, 0.03f), Palette.China)
            .Floating();

    /// <summary>
    /// Turned to face -x, the cut end of the ham, and pushed out by proud. Ham stacks three of
    /// these 2 mm apart, the smaller before the larger; in one plane they would flicker through
    /// each other.
    /// </summary>
    private static Shape Cut(float radius, float proud) => Disc(radius, sides: 16).Turned(z: 90).At(x: -proud);
}
