using System.Diagnostics;
using Housecat.Desktop.OpenGL;
using Housecat.Desktop.Windowing;
using Housecat.Engine;
using Housecat.Engine.Graphics.Devices;

namespace Housecat.Desktop.Hosting;

/// <summary>
/// Brings the pictures to the window. A software renderer is left at work on the last one while the game goes on, and
/// the scene gets softer before pictures come late.
/// </summary>
internal sealed class Presenter
{
    private readonly GameWindow _window;
    private readonly GlDevice _device;
    private readonly Runtime _runtime;
    private readonly SceneResolution? _resolution;
    private bool _hasPicture;

    /// <summary>Of the last picture, if it was in time. A late one is shown within the next step.</summary>
    private TimeSpan _timeToShow;

    public Presenter(GameWindow window, GlDevice device, Runtime runtime)
    {
        (_window, _device, _runtime) = (window, device, runtime);
        if (device.Kind != DeviceKind.Software)
            return;

        _resolution = new SceneResolution(secondsForPicture: 1f / runtime.Time.TargetFrameRate);
        device.ReplacingPicture += Show;
    }

    /// <summary>Takes over a picture that has been drawn.</summary>
    /// <param name="preparation">The time that it took, with the game's frames before it.</param>
    public void Take(TimeSpan preparation)
    {
        _hasPicture = true;
        if (_resolution is null)
        {
            Show();
            return;
        }

        _device.FinishPicture();
        var graphics = _runtime.Graphics;
        if (_runtime.Loop.IsHurried)
        {
            // A load and the dark frames after it say nothing about what will be seen. But they show both kinds of
            // picture once, for which the device has shaders of its own to compile.
            graphics.RenderScale = graphics.RenderScale < 1 ? 1 : SceneResolution.Softer;
        }
        else if (_runtime.Time.TimeScale == 0 || graphics.MainCamera is { StaysSharp: true })
        {
            graphics.RenderScale = 1;
        }
        else
        {
            _resolution.Count((preparation + _timeToShow).TotalSeconds);
            graphics.RenderScale = _resolution.Scale;
        }
        _timeToShow = default;
    }

    /// <summary>When there is nothing else to do.</summary>
    public void ShowInTime()
    {
        var start = Stopwatch.GetTimestamp();
        Show();
        _timeToShow = Stopwatch.GetElapsedTime(start);
    }

    /// <summary>In the middle of a load.</summary>
    public void ShowLoadingPicture()
    {
        Show();
        if (!_runtime.Interface.DrawLoadingPicture())
            return;

        _device.FinishPicture();
        _window.Present();
    }

    public void Show()
    {
        if (!_hasPicture)
            return;

        _hasPicture = false;
        _device.FinishPicture();
        _window.Present();
    }
}
