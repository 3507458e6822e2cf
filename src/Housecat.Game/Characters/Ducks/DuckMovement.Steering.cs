using Housecat.Engine.Maths;
using Housecat.Engine.Physics;

namespace Housecat.Game.Characters.Ducks;

// Heading for the target, hopping and balancing.
public sealed partial class DuckMovement
{
    /// <summary>Metres along the ground within which the target is reached.</summary>
    [SetByContent]
    internal float _targetDistance = 0.5f;

    /// <summary>The gain of the steering.</summary>
    internal float _acceleration = 1f;

    /// <summary>Metres a second squared.</summary>
    [SetByContent]
    internal float _maxAcceleration = 1f;

    // The balance, as angular accelerations.
    internal float _groundSpring = 10000f;
    internal float _waterSpring = 5000f;
    internal float _damper = 10f;
    internal float _forceLimit = float.PositiveInfinity;

    /// <summary>Per second: how fast the wanted heading turns to the target.</summary>
    [SetByContent]
    internal float _balanceSmoothSpeed = 10f;

    /// <summary>Metres a second.</summary>
    [SetByContent]
    internal float _jumpForce = 1f;

    /// <summary>Seconds of walking between two looks for an obstacle.</summary>
    internal float _jumpCooldown = 1f;

    private Quaternion _targetRotation;
    private bool _targetReached;
    private float _jumpTimer;

    /// <summary>Metres a second.</summary>
    public float MaxSpeed { get; set; } = 1f;

    public Vector3 TargetPosition
    {
        get;
        set => (field, _targetReached) = (value, false);
    }

    public Vector3 CalculateForce(Vector3 direction)
    {
        var shortfall = (direction.Normalized * MaxSpeed - _velocity).WithY(0f);
        return Vector3.ClampMagnitude(shortfall * (_acceleration / Time.FixedDeltaTime), _maxAcceleration);
    }

    public Vector3 CalculateTorque(Quaternion targetRotation)
    {
        (targetRotation * _rigidbody.Rotation.Inverted).ToAngleAxis(out var degrees, out var axis);
        var error = axis * (Scalar.DeltaAngle(0f, degrees) * Scalar.DegToRad);
        return error * (IsPond ? _waterSpring : _groundSpring) - _rigidbody.AngularVelocity * _damper;
    }

    private void Steer()
    {
        var toTarget = (TargetPosition - _rigidbody.Position).WithY(0f);
        _targetReached |= toTarget.Length() < _targetDistance;
        if (_targetReached)
            return;
        _targetRotation = Quaternion.SlerpClamped(
            _targetRotation,
            Quaternion.LookRotation(toTarget),
            Time.FixedDeltaTime * _balanceSmoothSpeed
        );
        _rigidbody.AddForce(CalculateForce(toTarget), ForceMode.Acceleration);
        if (!IsPond && CheckNeedJump())
            _rigidbody.AddForce(Vector3.Up * _jumpForce, ForceMode.VelocityChange);
    }

    private bool CheckNeedJump()
    {
        if (_jumpTimer < _jumpCooldown)
        {
            _jumpTimer += Time.FixedDeltaTime;
            return false;
        }
        _jumpTimer = 0f;
        return Physics.Raycast(_rigidbody.Position, Transform.Forward.WithY(0f).Normalized, _rayLength, _groundLayers);
    }

    /// <summary>
    /// Given all at once: spread over the step, a spring this stiff would overshoot further each time.
    /// </summary>
    private void UpdateRotation()
    {
        var acceleration = Vector3.ClampMagnitude(CalculateTorque(_targetRotation), _forceLimit);
        _rigidbody.AddTorque(acceleration * Time.FixedDeltaTime, ForceMode.VelocityChange);
    }
}
