/*
 * Builds the robot's small movements as tween timelines on the head and the eyes, with pushes
 * through _robotMovement where the body joins in. Two endless routines, started in OnStart, blink
 * and glance at random while the emotion is Neutral; Agree goes with Fun and Sleeping with Sleep.
 * Nods and glances return to the rest pose that OnWake saves, so OnWake must come before them.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Robots;

// Its nods, glances and blinks. The numbers in each timeline are seconds, metres and degrees.
public sealed partial class PetRobot
{
    private const float NodAngle = 10f;
    private const float Glance = 0.01f;
    private const float GlanceTorque = 5f;
    private const float JoyForce = 20f;
    private const int JoyPushes = 20;
    private const float JoyTime = 3f;

    internal Transform _headTransform;

    private Quaternion _baseHeadRotation;
    private Vector3 _baseEyesPosition;
    private Sequence? _sleepingSequence;

    /// <summary>
    /// Each read draws a new pause.
    /// </summary>
    private Wait IdlePause => Wait.Seconds(Random.Range(2f, 5f));

    public void Agree()
    {
        // Five nods of 0.3 seconds take 1.5, half of the time before the target returns to
        // Neutral.
        Timeline().Append(TiltHead(NodAngle, 0.15f)).Append(RestHead(0.15f)).Looped(5);
        _robotMovement.AddMoveForce(JoyForce * JoyPushes);
        _targetEmotion = PetRobotEmotion.Fun;
        // Only the target is set, because SetNeutralReaction would also clear _loveMeter and lose
        // the full value that CheckNearSomeItem stores after the last wish.
        After(JoyTime, () => _targetEmotion = PetRobotEmotion.Neutral);
    }

    /// <summary>
    /// Kept in a field so that TryChangeEmotion can stop it; left alone, 1000 rounds of 5 seconds
    /// would run for over an hour.
    /// </summary>
    public void Sleeping() =>
        _sleepingSequence = Timeline().Append(TiltHead(NodAngle, 2f)).Append(RestHead(3f)).Looped(1000);

    public void LookLeft() => LookAside(isRight: false);

    public void LookRight() => LookAside(isRight: true);

    public void LookUp() =>
        Timeline()
            .Append(Eyes.TweenLocalY(_baseEyesPosition.Y + Glance, 0.2f))
            .Insert(0.1f, TiltHead(-10f, 0.2f))
            .Insert(0.7f, Eyes.TweenLocalY(_baseEyesPosition.Y, 0.1f))
            .Insert(0.8f, RestHead(0.4f));

    public void LookDown() =>
        Timeline()
            .Append(Eyes.TweenLocalY(_baseEyesPosition.Y - 1.5f * Glance, 0.2f))
            .Insert(0.2f, TiltHead(15f, 0.2f))
            .Insert(0.9f, Eyes.TweenLocalY(_baseEyesPosition.Y, 0.1f))
            .Insert(1f, RestHead(0.5f));

    /// <param name="speed">Seconds for one blink.</param>
    public void Blink(float speed, int blinkCount) =>
        Timeline()
            .Append(Eyes.TweenScaleY(0.1f, speed / 2f))
            .Append(Eyes.TweenScaleY(1f, speed / 2f))
            .Looped(blinkCount);

    /// <summary>
    /// The second push opposes the first with the same force, and the eyes go back to a saved
    /// position, so that repeated glances don't add up to a drift of the eyes.
    /// </summary>
    private void LookAside(bool isRight) =>
        Timeline()
            .Append(Eyes.TweenLocalX(_baseEyesPosition.X + (isRight ? Glance : -Glance), 0.2f))
            .InsertCallback(0.1f, () => _robotMovement.AddTurnForce(isRight, GlanceTorque))
            .Insert(0.7f, Eyes.TweenLocalX(_baseEyesPosition.X, 0.1f))
            .InsertCallback(0.8f, () => _robotMovement.AddTurnForce(!isRight, GlanceTorque));

    private Sequence Timeline() => Tweens.Sequence().For(this);

    private Tween TiltHead(float degrees, float duration) =>
        _headTransform.TweenLocalRotation(Quaternion.Euler(degrees, 0f, 0f), duration);

    private Tween RestHead(float duration) => _headTransform.TweenLocalRotation(_baseHeadRotation, duration);

    private IEnumerator<Wait> BlinkNowAndThen()
    {
        while (true)
        {
            // The emotion is checked before a blink and not during it, so a blink that has begun
            // plays on.
            while (CurrentEmotion != PetRobotEmotion.Neutral)
                yield return Wait.Frame;
            Blink(0.2f, Random.Range(1, 3));
            yield return IdlePause;
        }
    }

    private IEnumerator<Wait> LookAboutNowAndThen()
    {
        // The two nulls let some turns pass without a glance.
        Action?[] glances = [null, LookUp, LookDown, LookLeft, LookRight, null];
        while (true)
        {
            while (CurrentEmotion != PetRobotEmotion.Neutral)
                yield return Wait.Frame;
            Random.Pick(glances)?.Invoke();
            yield return IdlePause;
        }
    }
}
