/*
 * Answers each mediation call without an ad network: queries give false or an empty list, and
 * commands return at once. Initialise drops its onInitialised callback and Subscribe keeps no
 * listener, so code that waits for either hears nothing and has to go by IsInitialised and
 * IsRewardedReady.
 */
using Housecat.Publisher.Ads.Mediation;

namespace Housecat.Publisher.Platform.Desktop;

/// <summary>No ad network serves a desktop: this never starts, so no ad is ever ready.</summary>
internal sealed class AbsentMediation : IAdMediation
{
    public bool IsInitialised => false;
    public bool IsInConsentRegion => false;
    public IReadOnlyList<MediatedNetwork> Networks => [];

    public void Initialise(string sdkKey, Action onInitialised) { }

    public void SetVerboseLogging(bool isOn) { }

    public void Subscribe(IRewardedAdListener listener) { }

    public void LoadRewarded(string adUnitId) { }

    public bool IsRewardedReady(string adUnitId) => false;

    public void ShowRewarded(string adUnitId, string placement) { }

    public void SetRewardedExtra(string adUnitId, string key, object value) { }

    public void ShowDebugger() { }

    public void ShowConsentDialog() { }

    public void SetHasUserConsent(bool hasConsent) { }
}
