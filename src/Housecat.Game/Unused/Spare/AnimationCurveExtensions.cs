using Housecat.Engine.Maths;

namespace Housecat.Game.Unused.Spare;

/// <summary>Blends one curve into another.</summary>
public static class AnimationCurveExtensions
{
    /// <summary>A new curve with a key wherever either has one.</summary>
    public static Curve Lerp(Curve? a, Curve? b, float t)
    {
        if (a is null || b is null)
            throw new ArgumentException("Both AnimationCurves must be non-null");

        var times = a.Keys.Concat(b.Keys).Select(key => key.Time).Distinct().Order();
        var blend = new Curve(
            times.Select(time => new CurveKey(time, Scalar.Lerp(a.Evaluate(time), b.Evaluate(time), t)))
        );
        CopyTangents(a, blend, 1 - t);
        CopyTangents(b, blend, t);
        return blend;
    }

    /// <summary>Moves the slopes of the keys that both have towards the source's.</summary>
    public static void CopyTangents(Curve source, Curve target, float weight)
    {
        foreach (var key in source.Keys)
        {
            if (target.GetKeyframeIndex(key.Time) is var index and >= 0)
                target.MoveKey(
                    index,
                    target[index] with
                    {
                        InTangent = Scalar.Lerp(target[index].InTangent, key.InTangent, weight),
                        OutTangent = Scalar.Lerp(target[index].OutTangent, key.OutTangent, weight),
                    }
                );
        }
    }

    /// <summary>-1 if no key is at that time.</summary>
    public static int GetKeyframeIndex(this Curve curve, float time)
    {
        for (var i = 0; i < curve.Count; i++)
        {
            if (Scalar.Approximately(curve[i].Time, time))
                return i;
        }
        return -1;
    }
}
