/*
 * Checks that pulling a rope raises a gate between two marked positions and that the gate later
 * sinks back. RollersLogic gets its rope, moving visual, speedometer and end points from one
 * panel, and the test reads only the height of the visual.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Ropes;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Tests.Props;

public sealed class RollerGateTests
{
    [Fact]
    public void A_roller_gate_runs_up_with_its_chain_and_comes_down_again()
    {
        using var game = Bench.Panel(panel =>
        {
            var gate = panel.Point("Gate");
            panel.With(
                new RollersLogic
                {
                    _rope = panel.PullRope("Chain", ControlLooks.Pull(Palette.Steel), new(0, 0.5f, -0.08f)).Get<Rope>(),
                    _visual = gate,
                    _rollersSpeedometer = gate.SceneObject.Add<Speedometer>(),
                    _initialPosition = panel.Point("Shut"),
                    _targetPosition = panel.Point("Open", Vector3.Up * 2),
                }
            );
        });
        var (chain, gate) = (game.Find<Rope>(), game.Find<RollersLogic>()._visual);

        game.Player.Interact(chain);
        Assert.Equal(2, gate.Position.Y, tolerance: 0.01f);
        game.Player.Interact(chain);
        // The second pull catches the gate on its way down, between the open height of 2 and the
        // shut height of 0. It then needs no further input to reach the bottom within 1.2 seconds.
        Assert.InRange(gate.Position.Y, 0.7f, 1f);
        game.RunSeconds(1.2f);
        Assert.Equal(0, gate.Position.Y, tolerance: 0.01f);
    }
}
