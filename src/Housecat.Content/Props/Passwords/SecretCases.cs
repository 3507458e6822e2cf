/*
 * Builds a free-standing console with a picture tube on the left and a keypad on the right, both
 * set on its front face. The tube's picture is painted once from the clue or the password, and the
 * same password goes to the keypad, so the two agree. A SecretCaseTV on the console then holds the
 * screen's activator and the keypad's logic.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Passwords;
using Housecat.Game.Props.Televisions;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Consoles that ask for a password once they have power.</summary>
public static class SecretCases
{
    /// <summary>
    /// A case 0.95 m wide with a screen and a keypad. The plugs and the bulbs wake both, and the screen shows the clue,
    /// or else the password itself.
    /// </summary>
    public static Prop Console(string password = "2580", string? clue = null)
    {
        // The case is 0.2 m deep and centred on z = 0, so its front face is at -0.1. The keypad
        // has its back at its own z = 0 and can be placed at Front without sinking in.
        const float Front = -0.1f,
            Width = 0.44f,
            Height = 0.33f;
        // With a width of 0.44 the screen runs from x -0.41 to 0.03. The keypad's plate, 0.32 wide
        // round x 0.26, starts at 0.1 and so leaves it free.
        var middle = new Vector3(-0.19f, 0.35f, Front);
        var console = Prop.Named("Secret case")
            .Looks(
                new Model()
                    .Solid(Box(0.95f, 0.64f, 0.2f, 0.03f), Palette.Navy)
                    .Add(Sphere(0.012f).Row(2, x: 0.87f).Row(2, y: 0.56f).At(0, 0.32f, Front), Palette.Brass)
                    .Add(Box(0.4f, 0.012f, 0.012f, 0.004f).Row(3, y: 0.028f).At(middle.X, 0.08f, Front), Palette.Steel)
                    .Add(Televisions.Bezel(Width, Height), middle)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
        // The shown text is part of the picture's key, so that consoles with different texts do
        // not end up with one picture. A clue is set at half the size of a bare password, 12
        // against 24, as it tends to be longer.
        var tube = DeviceParts.PictureTube(
            Sketch.Paint(
                (nameof(SecretCases), clue ?? password),
                320,
                240,
                page =>
                    page.Fill(Palette.Forest, Palette.Navy)
                        .Paw(50, 15, 8, Palette.Mint)
                        .Text("Password", 50, 33, 10, Palette.Mint)
                        .Text(clue ?? password, 50, 54, clue is null ? 24 : 12, Palette.Lemon)
            )
        );
        tube.SetScreenEnabled(true);
        // The card wears the same material that the TVActivator is given below, which is how the
        // activator reaches the visible picture.
        console.Part("Screen", new Model().Add(Card(Width, Height), tube).Floating(), middle + Vector3.Back * 0.014f);
        return console.With(
            new SecretCaseTV
            {
                tVActivator = console.SceneObject.Add(new TVActivator { tvScreenMaterial = tube }),
                passwordBoard = PasswordBoards
                    .Keypad(password)
                    .Under(console, new(0.26f, 0.045f, Front))
                    .Get<PasswordBoardLogic>(),
            }
        );
    }
}
