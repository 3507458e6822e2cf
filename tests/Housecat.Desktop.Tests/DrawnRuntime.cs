using Housecat.Desktop.OpenGL;
using Housecat.Desktop.Windowing;
using Housecat.Engine;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Testing;

namespace Housecat.Desktop.Tests;

/// <summary>A test runtime on the real device, in a hidden window. Use it on the thread that made it.</summary>
public sealed class DrawnRuntime : TestRuntime, IDisposable
{
    private readonly GameWindow _window;

    public DrawnRuntime(int width = 128, int height = 128, RuntimeOptions? options = null)
        : this(
            GameWindow.Open(
                new WindowOptions
                {
                    IsHidden = true,
                    Width = 64,
                    Height = 64,
                }
            ),
            width,
            height,
            options ?? new()
        ) { }

    private DrawnRuntime(GameWindow window, int width, int height, RuntimeOptions options)
        : base(options with { GraphicsDevice = new GlDevice(window.Gl, width, height) }) => _window = window;

    public GraphicsSystem Graphics => Runtime.Graphics;

    public GlDevice Device => (GlDevice)Graphics.Device;

    public Silk.NET.OpenGL.GL Gl => _window.Gl;

    public static void AssertColour(Colour expected, Colour actual, float tolerance = 0.02f) =>
        Assert.True(
            Vector3.Distance(((Vector4)expected).AsVector3(), ((Vector4)actual).AsVector3()) <= tolerance,
            $"Expected {expected} but saw {actual}."
        );

    /// <summary>Without a point to look at, it looks along +Z. Its view is 90 degrees: 1 m across at 0.5 m.</summary>
    public Camera AddCamera(Vector3 at = default, Vector3? towards = null)
    {
        var camera = Spawn(new Camera { FieldOfView = 90 }, at);
        if (towards is { } point)
            camera.Transform.LookAt(point);
        return camera;
    }

    public MeshRenderer Show(Mesh mesh, Material material, Vector3 at) => Spawn(new MeshRenderer(mesh, material), at);

    /// <summary>Runs a frame and returns the screen; row 0 is at the bottom.</summary>
    public ImageTexture Draw()
    {
        RunFrames();
        return Graphics.ReadPixels();
    }

    /// <summary>Runs a frame and returns the colour at a point of the screen, in 0..1 from the bottom left.</summary>
    public Colour ColourAt(float x = 0.5f, float y = 0.5f) =>
        Draw().GetPixel((int)(x * Device.Width), (int)(y * Device.Height));

    /// <summary>Runs a frame and writes the screen to a PNG file.</summary>
    public void SavePng(string path) => File.WriteAllBytes(path, Draw().EncodePng());

    public new void Dispose()
    {
        using (_window)
        using (Device)
        {
            base.Dispose();
            Assert.Equal(Silk.NET.OpenGL.GLEnum.NoError, Gl.GetError());
        }
    }
}
