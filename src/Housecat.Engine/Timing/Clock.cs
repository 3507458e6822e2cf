namespace Housecat.Engine.Timing;

/// <summary>Game time, in seconds. It moves only with frames, so a headless run is repeatable.</summary>
public sealed class Clock
{
    /// <summary>Seconds that a frame lasts, however many of them are drawn.</summary>
    public const float FrameLength = 1f / 60f;

    /// <summary>Forgives the rounding of a sum of frame times, so that 60 frames are a second.</summary>
    internal const double Tolerance = 1e-5;

    // Sums are doubles: a float stops resolving a frame after a few hours of play.
    private double _time;
    private double _stepTime;
    private double _loadTime;
    private float _frameDelta;

    /// <summary>The length of a physics step.</summary>
    public float FixedDeltaTime { get; set; } = 1f / 60f;

    /// <summary>The most that one frame may move game time, before scaling.</summary>
    public float MaximumDeltaTime { get; set; } = 1f / 3f;

    public float TimeScale
    {
        get;
        set => field = MathF.Max(0f, value);
    } = 1f;

    /// <summary>Drawings a second that the host aims for.</summary>
    public int TargetFrameRate { get; set; } = 60;

    public int FrameCount { get; private set; }

    /// <summary>How many physics steps have begun.</summary>
    public int StepCount { get; private set; }

    public bool IsInPhysicsStep { get; private set; }

    /// <summary>The length of this frame or, inside a physics step, of the step.</summary>
    public float DeltaTime => IsInPhysicsStep ? FixedDeltaTime : _frameDelta;

    public float UnscaledDeltaTime { get; private set; }

    /// <summary>Scaled time since the start or, inside a physics step, the time of that step.</summary>
    public float Now => (float)ExactTime;

    /// <summary>Time since the start, whatever the time scale and the largest frame delta.</summary>
    public float RealTime => (float)ExactRealTime;

    public float SinceSceneLoad => (float)Math.Max(0, ExactTime - _loadTime);

    internal double ExactTime => IsInPhysicsStep ? _stepTime : _time;

    internal double ExactRealTime { get; private set; }

    internal void BeginFrame(float realSeconds)
    {
        FrameCount++;
        UnscaledDeltaTime = realSeconds;
        ExactRealTime += realSeconds;
        _frameDelta = MathF.Min(realSeconds, MaximumDeltaTime) * TimeScale;
        _time += _frameDelta;
    }

    /// <summary>Enters the next physics step if one is due, and leaves the last one if not.</summary>
    internal bool NextStep()
    {
        IsInPhysicsStep = _stepTime + FixedDeltaTime <= _time + Tolerance;
        if (IsInPhysicsStep)
        {
            _stepTime += FixedDeltaTime;
            StepCount++;
        }

        return IsInPhysicsStep;
    }

    internal void MarkSceneLoad() => _loadTime = _time;
}
