/*
 * Holds a light ramp as one immutable value, so that CelvaneMaterial can read or write it whole
 * and TweenBlendLightRamp can keep both ends while it blends.
 */
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Toon;

/// <summary>Four colours of light, and how squarely a surface faces the light where each applies.</summary>
public readonly record struct CVLightRamp(
    Colour rampColor1,
    Colour rampColor2,
    Colour rampColor3,
    Colour rampColor4,
    float pointValue1,
    float pointValue2,
    float pointValue3,
    float pointValue4
)
{
    /// <summary>
    /// Blends the eight parts separately by the same t: points of 0.2 and 0.6 at t 0.25 give 0.3.
    /// </summary>
    public static CVLightRamp Lerp(in CVLightRamp a, in CVLightRamp b, float t) =>
        new(
            Colour.Lerp(a.rampColor1, b.rampColor1, t),
            Colour.Lerp(a.rampColor2, b.rampColor2, t),
            Colour.Lerp(a.rampColor3, b.rampColor3, t),
            Colour.Lerp(a.rampColor4, b.rampColor4, t),
            Scalar.Lerp(a.pointValue1, b.pointValue1, t),
            Scalar.Lerp(a.pointValue2, b.pointValue2, t),
            Scalar.Lerp(a.pointValue3, b.pointValue3, t),
            Scalar.Lerp(a.pointValue4, b.pointValue4, t)
        );
}
