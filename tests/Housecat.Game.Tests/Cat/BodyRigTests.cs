using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Startup;
using Housecat.Game.Cat.Body;
using Housecat.Game.Cat.BodyRig.Hands;
using Housecat.Game.Cat.BodyRig.States;
using Housecat.Game.Dormant.Authoring;
using Housecat.Game.Dormant.Headset;
using Housecat.Game.Interaction.Surfaces;

namespace Housecat.Game.Tests.Cat;

public sealed class BodyRigTests
{
    [Fact]
    public void A_paw_on_a_ledge_scrambles_and_a_disabled_one_only_touches()
    {
        using var game = new CatGame();
        var (locomotion, hits) = (game.Player.Locomotion, 0);
        var (hand, scramble) = (locomotion.Rig.RightHand, locomotion.GetState<ScrambleState>()!);
        hand.OnHandHit += _ => hits++;

        var ledge = CatGame.Block(
            game.Scene,
            hand.Transform.Position + new Vector3(0, -0.04f, 0.02f),
            new(0.08f, 0.02f, 0.1f)
        );
        game.RunFrames(10);
        Assert.True(scramble.IsActiveForHand(VRController.Right));
        Assert.False(scramble.IsActiveForHand(VRController.Left));
        Assert.False(locomotion.Rig.HeightChanger.IsHightByHead);

        locomotion.Rig.RightPawPoser.StartGripAction();
        game.RunFrames(3);
        Assert.Equal((1, true, false), (hits, hand.IsTouch, scramble.IsCanEnterOrActive));
        Assert.True(locomotion.Rig.HeightChanger.IsHightByHead);

        ledge.Transform.Position += Vector3.Right;
        game.RunFrames(3);
        Assert.False(hand.IsTouch);
    }

    [Fact]
    public void More_samples_than_the_scramble_table_holds_are_ignored()
    {
        using var game = new CatGame();
        var scramble = game.Player.Locomotion.GetState<ScrambleState>()!;

        Assert.True(
            scramble.UpdateLocomotionState([.. Enumerable.Repeat(Sample(game, VRController.Left, Vector3.Up), 5)])
        );
    }

    [Fact]
    public void The_rig_climbs_only_a_wall_that_the_body_faces_and_remembers_it_for_a_moment()
    {
        using var game = new CatGame();
        var climb = game.Player.Locomotion.GetState<ClimbState>()!;
        MoveData[] onWall = [Sample(game, VRController.Left, Vector3.Back)];
        Assert.False(climb.UpdateLocomotionState(onWall));

        game.Player.Locomotion.BodyForwardDirection = Vector3.Forward;
        Assert.True(climb.UpdateLocomotionState(onWall));

        Assert.Equal(Vector3.Forward, climb.LastClimbDirection);
        Assert.Equal(0.4f, game.RunUntil(() => !climb.ClimbingWasActive, withinSeconds: 1), 0.04f);
    }

    [Theory]
    [InlineData(0.05f, true)]
    [InlineData(0.15f, false)]
    public void Two_paws_that_push_together_jump_even_in_a_step_without_samples(float gap, bool jumps)
    {
        using var game = new CatGame();
        var jump = game.Player.Locomotion.SceneObject.Add(new JumpState { surfaceMask = GameLayers.Scenery });
        jump.Initialize(game.Player.Locomotion);
        var push = Vector3.Up * 6;

        jump.OnHandHit(Sample(game, VRController.Left, Vector3.Up) with { rawLocalVelocity = push });
        game.RunSeconds(gap);
        jump.OnHandHit(Sample(game, VRController.Right, Vector3.Up) with { rawLocalVelocity = push });
        Assert.Equal(jumps, jump.UpdateLocomotionState([]));
        game.RunSeconds(0.2f);
        Assert.Equal(jumps, game.Player.Position.Y > 0.2f);

        game.Player.Wait(1);
        jump.UpdateLocomotionState([]);
        Assert.False(jump.IsJumped);
    }

    [Fact]
    public void A_stopped_treadmill_lets_go_at_once()
    {
        using var game = new CatGame();
        var treadmill = game.Player.Locomotion.GetState<TreadmillState>()!;

        treadmill.OnTreadmillStateChanged(true);
        game.RunSeconds(2);
        Assert.True(treadmill.IsCanEnterOrActive);
        treadmill.OnTreadmillStateChanged(false);

        game.RunUntil(() => !treadmill.IsCanEnterOrActive, withinSeconds: 0.05f);
    }

