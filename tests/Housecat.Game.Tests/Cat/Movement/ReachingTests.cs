using Housecat.Content.Props;
using Housecat.Engine.Input;

namespace Housecat.Game.Tests.Cat.Movement;

/// <summary>Stepping up to things that can also be climbed.</summary>
public sealed class ReachingTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(-0.25f)]
    public void A_cat_that_steps_up_to_a_shelf_for_a_book_gets_the_book(float aside)
    {
        using var game = Bookcase();
        var player = game.Player.StandAt(new(aside, 0, 0.8f)).LookAt(game.Scene.FindNamed("Book")!);

        player.Hold(Key.W, 1.1f);
        Assert.Equal(0, player.Position.Y, 0.02f);

        player.Interact(game.Scene.FindNamed("Book")!);
        Assert.True(player.Locomotion.Rig.RightSurfaceDetector.Grabber.IsCarrying);
    }

    [Fact]
    public void A_cat_that_jumps_at_a_bookcase_climbs_it()
    {
        using var game = Bookcase();

        game.Player.StandAt(new(0.3f, 0, 0.5f)).ClimbTo(1.78f);

        Assert.Equal(1.78f, game.Player.Position.Y, 0.03f);
    }

    [Fact]
    public void It_passes_a_curtain_without_climbing_it()
    {
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, 1.5f), new(6, 3, 0.2f));
            scene.Spawn(Fabrics.Curtains(), new(0, 0, 1.38f), Quaternion.Identity);
        });
        var player = game.Player.StandAt(new(-2, 0, 1.2f)).Turn(80);
        var top = 0f;

        player.HoldUntil(
            Key.W,
            () =>
            {
                top = MathF.Max(top, player.Position.Y);
                return player.Position.X > 1.5f;
            }
        );

        Assert.Equal(0, top, 0.03f);
    }

    private static CatGame Bookcase() =>
        new(scene =>
        {
            scene.Spawn(Storage.Bookcase(), new(0, 0, 1.5f), Quaternion.Identity);
            scene.Spawn(Books.Standing(), new(0, 0.11f, 1.42f), Quaternion.Identity);
        });
}
