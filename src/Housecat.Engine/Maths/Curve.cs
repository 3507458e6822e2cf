namespace Housecat.Engine.Maths;

/// <summary>A value over time: cubic between its keys, level before the first and after the last.</summary>
public sealed class Curve(params IEnumerable<CurveKey> keys)
{
    private readonly List<CurveKey> _keys = [.. keys.OrderBy(key => key.Time)];

    /// <summary>In order of time.</summary>
    public IReadOnlyList<CurveKey> Keys => _keys;

    public int Count => _keys.Count;

    public CurveKey this[int index] => _keys[index];

    public static Curve Constant(float value) => new(new CurveKey(0f, value), new CurveKey(1f, value));

    public static Curve Linear(float startTime, float startValue, float endTime, float endValue) =>
        Straight((startTime, startValue), (endTime, endValue));

    public static Curve EaseInOut(float startTime, float startValue, float endTime, float endValue) =>
        new(new CurveKey(startTime, startValue), new CurveKey(endTime, endValue));

    /// <summary>Straight lines between the points.</summary>
    public static Curve Straight(params (float Time, float Value)[] points)
    {
        var curve = new Curve(points.Select(point => new CurveKey(point.Time, point.Value)));
        for (var i = 0; i < curve.Count; i++)
            curve._keys[i] = curve[i] with { InTangent = curve.Slope(i - 1, i), OutTangent = curve.Slope(i, i + 1) };
        return curve;
    }

    /// <summary>A smooth line through the points.</summary>
    public static Curve Smooth(params (float Time, float Value)[] points)
    {
        var curve = new Curve(points.Select(point => new CurveKey(point.Time, point.Value)));
        for (var i = 0; i < curve.Count; i++)
            curve.SmoothTangents(i);
        return curve;
    }

    /// <summary>A curve with no keys is 0 everywhere.</summary>
    public float Evaluate(float time)
    {
        if (Count == 0)
            return 0f;
        var next = FirstAfter(time);
        if (next == 0 || next == Count)
            return _keys[Math.Max(0, next - 1)].Value;

        var (from, to) = (_keys[next - 1], _keys[next]);
        if (float.IsInfinity(from.OutTangent) || float.IsInfinity(to.InTangent))
            return from.Value;
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var bend = span * t * (1f - t) * (from.OutTangent * (1f - t) - to.InTangent * t);
        return Scalar.SmoothStep(from.Value, to.Value, t) + bend;
    }

    /// <summary>Returns the key's index, or -1 if there is a key at that time already.</summary>
    public int AddKey(CurveKey key)
    {
        var index = FirstAfter(key.Time);
        if (index > 0 && _keys[index - 1].Time == key.Time)
            return -1;
        _keys.Insert(index, key);
        return index;
    }

    /// <summary>Replaces a key and returns its new index. It keeps its old time if the new one is taken.</summary>
    public int MoveKey(int index, CurveKey key)
    {
        var oldTime = _keys[index].Time;
        _keys.RemoveAt(index);
        var moved = AddKey(key);
        return moved >= 0 ? moved : AddKey(key with { Time = oldTime });
    }

    /// <summary>Gives a key the slope of the line between its neighbours.</summary>
    public void SmoothTangents(int index)
    {
        var slope = Slope(index - 1, index + 1);
        _keys[index] = _keys[index] with { InTangent = slope, OutTangent = slope };
    }

    private float Slope(int first, int last)
    {
        var (from, to) = (_keys[Math.Max(first, 0)], _keys[Math.Min(last, Count - 1)]);
        return to.Time > from.Time ? (to.Value - from.Value) / (to.Time - from.Time) : 0f;
    }

    private int FirstAfter(float time)
    {
        var (low, high) = (0, Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            (low, high) = _keys[middle].Time <= time ? (middle + 1, high) : (low, middle);
        }
        return low;
    }
}
