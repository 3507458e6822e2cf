namespace Housecat.Engine.Graphics.Materials;

/// <summary>
/// Up to four numbers, or else a texture, or an array of floats (which also holds vectors and matrices).
/// </summary>
public readonly record struct PropertyValue(Vector4 Numbers, object? Reference = null);
