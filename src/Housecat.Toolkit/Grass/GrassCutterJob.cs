using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Grass;

/// <summary>
/// Lowers the grass round a point. Afterwards, call <see cref="InstancingSurface.UpdateColors"/> if anything was cut.
/// </summary>
/// <param name="JobResult">
/// Two numbers, which the caller clears: 1 if anything was cut, and how much grass stood before.
/// </param>
/// <param name="Positions">In the world.</param>
/// <param name="GrassCullingScale">Shorter grass is left as it is.</param>
/// <param name="RadiusMinMax">
/// It is left whole at X and cut to nothing at Y. The same radius twice clears the circle.
/// </param>
public readonly record struct GrassCutterJob(
    float[] JobResult,
    Vector3[] Positions,
    Vector3[] Colors,
    Vector3 CutPointPosition,
    float GrassCullingScale,
    float RadiusSquared,
    Vector2 RadiusMinMax
) : IJob
{
    public void Execute()
    {
        for (var i = 0; i < Positions.Length; i++)
        {
            ref var grass = ref Colors[i];
            JobResult[1] += grass.X;
            var distanceSquared = Vector3.DistanceSquared(Positions[i], CutPointPosition);
            if (grass.X < GrassCullingScale || grass.Y < GrassCullingScale || distanceSquared >= RadiusSquared)
                continue;

            var left = (MathF.Sqrt(distanceSquared) - RadiusMinMax.Y) / (RadiusMinMax.X - RadiusMinMax.Y);
            left = float.IsNaN(left) ? 1 : Math.Clamp(left, 0, 1);
            if (left < grass.X)
                (grass.X, JobResult[0]) = (left, 1);
        }
    }
}