    [Fact]
    public void A_hand_that_stays_stuck_is_put_back_after_half_a_second_and_is_deaf_for_a_moment()
    {
        using var game = new CatGame();
        var helper = game.Player.Locomotion.Rig.LeftHand.AntiStuckHelper;

        var stuckFor = game.RunUntil(
            () =>
            {
                helper.TryToResetSoft(Vector3.Up, Vector3.Back);
                return !helper.CanReadInput;
            },
            withinSeconds: 1
        );

        Assert.Equal(0.5f, stuckFor, 0.04f);
        Assert.Equal(1, helper.Transform.Position.Y, 0.01f);
        Assert.Equal(0.15f, game.RunUntil(() => helper.CanReadInput, withinSeconds: 1), 0.04f);
    }

    [Fact]
    public void The_body_marks_what_it_lands_on_and_the_air_brake_gives_the_drag_back()
    {
        using var game = new CatGame(scene =>
            CatGame
                .Block(scene, new(3, 0, 0), new(2, 0.5f, 2))
                .Add(new SurfaceMarker { SurfaceType = SurfaceType.Static })
        );
        var (body, rigidbody) = (game.Scene.Require<PlayerBody>(), game.Player.Movement.Rigidbody);
        var floor = body.SurfaceMarker!;
        Assert.True(body.IsOnGround && floor.IsBodyTuched);
        body._airBrakeMask = GameLayers.Scenery;

        rigidbody.Position = new(3, 1, 0);
        game.RunUntil(() => rigidbody.LinearDrag == 15, withinSeconds: 1);
        game.RunSeconds(1);

        Assert.Equal((0, false), (rigidbody.LinearDrag, body.IsAirBrakeEnabled));
        Assert.Equal((true, true, false), (body.IsOnPlatform, body.SurfaceMarker!.IsBodyTuched, floor.IsBodyTuched));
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
        game.RunUntil(() => ball.Velocity.X < 0 && ball.Position.X < 4.3f, withinSeconds: 1);

        ball.Velocity = Vector3.Right;
        game.RunUntil(
            () =>
            {
                volume.EraseSelected(ball, null);
                return ball.Position.X > 5;
            },
            withinSeconds: 1
        );
    }

    [Fact]
    public void Ghost_mode_flies_through_a_wall_and_gives_the_body_back()
    {
        using var game = new CatGame(scene => CatGame.Block(scene, Vector3.Forward, new(2, 2, 0.2f)));
        var player = game.Player;
        game.Spawn(
            new GhostModeController
            {
                locomotion = player.Locomotion,
                leftThumbstickInput = InputAction.Stick("Fly", Key.I, Key.K, Key.J, Key.L),
                rightThumbstickInput = InputAction.Stick("Steer", Key.T, Key.V, Key.C, Key.B),
                ghostModeButtonInput = new("Ghost", Key.G),
                boostButtonInput = new("Boost", Key.LeftShift),
            }
        );

        player.Wait(0.1f).Press(Key.G).Hold(Key.I, 0.2f).Hold(Key.T, 0.1f).Press(Key.G).Land();
        Assert.Equal(3, player.Position.Z, 0.1f);

        Assert.Equal(1.2f, player.Hold(Key.S, 2).Position.Z, 0.03f);
    }

    [Fact]
    public void The_view_fade_clears_and_the_paws_drawing_order_changes_without_touching_shared_materials()
    {
        using var game = new FixtureGame();
        var shared = new Material(BuiltInShaders.Toon, Colour.Red);
        var (veil, paw) = (
            game.Spawn(new MeshRenderer { SharedMaterial = shared }),
            game.Spawn(new MeshRenderer { SharedMaterial = shared })
        );
        veil.SceneObject.Add(new ScreenFader { renderer = veil });
        var visuals = paw.SceneObject.Add<HandVisualController>();

        game.RunSeconds(0.9f);
        visuals.RenderHandsOverEverything();
        Assert.Equal(
            (Colour.Black, shared.RenderQueue + 1002),
            (veil.SharedMaterial.Colour, paw.SharedMaterial.RenderQueue)
        );
        game.RunSeconds(1);
        visuals.RenderHandsAsDefault();

        Assert.Equal((Colour.Clear, shared.RenderQueue), (veil.SharedMaterial.Colour, paw.SharedMaterial.RenderQueue));
        Assert.Equal(Colour.Red, shared.Colour);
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
