/*
 * Runs the cat for two seconds to check that the paw stays within 0.05 of its hand and senses the
 * running speed, then lets it stand for a second so that the 60 measured frames are idle ones.
 */
using Housecat.Engine.Input;

namespace Housecat.Game.Tests.Cat.Paws;

public class PawDriveTests
{
    [Fact]
    public void The_paws_keep_up_with_a_running_cat_and_feel_its_speed_and_idle_without_garbage()
    {
        using var game = new PawGame();
        game.Input.Press(Key.W);
        game.RunSeconds(2);

        Assert.InRange(game.Sensor.Pid.DistanceToHand, 0, 0.05f);
        Assert.InRange(game.Sensor.Speedometer.WorldLinearSpeed, 1.1f, 1.9f);

        game.Input.Release(Key.W);
        game.RunSeconds(1);
        Assert.InRange(game.AllocatedIn(60), 0, 1000);
    }
}
