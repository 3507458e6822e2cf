using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Toolkit.Grass;

namespace Housecat.Content.Kit;

/// <summary>Grass that can be mown. It grows on whatever ground is modelled under it.</summary>
public static class Lawns
{
    /// <summary>Metres between the points at which its height is kept.</summary>
    private const float Cell = 0.2f;
    private const int BladesInATuft = 4;

    private static readonly Shader GrassShader = Shader.Load(typeof(Lawns), "Grass.glsl");

    /// <summary>A level patch that reaches east and north from its origin. A mower cuts the first one in the scene.</summary>
    /// <param name="growsAt">Leaves paths and beds bare, by x and z.</param>
    public static Prop Patch(
        float width,
        float depth,
        float height = 0.16f,
        int tuftsToASquareMetre = 60,
        Func<Vector2, bool>? growsAt = null
    )
    {
        var density = (int)(width * depth * tuftsToASquareMetre / InstancerRendererFeature.THREAD_COUNT);
        return Prop.Named("Lawn")
            .With(
                new MeshInstancer
                {
                    _surface = Ground(new Vector2(width, depth), growsAt),
                    _instances =
                    [
                        new(
                            Tuft(height),
                            [Materials.Get(nameof(GrassShader), () => new Material(GrassShader))],
                            density
                        ),
                    ],
                }
            );
    }

    private static Mesh Ground(Vector2 size, Func<Vector2, bool>? growsAt)
    {
        var builder = new MeshBuilder();
        var (columns, rows) = ((int)MathF.Ceiling(size.X / Cell), (int)MathF.Ceiling(size.Y / Cell));
        for (var row = 0; row <= rows; row++)
        for (var column = 0; column <= columns; column++)
        {
            var point = size * new Vector2(column, row) / new Vector2(columns, rows);
            var corner = builder.AddVertex(
                point.ToXZ(0),
                Vector3.Up,
                growsAt?.Invoke(point) == false ? Colour.Black : Colour.White
            );
            if (row > 0 && column > 0)
                builder.AddQuad(corner - columns - 2, corner - 1, corner, corner - columns - 1);
        }
        return builder.ToMesh("Lawn");
    }

    /// <summary>Its normals point up, so that it is lit like the ground and doesn't glitter.</summary>
    private static Mesh Tuft(float height)
    {
        var builder = new MeshBuilder();
        for (var blade = 0; blade < BladesInATuft; blade++)
        {
            var turn = Quaternion.Euler(0, blade * 97, 0);
            var left = builder.AddVertex(turn * new Vector3(-0.012f, 0, 0.025f), Vector3.Up, Palette.Leaf.Darker());
            var right = builder.AddVertex(turn * new Vector3(0.012f, 0, 0.025f), Vector3.Up, Palette.Leaf.Darker());
            var tip = builder.AddVertex(
                turn * new Vector3(0, height * (1 - blade * 0.12f), 0.07f),
                Vector3.Up,
                Colour.Lerp(Palette.Leaf, Palette.SpringGreen, 0.5f)
            );
            builder.AddTriangle(left, tip, right);
            builder.AddTriangle(right, tip, left);
        }
        return builder.ToMesh("Tuft");
    }
}
