using Housecat.Dev.Listening;
using Housecat.Engine;
using Housecat.Game.Application.Scenes;
using Housecat.Walkthroughs;

namespace Housecat.Dev.Sessions;

/// <summary>A game that plays itself for a recorder, with nothing to see.</summary>
internal sealed class ListenedGame(Runtime runtime, SceneType scene, Recorder recorder) : TestGame(runtime, scene)
{
    private double _end = double.MaxValue;

    public void StopAfter(double seconds) => _end = seconds;

    /// <summary>Does nothing until the scene makes way for another.</summary>
    public void Stay()
    {
        for (var scene = Scene; Scene == scene; )
            RunFrames();
    }

    /// <exception cref="OperationCanceledException">Enough has been heard.</exception>
    protected override void RunFrame()
    {
        if (recorder.Seconds >= _end)
            throw new OperationCanceledException();

        base.RunFrame();
        recorder.Record(1f / Runtime.Time.TargetFrameRate);
    }
}
