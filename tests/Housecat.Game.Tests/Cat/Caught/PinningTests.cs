/*
 * Lowers a kinematic block onto a standing cat, step by step, and checks that the cat's height
 * stays within 2 centimetres of where it stood.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Tests.Cat.Caught;

public sealed class PinningTests
{
    [Fact]
    public void An_arm_that_comes_down_on_the_cat_does_not_press_it_through_the_floor()
    {
        SceneObject? arm = null;
        using var game = new CatGame(scene => arm = CatGame.Block(scene, new(0f, 0.8f, 0f), new(0.1f, 0.1f, 0.5f)));
        var body = arm!.Add(new Rigidbody { IsKinematic = true });
        game.Player.StandAt(Vector3.Zero);
        game.RunSeconds(0.5f);
        var (standing, lowest) = (game.Player.Position.Y, float.PositiveInfinity);

        for (var height = 0.8f; height > 0.05f; height -= 0.015f)
        {
            body.MovePosition(new(0f, height, 0f));
            game.RunFrames();
            // The minimum is taken at each step of 0.015, because a cat that was pushed down and
            // sprang back would pass a single check at the end.
            lowest = MathF.Min(lowest, game.Player.Position.Y);
        }

        Assert.InRange(lowest, standing - 0.02f, standing + 0.02f);
    }
}
