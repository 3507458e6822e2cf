using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Props.Stickers;

/// <summary>Paper that lies flat, until it is stuck on something round.</summary>
internal sealed class BendingLabel(MeshRenderer look)
{
    /// <summary>Metres before and behind the paper in which it feels for the surface.</summary>
    private const float Reach = 0.04f;

    /// <summary>Of the way from the middle to an edge. Where there is nothing beneath any more, it feels nearer.</summary>
    private static readonly float[] Shares = [0.9f, 0.6f, 0.3f];

    private readonly Mesh _flat = look.Mesh!;

    public void Flatten() => look.Mesh = _flat;

    /// <summary>Its back faces along its +Z.</summary>
    public void BendOnto(Collider surface)
    {
        var half = _flat.Bounds.Extents;
        var (across, along) = (Bend(surface, Vector3.Right * half.X), Bend(surface, Vector3.Up * half.Y));
        var bent = new MeshBuilder();
        for (var i = 0; i < _flat.VertexCount; i++)
        {
            var vertex = _flat.GetVertex(i);
            var (x, y) = (vertex.Position.X, vertex.Position.Y);
            vertex.Position.Z += across * x * x + along * y * y;
            bent.AddVertex(vertex);
        }
        for (var i = 0; i < _flat.IndexCount; i += 3)
            bent.AddTriangle(_flat.GetIndex(i), _flat.GetIndex(i + 1), _flat.GetIndex(i + 2));
        look.Mesh = bent.ToMesh("Bent label");
    }

    /// <summary>Metres that the surface falls back for each square metre from the middle.</summary>
    private float Bend(Collider surface, Vector3 edge)
    {
        if (DepthAt(surface, Vector3.Zero) is not { } middle)
            return 0f;
        foreach (var share in Shares)
        {
            if (DepthAt(surface, edge * share) is { } one && DepthAt(surface, -edge * share) is { } other)
                return MathF.Max((one + other) / 2f - middle, 0f) / (edge * share).LengthSquared();
        }
        return 0f;
    }

    private float? DepthAt(Collider surface, Vector3 place)
    {
        var (from, way) = (look.Transform.TransformPoint(place + Vector3.Back * Reach), look.Transform.Forward);
        return surface.Raycast(new Ray(from, way), out var hit, 2f * Reach) ? hit.Distance : null;
    }
}
