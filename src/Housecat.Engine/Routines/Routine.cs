using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Routines;

/// <summary>A running sequence of steps and waits.</summary>
public sealed class Routine : IWaitable
{
    private readonly Clock _clock;
    private readonly int _hostEpoch;
    private IEnumerator<Wait> _steps;
    private Stack<IEnumerator<Wait>>? _callers;
    private Wait _wait;
    private int _waitingSince;
    private double _deadline;
    private bool _hasEnded;

    internal Routine(Behaviour host, IEnumerator<Wait> steps)
    {
        Host = host;
        _clock = host.Runtime.Time;
        _hostEpoch = host.RoutineEpoch;
        _steps = steps;
    }

    /// <summary>It ran to its end, was stopped, or lost its host.</summary>
    public bool IsDone => _hasEnded || _hostEpoch != Host.RoutineEpoch;

    internal Behaviour Host { get; }

    public void Stop() => _hasEnded = true;

    internal bool IsDue(ResumePoint point) =>
        _wait.Kind switch
        {
            WaitKind.EndOfFrame => point == ResumePoint.EndOfFrame,
            WaitKind.PhysicsStep => point == ResumePoint.PhysicsStep,
            _ when point != ResumePoint.Frame => false,
            WaitKind.Until or WaitKind.Waitable => IsConditionMet(),
            _ when _clock.FrameCount == _waitingSince => false,
            WaitKind.Seconds => _clock.ExactTime + Clock.Tolerance >= _deadline,
            WaitKind.RealSeconds => _clock.ExactRealTime + Clock.Tolerance >= _deadline,
            _ => true,
        };

    /// <summary>Runs up to the next wait that is not already over.</summary>
    internal void Advance()
    {
        while (!IsDone)
        {
            if (!_steps.MoveNext())
            {
                ReturnToCaller();
                continue;
            }

            _wait = _steps.Current;
            if (_wait.Kind == WaitKind.Nested)
            {
                (_callers ??= new()).Push(_steps);
                _steps = (IEnumerator<Wait>)_wait.Subject!;
            }
            else if (!IsConditionMet())
            {
                _waitingSince = _clock.FrameCount;
                _deadline = _wait.Duration + (_wait.Kind == WaitKind.Seconds ? _clock.ExactTime : _clock.ExactRealTime);
                return;
            }
        }
    }

    private void ReturnToCaller()
    {
        if (_callers is { Count: > 0 })
            _steps = _callers.Pop();
        else
            Stop();
    }

    private bool IsConditionMet() =>
        _wait.Kind switch
        {
            WaitKind.Until => ((Func<bool>)_wait.Subject!)(),
            WaitKind.Waitable => ((IWaitable)_wait.Subject!).IsDone,
            _ => false,
        };
}
