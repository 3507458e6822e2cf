/*
 * Walks the cat into furnished props instead of plain blocks and compares its height afterwards.
 * The shelved props have to be climbable from slightly off their middle, while a curtain met
 * almost lengthwise must leave the cat on the floor.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;

namespace Housecat.Game.Tests.Cat.Movement;

/// <summary>Walking into what can be climbed, and past it.</summary>
public sealed class ReachingTests
{
    [Fact]
    public void A_cat_that_walks_into_a_bookcase_climbs_it()
    {
        using var game = new CatGame(scene => scene.Spawn(Storage.Bookcase(), new(0, 0, 1.5f), Quaternion.Identity));

        game.Player.StandAt(new(0.3f, 0, 0.5f)).ClimbTo(1.78f);

        Assert.Equal(1.78f, game.Player.Position.Y, 0.03f);
    }

    [Fact]
    public void It_climbs_a_rack_and_walks_off_its_shelves()
    {
        using var game = new CatGame(scene => scene.Spawn(ColdStore.Rack(), new(0, 0, 1.5f), Quaternion.Identity));

        game.Player.StandAt(new(0.3f, 0, 0.5f)).ClimbTo(1.7f);
        // A second, separate check: the cat is placed on a shelf 0.67 m up, inside the rack, and
        // has to find its way out to the floor in front.
        game.Player.StandAt(new(0.3f, 0.67f, 1.5f)).WalkTo(new Vector3(0.3f, 0, 0.5f), withinSeconds: 3);

        Assert.Equal(0, game.Player.Position.Y, 0.03f);
    }

    [Fact]
    public void It_passes_a_curtain_without_climbing_it()
    {
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, 1.5f), new(6, 3, 0.2f));
            scene.Spawn(Fabrics.Curtains(), new(0, 0, 1.38f), Quaternion.Identity);
        });
        // A yaw of 80 degrees heads along the wall but 10 degrees into it, so the cat keeps
        // brushing against the curtain as it passes.
        var player = game.Player.StandAt(new(-2, 0, 1.2f)).Turn(80);
        var top = 0f;

        player.HoldUntil(
            Key.W,
            () =>
            {
                // The highest point is kept because the final height alone would hide a climb
                // followed by a drop.
                top = MathF.Max(top, player.Position.Y);
                return player.Position.X > 1.5f;
            }
        );

        Assert.Equal(0, top, 0.03f);
    }
}
