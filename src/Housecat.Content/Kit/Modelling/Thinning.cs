/*
 * Simplifies a mesh by joining the two ends of its cheapest edges until few enough triangles are
 * left. A caller adds points, then triangles by the indices this returned, and To does the rest:
 * it queues the edges by cost, hands them to Join, and builds a shape from what remains. Points
 * and triangles keep their indices throughout; a removed triangle becomes null, and its index
 * leaves the sets of its corners.
 */
namespace Housecat.Content.Kit.Modelling;

/// <summary>Takes triangles out of a closed smooth surface, from where it is flattest.</summary>
/// <param name="settle">Draws a point onto the surface, and says which way that faces there.</param>
internal sealed class Thinning(Func<Vector3, (Vector3 Place, Vector3 Normal)> settle)
{
    /// <summary>What an edge on a flat costs beside one that bends: the less, the longer triangles become.</summary>
    private const float Flat = 0.06f;

    private readonly List<(Vector3 Place, Vector3 Normal)> _points = [];
    private readonly List<HashSet<int>> _trianglesOf = [];
    /// <summary>
    /// Counts the joins that a point took part in. It only grows, so an edge queued with the sum of
    /// its ends' counts is out of date as soon as either end has changed.
    /// </summary>
    private readonly List<int> _changes = [];
    private readonly List<int[]?> _triangles = [];
    private readonly PriorityQueue<(int A, int B, int Changes), float> _edges = new();
    private int _left;

    public int Add(Vector3 near)
    {
        _points.Add(settle(near));
        _trianglesOf.Add([]);
        _changes.Add(0);
        return _points.Count - 1;
    }

    /// <summary>Faces the way that its corners do.</summary>
    public void Add(int a, int b, int c)
    {
        int[] corners = Facing(a, b, c) > 0 ? [a, b, c] : [a, c, b];
        foreach (var corner in corners)
            _trianglesOf[corner].Add(_triangles.Count);
        _triangles.Add(corners);
        _left++;
    }

    public Shape To(int triangles)
    {
        for (var point = 0; point < _points.Count; point++)
            Offer(point);
        // A join takes away two triangles, so the result can be one below the target: 102 goes to
        // 100 for a target of 101. It stays above the target if the edges run out first.
        while (_left > triangles && _edges.TryDequeue(out var edge, out _))
        {
            if (edge.Changes == _changes[edge.A] + _changes[edge.B])
                Join(edge.A, edge.B);
        }

        var builder = new ShapeBuilder();
        var places = new Dictionary<int, int>();
        foreach (var corners in _triangles)
        {
            if (corners is not null)
                builder.Triangle(Placed(corners[0]), Placed(corners[1]), Placed(corners[2]));
        }
        return builder.ToShape();

        int Placed(int point)
        {
            if (!places.TryGetValue(point, out var place))
                places[point] = place = builder.Add(_points[point].Place, _points[point].Normal);
            return place;
        }
    }

    private void Offer(int point)
    {
        foreach (var other in NeighboursOf(point))
        {
            var ((a, normalA), (b, normalB)) = (_points[point], _points[other]);
            // 0 where the normals agree, 1 at a right angle. At equal length, an edge with normals
            // 60 degrees apart costs 0.56 against 0.06 on a flat.
            var bend = 1 - Vector3.Dot(normalA, normalB);
            _edges.Enqueue(
                (point, other, _changes[point] + _changes[other]),
                Vector3.DistanceSquared(a, b) * (Flat + bend)
            );
        }
    }

    private HashSet<int> NeighboursOf(int point) =>
        [.. _trianglesOf[point].SelectMany(triangle => _triangles[triangle]!).Where(corner => corner != point)];

    /// <summary>Makes one point of two, unless the surface would fold over or be pinched.</summary>
    private void Join(int kept, int gone)
    {
        var shared = _trianglesOf[kept].Intersect(_trianglesOf[gone]).ToArray();
        // An edge of a closed surface has two triangles, and its ends share just the two points
        // opposite. With a further shared neighbour, the join would leave more than two triangles
        // on one edge.
        if (shared.Length != 2 || NeighboursOf(kept).Intersect(NeighboursOf(gone)).Count() != 2)
            return;

        var (before, others) = (_points[kept], _trianglesOf[gone].Except(shared).ToArray());
        // Facing reads _points, so the new place must be set before the check, and is put back if
        // a triangle fails it.
        _points[kept] = settle((_points[kept].Place + _points[gone].Place) / 2);
        var moved = _trianglesOf[kept].Except(shared).Concat(others);
        if (
            !moved.All(triangle =>
            {
                var corners = Array.ConvertAll(_triangles[triangle]!, corner => corner == gone ? kept : corner);
                return Facing(corners[0], corners[1], corners[2]) > 0.2f;
            })
        )
        {
            _points[kept] = before;
            return;
        }

        foreach (var triangle in shared)
        {
            foreach (var corner in _triangles[triangle]!)
                _trianglesOf[corner].Remove(triangle);
            _triangles[triangle] = null;
        }
        foreach (var triangle in others)
        {
            _triangles[triangle] = Array.ConvertAll(_triangles[triangle]!, corner => corner == gone ? kept : corner);
            _trianglesOf[kept].Add(triangle);
        }
        _trianglesOf[gone].Clear();
        _left -= 2;
        _changes[kept]++;
        _changes[gone]++;
        Offer(kept);
    }

    /// <summary>How far a triangle faces the way that its corners do: from -1 to 1, however small it is.</summary>
    private float Facing(int a, int b, int c)
    {
        var facing = Vector3.Cross(_points[b].Place - _points[a].Place, _points[c].Place - _points[a].Place);
        // A triangle without area gives NaN, which is not above any limit, so Join refuses it.
        return Vector3.Dot(facing / facing.Length(), _points[a].Normal + _points[b].Normal + _points[c].Normal) / 3;
    }
}
