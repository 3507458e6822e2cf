/*
 * Derives directions, rotations and lengths from positions, which callers fill before they call
 * UpdateFrames. Every other list then has one entry fewer than positions; with fewer than two
 * points the old values stay.
 */
using Housecat.Engine.Maths;

namespace Housecat.Game.Props.Liquids.Streams;

/// <summary>A line of points, and for each segment a frame that does not twist from one to the next.</summary>
public sealed class StreamPath
{
    public readonly List<Vector3> positions = [];
    public readonly List<Vector3> forwards = [];
    public readonly List<Quaternion> loopRotations = [];
    public readonly List<float> lengths = [];
    public float totalLength;

    public void UpdateFrames()
    {
        if (positions.Count < 2)
            return;
        forwards.Clear();
        loopRotations.Clear();
        lengths.Clear();
        totalLength = 0f;

        var (previous, up) = (Vector3.Down, Vector3.Forward);
        for (var i = 1; i < positions.Count; i++)
        {
            var segment = positions[i] - positions[i - 1];
            // Coincident points give no direction, so the segment keeps the last one, or straight
            // down at the start.
            var forward = segment.Normalized == Vector3.Zero ? previous : segment.Normalized;
            // Turning up by the same bend as the direction is what prevents twisting.
            up = Quaternion.FromTo(previous, forward) * up;
            forwards.Add(previous = forward);
            loopRotations.Add(Quaternion.LookRotation(forward, up));
            lengths.Add(segment.Length());
            totalLength += lengths[^1];
        }
    }
}
