using Housecat.Content.Characters.Granny;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.Granny;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.Characters.Anatomy;

public sealed class WalkingTests
{
    private static readonly Vector3[] Furniture = [new(-1.5f, 0, 3), new(1.5f, 0, 4), new(0, 0, 5.5f)];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void She_reaches_every_goal_between_furniture_with_steps_that_sound_and_do_not_slide(bool isRunning)
    {
        using var game = new BodyGame(Furnish);
        var (granny, dice) = (game.Granny, new SeededRandom(4));
        var foot = granny.Figure.Get<FootPlanter>()!.Legs[0];
        var (steps, slide, last) = (0, 0f, (Vector3?)null);
        game.Runtime.Audio.Started += sound => steps += sound.Event == granny.Voice.FootstepSound ? 1 : 0;
        granny.Mover.SetMovementSpeed(isRunning);

        for (var goal = 0; goal < 25; goal++)
        {
            var arrival = game.Walk(new(dice.Range(-3f, 3f), 0, dice.Range(1.5f, 7f)), WatchFoot);
            Assert.InRange(Vector3.Distance(arrival, granny.Locator.TargetPosition), 0, 0.3f);
        }

        Assert.InRange(slide, 0, 0.01f);
        Assert.InRange(steps / game.Runtime.Time.Now, 1.5f, 4.5f);

        void WatchFoot()
        {
            var ankle = granny.Bone(HumanBone.LeftFoot).Position;
            slide = MathF.Max(slide, foot.IsGlued && last is { } before ? Vector2.Distance(before.XZ, ankle.XZ) : 0);
            last = foot.IsGlued ? ankle : null;
        }
    }

    [Theory]
    [InlineData(1, 0, 0.5f)]
    [InlineData(-1, 0, -0.5f)]
    [InlineData(0.05f, 1, 0.984f)]
    public void She_turns_on_the_spot_to_either_side(float x, float z, float halfTurns)
    {
        using var game = new BodyGame();
        var (mover, direction) = (game.Granny.Mover, new Vector3(x, 0, z));
        Assert.Equal(halfTurns, mover.SetDesiredPosition(default, direction), 0.01f);

        game.RunUntil(
            () =>
            {
                mover.StartInPlaceMoving();
                return mover.RotateTo(direction, 0.025f);
            },
            withinSeconds: 3
        );
        mover.StopInPlaceMoving();
        game.RunSeconds(1);

        Assert.InRange(Vector3.Angle(mover.RootRotation * Vector3.Forward, direction), 0, 15);
        Assert.InRange(Vector3.Distance(mover.RootPosition, new(0, 0, 3)), 0, 0.05f);
    }

    [Fact]
    public void With_no_path_or_a_failed_one_she_stands_still()
    {
        using var game = new BodyGame();
        var (mover, locator) = (game.Granny.Mover, game.Granny.Locator);
        StandsStill();

        game.Scene.Find<GridGraph>()!.Enabled = false;
        locator.SetTargetPosition(mover.RootPosition, new(2, 0, 3), force: true);
        game.RunFrames(2);
        Assert.Equal(LocatorPathState.Failed, locator.LocatorPathState);
        StandsStill();

        void StandsStill()
        {
            for (var step = 0; step < 30; step++)
            {
                mover.MoveByPath();
                game.RunFrames(1);
            }
            Assert.False(mover.IsArrived());
            Assert.InRange(Vector3.Distance(mover.RootPosition, new(0, 0, 3)), 0, 0.01f);
        }
    }

    [Fact]
    public void A_target_is_searched_once_and_a_free_spot_is_on_her_side_of_it()
    {
        using var game = new BodyGame(Furnish);
        var (locator, paths) = (game.Granny.Locator, 0);
        locator.OnPathChanged += _ => paths++;

        for (var ask = 0; ask < 2; ask++)
        {
            locator.SetTargetPosition(new Vector3(0, 0, 1), offsetRadius: 0.8f);
            game.RunFrames(2);
        }

        Assert.Equal(1, paths);
        Assert.InRange(Vector3.Distance(locator.TargetPosition, new(0, 0, 1.8f)), 0, 0.05f);
    }

