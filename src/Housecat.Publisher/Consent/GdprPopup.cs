/*
 * Runs the consent popup, whose single instance is held in the runtime's state. Inside a consent
 * region ShowPopup leaves the question to the mediation's own dialog; elsewhere it fetches or
 * builds the popup, and ShowPopupInternal picks one of the four windows before switching the
 * object on. The buttons wired up by GdprPopupTemplate lead to ClickAccept, Close or OpenURL.
 * Closing destroys the popup, so the next request builds a new one.
 */
using Housecat.Engine;
using Housecat.Engine.Scenes;
using Housecat.Publisher.Localisation;
using Housecat.Publisher.Platform;

namespace Housecat.Publisher.Consent;

/// <summary>Asks the player for consent, or shows the terms again to one who has given it.</summary>
public sealed class GdprPopup : Behaviour
{
    internal const string TermsKey = "gdpr_term_of_use_link";
    internal const string PrivacyKey = "gdpr_privacy_policy_link";

    private static readonly IReadOnlyList<string> _urls = [TermsKey, PrivacyKey];

    /// <summary>The release windows are for when the remote configuration supplies both links.</summary>
    internal SceneObject? releaseWindowWithAccept;
    internal SceneObject? releaseWindowWithClose;
    internal SceneObject? testWindowWithAccept;
    internal SceneObject? testWindowWithClose;

    internal static GdprPopup? instance
    {
        get => Runtime.Current.State<Made>().Popup;
        private set => Runtime.Current.State<Made>().Popup = value;
    }

    public static void ShowPopup()
    {
        var mediation = PublisherBackends.Current.Mediation;
        if (mediation.IsInConsentRegion)
            mediation.ShowConsentDialog();
        else
            getInstance().ShowPopupInternal();
    }

    internal static GdprPopup getInstance()
    {
        // Builds at most one popup until Close clears the instance, so repeated requests share it.
        if (instance is null)
        {
            instance = GdprPopupTemplate.Build("[GdprPopup]");
            Runtime.Current.Scenes.Keep(instance.SceneObject);
        }

        return instance;
    }

    internal void ShowPopupInternal()
    {
        // Consent and texts are looked up at each showing, so a popup built before the remote
        // configuration arrived still gets the right window.
        SwitchReleaseTestWindow(IsReleaseWindow());
        SceneObject.SetActive(true);
    }

    internal void ClickAccept()
    {
        // The mediation is told as well as the stored setting, since each keeps its own record of
        // the answer.
        PublisherBackends.Current.Mediation.SetHasUserConsent(true);
        GdprManager.gdprConsent = true;
        Close();
    }

    /// <summary>Stores nothing, so a player who declines is asked again on the next run.</summary>
    internal void Close()
    {
        SceneObject.SetActive(false);
        SceneObject.Destroy();
        // Without this reset, getInstance would go on handing out the destroyed popup.
        instance = null;
    }

    /// <summary>
    /// The first arm comes before the constants, so a link from the remote configuration wins over
    /// the one in the publisher settings. A key that is neither localised nor one of the two
    /// constants is opened as it stands, as if it were the address.
    /// </summary>
    internal void OpenURL(string key) =>
        Application.OpenUrl(
            key switch
            {
                _ when !CorvennaLocalization.NoLocalizationKey(key) => CorvennaLocalization.GetLocalizedText(key),
                TermsKey => GdprManager.gdprTermOfUseLink,
                PrivacyKey => GdprManager.gdprPrivacyPolicyLink,
                _ => key,
            }
        );

    // The game may be holding the pointer for the cat by the time the player answers.
    protected override void OnEnable() => Input.FreePointerFor(this);

    protected override void OnDisable() => Input.StopFreeingPointerFor(this);

    /// <summary>
    /// One missing link is enough for the test windows: with the terms present but the privacy
    /// policy absent, this is false.
    /// </summary>
    private static bool IsReleaseWindow() => !_urls.Any(CorvennaLocalization.NoLocalizationKey);

    private void SwitchReleaseTestWindow(bool release)
    {
        if (release)
            ReleaseWindow(GdprManager.gdprConsent);
        else
            TestWindow(GdprManager.gdprConsent);
    }

    private void ReleaseWindow(bool consent) => ShowOnly(consent ? releaseWindowWithClose : releaseWindowWithAccept);

    private void TestWindow(bool consent) => ShowOnly(consent ? testWindowWithClose : testWindowWithAccept);

    /// <summary>
    /// Walks through all four windows, so whichever was showing before is switched off. A window
    /// that was never assigned is skipped.
    /// </summary>
    private void ShowOnly(SceneObject? shown)
    {
        foreach (
            var window in new[]
            {
                releaseWindowWithAccept,
                releaseWindowWithClose,
                testWindowWithAccept,
                testWindowWithClose,
            }
        )
            window?.SetActive(window == shown);
    }

    private sealed class Made
    {
        public GdprPopup? Popup;
    }
}
