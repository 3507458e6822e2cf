/*
 * Builds the touch controls on a screen canvas under the listener's own object and writes each one
 * into the listener's fields. The look pad is added first and fills the canvas; the joystick and
 * the buttons then share that area with it.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Controls;
using Housecat.Game.Hud.Menus;

namespace Housecat.Content.Characters.Cat;

/// <summary>The joystick, the look pad and the seven buttons that the input listener reads.</summary>
internal static class PlainWidgets
{
    private const float ButtonSize = 72f;
    private const float Margin = 24f;

    public static void Build(PCInputListener listener)
    {
        var canvas = Canvas.OnScreen("On-screen controls", parent: listener.SceneObject);
        var plate = Colour.Black.WithAlpha(0.25f);
        listener.rotateButton = canvas.AddPanel("Look pad").Stretched().SceneObject.Add<PanelButton>();
        listener._joystick = canvas
            .AddJoystick(plate, Colour.White.WithAlpha(0.6f), 120f)
            .At(Anchor.BottomLeft, Margin, Margin);
        listener.jumpButton = Add("Space", Anchor.BottomRight, 0);
        listener.hitButton = Add("Click", Anchor.BottomRight, 1);
        listener.interactButton = Add("E", Anchor.BottomRight, 2);
        listener.throwButton = Add("F", Anchor.BottomRight, 3);
        listener.closeButton = Add("Q", Anchor.BottomRight, 4);
        listener.menuButton = Add("Esc", Anchor.TopRight, 0);
        listener.tasksButton = Add("Tab", Anchor.TopRight, 1);

        // Buttons run leftwards from their corner, one disc and half a margin apart: place 0 sits
        // 24 in from the right, place 1 at 24 + 84 = 108, place 4 at 360. A corner with positive Y
        // insets downwards, others upwards, so the discs stay on screen.
        PanelButton Add(string key, Vector2 corner, int place)
        {
            var disc = canvas
                .AddDisc(plate, ButtonSize)
                .At(corner, -Margin - place * (ButtonSize + Margin / 2f), corner.Y > 0f ? -Margin : Margin)
                .Named(key);
            disc.AddLabel(key, 18f, Colour.White);
            return disc.SceneObject.Add<PanelButton>();
        }
    }
}
