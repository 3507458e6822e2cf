namespace Housecat.Engine.Graphics.Materials;

public enum BlendWeight
{
    Zero = 0,
    One = 1,
    DestinationColour = 2,
    SourceColour = 3,
    OneMinusDestinationColour = 4,
    SourceAlpha = 5,
    OneMinusSourceColour = 6,
    DestinationAlpha = 7,
    OneMinusDestinationAlpha = 8,
    OneMinusSourceAlpha = 10,

    /// <summary><see cref="Material.OpacityOfPrint"/>.</summary>
    Print = 11,
}

public enum BlendOperation
{
    Add,
    Subtract,
    ReverseSubtract,
    Min,
    Max,
}

/// <summary>The usual combinations of blend weights.</summary>
public enum BlendMode
{
    Opaque,
    Alpha,
    Premultiplied,
    Additive,
    Multiply,
}

/// <summary>
/// Disabled has to stay 0, which is what an unset stencil test reads as.
/// </summary>
public enum Comparison
{
    Disabled,
    Never,
    Less,
    Equal,
    LessOrEqual,
    Greater,
    NotEqual,
    GreaterOrEqual,
    Always,
}

public enum StencilOperation
{
    Keep,
    Zero,
    Replace,
    Increment,
    Decrement,
    Invert,
}

/// <summary>Which faces are left out.</summary>
public enum CullMode
{
    Off,
    Front,
    Back,
}

/// <summary>
/// Flags add up: Red and Green make 8 + 4 = 12.
/// </summary>
[Flags]
public enum ColourMask
{
    None = 0,
    Alpha = 1,
    Blue = 2,
    Green = 4,
    Red = 8,
    All = Red | Green | Blue | Alpha,
}
