/*
 * Checks that a bootstrap scene moves on to its next scene unaided, and that angle normalisation
 * keeps results within half a turn.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Unused.Spare;

namespace Housecat.Game.Tests.Unused;

public sealed class UtilityTests
{
    [Fact]
    public void A_bootstrap_scene_goes_straight_on()
    {
        using var game = new FixtureGame();
        game.Define(SceneType.MainMenu, _ => { });
        game.Define(
            SceneType.SplashScene,
            scene =>
                scene
                    .Spawn(new SceneObject("Bootstrap"))
                    .Add(new BootstrapSceneController { _nextScene = SceneType.MainMenu })
        );

        // Just the splash scene is loaded here; the controller has three frames to bring in the
        // main menu.
        game.Load(SceneType.SplashScene);
        game.RunFrames(3);

        Assert.Equal(SceneType.MainMenu, game.Service<SceneLoadingService>().CurrentSceneType);
    }

    /// <summary>
    /// Whole turns are taken off or added: 540 - 360 = 180, -190 + 360 = 170 and 725 - 720 = 5.
    /// Both ends of the range are kept, so -180 is not turned into 180.
    /// </summary>
    [Theory]
    [InlineData(540f, 180f)]
    [InlineData(-190f, 170f)]
    [InlineData(-180f, -180f)]
    [InlineData(725f, 5f)]
    public void Angles_come_back_within_half_a_turn(float angle, float normal) =>
        Assert.Equal(normal, Utils.NormalizeAngle(angle));
}
