/*
 * Opens hidden windows of two sizes, one per case, and checks that each has the requested size and
 * a usable OpenGL context.
 */
using Housecat.Desktop.Windowing;
using Silk.NET.OpenGL;

namespace Housecat.Desktop.Tests.Windowing;

public sealed class GameWindowTests
{
    [Theory]
    [InlineData(64, 48)]
    [InlineData(320, 200)]
    public void Hidden_windows_open_one_after_another_with_a_working_context(int width, int height)
    {
        using var window = GameWindow.Open(
            new WindowOptions
            {
                Width = width,
                Height = height,
                IsHidden = true,
            }
        );

        Assert.Equal((width, height), (window.Width, window.Height));
        Assert.True(window.Gl.GetInteger(GetPName.MajorVersion) >= 3);
        // OpenGL reserves framebuffer name 0, so a generated name is never 0.
        Assert.NotEqual(0u, window.Gl.GenFramebuffer());
    }
}
