namespace Housecat.Desktop.Windowing;

/// <summary>How a <see cref="GameWindow"/> opens.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "Housecat";

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>A hidden window only lends its OpenGL context: draw into a framebuffer and read that.</summary>
    public bool IsHidden { get; init; }
}
