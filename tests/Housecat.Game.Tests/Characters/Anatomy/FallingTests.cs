/*
 * Knocks the granny's ragdoll over by landings, thrown things, blows and shots, then checks where
 * she ends up, when she gets up and how the cat may carry her. Each test builds its own BodyGame,
 * disposed at the end, and drives it through the player's actions or through ForceFall when only
 * the aftermath matters. Simulated time must be advanced between cause and check, because falling,
 * settling and rising take many frames. In the default layout she stands at z = 3 facing the cat,
 * which comes from lower z. AssertLiesClearOf holds the resting conditions for the furniture
 * tests.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Props;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Events;
using Housecat.Game.Props.NailGuns;
using Housecat.Game.Props.Slingshots;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Characters.Anatomy;

public sealed class FallingTests
{
    /// <summary>
    /// Follows one fall from start to finish, so the order matters: each stage begins from the
    /// state that the last one left.
    /// </summary>
    [Fact]
    public void The_cat_lands_on_her_and_she_lies_until_it_is_far_off_and_looks_away()
    {
        // The block spans z 1.1 to 2.3 with its top at 0.75, so a cat that starts at z 1.3 has
        // room for a run-up.
        using var game = new BodyGame(scene => CatGame.Block(scene, new(0, 0, 1.7f), new(0.8f, 0.75f, 1.2f)));
        var (granny, ragdoll) = (game.Granny, game.Granny.Ragdoll);

        game.Player.StandAt(new(0, 0.75f, 1.3f))
            .Face(granny.Head.Position)
            .Holding(
                Key.W,
                () =>
                {
                    // The jump is pressed past z = 2, about 0.3 short of the edge, while W is
                    // still held, so the running speed carries the cat over to her.
                    game.RunUntil(() => game.Player.Position.Z > 2, withinSeconds: 1);
                    game.Player.Press(Key.Space);
                    game.RunUntil(() => ragdoll.IsFallen, withinSeconds: 2);
                }
            );
        game.RunSeconds(4);
        Assert.InRange(granny.Head.Position.Y, 0, 0.45f);
        Assert.InRange(Vector2.Distance(ragdoll.Rig.Pelvis.Position.XZ, new(0, 3)), 0, 1.5f);
        Assert.InRange(granny.Face.BlendshapeAnimator.GetBlendShape(FaceShapes.Blink), 0.95f, 1);
        Assert.False(granny.Mover.CanMove);

        // From (3, 0, -1) the cat is about 5 m from where she stood, yet she must stay down
        // because it is looking at her. Only the turn that follows may release her.
        game.Player.StandAt(new(3, 0, -1)).LookAt(granny.Head.Position).Wait(4);
        Assert.True(ragdoll.IsFallen);

        // Taken before she rises, so that the later check proves she gets up where she lay and
        // does not jump back to where she was struck.
        var lay = ragdoll.Rig.Pelvis.Position;
        game.Player.Turn(180).Wait(2);
        Assert.False(ragdoll.IsFallen);
        Assert.InRange(granny.Head.Position.Y, 1, 1.3f);
        Assert.InRange(Vector2.Distance(granny.Mover.RootPosition.XZ, lay.XZ), 0, 0.5f);

        granny.Mover.CanMove = true;
        game.Walk(new(-2, 0, 5));
    }

    /// <summary>
    /// The second case shifts the cat 0.08 along +Z, which is behind her as she faces the cat.
    /// There is no Assert: the test depends on RunUntil to fail when the second runs out.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.08f)]
    public void A_cat_that_comes_down_on_her_head_or_her_bun_knocks_her_over(float behind)
    {
        using var game = new BodyGame();
        game.Player.Ready();
        var head = game.Granny.Head.Position;
        game.Player.Movement.Rigidbody.Position = head + new Vector3(0, 0.9f, behind);
        game.RunUntil(() => game.Granny.Ragdoll.IsFallen, withinSeconds: 1);
    }

    [Fact]
    public void Her_broom_goes_down_with_her_hand()
    {
        using var game = new BodyGame();
        var (granny, broom) = (game.Granny, game.Granny.Figure.FindNamed("Broom")!);
        granny.Modules.Get<BroomWeapon>()!.Show();
        game.RunSeconds(1);
        var hand = granny.Bone(HumanBone.RightHand);
        // Storing the broom's place in the hand's own space makes it comparable after the fall,
        // however far the hand has moved or turned.
        var grip = hand.InverseTransformPoint(broom.Transform.Position);

        granny.Ragdoll.ForceFall(default, default);
        game.RunSeconds(1);

        Assert.Equal(0f, Vector3.Distance(grip, hand.InverseTransformPoint(broom.Transform.Position)), 0.01f);
        // The grip check would also hold if she had stayed on her feet, so the height shows that
        // hand and broom really went down.
        Assert.True(broom.Transform.Position.Y < 0.8f);
    }

    [Fact]
    public void Running_into_her_does_nothing()
    {
        using var game = new BodyGame(distance: 1);
        game.Player.Hold(Key.W, 1.5f);
        Assert.False(game.Granny.Ragdoll.IsFallen);
    }

    /// <summary>
    /// The last column has three outcomes: true when the hit is reported as a fall, false when it
    /// is reported without one, and null when no report comes at all. A plate at speed 8 fells her
    /// at mass 0.5 but not at 0.1, and cutlery at speed 2 is not even reported.
    /// </summary>
    [Theory]
    [InlineData(InteractionObject.Plate, 0.5f, 8, true)]
    [InlineData(InteractionObject.Plate, 0.1f, 8, false)]
    [InlineData(InteractionObject.None, 2, 8, false)]
    [InlineData(InteractionObject.Cutlery, 0.05f, 4, true)]
    [InlineData(InteractionObject.Cutlery, 0.05f, 2, null)]
    public void A_thrown_thing_fells_her_by_its_kind_weight_and_speed(
        InteractionObject kind,
        float mass,
        float speed,
        bool? fells
    )
    {
        using var game = new BodyGame();
        bool? reported = null;
        game.Granny.Ragdoll.OnBodyWasHitted += fell => reported = fell;
        var missile = Fixtures.Toy(mass: mass);
        missile.Marker.InteractionObject = kind;

        game.Hurl(missile, game.Granny.Bone(HumanBone.Chest).Position, speed);

        // The ragdoll's state is compared along with the report. Since null == true is false, the
        // unreported case also demands that she still stands.
        Assert.Equal((fells, fells == true), (reported, game.Granny.Ragdoll.IsFallen));
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.5f)]
    [InlineData(0.7f)]
    public void A_pot_thrown_in_her_face_fells_her_however_near_she_stands(float distance)
    {
        const float Table = 0.75f;
        // The z of the block's front edge. For a distance of 0.3 it is 2.7, so the block spans z
        // 1.7 to 2.7, with the pot at 2.3 and the cat at 2.6.
        var before = 3 - distance;
        using var game = new BodyGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, before - 0.5f), new(1, Table, 1));
            scene.Spawn(GardenFurniture.ClayPot(), new(0.2f, Table, before - 0.4f), Quaternion.Identity);
        });
        game.Player.StandAt(new(0, Table, before - 0.1f)).Wait(3);

        game.Player.Interact(game.Scene.FindNamed("Clay pot")!).LookAt(game.Granny.Head.Position).Throw().Wait(0.5f);

        Assert.True(game.Granny.Ragdoll.IsFallen);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(1.1f)]
    public void A_vase_thrown_down_at_her_head_from_the_edge_of_a_bookcase_fells_her(float distance)
    {
        const float Top = 1.8f;
        var before = 3 - distance;
        using var game = new BodyGame(scene =>
        {
            CatGame.Block(scene, new(0, 0, before - 0.5f), new(1, Top, 1));
            scene.Spawn(Crockery.Vase(), new(0.2f, Top, before - 0.4f), Quaternion.Identity);
        });
        // Only 0.03 from the edge, so that the steep throw down at her head does not have to pass
        // over much of the bookcase top.
        game.Player.StandAt(new(0, Top, before - 0.03f)).Wait(3);

        game.Player.Interact(game.Scene.FindNamed("Vase")!).LookAt(game.Granny.Head.Position).Throw().Wait(0.5f);

        Assert.True(game.Granny.Ragdoll.IsFallen);
    }

    [Fact]
    public void Whoever_is_carried_is_drawn_over_the_furniture_that_she_passes_through()
    {
        using var game = new BodyGame(distance: 1.5f);
        game.Granny.Ragdoll.ForceFall(default, default);
        // Collected once and checked twice: the whole set must be on the overlay layer while she
        // is carried, and none of it after the drop.
        var looks = game.Granny.Figure.GetAllInChildren<SkinnedMeshRenderer>();

        game.Player.Wait(2.5f).StandBy(game.Granny.Bone(HumanBone.Hips).SceneObject).Interact().Wait(0.5f);
        Assert.All(looks, look => Assert.Equal(GameLayers.Overlay, look.SceneObject.Layer));

        game.Player.Drop();
        Assert.DoesNotContain(looks, look => look.SceneObject.Layer == GameLayers.Overlay);
    }

    /// <summary>
    /// The clock starts at the first fall. The second comes at 2 s, she must still be down at 7 s,
    /// and she must rise before 8 s. A wait left over from the first fall would have ended by then
    /// and raised the count early.
    /// </summary>
    [Fact]
    public void A_second_fall_restarts_the_one_wait_and_she_is_safe_for_a_moment_after_it()
    {
        using var game = new BodyGame(distance: 5);
        var (ragdoll, standUps) = (game.Granny.Ragdoll, 0);
        var head = ragdoll.RagdollMixer.FindBone(HumanBone.Head)!.Body;
        var mass = head.Mass;
        ragdoll.OnStandUp += () => standUps++;
        // The cat looks away from the outset, since she does not get up while it watches her.
        game.Player.Turn(180);

        ragdoll.ForceFall(default, default);
        game.RunSeconds(2);
        Assert.True(head.Mass < mass);
        ragdoll.ForceFall(default, default);
        game.RunSeconds(5);
        Assert.Equal(0, standUps);
        game.RunUntil(() => standUps == 1, withinSeconds: 1);

        // The knife flies 0.6 s after she has risen, inside the spell in which a hit must not fell
        // her.
        game.RunSeconds(0.6f);
        var knife = Fixtures.Toy();
        knife.Marker.InteractionObject = InteractionObject.ChiefKnife;
        game.Hurl(knife, game.Granny.Bone(HumanBone.Chest).Position, 8);
        Assert.False(ragdoll.IsFallen);
        game.RunSeconds(6);
        // Six more seconds would expose a leftover wait as a second stand-up. The head must also
        // have its first mass back, which fails if the second fall had stored the already
        // lightened mass as the one to restore.
        Assert.Equal((1, mass), (standUps, head.Mass));
    }

    /// <summary>
    /// The frame rate and the longest time step are changed together, so at 30 frames a second the
    /// game really advances 1/30 s a frame and dragging is tested with the coarser step.
    /// </summary>
    [Theory]
    [InlineData(60)]
    [InlineData(30)]
    public void The_cat_can_drag_her_only_while_she_is_down(int frameRate)
    {
        using var game = new BodyGame(distance: 0.7f);
        (game.Runtime.Time.TargetFrameRate, game.Runtime.Time.MaximumDeltaTime) = (frameRate, 1f / frameRate);
        var ragdoll = game.Granny.Ragdoll;
        var shin = ragdoll.RagdollMixer.FindBone(HumanBone.LeftLowerLeg)!;
        game.Player.Interact(shin.Body.WorldCentreOfMass);
        Assert.Null(game.Held);

        ragdoll.ForceFall(default, default);
        // Pushes her along +Z, away from the cat, so that her legs are left on its side.
        ragdoll.AddForce(Vector3.Forward * 4, game.Granny.Head.Position, ForceMode.VelocityChange, 1);
        game.Player.Wait(3).StandAt(shin.Body.WorldCentreOfMass.WithY(0) + Vector3.Back * 0.6f);
        game.Player.Interact(shin.Body.WorldCentreOfMass);
        Assert.NotNull(game.Held);

        var lay = ragdoll.Rig.Pelvis.Position;
        game.Player.Hold(Key.S, 1);
        Assert.InRange(Vector3.Distance(shin.Animated.Position, game.Held!.Transform.Position), 0, 0.5f);
        // Holding S backs the cat towards lower z, so the difference is positive when her whole
        // body has come along and not just the shin.
        Assert.InRange(lay.Z - ragdoll.Rig.Pelvis.Position.Z, 1, 3);
        game.Player.Drop().Wait(2);
        Assert.All(ragdoll.RagdollMixer.Bones, bone => Assert.False(bone.Body.IsKinematic));
        // The dropped shin must lie within 0.6 of the pelvis, which rules out a leg left stretched
        // by the drag.
        Assert.InRange(Vector3.Distance(shin.Transform.Position, ragdoll.Rig.Pelvis.Position), 0, 0.6f);
    }

    [Fact]
    public void The_cat_sees_over_whom_it_carries_even_after_a_quick_turn()
    {
        using var game = new BodyGame(distance: 0.7f);
        game.Granny.Ragdoll.ForceFall(default, default);
        game.Player.Wait(3).Interact(game.Granny.Bone(HumanBone.Spine));
        Assert.NotNull(game.Held);

        // Only 0.05 s follows the turn of 150 degrees, so a body that lagged behind the cat would
        // be caught in its view.
        game.Player.Hold(Key.W, 0.5f).Turn(150).Wait(0.05f);

        // Measured in the space of the eyes, where a Y of -0.15 or less puts a bone at least that
        // far below eye level, whichever way the cat looks.
        Assert.All(
            game.Granny.Ragdoll.RagdollMixer.Bones,
            bone => Assert.InRange(game.Player.Eyes.InverseTransformPoint(bone.Animated.Position).Y, -1, -0.15f)
        );

        game.Player.Drop().Wait(2);
        var away = (game.Granny.Ragdoll.Rig.Pelvis.Position - game.Player.Position).WithY(0);
        Assert.InRange(away.Length(), 0.7f, 1.5f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    public void Put_down_in_a_nook_she_soon_lies_still_and_clear_of_it(float yaw)
    {
        // Starts empty because the lambda that fills it runs inside the constructor, and C# does
        // not count an assignment made there as certain.
        SceneObject[] nook = [];
        // The side blocks leave a gap 0.8 wide, from x -0.4 to 0.4, and the back one closes it at
        // z -3.5. It is open towards +Z, so a yaw of 0 has the cat face the back wall and 180 the
        // opening.
        using var game = new BodyGame(
            scene =>
                nook = [
                    CatGame.Block(scene, new(-0.65f, 0, -3), new(0.5f, 1, 1.2f)),
                    CatGame.Block(scene, new(0.65f, 0, -3), new(0.5f, 1, 1.2f)),
                    CatGame.Block(scene, new(0, 0, -3.6f), new(2, 1, 0.2f)),
                ],
            distance: 0.7f
        );
        var ragdoll = game.Granny.Ragdoll;
        ragdoll.ForceFall(default, default);
        game.Player.Wait(3).Interact(game.Granny.Bone(HumanBone.Spine));
        game.Player.StandAt(new(0, 0, -3)).Face(new Vector3(0, 0, -9)).Turn(yaw).Wait(0.5f);
        var cat = game.Player.Position;

        game.Player.Drop().Wait(1.4f);

        // Making room for her must not shove the cat aside.
        Assert.InRange(Vector3.Distance(game.Player.Position, cat), 0, 0.05f);
        AssertLiesClearOf(nook, ragdoll);
    }

    [Fact]
    public void Put_down_in_the_open_she_lies_at_ease_with_an_arm_flung_out()
    {
        using var game = new BodyGame(distance: 0.7f);
        game.Granny.Ragdoll.ForceFall(default, default);
        game.Player.Wait(3).Interact(game.Granny.Bone(HumanBone.Spine));
        game.Player.StandAt(new(0, 0, -3)).Face(new Vector3(0, 0, -9)).Wait(0.5f).Drop().Wait(1.4f);

        var (hips, arm) = (game.Granny.Bone(HumanBone.Hips), game.Granny.Bone(HumanBone.RightUpperArm));
        // A dot product of at most 0.8 means the upper arm points at least 37 degrees away from
        // the line of the hips.
        Assert.InRange(Vector3.Dot(hips.Up, arm.Up), -1, 0.8f);
    }

    /// <summary>
    /// The duct is 0.5 wide and 0.6 high and runs from z -2 to -7. The cat fits in, but the body it
    /// drags does not.
    /// </summary>
    [Fact]
    public void She_slips_out_of_the_paw_where_a_duct_is_too_narrow_for_her()
    {
        const float Mouth = -2;
        using var game = new BodyGame(
            scene =>
            {
                CatGame.Block(scene, new(-0.75f, 0, Mouth - 2.5f), new(1, 0.6f, 5));
                CatGame.Block(scene, new(0.75f, 0, Mouth - 2.5f), new(1, 0.6f, 5));
                CatGame.Block(scene, new(0, 0.6f, Mouth - 2.5f), new(2.5f, 0.2f, 5));
            },
            distance: 0.7f
        );
        game.Granny.Ragdoll.ForceFall(default, default);
        game.Player.Wait(3).Interact(game.Granny.Bone(HumanBone.Spine));
        // Without this check a failed grab would end the walk below at once, since its condition
        // is that nothing is held.
        Assert.NotNull(game.Held);

        game.Player.StandAt(default).Face(new Vector3(0, 0, -9)).HoldUntil(Key.W, () => game.Held is null);
        game.Player.Wait(1.5f);

        // The cat must have got inside, while the centre of each of her bones stays on the near
        // side of the mouth.
        Assert.InRange(game.Player.Position.Z, Mouth - 3, Mouth);
        Assert.All(
            game.Granny.Ragdoll.RagdollMixer.Bones,
            bone => Assert.InRange(bone.Body.WorldCentreOfMass.Z, Mouth, Mouth + 3)
        );
    }

    [Fact]
    public void A_swipe_with_the_bat_fells_her()
    {
        using var game = new BodyGame(scene => scene.Put(Bats.Bat(), 0, 0, 0.5f));
        game.Player.Interact(game.Thing("Bat").SceneObject).Hit();
        // The first swing is made with her still well out of reach, which shows that swinging
        // alone does nothing to her.
        Assert.False(game.Granny.Ragdoll.IsFallen);

        game.Player.StandAt(new(0.1f, 0, 2.65f)).Hit().Wait(3);

        Assert.True(game.Granny.Ragdoll.IsFallen);
        Assert.InRange(game.Granny.Head.Position.Y, 0, 0.45f);
    }

    [Theory]
    [InlineData(0.44f, 0.45f, -0.55f)]
    [InlineData(2, 1.5f, 0.6f)]
    public void Two_seconds_after_a_blow_she_lies_on_the_floor_clear_of_a_chair_or_a_cupboard(
        float width,
        float height,
        float ahead
    )
    {
        using var game = new BodyGame();
        var (ragdoll, feet) = (game.Granny.Ragdoll, game.Granny.MovingBody.Position);
        var thing = CatGame.Block(game.Scene, feet + new Vector3(0, 0, ahead), new(width, height, 0.44f));

        ragdoll.ForceFall(default, default);
        // The sign of the offset aims the push at the furniture: -0.55 gives a push of 2.5 towards
        // -Z, where the chair stands, and 0.6 one towards +Z and the cupboard.
        var push = Vector3.Forward * (2.5f * MathF.Sign(ahead));
        ragdoll.AddForce(push, game.Granny.Head.Position, ForceMode.VelocityChange, 1);
        game.RunSeconds(2);

        AssertLiesClearOf([thing], ragdoll);
    }

    [Fact]
    public void She_falls_when_the_cat_takes_what_props_her_up()
    {
        using var game = new BodyGame();
        var ragdoll = game.Granny.Ragdoll;
        // The toy is tied to one of her own force sensors, so grabbing it has to reach her ragdoll
        // although nothing touches her.
        var stick = game.Scene.Put(
            Fixtures
                .Toy()
                .With(new ActorImpulseOnGrab { _actorRagdoll = ragdoll, forceBodySensor = ragdoll.sensors[0] }),
            0,
            0,
            0.5f
        );
        game.Player.Wait(0.2f).Interact(stick.SceneObject);
        Assert.True(ragdoll.IsFallen);
    }

    [Fact]
    public void A_nail_fells_her()
    {
        using var game = new BodyGame(scene => scene.Put(NailGuns.NailGun(), 0, 0, 0.45f), distance: 1.3f);
        game.Player.Interact(game.Scene.Find<NailGun>()!)
            .LookAt(game.Granny.Bone(HumanBone.Spine).Position)
            .Wait(0.3f)
            .Squeeze(0.5f)
            .Wait(0.5f);
        Assert.True(game.Granny.Ragdoll.IsFallen);
    }

    /// <summary>
    /// The stone is taken from the slingshot's pool and launched by hand, 1 m in front of her at
    /// speed 10, so aiming plays no part. It is set up before it is activated, so that it starts
    /// with its position, velocity and layer mask in place.
    /// </summary>
    [Fact]
    public void A_slingshot_fells_her_and_the_hub_hears_of_it()
    {
        using var game = new BodyGame(
            scene => scene.Put(SlingshotRange.Slingshot(), 2, 0, 0),
            change: body => body.Modules.Add<SlingshotRagdoll>(),
            type: SceneType.OutsideScene
        );
        var hits = 0;
        game.Service<EnvironmentEventCollector>().OnSlingshotRagdollHit += (_, _, _, _) => hits++;

        var stone = game.Scene.Find<Slingshot>()!.ProjectilesPool[0];
        stone.Setup(new(0, 0.95f, 2), Vector3.Forward * 10, LayerMask.Of(GameLayers.Character));
        stone.SceneObject.SetActive(true);
        game.RunSeconds(0.5f);

        // Exactly one report is wanted, so a stone that struck several of her bones and counted
        // each would fail.
        Assert.Equal(1, hits);
        Assert.InRange(game.Granny.Ragdoll.Rig.Pelvis.Position.Z, 4, 10);
    }

    /// <summary>
    /// Checks each bone for three things: it has nearly stopped, its centre is between 0.02 and 0.4
    /// above the floor, and it is more than 0.03 from each block. A centre inside a block is its
    /// own closest point, at distance 0, and so fails too.
    /// </summary>
    private static void AssertLiesClearOf(SceneObject[] furniture, ActorRagdoll ragdoll) =>
        Assert.All(
            ragdoll.RagdollMixer.Bones,
            bone =>
            {
                var middle = bone.Body.WorldCentreOfMass;
                Assert.InRange(bone.Body.Velocity.Length(), 0, 0.2f);
                Assert.InRange(middle.Y, 0.02f, 0.4f);
                Assert.All(
                    furniture,
                    block =>
                        Assert.True(Vector3.Distance(block.Get<BoxCollider>()!.ClosestPoint(middle), middle) > 0.03f)
                );
            }
        );
}
