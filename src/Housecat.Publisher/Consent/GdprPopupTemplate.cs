/*
 * Builds the consent popup in code. Build makes a hidden canvas, puts the GdprPopup component on
 * it and fills the component's four window slots with hidden cards. Each card comes from Window,
 * which adds the title, the text and the two links, and then gets its buttons from AskingWindow or
 * RemindingWindow. Nothing is visible until GdprPopup.ShowPopupInternal chooses a card and
 * switches the canvas's object on.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Publisher.Consent;

/// <summary>What the consent popup looks like and says.</summary>
internal static class GdprPopupTemplate
{
    /// <summary>Over everything the game draws, its fades included.</summary>
    private const int Order = short.MaxValue;

    private const string Question =
        "May this game talk to its publisher's server? It would send a random device id, the game's version and when "
        + "it was installed, and fetch settings in return. You can play either way.";

    private const string Reminder =
        "You have agreed that this game may send a random device id, its version and when it was installed to its "
        + "publisher's server.";

    private static readonly Colour Paper = Colour.Hex(0xFFF6E5);
    private static readonly Colour Ink = Colour.Hex(0x4A3B32);
    private static readonly Colour Quiet = Colour.Hex(0xEBDDC3);
    private static readonly Colour Accent = Colour.Hex(0xE8833A);

    /// <summary>A popup that is switched off.</summary>
    public static GdprPopup Build(string name)
    {
        var canvas = Canvas.OnScreen(name, Order).Hidden();
        // A black sheet at 55% opacity, stretched over the canvas and set to block what lies
        // beneath it.
        canvas.AddBox(Colour.Black.WithAlpha(0.55f)).Stretched().Blocking();

        // The component sits on the canvas's own object, so when Close destroys that object the
        // whole popup goes with it. It has to exist before the windows, because their buttons
        // subscribe to its methods.
        var popup = canvas.SceneObject.Add<GdprPopup>();
        popup.releaseWindowWithAccept = AskingWindow(canvas, popup);
        popup.releaseWindowWithClose = RemindingWindow(canvas, popup);
        // The test windows come from the same two builders as the release windows, so a change to
        // a builder shows in both pairs.
        popup.testWindowWithAccept = AskingWindow(canvas, popup);
        popup.testWindowWithClose = RemindingWindow(canvas, popup);
        return popup;
    }

    private static SceneObject AskingWindow(Canvas canvas, GdprPopup popup)
    {
        var card = Window(canvas, popup, Question);
        var no = card.AddButton("No, thanks", Quiet, Ink).At(Anchor.Bottom, -140, 32);
        no.Clicked += popup.Close;
        card.AddButton("Accept", Accent, Colour.White).At(Anchor.Bottom, 140, 32).Clicked += popup.ClickAccept;
        // Both roles go to the declining button, so consent takes a deliberate move to Accept.
        card.SceneObject.Add(new MenuKeys { First = no, Close = no });
        return card.SceneObject;
    }

    private static SceneObject RemindingWindow(Canvas canvas, GdprPopup popup)
    {
        var card = Window(canvas, popup, Reminder);
        var close = card.AddButton("Close", Accent, Colour.White).At(Anchor.Bottom, 0, 32);
        close.Clicked += popup.Close;
        card.SceneObject.Add(new MenuKeys { First = close, Close = close });
        return card.SceneObject;
    }

    /// <summary>
    /// Returns the card hidden, because GdprPopup.ShowOnly decides which of the four is seen. The
    /// caller adds the buttons that answer or close.
    /// </summary>
    private static Image Window(Canvas canvas, GdprPopup popup, string text)
    {
        var card = canvas.AddCard(Paper, radius: 28).Sized(640, 400).Shadowed().Hidden();
        card.AddLabel("Your privacy", 36, Ink).At(Anchor.Top, 0, -26);
        card.AddLabel(text, 22, Ink).Stretched(48, 84, 48, 170).ShrinksToFit = true;
        AddLink("Terms of use", GdprPopup.TermsKey, x: -140);
        AddLink("Privacy policy", GdprPopup.PrivacyKey, x: 140);
        return card;

        // The links are centred 280 apart and are 220 wide, which leaves a gap of 60 between them.
        // The key is resolved on the click and not here, so a link that arrives after the popup
        // was built is still used.
        void AddLink(string caption, string key, float x) =>
            card.AddButton(caption, Paper, Accent, fontSize: 20).Sized(220, 40).At(Anchor.Bottom, x, 112).Clicked +=
                () => popup.OpenURL(key);
    }
}
