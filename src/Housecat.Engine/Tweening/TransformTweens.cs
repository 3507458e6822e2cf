/*
 * Wraps TweenSystem.To for the position, scale and rotation of a transform. Each method passes a
 * getter, a setter and an end value, then names the transform as target through For. The tween
 * system comes from the runtime of the transform's scene object. Tweens of different axes can run
 * side by side, but two that write the same component overwrite each other, and within a phase the
 * one made later wins.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Tweening;

/// <summary>Tweens of a transform. It is their target, so they die with it.</summary>
public static class TransformTweens
{
    extension(Transform transform)
    {
        internal TweenSystem Tweens => transform.SceneObject.Runtime.Tweens;

        // Also ends the shakes, punches and moves of TransformEffects, which have the same target.
        // Steps inside a sequence are passed over, so the sequence itself must be killed to stop
        // them. With complete set, tweens jump to their end and run the callbacks due, but endless
        // ones are just killed.
        public void KillTweens(bool complete = false) => transform.Tweens.Kill(transform, complete);

        // Writes the whole vector, so a tween of a single axis running at the same time is
        // overridden or overrides it, depending on which was made later.
        public Tween TweenPosition(Vector3 end, float duration) =>
            transform
                .Tweens.To(() => transform.Position, value => transform.Position = value, end, duration)
                .For(transform);

        // The setter reads the position afresh at each write and replaces X alone. Holding on to
        // the vector from the start would undo what a TweenY or TweenZ has done since.
        public Tween TweenX(float end, float duration) =>
            transform
                .Tweens.To(
                    () => transform.Position.X,
                    value => transform.Position = transform.Position.WithX(value),
                    end,
                    duration
                )
                .For(transform);

        // Run together with TweenX, each with its own ease and duration: ends of 5 and 3 take (0,
        // 0, 7) to (5, 3, 7).
        public Tween TweenY(float end, float duration) =>
            transform
                .Tweens.To(
                    () => transform.Position.Y,
                    value => transform.Position = transform.Position.WithY(value),
                    end,
                    duration
                )
                .For(transform);

        public Tween TweenZ(float end, float duration) =>
            transform
                .Tweens.To(
                    () => transform.Position.Z,
                    value => transform.Position = transform.Position.WithZ(value),
                    end,
                    duration
                )
                .For(transform);

        // The end is relative to the parent, so the move is carried along if the parent moves too.
        public Tween TweenLocalPosition(Vector3 end, float duration) =>
            transform
                .Tweens.To(() => transform.LocalPosition, value => transform.LocalPosition = value, end, duration)
                .For(transform);

        // Moves along the parent's X axis, which differs from the world's when the parent is
        // rotated.
        public Tween TweenLocalX(float end, float duration) =>
            transform
                .Tweens.To(
                    () => transform.LocalPosition.X,
                    value => transform.LocalPosition = transform.LocalPosition.WithX(value),
                    end,
                    duration
                )
                .For(transform);

        public Tween TweenLocalY(float end, float duration) =>
            transform
                .Tweens.To(
                    () => transform.LocalPosition.Y,
                    value => transform.LocalPosition = transform.LocalPosition.WithY(value),
                    end,
                    duration
                )
                .For(transform);

        public Tween TweenLocalZ(float end, float duration) =>
            transform
                .Tweens.To(
                    () => transform.LocalPosition.Z,
                    value => transform.LocalPosition = transform.LocalPosition.WithZ(value),
                    end,
                    duration
                )
                .For(transform);

        public Tween TweenScale(Vector3 end, float duration) =>
            transform
                .Tweens.To(() => transform.LocalScale, value => transform.LocalScale = value, end, duration)
                .For(transform);

        // Each axis starts from its own value, so the proportions may change on the way: (1, 2, 1)
        // with an end of 2 passes (1.5, 2, 1.5) halfway. The target is already set by the overload
        // called.
        public Tween TweenScale(float end, float duration) => transform.TweenScale(new Vector3(end), duration);

        public Tween TweenScaleX(float end, float duration) =>
            transform
                .Tweens.To(
                    () => transform.LocalScale.X,
                    value => transform.LocalScale = transform.LocalScale.WithX(value),
                    end,
                    duration
                )
                .For(transform);

        // Leaves X and Z as they are at each write, so a squash can pair this with TweenScaleX.
        public Tween TweenScaleY(float end, float duration) =>
            transform
                .Tweens.To(
                    () => transform.LocalScale.Y,
                    value => transform.LocalScale = transform.LocalScale.WithY(value),
                    end,
                    duration
                )
                .For(transform);

        /// <summary>Turns the shortest way.</summary>
        public Tween TweenRotation(Quaternion end, float duration) =>
            transform
                .Tweens.To(() => transform.Rotation, value => transform.Rotation = value, end, duration)
                .For(transform);

        // Blends by Blend.Rotations, which slerps between whole rotations, so there is no jump
        // where an Euler angle would wrap round at 360 degrees.
        public Tween TweenLocalRotation(Quaternion end, float duration) =>
            transform
                .Tweens.To(() => transform.LocalRotation, value => transform.LocalRotation = value, end, duration)
                .For(transform);
    }
}
