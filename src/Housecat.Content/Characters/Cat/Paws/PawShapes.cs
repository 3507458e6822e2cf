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

    public static Shape[] Pads(int sides = 12) =>
        [
            Shapes.Blob(0.022f, 0.011f, 0.02f, sides: sides).At(0, -0.0165f, 0.027f),
            Shapes.Blob(0.016f, 0.01f, 0.015f, sides: sides * 5 / 6).At(0.0085f, -0.016f, 0.02f).Paired(),
        ];

    public static Shape ToePad(int toe, int sides = 10) =>
        OnToe(toe, Shapes.Blob(0.0115f, 0.008f, 0.015f, sides: sides).Turned(x: -22).At(0, -0.0115f, 0.0125f));

    public static Shape OnToe(int toe, Shape shape) =>
        shape.Turned(y: Foreleg.Across(toe) * ToeSplay).At(Foreleg.Knuckle(toe));

    /// <summary>How deep a point lies in a cleft between two toes, 0 to 1.</summary>
    public static float CreaseAt(Vector3 point)
    {
        var fromCleft = MathF.Min(MathF.Abs(point.X), MathF.Abs(MathF.Abs(point.X) - OuterCleft));
        return Scalar.InverseLerp(0.005f, 0.001f, fromCleft) * Scalar.InverseLerp(0.034f, 0.044f, point.Z);
    }
}
