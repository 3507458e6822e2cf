/*
 * Holds the static entry points of the SDK and the scene component behind them. Init creates the
 * one instance kept in State, and Run starts routines on it. Callbacks from the platform only
 * store their value in State, where waiting routines look for it. The component's own events count
 * frames for PingRoutine, note when the player leaves, and pass logged exceptions to
 * CorvennaDebug.
 */
using Housecat.Engine;
using Housecat.Engine.Logging;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Storage;
using Housecat.Publisher.Ads;
using Housecat.Publisher.Diagnostics;
using Housecat.Publisher.Localisation;
using Housecat.Publisher.Platform;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.ServerTime;

namespace Housecat.Publisher.Startup;

/// <summary>Starts the SDK and runs its routines. Its state belongs to the runtime, so most of it is static.</summary>
public sealed partial class CorvennaManager : Behaviour
{
    /// <summary>Seconds out of focus beyond which coming back counts as a new start.</summary>
    private const int LongestBreak = 119;

    public static bool initialized => State.initialized;

    internal static ManagerState State => Runtime.Current.State<ManagerState>();

    /// <summary>
    /// Rounds to the nearest second instead of cutting off, so 99.6 becomes 100.
    /// </summary>
    internal static int CurrentTimestampInSeconds =>
        (int)Math.Round((Runtime.Current.Application.Now - DateTimeOffset.UnixEpoch).TotalSeconds);

    private static SettingsStore Store => Runtime.Current.Settings;

    /// <summary>
    /// InitRoutine polls this value and goes on only when it equals ConsentDone, case included.
    /// </summary>
    public static void GooleCMPCallback(string status) => State.googleCMPPopupStatus = status;

    public static void TrackingPopupCallback(string status) => State.trackingPopupStatus = status;

    public static void GetFcmTokenFromIos(string token) => State.FCMTokenFromIos = token;

    internal static bool IsDebuggable() => CorvennaRemoteConfig.State.debug;

    internal static void CrashlyticsCustomKey(string key, string value = "") =>
        CorvennaPlatformManager.CrashlyticsCustomKey(key, value);

    internal static int GetServerTime() => CorvennaServerManager.GetServerTime();

    internal static void ShowRatePopup() => CorvennaPlatformManager.showRatePopup();

    internal static string GetLocalizedText(
        string key,
        string? val1,
        string? val2,
        string? val3,
        string? val4,
        string? val5
    ) => CorvennaLocalization.GetLocalizedText(key, val1, val2, val3, val4, val5);

    internal static void OverrideLanguage(CorvennaLanguages language) =>
        CorvennaLocalization.OverrideLanguage(language);

    internal static bool RewardedAvailable(string placement) => CorvennaAds.RewardedAvailable(placement);

    /// <summary>
    /// Shows no ad: it only reports whether one was ready for this placement, as rew_pre or
    /// rew_nofill.
    /// </summary>
    internal static void RewardedButtonActive(string placement) =>
        SendAdEvent(
            RewardedAvailable(placement) ? "rew_pre" : "rew_nofill",
            placement,
            context: placement,
            batchMode: true
        );

    internal static void ShowRewarded(string placement, Action<bool>? onRewardedCallback) =>
        CorvennaAds.ShowRewarded(placement, onRewardedCallback);

    /// <summary>
    /// Before Init this throws straight to the caller, as AfterInit guards only the action it runs.
    /// Between Init and the end of start-up, routines are accepted and can wait.
    /// </summary>
    internal static Routine Run(IEnumerator<Wait> routine) =>
        (State.instance ?? throw new InvalidOperationException("The publisher SDK has not been started.")).StartRoutine(
            routine
        );

    protected override void OnEnable() => Log.OnEntry += ReportException;

    protected override void OnDisable()
    {
        Log.OnEntry -= ReportException;
        CorvennaOfflineManager.CancelOfflineTask();
    }

    /// <summary>
    /// PingRoutine divides this count by the elapsed time about once a second and sets it back to
    /// 0.
    /// </summary>
    protected override void OnFrame() => State.framesCountFPS++;

    /// <summary>
    /// Focus lost at second 1000 and regained at 1119 is a break of 119 and changes nothing, while
    /// a return at 1120 opens a new session and sends app_start. A timePause of 0 means that the
    /// application has not been left in this run.
    /// </summary>
    protected override void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus)
        {
            State.timePause = CurrentTimestampInSeconds;
        }
        // Before start-up has finished there may be no consent, and the platform's side must not be started.
        else if (initialized && State.timePause > 0 && CurrentTimestampInSeconds - State.timePause > LongestBreak)
        {
            // Comes before the event so that app_start falls in the new session.
            StartPlatformSession();
            SendEvent("app_start", "");
        }
    }

    protected override void OnAppPause(bool isPaused)
    {
        if (!isPaused)
            return;

        State.timePause = CurrentTimestampInSeconds;
        // PingRoutine stores play time each second but flushes only with a ping, so this saves the
        // seconds counted since the last one. Resuming needs no work here, as OnFocusChanged
        // handles the return.
        Store.Flush();
    }

    private void ReportException(LogEntry entry)
    {
        // Any thread may log, and the SDK belongs to the main one.
        if (entry.Exception is { } error)
            Runtime.Loop.Post(() =>
                CorvennaDebug.LogCallback($"{error.GetType().Name}: {error.Message}", error.StackTrace ?? "")
            );
    }

    /// <summary>
    /// Whatever goes wrong in <paramref name="action"/> is only noted: reporting must never disturb the game.
    /// </summary>
    private static IEnumerator<Wait> AfterInit(Action action)
    {
        // Kept outside the try because C# does not allow yield return in a try block that has a
        // catch.
        yield return Wait.Until(() => initialized);
        try
        {
            action();
        }
        catch (Exception error)
        {
            Runtime.Current.Log.Warning($"[Publisher] A report was dropped. {error.Message}");
        }
    }
}
