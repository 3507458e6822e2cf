using Housecat.Engine.Graphics.Meshes;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>
/// What the sky is drawn on. The picture of the clouds lies on its wall, so their place in it needn't be worked out for
/// each pixel.
/// </summary>
internal static class SkyDrum
{
    private const int Sides = 48;

    public static Mesh Make()
    {
        var builder = new MeshBuilder();
        for (var side = 0; side <= Sides; side++)
        {
            var turn = (float)side / Sides;
            var (x, z) = float.SinCosPi(turn * 2);
            // The picture's first and last rows are bare, and go on over the floor and the lid.
            var corner = builder.AddVertex(-Vector3.UnitY, Vector3.UnitY, new(turn, 0.002f));
            foreach (var height in (ReadOnlySpan<float>)[0.002f, 0.998f])
                builder.AddVertex(new(x, height * MathF.PI / 2, z), Vector3.UnitY, new(turn, height));
            builder.AddVertex(Vector3.UnitY * 2, Vector3.UnitY, new(turn, 0.998f));
            for (var i = corner; side > 0 && i < corner + 3; i++)
                builder.AddQuad(i - 4, i - 3, i + 1, i);
        }
        return builder.ToMesh("Sky");
    }
}
