/*
 * Measures the speed of its own transform every frame and exposes the results as read-only
 * properties. OnWake stores the first pose and time as the baseline, and OnFrame compares each new
 * pose with what SpeedometerData remembers. Position and rotation are remembered separately, so
 * one baseline can move on while the other stays.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// A speedometer that measures itself. Unlike the shared kind, it keeps its last directions while at rest.
/// </summary>
public sealed class SpeedometerLocal : Behaviour
{
    internal Label? _worldLinearSpeedDebug;
    internal Label? _localLinearSpeedDebug;
    internal Label? _worldAngularSpeedDebug;
    internal Label? _localAngularSpeedDebug;

    private SpeedometerData _data;
    private StepCounter _steps;

    public float WorldLinearSpeed => _data.WorldLinearSpeed;

    public float LocalLinearSpeed => _data.LocalLinearSpeed;

    public float WorldAngularSpeed => _data.WorldAngularSpeed;

    public float LocalAngularSpeed => _data.LocalAngularSpeed;

    public Vector3 DirectionGlobal => _data.WorldDirection;

    public Vector3 DirectionLocal => _data.LocalDirection;

    protected override void OnWake()
    {
        _data = new(new PoseSample(Transform), Time.Now);
        // The returned seconds are dropped; the call is made for its effect on the counter, which
        // OnFrame reads next.
        _steps.TakeSeconds(Time);
    }

    protected override void OnFrame()
    {
        var pose = new PoseSample(Transform);
        // When this is false, the directions and the remembered position both stay as they were,
        // and a later frame is compared with that older position.
        if (_data.MeasureLinear(pose, _steps.TakeSeconds(Time)))
        {
            _data.MeasureDirections(pose);
            _data.RememberPosition(pose);
        }

        if (_data.MeasureAngular(pose, Time.Now))
            _data.RememberRotation(pose, Time.Now);

        _worldLinearSpeedDebug?.Text = $"{WorldLinearSpeed}";
        _localLinearSpeedDebug?.Text = $"{LocalLinearSpeed}";
        _worldAngularSpeedDebug?.Text = $"{WorldAngularSpeed}";
        _localAngularSpeedDebug?.Text = $"{LocalAngularSpeed}";
    }
}
