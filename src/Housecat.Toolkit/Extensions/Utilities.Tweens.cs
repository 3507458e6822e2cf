/*
 * Builds ready-made animations for transforms: a looping pulse, two kinds of rocking and a jump.
 * SequenceFor starts each sequence on the target's own runtime and ties it to the target, and Rock
 * supplies the single swings that the tremble methods chain. Swing angles are fixed while the
 * sequence is being built, not when each step plays.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    private const float PulseScale = 0.925f;
    private const float PulseSqueezeShare = 0.165f;
    private const float PulseReleaseTime = 1.5f;

    /// <summary>Two breaths and a short rest, for ever.</summary>
    public static Sequence TweenLoopedPulse(this Transform target, float duration = 1.95f)
    {
        // Only the squeeze and the rest scale with the duration; each release takes
        // PulseReleaseTime. At 1.95 the squeeze lasts about 0.32 s, so one loop is 3 * 0.32 + 2 *
        // 1.5, or about 3.97 s.
        var squeezeTime = duration * PulseSqueezeShare;
        return SequenceFor(target).Append(Breath()).Append(Breath()).AppendInterval(squeezeTime).Looped();

        Sequence Breath() =>
            SequenceFor(target)
                .Append(target.TweenScale(PulseScale, squeezeTime).Eased(Ease.Linear))
                .Append(target.TweenScale(1f, PulseReleaseTime).Eased(Ease.OutElastic));
    }

    /// <summary>Rocks from side to side about the local Z axis and comes back to rest.</summary>
    public static Sequence TweenZTrembleRotate(
        this Transform target,
        float durationForOneDirection = 1.5f,
        float angle = 25f,
        int rotateCount = 5
    )
    {
        // The lower limit of 1 avoids dividing by zero. With the defaults a swing takes 0.3 s, and
        // the whole sequence 0.15 + 5 * 0.3 + 0.24 = 1.89 s.
        var swingTime = durationForOneDirection / Math.Max(1, rotateCount);
        // The first move covers half the arc of a full swing, so it gets half the time. It goes to
        // the negative side, which is why even swings go to the positive one.
        var sequence = SequenceFor(target).Append(Rock(target, -angle, swingTime * 0.5f));
        for (var swing = 0; swing < rotateCount; swing++)
            sequence.Append(Rock(target, swing % 2 == 0 ? angle : -angle, swingTime));
        return sequence.Append(Rock(target, 0f, swingTime * 0.8f));
    }

    /// <summary>Rocks to one side, then to the other, and stays there.</summary>
    public static Sequence TweenZTrembleRotateSmooth(
        this Transform target,
        float durationForOneDirection = 1.5f,
        float angle = 25f
    ) =>
        SequenceFor(target)
            .Append(Rock(target, -angle, durationForOneDirection / 4f))
            .Append(Rock(target, angle, durationForOneDirection / 4f));

    /// <summary>Jumps backwards: in flight the forward axis points away from the landing point.</summary>
    public static Tween TweenJumpLookAt(
        this Transform target,
        Vector3 endValue,
        float jumpPower,
        int numJumps,
        float duration,
        bool snapping = false
    )
    {
        // The getter and Fly are how the tween reads and writes the position, so Fly can set the
        // rotation in the same step.
        return target
            .SceneObject.Runtime.Tweens.Jump(() => target.Position, Fly, endValue, jumpPower, numJumps, duration)
            .For(target);

        void Fly(Vector3 position)
        {
            // The target still has its previous position here, so this must come before SetPose.
            // Raising the landing point to the new height keeps the direction almost level.
            // Directly over the landing point there may be no direction left, and the rotation is
            // kept.
            var away = (target.Position - endValue.WithY(position.Y)).Normalized;
            target.SetPose(
                snapping ? Vector3.Round(position) : position,
                away == Vector3.Zero ? target.Rotation : Quaternion.LookRotation(away)
            );
        }
    }

    private static Sequence SequenceFor(Transform target) => target.SceneObject.Runtime.Tweens.Sequence().For(target);

    /// <summary>
    /// The end rotation is worked out from the local rotation at the call. All swings of a sequence
    /// therefore turn from the same rest pose, and 0 degrees leads back to it. Building one while
    /// the target is tilted makes that tilt the rest pose.
    /// </summary>
    private static Tween Rock(Transform target, float degrees, float duration) =>
        target
            .TweenLocalRotation(target.LocalRotation * Quaternion.Euler(0f, 0f, degrees), duration)
            .Eased(Ease.InOutSine);
}
