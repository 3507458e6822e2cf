/*
 * Swipes at the crocodile and follows its upper jaw by angle: the sound comes first, then the jaw
 * is shut below 10 degrees, then open again beyond 36. Each wait starts where the last one ended,
 * so the order matters.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Props;

public sealed class SnappingJawsTests
{
    [Fact]
    public void The_crocodile_snaps_at_a_swipe()
    {
        using var game = new PropGame(() => Drains.Crocodile(), new(0, 0, 1.5f));
        var jaw = game.Named("Upper jaw").Transform;

        game.Player.StandAt(new(0, 0, 0.3f)).LookAt(new Vector3(0, 0.12f, 0.8f)).Press(MouseButton.Left);

        game.RunUntil(() => game.Hears(nameof(AudioEventSystem.BallFallStrong)), withinSeconds: 1);
        game.RunUntil(() => jaw.LocalEulerAngles.X < 10, withinSeconds: 0.3f);
        game.RunUntil(() => jaw.LocalEulerAngles.X > 36, withinSeconds: 1);
    }
}
