using Housecat.Engine.Jobs;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Ropes.Renderers;

/// <summary>Rounds a curve by cutting its corners. It keeps both ends, so that a cord meets what it hangs on.</summary>
public readonly record struct SmoothPointsJob(
    Vector3[] InputPoints,
    Vector3[] OutputPoints,
    int Subdivisions,
    Matrix4x4 transformMatrix
) : IJob
{
    public void Execute()
    {
        var count = InputPoints.Length;
        for (var i = 0; i < count; i++)
            OutputPoints[i] = transformMatrix.MultiplyPoint(InputPoints[i]);

        for (var level = 0; level < Subdivisions; level++, count = count * 2 - 1)
        for (var k = count - 1; k > 0; k--)
        {
            var (from, to) = (OutputPoints[k - 1], OutputPoints[k]);
            OutputPoints[2 * k - 1] = Vector3.Lerp(from, to, 0.25f);
            OutputPoints[2 * k] = Vector3.Lerp(from, to, 0.75f);
        }
        OutputPoints[count - 1] = transformMatrix.MultiplyPoint(InputPoints[^1]);
    }
}
