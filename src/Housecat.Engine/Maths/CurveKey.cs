namespace Housecat.Engine.Maths;

/// <summary>A point of a <see cref="Curve"/> and its slope on each side. An infinite slope makes a step.</summary>
public record struct CurveKey(float Time, float Value, float InTangent = 0f, float OutTangent = 0f);
