/*
 * Builds the whack-a-mole cabinet and wires up its game. Six moles and the start and stop buttons
 * are made on a jointed cabinet, then given both to the MoleHunter, which keeps time and score,
 * and to the close-up, through which the player clicks them. The game must be made before the
 * close-up, which borrows its buttons. When time runs out, the game's event passes the score
 * through Result to a note.
 */
using Housecat.Content.Hud;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.MoleGames;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Games of hitting moles as they pop up.</summary>
public static class MoleCabinets
{
    /// <summary>
    /// The board, the holes, the moles, the buttons and the writing are placed from this height and
    /// follow when it changes. The stars, the stripes and the close-up's camera have fixed heights
    /// and do not.
    /// </summary>
    private const float Deck = 0.3f;
    /// <summary>
    /// This is both the height of a mole and the depth its button travels, so a mole pressed right
    /// down is wholly below its hole.
    /// </summary>
    private const float MoleHeight = 0.13f;

    /// <summary>Whack-a-mole, 0.76 m wide. Using it starts a game, in which the moles are clicked.</summary>
    public static Prop Arcade(float seconds = 60)
    {
        const float Board = 0.22f;
        var cabinet = Prop.Named("Mole game")
            .Looks(
                new Model()
                    .Solid(Box(0.76f, Deck - 0.01f, 0.56f, 0.03f), Palette.Tomato)
                    .Solid(Box(0.72f, 0.02f, 0.52f, 0.008f).At(y: Deck - 0.02f), Palette.SpringGreen)
                    .Solid(Box(0.76f, 0.4f, 0.06f, 0.025f).At(0, Deck - 0.03f, Board + 0.03f), Palette.Tomato)
                    .Add(Box(0.28f, 0.1f, 0.01f, 0.004f).Row(2, x: 0.33f).At(0, Deck + 0.09f, Board), Palette.Ink)
                    .Add(Disc(0.05f).Facing().Row(2, x: 0.6f).At(0, Deck + 0.28f, Board - 0.003f), Palette.Lemon)
                    .Add(Torus(0.068f, 0.014f).Row(3, x: 0.22f).Row(2, z: 0.19f).At(0, Deck, 0.01f), Palette.Oak)
                    .Add(
                        Disc(0.066f).Row(3, x: 0.22f).Row(2, z: 0.19f).At(0, Deck + 0.002f, 0.01f),
                        Palette.Soil.Darker(0.6f)
                    )
                    .Add(Sphere(0.016f).Row(8, x: 0.09f).At(0, Deck + 0.375f, Board + 0.03f), Palette.Lemon)
                    .Add(
                        Extrusion(Contours.Star(0.06f, 0.03f), 0.012f).Row(3, x: 0.22f).At(0, 0.14f, -0.28f),
                        Palette.Lemon
                    )
                    .Add(
                        Extrusion(Contours.Star(0.075f, 0.037f), 0.012f).Turned(y: 90).At(0.38f, 0.14f).Paired(),
                        Palette.Lemon
                    )
                    .Add(Box(0.768f, 0.022f, 0.568f, 0.006f).Row(2, y: 0.2f).At(y: 0.13f), Palette.OxBlood)
                    .Add(
                        Card(0.46f, 0.12f).At(0, Deck + 0.28f, Board - 0.002f),
                        Pictures.Sign("Mole Patrol", Palette.OxBlood, Palette.Butter, 0.46f / 0.12f)
                    )
            )
            .JointedFixture();
        // The places must match the rings and discs modelled above: three across at 0.22 and two
        // deep at 0.19, about z = 0.01. The division of i by 3 is a whole one, so mole 4 is in the
        // middle of the back row, at x = 0 and z = 0.105. ToArray is needed because the moles are
        // read twice below; a bare query would build a second six on the second reading.
        var moles = Enumerable
            .Range(0, 6)
            .Select(i =>
                cabinet
                    .BareButton(
                        $"Mole {i}",
                        Mole(),
                        new((i % 3 - 1) * 0.22f, Deck - 0.01f, i / 3 * 0.19f - 0.085f),
                        depth: MoleHeight
                    )
                    .Clickable(springsBack: false)
            )
            .ToArray();
        // The calls in this initialiser also build: each Button or Writing puts its object on the
        // cabinet as the field is filled.
        var game = new MoleHunter
        {
            _gameTime = seconds,
            _moles = [.. moles.Select(mole => mole.Get<ButtonLinear>())],
            _startButton = Button("Start", "开", "start", Palette.Leaf, side: -1),
            _stopButton = Button("Stop", "关", "stop", Palette.Berry, side: 1),
            _timerText = cabinet.Writing("00:00", 0.065f, Palette.Lemon, new(-0.165f, Deck + 0.14f, Board - 0.007f)),
            _scoreText = cabinet.Writing("得分: 0", 0.058f, Palette.Mint, new(0.165f, Deck + 0.14f, Board - 0.007f)),
            _timeCaption = cabinet.Writing(
                "时间 time",
                0.03f,
                Palette.Butter,
                new(-0.165f, Deck + 0.066f, Board - 0.004f)
            ),
        };

        // It came from abroad, and says everything in both languages.
        cabinet.Writing("得分 score", 0.03f, Palette.Butter, new(0.165f, Deck + 0.066f, Board - 0.004f));
        // These are the places of the two yellow discs on the board, which stand 0.6 apart.
        foreach (var x in new[] { -0.3f, 0.3f })
        {
            cabinet.Writing("打", 0.045f, Palette.Tomato, new(x, Deck + 0.294f, Board - 0.006f));
            cabinet.Writing("hit!", 0.03f, Palette.Tomato, new(x, Deck + 0.256f, Board - 0.006f));
        }
        // The close-up refers to the same buttons as the game, so a click made through it lands on
        // a button that the game holds.
        var closeUp = new MoleGameInteractable
        {
            startButton = game._startButton,
            stopButton = game._stopButton,
            moleButtons = [.. moles.Select(mole => mole.Get<ButtonMouseDownInteractable>())],
            _molesGameHintTag = cabinet.SceneObject.Add(
                new MolesGameHintTag { closeArrow = HintArrows.Over(cabinet, new(0, Deck + 0.2f, 0)) }
            ),
        };
        // No score board is in view when the time is up.
        var news = new Note { _rank = CardRank.News };
        // The score is read when the event is raised and not when the handler is added, so the
        // note gives the total of the round just ended.
        game.OnTimeOvered += () => news.Tell(Result(game.Score));
        // The view comes from 0.65 above the deck. Looking down by 38 degrees, its middle meets
        // the deck about 0.83 further on, near z = 0.21, at the foot of the score board, which
        // keeps both the moles and the figures in sight.
        return cabinet.With(game).With(news).WithCloseUp(closeUp, new(0, 0.95f, -0.62f), pitch: 38, fieldOfView: 48);

        // A side of -1 mirrors everything to the left: start has its button at x = -0.29 and its
        // meaning at -0.185. The word belongs to the button and moves with it when pressed, while
        // the meaning belongs to the cabinet and stays on the deck.
        ButtonLinear Button(string name, string word, string meaning, Colour colour, int side)
        {
            const float Front = -0.21f;
            var button = cabinet.BareButton(name, ControlLooks.Button(colour, 0.036f), new(side * 0.29f, Deck, Front));
            Lay(button.Writing(word, 0.045f, Palette.China, new(0, 0.0235f, 0)));
            Lay(cabinet.Writing(meaning, 0.046f, Palette.Ink, new(side * 0.185f, Deck + 0.002f, Front)));
            return button.Get<ButtonLinear>();
        }

        // Writing stands upright when made; a quarter turn about X lays it flat, to be read from
        // above.
        static void Lay(Component writing) => writing.Transform.LocalRotation = Quaternion.Euler(90, 0, 0);
    }

