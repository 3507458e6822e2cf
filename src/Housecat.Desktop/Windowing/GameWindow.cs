using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Housecat.Desktop.Windowing;

/// <summary>A window with an OpenGL 3.3 core context, current on the thread that opened it.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const int SmallestWidth = 320;
    private const int SmallestHeight = 180;

    /// <summary>The share of the screen that a new window may take at most.</summary>
    private const float LargestShare = 0.9f;

    /// <summary>With fewer, a software renderer that leaves one to the game draws slower.</summary>
    private const int CoresToSpareOne = 8;

    // The process has a single queue of events, which belongs to one thread, so a second window waits its turn.
    private static readonly SemaphoreSlim Turn = new(1);

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private bool _isDisposed;

    /// <exception cref="HostException">There is no display, or no OpenGL 3.3.</exception>
    private GameWindow(WindowOptions options)
    {
        Turn.Wait();
        using var errors = new XErrors();
        try
        {
            SDL_SetAppMetadata(options.Title, null, options.Title);
            // The host answers signals itself.
            SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
            // Without this folder there is no Wayland, which would complain about it on the console.
            if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null)
                SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
            if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
                throw Failure("there is no display to open a window on.");

            LeaveCoreToGame();
            _window = CreateWindow(options);
            _context = _window is null ? null : SDL_GL_CreateContext(_window);
            if (_context is null)
                throw Failure("no window with OpenGL 3.3 could be opened. Check the graphics driver.");

            SDL_GL_SetSwapInterval(1);
            Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public GL Gl { get; }

    /// <summary>Pixels.</summary>
    public int Width => Size.Width;

    /// <summary>Pixels.</summary>
    public int Height => Size.Height;

    /// <summary>The pointer's place comes in points. On some dense displays a point is several pixels wide.</summary>
    public float PixelsPerPoint => SDL_GetWindowPixelDensity(_window);

    public bool HasFocus => Is(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);

    public bool IsMinimised => Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    public bool IsCloseRequested { get; private set; }

    /// <summary>What Windows knows it by.</summary>
    internal nint Handle =>
        SDL_GetPointerProperty(SDL_GetWindowProperties(_window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);

    private (int Width, int Height) Size
    {
        get
        {
            var (width, height) = (0, 0);
            SDL_GetWindowSizeInPixels(_window, &width, &height);
            return (width, height);
        }
    }

    /// <exception cref="HostException">There is no display, or no OpenGL 3.3.</exception>
    public static GameWindow Open(WindowOptions options) => new(options);

    /// <summary>
    /// Takes the next thing that has happened, in order: to keys, mouse, size, focus or the close button.
    /// </summary>
    internal bool TryTakeEvent(out SDL_Event happened)
    {
        fixed (SDL_Event* taken = &happened)
        {
            if (!SDL_PollEvent(taken))
                return false;
        }

        IsCloseRequested |=
            happened.Type is SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED;
        return true;
    }

    /// <summary>Hides the pointer and keeps it here, or shows it again in the middle.</summary>
    internal void CapturePointer(bool isCaptured)
    {
        SDL_SetWindowRelativeMouseMode(_window, isCaptured);
        if (isCaptured)
            return;

        var (width, height) = (0, 0);
        SDL_GetWindowSize(_window, &width, &height);
        SDL_WarpMouseInWindow(_window, width / 2f, height / 2f);
    }

    /// <summary>Takes the keyboard, which an X server without a window manager gives to nobody by itself.</summary>
    internal void TakeFocus()
    {
        var properties = SDL_GetWindowProperties(_window);
        var display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display != 0)
            XFocus.Give(display, (nint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0));
    }

    public void Hide() => SDL_HideWindow(_window);

    /// <summary>Shows what was drawn into the default framebuffer.</summary>
    public void Present() => SDL_GL_SwapWindow(_window);

    public void Dispose()
    {
        if (_isDisposed)
            return;

        _isDisposed = true;
        Gl?.Dispose();
        if (_context is not null)
            SDL_GL_DestroyContext(_context);
        if (_window is not null)
            SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        Turn.Release();
    }

    private static HostException Failure(string reason) => new(SystemLibraries.DescribeMissing() ?? reason);

    /// <summary>
    /// Mesa's software renderer shades on every core. Where the game's own thread comes in between, all the others wait
    /// for the part of the picture that is held up there.
    /// </summary>
    private static void LeaveCoreToGame()
    {
        if (OperatingSystem.IsLinux() && Environment.ProcessorCount >= CoresToSpareOne)
            SDL_setenv_unsafe("LP_NUM_THREADS", $"{Environment.ProcessorCount - 1}", 0);
    }

    private static SDL_Window* CreateWindow(WindowOptions options)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        // A software renderer draws straight into the window.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, options.IsHidden ? 0 : 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, options.IsHidden ? 0 : 8);

        var flags =
            SDL_WindowFlags.SDL_WINDOW_OPENGL
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (options.IsHidden)
            return SDL_CreateWindow(
                options.Title,
                options.Width,
                options.Height,
                flags | SDL_WindowFlags.SDL_WINDOW_HIDDEN
            );

        var size = new Vector2(options.Width, options.Height) * FindScale(options);
        var window = SDL_CreateWindow(options.Title, (int)size.X, (int)size.Y, flags);
        SDL_SetWindowMinimumSize(window, SmallestWidth, SmallestHeight);
        if (options.Icon is { } icon)
            ShowIcon(window, icon);
        return window;
    }

    /// <summary>
    /// A dense display would show a window that is measured in pixels small, and a small one would cut it off.
    /// </summary>
    private static float FindScale(WindowOptions options)
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(display, &free))
            return 1f;

        var largest = LargestShare * Math.Min((float)free.w / options.Width, (float)free.h / options.Height);
        return Math.Min(largest, Math.Max(1f, SDL_GetDisplayContentScale(display)));
    }

    private static void ShowIcon(SDL_Window* window, ImageTexture icon)
    {
        fixed (Colour32* pixels = icon.Pixels.ToArray())
        {
            var surface = SDL_CreateSurfaceFrom(
                icon.Width,
                icon.Height,
                SDL_PIXELFORMAT_RGBA32,
                (nint)pixels,
                icon.Width * sizeof(Colour32)
            );
            // A texture begins at the bottom.
            SDL_FlipSurface(surface, SDL_FlipMode.SDL_FLIP_VERTICAL);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    private bool Is(SDL_WindowFlags state) => (SDL_GetWindowFlags(_window) & state) != 0;
}
