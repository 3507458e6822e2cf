/*
 * Reshapes a found path in place: needless points go first, then corners are cut twice, then long
 * stretches are filled with points. Filling comes last because the length of the neighbouring
 * segments limits each cut. Every step copies the points to one scratch list, reads them there and
 * rebuilds the path behind its first point.
 */
using System.Runtime.InteropServices;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Navigation;

/// <summary>
/// Pulls a path's staircase of cells straight and rounds its corners, without leaving the graph. The ends stay.
/// </summary>
public sealed class PathSmoother : PathModifier
{
    private const int RoundingPasses = 2;
    private const float LargestCutShare = 0.25f;

    private readonly List<Vector3> _source = [];

    /// <summary>Metres before a corner at which the turn may begin.</summary>
    public float CornerSize { get; set; } = 0.3f;

    /// <summary>Metres between points at most.</summary>
    public float Spacing { get; set; } = 0.25f;

    public override void Apply(GridPath path)
    {
        if (path.Graph is not { } graph || path.Points.Count < 2)
            return;

        Straighten(graph.Cells, path.Points);
        for (var pass = 0; pass < RoundingPasses; pass++)
            CutCorners(graph.Cells, path.Points);
        Subdivide(path.Points);
    }

    /// <summary>Moves the points aside to be read, and leaves the first in place.</summary>
    private ReadOnlySpan<Vector3> TakePoints(List<Vector3> points)
    {
        _source.Clear();
        _source.AddRange(points);
        points.RemoveRange(1, points.Count - 1);
        // The span views the scratch list itself, so it holds only until the next call refills
        // that list.
        return CollectionsMarshal.AsSpan(_source);
    }

    private void Straighten(CellGrid cells, List<Vector3> points)
    {
        var source = TakePoints(points);
        // A point goes when the line from the last kept point to the one after it is clear.
        for (var i = 1; i < source.Length - 1; i++)
            if (!cells.IsClear(points[^1], source[i + 1]))
                points.Add(source[i]);
        points.Add(source[^1]);
    }

    private void CutCorners(CellGrid cells, List<Vector3> points)
    {
        var source = TakePoints(points);
        for (var i = 1; i < source.Length - 1; i++)
        {
            var entry = StepFromCorner(source[i], source[i - 1]);
            var exit = StepFromCorner(source[i], source[i + 1]);
            if (cells.IsClear(entry, exit, keepsMargin: false))
                points.AddRange(entry, exit);
            else
                points.Add(source[i]);
        }
        points.Add(source[^1]);
    }

    /// <summary>
    /// A cut takes at most a quarter of a segment, so cuts from both its ends never meet. By
    /// default 2 m gives 0.5 m, clamped to 0.3 m.
    /// </summary>
    private Vector3 StepFromCorner(Vector3 corner, Vector3 towards) =>
        corner + Vector3.ClampMagnitude((towards - corner) * LargestCutShare, CornerSize);

    private void Subdivide(List<Vector3> points)
    {
        var source = TakePoints(points);
        for (var i = 1; i < source.Length; i++)
        {
            // 0.6 m at a spacing of 0.25 m makes 3 pieces, so two points go between. Coinciding
            // points make 0 pieces and add only the end.
            var pieces = MathF.Ceiling(Vector3.Distance(source[i - 1], source[i]) / Spacing);
            for (var piece = 1; piece < pieces; piece++)
                points.Add(Vector3.Lerp(source[i - 1], source[i], piece / pieces));
            points.Add(source[i]);
        }
    }
}
