/*
 * Stacks the states of the watch as layers on one dial and gives the CatWatchPC a transform for
 * each, by which it can be shown or hidden. The paw lies lowest, then the sleeping cover, then the
 * ringing icon with its message bubble. Labels that belong to the waking watch hang on the face
 * beside the dial. There are two buttons: one on the bubble, wired here to SwitchTaskMenu, and one
 * on the whole face, which Add returns for its caller to wire.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Engine.UI;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Hud.Watch;
using Housecat.Game.World.Animations;

namespace Housecat.Content.Hud.Watch;

/// <summary>The watch itself, in the corner of the screen: a dial with ears that shows its key, and rings.</summary>
internal static class WatchFace
{
    /// <summary>
    /// Painted from back to front: ears, their pink insides, the rim, then the dark dial over the
    /// rim's middle.
    /// </summary>
    private static readonly Sprite Case = Icon.Sticker(
        page =>
            page.Path("M14 42 L13 7 L44 18 Z M86 42 L87 7 L56 18 Z", Theme.Accent)
                .Path("M20 30 L19 15 L33 20 Z M80 30 L81 15 L67 20 Z", Palette.Pink)
                .Circle(50, 55, 40, Theme.Accent)
                .Circle(50, 55, 33, Theme.Night),
        size: 88
    );

    /// <summary>Returns the button that the whole face is.</summary>
    public static PanelButton Add(Canvas screen, CatWatchPC watch)
    {
        var face = screen.AddImage(Case).Named("Watch").At(Anchor.TopLeft, Theme.Margin - 6, -10);
        // Fits the dark circle of the case: its radius of 33 at a scale of 0.88 gives a width of
        // 58, and its centre, 5 below the middle of the page, comes to -4.4.
        var dial = face.AddPanel("Dial").Sized(58).CentredAt(Anchor.Centre, 0, -4.4f);

        watch._iconIdle = dial.AddImage(Glyphs.Paw, Palette.Cream).Sized(36).Transform;
        watch._blackScreen = AddSleep(dial).Transform;
        watch._iconRing = AddRinging(dial, watch).Transform;

        // Its key does nothing while it sleeps.
        var awake = face.AddPanel("Awake").Stretched();
        // The "Tasks" label sits in a panel inside this one, so it shows only while both are
        // shown.
        watch._awakeScreen = awake.Transform;
        awake.AddKey("Tab", 22).CentredAt(Anchor.Bottom, 0, 4);
        var shut = awake.AddPanel("Shut").Stretched();
        shut.AddLine("Tasks", 17, Theme.Paper, 80, Anchor.Left).Legible().At(Anchor.TopLeft, 92, -36);
        watch._screenOff = shut.Transform;
        return face.SceneObject.Add<PanelButton>();
    }

    private static Image AddSleep(Panel dial)
    {
        // As wide as the dial, so that it covers the paw below it.
        var cover = dial.AddDisc(Theme.Night, 58).Named("Asleep").Hidden();
        cover.AddImage(Glyphs.Sleep, Theme.FaintInk).Sized(38);
        return cover;
    }

    private static Panel AddRinging(Panel dial, CatWatchPC watch)
    {
        var ringing = dial.AddPanel("Ringing").Sized(58);
        ringing.AddRing(Theme.Paper, 72, 5).With(new ImageFader { fadeSpeed = 2.5f });
        ringing.AddDisc(Palette.Lemon, 58);

        // The column count comes from Glyphs along with the picture, so that the animation keeps
        // in step with the frames drawn there.
        var bell = ringing.AddImage(Glyphs.RingingBell, Theme.Ink).Sized(50).At(Anchor.Centre, 0, 1);
        watch._textureSheetAnimation = bell.SceneObject.Add(
            new TextureSheetAnimation
            {
                _columns = Glyphs.BellFrames,
                _frameRate = 0.09f,
                _pauseBetweenLoops = 0.09f,
            }
        );

        // Below the ringing icon, so that it springs out of the watch with it. The story waits for this key.
        var call = ringing
            .AddCard(Theme.Accent, 20)
            .Sized(290, 60)
            .At(Anchor.TopLeft, -8, -88)
            .Shadowed()
            .Named("Call");
        // A square on its corner makes the bubble's pointer. Its centre is 37 along a card that
        // starts at -8, which is 29, the middle of the 58 wide dial.
        call.AddCard(Theme.Accent, 4).Sized(22).CentredAt(Anchor.TopLeft, 37, -2).Transform.Rotate(new(0, 0, 45));
        call.AddLine("New message! Press", 21, Theme.Ink, 200, Anchor.Left).At(Anchor.Left, 16);
        call.AddKey("Tab", 34).At(Anchor.Right, -13, 2);
        watch._openTasksButton = call.SceneObject.Add<PanelButton>();
        watch._openTasksButton.OnPress += _ => watch.SwitchTaskMenu();
        return ringing;
    }
}
