using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Claws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Stickers;

/// <summary>Paper that lies flat, until it is stuck on something round. Its back faces along its +Z.</summary>
internal sealed class BendingLabel(MeshRenderer look)
{
    /// <summary>Metres before and behind the paper in which it feels for the surface.</summary>
    private const float Reach = 0.05f;

    /// <summary>Metres: nearer, the corners of what is only nearly round would come through.</summary>
    private const float Proud = 0.003f;

    /// <summary>Metres: cloth moves as its wearer does.</summary>
    private const float ProudOfCloth = 0.009f;

    /// <summary>Metres.</summary>
    private const float MostRaised = 0.015f;

    /// <summary>Metres: it lies over a bow or a strap, but not round an arm.</summary>
    private const float HighestBump = 0.035f;

    /// <summary>Steeper than that is the edge of a strap or a hem, and not the way that the thing faces.</summary>
    private const float SteepestSlope = 0.6f;

    /// <summary>There it already faces as the cloth does, and only a bow or a strap would turn it.</summary>
    private const float SteepestOnCloth = 0.15f;

    /// <summary>
    /// Of the way from the middle to an edge. Where there is nothing beneath any more, it feels nearer.
    /// </summary>
    private static readonly float[] Shares = [0.6f, 0.3f];

    private readonly Mesh _flat = look.Mesh!;

    /// <summary>Of what it is stuck on, in the paper's own space.</summary>
    private readonly List<(Vector3 Corner, Vector3 First, Vector3 Second)> _triangles = [];

    public void Flatten() => (look.Mesh, look.Transform.LocalPosition) = (_flat, Vector3.Zero);

    /// <summary>To where the thing is seen, which what collides for it follows only roughly.</summary>
    public void BendOnto(SurfaceMarker thing)
    {
        Gather(thing);
        if (DepthAt(Vector3.Zero) is null && NearestPlace() is { } aside)
        {
            look.Transform.LocalPosition += look.Transform.LocalRotation * aside;
            Gather(thing);
        }
        if (DepthAt(Vector3.Zero) is not { } middle)
            return;

        var isWorn = thing.GetInParent<ActorAI>() is not null;
        var proud = isWorn ? ProudOfCloth : Proud;
        var half = _flat.Bounds.Extents;
        var steepest = isWorn ? SteepestOnCloth : SteepestSlope;
        var across = Feel(Vector3.Right * half.X, middle, steepest);
        var along = Feel(Vector3.Up * half.Y, middle, steepest);
        var bend = new Vector2(MathF.Max(across.Bend, 0), MathF.Max(along.Bend, 0));
        look.Mesh = Bent(bend.X, bend.Y);

        // Over a hollow it stays flat and rests on its edges, or it would close over its price.
        var hollow = MathF.Max(-across.Bend * half.X * half.X, -along.Bend * half.Y * half.Y);
        var raised = proud + Scalar.Clamp(hollow, 0, MostRaised);
        raised = MathF.Max(raised, proud + Scalar.Clamp(FindBump(), 0, HighestBump));
        look.Transform.LocalPosition += look.Transform.LocalRotation * Vector3.Forward * (middle - raised);
        look.Transform.LocalRotation *= Quaternion.FromTo(Vector3.Forward, new(-across.Slope, -along.Slope, 1f));

        // How far a fold or a knot would stand out through the paper.
        float FindBump()
        {
            const int Steps = 4;
            var highest = 0f;
            for (var column = -Steps; column <= Steps; column++)
            for (var row = -Steps; row <= Steps; row++)
            {
                var place = new Vector3(half.X * column / Steps, half.Y * row / Steps, 0);
                if (DepthAt(place) is not { } depth)
                    continue;
                var lying =
                    middle
                    + across.Slope * place.X
                    + along.Slope * place.Y
                    + bend.X * place.X * place.X
                    + bend.Y * place.Y * place.Y;
                highest = MathF.Max(highest, lying - depth);
            }
            return highest;
        }
    }

    private void Gather(SurfaceMarker thing)
    {
        _triangles.Clear();
        var paper = new Bounds(Vector3.Zero, new Vector3(2f * Reach));
        foreach (var renderer in thing.GetAllInChildren<MeshRenderer>())
        {
            if (renderer.Mesh is not { } mesh || renderer.GetInParent<Sticker>() is not null)
                continue;
            var toPaper = renderer.Transform.LocalToWorld * look.Transform.WorldToLocal;
            var positions = Array.ConvertAll(mesh.GetPositions(), point => Vector3.Transform(point, toPaper));
            for (var i = 0; i < mesh.IndexCount; i += 3)
            {
                var (a, b, c) = (
                    positions[mesh.GetIndex(i)],
                    positions[mesh.GetIndex(i + 1)],
                    positions[mesh.GetIndex(i + 2)]
                );
                if (Bounds.Around(a, b, c).Intersects(paper))
                    _triangles.Add((a, b - a, c - a));
            }
        }
        if (thing.GetInParent<ActorAI>() is not { } wearer)
            return;

        var fromWorld = look.Transform.WorldToLocal;
        foreach (var (corner, first, second) in SeenSkin.Triangles(wearer))
        {
            var a = Vector3.Transform(corner, fromWorld);
            var (b, c) = (Vector3.Transform(corner + first, fromWorld), Vector3.Transform(corner + second, fromWorld));
            if (Bounds.Around(a, b, c).Intersects(paper))
                _triangles.Add((a, b - a, c - a));
        }
    }

    /// <summary>
    /// How far aside something faces the paper, if that was put where there is only something to collide with.
    /// </summary>
    private Vector3? NearestPlace()
    {
        const int Steps = 6;
        const int Directions = 8;
        for (var step = 1; step < Steps; step++)
        for (var direction = 0; direction < Directions; direction++)
        {
            var way = Quaternion.Euler(0, 0, 360f * direction / Directions) * Vector3.Right * (Reach / Steps);

            // One step further, or it would hang on the edge.
            if (DepthAt(way * step) is not null)
                return way * (step + 1);
        }
        return null;
    }

    /// <summary>
    /// How much farther back the surface lies for each metre towards that edge, and for each square metre both ways.
    /// </summary>
    private (float Slope, float Bend) Feel(Vector3 edge, float middle, float steepest)
    {
        foreach (var share in Shares)
        {
            var away = edge.Length() * share;
            if (DepthAt(edge * share) is { } there && DepthAt(-edge * share) is { } opposite)
                return (
                    Scalar.Clamp((there - opposite) / (2f * away), -steepest, steepest),
                    ((there + opposite) / 2f - middle) / (away * away)
                );
        }
        return default;
    }

    private float? DepthAt(Vector3 place)
    {
        var from = place + Vector3.Back * Reach;
        float? nearest = null;
        foreach (var (corner, first, second) in _triangles)
        {
            var distance = SeenScenery.Intersect(from - corner, Vector3.Forward, first, second);
            if (distance <= (nearest ?? 2f * Reach))
                nearest = distance;
        }
        return nearest - Reach;
    }

    private Mesh Bent(float across, float along)
    {
        var paper = new MeshBuilder();
        for (var i = 0; i < _flat.VertexCount; i++)
        {
            var vertex = _flat.GetVertex(i);
            var (x, y) = (vertex.Position.X, vertex.Position.Y);
            vertex.Position.Z += across * x * x + along * y * y;
            paper.AddVertex(vertex);
        }
        for (var i = 0; i < _flat.IndexCount; i += 3)
            paper.AddTriangle(_flat.GetIndex(i), _flat.GetIndex(i + 1), _flat.GetIndex(i + 2));
        return paper.ToMesh("Bent label");
    }
}
