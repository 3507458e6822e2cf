using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// The wide mirror of the gym. It shows the hall as it is painted here, which costs far less than drawing it twice.
/// </summary>
public static class GymMirrors
{
    private const float Width = 2.4f;
    private const float Height = 1.5f;

    /// <summary>Units of the page to a metre of the far wall, which is 8 m wide and 3.6 high.</summary>
    private const float Metre = 12.5f;

    /// <summary>Where the far wall's floor is on the page. The ring's is half a page below.</summary>
    private const float Floor = 45;

    /// <summary>Hung by its middle.</summary>
    public static Prop MirrorWall() =>
        Prop.Named("Mirror")
            .Looks(
                new Model()
                    .Add(Box(Width + 0.1f, Height + 0.1f, 0.03f).Centred(), Palette.Slate)
                    .Add(Card(Width, Height).At(z: -0.017f), Glass)
                    .Add(Box(0.09f, 0.05f, 0.02f).At(Width * 0.3f, Height / 2 - 0.02f, -0.02f).Paired(), Palette.Steel)
                    .Add(Box(0.09f, 0.05f, 0.02f).At(Width * 0.3f, -Height / 2 - 0.03f, -0.02f).Paired(), Palette.Steel)
                    .Floating()
            )
            .Fixed();

    internal static Material Glass =>
        Materials.Get(
            nameof(GymMirrors),
            () =>
            {
                var glass = new Material(Shader.Load(typeof(GymMirrors), "MirrorWall.glsl"))
                {
                    Texture = Sketch.Paint(nameof(GymMirrors), 1024, 1024, Draw),
                };
                glass.SetVector("_Size", new Vector4(Width, Height, 0, 0));
                return glass;
            }
        );

    private static void Draw(Sketch page)
    {
        DrawFarWall(page);
        page.Box(0, 50, 100, 50, Palette.Navy.WithAlpha(0.01f)).At(17.5f, 50 + Floor, DrawRing);
    }

    private static void DrawFarWall(Sketch page)
    {
        var brick = Palette.Cream.Darker(0.1f);
        page.Box(0, 0, 100, 50, brick);
        for (var row = 0; row < 16; row++)
        for (var column = -1; column < 22; column++)
            page.Box(
                column * 4.8f + row % 2 * 2.4f,
                row * 2,
                4.6f,
                1.8f,
                brick.Darker(page.Random.Value * 0.13f),
                round: 0.2f
            );
        page.Box(0, Floor - 1.1f * Metre, 100, 1.1f * Metre, Palette.Teal);
        for (var x = 0f; x < 100; x += 1.5f)
            page.Box(x, Floor - 1.1f * Metre, 0.2f, 1.1f * Metre, Palette.Teal.Darker(0.25f));
        page.Box(0, Floor - 1.1f * Metre - 0.6f, 100, 1.2f, Palette.Tomato)
            .Box(0, Floor - 1.6f, 100, 6, Palette.Tomato)
            .Box(0, 0, 100, 1, Palette.Tomato);

        // The window, the poster and the punching targets.
        page.Box(53, 9, 24, 18, Palette.Tomato, round: 0.6f)
            .Box(54.2f, 10.2f, 21.6f, 15.6f, Palette.SkyBlue.Lighter())
            .Box(54.2f, 20, 21.6f, 5.8f, Palette.SpringGreen)
            .Circle(59, 18, 3, Palette.Leaf)
            .Circle(66, 18.5f, 2.6f, Palette.Pink)
            .Circle(72, 18, 3, Palette.Leaf)
            .Box(64.6f, 10, 0.9f, 16, Palette.Tomato)
            .Box(54, 17.4f, 22, 0.9f, Palette.Tomato);
        page.Box(32, 14, 9, 13, Palette.China)
            .Box(33, 15, 7, 11, Palette.Cobalt)
            .Circle(36.5f, 20, 2.2f, Palette.Mustard);
        page.Box(30, 31, 13, 12.5f, Palette.Plum, round: 1);
        for (var target = 0; target < 5; target++)
            page.Circle(32.4f + target * 2.1f, 34 + target % 2 * 3.4f, 0.9f, Palette.Mustard);
        page.Box(58, 42.4f, 16, 2.4f, Palette.Cobalt, round: 0.6f).Box(58.6f, 33, 1, 10, Palette.Steel);
    }

    /// <summary>Its near side, from the floor up.</summary>
    private static void DrawRing(Sketch page)
    {
        const float Width = 3.4f * Metre;
        const float Canvas = 0.5f * Metre;
        page.Box(0, -Canvas, Width, Canvas + 2, Palette.Navy).Box(0, -Canvas, Width, 0.8f, Palette.Frost);
        for (var star = 0; star < 5; star++)
            page.Path(
                $"M{4.5f + star * 8.4f} -5 l0.7 1.5 1.6 0.2 -1.2 1.1 0.3 1.6 -1.4 -0.8 -1.4 0.8 0.3 -1.6 -1.2 -1.1 1.6 -0.2 Z",
                Palette.Lemon
            );
        foreach (var (height, rope) in new[] { (4f, Palette.Tomato), (8f, Palette.China), (12f, Palette.Cobalt) })
            page.Box(0, -Canvas - height, Width, 0.7f, rope);
        page.Box(-1, -Canvas - 14, 2.4f, Canvas + 14, Palette.Tomato, round: 0.8f)
            .Box(Width - 1.4f, -Canvas - 14, 2.4f, Canvas + 14, Palette.China, round: 0.8f);
    }
}
