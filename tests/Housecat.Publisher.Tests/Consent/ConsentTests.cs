/*
 * Covers the consent popup: when it appears, what each answer leads to and which links it opens.
 * The constructor gives the runtime a browser that only records addresses, and writes a settings
 * file with a server and a link to the terms before anything is initialised. Most tests open the
 * popup through the public calls and then press keys or click buttons by caption. Consent and the
 * open popup are static state, read directly from their classes.
 */
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Publisher.Consent;
using Housecat.Publisher.Localisation;
using Housecat.Publisher.Platform;
using Housecat.Publisher.RemoteConfig.Records;
using Housecat.Publisher.Storage;
using Housecat.Testing;
using Housecat.Testing.Publishing;

namespace Housecat.Publisher.Tests.Consent;

public sealed class ConsentTests : IDisposable
{
    private readonly List<string> _opened = [];
    private readonly TestRuntime _test;

    public ConsentTests()
    {
        _test = new TestRuntime(new RuntimeOptions { Browser = address => _opened.Add(address.AbsoluteUri) });
        _test.Runtime.DataFolder.WriteText(
            PublisherSettings.FileName,
            """{"serverAddress":"http://127.0.0.1:1","termsOfUseLink":"https://example.invalid/terms"}"""
        );
    }

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData("Accept", true)]
    [InlineData("No, thanks", false)]
    public void With_a_server_the_player_is_asked_first_and_only_consent_lets_start_up_go_on(string button, bool starts)
    {
        _test.Runtime.Input.CapturesPointer = true;
        Corvenna.Init();
        // Left unanswered, the popup must hold start-up back for as long as it is open, and the
        // pointer must be free to click it.
        _test.RunSeconds(15);
        Assert.False(Corvenna.initialized);
        Assert.False(_test.Runtime.Input.IsPointerCaptured);

        Click(button);
        _test.RunSeconds(15);

        Assert.Equal((starts, starts), (Corvenna.initialized, GdprManager.gdprConsent));
        // A message about the remote config shows that start-up got that far, which may happen
        // only with consent. The pointer is captured again after either answer.
        Assert.Equal(starts, _test.Messages.Any(message => message.Contains("remote config")));
        Assert.True(_test.Runtime.Input.IsPointerCaptured);
    }

    /// <summary>
    /// The right arrow followed by Enter gives consent, while E or Escape alone closes the popup
    /// without it.
    /// </summary>
    [Theory]
    [InlineData(true, Key.RightArrow, Key.Enter)]
    [InlineData(false, Key.E)]
    [InlineData(false, Key.Escape)]
    public void Keys_answer_the_popup_though_a_menu_has_opened_behind_it(bool consents, params Key[] keys)
    {
        Corvenna.ShowGDPRPopup();
        var menu = Canvas.OnScreen("Menu");
        // The menu is spawned after the popup and listens to keys as well, so a key that got past
        // the popup would fail the test here.
        menu.AddButton("Play", Colour.White, Colour.Black).Clicked += () => Assert.Fail("The menu took the key.");
        menu.SceneObject.Add<MenuKeys>();
        _test.Spawn(menu.SceneObject);
        _test.RunSeconds(1);

        foreach (var key in keys)
        {
            _test.Input.Tap(key);
            // Lets each key take effect before the next one, as Enter depends on where the arrow
            // has moved the selection.
            _test.RunFrames(2);
        }

        Assert.Null(GdprPopup.instance);
        Assert.Equal(consents, GdprManager.gdprConsent);
    }

    [Fact]
    public void A_player_who_has_agreed_is_not_asked_again_and_only_gets_to_close_the_popup()
    {
        GdprManager.gdprConsent = true;
        Corvenna.Init();
        _test.RunUntil(() => Corvenna.initialized, withinSeconds: 15);
        Assert.Null(GdprPopup.instance);

        // Opened on request, the popup has a "Close" button for a player who has agreed already.
        Corvenna.ShowGDPRPopup();
        Click("Close");
        Assert.Null(GdprPopup.instance);
    }

    [Fact]
    public void In_a_consent_region_the_mediation_asks()
    {
        var mediation = new ScriptedMediation { IsInConsentRegion = true };
        // Must be in place before the popup is requested, because the mediation then shows its own
        // dialog and no popup may be created.
        PublisherBackends.Current.Mediation = mediation;
        Corvenna.ShowGDPRPopup();

        Assert.Equal(1, mediation.ConsentDialogs);
        Assert.Null(GdprPopup.instance);
    }

    /// <summary>
    /// A remote link takes precedence over the one in the settings. If it is not a web address
    /// nothing is opened, and the settings link does not step in for it.
    /// </summary>
    [Theory]
    [InlineData(null, "https://example.invalid/terms")]
    [InlineData("https://example.invalid/remote", "https://example.invalid/remote")]
    [InlineData("file:///bin/sh", null)]
    [InlineData("/bin/sh", null)]
    public void Only_web_addresses_are_opened(string? remoteLink, string? opened)
    {
        // Null leaves the localisation alone, so the link comes from the settings file.
        if (remoteLink is not null)
            CorvennaLocalization.Setup([new LocalizationData { code = GdprPopup.TermsKey, en = remoteLink }]);
        Corvenna.ShowGDPRPopup();
        Click("Terms of use");
        Click("Privacy policy");
        GdprPopup.instance!.OpenURL("calculator");

        // Three openings were tried, but the settings have no link for the privacy policy and
        // "calculator" is no web address, so at most the terms are left.
        Assert.Equal(opened is null ? [] : [opened], _opened);
    }

    private void Click(string caption)
    {
        // A popup that was only just requested needs a frame before its buttons can be found.
        // Single then fails the test if the caption is missing or appears twice.
        _test.RunFrames();
        var button = Assert.Single(_test.Scene.FindAll<Button>(), each => each.SceneObject.Name == caption);
        _test.Input.MoveMouseTo(button.Panel.ScreenCentre);
        _test.Input.Tap(MouseButton.Left);
        _test.RunFrames(3);
    }
}
