/*
 * Checks that Speedometer measures world and local speed correctly at two frame rates and does not
 * take its first placement for movement. Cart moves and turns at a known rate on physics steps,
 * and the speedometer rides on a child of it.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Tests.World;

public sealed class SpeedometerTests
{
    [Theory]
    [InlineData(60)]
    [InlineData(30)]
    public void Speeds_are_true_at_either_frame_rate_and_a_passenger_has_no_local_speed(int frameRate)
    {
        using var game = new FixtureGame();
        game.Runtime.Time.TargetFrameRate = frameRate;
        // Caps a frame's time at exactly one frame of the chosen rate.
        game.Runtime.Time.MaximumDeltaTime = 1f / frameRate;
        var cart = game.Spawn<Cart>();
        var passenger = new SceneObject("Passenger", cart.SceneObject).Add<Speedometer>();

        game.RunSeconds(0.5f);

        // The passenger sits at the cart's own pivot, so turning adds nothing to its linear speed
        // of 3.
        Assert.Equal(3f, passenger.WorldLinearSpeed, 0.01f);
        Assert.Equal(90f, passenger.WorldAngularSpeed, 0.1f);
        Assert.Equal(Vector3.UnitX, passenger.DirectionGlobal);
        Assert.Equal((0f, 0f), (passenger.LocalLinearSpeed, passenger.LocalAngularSpeed));
    }

    [Fact]
    public void Being_placed_far_from_the_origin_is_not_speed()
    {
        using var game = new FixtureGame(scene =>
            scene.Spawn(
                new SceneObject("Vase").Add<Speedometer>().SceneObject,
                new Vector3(9f, 1f, 0f),
                Quaternion.Identity
            )
        );

        // A speedometer that measured from the origin would count the nine units to the vase as
        // one huge step.
        Assert.Equal(0f, game.Scene.Require<Speedometer>().WorldLinearSpeed);
    }

    private sealed class Cart : Behaviour
    {
        protected override void OnPhysicsStep()
        {
            Transform.Position += Vector3.UnitX * 3f * Time.DeltaTime;
            Transform.Rotate(Vector3.UnitY * 90f * Time.DeltaTime);
        }
    }
}
