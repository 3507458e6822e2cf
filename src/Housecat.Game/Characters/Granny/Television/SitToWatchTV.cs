using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Granny.Television;

/// <summary>
/// Sits down, switches the television on and watches it. She stays seated until a standing-up action runs.
/// </summary>
public sealed partial class SitToWatchTV : CharacterAction
{
    internal const float StandingBodyLookWeight = 0.5f;

    // Seconds.
    private const float SwitchOffTime = 1.25f;
    private const float QuickCrossFade = 0.25f;

    // Shares of the sitting-down clip.
    private const float SettlingBegins = 0.3f;
    private const float SettlingEnds = 0.85f;

    /// <summary>
    /// Up from the moment she begins to sit, so that a plan which interrupts her knows to get her up.
    /// </summary>
    internal int watchingBlackboardState;
    internal int watchedBlackboardState;
    internal int sleepingBlackboardState;
    internal int busyBlackboardState;
    internal Vector3 directionToTV;

    /// <summary>How far her body stops following her gaze as she sits.</summary>
    internal Curve rootMovingCurve;
    internal float sitDownDuration;

    /// <summary>Seconds, not counting her reactions or the time she spends watching the cat.</summary>
    [SetByContent]
    internal float watchingTVDuration = 5f;

    /// <summary>Seconds between tries to switch the set back on.</summary>
    internal float tvSwitchCooldown = 2f;

    // Ranges of seconds: between two reactions, and of a nap.
    [SetByContent]
    internal Vector2 actionDurationRange = new(3f, 6f);

    [SetByContent]
    internal Vector2 sleepDurationRange = new(10f, 20f);

    internal DistanceCheckArea catTableArea;

    private DistanceCheckAgent _catAgent;
    private Transform _tvOnSofaSitPoint;
    private TVScreenTag _tvScreenTag;

    public void Construct(Locomotion cat) => _catAgent = cat.Presence;

    protected override void OnActionInitialized()
    {
        _tvOnSofaSitPoint = Scene.Require<TVOnSofaSitPointTag>().Transform;
        _tvScreenTag = Scene.Require<TVScreenTag>();
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        if (Mover.ActorMode == ActorMotionMode.Controlled)
        {
            yield return TurnAlong(AlongTheSofa());
            Mover.SetMode(ActorMotionMode.AnimationBased);
            Mover.CanMove = false;
            Mover.SetDesiredPosition(_tvOnSofaSitPoint.Position, directionToTV.Normalized);
        }

        Blackboard.SetValue(watchingBlackboardState, true);
        if (!Animator.IsState(GrannyAnimations.TVIdle, SharedAnimatorLayers.Base))
            yield return Wait.For(SitDown());

        yield return Wait.For(Watch());
        if (IsTVOn)
            TurnOffTV();
        yield return Pause(SwitchOffTime);
        Blackboard.SetValue(watchedBlackboardState, true);
    }

    protected override void OnCompleteAction(bool success)
    {
        PutRemoteDown();
        RestoreIK();
        Blackboard.SetValue(sleepingBlackboardState, false);
        Blackboard.SetValue(busyBlackboardState, false);
        if (!Ragdoll.IsFallen)
            return;

        Blackboard.SetValue(watchingBlackboardState, false);
        Mover.CanMove = true;
        Mover.SetMode(ActorMotionMode.Controlled);
        Look.BodyWeightMultiplier = StandingBodyLookWeight;
    }

    private bool IsCatOnTable() => _catAgent.Areas.Contains(catTableArea);

    /// <summary>Onwards, away from the side she came from.</summary>
    private Vector3 AlongTheSofa()
    {
        var side = Vector3.Cross(directionToTV, Vector3.Up);
        return Locator.PathPoints is [.., var before, var last] && Vector3.Dot(before - last, side) > 0f ? -side : side;
    }

    private IEnumerator<Wait> SitDown()
    {
        Play(GrannyAnimations.TVStayToSit);

        // A walk ends only roughly on its spot, and the clip alone would seat her as roughly.
        var seat = _tvOnSofaSitPoint.Position.WithY(Mover.WalkingYPosition);
        Mover.MatchRootTarget(
            GrannyAnimations.TVStayToSit,
            seat,
            Quaternion.LookRotation(directionToTV),
            SettlingBegins,
            SettlingEnds
        );
        yield return Pause(ActorAnimator.UsualFade);
        for (var t = 0f; t < 1f; t += Time.FixedDeltaTime / sitDownDuration)
        {
            Look.BodyWeightMultiplier = (1f - rootMovingCurve.Evaluate(t)) * StandingBodyLookWeight;
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator<Wait> Watch()
    {
        LookAtScreen();
        Play(GrannyAnimations.TVIdle);
        _tvMustBeOn = true;
        _switchCooldown = 0f;
        var untilReaction = actionDurationRange.RandomBetween();
        for (var watched = 0f; watched < watchingTVDuration; watched += Time.FixedDeltaTime)
        {
            if (!IsTVOn)
                TryToSwitchOn();
            else if (IsCatOnTable())
                yield return Wait.For(WatchCat());
            else if (untilReaction > 0f)
            {
                LookAtScreen();
                untilReaction -= Time.FixedDeltaTime;
            }
            else
            {
                untilReaction = actionDurationRange.RandomBetween();
                yield return Wait.For(React());
            }
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator<Wait> WatchCat()
    {
        Play(GrannyAnimations.TVWatchIdleToCloseCat, crossFade: QuickCrossFade);
        while (IsCatOnTable())
            yield return Wait.PhysicsStep;
        Play(GrannyAnimations.TVWatchCloseToIdleCat, crossFade: QuickCrossFade);
    }

    private void LookAtScreen()
    {
        // Unless she has turned to the cat beside her.
        if (!Look.IgnoreLookDirection)
            Look.SetLookAtTarget(_tvScreenTag.Transform.Position);
    }
}
