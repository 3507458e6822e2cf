/*
 * Checks hanging strings of sausages and rails of pans: they stay still when left alone, and a
 * piece comes off when it is taken, bitten or swiped. The sausage tests share a string of three on
 * a wall rail, built anew for each test, while the pan test makes its own kitchen. String sorts by
 * height at each read, so its indexes can point to other sausages once some have fallen.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Foods;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class TiedStringTests
{
    /// <summary>Low enough for a cat on the floor.</summary>
    private const float Height = 0.62f;

    private readonly KitchenGame _game = new((() => MeatRails.OnTheWall(0.3f), 0, Height, 0.6f));

    /// <summary>From the top.</summary>
    private Food[] String => [.. _game.Scene.FindAll<Food>().OrderByDescending(food => food.Transform.Position.Y)];

    [Fact]
    public void Left_alone_a_string_hangs_still()
    {
        var before = Array.ConvertAll(String, food => food.Transform.Position);
        _game.RunSeconds(5);
        Assert.Equal(3, before.Length);
        // The pairs match only while the order from top to bottom holds, and each sausage may
        // drift 4 mm at most.
        Assert.All(before.Zip(String), each => Near.Equal(each.First, each.Second.Transform.Position, 0.004f));
    }

    [Fact]
    public void A_sausage_that_is_taken_comes_off_and_those_below_it_fall()
    {
        _game.RunSeconds(1);
        // Fixed before anything moves, so that the names keep meaning the same sausages after the
        // fall.
        var (top, middle, bottom) = (String[0], String[1], String[2]);
        var hung = top.Transform.Position;

        _game.Player.Interact(middle).Wait(0.7f);
        Assert.Same(middle.SceneObject, _game.Held?.SceneObject);
        _game.RunSeconds(1);
        // The bottom one must lie on the floor near the rail, while the top one stays within 2 cm
        // of where it hung.
        Assert.InRange(bottom.Transform.Position.Y, -0.02f, 0.05f);
        Assert.InRange(Vector3.Distance(bottom.Transform.Position.WithY(0), new(0, 0, 0.5f)), 0, 0.5f);
        Near.Equal(hung, top.Transform.Position, 0.02f);
    }

    [Fact]
    public void A_bite_takes_one_and_flings_none_about()
    {
        _game.RunSeconds(1);
        var (top, middle, bottom) = (String[0], String[1], String[2]);
        middle.GetInChildren<Edible>()!.Eat();
        var fastest = 0f;
        _game.RunUntil(
            () =>
            {
                // Sampled throughout the fall, because a jerk of the top sausage could be over by
                // the time the bottom one lands.
                fastest = MathF.Max(fastest, top.Require<Rigidbody>().Velocity.Length());
                return bottom.Transform.Position.Y < 0.05f;
            },
            withinSeconds: 2
        );
        Assert.InRange(fastest, 0, 1);
    }

    [Fact]
    public void A_good_swipe_brings_some_down()
    {
        _game.RunSeconds(1);
        // The aim is read anew for each swipe: once one has fallen, the next goes at whichever is
        // then second from the top.
        for (var swipe = 0; swipe < 4; swipe++)
            _game.Player.LookAt(String[1]).Hit();
        Assert.Contains(String, food => food.Transform.Position.Y < 0.1f);
    }

    [Fact]
    public void Pans_hang_still_until_one_is_swiped_off_or_taken()
    {
        using var game = new KitchenGame((Cookware.PanRail, 0, Height, 0.6f));
        // Sorted from left to right and kept as an array, so an index stays with its pan even
        // after that has moved.
        DishHeater[] pans = [.. game.Scene.FindAll<DishHeater>().OrderBy(pan => pan.Transform.Position.X)];
        var hung = Array.ConvertAll(pans, pan => pan.Transform.Position);
        game.RunSeconds(5);
        Assert.All(hung.Zip(pans), each => Near.Equal(each.First, each.Second.Transform.Position, 0.004f));

        game.Player.Interact(pans[1]).Wait(0.7f);
        Assert.Same(pans[1].SceneObject, game.Held?.SceneObject);
        // The taken pan is dropped first, so that the cat isn't still holding it when it swipes at
        // the next.
        game.Player.Drop().LookAt(pans[0]);
        for (var swipe = 0; swipe < 3; swipe++)
            game.Player.LookAt(pans[0]).Hit();

        Assert.InRange(pans[0].Transform.Position.Y, 0, 0.2f);
    }
}
