using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Books, whose number picks their size and colour.</summary>
public static class Books
{
    /// <summary>One to each of the colours that they are bound in.</summary>
    private static readonly string[] Titles =
    [
        "Of Mice",
        "Deep Fish",
        "Gold Fur",
        "The Sea",
        "Nine Lives",
        "Catnip",
        "Warm Laps",
        "Night Owl",
    ];

    /// <summary>What all spines are printed on.</summary>
    public static Material Binding => Materials.Textured(Spines);

    /// <summary>The spines of all of them, side by side.</summary>
    private static ImageTexture Spines => Sketch.Paint(nameof(Spines), 1024, 576, DrawSpines);

    /// <summary>Lies flat, spine to the front: for stacks.</summary>
    public static Prop Lying(int number = 0) =>
        Loose(
            new Model().Add(
                Bound(number),
                Matrix4x4.CreateTranslation(0, -HeightOf(number) / 2, 0) * Matrix4x4.CreateRotationZ(MathF.PI / 2)
            )
        );

    /// <summary>Stands with its spine to the front: for rows.</summary>
    public static Prop Standing(int number = 0) =>
        // By its cover: it is thinner than a paw, whose toes would come out of the other side.
        Loose(Bound(number), grip: new(ThicknessOf(number) / 2 + 0.015f, HeightOf(number) - 0.13f, -0.055f));

    /// <summary>
    /// A row that fills a shelf, and from which any can be taken or swiped. In the shade of their shelf they need no
    /// shadow.
    /// </summary>
    public static Prop[] Shelved(Ledge shelf, int count = 14, int firstNumber = 0) =>
        shelf.Row(count, number => Standing(firstNumber + number).Shadowless(), gap: 0.004f);

    /// <summary>A fixed run of them, which fills a shelf for next to nothing.</summary>
    public static Prop Run(float width = 0.6f, int firstNumber = 0)
    {
        var (model, left) = (new Model(), -width / 2);
        for (var number = firstNumber; left + ThicknessOf(number) <= width / 2; left += ThicknessOf(number++))
        {
            var (thickness, height) = (ThicknessOf(number), HeightOf(number));
            var spine = new Vector3(left + thickness / 2, 0, number % 3 * 0.006f);
            model
                .Add(Box(thickness, height, 0.17f, round: 0.008f).At(spine), ColourOf(number))
                .Add(Spine(number).At(spine), Shaded(number, Spines));
        }
        return Prop.Named("Books").Looks(model.Solid(Block(width, 0.22f, 0.17f))).Fixed(kind: InteractionObject.Book);
    }

    private static Prop Loose(Model model, Vector3? grip = null) =>
        Prop.Named("Book").Looks(model).Body(mass: 0.7f, InteractionObject.Book).Grabbable(grip);

    private static Model Bound(int number)
    {
        var (thickness, height, cover) = (ThicknessOf(number), HeightOf(number), ColourOf(number));
        return new Model()
            .Add(Block(0.005f, height, 0.162f).At(thickness / 2 - 0.0025f, 0, 0.004f).Paired(), cover)
            .Add(Box(thickness, height, 0.016f, round: 0.006f).At(z: -0.077f), cover)
            .Add(Block(thickness - 0.01f, height - 0.012f, 0.155f).At(y: 0.006f), Palette.Cream)
            .Add(Spine(number), Shaded(number, Spines))
            .Add(
                Card(0.1f, 0.032f)
                    .Mapped(uv => PlateAt(number, uv))
                    .Turned(y: -90)
                    .At(thickness / 2 + 0.0005f, height * 0.68f)
                    .Copied(Matrix4x4.Identity, Matrix4x4.CreateRotationY(MathF.PI)),
                Shaded(number, Spines)
            )
            .Solid(Block(thickness, height, 0.17f));
    }

    private static Shape Spine(int number) =>
        Card(ThicknessOf(number) - 0.011f, HeightOf(number) - 0.012f)
            .Mapped(uv => new((ClothOf(number) + uv.X) / Titles.Length, uv.Y))
            .At(0, HeightOf(number) / 2, -0.0856f);

    /// <summary>The plate with its title, which is written down the spine.</summary>
    private static Vector2 PlateAt(int number, Vector2 uv) =>
        new((ClothOf(number) + float.Lerp(0.12f, 0.88f, uv.Y)) / Titles.Length, float.Lerp(0.712f, 0.274f, uv.X));

    private static float ThicknessOf(int number) => 0.04f + number * 7 % 4 * 0.008f;

    private static float HeightOf(int number) => 0.22f + number * 5 % 7 * 0.011f;

    private static int ClothOf(int number) => number * 3 % Titles.Length;

    private static Colour ColourOf(int number) => Shaded(number, Palette.Brights[ClothOf(number)]).Colour;

    private static Finish Shaded(int number, Finish finish) => finish.Darker(number % 3 * 0.08f);

    private static void DrawSpines(Sketch page)
    {
        var wide = Sketch.Width / Titles.Length;
        var gold = Palette.Butter;
        for (var i = 0; i < Titles.Length; i++)
        {
            var (left, cloth) = (i * wide, Palette.Brights[i]);
            var (middle, plate) = (left + wide / 2, i % 2 == 0 ? cloth.Darker(0.45f) : gold);
            page.Box(left, 0, wide, page.Height, cloth);

            // Threads, and where fingers have pulled it out by its head.
            for (var y = 0f; y < page.Height; y += 0.5f)
                page.Line(left, y, left + wide, y, cloth.Darker(0.5f).WithAlpha(0.12f), 0.16f);
            page.Box(left, 0, wide, 2, cloth.Lighter(0.35f).WithAlpha(0.5f));

            foreach (var y in (ReadOnlySpan<float>)[5, 12.6f, page.Height - 12.6f, page.Height - 5])
                page.Box(left, y - 0.3f, wide, 1.5f, cloth.Darker(0.4f)).Box(left, y - 0.7f, wide, 0.9f, gold);
            page.Box(left + 1.4f, 16, wide - 2.8f, 25, plate, round: 0.8f)
                .Box(left + 2, 16.6f, wide - 4, 23.8f, plate == gold ? cloth : gold, round: 0.5f, outline: 0.25f)
                .At(
                    middle,
                    28.5f,
                    title => title.Text(Titles[i], 0, 0, 6, plate == gold ? cloth.Darker(0.5f) : gold, 21),
                    turn: 90
                );
            if (i % 3 == 0)
                page.Paw(middle, 8.8f, 1.9f, gold).Paw(middle, page.Height - 8.8f, 1.9f, gold);
            else if (i % 3 == 1)
                page.Heart(middle, 8.8f, 1.7f, gold).Heart(middle, page.Height - 8.8f, 1.7f, gold);
            else
                page.Fish(middle, 8.8f, 2.6f, gold).Fish(middle, page.Height - 8.8f, 2.6f, gold);
        }
    }
}
