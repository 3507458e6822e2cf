using Housecat.Dev.Listening;
using Housecat.Engine;
using Housecat.Game.Application.Scenes;
using Housecat.Walkthroughs;

namespace Housecat.Dev.Sessions;

/// <summary>A game that plays itself for a recorder, with nothing to see.</summary>
internal sealed class ListenedGame(Runtime runtime, SceneType scene, Recorder recorder, float seconds)
    : TestGame(runtime, scene)
{
    /// <exception cref="OperationCanceledException">Enough has been heard.</exception>
    protected override void RunFrame()
    {
        if (recorder.Seconds >= seconds)
            throw new OperationCanceledException();

        base.RunFrame();
        recorder.Record(1f / Runtime.Time.TargetFrameRate);
    }
}
