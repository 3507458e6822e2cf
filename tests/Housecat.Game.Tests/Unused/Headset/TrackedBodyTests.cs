/*
 * Checks how the headset body moves: its jump, stairs, scramble and climb states, a force volume,
 * and the ground probes. State tests either feed made-up contact samples straight into a state or
 * walk the cat over a low block and read the body's values before, on and after it. Most run in a
 * TrackedGame, which already carries the body and its usual states. AddProbes also serves the paw
 * tests, which need the same PlayerBody on a plain cat.
 */
using Housecat.Content.Characters.Cat;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Unused.Headset;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Unused;

public sealed class TrackedBodyTests
{
    /// <summary>
    /// Pushes 0.05 s apart count as one jump and pushes 0.15 s apart do not, so the window closes
    /// somewhere between.
    /// </summary>
    [Theory]
    [InlineData(0.05f, true)]
    [InlineData(0.15f, false)]
    public void Two_paws_that_push_together_jump_even_in_a_step_without_samples(float gap, bool jumps)
    {
        using var game = new TrackedGame();
        // TrackedGame does not give its body this state, so it has to be added and initialised by
        // hand.
        var jump = game.Body.SceneObject.Add(new JumpState { surfaceMask = GameLayers.Scenery });
        jump.Initialize(game.Body);
        var push = Vector3.Up * 6;

        jump.OnHandHit(game.Sample(VRController.Left, Vector3.Up) with { rawLocalVelocity = push });
        game.RunSeconds(gap);
        jump.OnHandHit(game.Sample(VRController.Right, Vector3.Up) with { rawLocalVelocity = push });
        // The step gets no samples, so the jump can come only from the two hits remembered from
        // before.
        Assert.Equal(jumps, jump.UpdateLocomotionState([]));
        game.RunSeconds(0.2f);
        Assert.Equal(jumps, game.Player.Position.Y > 0.2f);

        game.Player.Wait(1);
        // One more step after the landing lets the state notice that the jump is over.
        jump.UpdateLocomotionState([]);
        Assert.False(jump.IsJumped);
    }

