/*
 * Checks what a headset user's paws do: point, stroke for a jump, scramble, grip, recover when
 * stuck, and aim a jump. Tests of the walking hands use a TrackedGame and act on the visible paws,
 * then run a few frames so that the hands can react. The pointer and stroke tests build a loose
 * paw beside the cat instead, and the aiming test needs just a bare runtime. Several tests measure
 * a delay by the time RunUntil returns.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Tests.Cat.Paws;
using Housecat.Game.Unused.Headset;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;

namespace Housecat.Game.Tests.Unused;

public sealed class TrackedPawTests
{
    [Fact]
    public void A_pointer_works_until_the_cat_has_left_the_last_pointer_area()
    {
        using var game = new PawGame(scene =>
        {
            // The pointer stands at x = 5 and looks along z, so it meets this block's near face at
            // z = 3 - 1 = 2, where the dot is expected.
            CatGame.Block(scene, new(5, -1, 3), new(2));
            // Scaled to 2, the areas cover z from 2 to 4 and from 3 to 5. The cat first stands at
            // 3.5, inside both, then at 4.6, inside the second alone.
            foreach (var z in new[] { 3f, 4f })
            {
                var area = new SceneObject("Pointer area");
                area.Transform.LocalScale = new(2);
                area.Add(
                    new DistanceCheckArea { AreaFormType = AreaFormType.Box, AreaZoneType = AreaZoneType.PawRayCast }
                );
                scene.Spawn(area, new(0, 0, z), Quaternion.Identity);
            }
        });
        var (paw, dot) = (new SceneObject("Pointer"), new SceneObject("Dot"));
        paw.Add<LineRenderer>();
        var pointer = paw.Add(
            new PawRayCast
            {
                _pawStatePoser = game.Paw.PawStatePoser,
                _oppositeRayCast = new(),
                _layerMask = GameLayers.Scenery,
                _pickPoint = dot.Transform,
                _startLinePoint = paw.Transform,
                _endLinePoint = new SceneObject("End", dot).Transform,
            }
        );
        game.Scene.Spawn(paw, new(5, 0.5f, 0), Quaternion.Identity);

        game.Player.StandAt(new(0, 0, 3.5f)).Wait(2).StandAt(new(0, 0, 4.6f)).Wait(0.5f);
        Assert.True(pointer.IsPickPointActive);
        Assert.Equal(2f, dot.Transform.Position.Z, 0.01f);

        // The origin lies outside both areas, so the ray and its dot must now go out together.
        game.Player.StandAt(Vector3.Zero).Wait(0.5f);
        Assert.False(pointer.IsRayCastActive);
        Assert.False(pointer.IsPickPointActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_downward_stroke_asks_for_a_jump_only_after_a_rest(bool hasRested)
    {
        // A plain cat has no PlayerBody, which the detector needs, so the probes are added while
        // the scene is built.
        using var game = new CatGame(scene =>
            TrackedBodyTests.AddProbes(scene.Require<Locomotion>(includeInactive: true))
        );
        AddVolume(new JumpTrigger(), 1);
        // The rest volume surrounds the paw's starting height of 1.3. Leaving it out makes the
        // same stroke count for nothing.
        if (hasRested)
            AddVolume(new IdleTrigger(), 1.3f);
        var paw = new SceneObject("Paw");
        paw.Add<Speedometer>();
        var detector = paw.Add(
            new HandControllerEventDetector
            {
                _sphereCastPoint = paw.Transform,
                _playerBody = game.Scene.Require<PlayerBody>(),
                _eventCollidersDetectMask = LayerMask.All,
            }
        );
        game.Scene.Spawn(paw, new(3, 1.3f, 0), Quaternion.Identity);

        // Six steps of 0.06 carry the paw from 1.3 to 0.94, through the jump volume centred at 1.
        // Running a frame after each step gives the speedometer a real downward speed to measure.
        for (var frame = 0; frame < 6; frame++)
        {
            paw.Transform.Position += Vector3.Down * 0.06f;
            game.RunFrames();
        }

        Assert.Equal(hasRested, detector.IsForwardJumpConditions);
        // The request is short-lived and has to lapse within 0.2 s, without any further movement.
        game.RunSeconds(0.2f);
        Assert.False(detector.IsForwardJumpConditions);

        void AddVolume(Component kind, float height)
        {
            var volume = game.Scene.Spawn(new SceneObject("Volume"), new(3, height, 0), Quaternion.Identity);
            volume.Add(new SphereCollider { Radius = 0.06f, IsTrigger = true });
            volume.Add(kind);
        }
    }

    [Fact]
    public void A_paw_on_a_ledge_scrambles_and_one_that_grips_only_touches()
    {
        using var game = new TrackedGame();
        var (hand, scramble, hits) = (game.Rig.RightHand, game.Body.GetState<ScrambleState>()!, 0);
        hand.OnHandHit += _ => hits++;

        // The ledge is placed to overlap the lower part of the hand's sphere, so contact begins
        // without moving the paw.
        var ledge = CatGame.Block(
            game.Scene,
            hand.Transform.Position + new Vector3(0, -0.04f, 0.02f),
            new(0.08f, 0.02f, 0.1f)
        );
        game.RunFrames(10);
        Assert.True(scramble.IsActiveForHand(VRController.Right));
        Assert.False(scramble.IsActiveForHand(VRController.Left));
        Assert.False(game.Rig.HeightChanger.IsHightByHead);

        game.Player.Locomotion.Rig.RightPawPoser.StartGripAction();
        game.RunFrames(3);
        // The hit count stays at 1 from the first contact. Gripping keeps the touch but bars the
        // scramble, and the head sets the height again.
        Assert.Equal((1, true, false), (hits, hand.IsTouch, scramble.IsCanEnterOrActive));
        Assert.True(game.Rig.HeightChanger.IsHightByHead);

        ledge.Transform.Position += Vector3.Right;
        game.RunFrames(3);
        Assert.False(hand.IsTouch);
    }

    [Fact]
    public void A_grip_takes_its_paw_out_of_walking_and_locked_controls_or_death_take_both()
    {
        using var game = new TrackedGame();
        var selector = game.Scene.Require<WalkInteractSelector>();
        var (left, right) = (game.Rig.LeftHand, game.Rig.RightHand);

        game.Player.Locomotion.Rig.RightPawPoser.StartGripAction();
        game.RunFrames(2);
        Assert.Equal((false, true), (left.IsDisabled, right.IsDisabled));

        // Locking the controls also takes out the left paw, which grips nothing.
        selector.DisableControl(0);
        game.RunFrames(2);
        Assert.Equal((true, true), (left.IsDisabled, right.IsDisabled));

        selector.EnableControl(0);
        game.RunFrames(2);
        // The left hand alone is checked here, because the right paw has not let go of its grip.
        Assert.False(left.IsDisabled);
        game.Service<CatDeathAnimator>().AnimateDeath();
        game.RunFrames(2);
        Assert.True(left.IsDisabled);
    }

    [Fact]
    public void A_hand_that_stays_stuck_is_put_back_after_half_a_second_and_is_deaf_for_a_moment()
    {
        using var game = new TrackedGame();
        var helper = game.Rig.LeftHand.AntiStuckHelper;

        // The condition itself reports the hand as stuck each time it is checked, since a single
        // report would not make up half a second of being stuck.
        var stuckFor = game.RunUntil(
            () =>
            {
                helper.TryToResetSoft(Vector3.Up, Vector3.Back);
                return !helper.CanReadInput;
            },
            withinSeconds: 1
        );

        Assert.Equal(0.5f, stuckFor, 0.04f);
        // The height of 1 is that of Vector3.Up, the position passed in as the place to return to.
        Assert.Equal(1, helper.Transform.Position.Y, 0.01f);
        Assert.Equal(0.15f, game.RunUntil(() => helper.CanReadInput, withinSeconds: 1), 0.04f);
    }

    [Fact]
    public void A_paw_recovery_lets_go_and_ends_with_the_paw_as_it_was()
    {
        using var game = new TrackedGame(scene =>
        {
            // The shelf stands on the ground and is as tall as ShelfHeight, so its top meets the
            // cube placed at OnShelf.
            CatGame.Block(scene, PawGame.OnShelf with { Y = 0 }, new(0.6f, PawGame.ShelfHeight, 0.16f));
            scene.Spawn(PawGame.Cube(), PawGame.OnShelf, Quaternion.Identity);
        });
        var (cube, paw) = (
            game.Scene.FindNamed("Cube")!.Require<SurfaceMarker>(),
            game.Player.Locomotion.Rig.RightSurfaceDetector
        );
        game.Player.LookAt(cube).Wait(0.2f);
        game.Input.Press(MouseButton.Right);
        game.RunSeconds(0.6f);
        Assert.True(cube.IsGrabbed);
        // The controller is remembered so that the end of the test can demand the very same
        // object, not an equal one.
        var (recovery, controller) = (paw.Require<PawAntiStuck>(), paw.Pid.HandController);

        recovery.ForceResetHands();
        // The button goes up before any frame runs, so a held grab cannot interfere with the
        // recovery.
        game.Input.Release(MouseButton.Right);
        game.RunFrames(4);
        Assert.False(cube.IsGrabbed);
        Assert.False(paw.IsEnabled);
        // The end of the routine is not yet the end of the movement: one more second lets the paw
        // close the last distance to its hand.
        game.RunUntil(() => !recovery.IsAntiStuckRoutineWorked, withinSeconds: 3);
        game.RunSeconds(1);

        Assert.True(paw.IsEnabled);
        Assert.Same(controller, paw.Pid.HandController);
        Assert.InRange(paw.Pid.DistanceToHand, 0, 0.01f);
    }

    /// <summary>
    /// The pitch is kept between 280 and 315 degrees, that is, 80 to 45 degrees above level. Thus
    /// 300 passes unchanged, 340 and 40 are too flat and become 315, and 275 is too steep and
    /// becomes 280. The yaw of 30 is kept.
    /// </summary>
    [Theory]
    [InlineData(300, 300)]
    [InlineData(340, 315)]
    [InlineData(40, 315)]
    [InlineData(275, 280)]
    public void A_jump_is_aimed_steeply_up_wherever_the_camera_looks(float cameraPitch, float aim)
    {
        using var test = new TestRuntime();
        var camera = new SceneObject("Camera").Transform;
        camera.EulerAngles = new(cameraPitch, 30, 0);
        var follower = test.Spawn(new JumpDirectionFollower { _camera = camera });

        test.RunFrames();

        Near.Equal(Quaternion.Euler(aim, 30, 0), follower.Transform.Rotation);
    }
}
