namespace Housecat.Engine.Graphics.Meshes;

/// <summary>
/// Fills the outline that a cut leaves. It works in strips between the heights of the corners, so the edges may come in
/// any order, and hollow, dented and overlapping shapes all come out right. Of shapes that overlap, each is filled by itself,
/// so that they can be cut again.
/// </summary>
internal sealed class CutFace
{
    /// <summary>Metres.</summary>
    private const float ThinnestStrip = 1e-6f;

    private readonly List<(Vector2 Start, Vector2 End)> _edges = [];
    private readonly List<float> _heights = [];
    private readonly List<(float Middle, float Bottom, float Top, int Winding)> _crossings = [];
    private readonly List<int> _open = [];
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
        _heights.Sort();
        for (var i = 1; i < _heights.Count; i++)
        {
            if (_heights[i] - _heights[i - 1] > ThinnestStrip)
                FillStrip(builder, _heights[i - 1], _heights[i]);
        }
        return _edges.Count > 0;
    }

    private void FillStrip(MeshBuilder builder, float bottom, float top)
    {
        _crossings.Clear();
        foreach (var (start, end) in _edges)
        {
            if (MathF.Min(start.Y, end.Y) > bottom || MathF.Max(start.Y, end.Y) < top)
                continue;

            var slope = (end.X - start.X) / (end.Y - start.Y);
            var (low, high) = (start.X + (bottom - start.Y) * slope, start.X + (top - start.Y) * slope);
            _crossings.Add(((low + high) / 2, low, high, MathF.Sign(end.Y - start.Y)));
        }
        _crossings.Sort();

        _open.Clear();
        for (var i = 0; i < _crossings.Count; i++)
        {
            if (_open is not [.., var left] || _crossings[left].Winding == _crossings[i].Winding)
            {
                _open.Add(i);
                continue;
            }

            _open.RemoveAt(_open.Count - 1);
            builder.AddQuad(
                AddCorner(builder, _crossings[left].Bottom, bottom),
                AddCorner(builder, _crossings[left].Top, top),
                AddCorner(builder, _crossings[i].Top, top),
                AddCorner(builder, _crossings[i].Bottom, bottom)
            );
        }
    }

    private Vector2 Flatten(Vector3 point) => new(Vector3.Dot(point, _right), Vector3.Dot(point, _up));

    private int AddCorner(MeshBuilder builder, float x, float y) =>
        builder.AddVertex(_right * x + _up * y - _plane.Normal * _plane.D, _plane.Normal, new Vector2(x, y));
}
