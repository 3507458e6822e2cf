using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;

namespace Housecat.Content.Characters.Cat.Paws;

/// <summary>What every cat's paw is made of. It lies along +Z, pads down, with its wrist at the origin.</summary>
internal static class PawShapes
{
    private const float ToeSplay = 15;
    private const float OuterCleft = 0.0155f;

    public static Colour PadPink { get; } = Colour.Hex(0xFF8FA6);

    public static Shape Hand(int sides = 18) =>
        Shapes.Blob(0.064f, 0.04f, 0.062f, squareness: 0.1f, sides: sides).At(z: 0.024f);

    public static Shape Toe(int toe, int sides = 12) =>
        OnToe(toe, Shapes.Blob(0.02f, 0.028f, 0.032f, sides: sides).At(y: -0.001f, z: 0.007f));

    /// <summary>The one in the middle: rounded towards the toes, with three lobes behind.</summary>
    public static Shape Pad() => Shared<Shape>.Get(nameof(Pad), GrowPad);

    public static Shape ToePad(int toe, int sides = 10) =>
        OnToe(toe, Shapes.Blob(0.0115f, 0.008f, 0.015f, sides: sides).Turned(x: -22).At(0, -0.0115f, 0.0125f));

    public static Shape OnToe(int toe, Shape shape) =>
        shape.Turned(y: Foreleg.Across(toe) * ToeSplay).At(Foreleg.Knuckle(toe));

    private static Shape GrowPad()
    {
        return Shapes
            .Grown(
                triangles: 260,
                cell: 0.0016f,
                blend: 0.0035f,
                [
                    new(new(-0.001f, 0, 0.0285f), new(0.001f, 0, 0.0285f), 0.0088f, 0.0088f),
                    Lobe(-0.0095f, 0.0195f),
                    Lobe(0, 0.0175f),
                    Lobe(0.0095f, 0.0195f),
                ]
            )
            .Scaled(1, 0.6f, 1)
            .At(y: -0.0185f);

        static Bar Lobe(float x, float z) => new(new(x * 0.5f, 0, z + 0.005f), new(x, 0, z), 0.007f, 0.0058f);
    }

    /// <summary>How deep a point lies in a cleft between two toes, 0 to 1.</summary>
    public static float CreaseAt(Vector3 point)
    {
        var fromCleft = MathF.Min(MathF.Abs(point.X), MathF.Abs(MathF.Abs(point.X) - OuterCleft));
        return Scalar.InverseLerp(0.0035f, 0.0008f, fromCleft) * Scalar.InverseLerp(0.034f, 0.044f, point.Z);
    }
}
