using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

/// <summary>A straight piece with round ends, for <see cref="Shapes.Grown"/>.</summary>
public readonly record struct Bar(Vector3 From, Vector3 To, float Radius, float EndRadius)
{
    internal IEnumerable<Vector3> Extremes =>
        [
            From - new Vector3(Radius),
            From + new Vector3(Radius),
            To - new Vector3(EndRadius),
            To + new Vector3(EndRadius),
        ];

    /// <summary>From its skin, negative inside it.</summary>
    public float DistanceTo(Vector3 point)
    {
        var share = Vector3.InverseLerp(From, To, point);
        return Vector3.Distance(point, Vector3.Lerp(From, To, share)) - float.Lerp(Radius, EndRadius, share);
    }
}
