/*
 * Walks him to his place, seats him, then runs a timed loop of swipes, each followed by a random
 * emotion. The motion mode doubles as the record of whether he is seated, so a run that starts in
 * the seat goes straight to watching. The watching flag goes up at the start and survives success,
 * because he is still sitting then. The watched flag goes up after the whole routine has run, so
 * an interrupted run leaves it alone.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Mechanic.Tablet;

/// <summary>Goes to his seat and swipes through pages. He stays seated until a standing-up action runs.</summary>
public sealed class SitToWatchTablet : CharacterAction
{
    private const float StandingBodyLookWeight = 0.5f;

    /// <summary>Half-turns.</summary>
    private const float SeatTolerance = 0.0025f;

    // Seconds.
    private const float ArrivalPause = 0.5f;
    private const float SitDownTime = 2f;
    private const float ScrollDelay = 0.75f;
    private const float SwipeTime = 1.5f;
    private const float ReactionTime = 1.6f;
    private const float ClosingPause = 1.25f;

    private static readonly int[] Reactions = [Emotions.Happy, Emotions.Sad, Emotions.Angry];

    internal int watchingBlackboardState;
    internal int watchedBlackboardState;

    /// <summary>Seconds, not counting the swipes.</summary>
    [SetByContent]
    internal float watchingTVDuration = 5f;

    /// <summary>Seconds between two swipes.</summary>
    internal Vector2 actionDurationRange = new(3f, 6f);

    /// <summary>The location that he walks to.</summary>
    internal int _tabletWatchPlace;

    /// <summary>What he faces before he sits.</summary>
    internal Transform _prepareToSitLocation;

    /// <summary>Where his root ends up.</summary>
    internal Transform _sitLocation;

    private TabletLogic _tabletLogic;

    /// <summary>
    /// Turns false as soon as SitDown changes the mode, so he counts as seated while still lowering
    /// himself.
    /// </summary>
    private bool IsOnHisFeet => Mover.ActorMode == ActorMotionMode.Controlled;

    protected override void OnActionInitialized() => _tabletLogic = Scene.Require<TabletLogic>();

    protected override void OnActionBegin() => Blackboard.SetValue(watchingBlackboardState, true);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        // Seated, he could never finish the walk.
        if (IsOnHisFeet)
        {
            Locator.SetTargetLocation(_tabletWatchPlace);
            yield return Wait.For(MoveByPath(needToStopAtEnd: true));
            yield return Wait.For(SitDown());
        }

        yield return Wait.For(Watch());
        yield return Pause(ClosingPause);
        Blackboard.SetValue(watchedBlackboardState, true);
    }

    /// <summary>
    /// A run cut short in the seat changes nothing here: the flag, the locked movement and the
    /// animation mode stay for a standing-up action to undo. A run cut short on his feet or by a
    /// fall is undone on the spot.
    /// </summary>
    protected override void OnCompleteAction(bool success)
    {
        // Called away before he sat, he has no seat to get up from either.
        if (success || !(Ragdoll.IsFallen || IsOnHisFeet))
            return;

        Blackboard.SetValue(watchingBlackboardState, false);
        Mover.StopMoving();
        Mover.CanMove = true;
        Mover.SetMode(ActorMotionMode.Controlled);
        Look.BodyWeightMultiplier = StandingBodyLookWeight;
    }

    private IEnumerator<Wait> SitDown()
    {
        Look.BodyWeightMultiplier = 0f;
        yield return Pause(ArrivalPause);
        // The turn comes before the mode change and the movement lock, while he can still be
        // steered.
        yield return TurnTo(_prepareToSitLocation.Position, SeatTolerance);

        Mover.SetMode(ActorMotionMode.AnimationBased);
        Mover.StopMoving();
        Mover.CanMove = false;
        Play(MechanicAnimatons.StayToSit);
        Mover.MatchRootTarget(MechanicAnimatons.StayToSit, _sitLocation.Position, _sitLocation.Rotation, 0f, 1f);
        yield return Pause(SitDownTime);
        Play(MechanicAnimatons.Sit);
    }

    private IEnumerator<Wait> Watch()
    {
        LookAtTablet();
        var untilSwipe = actionDurationRange.RandomBetween();
        // Time stands still here during a swipe. With the defaults of 5 seconds and a wait of 3 to
        // 6, he swipes once at most, and a draw above 5 gives no swipe.
        for (var watched = 0f; watched < watchingTVDuration; watched += Time.FixedDeltaTime)
        {
            if (untilSwipe > 0f)
                untilSwipe -= Time.FixedDeltaTime;
            else
            {
                untilSwipe = actionDurationRange.RandomBetween();
                yield return Wait.For(Swipe(Random.Pick(Reactions)));
            }

            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator<Wait> Swipe(int emotion)
    {
        LookAtTablet();
        // The page starts to move 0.75 seconds in, halfway through the swipe; with the tablet's
        // default scroll of 0.5 seconds it rests at 1.25, before the hand is done.
        _tabletLogic.ScrollNextPage(ScrollDelay);
        Play(MechanicAnimatons.Swipe);
        yield return Pause(SwipeTime);
        Play(MechanicAnimatons.Sit);

        Feel(emotion);
        yield return Pause(ReactionTime);
        StopFeeling(emotion);
    }

    private void LookAtTablet()
    {
        Look.SetLookAtTarget(_tabletLogic.Transform);
        (Look.BodyWeightMultiplier, Look.LookAtWeight) = (0f, 1f);
    }
}
