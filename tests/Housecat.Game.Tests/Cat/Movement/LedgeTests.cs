/*
 * Tests jumps that begin in awkward places: right against a ledge, at a tin or a step, under a
 * table, or just past an edge. The forward key is held through most of them, since pushing against
 * the obstacle is what could spoil the jump. JumpAgainst runs the common course and returns the
 * height at which the cat ends; other tests record the highest point on the way, because the final
 * height would not show a weak jump. Several also have an upper limit, which catches a cat that is
 * thrown up too high.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Cat.Movement;

/// <summary>Jumps from right against what the cat wants to get onto, with the way forward held down.</summary>
public sealed class LedgeTests
{
    /// <summary>
    /// The cases carry names instead of props, and Make builds the prop when the scene is set up.
    /// </summary>
    public static TheoryData<string, float> Seat =>
        new()
        {
            { nameof(Seats.Stool), 0.45f },
            { nameof(Seats.Chair), 0.45f },
            { nameof(Tables.Coffee), 0.45f },
        };

    [Theory]
    [MemberData(nameof(Seat))]
    public void The_cat_jumps_onto_the_seat_that_it_stands_against(string name, float height)
    {
        using var game = new CatGame(scene => scene.Spawn(Make(name), new(0, 0, 1), Quaternion.Identity));

        Assert.Equal(height, JumpAgainst(game), 0.04f);
    }

    [Theory]
    [InlineData(0.3f, 0.02f)]
    [InlineData(0.4f, 0.05f)]
    [InlineData(0.45f, 0.02f)]
    [InlineData(0.5f, 0.03f)]
    [InlineData(0.5f, 0.05f)]
    [InlineData(0.52f, 0.05f)]
    public void The_cat_jumps_onto_any_board_in_reach_that_it_stands_against(float height, float thickness)
    {
        using var game = new CatGame(scene =>
            CatGame.Block(scene, new(0, height - thickness, 1.2f), new(2, thickness, 0.8f))
        );

        Assert.Equal(height, JumpAgainst(game), 0.02f);
    }

    [Fact]
    public void A_jump_over_a_car_door_that_it_stands_against_ends_inside_the_car()
    {
        // The door is only 0.05 m thick with nothing behind it, so the cat has to clear it and
        // come down on the floor beyond.
        using var game = new CatGame(scene => CatGame.Block(scene, new(0, 0, 0.8f), new(2, 0.3f, 0.05f)));

        JumpAgainst(game);
        game.Player.Hold(Key.W, 0.3f).Land();

        // The door stands at z = 0.8: less than 0.9 would leave the cat outside or on top, and
        // more than 1.5 would be too long a leap.
        Assert.InRange(game.Player.Position.Z, 0.9f, 1.5f);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.5f)]
    [InlineData(0.7f)]
    public void A_run_and_a_jump_take_the_cat_over_a_picket_fence(float metresBefore)
    {
        const float Fence = 2;
        using var game = new CatGame(scene => scene.Put(Fences.Picket(), 0, 0, Fence));
        var player = game.Player;

        player.Holding(
            Key.W,
            () =>
            {
                // The fence is at z = 2, so the jump is pressed at 1.7, 1.5 or 1.3.
                game.RunUntil(() => player.Position.Z > Fence - metresBefore, withinSeconds: 2);
                player.Press(Key.Space).Wait(1);
            }
        );

        Assert.True(player.Position.Z > Fence + 0.1f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_jump_that_begins_at_a_tin_or_a_doorstep_is_as_high_as_any(bool isTin)
    {
        using var game = new CatGame(scene =>
        {
            // The tin and the step, which is 0.08 m high, both lie just ahead of the start at z =
            // -0.2, so the cat meets them as it takes off.
            if (isTin)
                scene.Spawn(Pantry.Tin(), new(0, 0, 0.16f), Quaternion.Identity);
            else
                CatGame.Block(scene, new(0, 0, 0.2f), new(1, 0.08f, 0.2f));
        });
        var player = game.Player.StandAt(new(0, 0, -0.2f)).Wait(0.2f);
        var top = 0f;

        player.Holding(
            Key.W,
            () =>
            {
                player.Press(Key.Space);
                // The height is sampled every 0.02 s for 0.6 s, as the peak would be missed by a
                // single reading.
                for (var time = 0f; time < 0.6f; time += 0.02f)
                    top = MathF.Max(top, player.Wait(0.02f).Position.Y);
            }
        );

        Assert.InRange(top, 0.5f, 0.8f);
    }

    [Fact]
    public void A_jump_under_a_table_is_heard_to_end_against_it()
    {
        using var game = new CatGame(scene => CatGame.Block(scene, new(0, 0.7f, 0), new(2, 0.05f, 2)));
        var knock = game.Scene.Container.Resolve<AudioEventSystem>().JumpLanding;

        game.Player.Press(Key.Space);

        game.RunUntil(() => game.Runtime.Audio.CountPlaying(knock) == 1, withinSeconds: 0.3f);
        // The cat is still in the air, so the sound must come from hitting the board above and not
        // from landing on the floor.
        Assert.False(game.Player.Movement.IsGrounded);
    }

    [Fact]
    public void A_jump_pressed_as_the_cat_slips_off_a_chair_is_as_high_as_any()
    {
        using var game = new CatGame(scene => CatGame.Block(scene, new(0, 0, 0), new(1, 0.45f, 1)));
        var (player, top) = (game.Player.StandAt(new(0, 0.45f, 0)), 0f);

        player.Holding(
            Key.W,
            () =>
            {
                // The block ends at z = 0.5, so the key is pressed when the cat's middle is
                // already past the edge.
                game.RunUntil(() => player.Position.Z > 0.5f, withinSeconds: 1);
                player.Press(Key.Space);
                // The assignment sits on the left of the condition so that the peak is updated at
                // every check. The run ends once the cat is above 0.9 m and falling, which means
                // that the peak has been passed.
                game.RunUntil(
                    () => (top = MathF.Max(top, player.Position.Y)) > 0.9f && player.Movement.Rigidbody.Velocity.Y < 0,
                    withinSeconds: 1
                );
            }
        );

        // Measured from the block at 0.45 m, the jump must rise by 0.45 to 0.56 m.
        Assert.InRange(top, 0.9f, 1.01f);
    }

    [Fact]
    public void A_cat_gets_over_the_top_of_a_ladder()
    {
        const float Top = 1.5f;
        using var game = new CatGame(scene =>
        {
            // The platform reaches from z = 6 to 8 and the ladder stands just before it, so the
            // final check asks for a cat on the platform and not one clinging to the top rung.
            CatGame.Block(scene, new(3, 0, 7), new(2, Top, 2));
            scene.Spawn(Ducts.Ladder(Top), new(3, 0, 5.97f), Quaternion.Identity);
        });

        game.Player.StandAt(new(3, 0, 5.5f)).ClimbTo(Top);

        Assert.InRange(game.Player.Position.Z, 6, 8);
    }

    [Fact]
    public void A_cat_that_comes_down_on_a_table_by_something_loose_is_not_flung_up()
    {
        using var game = new CatGame(scene =>
        {
            scene.Spawn(Tables.Coffee(), new(0, 0, 2), Quaternion.Identity);
            scene.Spawn(ButchersMeats.Ham(), new(0, 0.47f, 2), Quaternion.Identity);
        });
        var (player, ham) = (game.Player, game.Scene.FindNamed("Ham")!.Require<Rigidbody>());

        // Twelve rounds share one scene, so ham and cat are both put back each time. The ham moves
        // in steps of 2 cm from x = -0.12 to 0.1 and turns by 30 degrees a round, to meet the
        // landing cat in many poses.
        for (var way = 0; way < 12; way++)
        {
            (ham.Position, ham.Rotation) = (new(0.02f * (way - 6), 0.6f, 2), Quaternion.Euler(90, way * 30, 0));
            ham.Velocity = Vector3.Down;
            player.Movement.Rigidbody.Position = new(0, 0.9f, 0.8f);
            game.RunFrames();

            player.Holding(Key.W, () => game.RunUntil(() => player.Movement.IsGrounded, withinSeconds: 1));
            player.Holding(
                Key.W,
                () =>
                {
                    // A fling can be over within a few frames, so the height is checked in each of
                    // the thirty and not only at the end.
                    for (var frame = 0; frame < 30; frame++)
                    {
                        game.RunFrames();
                        Assert.InRange(player.Position.Y, 0, 0.75f);
                    }
                }
            );
        }
    }

    [Theory]
    [InlineData(0.12f)]
    [InlineData(0.17f)]
    [InlineData(0.21f)]
    public void A_cat_that_lands_astride_a_gap_gets_off_again(float gap)
    {
        using var game = new CatGame(scene =>
        {
            // Each block is 0.3 m wide and set off by half of gap plus width: a gap of 0.12 gives
            // centres at 0.21 either side and inner edges at 0.06.
            foreach (var side in new[] { -1, 1 })
                CatGame.Block(scene, new(side * (gap + 0.3f) / 2, 0, 2), new(0.3f, 0.5f, 0.6f));
        });
        var player = game.Player;
        player.Movement.Rigidbody.Position = new(0, 0.7f, 2);

        player.Wait(1).Hold(Key.W, 1);

        // The blocks end at z = 2.3, so the cat must have come free and walked clear of them.
        Assert.True(player.Position.Z > 2.5f, $"{player.Position}");
    }

    /// <summary>
    /// A name that is neither stool nor chair gives the coffee table, so a new case in Seat needs
    /// its own arm here.
    /// </summary>
    private static Prop Make(string name) =>
        name switch
        {
            nameof(Seats.Stool) => Seats.Stool(),
            nameof(Seats.Chair) => Seats.Chair(),
            _ => Tables.Coffee(),
        };

    /// <summary>
    /// Expects the obstacle ahead of the cat along its view. A second of walking presses the cat
    /// against it before the jump. The wait for leaving the ground has to come first, because the
    /// cat is still grounded just after the key and the wait for landing would end at once. The
    /// forward key is let go only after that landing, and the height is read after Land.
    /// </summary>
    private static float JumpAgainst(CatGame game)
    {
        var player = game.Player;
        player.Holding(
            Key.W,
            () =>
            {
                player.Wait(1).Press(Key.Space);
                game.RunUntil(() => !player.Movement.IsGrounded, withinSeconds: 0.5f);
                game.RunUntil(() => player.Movement.IsGrounded, withinSeconds: 1);
            }
        );
        return player.Land().Position.Y;
    }
}
