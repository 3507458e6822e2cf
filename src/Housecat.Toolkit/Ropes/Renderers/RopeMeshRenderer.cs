using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Ropes.Renderers;

/// <summary>Shows a rope as a smooth tube, through the <see cref="TubeRenderer"/> beside it.</summary>
public sealed class RopeMeshRenderer : BaseRopeRenderer, IRopeJobAssigner
{
    /// <summary>Metres, summed over the axes.</summary>
    private const float LeastMove = 1e-6f;

    /// <summary>Each doubles the number of segments.</summary>
    public int subdivisions = 3;

    private TubeRenderer? _tube;
    private Vector3[] _smoothed = [];
    private Vector3[] _previousPoints = [];

    public override void Initialize(Rope rope)
    {
        _smoothed = new Vector3[((rope.Points.Length - 1) << subdivisions) + 1];
        _previousPoints = new Vector3[rope.Points.Length];
        _tube = Require<TubeRenderer>();
        _tube.Radius = rope.radius;
        rope.AddRopeJob(this);

        // A rope that starts asleep must be seen too.
        Smoothing(rope).Execute();
        UpdateRender(rope);
    }

    public JobHandle ScheduleRopeJob(Rope rope, JobHandle previous) => Jobs.Schedule(Smoothing(rope), previous);

    public override void UpdateRender(Rope rope)
    {
        if (!ValidateRopeDifference(rope.Points))
            return;

        _tube!.Points.Clear();
        _tube.Points.AddRange(_smoothed.AsSpan());
    }

    /// <summary>Whether any particle has moved since the last time that one had.</summary>
    public bool ValidateRopeDifference(ReadOnlySpan<Vector3> points)
    {
        for (var i = 0; i < points.Length; i++)
        {
            if (Vector3.Sum(Vector3.Abs(points[i] - _previousPoints[i])) <= LeastMove)
                continue;

            points.CopyTo(_previousPoints);
            return true;
        }
        return false;
    }

    private SmoothPointsJob Smoothing(Rope rope) =>
        new(rope.Points, _smoothed, subdivisions, rope.Transform.WorldToLocal);
}
