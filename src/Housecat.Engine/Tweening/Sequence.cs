/*
 * Plays steps from a list sorted by start time. The building calls place each step and lengthen
 * Duration; later the inherited Seek calls Apply, which turns the position into a time, compares
 * it with the last one shown and moves the steps forwards or backwards. A step has the sequence as
 * its Parent, so TweenSystem passes over it. Insertion reads a step's delay, loops and duration,
 * so those must be set before.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Tweening;

/// <summary>
/// Tweens, waits and callbacks on one timeline. The steps run on the sequence's clock, not their own.
/// </summary>
public sealed class Sequence : Tween
{
    private readonly List<(float Start, Tween Tween)> _steps = [];
    private float _lastAppendedAt;
    private float _time;

    internal Sequence(TweenSystem system)
        : base(system, 0f, Ease.Linear) { }

    /// <summary>Plays after everything added so far.</summary>
    public Sequence Append(Tween tween) => Insert(_lastAppendedAt = Duration, tween);

    /// <summary>Starts together with what was appended last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastAppendedAt, tween);

    public Sequence Insert(float time, Tween tween)
    {
        if (tween.Parent is not null || tween.HasStarted || tween.IsSpeedBased)
            throw new ArgumentException("A step must be a new tween with a fixed duration.", nameof(tween));
        var start = time + tween.Delay;
        tween.Parent = this;
        tween.Loops = Math.Max(1, tween.Loops);
        // Goes behind steps with the same start, so ties run in the order they were added. With no
        // such step FindLastIndex gives -1, hence index 0.
        _steps.Insert(_steps.FindLastIndex(step => step.Start <= start) + 1, (start, tween));
        // Two loops of 2 s with a delay of 0.5 s, inserted at 1, run from 1.5 to 5.5.
        Duration = MathF.Max(Duration, start + tween.TotalDuration);
        return this;
    }

    public Sequence AppendInterval(float seconds)
    {
        // A Join after this starts with the wait, not after it.
        _lastAppendedAt = Duration;
        Duration += MathF.Max(0f, seconds);
        return this;
    }

    public Sequence AppendCallback(Action callback) => Append(System.After(0f, callback));

    public Sequence InsertCallback(float time, Action callback) => Insert(time, System.After(0f, callback));

    private protected override void Apply(float position)
    {
        var (previous, time) = (_time, Scalar.Clamp01(position) * Duration);
        _time = time;
        if (time >= previous)
            PlayForwards(time);
        else
            PlayBackwards(previous, time);
    }

    private protected override void FinishLap(bool wasBackwards)
    {
        // Plays the lap out first, so that steps which a long frame jumps over still run their
        // callbacks.
        Apply(wasBackwards ? 0f : 1f);
        if (!IsYoyo && !IsDone)
            ShowStart();
    }

    private protected override void ShowStart()
    {
        _time = 0f;
        // Last to first, so that where several steps move one value, the earliest step's start
        // state is what remains.
        for (var i = _steps.Count - 1; i >= 0; i--)
            _steps[i].Tween.Rewind();
    }

    private protected override void OnKilled()
    {
        foreach (var (_, tween) in _steps)
            tween.Kill();
    }

    private void PlayForwards(float time)
    {
        for (var i = 0; i < _steps.Count && _steps[i].Start <= time + Clock.Tolerance; i++)
        {
            var (start, tween) = _steps[i];
            // A complete step is left alone until it is rewound, or its callbacks would run again.
            if (tween is { IsComplete: false, IsDone: false, IsOrphaned: false })
                tween.Seek(time >= Duration ? double.PositiveInfinity : time - start);
        }
    }

    private void PlayBackwards(float previous, float time)
    {
        for (var i = _steps.Count - 1; i >= 0; i--)
        {
            var (start, tween) = _steps[i];
            if (start > previous + Clock.Tolerance || tween.IsDone || tween.IsOrphaned)
                continue;
            // For a step over 1..3, going back from 4 to 2 seeks it to 1, and going on to 0.5
            // rewinds it without callbacks.
            if (time <= start)
                tween.Rewind();
            else if (time + Clock.Tolerance < start + tween.TotalDuration)
                tween.Seek(time - start);
        }
    }
}
