using Housecat.Engine;
using Housecat.Engine.Routines;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Startup;

public sealed partial class CorvennaManager
{
    private const int SecondsBetweenPings = 20;

    /// <summary>Seconds, over every run of this installation.</summary>
    internal static int StoredPlayTime => Store.GetInt(StoredKeys.PlayTime);

    /// <summary>
    /// Counts play time, and reports each second's frame rate against the level that was being played.
    /// </summary>
    private static IEnumerator<Wait> PingRoutine()
    {
        var state = State;
        var clock = Runtime.Current.Time;
        var timeFPS = clock.RealTime;
        var timeSendFPS = 0;
        var sessionPlayTime = StoredPlayTime;
        var prevLevelState = state._level_started;
        var fpsList = new List<int>(SecondsBetweenPings);
        state.framesCountFPS = 0;

        // With the key in place, only the ticks that send a ping allocate.
        Store.SetInt(StoredKeys.PlayTime, sessionPlayTime);

        while (true)
        {
            yield return Wait.RealSeconds(1);
            timeSendFPS++;
            Store.SetInt(StoredKeys.PlayTime, ++sessionPlayTime);

            var fps = (int)(state.framesCountFPS / (clock.RealTime - timeFPS));
            timeFPS = clock.RealTime;
            state.framesCountFPS = 0;

            var changed = prevLevelState != state._level_started;
            if (changed || timeSendFPS >= SecondsBetweenPings)
            {
                var (level, stage) = prevLevelState ? (StoredLevel, StoredStage) : (0, 0);
                SendFPSEvent("ping", level, stage, $"[{string.Join(',', fpsList)}]");
                fpsList.Clear();
                timeSendFPS = 0;
                Store.Flush();
            }

            // A second in which a level began or ended belongs to neither side.
            if (!changed)
                fpsList.Add(fps);
            prevLevelState = state._level_started;
        }
    }
}
