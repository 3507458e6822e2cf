/*
 * Checks thin parts such as lids and flaps from both sides: they must keep the cat's eyes out, yet
 * let a falling cube pass.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Game.Tests.Cat.Paws;

namespace Housecat.Game.Tests.Kit;

/// <summary>What sticks out of a prop's solids.</summary>
public sealed class TrimTests
{
    [Fact]
    public void The_eyes_never_get_into_a_lid_or_a_flap()
    {
        using var game = new CatGame(scene =>
        {
            scene.Spawn(Workbenches.Toolbox(), new(0, 0, 1), Quaternion.Identity);
            scene.Spawn(Boxes.Open(), new(3, 0, 1), Quaternion.Identity);
        });

        // The cat starts at the toolbox's own position and walks towards its lid; the range for Z
        // shows where the eyes are stopped.
        game.Player.StandAt(new(0, 0.02f, 1)).Hold(Key.W, 1);
        Assert.InRange(game.Player.Eyes.Position.Z, 1.05f, 1.15f);

        game.Player.StandAt(new(2, 0, 1)).Turn(90).Hold(Key.W, 1);
        Assert.InRange(game.Player.Eyes.Position.X, 2.4f, 2.53f);
    }

    [Fact]
    public void Things_pass_a_flap()
    {
        using var game = new CatGame(scene =>
        {
            scene.Spawn(Boxes.Open(), new(0, 0, 3), Quaternion.Identity);
            // The cube starts 0.37 m off the box's middle, above a flap, and must end on the floor
            // instead of lying on it.
            scene.Spawn(PawGame.Cube(), new(0.37f, 0.8f, 3), Quaternion.Identity);
        });
        game.Player.Wait(1);

        Assert.InRange(game.Scene.FindNamed("Cube")!.Transform.Position.Y, -0.01f, 0.05f);
    }
}
