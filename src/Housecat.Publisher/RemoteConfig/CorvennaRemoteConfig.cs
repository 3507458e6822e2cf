/*
 * Fetches the configuration in two steps and publishes it through static properties.
 * RemoteConfigRoutine first applies the local copy, then asks the publisher's server for a
 * RemoteConfigResponse, and lastly downloads the document from the url in that response.
 * ApplyFetched writes both into the shared RemoteConfigState, after which the document's text is
 * cached for the next run. A failed request or an unreadable answer ends the routine early with
 * the earlier values still in force.
 */
using System.Text.Json;
using Housecat.Engine;
using Housecat.Engine.Logging;
using Housecat.Engine.Routines;
using Housecat.Publisher.Json;
using Housecat.Publisher.Localisation;
using Housecat.Publisher.RemoteConfig.Records;
using Housecat.Publisher.Startup;
using Housecat.Publisher.Storage;
using Housecat.Publisher.Web;

namespace Housecat.Publisher.RemoteConfig;

/// <summary>Fetches the publisher's configuration once a run, over the copy kept from the last time.</summary>
public static partial class CorvennaRemoteConfig
{
    /// <summary>Real seconds, for each of the two requests.</summary>
    internal const float RequestTimeout = 10;

    /// <summary>
    /// Random's upper bound is exclusive, so ids run from 100,000,000 to 899,999,999 and always
    /// have nine digits.
    /// </summary>
    private const int MinRequestId = 100_000_000;
    private const int MaxRequestId = 900_000_000;

    /// <summary>The fetch is over, whether it succeeded or not.</summary>
    public static bool initialized => State.initialized;
    /// <summary>
    /// These read State afresh each time because ApplySections swaps whole records. A reference
    /// kept from before the fetch would go on showing the old values.
    /// </summary>
    public static CorvennaGameSettings gameSettings => State.gameSettings;
    public static CorvennaGameInternals gameInternalSettings => State.gameInternalSettings;
    public static CorvennaAdsConfig adsConfig => State.adsConfig;
    public static CorvennaAdsInternals adsInternalSettings => State.adsInternalSettings;
    public static string statusOfAdsTimeConfig => State.statusOfAdsTimeConfig;

    internal static RemoteConfigState State => Runtime.Current.State<RemoteConfigState>();

    private static Log Log => Runtime.Current.Log;
    private static string ApplicationVersion => Runtime.Current.Application.Version;

    public static bool IsGdprEnabled() => gameInternalSettings.gdpr_enabled;

    public static bool IsGdprForEurope() => State.gdpr;

    /// <summary>
    /// Combines the two switches only; consent already given does not change the result.
    /// </summary>
    public static bool IsNotUserConsentSet() => IsGdprEnabled() && IsGdprForEurope();

    internal static IEnumerator<Wait> RemoteConfigRoutine()
    {
        // Taken once, so the finally block marks the state the routine began with.
        var state = State;
        try
        {
            // Runs before the first yield, so cached or embedded values are already in force
            // during both requests and remain if either fails.
            LoadLocalGameConfig(CorvennaConfig.gameId, ApplicationVersion);

            string? text = null;
            yield return Wait.For(
                GetRemoteConfig(GetRemoteConfigUrl(), useAuth: true, body => text = body, LogFirstError)
            );
            // After a failed request text is still null, which Parse turns into null without a
            // second error, so this one check covers both network and format failures.
            if (Parse<RemoteConfigResponse>(text, onBadMember: null, LogFirstError) is not { } response)
            {
                LogFailure("Problem with getting 1st remote config.");
                yield break;
            }

            // Without this, a failed second request would leave the first answer's body to be
            // parsed as the document.
            text = null;
            yield return Wait.For(GetRemoteConfig(response.url, useAuth: false, body => text = body, LogSecondError));
            if (Parse<CorvennaRemoteJSONConfig>(text, HandleDeserializationError, LogSecondError) is not { } document)
            {
                LogFailure("Problem with getting 2nd remote config from URL: " + WebAddress.ForLog(response.url));
                yield break;
            }

            ApplyFetched(document, response);
            // Comes after parsing has succeeded, so a malformed body cannot overwrite a usable
            // cached copy. Parse returns null for null text, hence text is not null here.
            EmbedConfig(text!, CorvennaConfig.gameId);
        }
        finally
        {
            // Start-up waits for this, however the fetch ended.
            state.initialized = true;
        }
    }

