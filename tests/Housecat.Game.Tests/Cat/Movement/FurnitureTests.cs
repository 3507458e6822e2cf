/*
 * Tries walking, jumping and climbing on real props, where seats, steps, posts and trunks have the
 * sizes that the player meets. A test puts the cat at a known spot, holds the forward key alone or
 * with a jump, and checks the height or the place at which it ends up. Limits in seconds belong to
 * the checks, since a cat that is held up for a while still fails. The last test checks the test
 * player itself, which other tests rely on to stand near a prop and look at it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Tests.Cat.Movement;

/// <summary>The movement is tuned to the furniture, so it is tried on the real thing.</summary>
public sealed class FurnitureTests
{
    [Fact]
    public void The_cat_gets_onto_the_dining_table_by_way_of_a_chair()
    {
        using var game = new CatGame(scene =>
        {
            // The quarter turn puts the chair's back to the side, out of the way between cat and
            // table.
            scene.Spawn(Seats.Chair(), new(0, 0, 1), Quaternion.Euler(0, 90, 0));
            scene.Spawn(Tables.Dining(), new(0, 0, 1.75f), Quaternion.Identity);
        });

        // The walk ends just short of the seat at 0.45 m, and from there the table at 0.75 m is
        // only one more jump away.
        Assert.Equal(
            0.45f,
            game.Player.WalkTo(new Vector3(0, 0, 0.6f)).JumpTo(new Vector3(0, 0, 1.05f)).Position.Y,
            0.03f
        );
        Assert.Equal(0.75f, game.Player.JumpTo(new Vector3(0, 0, 1.7f)).Position.Y, 0.03f);
    }

    [Fact]
    public void A_cat_that_keeps_running_is_held_up_by_the_back_of_a_chair()
    {
        using var game = new CatGame(scene => scene.Spawn(Seats.Chair(), new(0, 0, 1), Quaternion.Identity));
        var player = game.Player;

        // The forward key stays down for the whole action, also after landing, so it is the back
        // of the chair that must keep the cat on the seat.
        player.Holding(Key.W, () => player.Wait(0.2f).Press(Key.Space).Wait(2));

        Assert.Equal(Seats.Height, player.Position.Y, 0.04f);
    }

    [Theory]
    [InlineData(0.4f)]
    [InlineData(0.55f)]
    [InlineData(0.75f)]
    [InlineData(0.95f)]
    public void A_running_jump_ends_on_the_sofa_whenever_it_is_pressed(float metresBefore)
    {
        using var game = new CatGame(scene => scene.Spawn(Seats.Sofa(), new(0, 0, 2), Quaternion.Identity));
        var player = game.Player;

        player.Holding(
            Key.W,
            () =>
            {
                // The jump is pressed at 1.85 less the given distance: 0.4 m before means z =
                // 1.45, and 0.95 m before means z = 0.9.
                game.RunUntil(() => player.Position.Z > 1.85f - metresBefore, withinSeconds: 2);
                player.Press(Key.Space);
                // The forward key is let go once the cat is over the sofa, so that it does not run
                // off again before the height is read.
                game.RunUntil(() => player.Position.Z > 1.75f, withinSeconds: 1);
            }
        );

        Assert.InRange(player.Wait(1).Position.Y, 0.4f, 0.9f);
    }

    [Fact]
    public void The_cat_walks_up_and_down_a_flight_of_stairs()
    {
        using var game = new CatGame(scene =>
        {
            scene.Spawn(Stairs.Flight(1, 2.8f, 4, Palette.Berry), Vector3.Forward, Quaternion.Identity);
            // The landing's top is at 2.6 + 0.2 = 2.8 m and it begins at z = 5, where the flight
            // of 4 m from z = 1 ends.
            CatGame.Block(scene, new(0, 2.6f, 6), new(2, 0.2f, 2));
        });
        var changes = 0;
        // Each step could pass for a short fall, so the changes of state are counted and must stay
        // at none, both up and down.
        game.Player.Movement.OnChangeMoveState += (_, _) => changes++;

        Assert.Equal(2.8f, game.Player.WalkTo(new Vector3(0, 0, 6), withinSeconds: 4.6f).Position.Y, 0.02f);
        Assert.Equal(0, game.Player.WalkTo(Vector3.Zero, withinSeconds: 4.6f).Position.Y, 0.02f);
        Assert.Equal(0, changes);
    }

    [Theory]
    [InlineData(0.36f, -0.14f, 90, 0.9f)]
    [InlineData(-0.12f, 0.22f, 0, 1.35f)]
    public void The_cat_climbs_round_the_perches_of_its_tree(float x, float z, float side, float height)
    {
        using var game = new CatGame(scene => scene.Spawn(CatThings.Tree(), new(5, 0, 5), Quaternion.Identity));
        // The offsets are from the middle of the tree: the first case puts the post at (5.36,
        // 4.86), and with a side of 90 the cat starts a metre from it along X.
        var post = new Vector3(5 + x, 0, 5 + z);

        game.Player.StandAt(post + Quaternion.Euler(0, side, 0) * Vector3.Forward).Face(post).ClimbTo(height);

        Assert.Equal(height, game.Player.Position.Y, 0.03f);
    }

    /// <param name="side">
    /// From which the cat comes, in degrees, and how far beside the trunk's middle, in metres.
    /// </param>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, -0.2f)]
    [InlineData(0, 0.2f)]
    [InlineData(90, 0)]
    [InlineData(90, 0.12f)]
    [InlineData(-90, 0)]
    [InlineData(-90, 0.2f)]
    [InlineData(35, 0)]
    [InlineData(-35, 0)]
    [InlineData(-40, -0.1f)]
    public void The_cat_climbs_the_tree_to_its_fork_and_sits_there_beside_the_tree_house(float side, float beside)
    {
        const float Height = 2.7f;
        var trunk = new Vector3(0.25f, 0, TreeHouses.Half + 0.26f);
        using var game = new CatGame(scene => scene.Put(TreeHouses.TreeHouse(Height), 0, 0, 0));

        var turn = Quaternion.Euler(0, side, 0);
        var start = trunk + turn * new Vector3(beside, 0, 0.9f);
        // The cat faces parallel to the line through the trunk and not at its middle, so the
        // sideways offset lasts until it touches the bark. The second of waiting shows whether it
        // stays in the fork.
        game.Player.StandAt(start).Face(start - turn * Vector3.Forward).ClimbTo(Height).Wait(1);

        Assert.InRange(game.Player.Position.Y, Height - 0.05f, Height + 0.05f);
    }

    [Theory]
    [InlineData(-20, 0.15f)]
    [InlineData(-35, 0)]
    public void The_key_that_takes_the_cat_up_the_tree_aslant_takes_it_on_from_the_fork_to_the_deck(
        float side,
        float beside
    )
    {
        var trunk = new Vector3(0.25f, 0, TreeHouses.Half + 0.26f);
        using var game = new CatGame(scene => scene.Put(TreeHouses.TreeHouse(), 0, 0, 0));

        var turn = Quaternion.Euler(0, side, 0);
        var start = trunk + turn * new Vector3(beside, 0, 0.9f);
        game.Player.StandAt(start).Face(start - turn * Vector3.Forward);

        // Only the forward key is used. The trunk stands 0.26 m outside the edge at
        // TreeHouses.Half, so a smaller Z means that the cat has left the fork for the deck, and
        // it must be standing there.
        game.Player.HoldUntil(
            Key.W,
            () => game.Player.Position is { Y: > 2.65f, Z: < TreeHouses.Half } && game.Player.Movement.IsGrounded
        );
    }

    [Fact]
    public void The_cat_climbs_the_scratching_post()
    {
        using var game = new CatGame(scene =>
            scene.Spawn(CatThings.ScratchingPost(), Vector3.Forward, Quaternion.Identity)
        );

        // Height alone would be reached while the cat is still climbing, so it has to be standing
        // as well.
        game.Player.HoldUntil(Key.W, () => game.Player.Position.Y > 0.85f && game.Player.Movement.IsGrounded).Land();

        Assert.InRange(game.Player.Position.Y, 0.85f, 1f);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(40, true)]
    public void The_cat_climbs_a_pole_that_it_walks_into_or_jumps_at_aslant(float degrees, bool jumps)
    {
        using var game = new CatGame(scene =>
        {
            scene.Spawn(GymFittings.ClimbingPole(), new(0, 0, 2), Quaternion.Identity);
            // The wall leaves little room behind the pole, with its front face at z = 2.3.
            CatGame.Block(scene, new(0, 0, 2.4f), new(6, 3, 0.2f));
        });
        var (player, pole) = (game.Player, new Vector3(0, 0, 1.78f));
        player.StandAt(pole - Quaternion.Euler(0, degrees, 0) * Vector3.Forward).Face(pole);

        // The forward key stays down to the end, while the jump is only tapped after 0.3 s of
        // running.
        game.Input.Press(Key.W);
        game.RunSeconds(0.3f);
        if (jumps)
            game.Input.Tap(Key.Space);
        game.RunUntil(() => player.Position.Y > 1.9f, withinSeconds: 4);
    }

    [Theory]
    [InlineData(-0.1f)]
    [InlineData(0.16f)]
    [InlineData(0.19f)]
    public void A_cat_on_a_rack_walks_on_past_its_post(float side)
    {
        const float Shelf = 0.62f;
        using var game = new CatGame(scene =>
        {
            // The two racks stand one behind the other, so walking from 1.6 to 1.9 takes the cat
            // from one shelf to the next, past the posts where they meet.
            foreach (var z in new[] { 1.2f, 2.42f })
                scene.Spawn(Workbenches.SteelRack(), new(0, 0, z), Quaternion.Euler(0, 90, 0));
            scene.Spawn(Canisters.BeerCan(), new(side, Shelf, 2.1f), Quaternion.Identity);
        });
        var player = game.Player.StandAt(new(side, Shelf, 1.6f)).LookAt(game.Scene.FindNamed("Beer can")!);

        player.HoldUntil(Key.W, () => player.Position.Z > 1.9f, withinSeconds: 2);

        Assert.Equal(Shelf, player.Position.Y, 0.05f);
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.75f)]
    public void The_test_player_finds_a_spot_by_a_prop_and_looks_at_it(float height)
    {
        // At height 0 the mug stands on the floor under the table and at 0.75 on top of it, so the
        // player has to choose the right level to stand on.
        using var game = new CatGame(scene =>
        {
            scene.Spawn(Tables.Dining(), new(3, 0, 3), Quaternion.Identity);
            scene.Spawn(Crockery.Mug(), new(3, height + 0.01f, 2.8f), Quaternion.Identity);
        });
        var mug = game.Scene.FindNamed("Mug")!;

        var eyes = game.Player.StandBy(mug).Eyes;

        Assert.Equal(height, game.Player.Position.Y, 0.03f);
        // The ray sees only the dynamic layer, so table and floor cannot be hit, and its 0.6 m
        // also limits how far off the player may stand.
        Assert.True(
            game.Runtime.Physics.Raycast(
                eyes.Position,
                eyes.Forward,
                out var hit,
                0.6f,
                LayerMask.Of(GameLayers.Dynamic)
            )
        );
        Assert.Same(mug, hit.Transform.SceneObject);
    }
}
