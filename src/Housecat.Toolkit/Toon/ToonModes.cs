/*
 * Names the numbers that CelvaneMaterial casts and stores in shader properties, so changing a
 * value alters the meaning of materials already saved.
 */
namespace Housecat.Toolkit.Toon;

public enum CVRenderingMode
{
    Opaque = 0,
    Transparent = 1,
}

public enum TransparencyMode
{
    Off = 0,
    Alpha = 1,
    Premultiply = 2,
    Additive = 3,
    Multiply = 4,
}

public enum CVCullMode
{
    Both = 0,
    Back = 1,
    Front = 2,
}

/// <summary>
/// Y is 0, so the order is not alphabetical.
/// </summary>
public enum HighGradientAxis
{
    Y = 0,
    X = 1,
    Z = 2,
}

public enum BlendFactor
{
    Zero = 0,
    One = 1,
    DstColor = 2,
    SrcColor = 3,
    OneMinusDstColor = 4,
    SrcAlpha = 5,
    OneMinusSrcColor = 6,
    DstAlpha = 7,
    OneMinusDstAlpha = 8,
    OneMinusSrcAlpha = 10,
}