    private static string GetRemoteConfigUrl() => BuildRemoteConfigUrl();

    private static string BuildRemoteConfigUrl()
    {
        var manager = CorvennaManager.State;
        (string Key, string Value)[] query =
        [
            // Not the runtime's numbers: a seeded run would repeat the id, and the game's own draws would shift.
            ("request_id", $"{Random.Shared.Next(MinRequestId, MaxRequestId)}"),
            ("device_idfa", manager.deviceIDFA),
            ("device_id", manager.deviceId),
            ("bundle_id", CorvennaConfig.BundleId),
            ("init_app_ver", manager.firstGameInstallAppVersion),
            ("init_ts", $"{manager.firstGameInstallTime}"),
            ("install_store", manager.installStore),
        ];
        // Values are escaped so that a "&" or "=" inside one, sent as %26 or %3D, cannot break up
        // the query. The keys are plain literals and need no escaping.
        var pairs = string.Join('&', query.Select(pair => $"{pair.Key}={Uri.EscapeDataString(pair.Value)}"));
        return PublisherSettings.Current.AddressOf(
            $"/configs/version/{CorvennaConfig.gameId}/{ApplicationVersion}?{pairs}"
        );
    }

    /// <summary>
    /// Calls exactly one of the two callbacks, once the request has ended. The caller reads the
    /// result only after waiting for this routine.
    /// </summary>
    private static IEnumerator<Wait> GetRemoteConfig(
        string url,
        bool useAuth,
        Action<string> onSuccess,
        Action<string> onError
    )
    {
        using var request = new WebFetch(url, useAuth, RequestTimeout);
        yield return Wait.For(request);

        var answer = request.Answer;
        if (IsWebRequestError(answer))
            onError($"Error while fetching remote config from {WebAddress.ForLog(url)}: {answer.Error}");
        else
            onSuccess(answer.Body);
    }

    private static bool IsWebRequestError(WebAnswer answer) => answer.Error is not null;

    /// <summary>
    /// Null means no usable document. Empty text gives it silently, whereas malformed JSON also
    /// calls onError.
    /// </summary>
    private static T? Parse<T>(string? text, Action<JsonException>? onBadMember, Action<string> onError)
        where T : class, new()
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : LenientJson.Read<T>(text, onBadMember);
        }
        catch (JsonException error)
        {
            onError(error.Message);
            return null;
        }
    }

    private static void ApplyFetched(CorvennaRemoteJSONConfig document, RemoteConfigResponse response)
    {
        // Must come first: the country override below writes into adsConfig, and the tokens are
        // read from gameSettings, so both need the new records in place.
        ApplySections(document);

        var state = State;
        state.version = document.version;
        state.debug = response.debug;
        state.mediation_debugger = response.mediation_debugger;
        state.gdpr = response.gdpr;
        state.country = response.country;
        state.countryCode = response.country_code;
        UpdateCountryTimeSettings(adsConfig.additional_time_settings, state.country);
        ParseAttributionLevelEndTokens();
    }

    /// <summary>A missing record keeps the previous one, because every event reads them.</summary>
    private static void ApplySections(CorvennaRemoteJSONConfig document)
    {
        var state = State;
        state.remoteJsonConfig = document;
        CorvennaLocalization.Setup(document.localization ?? []);
        // A section is replaced whole, not merged: one that is present drops everything the
        // previous record held, earlier timing overrides included.
        state.gameSettings = document.game_settings ?? state.gameSettings;
        state.gameInternalSettings = document.internals ?? state.gameInternalSettings;
        state.adsConfig = document.ad_config ?? state.adsConfig;
        state.adsInternalSettings = document.ad_internals ?? state.adsInternalSettings;
        // Unlike the sections above, this has no fallback: an absent list replaces the previous
        // placements with null.
        state.adsPlacmentSettings = document.ads_placements;
    }

    private static void HandleDeserializationError(JsonException error) => Log.Error(error.Message);

    private static void LogFirstError(string error) => LogFailure("[REMOTECONFIG] 1st remote config error: " + error);

    private static void LogSecondError(string error) => LogFailure("[REMOTECONFIG] 2nd remote config error: " + error);

    /// <summary>Without a server the fetch is meant to fail, which is nothing to alarm a player with.</summary>
    private static void LogFailure(string message)
    {
        if (PublisherSettings.Current.HasServer)
            Log.Error(message);
        else
            Log.Info(message);
    }
}
