/*
 * Loads a scene, restarts it, and draws the loading picture now and then from the callback that
 * the load keeps calling. Each picture drawn must have bright pixels. Once the next scene is
 * there, the picture must be gone and only one sign left.
 */
using Housecat.Engine;
using Housecat.Engine.Input;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Notes;
using Housecat.Walkthroughs;

namespace Housecat.Desktop.Tests.Hosting;

public sealed class LoadingPictureTests
{
    /// <summary>A load asks its host thousands of times.</summary>
    private const int BetweenPictures = 1000;

    [Fact]
    public void The_sign_in_the_dark_is_drawn_during_a_load_and_makes_way_for_that_of_the_next_scene()
    {
        // The callback can run while the runtime is still being made, so drawn starts as null and
        // is checked there.
        var (asked, lit, drawn) = (0, new List<bool>(), (DrawnRuntime?)null);
        using var screen = drawn = new DrawnRuntime(
            320,
            180,
            new() { InputSource = new ScriptedInput(), WhileLoading = DrawSometimes }
        );
        using var game = new DrawnGame(screen.Runtime);
        // The first load has no picture to draw.
        Assert.Empty(lit);

        game.Scene.Require<SceneController>().RestartScene();
        game.AwaitNextScene();

        Assert.NotEmpty(lit);
        Assert.All(lit, Assert.True);
        Assert.Null(screen.Runtime.Interface.LoadingPicture);
        Assert.Single(game.Scene.FindAll<DarkSign>(includeInactive: true));

        void DrawSometimes()
        {
            // Tries at the 1000th call, the 2000th and so on, and reads the screen only if
            // something was drawn.
            if (++asked % BetweenPictures == 0 && drawn?.Runtime.Interface.DrawLoadingPicture() == true)
                lit.Add(drawn.Graphics.ReadPixels().Pixels.ToArray().Any(pixel => pixel.R > 200));
        }
    }

    private sealed class DrawnGame(Runtime runtime) : TestGame(runtime, SceneType.WardrobeScene);
}
