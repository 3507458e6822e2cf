/*
 * Runs a loop that asks the server for its time and treats NoTime as being offline.
 * OfflineTimeTracker adds offline time to a total in Settings, in portions of at least
 * WaitForSecounds, and on the next answer sends the total as an event and clears it. As the total
 * is stored, time from an earlier run is reported too.
 */
using System.Globalization;
using Housecat.Engine;
using Housecat.Engine.Routines;
using Housecat.Publisher.Startup;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.ServerTime;

/// <summary>Totals the time played without reaching the server, and reports it once the server answers again.</summary>
internal static class CorvennaOfflineManager
{
    private const float SecondsBetweenProbes = 1;

    /// <summary>How long the server must stay away before the time is added to the total.</summary>
    public static float WaitForSecounds
    {
        // Zero until set, in which case each failed probe after the first adds its time at once.
        get => State.Step;
        set => State.Step = value;
    }

    private static Tracking State => Runtime.Current.State<Tracking>();

    /// <summary>
    /// Loop holds a single routine, so call CancelOfflineTask before starting again; otherwise the
    /// earlier loop can no longer be stopped from here.
    /// </summary>
    public static void StartTracking() => State.Loop = CorvennaManager.Run(OfflineTimePingAsync());

    public static void CancelOfflineTask()
    {
        State.Loop?.Stop();
        State.Loop = null;
    }

    private static IEnumerator<Wait> OfflineTimePingAsync()
    {
        while (true)
        {
            // Taken before the request, so the time a slow probe takes is counted only in a later
            // round.
            var now = Runtime.Current.Time.RealTime;
            using (var probe = CorvennaServerManager.RequestTime())
            {
                yield return Wait.For(probe);
                OfflineTimeTracker(now, CorvennaServerManager.ReadTime(probe.Answer));
            }

            yield return Wait.RealSeconds(SecondsBetweenProbes);
        }
    }

    private static void OfflineTimeTracker(float now, int serverTime)
    {
        var state = State;
        var total = Runtime.Current.Settings.GetFloat(StoredKeys.OfflineTime);
        if (!IsServerOffline(serverTime))
        {
            // Offline seconds since the last addition, too few to make a full portion, are dropped
            // here.
            state.StretchStart = null;
            if (total == 0)
                return;

            SendEvent(AdjustTimeForAnalytics(total));
            StoreTotal(0);
        }
        else if (state.StretchStart is not { } start)
        {
            state.StretchStart = Runtime.Current.Time.RealTime;
        }
        else if (now - start >= WaitForSecounds)
        {
            // With a limit of 10 and a stretch from 100, a failed probe begun at 105 adds nothing;
            // one begun at 111 adds 11 and moves the start to 111, so no second counts twice.
            StoreTotal(total + (now - start));
            state.StretchStart = now;
        }
    }

    private static void StoreTotal(float seconds)
    {
        Runtime.Current.Settings.SetFloat(StoredKeys.OfflineTime, seconds);
        Runtime.Current.Settings.Flush();
    }

    private static bool IsServerOffline(int serverTime) => serverTime == CorvennaServerManager.NoTime;

    /// <summary>
    /// Halves go to the even number: 2.5 is sent as "2" and 3.5 as "4".
    /// </summary>
    private static string AdjustTimeForAnalytics(float seconds) =>
        MathF.Round(seconds, MidpointRounding.ToEven).ToString("0", CultureInfo.InvariantCulture);

    private static void SendEvent(string context) =>
        CorvennaManager.SendEvent("offline_time", level: 0, stage: 0, context);

    private sealed class Tracking
    {
        public float Step;
        public Routine? Loop;

        /// <summary>The real time from which offline seconds are yet to be added; null while online.</summary>
        public float? StretchStart;
    }
}
