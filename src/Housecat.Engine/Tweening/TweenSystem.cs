using Housecat.Engine.Maths;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Tweening;

/// <summary>
/// Makes and runs tweens. One with neither a link nor a scene object as target outlives a scene load.
/// </summary>
public sealed class TweenSystem
{
    private readonly Runtime _runtime;
    private readonly List<Tween> _tweens = [];

    internal TweenSystem(Runtime runtime)
    {
        _runtime = runtime;
        runtime.Loop.On(FramePhase.StepTweens, () => Update(TweenPhase.PhysicsStep));
        runtime.Loop.On(FramePhase.Tweens, () => Update(TweenPhase.Frame));
        runtime.Loop.On(FramePhase.LateTweens, () => Update(TweenPhase.Late));
    }

    /// <summary>Multiplies the speed of all tweens but the unscaled ones.</summary>
    public float Speed { get; set; } = 1f;

    /// <summary>Takes a value from what it is when the tween starts to an end value.</summary>
    public Tween To(Func<float> get, Action<float> set, float end, float duration) =>
        new ValueTween<float>(this, Blend.Floats, get, set, end, duration);

    public Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float duration) =>
        new ValueTween<Vector2>(this, Blend.Vector2s, get, set, end, duration);

    public Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float duration) =>
        new ValueTween<Vector3>(this, Blend.Vector3s, get, set, end, duration);

    public Tween To(Func<Colour> get, Action<Colour> set, Colour end, float duration) =>
        new ValueTween<Colour>(this, Blend.Colours, get, set, end, duration);

    public Tween To(Func<Quaternion> get, Action<Quaternion> set, Quaternion end, float duration) =>
        new ValueTween<Quaternion>(this, Blend.Rotations, get, set, end, duration);

    /// <summary>Runs a value between two given ones.</summary>
    public Tween Value(float from, float to, float duration, Action<float> set) => To(() => from, set, to, duration);

    public Tween Value(Vector3 from, Vector3 to, float duration, Action<Vector3> set) =>
        To(() => from, set, to, duration);

    public Tween Value(Colour from, Colour to, float duration, Action<Colour> set) => To(() => from, set, to, duration);

    /// <summary>Runs a value from 0 to 1.</summary>
    public Tween Progress(float duration, Action<float> set) => Value(0f, 1f, duration, set);

    /// <summary>A delayed call, on game time unless it is made unscaled.</summary>
    public Tween After(float seconds, Action callback) => Progress(seconds, static _ => { }).OnComplete(callback);

    public Sequence Sequence() => new(this);

    public Tween Shake(Func<Vector3> get, Action<Vector3> set, Shake shake, float duration) =>
        new ShapedTween(this, get, set, shake.Plan(duration, _runtime.Random).Around, duration);

    /// <summary>Knocks a value aside and lets it spring back, past its rest by the elasticity (0..1).</summary>
    public Tween Punch(
        Func<Vector3> get,
        Action<Vector3> set,
        Vector3 punch,
        float duration,
        int vibrato = 10,
        float elasticity = 1f
    ) => new ShapedTween(this, get, set, Swings.OfPunch(punch, duration, vibrato, elasticity).Around, duration);

    /// <summary>Takes a position to another in arcs of the given height.</summary>
    public Tween Jump(Func<Vector3> get, Action<Vector3> set, Vector3 end, float height, int jumps, float duration)
    {
        return new ShapedTween(this, get, set, Arc, duration).Eased(Ease.OutQuad);

        Vector3 Arc(Vector3 start, float t)
        {
            var lift = height * Ease.OutQuad.Evaluate(Scalar.PingPong(t * 2f * Math.Max(1, jumps), 1f));
            return Vector3.Lerp(start, end, t).WithY(float.Lerp(start.Y, end.Y, Ease.OutQuad.Evaluate(t)) + lift);
        }
    }

    /// <summary>Kills the tweens of a target, but for those that are steps of a sequence.</summary>
    public void Kill(object target, bool complete = false)
    {
        for (int i = 0, count = _tweens.Count; i < count; i++)
        {
            if (Runs(_tweens[i]) && _tweens[i].Target == target)
                _tweens[i].Kill(complete);
        }
    }

    internal void Add(Tween tween) => _tweens.Add(tween);

    private static bool Runs(Tween tween) => tween is { IsDone: false, Parent: null };

    private void Update(TweenPhase phase)
    {
        var time = _runtime.Time;
        var unscaledDelta =
            phase == TweenPhase.PhysicsStep
                ? time.FixedDeltaTime / (time.TimeScale > 0f ? time.TimeScale : 1f)
                : time.UnscaledDeltaTime;

        // Tweens that callbacks make wait for the next pass.
        for (int i = 0, count = _tweens.Count; i < count; i++)
        {
            var tween = _tweens[i];
            if (!Runs(tween))
                continue;
            if (tween.Phase == phase)
                Advance(tween, tween.IsUnscaled ? unscaledDelta : time.DeltaTime * Speed);
            else if (tween.Phase == TweenPhase.Manual && tween.IsOrphaned)
                Advance(tween, 0f);
        }
        _tweens.RemoveAll(static tween => !Runs(tween));
    }

    private void Advance(Tween tween, float seconds)
    {
        try
        {
            if (seconds > 0f || tween.IsOrphaned)
                tween.Advance(seconds);
        }
        catch (Exception exception)
        {
            _runtime.Log.Exception(exception);

            // It would only throw again in every frame.
            _runtime.Log.Guard(tween.Stop);
        }
    }
}
