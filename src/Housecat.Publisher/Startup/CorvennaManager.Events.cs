/*
 * Turns game progress, currency, promotion and frame-rate reports into named events and hands them
 * to CorvennaPlatformManager. Callers that give no level or stage get the stored ones, which
 * LevelStart and StageStart write, so those two must run for later events to carry the right
 * position. The level methods also set State._level_started, which PingRoutine watches to decide
 * which level a batch of frame rates belongs to. Apart from SendEventAfterInit, these methods send
 * at once and do not wait for start-up to finish.
 */
using Housecat.Publisher.Json;
using Housecat.Publisher.Platform;
using Housecat.Publisher.RemoteConfig;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Startup;

public sealed partial class CorvennaManager
{
    private static int StoredLevel => Store.GetInt(StoredKeys.Level);
    private static int StoredStage => Store.GetInt(StoredKeys.Stage);

    /// <summary>
    /// Level and stage come from the store at the moment of sending, so an event reports the last
    /// level started even after that level has ended.
    /// </summary>
    internal static void SendEvent(string eventName, string context) =>
        SendEvent(eventName, StoredLevel, StoredStage, context);

    internal static void SendEvent(string eventName, int level, int stage, string context) =>
        CorvennaPlatformManager.SendEvent(eventName, level, stage, context);

    /// <summary>
    /// The name and context are fixed by the caller now, but the stored level and stage are read
    /// only when the action runs. An exception while sending is logged by AfterInit and does not
    /// reach the caller.
    /// </summary>
    internal static void SendEventAfterInit(string eventName, string context) =>
        Run(AfterInit(() => SendEvent(eventName, context)));

    /// <summary>
    /// For ad events without network details: the network fields go out blank and the revenue as 0.
    /// </summary>
    internal static void SendAdEvent(string eventName, string placement, string context, bool batchMode) =>
        SendAdEvent(eventName, placement, networkName: "", networkPlacementID: "", revenue: 0, context, batchMode);

    internal static void SendAdEvent(
        string eventName,
        string placement,
        string networkName,
        string networkPlacementID,
        double revenue,
        string context,
        bool batchMode
    ) =>
        CorvennaPlatformManager.SendEvent(
            eventName,
            StoredLevel,
            StoredStage,
            context,
            fps: "",
            placement,
            networkName,
            networkPlacementID,
            revenue,
            batchMode
        );

    internal static void LevelStart(int level, string context)
    {
        CrashlyticsCustomKey("level_start", $"{level}");
        // The level is passed explicitly because the store still holds the previous one here.
        // Stage 0 goes with level events, whatever stage is stored.
        SendEvent("level_start", level, 0, context);
        // LevelComplete and LevelFail leave this value in place, so events between levels still
        // carry it.
        Store.SetInt(StoredKeys.Level, level);
        SaveSettings();
        State._level_started = true;
    }

    internal static void LevelComplete(int level, string context)
    {
        SendEvent("level_complete", level, 0, context);
        State._level_started = false;

        // If several entries name the same level, the first one wins. A null or empty token means
        // that nothing is tracked for this level.
        var token = CorvennaRemoteConfig.GetParsedTokens().FirstOrDefault(entry => entry.endLevel == level).endToken;
        if (!string.IsNullOrEmpty(token))
            PublisherBackends.Current.Attribution.TrackEvent(
                token,
                new Dictionary<string, string> { ["level"] = $"{level}" }
            );

        // The test for a positive level keeps a configured 0 from matching level 0. With
        // firebase_level_end at 10, only completing level 10 makes the call.
        if (level > 0 && level == CorvennaRemoteConfig.gameSettings.firebase_level_end)
            CorvennaPlatformManager.FirebaseLevelEnd(level);
    }

    internal static void LevelFail(int level, string context)
    {
        SendEvent("level_fail", level, 0, context);
        State._level_started = false;
    }

    internal static void StageStart(int level, int stage, string context)
    {
        SendEvent("stage_start", level, stage, context);
        // Only the stage is stored. The level argument goes into this event alone, and later
        // events take theirs from LevelStart.
        Store.SetInt(StoredKeys.Stage, stage);
        SaveSettings();
    }

    internal static void StageComplete(int level, int stage, string context) =>
        SendEvent("stage_complete", level, stage, context);

    internal static void StageFail(int level, int stage, string context) =>
        SendEvent("stage_fail", level, stage, context);

    internal static void SoftIncome(int amount, int total, string place) =>
        SendCurrencyEvent("soft_income", amount, total, place);

    internal static void SoftOutcome(int amount, int total, string place) =>
        SendCurrencyEvent("soft_outcome", amount, total, place);

    internal static void HardIncome(int amount, int total, string place) =>
        SendCurrencyEvent("hard_income", amount, total, place);

    internal static void HardOutcome(int amount, int total, string place) =>
        SendCurrencyEvent("hard_outcome", amount, total, place);

    internal static void SendEventPromoShow(string promoTargetAppName, string placement) =>
        SendPromoEvent("promo_show", promoTargetAppName, placement);

    internal static void SendEventPromoClick(string promoTargetAppName, string placement) =>
        SendPromoEvent("promo_click", promoTargetAppName, placement);

    /// <summary>
    /// This stage is a string inside the JSON context, separate from the stored stage number that
    /// SendEvent adds beside it. The parameter names form the members of the payload, so renaming
    /// one changes what is sent.
    /// </summary>
    internal static void ProgressionStart(string world, string stage, int seq) =>
        SendEvent(
            "progression_start",
            JsonText.Of(
                new
                {
                    world,
                    stage,
                    seq,
                }
            )
        );

    internal static void ProgressionFailed(string world, string stage, int seq) =>
        SendEvent(
            "progression_failed",
            JsonText.Of(
                new
                {
                    world,
                    stage,
                    seq,
                }
            )
        );

    internal static void ProgressionCompleted(string world, string stage, int seq, int duration) =>
        SendEvent(
            "progression_completed",
            JsonText.Of(
                new
                {
                    world,
                    stage,
                    seq,
                    duration,
                }
            )
        );

    internal static void LogGameLoadTime()
    {
        if (State.isLoadTimeAlreadySent)
            return;

        // Set before sending, so the event is tried at most once in a run, even if the sending
        // throws.
        State.isLoadTimeAlreadySent = true;
        var loadTime = CurrentTimestampInSeconds - CorvennaPlatformManager.GetApplicationStartTimestamp();
        CrashlyticsCustomKey("game_start");
        // With doubled dollar signs, single braces are literal and double braces insert values.
        // Both numbers are sent as JSON strings: a load time of 4 in the seventh start gives
        // {"load_time": "4","session_nr": "7"}.
        SendEvent("game_start", $$"""{"load_time": "{{loadTime}}","session_nr": "{{State.gameStartCount}}"}""");
    }

    /// <summary>
    /// fps is a list in text form, such as [58,60], with one entry for each counted second.
    /// PingRoutine passes level and stage 0 when no level was being played.
    /// </summary>
    private static void SendFPSEvent(string eventName, int level, int stage, string fps) =>
        CorvennaPlatformManager.SendEvent(eventName, level, stage, context: "", fps);

    private static void SendCurrencyEvent(string eventName, int amount, int total, string place) =>
        SendEvent(
            eventName,
            JsonText.Of(
                new
                {
                    amount,
                    total,
                    place,
                }
            )
        );

    private static void SendPromoEvent(string eventName, string appName, string placement) =>
        SendAdEvent(eventName, placement, JsonText.Of(new { promo_target_app_name = appName }), batchMode: true);
}
