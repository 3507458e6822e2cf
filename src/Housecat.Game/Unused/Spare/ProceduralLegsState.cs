/*
 * Holds one set of footing values and mixes two sets into a new one, leaving both inputs as they
 * were. A caller that feeds each result back in as the next start moves gradually to the target,
 * and isClose tells it when to stop.
 */
using Housecat.Engine.Maths;

namespace Housecat.Game.Unused.Spare;

public enum CurrentLegsState
{
    Walking,
    Running,
    InPlace,
}

/// <summary>How the feet are planted at one pace.</summary>
public sealed class ProceduralLegsState
{
    private const float CloseEnough = 0.01f;

    internal float glueRangeThreshold = 1;

    /// <summary>Per cent short of a straight leg; zero lets it overstretch.</summary>
    internal float limitStretchLeg = 2;

    internal Curve footYawCurve = Curve.EaseInOut(0, 0, 1, 1);
    internal float stepDurationMultiplier = 1;

    public static ProceduralLegsState ContiniousLerp(
        ProceduralLegsState from,
        ProceduralLegsState to,
        float t,
        out bool isClose
    )
    {
        // Only the glue range of the start is compared, before the mix: 1 against 1.005 is close,
        // 1 against 1.02 is not.
        isClose = MathF.Abs(from.glueRangeThreshold - to.glueRangeThreshold) <= CloseEnough;
        return new ProceduralLegsState
        {
            glueRangeThreshold = Scalar.Lerp(from.glueRangeThreshold, to.glueRangeThreshold, t),
            limitStretchLeg = Scalar.Lerp(from.limitStretchLeg, to.limitStretchLeg, t),
            footYawCurve = AnimationCurveExtensions.Lerp(from.footYawCurve, to.footYawCurve, t),
            stepDurationMultiplier = Scalar.Lerp(from.stepDurationMultiplier, to.stepDurationMultiplier, t),
        };
    }
}
