/*
 * Assembles the desk computer from a terminal, a screen, a keyboard, a mouse and a port for flash
 * drives. Desktop creates one ComputerLogic and one ComputerInteractable and passes them through
 * the helpers, which connect their parts to them; the logic joins the computer in the last
 * statement, when its fields are set. The passwords are shared in the same way: the one on the
 * monitor's note is the one the logic holds, and the zip password goes to the screen for both the
 * folder and the photo. Flash drives are keys, and the port is their lock.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Computers.Keyboards;
using Housecat.Game.Props.Computers.Screens;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Outlines;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The desk computer and what plugs into it.</summary>
public static class Computers
{
    /// <summary>
    /// In metres, for a canvas 0.96 units wide, so one unit is 0.75 m and the picture is 0.405 m
    /// high.
    /// </summary>
    private const float ScreenWidth = 0.72f;
    private const float KeyPitch = 0.05f;
    private const float KeyboardTop = 0.018f;

    /// <summary>
    /// The middle of the case's front face. The dark glass lies 0.001 in front of it and the canvas
    /// 0.003, because surfaces at the same depth would flicker through each other.
    /// </summary>
    private static readonly Vector3 ScreenMiddle = new(0, 0.3f, 0.08f);

    /// <summary>Monitor, keyboard, mouse and port, for a desk of 1.1 by 0.5 m.</summary>
    /// <param name="flashDrives">
    /// From <see cref="FlashDrive"/>, and placed apart. Without any, one lies beside it.
    /// </param>
    /// <param name="password">Seven digits at most. It is on a note stuck to the monitor.</param>
    /// <param name="zipPassword">Of the zipped folder. It is on the last of the photos.</param>
    public static Prop Desktop(Prop[]? flashDrives = null, string password = "1957", string zipPassword = "42")
    {
        var computer = Prop.Named("Computer");
        var terminal = computer.Part("Terminal", TerminalLook(password)).JointedFixture().Tagged<ComputerHintTag>();
        var logic = new ComputerLogic { _computerPassword = password, _timeBeforeSleep = 60 };
        var closeUp = new ComputerInteractable { _computerLogic = logic };
        terminal.WithCloseUp(closeUp, new(0, 0.45f, -0.75f), pitch: 17, fieldOfView: 48);

        // Has to exist before the mouse, which takes the cursor and the tap position from it.
        var screen = new ComputerScreen(
            computer,
            ScreenMiddle + Vector3.Back * 0.003f,
            ScreenWidth,
            logic,
            zipPassword
        );
        logic._computerKeyboard = closeUp._keyboard = terminal.AddKeyboard(closeUp);
        logic._computerMouse = closeUp._mouse = computer.AddMouse(screen);

        // A part of what opens the computer, or that would come before it. But it has an outline of its own.
        terminal.Get<OutlineRenderer>().RefreshRenderers();
        // Only null brings the spare drive. An empty array gives a computer with a port and no
        // drive at all.
        logic._portUSB1 = terminal.AddPort(
            flashDrives ?? [FlashDrive().Under(computer, new(-0.45f, 0.02f, -0.17f), turn: 60)]
        );
        return computer.With(logic);
    }

    /// <summary>With a private folder on it, or the runner.</summary>
    public static Prop FlashDrive(
        SpecialsContentType content = SpecialsContentType.PronFolder,
        Colour? colour = null
    ) =>
        Prop.Named("Flash drive")
            .Looks(
                new Model()
                    .Add(Box(0.045f, 0.022f, 0.09f, 0.009f).Centred(), colour ?? Palette.Berry)
                    .Add(Box(0.028f, 0.011f, 0.03f, 0.002f).Centred().At(z: 0.058f), Palette.Steel)
                    .Add(Torus(0.013f, 0.003f).At(z: -0.052f), Palette.Brass)
                    .Glossy()
                    .Floating()
            )
            .AsKey(kind: InteractionObject.FlashDrive)
            .Mouthful()
            .With(new FlashDrive { SpecialContentType = content })
            .Tagged<FlashDriveHintTag>();

    /// <summary>Dark glass, with a window in it.</summary>
    private static ImageTexture SwitchedOff =>
        Sketch.Paint(
            nameof(SwitchedOff),
            128,
            88,
            page =>
                page.Fill(Palette.Charcoal, Palette.Ink)
                    .Path("M14 0 H40 L8 69 H0 V30 Z", Palette.Frost.WithAlpha(0.09f))
                    .Path("M48 0 H55 L23 69 H16 Z", Palette.Frost.WithAlpha(0.07f))
        );

    /// <summary>
    /// The case leaves a rim of 0.025 around the picture on each side. The note hangs from the
    /// lower rim: with its turn of 7 degrees the highest corner reaches about 0.094, just below the
    /// picture's lower edge at 0.0975, so it covers nothing on the screen.
    /// </summary>
    private static Model TerminalLook(string password) =>
        new Model()
            .Solid(
                Box(ScreenWidth + 0.05f, 0.455f, 0.05f, 0.008f).Centred().At(ScreenMiddle + Vector3.Forward * 0.025f),
                Palette.Linen
            )
            .Add(Box(0.5f, 0.3f, 0.08f, 0.03f).Centred().At(0, 0.3f, 0.15f), Palette.Linen.Darker(0.1f))
            .Solid(Box(0.1f, 0.2f, 0.04f).At(z: 0.17f), Palette.Linen.Darker())
            .Add(Box(0.3f, 0.016f, 0.18f, 0.007f).At(z: 0.14f), Palette.Linen.Darker())
            .Add(Card(ScreenWidth - 0.004f, 0.401f).At(ScreenMiddle + Vector3.Back * 0.001f), SwitchedOff)
            .Solid(Box(0.65f, KeyboardTop, 0.125f, 0.008f).At(-0.02f, 0, -0.1f), Palette.Linen.Darker())
            .Add(
                Card(0.12f, 0.07f).Turned(z: 7).At(-0.27f, 0.052f, 0.076f),
                Pictures.Sign(password, Palette.Ink, Palette.Lemon, 1.7f)
            );

    /// <summary>Every key can be clicked, and answers to the real keyboard.</summary>
    private static ComputerKeyboard AddKeyboard(this Prop terminal, ComputerInteractable closeUp)
    {
        var keyboard = terminal.SceneObject.Add<ComputerKeyboard>();
        for (var i = 0; i < 10; i++)
        {
            // Digits run 1 to 9 and then 0, as on a real keyboard: i = 0 gives 1, i = 8 gives 9
            // and i = 9 gives 0.
            var digit = (i + 1) % 10;
            Add(
                $"{digit}",
                $"{digit}",
                Palette.Cream,
                i,
                row: 0,
                keysWide: 1,
                new() { isNumber = true, number = digit }
            );
        }
        // A column names the middle of a key, counted in single keys. Two keys wide at 10.5 fills
        // columns 10 and 11, and Enter, three wide at 10, fills 9 to 11, so both rows end at the
        // same edge.
        Add(KeyTexts.Backspace, "Del", Palette.Tomato, 10.5f, row: 0, keysWide: 2, new() { _keyCode = Key.Backspace });
        Add(",", ",", Palette.Cream, 0, row: 1, keysWide: 1, new() { _keyCode = Key.Comma });
        Add(KeyTexts.Left, "<", Palette.Slate, 3.5f, row: 1, keysWide: 2, new() { _keyCode = Key.LeftArrow });
        Add(KeyTexts.Down, "v", Palette.Slate, 5.5f, row: 1, keysWide: 2, new() { _keyCode = Key.DownArrow });
        Add(KeyTexts.Right, ">", Palette.Slate, 7.5f, row: 1, keysWide: 2, new() { _keyCode = Key.RightArrow });
        Add(KeyTexts.Enter, "Enter", Palette.Leaf, 10, row: 1, keysWide: 3, new() { _keyCode = Key.KeypadEnter });
        return keyboard;

        // The text is what the key passes on as its KeyChar, while the legend is only painted on
        // the cap. A legend can be changed freely; the text cannot.
        void Add(
            string text,
            string legend,
            Colour colour,
            float column,
            int row,
            int keysWide,
            KeyboardButtonListener listener
        )
        {
            // Column 0 is at x -0.295 and digit 0, in column 9, at 0.155. Row 1 lies one pitch
            // nearer to the player. Caps of 0.047 on a pitch of 0.05 leave a gap of 0.003.
            var at = new Vector3(-0.295f + column * KeyPitch, KeyboardTop, -0.074f - row * KeyPitch);
            var key = terminal
                .BareButton($"Key {text}", DeviceParts.KeyCap(legend, colour, 0.047f, keysWide), at, depth: 0.008f)
                .Clickable(springsBack: true);
            keyboard._keyboardKeys.Add(key.SceneObject.Add(new ComputerKey { KeyChar = text }));
            listener._interactableObjectToCheck = closeUp;
            key.With(listener);
        }
    }

    private static ComputerMouse AddMouse(this Prop computer, ComputerScreen screen)
    {
        // Shared by the mat and the mouse, so that the mouse starts in the middle of its area. The
        // mat's left edge comes to 0.325, clear of the keyboard's right edge at 0.305.
        var at = new Vector3(0.42f, 0, -0.08f);
        var mat = computer.Part(
            "Mouse mat",
            new Model().Add(Box(0.19f, 0.002f, 0.23f, 0.001f), Palette.Cobalt).Floating(),
            at
        );
        var mouse = Prop.Named("Computer mouse")
            .Looks(new Model().Solid(Blob(0.075f, 0.042f, 0.12f, 0.4f).Standing(), Palette.Linen.Glossy()))
            .JointedBody(0.5f, InteractionObject.ComputerMouse)
            .Grabbable()
            .Under(computer, at);
        var button = new Model().Add(Box(0.028f, 0.01f, 0.04f, 0.004f).At(z: 0.02f), Palette.Coral.Glossy());
        // The mouse area is a point on the mat, so it stays put while the mouse is moved. The
        // cursor and tap position are the screen's own objects, which is how the mouse on the desk
        // reaches the picture.
        return mouse.SceneObject.Add(
            new ComputerMouse
            {
                left = mouse
                    .Trigger("Left button", button, new(-0.012f, 0.034f, 0.005f), degrees: 8)
                    .Get<ButtonAngular>(),
                _laser = mouse.Point("Laser", Vector3.Up * 0.005f),
                _mouseArea = mat.Point("Mouse area"),
                _cursor = screen.Cursor,
                _fakeComputerScreenPosition = screen.Taps,
            }
        );
    }

    private static ArticulationAttacher AddPort(this Prop terminal, Prop[] flashDrives)
    {
        var look = new Model()
            .Solid(Box(0.11f, 0.09f, 0.12f, 0.015f), Palette.Linen)
            .Add(Block(0.036f, 0.016f, 0.004f).At(0, 0.037f, -0.06f), Palette.Ink)
            .Add(Sphere(0.006f).At(0.035f, 0.07f, -0.059f), Palette.SpringGreen);
        var port = terminal.Part("Port", look, new(-0.46f, 0, 0.1f)).Tagged<FlashDriveHintTag>();
        // The seat is where a drive's origin comes to rest, 0.05 in front of the port's face. A
        // drive reaches 0.073 from its origin to the tip of the plug, so 0.023 goes in, while its
        // body, 0.045 long on that side, stops 0.005 short.
        var attacher = port.AsLock(port.Point("Seat", new(0, 0.045f, -0.11f)), flashDrives);
        // The ghosts refer to the lock, so they can only be added once it exists.
        Array.ForEach(flashDrives, drive => drive.WithGhostIn(attacher));
        return attacher;
    }
}
