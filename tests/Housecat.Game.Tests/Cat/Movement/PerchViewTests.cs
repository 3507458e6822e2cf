/*
 * Checks where the cat looks once it has climbed onto something that stands against a wall. The
 * climb goes towards +Z, so a negative Z in the direction of the eyes means that the view has
 * turned back to the room. Each test climbs, lets time pass without input and then reads that
 * direction.
 */
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Tests.Cat.Movement;

public sealed class PerchViewTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_cat_that_has_climbed_up_to_a_wall_turns_to_the_room_unless_the_player_looks_about(bool looks)
    {
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, 1), new(0.5f, 1.2f, 0.2f), GameLayers.Climbable);
            CatGame.Block(scene, new(0, 0, 1.15f), new(4, 3, 0.1f));
        });

        game.Player.StandAt(new(0, 0, 0.5f)).ClimbTo(1.2f);
        // A turn of 5 degrees is already enough to count as looking about and to keep the view on
        // the wall.
        if (looks)
            game.Player.Turn(right: 5);
        game.Player.Wait(2);

        Assert.Equal(looks, game.Player.Eyes.Forward.Z > 0);
        // The perch is only 0.2 m deep, so this makes sure that the cat did not fall off while
        // turning.
        Assert.InRange(game.Player.Position.Y, 1.15f, 1.25f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(-30)]
    public void It_also_turns_round_on_a_tower_that_it_has_climbed_aslant(float yaw)
    {
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, 1.45f), new(1.1f, 1.15f, 0.9f), GameLayers.Climbable);
            CatGame.Block(scene, new(0, 0, 1.95f), new(6, 3, 0.1f));
            CatGame.Block(scene, new(-0.9f, 0, 0), new(0.1f, 3, 6));
        });
        var foot = Vector3.Forward * 0.9f;

        // The start lies 0.63 m from the foot point, since foot is itself 0.9 long and is scaled
        // by 0.7.
        game.Player.StandAt(foot - Quaternion.Euler(0, yaw, 0) * foot * 0.7f).Face(foot).Hold(Key.W, 3).Wait(3);

        Assert.True(game.Player.Eyes.Forward.Z < -0.5f);
    }
}
