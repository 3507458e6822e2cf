/*
 * Drives a simulated cat through small block scenes and checks where its body ends up. A test
 * builds a CatGame, whose callback adds blocks to the scene, then chains player calls that press
 * keys and let game time pass, and lastly reads position, velocity or recorded move states. A
 * block's position is the middle of its base, so its top lies at y plus its height. W walks
 * towards +Z, D towards +X, and a positive yaw turns from +Z to +X. Many distances and time limits
 * rest on the walking pace of about 1.32 m in a second, and heights on a jump of 0.5 to 0.6 m.
 */
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Props.Gym;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Cat.Movement;

public sealed class MovementTests
{
    [Theory]
    [InlineData(Key.W, 0, 1.32f)]
    [InlineData(Key.S, 0, -1.32f)]
    [InlineData(Key.A, -1.32f, 0)]
    [InlineData(Key.D, 1.32f, 0)]
    public void A_tap_is_a_step_a_held_key_takes_the_cat_up_to_its_pace_and_letting_go_stops_it(
        Key key,
        float x,
        float z
    )
    {
        using var game = new CatGame();

        // Only the length is compared, so one range serves all four keys: a 0.1 s tap must move
        // the cat 4 to 10 cm.
        Assert.InRange(game.Player.Hold(key, seconds: 0.1f).Wait(0.2f).Position.XZ.Length(), 0.04f, 0.1f);

        // Going back to the origin drops the step from the tap, so the expected point is the
        // distance of one held second alone.
        game.Player.StandAt(default).Hold(key, seconds: 1).Wait(0.5f);

        Assert.InRange(Vector2.Distance(new(x, z), game.Player.Position.XZ), 0, 0.05f);
        Assert.False(game.Player.Movement.IsMoving);
    }

    [Fact]
    public void A_jump_pushes_off_after_a_crouch_ignores_presses_in_the_air_and_lands_with_one_thud()
    {
        using var game = new CatGame();
        var (player, audio) = (game.Player, game.Service<AudioEventSystem>());
        var (changes, top) = (new List<MoveState>(), 0f);
        // Records the states entered, not those left. A clean jump gives two entries, Free on
        // push-off and Walk on landing.
        player.Movement.OnChangeMoveState += (_, to) => changes.Add(to);

        game.Input.Tap(Key.Space);
        var crouch = game.RunUntil(() => player.Position.Y > 0.02f, withinSeconds: 1);
        // The condition also does work on each check: it tracks the highest point and taps Space
        // on even frames above 0.3 m. A press that took effect in the air would lift top beyond
        // 0.6 or add a state change. The run ends at the second change, which is the landing.
        game.RunUntil(
            () =>
            {
                top = MathF.Max(top, player.Position.Y);
                if (player.Position.Y > 0.3f && game.Runtime.Time.FrameCount % 2 == 0)
                    game.Input.Tap(Key.Space);
                return changes.Count == 2;
            },
            withinSeconds: 1
        );

        Assert.InRange(crouch, 0.1f, 0.15f);
        Assert.InRange(top, 0.5f, 0.6f);
        Assert.Equal(1, game.Runtime.Audio.CountPlaying(audio.JumpLanding));
        // Must be read right at the landing, because the same value has to be zero half a second
        // later.
        Assert.True(player.Movement.LastFlyVelocity.Y < -2);
        player.Wait(0.5f);
        // Compared again after the wait, so a bounce or a late second jump would show up as extra
        // states.
        Assert.Equal([MoveState.Free, MoveState.Walk], changes);
        Assert.Equal(Vector3.Zero, player.Movement.LastFlyVelocity);
    }