    [Fact]
    public void A_force_volume_turns_a_body_back_unless_it_was_told_to_forget_it()
    {
        using var game = new CatGame();
        // The volume spans x from 4.5 to 5.5. The ball starts at 4.3 with a radius of 0.05, so it
        // begins outside and has to fly in.
        var volume = game.Spawn(new SphereCollider { Radius = 0.5f, IsTrigger = true }, at: new(5, 2, 0))
            .SceneObject.Add<BodyForceTrigger>();
        var ball = game.Spawn(new SphereCollider { Radius = 0.05f }, at: new(4.3f, 2, 0))
            .SceneObject.Add(new Rigidbody { UsesGravity = false });

        ball.Velocity = Vector3.Right;
        game.RunUntil(() => ball.Velocity.X < 0 && ball.Position.X < 4.3f, withinSeconds: 1);

        // The ball is now left of its start and moving away, so it is sent in a second time.
        ball.Velocity = Vector3.Right;
        game.RunUntil(
            () =>
            {
                // The ball is forgotten anew at every check, not once, because it stays inside the
                // volume for many steps. Getting beyond x = 5 means it has passed the centre.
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
        // The block covers z from 1.5 to 2.5, so the walk to 2 ends on it and the walk to 4 leaves
        // it behind.
        using var game = new TrackedGame(scene => CatGame.Block(scene, new(0, 0, 2), new(2, 0.03f, 1)).Add(stairs));
        var before = WhatStairsChange(game);

        game.Player.WalkTo(new Vector3(0, 0, 2));
        // The belly radius drops to zero, the power is the 3 set on the component, and the hands
        // grow by half.
        Assert.Equal((0f, 3f, 1.5f), WhatStairsChange(game));

        game.Player.WalkTo(new Vector3(0, 0, 4));
        Assert.Equal(before, WhatStairsChange(game));
    }

    [Fact]
    public void Marked_stairs_change_it_without_a_component_of_their_own()
    {
        using var game = new TrackedGame(scene =>
            CatGame.Block(scene, new(0, 0, 2), new(2, 0.03f, 1)).Add<StairsMarker>()
        );
        var before = WhatStairsChange(game);

        game.Player.WalkTo(new Vector3(0, 0, 2));
        // Belly and hands change as they do with the component, but the power is 1.05, since no
        // component supplies a value.
        Assert.Equal((0f, 1.05f, 1.5f), WhatStairsChange(game));

        game.Player.WalkTo(new Vector3(0, 0, 4));
        Assert.Equal(before, WhatStairsChange(game));
    }

    [Fact]
    public void More_samples_than_the_scramble_table_holds_are_ignored()
    {
        using var game = new TrackedGame();
        var scramble = game.Body.GetState<ScrambleState>()!;

        // Five samples of one hand must neither throw nor turn the result to false.
        Assert.True(
            scramble.UpdateLocomotionState([.. Enumerable.Repeat(game.Sample(VRController.Left, Vector3.Up), 5)])
        );
    }

    [Fact]
    public void It_climbs_only_a_wall_that_the_body_faces_and_remembers_it_for_a_moment()
    {
        using var game = new TrackedGame();
        var climb = game.Body.GetState<ClimbState>()!;
        // The wall's normal points back, so a body faces the wall when it looks forward. Until
        // that direction is set, the same sample is refused.
        MoveData[] onWall = [game.Sample(VRController.Left, Vector3.Back)];
        Assert.False(climb.UpdateLocomotionState(onWall));

        game.Body.BodyForwardDirection = Vector3.Forward;
        Assert.True(climb.UpdateLocomotionState(onWall));

        Assert.Equal(Vector3.Forward, climb.LastClimbDirection);
        // No further samples are fed in, so the climb runs out by itself after about 0.4 s.
        Assert.Equal(0.4f, game.RunUntil(() => !climb.ClimbingWasActive, withinSeconds: 1), 0.04f);
    }

    [Fact]
    public void The_body_marks_what_it_lands_on_and_the_air_brake_gives_the_drag_back()
    {
        using var game = new TrackedGame(scene =>
        {
            CatGame
                .Block(scene, new(3, 0, 0), new(2, 0.5f, 2))
                .Add(new SurfaceMarker { SurfaceType = SurfaceType.Static });
            AddProbes(scene.Require<Locomotion>(includeInactive: true));
        });
        var (body, rigidbody) = (game.Scene.Require<PlayerBody>(), game.Player.Movement.Rigidbody);
        // The floor's marker is kept because body.SurfaceMarker will name the platform later, and
        // the floor has to be seen losing its mark.
        var floor = body.SurfaceMarker!;
        Assert.True(body.IsOnGround);
        Assert.True(floor.IsBodyTuched);
        body._airBrakeMask = GameLayers.Scenery;

        rigidbody.Position = new(3, 1, 0);
        // A drag of 15 shows the brake at work during the fall. The second that follows lets the
        // body land and get its drag of 0 back.
        game.RunUntil(() => rigidbody.LinearDrag == 15, withinSeconds: 1);
        game.RunSeconds(1);

        Assert.Equal((0, false), (rigidbody.LinearDrag, body.IsAirBrakeEnabled));
        Assert.Equal((true, true, false), (body.IsOnPlatform, body.SurfaceMarker!.IsBodyTuched, floor.IsBodyTuched));
    }

    /// <summary>The probes of a body that paddles along.</summary>
    internal static PlayerBody AddProbes(Locomotion cat)
    {
        // The probe point hangs on the cat so that it moves along, raised by 0.07 so that casts
        // start above the cat's own origin.
        var origin = new SceneObject("Probes", cat.SceneObject);
        origin.Transform.LocalPosition = Vector3.Up * 0.07f;
        var body = cat.SceneObject.Add(
            new PlayerBody
            {
                _sphereCastPoint = origin.Transform,
                _softLandingMask = CatCollisions.Solid,
                _decorationsMask = GameLayers.Scenery,
                _collider = cat.BodyCollider,
            }
        );
        cat.SceneObject.Add(new PlayerRigidBodyHandler { _playerBody = body });
        return body;
    }

    /// <summary>
    /// Gathers the three values that stairs alter, so that one comparison shows both the change and
    /// its full return.
    /// </summary>
    private static (float Belly, float Power, float Hands) WhatStairsChange(TrackedGame game) =>
        (
            game.Body.BellyCollider.Radius,
            game.Body.GetState<WalkState>()!.powerMultiplier,
            game.Body.HandsRadiusMultiplier
        );
}
