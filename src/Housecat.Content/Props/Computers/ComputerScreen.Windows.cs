/*
 * Builds the windows that open over the desktop: welcome page, image viewer, password panel and
 * games. The Add methods are called by the constructor, and they store what they build in the
 * shared ComputerLogic, from which the folders and game icons later take their references.
 * AddWindow supplies the common base of a window, and AddBackButton collects the closing crosses
 * in a list that the constructor hands over at the end. Positions are measured from the middle of
 * the parent, with y pointing up.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Computers.Games;
using Housecat.Game.Props.Computers.Keyboards;
using Housecat.Game.Props.Computers.Screens;

namespace Housecat.Content.Props;

internal sealed partial class ComputerScreen
{
    private static Panel AddWindow(UiElement screen, string name, ScreenWindow window)
    {
        // The clear box goes in before the panel, so it lies beneath this window but over what was
        // added to the screen earlier.
        window._blockScreen = screen.AddBox(Palette.Navy.WithAlpha(0)).Sized(Width, Height);
        return screen.AddPanel(name).Sized(Width, Height).With(window);
    }

    private static ImageViewerSwitchButton AddSwitch(UiElement window, string name, Sprite picture, float x, float y) =>
        Pointable(
            window.AddImage(picture).Named(name).Sized(0.085f).CentredAt(Anchor.Centre, x, y),
            new ImageViewerSwitchButton()
        );

    /// <summary>
    /// The constructor copies this list once, after the windows are built. A button added later
    /// would be missing from the computer's copy.
    /// </summary>
    private void AddBackButton(UiElement window) =>
        _backButtons.Add(AddSwitch(window, "Back", ComputerArt.Cross, 0.415f, 0.21f));

    private void AddWelcome(UiElement screen)
    {
        var welcome = screen.AddBox(Palette.Teal).Named("Welcome").Sized(Width, Height);
        welcome.AddImage(ComputerArt.Logo).Sized(0.2f).CentredAt(Anchor.Centre, 0, 0.07f);
        Write(welcome, "Welcome, Granny!", 0.07f, Palette.China, 0, -0.11f);
        _logic._welcomeScreen = welcome.Transform;
    }

    private void AddViewer(UiElement screen)
    {
        var viewer = _logic._imageViewer = new ScreenImageViewer { _moveStep = 0.7f };
        var window = AddWindow(screen, "Viewer", viewer);
        viewer._contentNameText = Write(window, "", 0.045f, Palette.China, 0, 0.225f);
        // The masked pane stays in place and clips the strip, which has no size and only carries
        // the slots. At a step of 0.7, a neighbour 0.58 wide begins 0.41 from the middle, beyond
        // the pane's half width of 0.33, so it is out of sight.
        var strip = window
            .AddPanel("Pane")
            .Sized(0.66f, 0.44f)
            .CentredAt(Anchor.Centre, 0, -0.03f)
            .Masked()
            .AddPanel("Strip")
            .Sized(0);
        var slot = strip.AddCard(Palette.China, 0.01f).Named("Slot").Sized(0.58f, 0.44f);
        slot.AddBox(Colour.White).Sized(0.555f, 0.415f);
        (viewer._imageContainer, viewer._imagePoint) = (strip.Transform, slot.Transform);
        viewer._leftArrowButton = AddSwitch(window, "Previous", ComputerArt.Arrow(180), -0.4f, -0.03f);
        viewer._rightArrowButton = AddSwitch(window, "Next", ComputerArt.Arrow(0), 0.4f, -0.03f);
        (viewer._leftArrow, viewer._rightArrow) = (
            viewer._leftArrowButton.Require<Image>(),
            viewer._rightArrowButton.Require<Image>()
        );
        AddBackButton(window);
    }

    private void AddPasswordPanel(UiElement screen)
    {
        var panel = _logic._passwordPanel = new ScreenPasswordPanel();
        var window = AddWindow(screen, "Password", panel);
        var card = window.AddCard(Palette.Cream, 0.03f).Sized(0.56f, 0.36f);
        Write(card, "Enter password", 0.052f, Palette.Ink, 0, 0.115f);
        var typed = Write(
            card.AddCard(Palette.Linen, 0.015f).Sized(0.42f, 0.09f).CentredAt(Anchor.Centre, 0, 0.01f),
            "",
            0.065f,
            Palette.Navy,
            0,
            0
        );
        panel._textInput = typed.SceneObject.Add(new ScreenTextInput { Text = typed });
        // The result and the button share one spot and would overlap if both were shown with text.
        // The result starts empty.
        panel._resultText = Write(card, "", 0.052f, Palette.Ink, 0, -0.105f);
        var access = card.AddCard(Palette.Leaf, 0.02f)
            .Named("Access")
            .Sized(0.22f, 0.075f)
            .CentredAt(Anchor.Centre, 0, -0.105f);
        Write(access, "Enter", 0.045f, Palette.China, 0, 0);
        panel._accessButton = access.AsButton();
        AddBackButton(window);
    }

    private void AddGames(UiElement screen)
    {
        var player = _logic._gamePlayer = new ScreenGamePlayer();
        var window = AddWindow(screen, "Games", player).Masked();
        player._dinoGame = AddRunner(window.AddBox(Palette.Frost).Named("Runner").Sized(Width, Height).Hidden());
        player._snakeGame = Write(window, "Snake: coming soon", 0.06f, Palette.China, 0, 0)
            .Hidden()
            .SceneObject.Add<SnakeGameLogic>();
        player._spikesGame = Write(window, "Spikes: coming soon", 0.06f, Palette.China, 0, 0)
            .Hidden()
            .SceneObject.Add<SpikesGameLogic>();
        // Comes after the games so that it lies over them, and is not a child of any, so hiding a
        // game leaves it alone.
        AddBackButton(window);
    }

    /// <summary>
    /// A tile is long enough to land between two obstacles, and every obstacle is low enough to jump.
    /// </summary>
    private DinoGameLogic AddRunner(Image game)
    {
        // Ground is the height of the sand's surface. The ground panel sits 0.06 lower, at -0.21,
        // so that tiles 0.12 high reach up to -0.15. The hills, 0.42 high around 0.06, stand on
        // the same line and end at 0.27, the top edge of the screen.
        const float Tile = 1.4f,
            Ground = -0.15f,
            Cactus = 0.075f,
            Dino = 0.11f;
        var background = game.AddPanel("Background").Sized(0).CentredAt(Anchor.Centre, 0, 0.06f);
        var ground = game.AddPanel("Ground").Sized(0).CentredAt(Anchor.Centre, 0, Ground - 0.06f);
        // The initialisers run from top to bottom and add elements as they go, so moving the lines
        // also changes what is drawn over what. The notices come last, to lie on top.
        var runner = new DinoGameLogic
        {
            _computerLogic = _logic,
            _speed = 0.7f,
            _obstacleCheckMask = LayerMask.Of(GameLayers.ScreenObstacles),
            _background = background.Transform,
            _backgroundParts = Tiles(background, ComputerArt.Hills, 0.42f),
            _ground = ground.Transform,
            _groundParts = Tiles(ground, ComputerArt.Sand, 0.12f),
            _obstacles = [.. Enumerable.Range(0, 4).Select(_ => Obstacle())],
            _dino = game.AddImage(ComputerArt.Dino)
                .Sized(Dino)
                .CentredAt(Anchor.Centre, -0.3f, Ground + Dino / 2)
                .With(new Dino())
                .Panel,
            _scoreText = Write(game, "0", 0.06f, Palette.Navy, 0.27f, 0.21f),
            _startScreen = Notice("Dino Run", "Press Enter to run and jump", 0),
            _finishScreen = Notice("Game over", "Ouch, prickly!", -0.4f),
        };
        return game.SceneObject.Add(runner);

        // Tile 0 spans -0.9 to 0.5, which covers the visible -0.48 to 0.48, and tile 1 carries on
        // from 0.5 to 1.9.
        static Panel[] Tiles(Panel strip, Sprite picture, float height) =>
            [
                .. Enumerable
                    .Range(0, 2)
                    .Select(i =>
                        strip.AddImage(picture).Sized(Tile, height).CentredAt(Anchor.Centre, i * Tile - 0.2f).Panel
                    ),
            ];

        // Waits at x -1, out of sight on the left. Its height is relative to the ground panel:
        // 0.06 + 0.0375 puts the centre at -0.1125 on the screen and the foot at -0.15, on the
        // sand.
        Panel Obstacle()
        {
            var cactus = ground
                .AddImage(ComputerArt.Cactus)
                .Sized(Cactus * 0.7f, Cactus)
                .CentredAt(Anchor.Centre, -1, 0.06f + Cactus / 2);
            Sense(cactus, GameLayers.ScreenObstacles);
            return cactus.With(new DinoObstacle()).Panel;
        }

        // The "Game over" card starts at -0.4, so its top is at -0.315, hidden below the screen's
        // lower edge at -0.27.
        Panel Notice(string title, string line, float y)
        {
            var card = game.AddCard(Palette.Navy, 0.025f)
                .Named(title)
                .Sized(0.56f, 0.17f)
                .CentredAt(Anchor.Centre, 0, y);
            Write(card, title, 0.07f, Palette.Lemon, 0, 0.03f);
            Write(card, line, 0.034f, Palette.China, 0, -0.045f);
            return card.Panel;
        }
    }
}
