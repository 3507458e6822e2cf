using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Books, whose number picks their size and colour.</summary>
public static class Books
{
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
                .Add(Bands(number).At(spine), Palette.Butter);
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
            .Add(Bands(number), Palette.Butter)
            .Add(Card(0.09f, 0.05f).Turned(y: -90).At(thickness / 2 + 0.0005f, height * 0.65f).Paired(), Palette.Butter)
            .Solid(Block(thickness, height, 0.17f));
    }

    private static Shape Bands(int number) =>
        Card(ThicknessOf(number) - 0.012f, 0.008f + number % 2 * 0.012f)
            .At(0, HeightOf(number) / 2, -0.0856f)
            .Row(2, y: HeightOf(number) * 0.6f);

    private static float ThicknessOf(int number) => 0.04f + number * 7 % 4 * 0.008f;

    private static float HeightOf(int number) => 0.22f + number * 5 % 7 * 0.011f;

    private static Colour ColourOf(int number) =>
        Palette.Brights[number * 3 % Palette.Brights.Count].Darker(number % 3 * 0.08f);
}
