namespace Housecat.Publisher.Ads.Mediation;

/// <summary>The SDK that picks an ad network and shows its ads. Its callbacks arrive on the main thread.</summary>
public interface IAdMediation
{
    bool IsInitialised { get; }

    /// <summary>The user is where the law asks for consent, and this SDK has its own dialog for it.</summary>
    bool IsInConsentRegion { get; }
    IReadOnlyList<MediatedNetwork> Networks { get; }

    void Initialise(string sdkKey, Action onInitialised);

    void SetVerboseLogging(bool isOn);

    void Subscribe(IRewardedAdListener listener);

    void LoadRewarded(string adUnitId);

    bool IsRewardedReady(string adUnitId);

    void ShowRewarded(string adUnitId, string placement);

    /// <summary>Hands a value to the networks' adapters for the next load of the unit.</summary>
    void SetRewardedExtra(string adUnitId, string key, object value);

    void ShowDebugger();

    void ShowConsentDialog();

    void SetHasUserConsent(bool hasConsent);
}
