using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Tweening;

/// <summary>Settings that are chained onto a tween right after it is made, before it goes into a sequence.</summary>
public static class TweenOptions
{
    extension<T>(T tween)
        where T : Tween
    {
        /// <summary>
        /// The default is out-quad, and linear for a sequence. The overshoot is that of the back eases.
        /// </summary>
        public T Eased(Ease ease, float overshoot = Easing.DefaultOvershoot)
        {
            (tween.Ease, tween.Overshoot, tween.EaseCurve) = (ease, overshoot, null);
            return tween;
        }

        /// <summary>Eases by a curve over the times 0..1.</summary>
        public T Eased(Curve curve)
        {
            tween.EaseCurve = curve;
            return tween;
        }

        public T Delayed(float seconds)
        {
            tween.Delay = seconds;
            return tween;
        }

        /// <summary>Plays this many times in all, each from the start.</summary>
        public T Looped(int times = Tween.Forever)
        {
            tween.Loops = times < 0 ? Tween.Forever : Math.Max(1, times);
            return tween;
        }

        /// <summary>Plays this many times in all, every second one backwards: 2 is there and back.</summary>
        public T Yoyo(int times = Tween.Forever)
        {
            tween.IsYoyo = true;
            return tween.Looped(times);
        }

        /// <summary>The end value is added to the start value.</summary>
        public T Relative()
        {
            tween.IsRelative = true;
            return tween;
        }

        /// <summary>The duration given is a speed, in units or degrees a second. Not for steps of a sequence.</summary>
        public T SpeedBased()
        {
            tween.IsSpeedBased = true;
            return tween;
        }

        /// <summary>Ignores the time scale, and so plays in the paused game.</summary>
        public T Unscaled()
        {
            tween.IsUnscaled = true;
            return tween;
        }

        public T During(TweenPhase phase)
        {
            tween.Phase = phase;
            return tween;
        }

        /// <summary>Kills the tween when the object is destroyed.</summary>
        public T LinkedTo(SceneObject sceneObject)
        {
            tween.Link = sceneObject;
            return tween;
        }

        /// <summary>Sets <see cref="Tween.Target"/>.</summary>
        public T For(object target)
        {
            tween.Target = target;
            return tween;
        }

        /// <summary>Runs once, after the delay.</summary>
        public T OnStart(Action callback)
        {
            tween.Started += callback;
            return tween;
        }

        public T OnUpdate(Action callback)
        {
            tween.Updated += callback;
            return tween;
        }

        public T OnComplete(Action callback)
        {
            tween.Completed += callback;
            return tween;
        }

        /// <summary>Runs however the tween ends: killed, or after it has completed.</summary>
        public T OnKill(Action callback)
        {
            tween.Killed += callback;
            return tween;
        }
    }
}
