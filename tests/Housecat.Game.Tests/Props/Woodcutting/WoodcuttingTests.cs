/*
 * Checks that an axe splits a log when the cat swings it with its claws, but not when it is merely
 * flung.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Woodcutting;

namespace Housecat.Game.Tests.Props;

public sealed class WoodcuttingTests
{
    [Fact]
    public void The_claws_swing_the_axe_through_a_log_that_the_loose_axe_does_not_split()
    {
        using var game = new Bench(Woodcutting.AxeAndLog, distance: 0.42f);
        var (axe, log) = (game.Find<AxeLogic>(), game.Find<Breakable>());
        // The start position is kept because the loose flight moves the axe, and the second half
        // sets up axe and log from it again.
        var (body, home) = (axe.Require<Rigidbody>(), axe.Transform.Position);
        body.Velocity = new Vector3(0, 1, 3);
        game.RunSeconds(1.5f);
        Assert.False(log.IsBreaked);

        axe.Transform.SetPose(home, Quaternion.Identity);
        log.Transform.SetPose(home + Vector3.Forward * 0.45f, Quaternion.Identity);
        game.Player.Wait(0.5f)
            .LookAt(axe.Transform.TransformPoint(Vector3.Up * 0.3f))
            .Holding(
                MouseButton.Right,
                () =>
                {
                    // The right button stays down for the whole callback. The log's breaking
                    // within two seconds is itself the check, as no assertion follows.
                    game.RunUntil(() => axe._surfaceMarker.IsGrabbed, withinSeconds: 1);
                    game.Player.Turn(0, up: 10).HoldUntil(Key.W, () => log.IsBreaked, withinSeconds: 2);
                }
            );
    }
}
