/*
 * Walks the cat straight at narrow or awkward obstacles and checks whether it gets past, stays put
 * or holds on. The position after a fixed time tells the cases apart: an unhindered second of
 * walking covers about 1.32 m.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Tests.Cat.Movement;

/// <summary>A cat that is walked into something gets past it, if it can.</summary>
public sealed class SlippingTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(0.02f)]
    public void It_slips_round_a_table_leg(float aside)
    {
        using var game = new CatGame(scene => CatGame.Block(scene, new(0, 0, 0.8f), new(0.06f, 0.75f, 0.06f)));

        // Without the leg the cat would reach about z = 1.62. The leg ends at 0.83, so z of at
        // least 1 shows that it got round, even from dead centre, where neither side is nearer.
        game.Player.StandAt(new(aside, 0, 0.3f)).Hold(Key.W, 1);

        Assert.InRange(game.Player.Position.Z, 1, 2);
    }

    [Fact]
    public void It_stays_in_front_of_a_stool_that_it_may_want_to_jump_onto()
    {
        using var game = new CatGame(scene => scene.Spawn(Seats.Stool(), new(0, 0, 0.8f), Quaternion.Identity));

        game.Player.StandAt(new(0.1f, 0, 0.3f)).Hold(Key.W, 1);

        Assert.InRange(game.Player.Position.Z, 0.3f, 0.6f);
    }

    [Fact]
    public void It_leaves_the_stairs_between_the_spindles_of_their_banister()
    {
        const float Rise = 3.2f;
        const float Run = 4.3f;
        using var game = new CatGame(scene =>
            scene.Spawn(Stairs.Flight(1, Rise, Run, Palette.Slate), Vector3.Forward, Quaternion.Identity)
        );

        // Tries several places along the flight, as a spindle may be right ahead or to one side.
        // The height follows the slope: at 1.5 m along it is 3.2 * 1.5 / 4.3 + 0.02, about 1.14 m.
        // The yaws leave slanting up, straight across and slanting down.
        for (var along = 1.5f; along < 1.8f; along += 0.06f)
            foreach (var yaw in new[] { 45f, 90f, 135f })
            {
                game.Player.StandAt(new(0.3f, Rise * along / Run + 0.02f, 1 + along)).Wait(0.2f);
                game.Player.Face(game.Player.Position + Quaternion.Euler(0, yaw, 0) * Vector3.Forward);

                game.Player.Holding(Key.W, () => game.Player.Press(Key.Space).Wait(2));

                Assert.True(game.Player.Position.X > 0.6f, $"{along} {yaw}");
            }
    }

    [Fact]
    public void It_stays_on_a_narrow_curtain_that_it_climbs_aslant()
    {
        using var game = new CatGame(scene =>
            CatGame.Block(scene, new(0, 0, 0.6f), new(0.32f, 2, 0.1f), GameLayers.Climbable)
        );

        game.Player.StandAt(new(0.02f, 0, 0.4f)).Turn(38);

        // Reaching 1.7 m in time is the whole check. The heading meets the face near x = 0.14,
        // just inside the edge at 0.16, so a sideways drift would lose the curtain.
        game.Player.HoldUntil(Key.W, () => game.Player.Position.Y > 1.7f, withinSeconds: 2);
    }
}
