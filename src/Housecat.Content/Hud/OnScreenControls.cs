/*
 * Builds the on-screen controls and wires them to the input listener, whose scene object is passed
 * to both canvases. Build makes the look pad, the stick, the row of actions, the pause button, the
 * aiming dot and the tip for a full mouth, and stores each pressable control in the listener's
 * matching field. AddPlate draws a round plate and Pressable turns it into a button, so a plate
 * that skips the second step is only a picture. The interaction prompt is returned to the caller
 * and not stored in the listener.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Game.Cat;
using Housecat.Game.Cat.CloseUps;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Content.Hud;

/// <summary>
/// The controls that the input listener reads. Keys work them, so they stay small and only say which.
/// </summary>
internal static class OnScreenControls
{
    private const float ButtonSize = 44;
    /// <summary>
    /// Distance from one button's edge to the same edge of the next: 58 - 44 leaves a gap of 14.
    /// </summary>
    private const float ButtonPitch = 58;
    private const float KeyHeight = 17;
    private const float Bottom = Theme.Margin + 8;

    private static readonly Colour Plate = Theme.Night.WithAlpha(0.6f);

    /// <summary>
    /// Shared by the interact button and the floating prompt, so that both have the same icon for
    /// each type of interaction.
    /// </summary>
    private static readonly ImageByType[] InteractIcons =
    [
        new(InteractImageType.Default, Glyphs.Paw),
        new(InteractImageType.Unique, Glyphs.Lens),
        new(InteractImageType.Reward, Glyphs.Gift),
    ];

    /// <summary>
    /// Gives the listener all but the tasks button, which is the watch. Returns the interaction prompt.
    /// </summary>
    public static PressButtonInfo Build(PCInputListener listener)
    {
        var screen = Canvas
            .OnScreen("On-screen controls", CanvasOrder.Controls, listener.SceneObject)
            .With(new UserInterfaceButtonsContainer())
            .With(new UserInterfaceButtonsInstaller());
        // The pad stretches over its whole canvas. It has a canvas to itself so that its order can
        // be set apart from that of the other controls.
        listener.rotateButton = Canvas
            .OnScreen("Look pad", CanvasOrder.LookPad, listener.SceneObject)
            .AddPanel("Pad")
            .Stretched()
            .SceneObject.Add<PanelButton>();
        listener._joystick = AddStick(screen);
        AddActions(screen, listener);

        var menu = AddPlate(screen, "Pause", Glyphs.Pause, "Esc")
            .Disc.At(Anchor.TopRight, -Theme.Margin, -Theme.Margin);
        listener.menuButton = Pressable(menu, new MenuUserInterfaceButton());

        screen.AddDisc(Theme.Paper.WithAlpha(0.85f), 7).Outlined(Plate, 1.5f).Named("Aiming dot");
        AddMouthfulTip(screen);
        return AddPrompt(screen);
    }

    /// <summary>
    /// Builds two cards on the same spot at the bottom centre, one for spitting out and one for
    /// eating. Both start hidden and are handed to MouthfulTip.
    /// </summary>
    private static void AddMouthfulTip(Canvas screen)
    {
        var card = screen.AddCard(Theme.Night, Image.Round).Sized(150, 36).At(Anchor.Bottom, 0, Bottom).Hidden();
        card.AddKey("Q", 21).At(Anchor.Left, 14, 1);
        card.AddLine("Spit it out", 17, Theme.Paper, 96).At(Anchor.Right, -10);

        var food = screen.AddCard(Theme.Night, Image.Round).Sized(92, 36).At(Anchor.Bottom, 0, Bottom).Hidden();
        food.AddImage(Glyphs.RightClick).Sized(26).At(Anchor.Left, 14);
        food.AddLine("Eat", 17, Theme.Paper, 40).At(Anchor.Right, -10);
        screen.With(new MouthfulTip { _card = card.SceneObject, _eatCard = food.SceneObject });
    }

    private static Joystick AddStick(Canvas screen)
    {
        var stick = screen.AddJoystick(Plate, Theme.Paper, 56).At(Anchor.BottomLeft, Theme.Margin + 4, Bottom);
        stick.AddKey("W A S D", KeyHeight).CentredAt(Anchor.Bottom, 0, -3);
        return stick.Grouped().With(new JoystickUserInterfaceButton());
    }

    /// <summary>
    /// Lays out the row from right to left: place 0 is at the margin and place 3 lies 3 * 58 = 174
    /// further left. Two plates share place 2. The Close button comes last because it needs the
    /// Claws and Click plates, which must exist by then.
    /// </summary>
    private static void AddActions(Canvas screen, PCInputListener listener)
    {
        listener.jumpButton = Pressable(InRow(0, "Jump", Glyphs.Jump, "Space").Disc, new JumpUserInterfaceButton());

        // Nothing to press: the claws are out for as long as the real button is held.
        var claws = InRow(1, "Claws", Glyphs.Claws).Disc;
        AddMouse(claws, Glyphs.RightClick);

        var hit = InRow(2, "Hit", Glyphs.Swipe).Disc;
        AddMouse(hit, Glyphs.LeftClick);
        listener.hitButton = Pressable(hit, new HitUserInterfaceButton());

        // Lies on top of the Hit plate, as it is added later in the same place. It takes the Night
        // colour without the plate's 0.6 alpha, so that Hit does not show through. It is not
        // pressable itself; the Close button receives it below.
        var click = InRow(2, "Click", Glyphs.Cursor).Disc;
        click.Colour = Theme.Night;
        AddMouse(click, Glyphs.LeftClick);

        listener.throwButton = Pressable(InRow(3, "Throw", Glyphs.Throw, "F").Disc, new ThrowUserInterfaceButton());

        var interact = InRow(4, "Interact", Glyphs.Paw, "E");
        listener.interactButton = Pressable(
            interact.Disc,
            new InteractUserInterfaceButton { iconImage = interact.Icon, _imageByTypes = InteractIcons }
        );

        // Claws never went through Pressable, so its group is made here, where Close needs it. The
        // Drop glyph is both the first icon and the default one, and the two should stay the same.
        var close = InRow(5, "Close", Glyphs.Drop, "Q");
        listener.closeButton = Pressable(
            close.Disc,
            new CloseInteractUserInterfaceButton
            {
                iconImage = close.Icon,
                defaultIcon = Glyphs.Drop,
                uniqueIcon = Glyphs.Back,
                _claws = claws.Grouped().Require<UiGroup>(),
                _click = click.SceneObject,
            }
        );

        (Image Disc, Image Icon) InRow(int place, string name, Sprite glyph, string? key = null)
        {
            var plate = AddPlate(screen, name, glyph, key);
            plate.Disc.At(Anchor.BottomRight, -Theme.Margin - place * ButtonPitch, Bottom);
            return plate;
        }
    }

    /// <summary>
    /// Returns the disc for placing and the icon for buttons that change it. The key is just a
    /// caption, so editing it does not rebind anything; null leaves the cap out, and mouse actions
    /// get a mouse picture there instead.
    /// </summary>
    private static (Image Disc, Image Icon) AddPlate(Canvas screen, string name, Sprite glyph, string? key)
    {
        var disc = screen.AddDisc(Plate, ButtonSize).Named(name);
        var icon = disc.AddImage(glyph, Theme.Paper).Sized(25).At(Anchor.Centre, 0, 1);
        if (key is not null)
            disc.AddKey(key, KeyHeight).CentredAt(Anchor.Bottom, 0, -3);
        return (disc, icon);
    }

    private static void AddMouse(Image disc, Sprite mouse) =>
        disc.AddImage(mouse).Sized(22).CentredAt(Anchor.Bottom, 0, -4);

    /// <summary>
    /// Puts the group, the button's kind and the PanelButton on one scene object, and returns the
    /// PanelButton because that is what the listener's fields hold.
    /// </summary>
    private static PanelButton Pressable(Image disc, UserInterfaceButton kind) =>
        disc.Grouped().With(kind).SceneObject.Add<PanelButton>();

    /// <summary>
    /// The PressButtonInfo sits on an outer panel of size 0 and the visible pill is its child, 64
    /// up from that point. Moving the panel therefore carries the pill along without losing this
    /// offset.
    /// </summary>
    private static PressButtonInfo AddPrompt(Canvas screen)
    {
        var prompt = screen.AddPanel("Prompt").Sized(0);
        var pill = prompt
            .AddCard(Theme.Night, Image.Round)
            .Sized(70, 36)
            .At(Anchor.Bottom, 0, 64)
            .Outlined(Theme.Accent, 2);
        pill.AddKey("E", 21).At(Anchor.Left, 12, 1);
        return prompt.SceneObject.Add(
            new PressButtonInfo
            {
                pressInfoImage = pill.AddImage(Glyphs.Paw, Theme.Accent).Sized(23).At(Anchor.Right, -9),
                _imageByTypes = InteractIcons,
            }
        );
    }
}
