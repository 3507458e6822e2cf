/*
 * Checks what the granny's body does on its feet: swinging at a target, looking, facial
 * expressions, clothing, animation events, held props and voice. Each test builds its own
 * BodyGame, sets one part going through the granny's components, advances simulated time and reads
 * back bones, blendshapes, layer weights or events. The swing tests share two helpers, Target for
 * something to aim at and Swing to start the blow. Many waits are chosen against fades and
 * timeouts, so changing a duration can alter what a test proves.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.People.Faces;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Granny;
using Housecat.Game.Characters.People.Clothes;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.Characters.Anatomy;

public sealed class GestureTests
{
    [Theory]
    [InlineData(0.35f, 0.8f, 60)]
    [InlineData(1.1f, 0.75f, 60)]
    [InlineData(0.35f, 0.8f, 30)]
    public void A_swing_brings_the_can_to_its_target_and_lands_once(float height, float distance, int frameRate)
    {
        using var game = new BodyGame();
        game.Runtime.Time.TargetFrameRate = frameRate;
        game.Runtime.Time.MaximumDeltaTime = 1f / frameRate;
        var (granny, hits, gap) = (game.Granny, 0, float.PositiveInfinity);
        var target = Target(game, new(0, height, 3 - distance));
        granny.Can.ShowCan();
        granny.IK.AttackIK.AddHitEvent(() => hits++);
        Assert.True(granny.IK.AttackIK.IsInAttackRange(target.Position));

        Swing(granny, target);
        // The condition doubles as a probe: each time it is evaluated it keeps the smallest
        // distance between can and target so far. It also waits for the swing to end, so a second
        // hit late in the same swing would still be counted.
        game.RunUntil(
            () =>
            {
                gap = MathF.Min(gap, Vector3.Distance(granny.Bone("Striking point").Position, target.Position));
                return hits > 0 && !granny.Animator.AttackAnimator.IsAttacking;
            },
            withinSeconds: 2.2f
        );

        Assert.Equal(1, hits);
        Assert.InRange(gap, 0, 0.2f);
        Assert.True(granny.IK.AttackIK.LastAttackWasSuccessful);
    }

    /// <summary>
    /// Two swings share one hit counter, and neither may land: the first loses its target and the
    /// second is frozen before its blow.
    /// </summary>
    [Fact]
    public void A_dodged_swing_is_broken_off_and_gives_the_next_no_head_start()
    {
        using var game = new BodyGame();
        var (granny, reach, hits) = (game.Granny, game.Granny.IK.AttackIK, 0);
        var target = Target(game, new(0, 0.35f, 2.3f));
        reach.AddHitEvent(() => hits++);

        Swing(granny, target);
        game.RunSeconds(0.58f);
        // Moves the target from 0.7 to 1.7 in front of her while the swing is under way, and two
        // frames are enough for it to be broken off.
        target.Position += Vector3.Back;
        game.RunFrames(2);
        Assert.False(granny.Animator.AttackAnimator.IsAttacking);
        reach.FreeAttackTarget();
        game.RunSeconds(0.3f);
        Assert.Equal((0f, 0f), (reach.canIK.Weight, granny.IK.IK!.RightHand.PositionWeight));

        target.Position += Vector3.Forward;
        Swing(granny, target);
        // If the 0.58 s of the broken swing still counted, this one would be over 1 s along and
        // could have landed already.
        game.RunSeconds(0.5f);
        game.Runtime.Time.TimeScale = 0;
        // With time stopped, frames still run, and they must not carry the blow through.
        game.RunFrames(60);
        Assert.Equal(0, hits);
    }

    /// <summary>
    /// She stands at z = 3 facing lower z, so the first two targets are in front of her and the one
    /// at z = 6 is behind. Looking means that the left eye points within 12 degrees of the target.
    /// </summary>
    [Theory]
    [InlineData(1, 0.3f, 1.5f, true)]
    [InlineData(-1.5f, 1.5f, 2, true)]
    [InlineData(0.5f, 1, 6, false)]
    public void She_looks_at_what_is_not_behind_her(float x, float y, float z, bool sees)
    {
        using var game = new BodyGame();
        var target = Target(game, new(x, y, z));
        game.Granny.IK.LookingIK.SetLookAtTarget(target);
        game.RunSeconds(2);

        var eye = game.Granny.Bone(HumanBone.LeftEye);
        Assert.Equal(sees, Vector3.Angle(eye.Forward, target.Position - eye.Position) < 12);
    }

    [Fact]
    public void An_emotion_shows_until_its_time_is_up_while_the_eyes_go_on_blinking()
    {
        using var game = new BodyGame();
        var face = game.Granny.Face;
        face.ChangeTo(Emotions.Angry, 1, timeout: 8);

        // The blink may take up to 5.5 s to come, and 0.8 s more brings the clock to 6.3 at the
        // latest, so the checks below still fall within the 8 s of anger.
        game.RunUntil(() => face.BlendshapeAnimator.GetBlendShape(FaceShapes.Blink) > 0.6f, withinSeconds: 5.5f);
        game.RunSeconds(0.8f);
        Assert.InRange(face.BlendshapeAnimator.GetBlendShape(FaceShapes.Blink), 0, 0.05f);
        Assert.InRange(face.BlendshapeAnimator.GetBlendShape(FaceShapes.Angry), 0.95f, 1);

        game.RunUntil(() => !face.IsState(Emotions.Angry), withinSeconds: 6);
        // The state ends before its shape is gone, so the fade is given time before an exact 0 is
        // demanded.
        game.RunSeconds(1.5f);
        Assert.Equal(0, face.BlendshapeAnimator.GetBlendShape(FaceShapes.Angry));
    }

    /// <summary>
    /// The sign mirrors the left lid onto the right one, so that a positive value means the outer
    /// end is higher than the end by the nose on both sides.
    /// </summary>
    [Theory]
    [InlineData(HumanBone.RightUpperLid, 1)]
    [InlineData(HumanBone.LeftUpperLid, -1)]
    public void Her_lids_shut_for_a_blink_and_slant_towards_the_nose_in_anger(string bone, int outer)
    {
        using var game = new BodyGame();
        var (face, lid) = (game.Granny.Face, game.Granny.Bone(bone));
        // Blinking is held off because a chance blink would turn the lid while the slant is
        // measured.
        face.BlinkController.IsForceOpen = true;
        face.ChangeTo(Emotions.Angry, 1, timeout: 8);
        game.RunSeconds(1);
        Assert.InRange((lid.LocalRotation * Vector3.Forward).Y, 0.1f, 0.8f);
        Assert.InRange((lid.LocalRotation * Vector3.Right).Y * outer, 0.2f, 0.7f);

        (face.BlinkController.IsForceOpen, face.BlinkController.IsForceClosed) = (false, true);
        game.RunSeconds(1);
        Assert.InRange((lid.LocalRotation * Vector3.Forward).Y, -0.8f, -0.4f);
    }

    [Fact]
    public void Seated_she_has_her_skirt_over_her_knees()
    {
        using var game = new BodyGame();
        var granny = game.Granny;
        granny.Animator.Animator.Play(GrannyAnimations.TVIdle);
        game.RunFrames(2);

        var skirt = granny.Modules.GetInChildren<HangingCloth>()!;
        var (knee, ankle) = (granny.Bone(HumanBone.LeftLowerLeg).Position, granny.Bone(HumanBone.LeftFoot).Position);
        // The last _columns knots are the hem. They must hang at least 0.08 below the knee and no
        // lower than the ankle.
        Assert.All(skirt._knots[^skirt._columns..], knot => Assert.InRange(knot.Position.Y, ankle.Y, knee.Y - 0.08f));
    }

    [Fact]
    public void Her_skirt_stays_below_her_cardigan_when_she_squats_to_strike()
    {
        using var game = new BodyGame();
        var (granny, animator) = (game.Granny, game.Granny.Animator.Animator);
        animator.Play("Attack");
        for (var frame = 0; frame < 40; frame++)
        {
            // The swing is moved by hand through its motion time, which reaches 0.55 at frame 17
            // and is held there for the remaining frames, giving the cloth time to settle in the
            // squat.
            animator.SetFloat("AttackMotionTime", MathF.Min(frame / 30f, 0.55f));
            game.RunFrames();
        }

        var skirt = granny.Modules.GetInChildren<HangingCloth>()!;
        // The first _columns knots form the top row. Its lowest knot is the limit, so no knot
        // further down may ride above it.
        var waist = skirt._knots[..skirt._columns].Min(knot => knot.LocalPosition.Y);
        Assert.All(skirt._knots[skirt._columns..], knot => Assert.InRange(knot.LocalPosition.Y, -1, waist));
    }

    [Fact]
    public void Her_animator_has_every_state_that_is_named_and_her_clips_find_their_bones()
    {
        using var game = new BodyGame();
        var animator = game.Granny.Animator.Animator;
        // These fields hold hashes of animator parameters, not of states, so no layer can have
        // them and they are taken off the list of missing ones.
        string[] parameters =
        [
            "AttackMotionTime",
            "AttackOnCatWeight",
            "LiftMotionTime",
            "MovementSpeed",
            "MovementState",
            "FreeForInteractionTag",
        ];

        var missing = new[] { typeof(GrannyAnimations), typeof(SharedAnimations), typeof(Emotions) }
            .SelectMany(table => table.GetFields())
            .Where(field =>
                field.GetValue(null) is int hash
                && !Enumerable.Range(0, animator.LayerCount).Any(layer => animator.HasState(hash, layer))
            );

        Assert.Empty(missing.Select(field => field.Name).Except(parameters));
        Assert.Empty(animator.MissingTargets);
    }

    [Theory]
    [InlineData(
        GrannyAnimations.TV + "UseRemote",
        SharedAnimatorLayers.Base,
        GrannyAnimationEvents.OnRemoteButtonPressed
    )]
    [InlineData("Puke", SharedAnimatorLayers.Head, GrannyAnimationEvents.OnPukeParticles)]
    public void A_clip_sends_its_event_within_a_second(string state, string layer, string expected)
    {
        using var game = new BodyGame();
        List<string> heard = [];
        game.Granny.Animator.OnReceivedEvent += heard.Add;

        game.Granny.Animator.ChangeTo(Animator.Hash(state), layer, 1, ActorAnimator.UsualFade);
        game.RunSeconds(1);

        // Comparing the whole list also fails if the event comes twice or another one slips in.
        Assert.Equal([expected], heard);
    }

    [Fact]
    public void Held_props_fade_away_but_one_shown_again_stays()
    {
        using var game = new BodyGame();
        var (granny, remote) = (game.Granny, game.Granny.Modules.Get<TVRemoteWeapon>()!);
        granny.Can.ShowCan();
        remote.Show();
        game.RunSeconds(1);
        Assert.True(granny.Can.canRenderer.SceneObject.IsActiveSelf);

        granny.Can.HideCan(visualOnly: true);
        remote.Hide();
        // The remote is shown again 0.3 s into its hiding. The 2 s that follow give a hide still
        // pending the chance to switch it off wrongly.
        game.RunSeconds(0.3f);
        remote.Show();
        game.RunSeconds(2);

        // Hiding only the visuals keeps the can counted as shown while its renderer goes inactive.
        Assert.True(granny.Can.IsShowed);
        Assert.False(granny.Can.canRenderer.SceneObject.IsActiveSelf);
        Assert.Equal(0, granny.Animator.GetLayerWeight(SharedAnimatorLayers.RightHand));
        Assert.True(remote.baseObject.IsActiveSelf);
    }

    [Fact]
    public void Downstairs_she_is_heard_only_once_the_cat_is_there_too()
    {
        using var game = new BodyGame(
            scene => scene.Spawn(Zone(), new(5, 0, 0), Quaternion.Identity),
            change: body => body.Voice._playOnlyAtFirstFloor = true
        );
        var voice = game.Granny.Voice;

        voice.PlayOneShotCharacterSound(voice.GreetingSound);
        Assert.False(game.Runtime.Audio.IsPlaying(voice.GreetingSound));

        // Entering the zone is the only change between the two calls, and 0.2 s lets the game
        // notice where the cat is.
        game.Player.StandAt(new(5, 0, 0)).Wait(0.2f);
        voice.PlayOneShotCharacterSound(voice.GreetingSound);
        Assert.True(game.Runtime.Audio.IsPlaying(game.Service<AudioEventSystem>().GrannyGreeting));

        static SceneObject Zone() =>
            new SceneObject("Zone")
                .Add(
                    new DistanceCheckArea
                    {
                        AreaFunction = AreaFunction.GameZoneArea,
                        AreaZoneType = AreaZoneType.Floor1st,
                    }
                )
                .SceneObject;
    }

    private static Transform Target(BodyGame game, Vector3 at) =>
        game.Scene.Spawn(new SceneObject("Target"), at, Quaternion.Identity).Transform;

    /// <summary>
    /// The target is set before the trigger, so the swing has something to reach for from its first
    /// frame.
    /// </summary>
    private static void Swing(GrannyBody granny, Transform target)
    {
        granny.IK.AttackIK.SetTarget(target);
        granny.Animator.AttackAnimator.TriggerAttack();
    }
}
