using System.Diagnostics;
using Housecat.Desktop.Hosting;
using Housecat.Game.Application.Scenes;
using Housecat.Walkthroughs;

namespace Housecat.Dev.Sessions;

/// <summary>A game that plays itself in a window, no faster than a player would.</summary>
internal sealed class WatchedGame(GameHost host, SceneType scene) : TestGame(host.Runtime, scene)
{
    private const int MostFramesPerDrawing = 4;

    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private TimeSpan _nextFrameAt;
    private int _undrawnFrames;

    /// <exception cref="OperationCanceledException">The window was closed.</exception>
    protected override void RunFrame()
    {
        if (host.ShouldStop)
            throw new OperationCanceledException();

        var frameTime = TimeSpan.FromSeconds(1) / host.Runtime.Time.TargetFrameRate;
        var lateness = _clock.Elapsed - _nextFrameAt;
        if (lateness < TimeSpan.Zero)
            Thread.Sleep(-lateness);
        if (lateness > frameTime && ++_undrawnFrames < MostFramesPerDrawing)
        {
            host.Runtime.RunFrame((float)frameTime.TotalSeconds, draw: false);
            _nextFrameAt += frameTime;
            return;
        }

        // Time that can't be made up is forgotten.
        _nextFrameAt = (lateness > frameTime ? _clock.Elapsed : _nextFrameAt) + frameTime;
        _undrawnFrames = 0;
        host.Step();
    }
}
