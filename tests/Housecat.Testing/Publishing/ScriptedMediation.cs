/*
 * Lets a test play the part of an ad network, with callbacks that run inside the call that causes
 * them. Subscribe has to come first, because loading and closing go through Listener, which throws
 * while nobody has subscribed. LoadRewarded then reports success or NoFill before it returns,
 * ShowRewarded merely notes the placement, and the ad counts as open until the test calls Close.
 */
using Housecat.Publisher.Ads.Mediation;

namespace Housecat.Testing.Publishing;

/// <summary>A mediation whose ads load at once, if <see cref="HasAds"/>, and end when a test says so.</summary>
public sealed class ScriptedMediation : IAdMediation
{
    /// <summary>The least configuration under which rewarded ads load.</summary>
    public const string Config = """{"ad_internals":{"rewarded_id":"unit"}}""";

    public static readonly AdError NoFill = new(
        "NoFill",
        "nobody home",
        new Waterfall(
            "falls",
            40,
            [new NetworkResponse("net", AdLoadState.Failed, 30, new AdError("Busy", "say \"later\""))]
        )
    );

    private IRewardedAdListener? _listener;
    private bool _isLoaded;

    public bool HasAds { get; set; } = true;
    public int Loads { get; private set; }
    public List<string> ShownPlacements { get; } = [];
    public Dictionary<string, object> Extras { get; } = [];
    public bool HasUserConsent { get; private set; }
    public int ConsentDialogs { get; private set; }
    public bool IsDebuggerShown { get; private set; }

    public bool IsInitialised { get; private set; }
    public bool IsInConsentRegion { get; set; }
    public IReadOnlyList<MediatedNetwork> Networks => [new("net", "1.2", "3.4")];

    public IRewardedAdListener Listener => _listener ?? throw new InvalidOperationException("Nobody has subscribed.");

    /// <summary>
    /// Built anew on each read, so it carries the latest placement shown, or an empty one if a load
    /// is reported before the first show.
    /// </summary>
    public AdInfo Ad =>
        new(
            "net",
            "net-place",
            0.25,
            "unit",
            "creative",
            ShownPlacements.LastOrDefault(""),
            "REWARDED",
            new Waterfall("falls", 12, [])
        );

    public void Close(bool watched)
    {
        // Cleared before the events, so that a listener which loads the next ad from within them
        // keeps it; clearing afterwards would lose that ad. The reward comes before the hiding.
        _isLoaded = false;
        if (watched)
            Listener.OnRewardedAdReceivedRewardEvent(Ad);
        Listener.OnRewardedAdHiddenEvent(Ad);
    }

    public void Initialise(string sdkKey, Action onInitialised)
    {
        IsInitialised = true;
        onInitialised();
    }

    public void SetVerboseLogging(bool isOn) { }

    public void Subscribe(IRewardedAdListener listener) => _listener = listener;

    public void LoadRewarded(string adUnitId)
    {
        Loads++;
        // Set before the listener hears of it, so IsRewardedReady already agrees inside the
        // callback. A load without ads also drops an ad loaded earlier.
        _isLoaded = HasAds;
        if (HasAds)
            Listener.OnRewardedAdLoadedEvent(Ad);
        else
            Listener.OnRewardedAdLoadFailedEvent(NoFill);
    }

    public bool IsRewardedReady(string adUnitId) => _isLoaded;

    public void ShowRewarded(string adUnitId, string placement) => ShownPlacements.Add(placement);

    public void SetRewardedExtra(string adUnitId, string key, object value) => Extras[key] = value;

    public void ShowDebugger() => IsDebuggerShown = true;

    public void ShowConsentDialog() => ConsentDialogs++;

    public void SetHasUserConsent(bool hasConsent) => HasUserConsent = hasConsent;
}
