using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Routines;

/// <summary>
/// A running sequence of steps and waits. The runtime resumes what a behaviour starts. One that is made by hand goes on
/// only when its owner steps it, and so can be held. The <c>finally</c> blocks of its steps run however it ends.
/// </summary>
public sealed class Routine : IWaitable
{
    private readonly Clock _clock;
    private IEnumerator<Wait> _steps = Enumerable.Empty<Wait>().GetEnumerator();
    private Stack<IEnumerator<Wait>>? _callers;
    private Wait _wait;
    private int _waitingSince;
    private double _deadline;

    private double _steppedTime;
    private bool _isAdvancing;

    /// <summary>
    /// For whoever wants to take it through its steps. It can <see cref="Run"/> one sequence after another.
    /// </summary>
    public Routine(Clock clock) => _clock = clock;

    internal Routine(Behaviour host, IEnumerator<Wait> steps)
        : this(host.Runtime.Time) => (Host, _steps) = (host, steps);

    /// <summary>It ran to its end, was stopped, or lost its host.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Seconds that its owner has let pass for what it runs now.</summary>
    public float SteppedTime => (float)_steppedTime;

    /// <summary>What it is in the middle of, innermost first.</summary>
    public IEnumerable<IEnumerator<Wait>> Sequences => [_steps, .. _callers ?? []];

    /// <summary>Null when its owner steps it.</summary>
    internal Behaviour? Host { get; }

    private double GameTime => Host is null ? _steppedTime : _clock.ExactTime;

    private bool IsWaitOver =>
        _wait.Kind switch
        {
            WaitKind.Until => ((Func<bool>)_wait.Subject!)(),
            WaitKind.Waitable => ((IWaitable)_wait.Subject!).IsDone,
            WaitKind.Seconds => GameTime + Clock.Tolerance >= _deadline,
            WaitKind.RealSeconds => _clock.ExactRealTime + Clock.Tolerance >= _deadline,
            _ => true,
        };

    /// <summary>In place of what it has run so far. Nothing happens until the next <see cref="Step"/>.</summary>
    public void Run(IEnumerator<Wait> steps)
    {
        Stop();
        (_steps, _wait, _steppedTime, IsDone) = (steps, default, 0, false);
    }

    /// <summary>
    /// Takes it one physics step further, which is also how its seconds are counted. False once it has ended.
    /// </summary>
    public bool Step()
    {
        _steppedTime += _clock.FixedDeltaTime;
        if (!IsDone && IsWaitOver)
            Advance();
        return !IsDone;
    }

    public void Stop()
    {
        IsDone = true;
        if (!_isAdvancing)
            Unwind();
    }

    internal bool IsDue(ResumePoint point) =>
        _wait.Kind switch
        {
            WaitKind.EndOfFrame => point == ResumePoint.EndOfFrame,
            WaitKind.PhysicsStep => point == ResumePoint.PhysicsStep,
            _ when point != ResumePoint.Frame => false,
            WaitKind.Until or WaitKind.Waitable => IsWaitOver,
            _ => _clock.FrameCount != _waitingSince && IsWaitOver,
        };

    /// <summary>Runs up to the next wait that is not already over.</summary>
    internal void Advance()
    {
        _isAdvancing = true;
        try
        {
            while (!IsDone && !MoveNested()) { }
        }
        finally
        {
            _isAdvancing = false;
            if (IsDone)
                Unwind();
        }
    }

    /// <summary>Moves the innermost sequence on. True when the routine has to wait.</summary>
    private bool MoveNested()
    {
        if (!_steps.MoveNext())
        {
            if (_callers is { Count: > 0 })
                _steps = _callers.Pop();
            else
                IsDone = true;
            return false;
        }

        _wait = _steps.Current;
        switch (_wait.Kind)
        {
            case WaitKind.Nested:
                (_callers ??= new()).Push(_steps);
                _steps = (IEnumerator<Wait>)_wait.Subject!;
                // An owner sees each thing that its routine sets about before it begins.
                return Host is null && _callers.Count == 1;
            case WaitKind.Until or WaitKind.Waitable:
                return !IsWaitOver;
            default:
                _waitingSince = _clock.FrameCount;
                _deadline = _wait.Duration + (_wait.Kind == WaitKind.Seconds ? GameTime : _clock.ExactRealTime);
                return true;
        }
    }

    /// <summary>Lets whatever was cut short tidy up, from the inside out.</summary>
    private void Unwind()
    {
        _steps.Dispose();
        while (_callers?.TryPop(out var caller) == true)
            caller.Dispose();
    }
}
