/*
 * Thins a curve by recursion: a span is split at the point furthest from its line, until no point
 * between its ends lies beyond the tolerance. Each span adds only its last point, so Execute adds
 * the curve's first.
 */
using Housecat.Engine.Jobs;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Unused;

/// <summary>Appends those points of a curve that are needed to follow it within a tolerance.</summary>
public readonly record struct RamerDouglasPeuckerJob(Vector3[] InputPoints, List<Vector3> OutputPoints, float Tolerance)
    : IJob
{
    public void Execute()
    {
        if (InputPoints.Length < 2)
            return;

        OutputPoints.Add(InputPoints[0]);
        KeepAfter(0, InputPoints.Length - 1);
    }

    private void KeepAfter(int first, int last)
    {
        // Starting at the tolerance leaves -1 unless some point lies beyond it.
        var (furthest, most) = (-1, Tolerance);
        var way = (InputPoints[last] - InputPoints[first]).Normalized;
        for (var i = first + 1; i < last; i++)
        {
            var offset = InputPoints[i] - InputPoints[first];
            // Taking away the part along the line leaves the distance from it: an offset of (3, 4,
            // 0) from a line along X gives 4.
            var distance = (offset - way * Vector3.Dot(offset, way)).Length();
            if (distance > most)
                (furthest, most) = (i, distance);
        }

        if (furthest < 0)
        {
            OutputPoints.Add(InputPoints[last]);
            return;
        }
        // The earlier half goes first to keep the output in the curve's order, and it adds the
        // point that both halves share.
        KeepAfter(first, furthest);
        KeepAfter(furthest, last);
    }
}
