using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Tweening;

/// <summary>
/// A change over time. It runs from when it is made, and reads its start value when it first advances.
/// </summary>
public abstract class Tween : IWaitable
{
    /// <summary>A number of loops without end.</summary>
    public const int Forever = -1;

    private double _elapsed;
    private int _lap;

    private protected Tween(TweenSystem system, float duration, Ease ease)
    {
        (System, Duration, Ease) = (system, MathF.Max(0f, duration), ease);
        system.Add(this);
    }

    /// <summary>Seconds for one loop.</summary>
    public float Duration { get; private protected set; }

    /// <summary>Completed or killed.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Reached its end, as opposed to being killed on the way.</summary>
    public bool IsComplete { get; private set; }

    public bool IsPaused { get; set; }

    public bool IsPlaying => !IsDone && !IsPaused;

    /// <summary>
    /// How much of all its loops has passed, in 0..1 and not eased; of the present loop if it is endless.
    /// </summary>
    public float Progress { get; private set; }

    /// <summary>What it can be killed by. If that is part of a scene, the tween dies with it.</summary>
    public object? Target { get; internal set; }

    internal TweenSystem System { get; }
    internal Sequence? Parent { get; set; }
    internal SceneObject? Link { get; set; }
    internal Ease Ease { get; set; }
    internal float Overshoot { get; set; } = Easing.DefaultOvershoot;
    internal Curve? EaseCurve { get; set; }
    internal float Delay { get; set; }
    internal int Loops { get; set; } = 1;
    internal bool IsYoyo { get; set; }
    internal bool IsRelative { get; set; }
    internal bool IsSpeedBased { get; set; }
    internal bool IsUnscaled { get; set; }
    internal TweenPhase Phase { get; set; }
    internal Action? Started { get; set; }
    internal Action? Updated { get; set; }
    internal Action? Completed { get; set; }
    internal Action? Killed { get; set; }
    internal bool HasStarted { get; private set; }

    /// <summary>Seconds for all loops; an endless tween counts as one.</summary>
    internal float TotalDuration => Duration * Math.Max(1, Loops);

    internal bool IsOrphaned =>
        Link is { IsDestroyed: true }
        || Target is IDestroyable { IsDestroyed: true } or Transform { SceneObject.IsDestroyed: true };

    /// <summary>Moves the tween on by hand.</summary>
    public void Advance(float seconds)
    {
        if (IsOrphaned)
            Kill();
        if (!IsPlaying)
            return;
        _elapsed += seconds;
        if (_elapsed + Clock.Tolerance >= Delay)
            Seek(_elapsed - Delay);
    }

    /// <summary>
    /// Jumps to the end, with the callbacks that are due. An endless tween has no end and is only killed.
    /// </summary>
    public void Complete() => Kill(complete: true);

    /// <summary>Stops for good. Harmless on a tween that is done.</summary>
    public void Kill(bool complete = false)
    {
        if (complete && !IsDone && !IsComplete && Loops != Forever && !IsOrphaned)
            Seek(double.PositiveInfinity);
        Stop();
    }

    internal void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        OnKilled();
        Killed?.Invoke();
    }

    /// <summary>Shows the state at a time after the delay. Any callback may kill the tween on the way.</summary>
    internal void Seek(double time)
    {
        if (!HasStarted)
        {
            HasStarted = true;
            Started?.Invoke();
            Begin();
        }

        var isAtEnd = Loops != Forever && time + Clock.Tolerance >= TotalDuration;
        var laps = isAtEnd || Duration == 0f ? Math.Max(1, Loops) : Math.Max(0d, time) / Duration;
        var lap = isAtEnd ? Loops - 1 : (int)laps;
        var along = (float)(laps - lap);
        Progress = Loops == Forever ? along : (float)(laps / Loops);
        for (; _lap < lap && !IsDone; _lap++)
            FinishLap(IsBackwards(_lap));
        if (IsDone)
            return;
        _lap = lap;
        IsComplete = isAtEnd;

        var t = IsBackwards(lap) ? 1f - along : along;
        Apply(EaseCurve?.Evaluate(t) ?? Ease.Evaluate(t, Overshoot));
        if (!IsDone)
            Updated?.Invoke();
        if (isAtEnd && !IsDone)
            Finish();
    }

    /// <summary>Puts back the start state without callbacks, so that a sequence can play the tween again.</summary>
    internal void Rewind()
    {
        if (HasStarted && !IsDone && !IsOrphaned)
            ShowStart();
        (_lap, Progress, IsComplete) = (0, 0f, false);
    }

    /// <summary>Reads the start state.</summary>
    private protected virtual void Begin() { }

    /// <summary>Shows an eased position: 0 at the start, 1 at the end, and beyond them in an overshoot.</summary>
    private protected abstract void Apply(float position);

    private protected virtual void ShowStart() => Apply(0f);

    private protected virtual void FinishLap(bool wasBackwards) { }

    private protected virtual void OnKilled() { }

    private bool IsBackwards(int lap) => IsYoyo && lap % 2 == 1;

    private void Finish()
    {
        // A step of a sequence lives on, as the sequence may play it again.
        IsDone = Parent is null;
        Completed?.Invoke();
        if (Parent is not null)
            return;
        OnKilled();
        Killed?.Invoke();
    }
}
