using Housecat.Engine.Maths;

namespace Housecat.Game.Props.WaterGuns;

/// <summary>The cross-section of a jet.</summary>
public sealed class ShapeData
{
    private const int CircleSegments = 8;

    public float size = 1f;

    /// <summary>For a closed tube the last lies on the first.</summary>
    public Vector2[] vertices =
    [
        .. Enumerable
            .Range(0, CircleSegments + 1)
            .Select(i => MathF.Tau * i / CircleSegments)
            .Select(angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle))),
    ];

    public int Segments => vertices.Length - 1;

    /// <summary>For editing: moves a value onto a grid line that is nearer than the threshold.</summary>
    [Uncalled]
    public static int SnapTo(float value, int snapInterval, float threshold)
    {
        if (snapInterval < 1)
            return (int)value;
        var below = snapInterval * Scalar.FloorToInt(value / snapInterval);
        if (value - below < threshold)
            return below;
        return below + snapInterval - value < threshold ? below + snapInterval : (int)value;
    }
}
