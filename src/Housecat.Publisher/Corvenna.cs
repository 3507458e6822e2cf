/*
 * Gives the game one static class to call, and hands nearly all the work to CorvennaManager. Init
 * has to come first, since it begins the start-up that the other calls depend on. Three things are
 * handled differently: the SendEvent overloads check a remote switch before they forward,
 * ShowGDPRPopup goes straight to GdprPopup, and LogException goes to CorvennaDebug, which comes
 * back through SendEvent with its reports. The class stores no state of its own beyond the info
 * object, whose properties read the manager's state.
 */
using Housecat.Publisher.Ads;
using Housecat.Publisher.Consent;
using Housecat.Publisher.Diagnostics;
using Housecat.Publisher.Localisation;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.Startup;

namespace Housecat.Publisher;

/// <summary>The SDK's front door. Until start-up has finished, events are dropped and ads are unavailable.</summary>
public static class Corvenna
{
    /// <summary>
    /// Can be created before start-up because it copies nothing: its properties look up the
    /// manager's state each time they are read.
    /// </summary>
    public static readonly CorvennaInfo info = new();

    /// <summary>
    /// Read afresh on each access, so a caller can poll it to learn when start-up has finished.
    /// </summary>
    public static bool initialized => CorvennaManager.initialized;
    public static string appVersion => CorvennaManager.State.appVersion;
    public static bool debug => CorvennaManager.IsDebuggable();
    public static string BrimlarkSchema => CorvennaManager.State.BrimlarkSchema;
    public static string BrimlarkHost => CorvennaManager.State.BrimlarkHost;
    /// <summary>
    /// The port is text like its neighbours, so a caller who needs a number has to parse it.
    /// </summary>
    public static string BrimlarkPort => CorvennaManager.State.BrimlarkPort;
    public static string BrimlarkKey => CorvennaManager.State.BrimlarkKey;

    /// <summary>
    /// Guards only the two SendEvent overloads below. The level, currency, progression and promo
    /// calls do not ask it, so switching custom events off does not stop them here. The wider
    /// switch, events_disable_all, is checked in CorvennaPlatformManager.SendEvent.
    /// </summary>
    private static bool AllowsCustomEvents => !CorvennaRemoteConfig.gameInternalSettings.events_disable_custom;

    public static void Init() => CorvennaManager.Init();

    /// <summary>
    /// For events without a level or stage of their own; the manager's overload settles what is
    /// reported for those. The event is dropped without a word to the caller when custom events are
    /// disabled.
    /// </summary>
    public static void SendEvent(string eventName, string context)
    {
        if (AllowsCustomEvents)
            CorvennaManager.SendEvent(eventName, context);
    }

    /// <summary>
    /// Same check as the shorter overload, but the caller names the level and stage. CorvennaDebug
    /// uses the shorter one.
    /// </summary>
    public static void SendEvent(string eventName, int level, int stage, string context)
    {
        if (AllowsCustomEvents)
            CorvennaManager.SendEvent(eventName, level, stage, context);
    }

    public static void SendEventPromoShow(string promoTargetAppName, string placement) =>
        CorvennaManager.SendEventPromoShow(promoTargetAppName, placement);

    public static void SendEventPromoClick(string promoTargetAppName, string placement) =>
        CorvennaManager.SendEventPromoClick(promoTargetAppName, placement);

    public static void LevelStart(int level, string context) => CorvennaManager.LevelStart(level, context);

    public static void LevelComplete(int level, string context) => CorvennaManager.LevelComplete(level, context);

    public static void LevelFail(int level, string context) => CorvennaManager.LevelFail(level, context);

    public static void StageStart(int level, int stage, string context) =>
        CorvennaManager.StageStart(level, stage, context);

    public static void StageComplete(int level, int stage, string context) =>
        CorvennaManager.StageComplete(level, stage, context);

    public static void StageFail(int level, int stage, string context) =>
        CorvennaManager.StageFail(level, stage, context);

    /// <summary>
    /// In these four currency calls the amount and the total are neighbouring ints, so swapped
    /// arguments would compile and go out as wrong figures. Keep the order: the change first, then
    /// the total.
    /// </summary>
    public static void SoftIncome(int amount, int total, string place) =>
        CorvennaManager.SoftIncome(amount, total, place);

    public static void SoftOutcome(int amount, int total, string place) =>
        CorvennaManager.SoftOutcome(amount, total, place);

    public static void HardIncome(int amount, int total, string place) =>
        CorvennaManager.HardIncome(amount, total, place);

    public static void HardOutcome(int amount, int total, string place) =>
        CorvennaManager.HardOutcome(amount, total, place);

    /// <summary>
    /// The stage is a string here, unlike the int of StageStart, and a world name stands where the
    /// level would be. The three progression calls take the same world, stage and seq; only
    /// completion adds a duration.
    /// </summary>
    public static void ProgressionStart(string world, string stage, int seq) =>
        CorvennaManager.ProgressionStart(world, stage, seq);

    public static void ProgressionCompleted(string world, string stage, int seq, int duration) =>
        CorvennaManager.ProgressionCompleted(world, stage, seq, duration);

    public static void ProgressionFailed(string world, string stage, int seq) =>
        CorvennaManager.ProgressionFailed(world, stage, seq);

    public static void LogGameLoadTime() => CorvennaManager.LogGameLoadTime();

    public static void CrashlyticsCustomKey(string key, string value) =>
        CorvennaManager.CrashlyticsCustomKey(key, value);

    /// <summary>
    /// The answer is for one placement and may change with the next call, so ask again just before
    /// offering an ad.
    /// </summary>
    public static bool RewardedAvailable(string placement) => CorvennaManager.RewardedAvailable(placement);

    /// <summary>Reports that a button offering an ad is on screen, and whether there is an ad behind it.</summary>
    public static void RewardedButtonActive(string placement) => CorvennaManager.RewardedButtonActive(placement);

    /// <inheritdoc cref="CorvennaAds.ShowRewarded"/>
    public static void ShowRewarded(string placement, Action<bool>? onRewardedCallback) =>
        CorvennaManager.ShowRewarded(placement, onRewardedCallback);

    /// <summary>Unix seconds, or -1. Holds up the frame for as much as 3 s.</summary>
    public static int GetServerTime() => CorvennaManager.GetServerTime();

    public static void ShowRatePopup() => CorvennaManager.ShowRatePopup();

    /// <summary>
    /// Opens without looking at the stored consent first, so it also serves a settings menu: a
    /// player who has agreed gets the reminder with its Close button. Inside a consent region the
    /// mediation's dialog appears instead.
    /// </summary>
    public static void ShowGDPRPopup() => GdprPopup.ShowPopup();

    /// <summary>
    /// The values are passed on by position, so val1 belongs to the placeholder {1} and val5 to
    /// {5}.
    /// </summary>
    public static string GetLocalizedText(
        string key,
        string? val1 = null,
        string? val2 = null,
        string? val3 = null,
        string? val4 = null,
        string? val5 = null
    ) => CorvennaManager.GetLocalizedText(key, val1, val2, val3, val4, val5);

    public static void OverrideLanguage(CorvennaLanguages language) => CorvennaManager.OverrideLanguage(language);

    /// <summary>
    /// May send nothing at once, since CorvennaDebug gathers reports and flushes them at intervals.
    /// The reports go out as custom events and so obey the same remote switch.
    /// </summary>
    public static void LogException(string exception, string stackTrace) =>
        CorvennaDebug.LogCallback(exception, stackTrace);
}