    [Theory]
    [InlineData(0.75f)]
    [InlineData(0.9f)]
    public void The_cat_needs_a_chair_to_get_onto_a_table_or_a_counter(float height)
    {
        // The chair top is at 0.45 m and the table slab spans z 1.3 to 2.1. A jump of at least 0.5
        // m from the floor misses even the 0.75 m top, while from the chair it reaches 0.95 m,
        // enough for 0.9 m. The solid block at x = 1 closes the space under the slab where the
        // direct attempt is made.
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, 1), new(0.42f, 0.45f, 0.42f));
            CatGame.Block(scene, new(0, height - 0.04f, 1.7f), new(3, 0.04f, 0.8f));
            CatGame.Block(scene, new(1, 0, 1.7f), new(0.8f, height - 0.04f, 0.8f));
        });
        var player = game.Player.StandAt(new(1, 0, 0));
        player.Holding(Key.W, () => player.Wait(0.4f).Jump());
        Assert.Equal(0, player.Land().Position.Y, 0.02f);

        player.StandAt(default).WalkTo(new Vector3(0, 0, 0.7f)).JumpTo(new Vector3(0, 0, 1));
        Assert.Equal(0.45f, player.Position.Y, 0.02f);

        player.JumpTo(new Vector3(0, 0, 1.6f));
        Assert.Equal(height, player.Position.Y, 0.02f);
    }

    [Fact]
    public void It_steps_off_the_side_of_a_curtain_onto_the_sill_beside_it()
    {
        // The curtain ends at x = 0.15 and the sill, 0.8 m high, starts at x = 0.2. The cat
        // therefore climbs to 0.95 m, above the sill, before D takes it sideways across the 5 cm
        // gap.
        using var game = new CatGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, 0.6f), new(0.3f, 2, 0.04f), GameLayers.Climbable);
            CatGame.Block(scene, new(0.8f, 0, 0.7f), new(1.2f, 0.8f, 0.24f));
        });

        game.Player.HoldUntil(Key.W, () => game.Player.Position.Y > 0.95f).Hold(Key.D, 0.5f).Wait(1);

        Assert.Equal(0.8f, game.Player.Position.Y, 0.02f);
    }

    [Theory]
    [InlineData(0.6f, 0)]
    [InlineData(2f, 0)]
    [InlineData(2f, 35)]
    public void It_climbs_a_climbable_wall_and_tops_out(float height, float yaw)
    {
        using var game = Wall(height, GameLayers.Climbable);
        var changes = new List<MoveState>();
        game.Player.Movement.OnChangeMoveState += (_, to) => changes.Add(to);

        game.Player.Turn(yaw).ClimbTo(height);

        // Topping out passes through Free before Walk, so the whole order is compared and a slip
        // back to the wall would add entries.
        Assert.Equal([MoveState.WalkOrClimb, MoveState.Climb, MoveState.Free, MoveState.Walk], changes);
        Assert.Equal(height, game.Player.Position.Y, 0.02f);
        // The wall's face is at z = 1, so this range means the cat stopped near the front edge of
        // the top.
        Assert.InRange(game.Player.Position.Z, 0.95f, 1.6f);
    }

    [Theory]
    [InlineData(0.4f, 15)]
    [InlineData(0.2f, 30)]
    [InlineData(0, 45)]
    [InlineData(0.2f, 45)]
    public void A_slanting_climb_to_the_corner_of_a_tower_ends_on_top(float x, float yaw)
    {
        // The tower spans x -0.55 to 0.55 with its face at z = 1.05. The foot point lies 0.1 m in
        // front of that face and the start 0.8 m back along the heading. With x = 0.4 and yaw 15
        // the heading meets the face at about x = 0.43, only 12 cm from the corner, so the climb
        // must not drift off the side.
        using var game = new CatGame(scene =>
            CatGame.Block(scene, new(0, 0, 1.5f), new(1.1f, 1.15f, 0.9f), GameLayers.Climbable)
        );
        var foot = new Vector3(x, 0, 0.95f);

        game.Player.StandAt(foot - Quaternion.Euler(0, yaw, 0) * Vector3.Forward * 0.8f).Face(foot).ClimbTo(1.15f);

        Assert.Equal(1.15f, game.Player.Position.Y, 0.02f);
    }

    [Fact]
    public void A_tower_that_the_cat_meets_near_its_side_and_far_from_straight_on_is_climbed()
    {
        using var game = new CatGame(scene =>
            CatGame.Block(scene, new(0, 0, 1.5f), new(1.1f, 1.15f, 0.9f), GameLayers.Climbable)
        );
        var foot = new Vector3(0.2f, 0, 0.95f);

        // At 54 degrees the start is about (-0.37, 0, 0.54), and the heading meets the face near x
        // = 0.34, 0.21 m from the side.
        game.Player.StandAt(foot - Quaternion.Euler(0, 54, 0) * Vector3.Forward * 0.7f).Face(foot).ClimbTo(1.15f);

        Assert.Equal(1.15f, game.Player.Position.Y, 0.02f);
    }

    [Fact]
    public void A_plain_wall_is_neither_climbed_nor_stood_on_and_does_not_hold_the_cat_back_sideways()
    {
        using var game = Wall(2, GameLayers.Default);
        var player = game.Player.Turn(30);

        // W is down for 1.5 + 0.4 + 0.5 = 2.4 s. At 30 degrees the sideways share of the pace is
        // 0.66 m/s, about 1.58 m in all, so the bound of 1.4 m leaves little room for the wall to
        // slow the cat. The two presses of Space try to get a hold on the wall by jumping.
        player.Holding(Key.W, () => player.Wait(1.5f).Press(Key.Space).Wait(0.4f).Press(Key.Space).Wait(0.5f));

        Assert.Equal(0, player.Position.Y, 0.02f);
        Assert.True(player.Position.X > 1.4f);
    }

    [Fact]
    public void It_hangs_on_a_wall_climbs_down_and_jumps_off_backwards()
    {
        using var game = Wall(5, GameLayers.Climbable);
        var player = game.Player;

        // The short wait lets the cat settle after W is let go, so that the height kept for
        // comparison is that of the hanging cat.
        var hung = player.HoldUntil(Key.W, () => player.Position.Y > 2).Wait(0.2f).Position.Y;
        Assert.Equal(hung, player.Wait(2).Position.Y, 0.02f);
        Assert.Equal(hung - 0.6f, player.Hold(Key.S, 0.5f).Position.Y, 0.15f);

        player.Press(Key.Space).Land();
        // The wall's face is at z = 1, so landing at 0.5 or less shows that the jump went away
        // from it.
        Assert.InRange(player.Position.Z, -0.6f, 0.5f);
    }

    [Fact]
    public void A_falling_cat_passes_a_wall_that_a_standing_one_just_reaches()
    {
        using var game = Wall(5, GameLayers.Climbable);
        var body = game.Player.Movement.Rigidbody;
        body.Position = Vector3.Up * 4;
        // Lets the cat gather speed in the open first, so that it is already falling when it is
        // put beside the wall.
        game.Player.Wait(0.1f);

        // This is 0.144 m from the wall's face at z = 1. No key is held, so the cat has to reach
        // the floor without clinging.
        body.Position = new(0, 3, 0.856f);

        Assert.Equal(0, game.Player.Wait(1.5f).Position.Y, 0.02f);
    }

    [Fact]
    public void A_slanting_leap_up_a_wall_does_not_fling_the_cat_sideways()
    {
        using var game = Wall(5, GameLayers.Climbable);
        var player = game.Player;
        // W stays down to the end of the test, so holding D below gives a slanting direction and
        // not a purely sideways one.
        game.Input.Press(Key.W);
        game.RunUntil(() => player.Position.Y > 0.5f, withinSeconds: 2);

        player.Holding(Key.D, () => player.Wait(0.1f).Press(Key.Space).Wait(0.13f));

        // The lower bound shows that the leap does go sideways, the upper one that it is not
        // flung.
        Assert.InRange(player.Movement.Rigidbody.Velocity.X, 1, 2.5f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(42)]
    public void It_walks_up_and_down_stairs_without_leaving_them_and_stands_still_on_them(float degrees)
    {
        // The horizontal length of a slope 1.5 m high: about 2.6 m at 30 degrees and 1.67 m at 42.
        var run = 1.5f / MathF.Tan(degrees * Scalar.DegToRad);
        using var game = new CatGame(scene =>
        {
            var length = new Vector2(run, 1.5f).Length();
            var ramp = new SceneObject("Stairs");
            // The centre is shifted by half the thickness down and half the length forward, so the
            // top face starts exactly at the object's origin. Tilted there, its far end meets the
            // landing block at z = 1 + run, 1.5 m up.
            ramp.Add(new BoxCollider { Size = new(1, 0.2f, length), Centre = new(0, -0.1f, length / 2) });
            scene.Spawn(ramp, Vector3.Forward, Quaternion.Euler(-degrees, 0, 0));
            CatGame.Block(scene, new(0, 0, run + 2), new(1, 1.5f, 2));
        });
        var (player, flights) = (game.Player, 0);
        player.Movement.OnChangeMoveState += (_, _) => flights++;

        var halfway = player.WalkTo(new Vector3(0, 0, 1 + run / 2)).Position;
        Assert.InRange(Vector3.Distance(halfway, player.Wait(2).Position), 0, 0.01f);
        Assert.Equal(1.5f, player.WalkTo(new Vector3(0, 0, run + 2)).Position.Y, 0.02f);
        Assert.Equal(0, player.WalkTo(Vector3.Zero).Position.Y, 0.02f);

        // No state change at all means that the cat kept walking and never took off, not even on
        // the way down.
        Assert.Equal(0, flights);
    }

    [Theory]
    [InlineData(0.01f)]
    [InlineData(0.03f)]
    [InlineData(0.05f)]
    public void It_walks_over_a_rug_or_a_threshold(float height)
    {
        using var game = new CatGame(scene => CatGame.Block(scene, new(0, 0, 1), new(2, height, 0.3f)));

        // At full pace 2 m take about 1.52 s, so the limit of 1.7 s fails a cat that is held up
        // noticeably by the edge.
        game.Player.WalkTo(new Vector3(0, 0, 2), withinSeconds: 1.7f);

        Assert.Equal(0, game.Player.Position.Y, 0.02f);
    }

    [Theory]
    [InlineData(0.08f, 0, true)]
    [InlineData(0.15f, 0, true)]
    [InlineData(0.15f, 35, true)]
    [InlineData(0.25f, 0, false)]
    public void It_walks_up_onto_what_is_low_and_stops_at_what_needs_a_jump(float height, float yaw, bool isLow)
    {
        using var game = new CatGame(scene => CatGame.Block(scene, new(0, 0, 1), new(3, height, 1)));

        // In 0.65 s the cat covers about 0.86 m, or 0.70 m forward at 35 degrees, enough to pass
        // the block's front at z = 0.5.
        game.Player.Turn(yaw).Hold(Key.W, 0.65f).Land();

        Assert.Equal(isLow ? height : 0, game.Player.Position.Y, 0.02f);
    }

    [Theory]
    [InlineData(GameLayers.Default)]
    [InlineData(GameLayers.Climbable)]
    public void Wherever_it_drops_onto_an_edge_it_ends_up_on_top_or_on_the_floor_and_can_jump(int layer)
    {
        using var game = new CatGame(scene => CatGame.Block(scene, new(0, 0, -1.5f), new(2, 0.75f, 1), layer));

        // The block's edge is at z = -1, so overhang is how far the cat's position lies beyond it,
        // from 0 to 12 cm. The bound sits half a step above 0.12, so rounding in the repeated
        // additions can't drop the last case.
        for (var overhang = 0f; overhang < 0.125f; overhang += 0.01f)
        {
            var height = game.Player.StandAt(new(0, 0.9f, overhang - 1)).Wait(0.5f).Land().Position.Y;
            Assert.True(height is < 0.02f or > 0.65f, $"Hangs at {height} with an overhang of {overhang}.");
            game.Player.Jump();
        }
    }

    [Fact]
    public void Walking_off_a_ledge_carries_the_cat_on_in_the_direction_it_walked()
    {
        using var game = new CatGame(scene => CatGame.Block(scene, new(3, 0, 0), new(1, 1, 1)));
        var player = game.Player.StandAt(new(3, 1, 0)).Turn(90);

        player.HoldUntil(Key.W, () => !player.Movement.IsGrounded).Land();

        // The ledge ends at x = 3.5. W is let go when the ground is lost, so the further half
        // metre or more comes from the speed the cat kept.
        Assert.InRange(player.Position.X, 4f, 4.5f);
        Assert.Equal(0, player.Position.Z, 0.01f);
    }

    [Fact]
    public void Each_of_several_direction_zones_lifts_the_cat_and_lets_it_go()
    {
        using var game = new CatGame(scene =>
        {
            foreach (var x in new[] { 0f, 5f })
            {
                var zone = CatGame.Block(scene, new(x, 0, 1.5f), new(1, 1, 1));
                zone.Require<BoxCollider>().IsTrigger = true;
                zone.Add(new MoveDirectionZone { directionPoint = zone.Transform });
            }
        });
        var player = game.Player;

        // The second round shows that leaving the first zone does not spoil the next one. The cat
        // is set down outside the zone before the flag is read.
        foreach (var x in new[] { 0f, 5f })
        {
            player.StandAt(new(x, 0, 0)).HoldUntil(Key.W, () => player.Position.Y > 0.8f, withinSeconds: 2);
            Assert.False(player.StandAt(new(x, 0, -2)).Wait(0.3f).Movement.IsInDirectZone);
        }
    }

    [Fact]
    public void A_running_treadmill_carries_the_cat_back_and_a_stopped_one_lets_go_at_once()
    {
        using var game = new CatGame();
        var (player, treadmill) = (game.Player, game.Scene.Require<TreadmillState>());

        treadmill.OnTreadmillStateChanged(true);
        Assert.InRange(player.Wait(3.5f).Position.Z, -1.2f, -0.6f);

        treadmill.OnTreadmillStateChanged(false);
        // Allows 0.05 s for the stop to take effect, after which the cat may drift no more than 1
        // cm in a second.
        var place = player.Wait(0.05f).Position;
        Assert.InRange(Vector3.Distance(place, player.Wait(1).Position), 0, 0.01f);
    }

    [Fact]
    public void Walking_and_looking_allocate_next_to_nothing()
    {
        using var game = new CatGame();
        game.Input.Press(Key.W);

        // The average for one frame, in bytes, with W held down throughout.
        Assert.InRange(game.AllocatedIn(frames: 120) / 120, 0, 64);
    }

    /// <summary>
    /// The face is at z = 1. A width of 20 m keeps the cat from getting round it, and a depth of 2
    /// m gives it room to stand on top.
    /// </summary>
    private static CatGame Wall(float height, int layer) =>
        new(scene => CatGame.Block(scene, new(0, 0, 2), new(20, height, 2), layer));
}
