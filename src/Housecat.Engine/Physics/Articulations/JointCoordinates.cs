using Housecat.Engine.Maths;

namespace Housecat.Engine.Physics.Articulations;

/// <summary>One value for each way a link can move, in metres or radians. Those beyond the count read as 0.</summary>
public readonly record struct JointCoordinates
{
    private readonly Vector3 _values;

    public JointCoordinates(params ReadOnlySpan<float> values)
    {
        Count = values.Length;
        for (var i = 0; i < values.Length; i++)
            _values = _values.WithAxis(i, values[i]);
    }

    public int Count { get; }

    public float this[int index] => _values[index];
}
