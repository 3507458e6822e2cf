using Raylib_cs;
using Silk.NET.OpenGL;

namespace Housecat.Desktop.Windowing;

/// <summary>A window with an OpenGL 3.3 core context, current on the thread that opened it.</summary>
public sealed class GameWindow : IDisposable
{
    private const int SmallestWidth = 320;
    private const int SmallestHeight = 180;

    // The window library keeps a single window in process-wide state, so a second one waits its turn.
    private static readonly SemaphoreSlim Turn = new(1);

    private bool _isDisposed;

    private GameWindow() => Gl = GL.GetApi(GlLoader.Find);

    public GL Gl { get; }

    /// <summary>Pixels.</summary>
    public int Width => Raylib.GetRenderWidth();

    /// <summary>Pixels.</summary>
    public int Height => Raylib.GetRenderHeight();

    /// <summary>The mouse moves in points. On a Mac's dense display a point is two pixels wide, elsewhere one.</summary>
    public float PixelsPerPoint => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI().X : 1;

    public bool HasFocus => Raylib.IsWindowFocused();

    public bool IsMinimised => Raylib.IsWindowMinimized();

    public bool IsCloseRequested => Raylib.WindowShouldClose();

    /// <exception cref="HostException">There is no display.</exception>
    public static GameWindow Open(WindowOptions options)
    {
        if (OperatingSystem.IsLinux())
            X11.RequireDisplay();

        Turn.Wait();
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow
                | ConfigFlags.AlwaysRunWindow
                | (options.IsHidden ? ConfigFlags.HiddenWindow : ConfigFlags.VSyncHint)
        );
        WindowLibraryLog.Watch(() => Raylib.InitWindow(options.Width, options.Height, options.Title));
        Raylib.SetExitKey(KeyboardKey.Null);
        if (!options.IsHidden)
        {
            // The library remembers the flags of earlier windows.
            Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
            Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        }
        return new GameWindow();
    }

    /// <summary>Takes in what happened since the last call: keys, mouse, size, focus and the close button.</summary>
    public void PollEvents() => Raylib.PollInputEvents();

    /// <summary>Shows what was drawn into the default framebuffer.</summary>
    public void Present() => Raylib.SwapScreenBuffer();

    public void Dispose()
    {
        if (_isDisposed)
            return;

        _isDisposed = true;
        Gl.Dispose();
        Raylib.CloseWindow();
        Turn.Release();
    }
}
