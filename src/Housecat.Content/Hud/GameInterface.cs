using Housecat.Content.Characters;
using Housecat.Content.Hud.Icons;
using Housecat.Content.Hud.Pause;
using Housecat.Content.Hud.TaskScreens;
using Housecat.Content.Hud.Watch;
using Housecat.Content.Kit;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Hud;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Hud.Watch;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Content.Hud;

/// <summary>Everything on the screen of a playable scene.</summary>
internal static class GameInterface
{
    /// <summary>
    /// Builds the controls, the watch, the hints, the popups and the pause menu under the listener's object.
    /// </summary>
    /// <param name="listener">Gets its on-screen controls here.</param>
    /// <param name="wrist">The part of the cat by which areas know it. It gets the watch.</param>
    /// <param name="eye">The camera.</param>
    /// <returns>The prompt that floats over whatever the cat could use.</returns>
    public static PressButtonInfo Build(PCInputListener listener, SceneObject wrist, Transform eye)
    {
        var root = listener.SceneObject;
        var prompt = OnScreenControls.Build(listener);
        var stage = root.Add<CardStage>();

        var watch = new CatWatchPC();
        var screen = Canvas.OnScreen("Watch", CanvasOrder.Watch, root);
        TaskList.Add(Canvas.OnScreen("Task list", CanvasOrder.TaskList, root), watch);
        StatsStrip.Add(screen, watch, eye);
        listener.tasksButton = WatchFace.Add(screen, watch);
        TransmissionCard.Add(screen, watch, stage);
        screen.With(new TaskViewPC()).With(new TaskViewPCInstaller());
        wrist.Add(watch);
        wrist.Add<CatWatchPCInstaller>();

        HintMarkers.Add(root, watch);
        OfferPopups.Add(root, stage);
        AddKnockoutNote(root, stage);
        AddHunterBadge(root);
        PauseMenu.Add(root, stage);
        root.Add<MenuSounds>();
        return prompt;
    }

    private static void AddKnockoutNote(SceneObject root, CardStage stage)
    {
        var screen = Canvas.OnScreen("Knockout", CanvasOrder.OverFade, root);

        var card = screen.AddPaper(CardPlaces.TopWidth, CardPlaces.TopHeight).AtTop().Named("Knockout note");
        var panel = new InfoPanelHUD
        {
            _stage = stage,
            _canvasHUD = card.Transform,
            _messageIcon = card.AddImage(Glyphs.Paw, Theme.Accent).Sized(36).At(Anchor.Left, 16),
            _messageText = card.AddParagraph("", 19, Theme.Ink, CardPlaces.TopWidth - 76, CardPlaces.TopHeight - 8)
                .At(Anchor.Right, -16),
        };

        // Closed from the first frame on, or it would flash up empty at every start.
        card.Transform.LocalScale = Vector3.Zero;
        screen
            .With(panel)
            .With(
                new KnockoutNote
                {
                    _panel = panel,
                    _blow = (culprit, advice) => $"{culprit} got you!\n{advice}",
                    _nextBlow = (culprit, way) => $"{culprit} got you again!\nNext time: {way}!",
                    _comfort = "Things go back in place. Tasks stay done.",
                    _advice = Escapes.Advice,
                }
            );
    }

    /// <summary>Beside the pause button, where no card lies.</summary>
    private static void AddHunterBadge(SceneObject root)
    {
        var screen = Canvas.OnScreen("Hunter", CanvasOrder.Watch, root);
        var badge = screen
            .AddCard(Palette.Tomato, Image.Round)
            .Sized(216, 46)
            .At(Anchor.TopRight, -Theme.Margin - 54, -Theme.Margin - 2)
            .Shadowed()
            .Named("Hunter badge")
            .Hidden();
        var dial = badge.AddDisc(Theme.Paper, 36).At(Anchor.Left, 5);
        var pointer = new SidePointer
        {
            _arrow = dial.AddImage(Glyphs.Pointer, Palette.Tomato.Darker(0.1f)).Sized(31).Transform,
            _words = badge.AddLine("", 15, Theme.Paper, 160).CentredAt(Anchor.Right, -91, -9),
            _sides = ["Ahead of you", "On your right", "Behind you", "On your left"],
        };
        badge.With(pointer);
        screen.With(
            new HunterBadge
            {
                _badge = badge.SceneObject,
                _text = badge.AddLine("", 17, Theme.Paper, 160).CentredAt(Anchor.Right, -91, 10),
                _pointer = pointer,
                _onSafePerch = "Safe up here!",
                _onLowPerch = "Not high enough!",
            }
        );
    }
}
