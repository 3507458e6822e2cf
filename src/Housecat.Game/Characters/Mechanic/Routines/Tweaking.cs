/*
 * Runs the nail-beating chore in three stages: reach out, hammer, draw back. The left hand is
 * pinned to its goal by IK, whose weight is blended up at the start, dropped while a hit finger
 * hurts and blended down at the end. All blends go through LerpEffectorWeight, so that only one
 * runs at a time.
 */
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Anatomy.HeldProps;

namespace Housecat.Game.Characters.Mechanic.Routines;

/// <summary>Hammers at a nail that his left hand holds, and sooner or later hits his finger.</summary>
public sealed class Tweaking : GarageChore
{
    // Seconds.
    private const float SafeTime = 2f;
    private const float FlinchTime = 0.1f;
    private const float PainTime = 1f;
    private const float ReachBackTime = 0.5f;

    internal int _tweakingState;
    internal int _tweakedState;

    /// <summary>Where the left hand goes.</summary>
    internal Transform _handGoal;

    // Seconds.
    internal float _startEndDuration = 1f;
    internal float _duration;

    /// <summary>For each physics step.</summary>
    [SetByContent]
    internal float _chanceToHitFinger = 0.2f;

    /// <summary>
    /// The blend that was started last, kept so that the next one can stop it.
    /// </summary>
    private Tween? _ikWeightAnim;

    protected override int DoingState => _tweakingState;
    protected override int DoneState => _tweakedState;

    private IkGoal LeftHand => IK.IK!.LeftHand;

    protected override IEnumerator<Wait> WorkAtPoint()
    {
        LeftHand.Target = _handGoal;
        Module<HammerWeapon>().Show();
        Play(MechanicAnimatons.BeatNailStart);
        Say(Voice.FirstActionSound);
        LerpEffectorWeight(1f, _startEndDuration);
        yield return Pause(_startEndDuration);

        yield return Wait.For(Hammer());

        Play(MechanicAnimatons.BeatNailEnd);
        LerpEffectorWeight(0f, _startEndDuration);
        yield return Pause(_startEndDuration);
    }

    protected override void TidyUp()
    {
        // Zero duration drops the hand at once and stops a blend that is still running, so an
        // interrupted chore doesn't leave it pinned.
        LerpEffectorWeight(0f, duration: 0f);
        Module<HammerWeapon>().Hide();
        base.TidyUp();
    }

    private IEnumerator<Wait> Hammer()
    {
        Play(MechanicAnimatons.BeatNail);
        var hasHitFinger = false;
        // The time spent in HitFinger isn't counted, so a hit makes the chore longer by the pain
        // and the turn.
        for (var elapsed = 0f; elapsed < _duration; elapsed += Time.FixedDeltaTime)
        {
            // Rolled at each step once SafeTime has passed, until the first hit. At 0.2 the odds
            // of being unhurt after ten rolls are about 0.11, so a hit comes soon; with a
            // _duration of 2 seconds or less it can't come at all.
            if (elapsed > SafeTime && !hasHitFinger && Random.Chance(_chanceToHitFinger))
            {
                hasHitFinger = true;
                yield return Wait.For(HitFinger());
            }

            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator<Wait> HitFinger()
    {
        // The hand must be free of the nail before the miss clip can move it.
        LerpEffectorWeight(0f, FlinchTime);
        Play(MechanicAnimatons.BeatNailMiss);
        yield return Pause(PainTime);
        yield return TurnTo(point.Position);
        Play(MechanicAnimatons.BeatNail);
        LerpEffectorWeight(1f, ReachBackTime);
    }

    private void LerpEffectorWeight(float target, float duration)
    {
        // Without this, two blends would write the same weights in turn.
        _ikWeightAnim?.Kill();
        if (duration == 0f)
            SetEffectorWeight(target);
        else
            _ikWeightAnim = Tweens.Value(LeftHand.PositionWeight, target, duration, SetEffectorWeight).For(this);
    }

    /// <summary>
    /// Position and rotation share one weight, which is why a blend can start from the position's
    /// alone.
    /// </summary>
    private void SetEffectorWeight(float weight) => LeftHand.PositionWeight = LeftHand.RotationWeight = weight;
}
