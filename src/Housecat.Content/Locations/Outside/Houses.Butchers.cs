using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Locations.ButcherShop;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.Outside;

/// <summary>The butcher's shop, whose window is a shallow room behind glass.</summary>
internal static partial class Houses
{
    /// <summary>The window's middle and size, and how far it goes in.</summary>
    private static readonly Vector2 Display = new(-2, 1.4f);
    private static readonly Vector2 DisplaySize = new(3.4f, 1.4f);
    private const float DisplayDepth = 0.4f;

    /// <summary>The share of the goods' picture up to which there is parsley; above it is what hangs.</summary>
    private const float HangingFrom = 0.17f;

    public static Prop Butchers()
    {
        const float Width = 8.4f,
            Depth = 5,
            Eaves = 5.4f,
            Shopfront = 2.5f;
        var (bricks, tiles, cloth) = (
            Patterns.Bricks(Palette.Brick),
            Patterns.Tiles(Palette.WhiteTile),
            Patterns.Stripes(Palette.China, Palette.Tomato, spacing: 1.2f)
        );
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
            .Add(Block(Width, 0.02f, 1).At(z: -0.5f).Turned(x: -22).At(y: 2.88f), cloth)
            .Add(Block(Width, 0.16f, 0.02f).At(0, 2.37f, -0.93f), cloth);
        foreach (var x in (float[])[-2.6f, 0, 2.6f])
            look.Add(Facades.Window(Palette.OxBlood, height: 0.95f), at: new(x, 4.05f, 0));

        // The tiled front, round the window.
        var (left, right) = (Display.X - DisplaySize.X / 2, Display.X + DisplaySize.X / 2);
        var (bottom, top) = (Display.Y - DisplaySize.Y / 2, Display.Y + DisplaySize.Y / 2);
        Front(-Width / 2, 0, left, Shopfront);
        Front(right, 0, Width / 2, Shopfront);
        Front(left, 0, right, bottom);
        Front(left, top, right, Shopfront);
        AddDisplay(look);

        var shop = Prop.Named("Butcher's shop").Looks(look).Fixed(SurfaceMaterial.Stone);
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

    private static void AddDisplay(Model look)
    {
        var (width, height) = (DisplaySize.X, DisplaySize.Y);
        var (goods, inside) = (Materials.CutOut(Goods), new Model());
        inside
            .Add(Card(width, height).At(z: DisplayDepth - 0.01f), Patterns.Tiles(Palette.PowderBlue))
            .Add(
                Block(width, 0.09f, DisplayDepth).At(0, -height / 2, DisplayDepth / 2),
                Patterns.Plaster(Palette.China)
            )
            // Its frame, with a sill that the rain has bleached.
            .Add(Box(width + 0.2f, 0.1f, 0.14f).Row(2, y: height + 0.1f).At(0, -0.05f, -0.01f), Palette.OxBlood)
            .Add(Box(0.1f, height, 0.14f).At((width + 0.1f) / 2, -height / 2).Paired(), Palette.OxBlood)
            .Add(Box(0.06f, height, 0.06f).At(width / 6, -height / 2, -0.02f).Paired(), Palette.OxBlood)
            .Add(Box(width + 0.3f, 0.05f, 0.2f).At(0, -height / 2 - 0.13f, -0.05f), Palette.OxBlood.Lighter(0.2f))
            // Two rows of what hangs, the front one shorter, and parsley along the glass.
            .Add(Strip(width, 0, 1, HangingFrom, 1).At(0, height / 2 - 0.57f, DisplayDepth - 0.12f), goods)
            .Add(Strip(width * 0.3f, 0.36f, 0.66f, HangingFrom, 1).At(-1.08f, height / 2 - 0.57f, 0.13f), goods)
            .Add(Strip(width * 0.3f, 0.06f, 0.36f, HangingFrom, 1).At(1.1f, height / 2 - 0.57f, 0.13f), goods)
            .Add(Strip(width, 0, 1, 0, HangingFrom).At(0, -height / 2 + 0.15f, 0.04f), goods);
        foreach (var x in (float[])[-1.3f, -0.3f, 0.75f])
            inside.Add(Ham(), at: new(x, -height / 2 + 0.2f, 0.2f), turn: x * 12 - 60);
        look.Add(inside, at: new(Display.X, Display.Y, 0));

        // A part of the picture at the window's scale.
        static Shape Strip(float width, float fromU, float toU, float fromV, float toV) =>
            Card(width, (toV - fromV) * DisplaySize.X * Goods.Height / Goods.Width)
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

    private static Shape Cut(float radius, float proud) => Disc(radius, sides: 16).Turned(z: 90).At(x: -proud);

    /// <summary>What hangs in the window, and under it the parsley that is laid along the glass.</summary>
    private static ImageTexture Goods =>
        Sketch.Paint(
            nameof(Goods),
            1024,
            422,
            page =>
            {
                const float Rail = 2.2f;
                var (cured, smoked, fresh) = (
                    Palette.OxBlood.Lighter(0.1f),
                    Palette.Brick,
                    Palette.Coral.Darker(0.06f)
                );
                for (var y = 0f; y < 1; y += 0.5f)
                    page.Line(0, Rail + y, 100, Rail + y, y == 0 ? Palette.Steel : Palette.Slate, 0.7f);
                foreach (var x in (float[])[7, 39, 71])
                    Links(x, 5.2f, 21, fresh);
                foreach (var x in (float[])[18.5f, 50.5f, 94])
                    Joint(x, smoked);
                foreach (var x in (float[])[26, 29.6f, 58.5f, 62, 83.5f, 87])
                    Salami(x, 13 + x % 3 * 3, cured);

                for (var i = 0; i < 260; i++)
                {
                    var (x, y) = (page.Random.Value * 100, 36.6f + i / 260f * 5);
                    var green = Colour.Lerp(Palette.Forest, Palette.Leaf.Lighter(0.1f), page.Random.Value * i / 260);
                    page.At(
                        x,
                        y,
                        leaf =>
                            leaf.Around(0, 0, 5, lobe => lobe.Circle(0, -0.75f, 0.62f, green))
                                .Circle(0, 0, 0.3f, green.Darker()),
                        turn: page.Random.Value * 90
                    );
                }

                void Hook(float x) =>
                    page.Path(
                        FormattableString.Invariant(
                            $"M{x - 0.8f} {Rail} Q{x} {Rail - 1.6f} {x + 0.8f} {Rail} T{x} {Rail + 3}"
                        ),
                        Palette.Silver,
                        0.4f
                    );

                // A string of sausages, slung between two hooks.
                void Links(float x, float reach, float drop, Colour skin)
                {
                    const float Length = 5.6f;
                    Hook(x - reach);
                    Hook(x + reach);
                    var (left, previous) = (Length / 2, new Vector2(-reach, Rail + 2.5f));
                    for (var t = -1f; t <= 1; t += 0.01f)
                    {
                        var point = new Vector2(reach * t, Rail + 2.5f + drop * (1 - t * t * t * t));
                        var step = point - previous;
                        (left, previous) = (left - step.Length(), point);
                        if (left > 0)
                            continue;
                        left = Length;
                        page.At(
                            x + point.X,
                            point.Y,
                            link => Link(link, 1.55f, 2.9f, skin),
                            MathF.Atan2(-step.X, step.Y) * Scalar.RadToDeg
                        );
                    }
                }

                void Salami(float x, float length, Colour skin)
                {
                    Hook(x);
                    page.At(x, Rail + 3 + length / 2, link => Link(link, 1.5f, length / 2, skin));
                    for (var y = 1.5f; y < length; y += 2)
                        page.Line(
                            x - 1.4f,
                            Rail + 3 + y,
                            x + 1.4f,
                            Rail + 3.5f + y,
                            Palette.Cream.WithAlpha(0.7f),
                            0.22f
                        );
                }

                void Joint(float x, Colour rind)
                {
                    const string Shape =
                        "M0 0 C2.2 1 5 6 5.2 12 C5.4 18 3 21 0 21 C-3 21 -5.4 18 -5.2 12 C-5 6 -2.2 1 0 0 Z";
                    Hook(x);
                    page.At(
                        x,
                        Rail + 2,
                        joint =>
                        {
                            joint
                                .Path(Shape, rind.Darker(0.28f))
                                .At(-0.5f, -0.1f, body => body.Path(Shape, rind), scale: 0.93f)
                                .At(-1, 1, body => body.Path(Shape, rind.Lighter(0.14f)), scale: 0.7f)
                                .Oval(-2.2f, 8, 0.8f, 2.8f, Colour.White.WithAlpha(0.35f));
                            for (var i = -2; i <= 2; i++)
                                joint.Path(
                                    FormattableString.Invariant($"M0 0.5 Q{i * 2.6f} 10 {i * 1.2f} 20.6"),
                                    Palette.Cream.WithAlpha(0.8f),
                                    0.24f
                                );
                            for (var y = 6; y < 20; y += 4)
                                joint.Path($"M-4.6 {y} Q0 {y + 2} 4.6 {y}", Palette.Cream.WithAlpha(0.8f), 0.24f);
                        }
                    );
                }

                static void Link(Sketch link, float wide, float half, Colour skin) =>
                    link.Oval(0, 0, wide, half, skin.Darker(0.3f))
                        .Oval(-wide * 0.12f, -half * 0.04f, wide * 0.84f, half * 0.93f, skin)
                        .Oval(-wide * 0.25f, -half * 0.1f, wide * 0.5f, half * 0.72f, skin.Lighter(0.13f))
                        .Oval(-wide * 0.42f, -half * 0.25f, wide * 0.14f, half * 0.34f, Colour.White.WithAlpha(0.5f));
            }
        );
}
