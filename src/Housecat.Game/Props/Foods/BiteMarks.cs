using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Game.Props.Foods;

/// <summary>Bites round pieces out of a mesh, from the side of a mouth.</summary>
internal sealed class BiteMarks(Mesh whole, Func<Vector3, Colour> insideAt)
{
    /// <summary>Degrees from one tooth to the next.</summary>
    private const float Tooth = 22f;

    /// <summary>On each side of the one that bites straight ahead.</summary>
    private const int TeethASide = 4;

    /// <summary>How many times as long as wide a thing must be to be eaten from an end.</summary>
    private const float Elongated = 1.5f;

    /// <summary>The least radius of a bite, as a share of the width that it goes through.</summary>
    private const float Gape = 0.62f;

    private readonly MeshSlicer _slicer = new();

    /// <summary>
    /// What is left after a bite that leads that share of the way through it. All three are in the mesh's space.
    /// </summary>
    public Mesh Bite(Vector3 mouth, Vector3 up, float share)
    {
        up = Nearest(up);
        var ahead = Ahead(mouth, up);
        var (near, far) = Reach(ahead);
        var (left, right) = Reach(Vector3.Cross(up, ahead));

        var depth = (far - near) * share;
        var radius = MathF.Min(depth, (right - left) * Gape);
        var centre = whole.Bounds.Centre;
        return Cut(centre + ahead * (near + depth - radius - Vector3.Dot(centre, ahead)), ahead, up, radius);
    }

    private static Vector3 Nearest(Vector3 way)
    {
        var size = Vector3.Abs(way);
        return size.Y >= size.MaxComponent ? Vector3.Up * MathF.Sign(way.Y)
            : size.X >= size.Z ? Vector3.Right * MathF.Sign(way.X)
            : Vector3.Forward * MathF.Sign(way.Z);
    }

    private Vector3 Ahead(Vector3 mouth, Vector3 up)
    {
        var way = Vector3.ProjectOnPlane(whole.Bounds.Centre - mouth, up);
        var (one, other) = (up.X == 0f ? Vector3.Right : Vector3.Up, up.Z == 0f ? Vector3.Forward : Vector3.Up);
        var size = whole.Bounds.Size;
        var (length, width) = (Vector3.Dot(size, one), Vector3.Dot(size, other));
        if (length > width * Elongated)
            way = one * Vector3.Dot(way, one);
        else if (width > length * Elongated)
            way = other * Vector3.Dot(way, other);
        return way.Normalized is var ahead && ahead == Vector3.Zero ? one : ahead;
    }

    private (float From, float To) Reach(Vector3 way)
    {
        var (from, to) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var position in whole.GetPositions())
        {
            var along = Vector3.Dot(position, way);
            (from, to) = (MathF.Min(from, along), MathF.Max(to, along));
        }
        return (from, to);
    }

    /// <summary>
    /// What lies beyond the teeth stays. Each cuts only what is in its own direction from the middle.
    /// </summary>
    private Mesh Cut(Vector3 centre, Vector3 ahead, Vector3 up, float radius)
    {
        var rest = new List<Mesh>();
        for (var tooth = -TeethASide; tooth <= TeethASide; tooth++)
        {
            var way = Way(tooth * Tooth);
            var beyond = Plane.Through(centre + way * radius, way).Flipped;
            var left = _slicer.Half(whole, beyond, Mark);
            if (left is null && beyond.SignedDistance(whole.GetVertex(0).Position) < 0f)
                left = whole;
            if (left is null)
                continue;

            // The outermost have all that is behind, too.
            var from = tooth == -TeethASide ? -180f : (tooth - 0.5f) * Tooth;
            var to = tooth == TeethASide ? 180f : (tooth + 0.5f) * Tooth;
            left = _slicer.Open(left, Plane.Through(centre, Way(from - 90f)));
            rest.Add(_slicer.Open(left, Plane.Through(centre, Way(to + 90f))));
        }

        var remains = new MeshBuilder();
        remains.AppendSubMeshes([.. rest], whole.SubMeshes.Length);
        return remains.ToMesh("Bitten");

        Vector3 Way(float degrees) => Quaternion.AngleAxis(degrees, up) * ahead;

        // The faces are flat, and shaded as one round one.
        void Mark(ref Vertex corner, Vector3 middle) =>
            (corner.Normal, corner.Colour) = (
                -Vector3.ProjectOnPlane(corner.Position - centre, up).Normalized,
                insideAt(middle)
            );
    }
}
