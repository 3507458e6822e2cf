using Housecat.Content;
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Logging;
using Housecat.Game.Application.Scenes;

namespace Housecat.Dev.Sessions;

/// <summary>The whole game without a window, one frame into a scene, with every complaint of its log kept.</summary>
internal sealed class HeadlessGame : IDisposable
{
    /// <param name="isRealTime">
    /// Lets jobs outlast their frame, as in the window. Then no two runs are quite the same.
    /// </param>
    public HeadlessGame(SceneType scene, int seed = 1, bool isRealTime = false)
    {
        Runtime = new Runtime(
            new RuntimeOptions
            {
                Seed = seed,
                InputSource = Input,
                IsRealTime = isRealTime,
            }
        );
        Runtime.Log.OnEntry += entry =>
        {
            if (entry.Level is LogLevel.Warning or LogLevel.Error)
                Complaints.Add(entry);
        };
        HousecatGame.Start(Runtime, scene);
        Step();
    }

    public Runtime Runtime { get; }

    public ScriptedInput Input { get; } = new();

    public List<LogEntry> Complaints { get; } = [];

    public void Step() => Runtime.RunFrame(1f / Runtime.Time.TargetFrameRate);

    public void Dispose() => Runtime.Dispose();
}
