using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>Cuts a mesh into the pieces that it breaks into.</summary>
internal sealed class Fragments
{
    private readonly MeshSlicer _slicer = new();
    private readonly MeshBuilder _builder = new();

    /// <summary>Each piece's mesh is centred on its own origin, and keeps the whole's sub-meshes.</summary>
    /// <param name="isSliced">Parallel cuts, as by a knife, instead of cracks at all angles.</param>
    public static (Mesh Mesh, Vector3 Centre)[] Of(Mesh whole, int count, Colour inside, bool isSliced) =>
        Shared<(Mesh, Vector3)[]>.Get(
            (whole, count, inside, isSliced),
            () => new Fragments().Cut(whole, count, inside, isSliced ? LongestAxis(whole) : null)
        );

    private (Mesh, Vector3)[] Cut(Mesh whole, int count, Colour inside, Vector3? grain) =>
        [.. Split(whole, count, inside, grain, new SeededRandom(count)).Select(Centred)];

    private IEnumerable<Mesh> Split(Mesh mesh, int count, Colour inside, Vector3? grain, SeededRandom random)
    {
        if (count == 1)
            return [mesh];

        var (axis, fewer) = (grain ?? LongestAxis(mesh), count / 2);
        var through = mesh.Bounds.Centre + axis * mesh.Bounds.Size * ((float)fewer / count - 0.503f);
        var plane = Plane.Through(
            through,
            grain ?? (axis + random.OnUnitSphere * mesh.Bounds.Size.Normalized * 0.9f).Normalized
        );
        return _slicer.Half(mesh, plane, inside) is { } first && _slicer.Half(mesh, plane.Flipped, inside) is { } second
            ? [.. Split(first, fewer, inside, grain, random), .. Split(second, count - fewer, inside, grain, random)]
            : [mesh];
    }

    private (Mesh, Vector3) Centred(Mesh piece)
    {
        _builder.Clear();
        _builder.AppendSubMeshes([piece], piece.SubMeshes.Length, -piece.Bounds.Centre);
        return (_builder.ToMesh("Piece"), piece.Bounds.Centre);
    }

    private static Vector3 LongestAxis(Mesh mesh)
    {
        var size = mesh.Bounds.Size;
        return size.X >= size.MaxComponent ? Vector3.Right
            : size.Y >= size.Z ? Vector3.Up
            : Vector3.Forward;
    }
}
