/*
 * Checks three things that act on bodies: a jump from two paw pushes, a volume that turns bodies
 * back, and stairs that change how the cat walks. Each test builds its own CatGame, drives the
 * component by hand or by walking the cat, and reads positions, velocities or rig values. Sample
 * makes the paw hits for the jump.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Startup;
using Housecat.Game.Cat.BodyRig.Hands;
using Housecat.Game.Cat.BodyRig.States;
using Housecat.Game.Dormant.Headset;

namespace Housecat.Game.Tests.Dormant;

public sealed class TrackedBodyTests
{
    [Theory]
    [InlineData(0.05f, true)]
    [InlineData(0.15f, false)]
    public void Two_paws_that_push_together_jump_even_in_a_step_without_samples(float gap, bool jumps)
    {
        using var game = new CatGame();
        var jump = game.Player.Locomotion.SceneObject.Add(new JumpState { surfaceMask = GameLayers.Scenery });
        // The state is added by hand, so it must be given the rig before the first hit reaches it.
        jump.Initialize(game.Player.Locomotion);
        var push = Vector3.Up * 6;

        jump.OnHandHit(Sample(game, VRController.Left, Vector3.Up) with { rawLocalVelocity = push });
        game.RunSeconds(gap);
        jump.OnHandHit(Sample(game, VRController.Right, Vector3.Up) with { rawLocalVelocity = push });
        // The empty list is a step without samples, so the jump has to come from the two hits
        // remembered. Hits 0.05 seconds apart count as one push, hits 0.15 apart do not.
        Assert.Equal(jumps, jump.UpdateLocomotionState([]));
        game.RunSeconds(0.2f);
        Assert.Equal(jumps, game.Player.Position.Y > 0.2f);

        game.Player.Wait(1);
        jump.UpdateLocomotionState([]);
        Assert.False(jump.IsJumped);
    }

    [Fact]
    public void A_force_volume_turns_a_body_back_unless_it_was_told_to_forget_it()
    {
        using var game = new CatGame();
        var volume = game.Spawn(new SphereCollider { Radius = 0.5f, IsTrigger = true }, at: new(5, 2, 0))
            .SceneObject.Add<BodyForceTrigger>();
        var ball = game.Spawn(new SphereCollider { Radius = 0.05f }, at: new(4.3f, 2, 0))
            .SceneObject.Add(new Rigidbody { UsesGravity = false });

        ball.Velocity = Vector3.Right;
        // The ball meets the volume at about x 4.45 (5 - 0.5 - 0.05) and must come back past its
        // start at 4.3.
        game.RunUntil(() => ball.Velocity.X < 0 && ball.Position.X < 4.3f, withinSeconds: 1);

        ball.Velocity = Vector3.Right;
        game.RunUntil(
            () =>
            {
                // Repeated at every check, so the volume has no chance to hold on to the ball. At
                // speed 1 the way from 4.3 to beyond 5 takes a little over 0.7 seconds.
                volume.EraseSelected(ball, null);
                return ball.Position.X > 5;
            },
            withinSeconds: 1
        );
    }

    [Fact]
    public void The_stairs_change_the_cats_body_only_while_it_is_on_them()
    {
        var stairs = new StairsPseudo { _walkPowerOnStairs = 3 };
        using var game = new CatGame(scene => CatGame.Block(scene, new(0, 0, 2), new(2, 0.03f, 1)).Add(stairs));
        var rig = game.Player.Locomotion;
        (float, float, float) Body() =>
            (rig.BellyCollider.Radius, rig.GetState<WalkState>()!.powerMultiplier, rig.HandsRadiusMultiplier);
        // Taken before the walk, so the last check asks for the exact old values without naming
        // them.
        var before = Body();

        game.Player.WalkTo(new Vector3(0, 0, 2));
        Assert.Equal((0f, 3f, 1.5f), Body());

        game.Player.WalkTo(new Vector3(0, 0, 4));
        Assert.Equal(before, Body());
    }

    private static MoveData Sample(CatGame game, VRController side, Vector3 normal) =>
        new()
        {
            handPosition = Vector3.Up,
            normal = normal,
            realHandTransform = new() { handSide = side },
            collidedObject = game.Scene.FindNamed("Floor")!.Transform,
        };
}
