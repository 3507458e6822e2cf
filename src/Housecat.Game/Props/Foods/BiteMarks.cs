using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Game.Props.Foods;

/// <summary>Bites round pieces out of a mesh, from the side of a mouth.</summary>
internal sealed class BiteMarks(Mesh whole, Colour inside)
{
    /// <summary>Degrees from one tooth to the next, of which the middle one bites straight ahead.</summary>
    private const float Teeth = 36f;

    /// <summary>How many times as long as wide a thing must be to be eaten from an end.</summary>
    private const float Elongated = 1.5f;

    private readonly MeshSlicer _slicer = new();

    /// <summary>What is left after a bite that leads that share of the way through it. All three are in the mesh's space.</summary>
    public Mesh Bite(Vector3 mouth, Vector3 up, float share)
    {
        up = Nearest(up);
        var ahead = Ahead(mouth, up);
        var (near, far) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var position in whole.GetPositions())
        {
            var depth = Vector3.Dot(position, ahead);
            (near, far) = (MathF.Min(near, depth), MathF.Max(far, depth));
        }

        var centre = whole.Bounds.Centre;
        var lips = centre + ahead * (near - Vector3.Dot(centre, ahead));
        return Cut(lips, ahead, up, (far - near) * share);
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

    /// <summary>What lies beyond any of the teeth stays. Each cuts what the others have left of the mouthful.</summary>
    private Mesh Cut(Vector3 lips, Vector3 ahead, Vector3 up, float radius)
    {
        var (rest, mouthful) = (new List<Mesh>(), (Mesh?)whole);
        for (var tooth = -2; tooth <= 2 && mouthful is not null; tooth++)
        {
            var way = Quaternion.AngleAxis(tooth * Teeth, up) * ahead;
            var plane = Plane.Through(lips + way * radius, way);
            if (_slicer.Half(mouthful, plane.Flipped, inside) is { } beyond)
            {
                rest.Add(beyond);
                mouthful = _slicer.Half(mouthful, plane, inside);
            }
            else if (plane.SignedDistance(mouthful.GetVertex(0).Position) > 0f)
            {
                rest.Add(mouthful);
                mouthful = null;
            }
        }

        var left = new MeshBuilder();
        left.AppendSubMeshes([.. rest], whole.SubMeshes.Length);
        return left.ToMesh("Bitten");
    }
}
