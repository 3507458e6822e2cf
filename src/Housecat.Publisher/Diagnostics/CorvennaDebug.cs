/*
 * Gathers exception reports in the runtime's state and sends them as "engine_exception" events in
 * batches. LogCallback trims a report with Fit, adds it unless an equal one is waiting, and
 * flushes the list once more than five seconds have passed since the last flush. No timer is
 * involved, so a waiting report leaves with a later call.
 */
using Housecat.Engine;
using Housecat.Publisher.Json;

namespace Housecat.Publisher.Diagnostics;

/// <summary>Turns uncaught exceptions into analytics events, without flooding when one comes every frame.</summary>
internal static class CorvennaDebug
{
    /// <summary>Characters, which leaves the JSON room within an event's context.</summary>
    private const int MaxReportLength = 9000;
    private const float SecondsBetweenFlushes = 5;

    public static void LogCallback(string condition, string stackTrace)
    {
        var runtime = Runtime.Current;
        var pending = runtime.State<Pending>();
        var report = Fit(runtime.Scene.Name, condition, stackTrace);
        // Reports are records and compare by value, so the same exception thrown every frame takes
        // up one entry per flush.
        if (!pending._exceptionList.Contains(report))
            pending._exceptionList.Add(report);

        if (runtime.Time.RealTime - pending._lastEventTimestamp <= SecondsBetweenFlushes)
            return;

        pending._lastEventTimestamp = runtime.Time.RealTime;
        pending._exceptionList.ForEach(Send);
        pending._exceptionList.Clear();
    }

    private static CorvennaEngineException Fit(string scene, string condition, string stackTrace)
    {
        // The scene name, the condition and the trace share 9000 characters, in that order of
        // priority. With a scene name of 5 and a condition of 200, the trace may have 8795. A
        // condition of 9500 is cut to 8995 and leaves a negative room, which Cut clamps to 0, so
        // the trace is empty.
        var room = MaxReportLength - scene.Length;
        return new(scene, Cut(condition, room), Cut(stackTrace, room - condition.Length));
    }

    private static string Cut(string text, int room) => text[..Math.Clamp(room, 0, text.Length)];

    private static void Send(CorvennaEngineException report)
    {
        // Caught for each report, so that one failure neither holds back the rest nor keeps
        // LogCallback from clearing the list.
        try
        {
            Corvenna.SendEvent("engine_exception", JsonText.Of(report));
        }
        catch (Exception error)
        {
            Runtime.Current.Log.Error(error.Message);
        }
    }

    private sealed class Pending
    {
        public readonly List<CorvennaEngineException> _exceptionList = [];
        public float _lastEventTimestamp;
    }
}
