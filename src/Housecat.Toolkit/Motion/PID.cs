using Housecat.Engine;

namespace Housecat.Toolkit.Motion;

/// <summary>
/// A proportional-integral-derivative controller. Numbers and vectors keep separate state; only vectors are limited.
/// </summary>
public sealed class PID
{
    public float Kp;
    public float Ki;
    public float Kd;
    public float MaxOutput = float.MaxValue;
    public float MaxIntegratorError = float.MaxValue;

    private float _previousError;
    private float _integral;
    private Vector3 _previousError3D;
    private Vector3 _integral3D;

    /// <summary>Over the length of the frame.</summary>
    public float Control(float setpoint, float current) => Control(setpoint, current, Runtime.Current.Time.DeltaTime);

    /// <summary>Over one physics step.</summary>
    public Vector3 Control(Vector3 setpoint, Vector3 current) =>
        Control(setpoint, current, Runtime.Current.Time.FixedDeltaTime);

    public float Control(float setpoint, float current, float deltaTime)
    {
        var error = setpoint - current;
        _integral += error * deltaTime;
        var output = Kp * error + Ki * _integral + Kd * (error - _previousError) / deltaTime;
        _previousError = error;
        return output;
    }

    public Vector3 Control(Vector3 setpoint, Vector3 current, float deltaTime)
    {
        var error = setpoint - current;
        _integral3D += error * deltaTime;
        if (_integral3D.Length() > MaxIntegratorError)
            _integral3D = Vector3.Normalize(_integral3D) * MaxIntegratorError;

        var output = Kp * error + Ki * _integral3D + Kd * (error - _previousError3D) / deltaTime;
        _previousError3D = error;
        if (output.Length() <= MaxOutput)
            return output;

        // While the output is at its limit the integral must not wind up.
        _integral3D -= error * deltaTime;
        return Vector3.Normalize(output) * MaxOutput;
    }

    public void Reset() =>
        (_previousError, _integral, _previousError3D, _integral3D) = (0, 0, Vector3.Zero, Vector3.Zero);
}
