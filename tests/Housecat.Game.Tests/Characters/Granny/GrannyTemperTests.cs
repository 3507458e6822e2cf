/*
 * Plays out what angers Granny, what leaves her calm, and how a chase starts, pauses and ends. A
 * test usually brings her to a known row of her day, causes one event such as a crash, a scratch,
 * a fall or bad food, and then waits for the row or fact that should follow. The waits return
 * seconds, which several tests use to check how much warning the cat gets. Row names such as
 * "Chase" are compared as text with what her brain reports, so renaming a row there means renaming
 * it here.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.Granny;
using Housecat.Game.Characters.Granny.Routines;
using Housecat.Game.Characters.Granny.Television;
using Housecat.Game.Characters.People.Recoveries;
using Housecat.Game.Hud.Pause;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Props.Pranks.Mouths;
using static Housecat.Content.Characters.Granny.GrannyFacts;
using static Housecat.Content.Characters.Minds.PersonFacts;

namespace Housecat.Game.Tests.Characters.Granny;

public sealed class GrannyTemperTests : IDisposable
{
    /// <summary>
    /// Where the cat stands in tests that break a plate 0.6 m beside it; it also closes the lap run
    /// in the escape test.
    /// </summary>
    private static readonly Vector3 OpenFloor = new(6.4f, 0, 4.6f);

    private readonly ParlourGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_plate_swiped_off_the_table_brings_her_with_the_can_and_the_scene_restarts()
    {
        // Kept for the last line, where a different scene object is the sign that the restart has
        // happened.
        var scene = _game.Scene;
        _game.RunSeconds(5);
        var plate = _game.Plate;
        _game.Player.StandAt(new(4.6f, Tables.Height, 2.7f)).StandBy(plate, 0.3f).LookAt(plate);
        // Aims afresh before each swipe because the plate slides, and stops once it is more than 5
        // cm below the table top or after six tries.
        for (var swipes = 0; swipes < 6 && plate.Transform.Position.Y > Tables.Height - 0.05f; swipes++)
            _game.Player.LookAt(plate).Hit().Wait(0.5f);
        _game.Await("Leap up", withinSeconds: 3);
        _game.Player.StandAt(new(3.6f, 0, 4.2f));

        _game.Await("Go to the crash", withinSeconds: 8);
        _game.RunUntil(() => _game.Knows(CatIsToBlame), withinSeconds: 10);
        // The clock starts when she blames the cat, so the figure is the time the player has from
        // then until the blow.
        var warning = _game.RunUntil(() => _game.IsCatDead, withinSeconds: 8);

        Assert.True(warning > 0.6f, $"Only {warning} s from the can to the blow");
        // The blow has to land from a believable distance: neither on top of the cat nor from
        // across the room.
        Assert.InRange(Ground.Distance(_game.GrannyAt, _game.Player.Position), 0.35f, 0.95f);
        _game.RunUntil(() => _game.Scene != scene, withinSeconds: 8);
    }

    [Fact]
    public void She_starts_for_a_moment_as_she_sees_the_cat_and_then_looks_furious()
    {
        _game.AwaitPhoneCall();
        var face = _game.Module<ActorFace>().BlendshapeAnimator;
        _game.Player.StandAt(OpenFloor);
        _game.BreakPlate(OpenFloor + new Vector3(0.6f, 0, 0));

        // Waits for the startle to reach exactly 1, the moment at which anger must still be at 0.
        _game.RunUntil(() => face.GetBlendShape(FaceShapes.Startled) == 1, withinSeconds: 5);
        Assert.Equal(0, face.GetBlendShape(FaceShapes.Angry));
        // The startle has to fade in 0.25 to 0.4 s, and anger must be nearly full by the time it
        // is gone.
        Assert.InRange(
            _game.RunUntil(() => face.GetBlendShape(FaceShapes.Startled) == 0, withinSeconds: 1),
            0.25f,
            0.4f
        );
        Assert.InRange(face.GetBlendShape(FaceShapes.Angry), 0.8f, 1);

        _game.Await("Chase", withinSeconds: 5);
        _game.RunFrames(5);
        Assert.Equal(0, face.GetBlendShape(FaceShapes.Startled));
    }

    [Fact]
    public void A_cat_that_she_finds_beside_the_crash_is_warned_while_she_still_glares()
    {
        _game.AwaitPhoneCall();
        _game.Player.StandAt(OpenFloor);
        _game.BreakPlate(OpenFloor + new Vector3(0.6f, 0, 0));
        var actors = _game.Scene.Require<ActorsContainer>();
        // The pursuit must be empty at first, or the wait below would end at once and time
        // nothing.
        Assert.Null(actors.CatPursuit);

        _game.RunUntil(() => actors.CatPursuit is not null, withinSeconds: 8);
        Assert.Equal("Granny", actors.CatPursuit!.Hunter);
        // The pursuit is announced before the blame is settled, so the cat is warned while she is
        // still glaring.
        Assert.False(_game.Knows(CatIsToBlame));
        var warning = _game.RunUntil(() => _game.IsCatDead, withinSeconds: 8);
        Assert.True(warning > 2, $"Only {warning} s from the warning to the blow");
    }

    [Fact]
    public void A_cat_that_is_caught_at_it_right_beside_her_sees_her_raise_the_can_and_has_time_to_run()
    {
        _game.AwaitPhoneCall();
        _game.Player.StandAt(_game.GrannyAt - Vector3.UnitZ * 0.6f);
        // Writes the damage straight into the sensor, so the moment of the offence is exact and
        // does not hang on the cat's aim.
        _game.Module<CatClawsSensor>().ClawsDamage = 1;

        _game.Await("Chase", withinSeconds: 0.2f);
        // The lower bound guards the player's chance to run, the upper one keeps her from dawdling
        // over a cat that stays put.
        Assert.InRange(_game.RunUntil(() => _game.IsCatDead, withinSeconds: 6), 1.6f, 3f);
    }

    [Fact]
    public void With_the_cat_on_a_high_shelf_she_threatens_gives_up_and_goes_back_to_her_day()
    {
        _game.AwaitPhoneCall();
        _game.Player.StandAt(ParlourGame.HighShelf);
        // The plate breaks on the floor 0.7 m from the foot of the shelf, which draws her to the
        // cat's side of the room.
        _game.BreakPlate(new(7, 0, 3.5f));

        _game.RunUntil(IsThreatening, withinSeconds: 12);
        // Five seconds in another window must not use up her threat, so she has to be still at it
        // just after the focus returns.
        _game.Runtime.Application.SetFocus(false);
        _game.RunSeconds(5);
        _game.Runtime.Application.SetFocus(true);
        _game.RunSeconds(0.3f);
        Assert.True(IsThreatening());

        // AwaitPhoneCall ticked off her other chores but not this one, so going back to her day
        // means going back to the phone.
        _game.Await("Phone", withinSeconds: 15);
        Assert.False(IsThreatening());
        Assert.False(_game.Module<ActorMover>().IsRunning);
        _game.RunUntil(() => _game.Knows(Phoned), withinSeconds: 15);
        Assert.False(_game.IsCatDead);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_popup_or_another_window_holds_her_in_mid_run_or_mid_swing_and_the_chase_goes_on_after_it(
        bool isSwinging
    )
    {
        StartChase();
        // One case stops her once a swing has begun; the other sends the cat across the room and
        // gives her a second to get running.
        if (isSwinging)
            _game.RunUntil(() => _game.Module<ActorAnimator>().AttackAnimator.IsAttacking, withinSeconds: 6);
        else
            _game.Player.StandAt(new(1, 0, 1.5f)).Wait(1);

        var heldAt = _game.GrannyAt;
        // The pointer is freed in the name of this test object, and the same object has to be
        // passed when the hold is released.
        _game.Runtime.Input.FreePointerFor(this);
        var pause = _game.Scene.Require<PauseServicePC>();
        // Opening and closing the pause menu must not set her going, as the test still holds the
        // pointer free.
        pause.SwitchPause();
        pause.SwitchPause();
        _game.Player.Wait(4);
        Assert.False(_game.IsCatDead);
        // Leaves room for a short slide to a halt, but not for four seconds of running.
        Assert.InRange(Ground.Distance(heldAt, _game.GrannyAt), 0, 0.6f);

        // No frame runs between this release and the loss of focus, so one hold passes to the next
        // without a gap in which she could strike.
        _game.Runtime.Input.StopFreeingPointerFor(this);
        _game.Runtime.Application.SetFocus(false);
        _game.Player.Wait(16);
        Assert.False(_game.IsCatDead);

        _game.Runtime.Application.SetFocus(true);
        _game.RunUntil(() => _game.IsCatDead, withinSeconds: 8);
    }

    [Fact]
    public void A_cat_that_bolts_at_the_swing_and_keeps_running_gets_away()
    {
        StartChase();
        _game.RunUntil(() => _game.Module<ActorAnimator>().AttackAnimator.IsAttacking, withinSeconds: 6);
        // The cat bolts a quarter of a second into the swing, so getting away depends on leaving
        // after the can is already moving.
        _game.RunSeconds(0.25f);

        Vector3[] lap =
        [
            new(5.4f, 0, 4.3f),
            new(3.3f, 0, 4.1f),
            new(3.3f, 0, 2.4f),
            new(1, 0, 1.5f),
            new(4, 0, 0.6f),
            new(6.6f, 0, 1.2f),
            OpenFloor,
        ];
        // The remainder wraps the route, so leg 7 heads for the first point again. Thirty legs are
        // a little over four laps, which bounds the run if she never gives up.
        for (var leg = 0; _game.Doing == "Chase" && !_game.IsCatDead && leg < 30; leg++)
            _game.Player.WalkTo(lap[leg % lap.Length], within: 0.3f);

        Assert.False(_game.IsCatDead);
        // Being alive is not enough: the loop also ends after its last leg, so this checks that
        // she has calmed down.
        Assert.True(_game.Knows(Calm));
    }

    [Fact]
    public void A_hunted_cat_runs_up_the_bookcase_and_does_not_stop_for_a_book()
    {
        // The book stands in front of the bookcase at the same x as the cat, directly in its way
        // up.
        _game.Scene.Spawn(Books.Standing(), new(6, 0.11f, 6.72f), Quaternion.Identity);
        _game.AwaitPhoneCall();
        _game.Player.StandAt(new(6, 0, 6.1f)).LookAt(_game.Scene.FindNamed("Book")!);
        _game.BreakPlate(new(5.5f, 0, 5.9f));
        _game.RunUntil(() => _game.Scene.Require<ActorsContainer>().CatPursuit is not null, withinSeconds: 12);

        // Only the forward key is held, so the cat has to gain height without a jump from the
        // player.
        _game.Player.HoldUntil(Key.W, () => _game.Player.Position.Y > 0.3f, withinSeconds: 1);
    }

    [Fact]
    public void A_crash_with_no_cat_in_sight_is_looked_into_and_forgotten_even_as_she_sits_down()
    {
        // The crash comes as soon as she counts as seated, to catch her in the middle of settling
        // down.
        _game.RunUntil(() => _game.Knows(Seated), withinSeconds: 3);
        var crash = new Vector3(0.8f, 0, 6);
        _game.BreakPlate(crash);

        _game.Await("Go to the crash", withinSeconds: 8);
        _game.RunUntil(() => Ground.Distance(_game.GrannyAt, crash) < 0.8f, withinSeconds: 6);
        _game.Await("Watch television", withinSeconds: 15);
        // Returning to the television would not show whether she had armed herself on the way,
        // hence the check on this fact.
        Assert.True(_game.Knows(GotBreathBack), "The can came out");
    }

    [Fact]
    public void She_sees_nothing_while_the_player_is_in_another_window()
    {
        _game.RunUntil(() => _game.Knows(Seated), withinSeconds: 3);
        _game.BreakPlate(new(0.8f, 0, 6));
        _game.Await("Go to the crash", withinSeconds: 8);
        _game.RunUntil(() => _game.Module<ActorMover>().IsRunning, withinSeconds: 4);
        _game.RunFrames(5);

        // The order matters: the focus goes before the cat steps in front of her and returns only
        // after it is back in its corner. With either pair swapped she could rightly see it.
        _game.Runtime.Application.SetFocus(false);
        // The flattened head direction has length 1, so the cat stands 1 m in front of her.
        _game.Player.StandAt(_game.GrannyAt + _game.Module<ActorRagdoll>().Rig.Head.Forward.WithY(0).Normalized);
        _game.RunSeconds(0.5f);
        _game.Player.StandAt(ParlourGame.CatCorner);
        _game.Runtime.Application.SetFocus(true);

        _game.Await("Watch television", withinSeconds: 15);
        Assert.True(_game.Knows(GotBreathBack), "The can came out");
    }

    [Fact]
    public void Knocked_over_at_the_window_she_leaves_no_gaze_behind_gets_up_and_goes_for_a_cat_she_sees()
    {
        // Peered is the chore left out, which leaves looking out of the window as the next thing
        // to do.
        _game.Finish(Watched, Browsed, Swept, Phoned);
        _game.Await("Peer out", withinSeconds: 20);
        _game.RunSeconds(2);
        _game.Player.Face(new Vector3(20, 0, 0.5f));

        _game.Module<ActorRagdoll>().ForceFall(Vector3.Zero, Vector3.Zero);
        _game.Await("Lie there", withinSeconds: 0.1f);
        _game.RunFrames(2);
        // The gaze target is an object in the scene; one left over from the window would go on
        // drawing her eyes after the fall.
        Assert.Null(_game.Scene.FindNamed("Gaze"));

        _game.Await("Look for who did it", withinSeconds: 10);
        _game.Player.StandAt(_game.GrannyAt + new Vector3(0.45f, 0, 0));
        _game.Await("Chase", withinSeconds: 8);
    }

    [Fact]
    public void After_a_prank_she_looks_to_where_it_came_from_and_takes_none_of_her_limbs_for_litter()
    {
        _game.AwaitPhoneCall();
        _game.Player.StandAt(new(1, 0, 1)).Face(new Vector3(-20, 0, 1));
        // The sensor's collection is fetched once and read after each of the 240 frames, so a limb
        // taken for litter even briefly would show up.
        var (prank, litter) = (new Vector3(4, 0.3f, 1.5f), _game.Module<CatThrownObjectSensor>().ThrownedPositions);

        _game.Module<ActorRagdoll>().ForceFall(prank, Vector3.Up);
        for (var frame = 0; frame < 240; frame++)
        {
            _game.RunFrames(1);
            Assert.Empty(litter);
        }

        _game.Await("Look for who did it", withinSeconds: 6);
        _game.RunUntil(() => _game.Scene.FindNamed("Gaze") is not null, withinSeconds: 1);
        // Compares positions on the floor plan only, so the height of the gaze does not count
        // towards the metre allowed.
        Assert.InRange(Ground.Distance(_game.Scene.FindNamed("Gaze")!.Transform.Position, prank), 0, 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_cat_that_jumps_into_her_lap_leaves_her_sitting_and_one_that_falls_on_her_fells_her(bool isFall)
    {
        // Equal ends fix the sitting time at 100 s, so she cannot get up by herself while the test
        // runs.
        _game.Scene.Require<SitToWatchTV>().actionDurationRange = new(100, 100);
        _game.RunUntil(() => _game.Knows(Seated), withinSeconds: 8);
        _game.RunSeconds(3);
        var body = _game.Module<ActorRagdoll>().Rig;

        // The fall starts 1.4 m above her pelvis; the friendly case walks at her from 1.3 m in
        // front and jumps with the forward key held.
        if (isFall)
            _game.Player.Movement.Transform.Position = body.Pelvis.Position + new Vector3(0, 1.4f, 0.25f);
        else
            _game
                .Player.StandAt(body.Pelvis.Position.WithY(0) + Vector3.Forward * 1.3f)
                .Face(body.Head.Position)
                .Holding(Key.W, () => _game.Player.Press(Key.Space).Wait(0.8f));
        _game.RunSeconds(1);

        Assert.Equal(isFall, _game.Module<ActorRagdoll>().IsFallen);
    }

    [Fact]
    public void Bad_food_makes_her_sick_on_the_sofa_and_then_angry()
    {
        _game.RunSeconds(5);
        _game.Module<PoisonedSensor>().ActivateSensor();

        // Each wait starts when the one before has ended, so the rows must come in this order.
        foreach (var row in new[] { "Be sick on the sofa", "Leap up", "Chase" })
            _game.Await(row, withinSeconds: 3);
        _game.RunUntil(() => _game.IsCatDead, withinSeconds: 15);
    }

    [Fact]
    public void A_raw_fish_that_lands_in_her_mouth_comes_up_again()
    {
        _game.Scene.Require<SitToWatchTV>().actionDurationRange = new(100, 100);
        _game.RunSeconds(8);
        var mouth = _game.Module<ActorMouthOpener>();
        var fish = Fishes.Sardine();
        // Without gravity the fish flies level, and at 1 m/s it covers the half metre to her mouth
        // in about half a second.
        fish.Rigidbody.UsesGravity = false;
        var start = mouth._eaterTrigger.Transform.Position + Vector3.Forward * 0.5f;
        // Taking off the centre of the bounds puts the middle of the fish, and not its origin, in
        // line with the mouth.
        _game.Scene.Spawn(fish, start - fish.Bounds.Centre, Quaternion.Identity);
        _game.RunFrames(2);
        fish.Rigidbody.Velocity = Vector3.Back;

        _game.Await("Be sick on the sofa", withinSeconds: 3);
        _game.RunUntil(() => mouth._pukeParticles.IsPlaying, withinSeconds: 2);
    }

    [Fact]
    public void Knocked_off_the_sofa_while_sick_she_does_not_rise_from_it_a_second_time()
    {
        _game.RunSeconds(5);
        _game.Module<PoisonedSensor>().ActivateSensor();
        _game.Await("Be sick on the sofa", withinSeconds: 3);
        _game.Module<ActorRagdoll>().ForceFall(Vector3.Zero, Vector3.Zero);
        _game.Player.LookAt(new Vector3(8, 0, 0));
        _game.RunUntil(() => !_game.Module<ActorRagdoll>().IsFallen, withinSeconds: 8);

        // Half a second leaves no time to get up from the sofa once more before the chase.
        _game.Await("Chase", withinSeconds: 0.5f);
        Assert.Equal(ActorMotionMode.Controlled, _game.Module<ActorMover>().ActorMode);
    }

    [Fact]
    public void Sickness_that_is_cut_short_does_not_come_up_later()
    {
        _game.AwaitPhoneCall();
        _game.Module<PoisonedSensor>().ActivateSensor();
        // Losing the power to move marks the start of the sickness, so the fall below interrupts
        // it and does not come before it.
        _game.RunUntil(() => !_game.Module<ActorMover>().CanMove, withinSeconds: 1);
        _game.Module<ActorRagdoll>().ForceFall(Vector3.Zero, Vector3.Zero);
        _game.Await("Lie there", withinSeconds: 0.1f);

        // Sends the animation's event by hand after the fall, as a clip cut off too late might,
        // and she must ignore it.
        _game.Module<ActorAnimator>().SendAnimationEvent(GrannyAnimationEvents.OnPukeParticles);

        Assert.False(_game.Module<ActorMouthOpener>()._pukeParticles.IsPlaying);
    }

    [Theory]
    [InlineData(60, 1.5f, "Chase")]
    [InlineData(30, 1.5f, "Chase")]
    [InlineData(30, 0.1f, "Watch television")]
    public void Sharpening_claws_on_the_sofa_beside_her_makes_her_angry_but_a_meow_there_does_not(
        int frameRate,
        float seconds,
        string reaction
    )
    {
        _game.Runtime.Time.TargetFrameRate = frameRate;
        _game.Runtime.Time.MaximumDeltaTime = 1f / frameRate;
        _game.RunSeconds(5);
        _game.Player.StandAt(new(2.55f, 0, 4.3f)).LookAt(new Vector3(2.55f, 0.3f, 4));
        // The two sweeps cancel out, and the check after them shows that the cat's presence and
        // movement alone do not disturb her.
        _game.Player.Sweep(20).Sweep(-20).Wait(1);
        Assert.Equal("Watch television", _game.Doing);

        // The same button gives both acts: held for 1.5 s it scratches, let go after 0.1 s it only
        // meows.
        _game.Player.Squeeze(seconds).Wait(4);

        Assert.Equal(reaction, _game.Doing);
    }

    [Theory]
    [InlineData("Her face", 0.15f, false)]
    [InlineData("Her toes", 0.15f, false)]
    [InlineData("The sofa between her shins", 0.15f, false)]
    [InlineData("Her face", 0.8f, true)]
    public void At_her_toes_the_cat_meows_as_often_as_it_likes_but_claws_hurt_and_enrage_her(
        string target,
        float seconds,
        bool isScratch
    )
    {
        if (target.Contains("sofa"))
            _game.RunUntil(() => _game.Knows(Seated), withinSeconds: 8);
        else
            _game.AwaitPhoneCall();
        _game.RunSeconds(3);
        var (body, doing) = (_game.Module<ActorRagdoll>().Rig, _game.Doing);
        var middle = body.Pelvis.Position.WithY(0);
        // Gives the cat's place relative to her pelvis and the point it looks at. Standing, she
        // faces Vector3.Back, so "Her toes" puts the cat 0.35 m in front, looking at the floor
        // 0.25 m in front.
        var (feet, seen) = target switch
        {
            "Her face" => (Vector3.Back * 0.35f, body.Head.Position),
            "Her toes" => (Vector3.Back * 0.35f, middle + Vector3.Back * 0.25f),
            _ => (Vector3.Forward * 0.8f, middle + new Vector3(0, 0.35f, 0.2f)),
        };
        _game.Player.StandAt(middle + feet).LookAt(seen).Wait(1);

        // Four short presses show that repeated meows do not add up to an offence; a scratch ends
        // the loop as soon as she gives chase.
        for (var i = 0; i < 4 && _game.Doing != "Chase"; i++)
            _game.Player.Squeeze(seconds).Wait(0.3f);

        Assert.Equal(isScratch, _game.Module<FeltBlows>().JumpedAt > 0);
        // Without a scratch she must still be in the row noted earlier, whether sitting or on the
        // phone.
        Assert.Equal(isScratch ? "Chase" : doing, _game.Doing);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_swipe_at_her_skirt_makes_her_start_and_look_at_the_cat_but_not_chase_it(bool isSeated)
    {
        if (isSeated)
            _game.Await("Watch television", withinSeconds: 5);
        else
            _game.AwaitPhoneCall();
        _game.RunSeconds(3);
        // Seated she faces the television along positive Z, at the phone the other way, so the cat
        // is put before her in both cases.
        var (doing, ahead) = (_game.Doing, isSeated ? Vector3.UnitZ : -Vector3.UnitZ);
        var lap = _game.Module<ActorRagdoll>().Rig.Pelvis;
        _game.Player.StandAt(lap.Position.WithY(0) + ahead * 1.5f).LookAt(lap.Position).Hit();
        // From 1.5 m the swipe falls short, which shows that the start seen at 0.6 m comes from
        // contact and not from the gesture.
        Assert.NotEqual("Start at a swipe", _game.Glancing);

        _game.Player.StandAt(lap.Position.WithY(0) + ahead * 0.6f).LookAt(lap.Position).Hit();
        Assert.Equal("Start at a swipe", _game.Glancing);

        // If it went on facing her, she would pick it up.
        _game.Player.Turn(180).Wait(3);
        Assert.Equal((false, doing), (_game.Glancing == "Start at a swipe", _game.Doing));
    }

    [Fact]
    public void Losing_her_teeth_makes_her_angry()
    {
        _game.AwaitPhoneCall();
        _game.Module<ActorDenturesBreaker>().Disconnect();

        _game.Await("Chase", withinSeconds: 1);
    }

    [Theory]
    [InlineData(3f, false, true)]
    [InlineData(6f, false, false)]
    [InlineData(3f, true, false)]
    public void Three_things_dropped_in_front_of_her_are_too_many_unless_they_are_far_apart_in_time_or_scraps(
        float interval,
        bool areScraps,
        bool minds
    )
    {
        // She has to stay on the phone through all three drops, which take about 18 s at the
        // longer interval.
        _game.Scene.Require<TalkingPhone>()._duration = 60;
        _game.AwaitPhoneCall();
        var hasMinded = false;
        foreach (var (i, ball) in _game.Scene.Roots.Where(root => root.Name == ParlourGame.Toy).Index())
        {
            ball.Transform.Position = new(7.6f, 0.8f, 2f + i * 0.3f);
            // A body at rest may be asleep, and moving its transform alone might leave it hanging
            // in the air.
            ball.Require<Rigidbody>().WakeUp();
            if (areScraps)
                ball.Add<Rubble>();
            else
                _game.RunUntil(() => _game.Knows(SawSomethingLand), withinSeconds: 1);
            _game.RunFrames(3);
            // Gathers the answer over all three drops, so a later look that finds her elsewhere
            // does not wipe out an earlier yes.
            hasMinded |= _game.Doing == "Go to the mess";
            // Half a second is taken off for the fall and the frames already run, which keeps the
            // drops about one interval apart.
            _game.RunSeconds(interval - 0.5f);
        }

        Assert.Equal(minds, hasMinded);
    }

    /// <summary>
    /// The threat plays on the upper body layer, so it is looked up there and not in her whole-body
    /// state.
    /// </summary>
    private bool IsThreatening() =>
        _game.Module<ActorAnimator>().IsState(SharedAnimations.ThreatCat, SharedAnimatorLayers.UpperBody);

    /// <summary>
    /// Leaves the cat on OpenFloor with the chase just begun, so callers must move it soon if it is
    /// to live.
    /// </summary>
    private void StartChase()
    {
        _game.AwaitPhoneCall();
        _game.Player.StandAt(OpenFloor);
        _game.BreakPlate(OpenFloor + new Vector3(0.6f, 0, 0));
        _game.Await("Chase", withinSeconds: 5);
    }
}
