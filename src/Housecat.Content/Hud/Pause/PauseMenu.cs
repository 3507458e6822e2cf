/*
 * Builds the pause screen and wires it to the components that run it. Add makes a hidden overlay
 * on its own canvas, fills two columns through small helpers that return the piece their caller
 * needs next, and hands those pieces to the service and the settings. The components are joined by
 * events, so the subscriptions come last, once both sides exist. The canvases to be covered are
 * gathered from the root during the call, so the order in which the interface is built matters.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Engine.Scenes;
using Housecat.Engine.Storage;
using Housecat.Engine.UI;
using Housecat.Game.Hud;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Hud.Pause;

namespace Housecat.Content.Hud.Pause;

/// <summary>
/// The pause card: what to do next on the left, the settings on the right. It hides whatever has been added before it.
/// </summary>
internal static class PauseMenu
{
    /// <summary>
    /// The columns and their full-width buttons and rows share this width. Centred 170 either side
    /// of the middle of a 680-wide card, each column leaves 30 to the card's edge and 30 to the
    /// middle.
    /// </summary>
    private const float Column = 280;
    private const string SecretRoom = "Secret room";

    public static void Add(SceneObject root, CardStage stage)
    {
        var screen = Canvas.OnScreen("Pause", CanvasOrder.Pause, root);
        var overlay = screen.AddBox(Theme.Veil).Stretched().Blocking().Grouped().Named("Pause screen").Hidden();
        var card = overlay.AddPaper(680, 380).At(Anchor.Centre, 0, -30);
        card.AddImage(Portraits.FluffyTamsel).Sized(130).CentredAt(Anchor.Top, 0, 30);
        card.AddCard(Theme.Sand, Image.Round).Sized(4, 280).At(Anchor.Centre, 0, -16);

        var actions = AddColumn(card, "Paws-ed", x: -170);
        var settings = AddColumn(card, "Settings", x: 170);
        var sound = AddSetting(settings, "Sound").AddQuietButton("On", 140, 40).At(Anchor.Right);
        // Initializer members are evaluated in the order written, so this is also the order in
        // which the buttons join the column: resume, secret room, quit. The sound button must
        // already have a label among its children, as the ! asserts.
        var pause = screen.SceneObject.Add(
            new PauseServicePC
            {
                _pauseScreen = overlay.SceneObject.Add<PauseScreen>(),
                _resumeGameButton = actions.AddMainButton("Back to mischief", Column, 58),
                _goToSecretRoomButton = actions.AddQuietButton(SecretRoom, Column),
                _secretRoomOpen = SecretRoom,
                _secretRoomHere = $"{SecretRoom} (you're in it)",
                _secretRoomLocked = $"{SecretRoom} (find it first)",
                _exitGameButton = actions.AddQuietButton("Quit the game", Column),
                _soundSwitchButton = sound,
                _soundButtonText = sound.GetInChildren<Label>(includeInactive: true)!.Stretched(40, 0, 14, 0),
                _soundButtonImage = sound.AddImage(Glyphs.SoundOn, Theme.Ink).Sized(24).At(Anchor.Left, 32),
                _soundButtonInfos = [new(Glyphs.SoundOn, "On"), new(Glyphs.SoundOff, "Off")],
            }
        );
        overlay.With(new MenuKeys { First = pause._resumeGameButton });
        var promise = actions.AddParagraph(
            "Your progress saves itself.\nStuck? F5 puts everything back.",
            15,
            Theme.FaintInk,
            Column,
            52
        );

        // The notice goes under the root, not the overlay, so that it can be seen while the pause
        // screen is hidden. It also receives the paragraph above, on the pause card.
        AddSaveNotice(root, promise, stage);

        var frameRate = AddFrameRateSwitch(AddSetting(settings, "Frame rate"));
        var sensitivity = AddSensitivity(settings);
        // The question joins the overlay after the paper card, so it lies over the card and
        // disappears along with the overlay.
        var reset = new ResetProgressLogic
        {
            resetProgressButton = settings.AddQuietButton("Start over", Column, 42),
            _resetProgressPanel = AddQuestion(overlay),
        };

        // Since "and" binds tighter than "or", this reads as TaskList, or anything strictly
        // between Controls and Pause; the pause canvas itself is left out. The list is copied here
        // and now: hidden canvases are in it, but one added to the root later is not.
        pause._pauseScreen._covered =
        [
            .. root.GetAllInChildren<Canvas>(includeInactive: true)
                .Where(canvas =>
                    canvas.Order is CanvasOrder.TaskList or > CanvasOrder.Controls and < CanvasOrder.Pause
                ),
        ];

        // On the canvas itself: the overlay is off in play, and the settings must hold from the start.
        screen
            .With(new PauseServicePCInstaller())
            .With(new ChangeFPSLogic { _fpsPanel = frameRate })
            .With(sensitivity)
            .With(reset);
        pause.OnGameUnpaused += sensitivity.Store;
        // Without this, a question left unanswered could still be open at the next pause.
        pause.OnGameUnpaused += reset.Dismiss;
        reset.OnResetting += sensitivity.Forget;
    }

    private static void AddSaveNotice(SceneObject root, Label promise, CardStage stage)
    {
        var screen = Canvas.OnScreen("Save notice", CanvasOrder.Popups, root);

        var banner = screen.AddCard(Theme.Night, 18).Sized(464, CardPlaces.TopHeight).AtTop().Hidden();
        // Each explanation is broken by hand into two lines. A longer one gets smaller letters,
        // since paragraphs shrink to fit their box. A new StorageTrouble needs an entry here to
        // have any words.
        screen.With(
            new SaveNotice
            {
                _stage = stage,
                _banner = banner,
                _bannerText = banner.AddParagraph("", 21, Theme.Paper, 444, CardPlaces.TopHeight - 8),
                _pauseText = promise,
                _explanations = new Dictionary<StorageTrouble, string>
                {
                    [StorageTrouble.OlderCopyUsed] =
                        "Your newest save can't be read,\nso you go on from the one before.",
                    [StorageTrouble.Lost] = "Your save was damaged, so this is\na new one. The old file was kept.",
                    [StorageTrouble.Unread] = "Your save can't be read just now,\nso you play a new one beside it.",
                    [StorageTrouble.OldGameWaits] =
                        "Your old game can be read again!\nQuit and reopen Housecat to get it.",
                    [StorageTrouble.OldGameBack] = "Your old game could be read again.\nThe one you began was kept.",
                    [StorageTrouble.FromLaterVersion] =
                        "Your save is from a later version,\nwhich may know more. A copy was kept.",
                    [StorageTrouble.Erased] = "All progress was erased, as you asked.\nThe old file was kept.",
                    [StorageTrouble.NotWritten] =
                        "Your progress can't be saved!\nIs the disk full, or its folder locked?",
                },
            }
        );
    }

    /// <summary>
    /// The heading is added first, so it tops the column. Starting 26 below the card's top, 330
    /// units end at 356 of 380.
    /// </summary>
    private static Panel AddColumn(Image card, string heading, float x)
    {
        var column = card.AddPanel(heading).Sized(Column, 330).At(Anchor.Top, x, -26).AsColumn(14);
        column.AddLine(heading, 32, Theme.Ink, Column);
        return column;
    }

    private static Panel AddSetting(UiElement column, string name, float height = 40)
    {
        var row = column.AddPanel(name).Sized(Column, height);
        row.AddLine(name, 19, Theme.Ink, 140, Anchor.Left).At(Anchor.Left);
        return row;
    }

    /// <summary>
    /// In a track of 140, insets of 4 and 70 make each half 66 wide, as wide as its label. The
    /// labels are added after the coloured cards, so the digits lie over them, and they take their
    /// numbers from the logic, so that the two can't disagree.
    /// </summary>
    private static ChangeFPSPanel AddFrameRateSwitch(Panel row)
    {
        var track = row.AddCard(Theme.Sand, 14).Sized(140, 40).At(Anchor.Right).Named("Frame-rate switch");
        track.AsButton();
        return track.SceneObject.Add(
            new ChangeFPSPanel
            {
                leftActive = track.AddCard(Theme.Accent, 11).Stretched(4, 4, 70, 4).SceneObject,
                rightActive = track.AddCard(Theme.Accent, 11).Stretched(70, 4, 4, 4).SceneObject,
                leftActiveLabel = track.AddLine($"{ChangeFPSLogic.LeftRate}", 18, Theme.Ink, 66).At(Anchor.Left, 4),
                rightActiveLabel = track.AddLine($"{ChangeFPSLogic.RightRate}", 18, Theme.Ink, 66).At(Anchor.Right, -4),
                activeTextColor = Theme.Ink,
                unactiveTextColor = Theme.FaintInk,
            }
        );
    }

    /// <summary>
    /// The fixed height lets the column treat caption, slider and marks as one item. Measured from
    /// the top, the slider runs from 34 to 70 and the marks start at 66.
    /// </summary>
    private static RotateSpeedBar AddSensitivity(Panel column)
    {
        var block = column.AddPanel("Sensitivity").Sized(Column, 84);
        var caption = AddSetting(block, "Mouse speed").At(Anchor.Top);
        AddMark("slower", Anchor.Left);
        AddMark("usual", Anchor.Centre);
        AddMark("faster", Anchor.Right);

        return new RotateSpeedBar
        {
            speedValueLabel = caption.AddLine("", 17, Theme.Ink, 60, Anchor.Right).At(Anchor.Right),
            slider = block.AddSlider(Theme.Sand, Theme.Accent).Sized(Column - 20, 36).At(Anchor.Top, 0, -34),
        };

        // The marks share one box as wide as the slider; only the text alignment puts them at its
        // ends and middle.
        void AddMark(string text, Vector2 side) =>
            block.AddLine(text, 14, Theme.FaintInk, Column - 20, side).At(Anchor.Top, 0, -66);
    }

    private static ResetProgressPanel AddQuestion(Image overlay)
    {
        var veil = overlay.AddBox(Theme.Veil).Stretched().Blocking().Grouped().Named("Start over?").Hidden();
        var card = veil.AddPaper(420, 230).At(Anchor.Centre, 0, -30);
        card.AddLine("Start over?", 32, Theme.Ink, 360).At(Anchor.Top, 0, -24);
        card.AddParagraph("Every task, level and fish will be gone for good.", 19, Theme.FaintInk, 340, 56)
            .At(Anchor.Top, 0, -76);
        var panel = veil.SceneObject.Add(
            new ResetProgressPanel
            {
                background = veil,
                panelTransform = card.Transform,
                yesButton = card.AddQuietButton("Yes, erase it", 176, 50).At(Anchor.BottomLeft, 26, 28),
                noButton = card.AddMainButton("No, keep it", 176).At(Anchor.BottomRight, -26, 28),
            }
        );
        // Keeping the progress is both the first and the closing choice, so erasing takes a
        // deliberate move to the other button.
        veil.With(new MenuKeys { First = panel.noButton, Close = panel.noButton });
        return panel;
    }
}
