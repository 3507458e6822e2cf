/*
 * Holds down a pose of keys, taps a fixed sequence of digits with frames in between, and checks
 * that the diagnostic turns on only if the down arrow was held along with Z and X.
 */
using Housecat.Engine.Input;
using Housecat.Game.Application.Diagnostics;

namespace Housecat.Game.Tests.Application;

public sealed class DiagnosticTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_diagnostic_gesture_needs_its_pose(bool isPosed)
    {
        using var game = new FixtureGame();
        game.Spawn<DiagnosticActivator>();
        foreach (var key in isPosed ? new[] { Key.Z, Key.X, Key.DownArrow } : [Key.Z, Key.X])
            game.Input.Press(key);

        foreach (var key in new[] { Key.Digit3, Key.Digit1, Key.Digit2, Key.Digit1, Key.Digit2, Key.Digit3 })
        {
            game.Input.Tap(key);
            game.RunFrames(2);
        }

        Assert.Equal(isPosed, game.Service<Diagnostic>().IsActive);
    }
}
