/*
 * Checks how the cat's rig decides between scrambling, climbing, treadmill running and plain
 * touching, and how hands and body react to contact. Some tests place real blocks and let the
 * simulation find the contact; others pass hand-made samples from the Sample helper straight to a
 * locomotion state. Timings come from RunUntil, which steps the game and returns the time that
 * passed until its condition held. Tolerances of 0.04 seconds leave room for the frame step.
 */
using Housecat.Engine.Maths;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Startup;
using Housecat.Game.Cat.BodyRig.Hands;
using Housecat.Game.Cat.BodyRig.States;
using Housecat.Game.Cat.Movement;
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

        // The ledge is placed relative to the hand's actual position, so the contact does not
        // depend on where the rig happens to hold its paws.
        var ledge = CatGame.Block(
            game.Scene,
            hand.Transform.Position + new Vector3(0, -0.04f, 0.02f),
            new(0.08f, 0.02f, 0.1f)
        );
        game.RunFrames(10);
        Assert.True(scramble.IsActiveForHand(VRController.Right));
        Assert.False(scramble.IsActiveForHand(VRController.Left));
        Assert.False(locomotion.Rig.HeightChanger.IsHightByHead);

        // Gripping rules out the scramble but not the contact: the hand still touches, and the hit
        // count stays at 1 because a lasting contact is not reported again. Height control goes
        // back to the head.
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

        // Five samples for the same hand overfill the table. The call must still report an active
        // state and not fail on the surplus.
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
        // The wall's normal points back, so it can be climbed only by a body that looks forward.
        // The same sample is refused before the body direction is set and accepted after it.
        Assert.False(climb.UpdateLocomotionState(onWall));

        game.Player.Locomotion.BodyForwardDirection = Vector3.Forward;
        Assert.True(climb.UpdateLocomotionState(onWall));

        Assert.Equal(Vector3.Forward, climb.LastClimbDirection);
        // No further samples arrive, so the memory of the climb has to run out by itself after 0.4
        // seconds.
        Assert.Equal(0.4f, game.RunUntil(() => !climb.ClimbingWasActive, withinSeconds: 1), 0.04f);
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

        // The time limit is the real check here: the state has 0.05 seconds to end, although it
        // had been running for two.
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
                // The condition has a side effect on purpose: it repeats the reset request each
                // time it is polled, which is how a hand reports that it is still stuck. Input
                // going deaf marks the moment of the reset.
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
        // The floor's marker is kept now because body.SurfaceMarker refers to the platform after
        // the landing, and the test must see the floor's mark cleared.
        var floor = body.SurfaceMarker!;
        Assert.True(body.IsOnGround);
        Assert.True(floor.IsBodyTuched);
        body._airBrakeMask = GameLayers.Scenery;

        // The body is lifted above the middle of the platform and falls. Drag must reach exactly
        // 15 on the way down and be back at 0 a second later, once the body has landed.
        rigidbody.Position = new(3, 1, 0);
        game.RunUntil(() => rigidbody.LinearDrag == 15, withinSeconds: 1);
        game.RunSeconds(1);

        Assert.Equal((0, false), (rigidbody.LinearDrag, body.IsAirBrakeEnabled));
        Assert.Equal((true, true, false), (body.IsOnPlatform, body.SurfaceMarker!.IsBodyTuched, floor.IsBodyTuched));
    }

    /// <summary>
    /// Makes a contact sample in which only side and normal vary. The touched object is the scene's
    /// floor, so a thing of that name has to exist.
    /// </summary>
    private static MoveData Sample(CatGame game, VRController side, Vector3 normal) =>
        new()
        {
            handPosition = Vector3.Up,
            normal = normal,
            realHandTransform = new() { handSide = side },
            collidedObject = game.Scene.FindNamed("Floor")!.Transform,
        };
}
