/*
 * Builds tweens that read and write one property of a transform through closures, using the Shake,
 * Punch, Jump and Progress methods of TweenSystem. Shakes and punches read the resting value when
 * the tween starts, then write that value plus an offset, so they override other changes made to
 * the property meanwhile. Each tween takes the transform as its target, which is how KillTweens
 * finds it and how it ends when the scene object is destroyed.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Tweening;

/// <summary>Shakes and punches of a transform's local pose, and moves that are not straight.</summary>
public static class TransformEffects
{
    extension(Transform transform)
    {
        // The swings are drawn at this call, not when the tween starts, so loops repeat the same
        // ones. Their number is vibrato times duration, at least 2: 10 a second over 0.5 s makes
        // 5.
        public Tween ShakePosition(Shake shake, float duration) =>
            transform
                .Tweens.Shake(() => transform.LocalPosition, value => transform.LocalPosition = value, shake, duration)
                .For(transform);

        // The swings are added to the three Euler angles, not combined as a rotation.
        public Tween ShakeRotation(Shake shake, float duration) =>
            transform
                .Tweens.Shake(
                    () => transform.LocalEulerAngles,
                    value => transform.LocalEulerAngles = value,
                    shake,
                    duration
                )
                .For(transform);

        // The offset is added, not multiplied: a strength of 0.5 on a scale of 2 stays within
        // 1.5..2.5.
        public Tween ShakeScale(Shake shake, float duration) =>
            transform
                .Tweens.Shake(() => transform.LocalScale, value => transform.LocalScale = value, shake, duration)
                .For(transform);

        // With 5 swings and an elasticity of 1, the offsets are 1, -0.8, 0.6, -0.4 and 0 times the
        // punch. An elasticity of 0 turns the negative ones into 0, so the value returns to rest
        // without passing it.
        public Tween PunchPosition(Vector3 punch, float duration, int vibrato = 10, float elasticity = 1f) =>
            transform
                .Tweens.Punch(
                    () => transform.LocalPosition,
                    value => transform.LocalPosition = value,
                    punch,
                    duration,
                    vibrato,
                    elasticity
                )
                .For(transform);

        // Later swings last longer: of 5, the first takes 1/15 of the duration and the last 5/15.
        public Tween PunchRotation(Vector3 punch, float duration, int vibrato = 10, float elasticity = 1f) =>
            transform
                .Tweens.Punch(
                    () => transform.LocalEulerAngles,
                    value => transform.LocalEulerAngles = value,
                    punch,
                    duration,
                    vibrato,
                    elasticity
                )
                .For(transform);

        // A large punch can turn the scale negative: 1.5 on a scale of 1, in 5 swings, goes to 2.5
        // and then to -0.2.
        public Tween PunchScale(Vector3 punch, float duration, int vibrato = 10, float elasticity = 1f) =>
            transform
                .Tweens.Punch(
                    () => transform.LocalScale,
                    value => transform.LocalScale = value,
                    punch,
                    duration,
                    vibrato,
                    elasticity
                )
                .For(transform);

        /// <summary>Turns to face a point, as seen from where the transform is when the tween starts.</summary>
        public Tween TweenLookAt(Vector3 point, float duration)
        {
            // Shared by the two closures below. Seek runs OnStart before the first write, so both
            // are set by the time Slerp reads them.
            Quaternion from = default,
                to = default;
            return transform
                .Tweens.Progress(duration, t => transform.Rotation = Quaternion.Slerp(from, to, t).Normalized)
                .OnStart(() => (from, to) = (transform.Rotation, Quaternion.LookRotation(point - transform.Position)))
                .For(transform);
        }

        /// <summary>Hops to a world position in arcs of the given height.</summary>
        public Tween TweenJump(Vector3 end, float height, int jumps, float duration) =>
            transform
                .Tweens.Jump(
                    () => transform.Position,
                    value => transform.Position = value,
                    end,
                    height,
                    jumps,
                    duration
                )
                .For(transform);

        /// <summary>Follows a path in world space, at an even speed if the ease is linear.</summary>
        public Tween TweenPath(BezierPath path, float duration, bool facesAlong = false) =>
            transform
                .Tweens.Progress(
                    duration,
                    t =>
                    {
                        // The start position is not read, so the transform jumps onto the path at
                        // the first advance.
                        transform.Position = path.PointAt(t);
                        if (facesAlong)
                            transform.Rotation = Quaternion.LookRotation(path.DirectionAt(t));
                    }
                )
                .For(transform);
    }
}
