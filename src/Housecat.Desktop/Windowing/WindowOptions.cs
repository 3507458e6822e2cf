using Housecat.Engine.Graphics.Textures;

namespace Housecat.Desktop.Windowing;

/// <summary>How a <see cref="GameWindow"/> opens.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "Housecat";

    /// <summary>For the desktop's list of windows.</summary>
    public ImageTexture? Icon { get; init; }

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>A hidden window only lends its OpenGL context: draw into a framebuffer and read that.</summary>
    public bool IsHidden { get; init; }
}
