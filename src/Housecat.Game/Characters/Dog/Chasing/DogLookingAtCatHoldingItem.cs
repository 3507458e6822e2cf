/*
 * Walks the dog after the item its detection sensor last reported, then settles on a sniff if the
 * item is within reach, or on pining if the dog can get no nearer. OnPerformAction runs the loop,
 * and Sniff and Pine tell it through continueFollowing whether to go round again.
 * UpdateGrabbedItem is a check with a side effect: it swaps the watched item, so walking, sniffing
 * and pining poll it at each physics step.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Dog.Senses;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Dog.Chasing;

/// <summary>Follows what the cat has in its paw and sniffs it, or pines for it at the end of the chain.</summary>
public sealed class DogLookingAtCatHoldingItem : DogPursuit
{
    /// <summary>Seconds.</summary>
    private const float SniffTime = 5.6f;

    internal int _itemObservingState;
    internal InteractionObject[] _happyItems = [];
    internal InteractionObject[] _scaryItems = [];

    /// <summary>Metres.</summary>
    [SetByContent]
    internal float _distanceWhenCatGrabbing = 2f;

    /// <summary>The range of seconds that it pines.</summary>
    internal Vector2 _sadDurationRange;

    /// <summary>
    /// As a cosine, 0.7 means that an item off the walk grid is out of reach once it lies within
    /// about 46 degrees of the chain's line.
    /// </summary>
    [SetByContent]
    internal float _sadDot = 0.7f;

    private SurfaceMarker? _lastSurfaceMarker;
    private bool continueFollowing;

    protected override Transform Target => _lastSurfaceMarker!.Transform;
    protected override float Reach => _distanceWhenCatGrabbing;
    protected override float ChainDot => _sadDot;

    private DogItemDetectionSensor Sensor => field ??= Module<DogItemDetectionSensor>();
    private bool IsItemGone => _lastSurfaceMarker is not { IsDestroyed: false };

    /// <summary>Whether the cat has another item, which the dog now watches instead.</summary>
    public bool UpdateGrabbedItem(bool changeEmotion)
    {
        if (Sensor.LastSurfaceMarker is not { } item || item == _lastSurfaceMarker)
            return false;
        _lastSurfaceMarker = item;
        // Happy is tested first, so an item in both lists cheers the dog; one in neither leaves
        // its face alone.
        if (changeEmotion && Array.IndexOf(_happyItems, item.InteractionObject) >= 0)
            Feel(Emotions.Happy);
        else if (changeEmotion && Array.IndexOf(_scaryItems, item.InteractionObject) >= 0)
            Feel(DogEmotions.Scary);
        return true;
    }

    protected override void OnActionBegin()
    {
        RestoreIK();
        Blackboard.SetValue(_itemObservingState, true);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        continueFollowing = true;
        while (continueFollowing)
        {
            UpdateGrabbedItem(changeEmotion: true);
            var (hasArrived, targetReached) = (false, false);
            while (!hasArrived && !UpdateGrabbedItem(changeEmotion: true) && !IsItemGone)
            {
                StepTowards(Target.Position);
                hasArrived = CanGetNoNearer;
                // Arriving can also mean being held at the nearest point the chain allows. With
                // the default 2 m, an item 1.5 m away counts as reached; one 5 m away does not,
                // and leads to pining.
                targetReached = hasArrived && IsTargetClose;
                LookLowAt(Target);
                yield return Wait.PhysicsStep;
            }
            Mover.StopMoving();
            if (UpdateGrabbedItem(changeEmotion: true))
                continue;
            if (IsItemGone)
                yield break;
            yield return TurnTo(Target.Position);
            // If the item vanished during the turn, the top of the loop takes up a replacement
            // from the sensor or ends the run.
            if (UpdateGrabbedItem(changeEmotion: true) || IsItemGone)
                continue;
            if (!targetReached)
                yield return Wait.For(Pine());
            else if (CheckInAttackRange())
                yield return Wait.For(Sniff());
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        StopFeeling(Emotions.Happy);
        Sensor.ResetSensor();
        // Forgetting the item makes the same one count as new on the next run, so its emotion is
        // set again.
        _lastSurfaceMarker = null;
        Blackboard.SetValue(_itemObservingState, false);
        Look.FreeLookAtTarget();
        Mover.StopMoving();
    }

    private IEnumerator<Wait> Sniff()
    {
        Play(DogAnimations.Sniff);
        Say(Voice.FifthActionSound);
        for (var sniffTimer = 0f; sniffTimer < SniffTime; sniffTimer += Time.FixedDeltaTime)
        {
            yield return Wait.PhysicsStep;
            // Breaking off leaves continueFollowing true, so the dog goes after the item again; a
            // sniff that lasts its full time clears it.
            if (UpdateGrabbedItem(changeEmotion: true) || IsItemGone || !CheckInAttackRange())
            {
                Voice.StopCharacterSound();
                yield break;
            }
            LookLowAt(Target);
        }
        continueFollowing = false;
    }

    private IEnumerator<Wait> Pine()
    {
        StopFeeling(Emotions.Happy);
        continueFollowing = false;
        var duration = _sadDurationRange.RandomBetween();
        for (var waited = 0f; waited < duration && !IsItemGone; waited += Time.FixedDeltaTime)
        {
            LookLowAt(Target);
            yield return Wait.PhysicsStep;
            if (UpdateGrabbedItem(changeEmotion: false) || IsTargetClose || !IsTargetOutOfReach)
            {
                // Only an item within reach resumes the loop. One that is back inside the grid but
                // still beyond that distance ends the action.
                continueFollowing = IsTargetClose;
                yield break;
            }
        }
    }
}
