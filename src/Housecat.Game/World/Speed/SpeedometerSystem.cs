using Housecat.Game.Application.Scenes;

namespace Housecat.Game.World.Speed;

/// <summary>Measures all of a scene's speedometers once a frame, in one job.</summary>
public sealed class SpeedometerSystem : SceneBoundService
{
    /// <summary>A record takes nanoseconds, so smaller batches would cost more to hand out than to run.</summary>
    private const int BatchSize = 1024;

    private static readonly SpeedometerData AtRest = default;

    private readonly List<Speedometer> _speedometers = [];
    private readonly SpeedometerJob _job = new();
    private StepCounter _steps;
    private int _measuredCount;

    internal ref readonly SpeedometerData DataAt(int index) =>
        ref IsSystemReady && (uint)index < _measuredCount ? ref _job.SpeedometerDatas[index] : ref AtRest;

    /// <summary>Takes in a speedometer that was made after the scene loaded.</summary>
    internal void AddLatecomer(Speedometer speedometer)
    {
        if (IsSystemReady)
            Add(speedometer);
    }

    protected override void EnterScene()
    {
        foreach (var speedometer in Scene.FindAll<Speedometer>(includeInactive: true))
            Add(speedometer);
    }

    protected override void LeaveScene()
    {
        foreach (var speedometer in _speedometers)
            speedometer.IndexInSystem = Speedometer.Unlisted;
        _speedometers.Clear();
        _measuredCount = 0;
    }

    protected override void OnFrame()
    {
        if (!IsSystemReady)
            return;

        SamplePoses();
        _job.FixedDeltaTime = _steps.TakeSeconds(Time);
        _job.Time = Time.Now;
        Jobs.ScheduleParallel(_job, _measuredCount, BatchSize).Complete();
    }

    private void Add(Speedometer speedometer)
    {
        speedometer.IndexInSystem = _speedometers.Count;
        _speedometers.Add(speedometer);
    }

    private void SamplePoses()
    {
        if (_job.Poses.Length < _speedometers.Count)
        {
            Array.Resize(ref _job.Poses, _speedometers.Capacity);
            Array.Resize(ref _job.SpeedometerDatas, _speedometers.Capacity);
        }

        for (var i = 0; i < _speedometers.Count; i++)
            if (!_speedometers[i].IsDestroyed)
                _job.Poses[i] = new(_speedometers[i].Transform);

        // New records start from where their objects are now, so that being placed does not count as speed.
        for (; _measuredCount < _speedometers.Count; _measuredCount++)
            _job.SpeedometerDatas[_measuredCount] = new(_job.Poses[_measuredCount], Time.Now);
    }
}
