/*
 * Builds the loading screen and a minimal world behind it. The canvas is put together first, from
 * the header at the back to the paw prints, and its logo and bar are then handed to the
 * SplashSceneController. The Stage comes after that, since it takes the finished controller, and
 * the last steps change what the Stage has set up.
 */
using Housecat.Content.Hud;
using Housecat.Content.Hud.Icons;
using Housecat.Engine.Graphics;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Splash;
using Housecat.Game.Startup;

namespace Housecat.Content.Locations.Splash;

/// <summary>The first scene: the logo and the loading bar, over a cat that waits unseen.</summary>
public static class SplashScene
{
    private const float BarHeight = 18;

    public static void Build(Scene scene)
    {
        var screen = Canvas.OnScreen("Splash", CanvasOrder.Splash);
        screen.AddBox(Theme.Sand).Stretched().Blocking();
        AddHeader(screen);
        var logo = screen.AddPanel("Logo").Stretched().Grouped();
        // The width is the controller's own constant, so the track and the code that is given its
        // fill work from one number.
        var track = screen
            .AddCard(Theme.Paper, Image.Round)
            .Sized(SplashSceneController.LoadingBarWidth, BarHeight)
            .CentredAt(Anchor.Bottom, 0, 110)
            .Masked(BarHeight / 2);
        screen.AddLine("Sharpening claws", 22, Theme.FaintInk, 600).CentredAt(Anchor.Bottom, 0, 150);
        AddPawSteps(screen);
        scene.Spawn(screen.SceneObject);

        var controller = new SplashSceneController
        {
            logoGroup = logo.Require<UiGroup>(),
            logoImage = AddTitle(logo),
            loadingBarTransform = track.AddCard(Theme.Accent, Image.Round).Stretched().Panel,
            loadingBarFillSpeed = 20f,
            shaderVariants = [ShaderVariants.All()],
            _prepare = Rehearsal.Prepare,
        };
        _ = new Stage(scene, SceneType.SplashScene, controller, start: Vector3.Zero);
        // This has to follow the Stage, whose constructor sets the same field to its settle time
        // of 1.6 seconds.
        controller._waitBeforeFadeOut = 0f;
        // The canvas hides all of it.
        scene.Require<Camera>().CullingMask = default;
        // The box is 1 high and centred half a unit down, so its top is at zero, the height at
        // which the cat starts.
        scene
            .Spawn(new SceneObject("Floor"))
            .Add(new BoxCollider { Size = new(200f, 1f, 200f), Centre = -Vector3.UnitY / 2f });
    }

    private static void AddPawSteps(Canvas screen)
    {
        const int Steps = 6;
        // ToArray runs Print once for each step; a lazy sequence would add new images whenever it
        // was read again.
        var prints = Enumerable.Range(0, Steps).Select(Print).ToArray();
        screen.SceneObject.Add(new PawStepsAnimation { _paws = prints, _time = 1.2f });

        // The prints stand in a row about the middle, at -150, -90, -30, 30, 90 and 150, and
        // alternate between heights 50 and 68. They start at scale zero, so they can't be seen
        // until they are scaled up.
        Transform Print(int step)
        {
            var print = screen
                .AddImage(Glyphs.Paw, Theme.FaintInk)
                .Sized(40)
                .CentredAt(Anchor.Bottom, (step - (Steps - 1) / 2f) * 60, 50 + step % 2 * 18)
                .Transform;
            (print.LocalScale, print.LocalEulerAngles) = (Vector3.Zero, new(0, 0, -90));
            return print;
        }
    }

    /// <summary>Comes up with the logo and lies under it, so that the title stays when that goes.</summary>
    private static void AddHeader(Canvas screen)
    {
        var header = screen.AddPanel("Header").Stretched().Grouped(0);
        header.SceneObject.Add(
            new SplashHeaderAnimation
            {
                _headerTransform = header.Transform,
                _headerCanvasGroup = header.Require<UiGroup>(),
                _delay = 0.5f,
                _rise = 0,
            }
        );
        AddTitle(header);
        header.AddLine("Climb it. Break it. Eat it. Run. Nap.", 34, Theme.Ink, 900).CentredAt(Anchor.Bottom, 0, 212);
    }

    /// <summary>
    /// The header and the logo panel both get their title here, so the two copies coincide and the
    /// lower one can take over unnoticed.
    /// </summary>
    private static Image AddTitle(Panel parent) => parent.AddImage(Logo.Picture).CentredAt(Anchor.Centre, 20, 90);
}
