using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>Cuts a mesh into the pieces that it breaks into.</summary>
internal sealed class Fragments
{
    /// <summary>Metres. Of what a cut leaves hanging in the air, less than that is lost.</summary>
    private const float Crumb = 0.015f;

    /// <summary>Kept for the next thing, as a scene has dozens that break.</summary>
    [ThreadStatic]
    private static Fragments? _kept;

    private readonly MeshSlicer _slicer = new();
    private readonly MeshBuilder _builder = new();

    /// <summary>Each piece's mesh is centred on its own origin, and keeps the whole's sub-meshes.</summary>
    /// <param name="isSliced">Parallel cuts, as by a knife, instead of cracks at all angles.</param>
    /// <param name="wall">Metres of it round what is hollow, though modelled as a solid.</param>
    /// <param name="layers">The colour inside by its place, if it isn't the same throughout.</param>
    /// <param name="seam">
    /// Metres from its outermost to the inside of its card: a box comes apart along its edges, into sides that lie flat.
    /// </param>
    public static (Mesh Mesh, Vector3 Centre)[] Of(
        Mesh whole,
        int count,
        Colour inside,
        bool isSliced,
        float wall = 0,
        Func<Vector3, Colour>? layers = null,
        float seam = 0
    ) =>
        Shared<(Mesh, Vector3)[]>.Get(
            (whole, count, inside, isSliced, wall, layers, seam),
            () =>
                (_kept ??= new Fragments()).Cut(
                    wall == 0 ? whole : Walls.Hollow(whole, wall, inside),
                    count,
                    inside,
                    isSliced ? LongestAxis(whole) : null,
                    layers,
                    seam
                )
        );

    /// <summary>Each layer is a shape of its own, so no triangle of a cut face reaches from one into another.</summary>
    private (Mesh, Vector3)[] Cut(
        Mesh whole,
        int count,
        Colour inside,
        Vector3? grain,
        Func<Vector3, Colour>? layers,
        float seam
    )
    {
        var random = new SeededRandom(count);
        var parts = seam == 0 ? Split(whole, count, Paint, grain, random) : Unfold(whole, count, seam, Paint, random);
        return [.. parts.SelectMany(Together).Select(Centred)];

        void Paint(ref Vertex corner, Vector3 middle) => corner.Colour = layers?.Invoke(middle) ?? inside;
    }

    /// <summary>Four walls and a bottom. The top is what is left, with whatever stands on it.</summary>
    private List<Mesh> Unfold(Mesh box, int count, float seam, CutPaint inside, SeededRandom random)
    {
        Vector3[] sides = [Vector3.Right, Vector3.Left, Vector3.Forward, Vector3.Back, Vector3.Down];
        var (centre, reach) = (box.Bounds.Centre, box.Bounds.Size / 2 - new Vector3(seam));
        List<Mesh> parts = [];
        foreach (var side in sides)
        {
            var plane = Plane.Through(centre + side * reach, side);
            if (
                _slicer.Half(box, plane.Flipped, inside) is not { } wall
                || _slicer.Half(box, plane, inside) is not { } rest
            )
                continue;
            // The first ones are torn as well.
            parts.AddRange(Split(wall, parts.Count < (count - sides.Length - 1) * 2 ? 2 : 1, inside, null, random));
            box = rest;
        }
        return [.. parts, box];
    }

    private IEnumerable<Mesh> Split(Mesh mesh, int count, CutPaint inside, Vector3? grain, SeededRandom random)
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

    /// <summary>
    /// A cut can go through two things and leave nothing between them: a tail and an ear are two pieces.
    /// </summary>
    private IEnumerable<Mesh> Together(Mesh piece)
    {
        var bodies = new Bodies(piece);
        bodies.JoinTouching();
        int[] groups = [.. Enumerable.Range(0, piece.VertexCount).Select(bodies.Of).Distinct()];
        return groups.Length == 1
            ? [piece]
            : groups.Select(group => Part(piece, vertex => bodies.Of(vertex) == group)).Where(IsSeen);

        static bool IsSeen(Mesh part) => part.Bounds.Size.MaxComponent > Crumb;
    }

    private Mesh Part(Mesh piece, Func<int, bool> isKept)
    {
        _builder.Clear();
        int[] kept =
        [
            .. Enumerable
                .Range(0, piece.VertexCount)
                .Select(vertex => isKept(vertex) ? _builder.AddVertex(piece.GetVertex(vertex)) : -1),
        ];
        foreach (var (start, count) in piece.SubMeshes)
        {
            if (start > 0)
                _builder.NextSubMesh();
            for (var i = start; i < start + count; i += 3)
            {
                if (kept[piece.GetIndex(i)] is >= 0 and var first)
                    _builder.AddTriangle(first, kept[piece.GetIndex(i + 1)], kept[piece.GetIndex(i + 2)]);
            }
        }
        return _builder.ToMesh();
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
