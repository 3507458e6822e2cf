/*
 * Builds a wall keypad from a slate case, twelve buttons, a small display and the logic that
 * judges what is typed. Each button carries a ComputerKey that is listed in one ComputerKeyboard,
 * and the display carries a PasswordPanel with the typed text, the result text and the glass
 * behind them. PasswordBoardLogic is attached last and ties keyboard, panel and password together.
 * Callers that need to wire the keypad further fetch that logic from the returned prop.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Computers.Keyboards;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Passwords;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Keypads that ask for a code.</summary>
public static class PasswordBoards
{
    /// <summary>
    /// A keypad 0.3 by 0.55 m with its back at z = 0. It checks by itself when enough digits are in, and is dead until
    /// activated.
    /// </summary>
    public static Prop Keypad(string password = "2580")
    {
        const float Front = -0.05f,
            Pitch = 0.082f;
        // The dark surround is 4 mm thick and centred on the front face, so it stands out 2 mm.
        // The extra 3 mm here puts the glass 1 mm clear of it.
        var display = new Vector3(0, 0.46f, Front - 0.003f);
        var board = Prop.Named("Password board")
            .Looks(
                new Model()
                    .Solid(Box(0.32f, 0.55f, 0.05f, 0.015f).At(z: Front / 2), Palette.Slate)
                    .Add(Box(0.28f, 0.11f, 0.004f, 0.002f).Centred().At(0, display.Y, Front), Palette.Ink)
                    .Glossy()
            )
            .JointedFixture(SurfaceMaterial.Metal);

        // The order is the layout: three to a row from the top left, so the last row reads
        // backspace, 0, enter.
        string[] keys = [.. "123456789".Select(digit => $"{digit}"), KeyTexts.Backspace, "0", KeyTexts.Enter];
        var keypad = board.SceneObject.Add<ComputerKeyboard>();
        foreach (var (i, text) in keys.Index())
        {
            // Only the cap shows the legend. The KeyChar further down keeps the original text, so
            // the "<" key still sends KeyTexts.Backspace.
            var (legend, colour) = text switch
            {
                KeyTexts.Backspace => ("<", Palette.Tomato),
                KeyTexts.Enter => ("OK", Palette.Leaf),
                _ => (text, Palette.Cream),
            };
            // The division is whole-number division and gives the row. For "0", i is 10: column 10
            // % 3 - 1 = 0, row 3, so it sits at x 0 and y 0.33 - 3 * 0.082 = 0.084.
            var at = new Vector3((i % 3 - 1) * Pitch, 0.33f - i / 3 * Pitch, Front);
            var key = board.SilentButton($"Pad {text}", DeviceParts.KeyCap(legend, colour, 0.07f), at, Links.OnFront);

            // Above the key it would hide what has been typed.
            key.Get<ButtonInteractable>()._promptPoint = board.Point("Prompt", at with { X = 0.22f });

            // A paw that swings past on its way to one key must not type its neighbour.
            key.Get<ArticulationBody>().ExcludedLayers = LayerMask.All;
            keypad._keyboardKeys.Add(key.SceneObject.Add(new ComputerKey { KeyChar = text }));
        }

        // The panel receives this material together with a colour for a correct code, so the
        // keypad takes a clone rather than the shared one.
        var glass = Materials
            .Textured(Sketch.Icon(nameof(Keypad), page => page.Fill(Palette.Navy, Palette.Teal)))
            .Clone();
        var screen = board.Part("Display", new Model().Add(Card(0.26f, 0.09f), glass).Floating(), display);
        var typed = screen.Writing("", 0.06f, Palette.Lemon, Vector3.Back * 0.002f);
        // The limit is one character more than the code has, which is 5 for "2580". The typed text
        // and the result text lie on the same spot, and both start empty.
        var panel = new PasswordPanel
        {
            _textInput = typed.SceneObject.Add(
                new ScreenTextInput { Text = typed, CharCountMax = password.Length + 1 }
            ),
            _resultText = screen.Writing("", 0.05f, Palette.China, Vector3.Back * 0.002f),
            displayMaterial = glass,
            correctPanelColor = Palette.Leaf,
            correctTextColor = Palette.Mint,
            defaultTextColor = Palette.China,
        };
        screen.With(panel);
        return board.With(
            new PasswordBoardLogic
            {
                _computerKeyboard = keypad,
                _passwordPanel = panel,
                _computerPassword = password,
            }
        );
    }
}
