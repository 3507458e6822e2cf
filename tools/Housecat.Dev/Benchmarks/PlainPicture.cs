using System.Diagnostics;
using Housecat.Desktop.Hosting;
using Housecat.Desktop.OpenGL;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Maths;

namespace Housecat.Dev.Benchmarks;

/// <summary>
/// Times each picture as the player sees it, then the same view all in one colour, without shadows, smoothing or
/// interface: no picture of those shapes can cost less here.
/// </summary>
internal sealed class PlainPicture : IDisposable
{
    private static readonly Shader Plain = new(
        "Plain",
        """
        #include "Common.glsl"
        #ifdef VERTEX
        void main() { gl_Position = toClip(toWorld(inPosition)); }
        #endif
        #ifdef FRAGMENT
        void main() { outColour = vec4(0.5); }
        #endif
        """
    );

    private readonly GameHost _host;
    private readonly Material _plain = new(Plain);
    private RenderingData? _view;
    private long _start;

    public PlainPicture(GameHost host)
    {
        _host = host;
        host.Runtime.Graphics.AddingPasses += OnStart;
    }

    /// <summary>Milliseconds of each picture, from the first shadow to the window.</summary>
    public List<double> FullTimes { get; } = [];

    /// <summary>Milliseconds of the same views in one colour.</summary>
    public List<double> PlainTimes { get; } = [];

    /// <summary>Call it right after the host has shown a picture.</summary>
    public void Compare()
    {
        if (_view is not { } view)
            return;

        FullTimes.Add(Stopwatch.GetElapsedTime(_start).TotalMilliseconds);
        _start = Stopwatch.GetTimestamp();
        Draw(view);
        ((GlDevice)_host.Runtime.Graphics.Device).FinishPicture();
        _host.Window.Present();
        PlainTimes.Add(Stopwatch.GetElapsedTime(_start).TotalMilliseconds);
        _view = null;
    }

    public void Dispose() => _host.Runtime.Graphics.AddingPasses -= OnStart;

    private void OnStart(PassQueue passes, in RenderingData data)
    {
        if (!data.IsShown)
            return;

        // Screens and mirrors in the scene come first, and belong to the picture.
        if (_view is null)
            _start = Stopwatch.GetTimestamp();
        _view = data;
    }

    private void Draw(in RenderingData view)
    {
        var commands = _host.Runtime.Graphics.Commands;
        commands.SetTarget(null);
        commands.SetView(view.View);
        commands.Clear(Colour.Black);
        foreach (var item in view.Visible.All)
            commands.DrawGuarded(item.Renderer, _plain, item.Slot);
        foreach (var item in view.Overlay.All)
            commands.DrawGuarded(item.Renderer, _plain, item.Slot);
    }
}