    /// <summary>
    /// None and one have sentences of their own, and other scores are put into the plural: 5 gives
    /// "You bopped 5 moles!"
    /// </summary>
    private static string Result(int score) =>
        score switch
        {
            0 => "Time's up! Not one mole. They are giggling down there.",
            1 => "Time's up! You bopped one mole.",
            _ => $"Time's up! You bopped {score} moles!",
        };

    /// <summary>Its fur is a texture, which pales when it is hit.</summary>
    private static Model Mole() =>
        new Model()
            .Add(
                Lathe([(0.054f, 0), .. Contours.Arc(0.054f, 0, 90, y: MoleHeight - 0.054f)]),
                Sketch.Icon(nameof(Mole), page => page.Fill(Palette.Walnut))
            )
            .Add(Blob(0.045f, 0.032f, 0.035f).At(0, 0.085f, -0.046f), Palette.Skin)
            .Add(Sphere(0.012f).At(0, 0.094f, -0.063f), Palette.Berry)
            .Add(Sphere(0.008f).At(0.021f, 0.112f, -0.034f).Paired(), Palette.Ink)
            .Add(Block(0.008f, 0.014f, 0.004f).At(0.005f, 0.06f, -0.057f).Paired(), Palette.China)
            .Add(Blob(0.028f, 0.016f, 0.024f).At(0.034f, 0.04f, -0.044f).Paired(), Palette.Pink);
}
