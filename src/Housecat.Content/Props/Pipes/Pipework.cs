using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Pipes that run along a wall.</summary>
public static class Pipework
{
    /// <summary>Runs along a wall by its middle.</summary>
    public static Prop WallPipes(float length = 4) =>
        Prop.Named("Pipes")
            .Looks(
                new Model()
                    .Add(Rod(new(-length / 2, 0, 0), new(length / 2, 0, 0), 0.04f, sides: 8), Palette.Copper)
                    .Add(Rod(new(-length / 2, -0.12f, 0), new(length / 2, -0.12f, 0), 0.025f, sides: 8), Palette.Teal)
                    .Add(Block(0.04f, 0.24f, 0.1f).At(y: -0.17f).Row((int)(length / 1.2f) + 1, x: 1.1f), Palette.Slate)
                    .Glossy()
                    .Floating()
            )
            .Fixed();
}
