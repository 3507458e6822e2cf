/*
 * Builds the monitor's picture as a canvas in the world and fills the fields of ComputerLogic as
 * it goes. The constructor adds the wallpaper and empty drives, then the windows, then the icons
 * inside the drives, and last the cursor. The order matters: later elements lie over earlier ones,
 * and the icons copy references to the viewer, game player and password panel, which must exist by
 * then. Two layers keep pointing apart: the canvas as a whole is on Interface, while icons and
 * switches are on ScreenElements, which the cursor checks.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Computers.Screens;

namespace Housecat.Content.Props;

/// <summary>
/// Everything that the monitor shows, on a canvas of 0.96 by 0.54 units. It wires itself to the computer.
/// </summary>
internal sealed partial class ComputerScreen
{
    private const float Width = 0.96f;
    private const float Height = 0.54f;
    private const float IconSize = 0.11f;
    private const float IconPitch = 0.2f;

    private readonly ComputerLogic _logic;
    private readonly List<ImageViewerSwitchButton> _backButtons = [];

    public ComputerScreen(SceneObject owner, Vector3 at, float metresWide, ComputerLogic logic, string zipPassword)
    {
        // Comes first because the helpers below read and fill it.
        _logic = logic;
        var canvas = Canvas.InWorld("Screen", Width, Height, metresWide, owner);
        canvas.Transform.LocalPosition = at;
        Sense(canvas, GameLayers.Interface);
        Taps = canvas.SceneObject.Add(
            new FakeComputerScreenPosition { mouseHitLayer = LayerMask.Of(GameLayers.Interface) }
        );

        // The group starts at alpha 0, so the screen stays invisible until that is raised. The
        // mask cuts off what lies beyond the edges.
        var screen = canvas.AddImage(ComputerArt.Wallpaper).Sized(Width, Height).Masked().Grouped(alpha: 0);
        logic._computerCanvasGroup = screen.Require<UiGroup>();
        var (driveC, driveE) = (AddDrive(screen, "C:", 0.12f), AddDrive(screen, "E:", -0.11f));
        AddViewer(screen);
        AddGames(screen);
        AddWelcome(screen);
        AddPasswordPanel(screen);
        FillDrives(driveC, driveE, zipPassword);
        // The array is a copy and does not follow the list, so this has to come after the last
        // window.
        logic._backButtons = [.. _backButtons];

        // The top left pivot puts the arrow's tip, rather than its middle, at the cursor's
        // position.
        var cursor = screen.AddImage(ComputerArt.Cursor).Named("Cursor").Sized(0.04f).Pivoted(Anchor.TopLeft);
        cursor.Panel.AnchoredPosition = new(0.3f, -0.18f);
        logic._screenArrow = cursor.SceneObject.Add(
            new ScreenArrow { _screenElementsLayer = LayerMask.Of(GameLayers.ScreenElements) }
        );
        Cursor = cursor.Transform;
    }

    public Transform Cursor { get; }
    public FakeComputerScreenPosition Taps { get; }

    /// <summary>Gives an element a trigger of its own size.</summary>
    private static void Sense(UiElement element, int layer)
    {
        element.SceneObject.Layer = layer;
        // The size is read once, here. Size an element before passing it in, or the collider will
        // not match what is seen.
        element.SceneObject.Add(new BoxCollider { Size = new(element.Panel.Size, 0.004f), IsTrigger = true });
    }

    /// <summary>
    /// Puts the element on the same object as its collider, so that a hit on the collider leads
    /// straight to it. It returns the element with its own type, ready to be stored.
    /// </summary>
    private static T Pointable<T>(Graphic face, T element)
        where T : ScreenElement
    {
        Sense(face, GameLayers.ScreenElements);
        return face.SceneObject.Add(element);
    }

    private static Label Write(UiElement parent, string text, float size, Colour colour, float x, float y)
    {
        var label = parent.AddLabel(text, size, colour).CentredAt(Anchor.Centre, x, y);
        label.Wraps = false;
        return label;
    }

    private static Image AddDrive(UiElement screen, string letter, float y)
    {
        var drive = screen
            .AddCard(Palette.China.WithAlpha(0.55f), 0.02f)
            .Named($"Drive {letter}")
            .Sized(0.9f, 0.21f)
            .CentredAt(Anchor.Centre, 0, y);
        Write(drive, letter, 0.045f, Palette.Navy, -0.41f, 0.065f);
        return drive;
    }

    /// <summary>
    /// Column 0 is at x -0.27 and column 3 at 0.33. Half an icon more makes 0.385, still inside the
    /// card's half width of 0.45. The caption is handed out so that a folder can keep hold of it.
    /// </summary>
    private static Image AddIcon(UiElement drive, int column, string name, Sprite picture, out Label caption)
    {
        var icon = drive
            .AddImage(picture)
            .Named(name)
            .Sized(IconSize)
            .CentredAt(Anchor.Centre, (column - 1.35f) * IconPitch, 0.02f);
        caption = Write(icon, name, 0.034f, Palette.Ink, 0, -0.075f);
        return icon;
    }

    private void FillDrives(Image driveC, Image driveE, string zipPassword)
    {
        // Added before the icons so that it lies behind them. At 0.17 wide it fits within the
        // pitch of 0.2 and does not reach the next icon.
        _logic._selectFrame = driveC.AddCard(Palette.Lemon, 0.018f).Named("Frame").Sized(0.17f, 0.18f).Panel;
        _logic._screenFoldersDriveC =
        [
            AddFolder(driveC, 0, "Photos", ComputerArt.Photos(zipPassword)),
            AddFolder(driveC, 1, "Holiday", ComputerArt.Holiday),
            AddFolder(driveC, 2, "Secret", ComputerArt.Secret, zipPassword),
        ];
        var installed = AddRunnerIcon(driveC, 3);
        installed.IsActive = true;
        // Both take column 0 and start inactive, since a flash drive carries one kind of content.
        // Shown together they would cover each other.
        ScreenElement[] portable = [AddFolder(driveE, 0, "Private", ComputerArt.Private), AddRunnerIcon(driveE, 0)];
        portable[0].SpecialContentType = SpecialsContentType.PronFolder;
        Array.ForEach(portable, element => element.SceneObject.SetActive(false));
        _logic._driveE = driveE.SceneObject.Add(new ComputerDrive { ScreenElements = portable });
        // What has just been plugged in is what the player wants to open.
        _logic._selectableScreenElements = [.. portable, .. _logic._screenFoldersDriveC, installed];
    }

    private ScreenIcon AddRunnerIcon(UiElement drive, int column) =>
        Pointable(
            AddIcon(drive, column, "Dino Run", ComputerArt.Dino, out _),
            new ScreenIcon { SpecialContentType = SpecialsContentType.DinoGame, _gamePlayer = _logic._gamePlayer }
        );

    /// <summary>
    /// Whether a password is given, not what it says, decides if the folder starts zipped.
    /// </summary>
    private ScreenFolder AddFolder(UiElement drive, int column, string name, Sprite[] pictures, string? password = null)
    {
        var icon = AddIcon(drive, column, name, ComputerArt.Folder, out var caption);
        // A plain folder lies over the icon, and the zipped picture lies over that inside a mask.
        // Mask and picture are both held at the right, so narrowing the mask uncovers the plain
        // folder from the left while the zipped picture stays still.
        var open = icon.AddImage(ComputerArt.Folder).Sized(IconSize);
        var mask = open.AddPanel("Mask").Sized(IconSize).At(Anchor.Right).Masked();
        mask.AddImage(ComputerArt.ZippedFolder).Sized(IconSize).At(Anchor.Right);
        var unzip = new AnimationOpenZipFolder
        {
            _animationVisual = open.SceneObject,
            _mask = mask,
            _zipDog = icon.AddCard(Palette.Steel, 0.006f)
                .Sized(0.016f, 0.036f)
                .CentredAt(Anchor.Centre, -0.04f, -0.018f)
                .Transform,
            _pff = new Prop(icon.SceneObject).Burst(
                "Puff",
                ParticleLook.Star,
                Palette.Lemon,
                count: 10,
                speed: 0.3f,
                size: 0.025f
            ),
        };
        return Pointable(
            icon.With(unzip),
            new ScreenFolder
            {
                _passwordPanel = _logic._passwordPanel,
                _imageViewer = _logic._imageViewer,
                _folderNameText = caption,
                _animationOpenZipFolder = unzip,
                _folderSprite = ComputerArt.Folder,
                _zipSprite = ComputerArt.ZippedFolder,
                _imageSprites = pictures,
                _isZipped = password is not null,
                _password = password ?? "",
                _folderName = name,
            }
        );
    }
}