    [Fact]
    public void She_is_at_a_place_from_the_end_of_the_walk_until_she_leaves_it()
    {
        using var game = new BodyGame(scene =>
        {
            var place = new SceneObject("Window");
            place.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
            place.Add(new LocationPointTag { pointTag = 2, pathPoint = place.Transform });
            scene.Spawn(place, new(2, 0, 3), Quaternion.Identity);
        });
        var locator = game.Granny.Locator;
        Assert.Throws<ArgumentException>(() => locator.SetTargetLocation(ActorLocator.UnknownLocation));
        locator.SetTargetLocation(2);
        locator.RegeneratePath();
        Assert.Equal(2, locator.TargetLocation);

        game.Walk(locator.TargetPosition);
        Assert.Equal(0, locator.CurrentLocation);
        locator.TryToCompletePath();
        Assert.Equal((2, LocatorPathState.Completed), (locator.CurrentLocation, locator.LocatorPathState));

        game.Walk(new(0, 0, 3));
        Assert.Equal(ActorLocator.UnknownLocation, locator.CurrentLocation);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void Sitting_turns_her_to_the_screen_and_backs_her_onto_the_seat_and_rising_brings_her_back(float screenSide)
    {
        using var game = new BodyGame();
        var (mover, toScreen) = (game.Granny.Mover, Vector3.Right * screenSide);
        var start = mover.RootPosition;
        mover.SetMode(ActorMotionMode.AnimationBased);
        mover.SetDesiredPosition(default, toScreen);

        Play(game, GrannyAnimations.TVStayToSit, 1.8f);
        Play(game, GrannyAnimations.TVIdle, 1);
        Assert.InRange(Vector3.Distance(mover.RootPosition, start - toScreen * GrannyClips.SeatDistance), 0, 0.05f);
        Assert.InRange(Vector3.Angle(mover.RootRotation * Vector3.Forward, toScreen), 0, 3);

        Play(game, GrannyAnimations.TVSitToStay, 1.5f);
        Assert.InRange(Vector3.Distance(mover.RootPosition, start), 0, 0.05f);
    }

    [Fact]
    public void A_root_match_slides_her_to_its_pose_but_only_while_the_clips_move_her()
    {
        using var game = new BodyGame();
        var (mover, seat) = (game.Granny.Mover, new Vector3(0.5f, 0, 3.5f));
        Assert.Throws<InvalidOperationException>(Match);

        mover.SetMode(ActorMotionMode.AnimationBased);
        Match();
        Play(game, GrannyAnimations.TVLaugh, 2);

        Assert.InRange(Vector3.Distance(mover.RootPosition, seat), 0, 0.01f);

        void Match() => mover.MatchRootTarget(GrannyAnimations.TVLaugh, seat, Quaternion.Identity, 0.1f, 0.8f);
    }

    [Fact]
    public void Walking_allocates_nothing()
    {
        using var game = new BodyGame();
        game.Granny.Locator.SetTargetPosition(game.Granny.Mover.RootPosition, new(4, 0, 7), force: true);
        game.Runtime.Loop.On(FramePhase.Finish, game.Granny.Mover.MoveByPath);
        game.Granny.Voice._playOnlyAtFirstFloor = true;
        game.RunSeconds(5);

        Assert.Equal(0, game.AllocatedIn(60));
    }

    private static void Furnish(Scene scene)
    {
        foreach (var place in Furniture)
            CatGame.Block(scene, place, new(1.2f, 0.8f, 0.8f));
    }

    private static void Play(BodyGame game, int state, float seconds)
    {
        game.Granny.Animator.ChangeTo(state, SharedAnimatorLayers.Base, 1, ActorAnimator.UsualFade);
        game.RunSeconds(seconds);
    }
}
