using System.Diagnostics;
using Housecat.Desktop.Controls;
using Housecat.Desktop.OpenGL;
using Housecat.Desktop.Sound;
using Housecat.Desktop.Windowing;
using Housecat.Engine;

namespace Housecat.Desktop.Hosting;

/// <summary>A runtime with a window and this machine's devices. Set the runtime up, then run it or step it.</summary>
public sealed class GameHost : IDisposable
{
    /// <summary>
    /// Milliseconds that a player who leaves has to wait for a load, and from one picture of it to the next.
    /// </summary>
    private const long TimeBetweenAnswers = 100;

    /// <summary>
    /// From one picture to the next while nobody sees them. A few are needed, since they get the device ready for what
    /// will be seen.
    /// </summary>
    private const int FramesToDarkPicture = 12;

    private readonly Stack<IDisposable> _owned = [];
    private readonly WindowOptions _windowOptions;
    private readonly WindowInput _input;
    private readonly GlDevice _device;
    private readonly EndSignals? _endSignals;
    private readonly Presenter? _presenter;
    private long _answeredAt;

    /// <param name="options">
    /// Input comes from the window unless these name another source. Only a real-time run has sound.
    /// </param>
    /// <exception cref="HostException">There is no display, or another copy uses the data folder.</exception>
    public GameHost(WindowOptions windowOptions, RuntimeOptions options)
    {
        try
        {
            _endSignals = options.IsRealTime ? Own(new EndSignals()) : null;
            if (options.DataFolder is not null && DataFolderLock.Take(options.DataFolder) is { } folderLock)
                Own(folderLock);

            _windowOptions = windowOptions;
            Window = Own(GameWindow.Open(windowOptions));
            _device = Own(new GlDevice(Window.Gl, Window.Width, Window.Height, hasWindow: !windowOptions.IsHidden));
            _input = new WindowInput(Window);
            var sound = options.IsRealTime ? Own(new SoundDevice()) : null;
            Runtime = Own(
                new Runtime(
                    options with
                    {
                        InputSource = options.InputSource ?? _input,
                        SoundOutput = sound,
                        GraphicsDevice = _device,
                        WhileLoading = options.IsRealTime ? AnswerDuringLoad : null,
                    }
                )
            );
            sound?.Open(Runtime.Log);
            _presenter = windowOptions.IsHidden ? null : new Presenter(Window, _device, Runtime);
            if (options.IsRealTime && OperatingSystem.IsWindows())
                LogOff.Watch(Window, Runtime.Dispose);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public GameWindow Window { get; }

    public Runtime Runtime { get; }

    /// <summary>The window was closed, the game quits or the process is told to end.</summary>
    public bool ShouldStop =>
        _endSignals is { HasArrived: true } || Window.IsCloseRequested || Runtime.Application.IsQuitRequested;

    private float FrameTime => 1f / Runtime.Time.TargetFrameRate;

    private bool TakesWindowInput => Runtime.Input.Source == _input;

    /// <summary>Plays in real time until it should stop.</summary>
    /// <param name="until">Asked between frames, for whoever has something else to do then.</param>
    public void Run(Func<bool>? until = null)
    {
        var clock = Stopwatch.StartNew();
        var pacer = new FramePacer();
        while (!ShouldStop && until?.Invoke() != true)
        {
            if (Runtime.Loop.IsHurried)
            {
                AdvanceInTheDark();
                pacer = new FramePacer();
                continue;
            }

            if (pacer.TimeToWait(clock.Elapsed.TotalSeconds) > 0)
                _presenter?.ShowInTime();
            Thread.Sleep(TimeSpan.FromSeconds(pacer.TimeToWait(clock.Elapsed.TotalSeconds)));
            Advance(pacer.TakeFrames(clock.Elapsed.TotalSeconds, FrameTime));
        }
    }

    /// <summary>Runs that many frames without waiting, and draws the last.</summary>
    public void Step(int frames = 1)
    {
        Advance(frames);
        _presenter?.Show();
    }

    /// <summary>
    /// As <see cref="Step"/>, but leaves a software renderer at work on the picture, which is shown just before the
    /// next one is drawn.
    /// </summary>
    public void Advance(int frames = 1)
    {
        var start = Stopwatch.GetTimestamp();
        ReadWindow();
        var isVisible = !Window.IsMinimised;
        if (isVisible)
            _device.Resize(Window.Width, Window.Height);
        for (var frame = 1; frame <= frames; frame++)
            Runtime.RunFrame(FrameTime, draw: isVisible && frame == frames);

        if (isVisible)
            _presenter?.Take(Stopwatch.GetElapsedTime(start));
    }

    public void Dispose()
    {
        // The player is done, though the save may still have to be written.
        Window?.Hide();
        while (_owned.TryPop(out var owned))
            owned.Dispose();
    }

    private T Own<T>(T disposable)
        where T : IDisposable
    {
        _owned.Push(disposable);
        return disposable;
    }

    private void AdvanceInTheDark()
    {
        for (var frame = 1; frame < FramesToDarkPicture && Runtime.Loop.IsHurried; frame++)
            Runtime.RunFrame(FrameTime, draw: false);
        Advance();
    }

    private void ReadWindow()
    {
        ReadEvents();
        if (!TakesWindowInput)
            return;

        Runtime.Application.SetFocus(Window.HasFocus || _windowOptions.IsHidden);
        Runtime.Application.SetPaused(Window.IsMinimised);
    }

    private void ReadEvents()
    {
        _answeredAt = Environment.TickCount64;
        if (TakesWindowInput)
            _input.Collect();
        else
            while (Window.TryTakeEvent(out _)) { }
    }

    private void AnswerDuringLoad()
    {
        if (Environment.TickCount64 - _answeredAt < TimeBetweenAnswers)
            return;

        ReadEvents();
        if (!ShouldStop)
        {
            if (!Window.IsMinimised)
                _presenter?.ShowLoadingPicture();
            return;
        }

        // Half a scene cannot be taken apart. So the runtime, which we own last, only saves.
        Window.Hide();
        Runtime.Settings.Dispose();
        _owned.Pop();
        Dispose();
        Environment.Exit(0);
    }
}
