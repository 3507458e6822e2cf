/*
 * Decides at the start of a glance whether she may wave, then acts on it from Gesture, which the
 * base loop asks at each step. Once the delay is over and she isn't busy, she either sets off the
 * hug sensor or plays Wave, for which the base loop waits. StopWaving clears up after both, and
 * completion calls it too.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.CatWatching;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.People.Glances;

/// <summary>A glance that may turn into a wave, or an offer of a cuddle, if the cat looks back.</summary>
public sealed class LookAtWalkingCatSideAction : LookAtCatSideAction
{
    private const float WaveTime = 2.9f;

    // Seconds, or ranges of them.
    [SetByContent]
    internal Vector2 wavingCooldown = new(5f, 6f);
    internal Vector2 wavingDelay = new(1f, 1.5f);
    internal float wavingDuration = WaveTime;

    // Per cent.
    internal int chanceToSomeAction = 80;
    internal int waveOrLiftActionChance = 50;

    /// <summary>The least cosine at which the two count as facing each other.</summary>
    internal float minLookDot = 0.5f;

    /// <summary>The share of her speed that waving costs.</summary>
    internal float wavingSlowdownPercentage = 0.35f;
    internal bool isOnlyWaving;
    internal bool haveBusyState = true;
    internal int busyBlackboardState;
    internal int isHandWavingState;

    /// <summary>Must be due before she waves again.</summary>
    internal int reloadTimer;

    private CatDetectionSensor _catDetectionSensor;
    private CatWantsHugSensor? _catWantsHugSensor;
    private float _wavingDelay;
    private bool _waveToCat;
    private bool _hasTriedToWave;

    private bool IsBusy => haveBusyState && Blackboard.GetValue(busyBlackboardState);

    public void Construct(CatDetectionSensor catDetectionSensor, CatWantsHugSensor? catWantsHugSensor) =>
        (_catDetectionSensor, _catWantsHugSensor) = (catDetectionSensor, catWantsHugSensor);

    public void StopWaving()
    {
        // Cleared before the early return, so that it is false even when no wave was pending.
        Blackboard.SetValue(isHandWavingState, false);
        if (!_waveToCat)
            return;

        // An override of 0 is left as it is, and anything else goes back to full speed.
        if (Mover.SpeedOverridePercentage != 0f)
            Mover.OverrideMovementSpeed(1f);
        FadeOut(SharedAnimations.WaveToCat, SharedAnimatorLayers.UpperBody);
        _waveToCat = false;
        Timers.UpdateTimer(reloadTimer, wavingCooldown.RandomBetween());
    }

    protected override void OnActionInitialized()
    {
        Timers.UpdateTimer(reloadTimer, wavingCooldown.RandomBetween());
        base.OnActionInitialized();
    }

    protected override void OnActionBegin()
    {
        base.OnActionBegin();
        // Heads that face each other point opposite ways, with a cosine near -1, hence the minus.
        // Above 0.5 they are within 60 degrees of that.
        var areFaceToFace = -Ground.Alignment(CatHead.Forward, Ragdoll.Rig.Head.Forward) > minLookDot;
        _waveToCat = areFaceToFace && Utilities.FlipACoin(chanceToSomeAction) && Timers.IsTimerDone(reloadTimer);
        _wavingDelay = wavingDelay.RandomBetween();
        _hasTriedToWave = false;
    }

    protected override IEnumerator<Wait>? Gesture(float elapsed)
    {
        if (_waveToCat && !_hasTriedToWave && elapsed > _wavingDelay && !IsBusy)
        {
            // Set before the choice below, so that a glance has one try at most.
            _hasTriedToWave = true;
            if (
                !isOnlyWaving
                && Utilities.FlipACoin(waveOrLiftActionChance)
                && _catWantsHugSensor?.CheckPlace() == true
            )
                _catWantsHugSensor.ActivateSensor();
            // Without a hug sensor, or with one that didn't come on, she waves instead.
            if (_catWantsHugSensor is not { Value: true })
                return Wave();
        }

        // With a delay of 1.2 seconds this is due after 4.1 seconds of the glance, not counting
        // the wave itself, during which elapsed stands still. Losing the cat calls it off at once,
        // and a wave that hasn't begun is then dropped for this glance.
        if (_waveToCat && elapsed > wavingDuration + _wavingDelay || !_catDetectionSensor.CatDetected)
            StopWaving();
        return null;
    }

    protected override void OnCompleteAction(bool success)
    {
        // Done after every glance, waved or not. If a wave is still pending, StopWaving below
        // updates the same timer from wavingCooldown.
        Timers.UpdateTimer(reloadTimer, cooldown.RandomBetween());
        base.OnCompleteAction(success);
        StopWaving();
    }

    private IEnumerator<Wait> Wave()
    {
        // At most 0.65 of her speed with the default cost, while a lower override stays. Wave
        // doesn't undo this; StopWaving does.
        Mover.OverrideMovementSpeed(MathF.Min(Mover.SpeedOverridePercentage, 1f - wavingSlowdownPercentage));
        StopFeeling(Emotions.Happy);
        Play(SharedAnimations.WaveToCat, SharedAnimatorLayers.UpperBody);
        Say(Voice.GreetingSound);
        Blackboard.SetValue(isHandWavingState, true);
        yield return Pause(WaveTime);
        FadeOut(SharedAnimations.WaveToCat, SharedAnimatorLayers.UpperBody);
        Blackboard.SetValue(isHandWavingState, false);
    }
}
