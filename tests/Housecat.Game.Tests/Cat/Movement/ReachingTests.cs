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

        player.Interact();
        Assert.True(player.Locomotion.Rig.RightSurfaceDetector.Grabber.IsCarrying);
    }

    [Fact]
    public void The_key_that_takes_it_up_a_bookcase_leaves_it_on_top_and_the_next_press_takes_it_off()
    {
        using var game = Bookcase();
        var player = game.Player.StandAt(new(0.3f, 0, 0.5f));

        player.Hold(Key.W, 4);
        Assert.Equal(1.78f, player.Position.Y, 0.03f);

        player.Hold(Key.W, 1).Land();

        Assert.Equal(0, player.Position.Y, 0.02f);
    }

    [Fact]
    public void A_jump_takes_it_off_the_top_without_another_press()
    {
        using var game = Bookcase();
        var player = game.Player.StandAt(new(0.3f, 0, 0.5f));

        player.Holding(Key.W, () => player.Wait(4).Press(Key.Space).Wait(1));

        Assert.Equal(0, player.Land().Position.Y, 0.02f);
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

    [Theory]
    [InlineData(1.1f, 1.38f, true)]
    [InlineData(-1.1f, 1.3f, true)]
    [InlineData(1.1f, 1.3f, true)]
    [InlineData(0.5f, 1.3f, false)]
    [InlineData(1.3f, 1.3f, false)]
    public void A_jump_at_the_wall_just_beside_a_curtain_gets_hold_of_it_but_not_one_farther_off_nor_at_the_window(
        float x,
        float hangsAt,
        bool climbs
    )
    {
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, 1.5f), new(6, 3, 0.2f));
            scene.Spawn(Fabrics.Curtains(), new(0, 0, hangsAt), Quaternion.Identity);
        });
        var (player, top) = (game.Player.StandAt(new(x, 0, 0.8f)), 0f);

        player.Holding(
            Key.W,
            () =>
            {
                player.Wait(0.2f).Press(Key.Space);
                for (var i = 0; i < 20; i++)
                    top = MathF.Max(top, player.Wait(0.1f).Position.Y);
            }
        );

        Assert.Equal(climbs, top > 1.5f);
    }

    private static CatGame Bookcase() =>
        new(scene =>
        {
            scene.Spawn(Storage.Bookcase(), new(0, 0, 1.5f), Quaternion.Identity);
            scene.Spawn(Books.Standing(), new(0, 0.11f, 1.42f), Quaternion.Identity);
        });
}
