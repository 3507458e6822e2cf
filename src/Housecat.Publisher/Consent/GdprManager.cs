/*
 * Keeps the player's consent in the engine's settings and opens the consent popup while it is
 * missing. Initialization builds the popup through GdprPopup and shows it only if gdprConsent
 * reads false; accepting there sets gdprConsent to true.
 */
using Housecat.Engine;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Consent;

/// <summary>Remembers whether the player has given consent.</summary>
public static class GdprManager
{
    public static string gdprTermOfUseLink => PublisherSettings.Current.termsOfUseLink;
    public static string gdprPrivacyPolicyLink => PublisherSettings.Current.privacyPolicyLink;

    public static bool gdprConsent
    {
        get => GetGDPRConsent();
        set => SaveGDPRConsent(value);
    }

    /// <summary>Asks the player, unless they have already agreed.</summary>
    public static void init() => Initialization();

    private static void Initialization()
    {
        GdprPopup.getInstance();
        if (!gdprConsent)
            GdprPopup.ShowPopup();
    }

    /// <summary>
    /// Only a stored 1 counts as consent; any other number reads as false.
    /// </summary>
    private static bool GetGDPRConsent() => Runtime.Current.Settings.GetInt(StoredKeys.Consent) == 1;

    private static void SaveGDPRConsent(bool consent)
    {
        Runtime.Current.Settings.SetInt(StoredKeys.Consent, consent ? 1 : 0);
        Runtime.Current.Settings.Flush();
    }
}
