using Housecat.Engine.Graphics.Devices;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>What the picture may cost.</summary>
public readonly record struct Quality(AntiAliasing AntiAliasing, int ShadowMapSize)
{
    public static Quality Thrifty => new(AntiAliasing.Filtered, 1024);

    public static Quality Best => new(AntiAliasing.Multisampled, 2048);

    public static Quality For(DeviceKind device) => device == DeviceKind.Hardware ? Best : Thrifty;
}

public enum AntiAliasing
{
    None,

    /// <summary>Edges are found and softened in the finished picture.</summary>
    Filtered,

    /// <summary>Four samples a pixel.</summary>
    Multisampled,
}
