using System.Runtime.InteropServices;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>
/// Fills the outline that a cut leaves. It works in strips between the heights of the corners, so the edges may come in
/// any order, and hollow, dented and overlapping shapes all come out right. Of shapes that overlap, each is filled by
/// itself, so that they can be cut again. A patch goes on from strip to strip for as long as it lies between the same
/// two edges. What is painted on a shape is no closed one: nothing is filled between a band's two cut ends.
/// </summary>
internal sealed class CutFace
{
    /// <summary>Metres.</summary>
    private const float ThinnestStrip = 1e-6f;

    /// <summary>Metres between points that are one.</summary>
    private const float Joined = 1e-4f;

    private readonly List<(Vector2 Start, Vector2 End)> _edges = [];

    /// <summary>
    /// For each edge, which others it may be filled with: 0 for all that are part of closed outlines.
    /// </summary>
    private readonly List<int> _outlines = [];
    private readonly List<(float X, int End)> _ends = [];
    private readonly List<int> _joints = [];
    private readonly List<int> _chains = [];
    private readonly List<int> _loose = [];
    private readonly List<float> _heights = [];
    private readonly List<(float Middle, float Bottom, float Top, int Winding, int Edge)> _crossings = [];
    private readonly List<int> _open = [];
    private List<Patch> _growing = [];
    private List<Patch> _grown = [];
    private Plane _plane;
    private Vector3 _right;
    private Vector3 _up;

    public void Begin(Plane plane)
    {
        _plane = plane;
        _right = Vector3.Normalize(
            Vector3.Cross(plane.Normal, MathF.Abs(plane.Normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ)
        );
        _up = Vector3.Cross(_right, plane.Normal);
        _edges.Clear();
        _heights.Clear();
    }

    public void AddEdge(Vector3 start, Vector3 end)
    {
        _edges.Add((Flatten(start), Flatten(end)));
        _heights.Add(Flatten(start).Y);
        _heights.Add(Flatten(end).Y);
    }

    /// <summary>False when there is no outline.</summary>
    public bool AddTo(MeshBuilder builder)
    {
        FindOutlines();
        _heights.Sort();
        _growing.Clear();
        for (var i = 1; i < _heights.Count; i++)
        {
            if (_heights[i] - _heights[i - 1] > ThinnestStrip)
                FillStrip(builder, _heights[i - 1], _heights[i]);
        }
        AddGrowing(builder);
        return _edges.Count > 0;
    }

    private void FindOutlines()
    {
        _ends.Clear();
        _joints.Clear();
        _chains.Clear();
        for (var end = 0; end < 2 * _edges.Count; end++)
        {
            _ends.Add((PointAt(end).X, end));
            _joints.Add(end);
            _chains.Add(end / 2 * 2);
        }
        _ends.Sort();
        for (var i = 0; i < _ends.Count; i++)
        for (var j = i + 1; j < _ends.Count && _ends[j].X - _ends[i].X < Joined; j++)
        {
            if (MathF.Abs(PointAt(_ends[i].End).Y - PointAt(_ends[j].End).Y) > Joined)
                continue;
            Join(_joints, _ends[i].End, _ends[j].End);
            Join(_chains, _ends[i].End, _ends[j].End);
        }

        // A joint at which an odd number of edges meets is the end of an open line.
        _loose.Clear();
        foreach (var _ in _joints)
            _loose.Add(0);
        for (var end = 0; end < _joints.Count; end++)
            _loose[Root(_joints, end)] ^= 1;
        for (var end = 0; end < _joints.Count; end++)
        {
            if (_loose[end] == 1)
                _loose[Root(_chains, end)] |= 2;
        }
        _outlines.Clear();
        for (var edge = 0; edge < _edges.Count; edge++)
        {
            var chain = Root(_chains, 2 * edge);
            _outlines.Add((_loose[chain] & 2) == 0 ? 0 : chain + 1);
        }
    }

    /// <param name="end">Two for each edge: where it starts and where it ends.</param>
    private Vector2 PointAt(int end) => end % 2 == 0 ? _edges[end / 2].Start : _edges[end / 2].End;

    private static int Root(List<int> parents, int of)
    {
        while (parents[of] != of)
            of = parents[of] = parents[parents[of]];
        return of;
    }

    private static void Join(List<int> parents, int one, int other) =>
        parents[Root(parents, one)] = Root(parents, other);

    private int LastOpenWith(int outline)
    {
        var last = _open.Count - 1;
        while (last >= 0 && _outlines[_crossings[_open[last]].Edge] != outline)
            last--;
        return last;
    }

    private void FillStrip(MeshBuilder builder, float bottom, float top)
    {
        _crossings.Clear();
        for (var edge = 0; edge < _edges.Count; edge++)
        {
            var (start, end) = _edges[edge];
            if (MathF.Min(start.Y, end.Y) > bottom || MathF.Max(start.Y, end.Y) < top)
                continue;

            var slope = (end.X - start.X) / (end.Y - start.Y);
            var (low, high) = (start.X + (bottom - start.Y) * slope, start.X + (top - start.Y) * slope);
            _crossings.Add(((low + high) / 2, low, high, MathF.Sign(end.Y - start.Y), edge));
        }
        _crossings.Sort();

        _open.Clear();
        _grown.Clear();
        for (var i = 0; i < _crossings.Count; i++)
        {
            var nearest = LastOpenWith(_outlines[_crossings[i].Edge]);
            if (nearest < 0 || _crossings[_open[nearest]].Winding == _crossings[i].Winding)
            {
                _open.Add(i);
                continue;
            }

            var left = _open[nearest];
            _open.RemoveAt(nearest);
            var (from, to) = (_crossings[left], _crossings[i]);
            var start = TakeGrowing(from.Edge, to.Edge)?.Bottom ?? (from.Bottom, to.Bottom, bottom);
            _grown.Add(new Patch(from.Edge, to.Edge, start, (from.Top, to.Top, top)));
        }

        AddGrowing(builder);
        (_growing, _grown) = (_grown, _growing);
    }

    /// <summary>Leaves an empty one in its place, between an edge and itself.</summary>
    private Patch? TakeGrowing(int left, int right)
    {
        for (var i = 0; i < _growing.Count; i++)
        {
            if (_growing[i] is var patch && (patch.Left, patch.Right) == (left, right))
            {
                _growing[i] = default;
                return patch;
            }
        }
        return null;
    }

    private void AddGrowing(MeshBuilder builder)
    {
        foreach (ref readonly var patch in CollectionsMarshal.AsSpan(_growing))
        {
            if (patch.Left != patch.Right)
                Add(builder, patch);
        }
    }

    private void Add(MeshBuilder builder, in Patch patch)
    {
        var (bottom, top) = (patch.Bottom, patch.Top);
        builder.AddQuad(
            AddCorner(builder, bottom.From, bottom.Height),
            AddCorner(builder, top.From, top.Height),
            AddCorner(builder, top.To, top.Height),
            AddCorner(builder, bottom.To, bottom.Height)
        );
    }

    private Vector2 Flatten(Vector3 point) => new(Vector3.Dot(point, _right), Vector3.Dot(point, _up));

    private int AddCorner(MeshBuilder builder, float x, float y) =>
        builder.AddVertex(_right * x + _up * y - _plane.Normal * _plane.D, _plane.Normal, new Vector2(x, y));

    /// <summary>What is filled between two edges.</summary>
    private readonly record struct Patch(
        int Left,
        int Right,
        (float From, float To, float Height) Bottom,
        (float From, float To, float Height) Top
    );
}
