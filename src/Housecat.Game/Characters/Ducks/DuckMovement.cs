using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Ducks;

/// <summary>
/// Pushes a duck's body towards a point, keeps it upright, and floats it on ponds. In the air it is helpless.
/// </summary>
public sealed partial class DuckMovement : Behaviour
{
    public const string SpeedParameter = "Speed";
    public const string CycleOffsetParameter = "CycleOffset";
    public const int SwimmingLayer = 1;

    /// <summary>Per second.</summary>
    private const float SwimBlendRate = 10f;

    // The animator's speed never reaches zero, or a duck at rest would freeze.
    private const float LeastWaddle = 0.1f;
    private const float LeastPaddle = 0.12f;
    private const float PaddlePerSpeed = 0.7f;

    private const float SwimVolume = 0.2f;

    internal DuckSounds _duckSounds;
    internal Animator _animator;
    internal Rigidbody _rigidbody;

    /// <summary>Of the ground and the water.</summary>
    internal LayerMask _groundLayers;

    /// <summary>Metres, of the rays that feel for the ground and for obstacles.</summary>
    internal float _rayLength = 0.2f;

    /// <summary>Per second.</summary>
    [SetByContent]
    internal float _velocitySmoothSpeed = 1f;

    /// <summary>Metres along the ground ray at which the water should be.</summary>
    [SetByContent]
    internal float _swimHeight = 0.1f;

    [SetByContent]
    internal float _swimForce = 1f;

    [SetByContent]
    internal float _swimDamper = 1f;

    private Vector3 _velocity;
    private bool _wasGrounded;

    [Uncalled]
    public Rigidbody Rigidbody => _rigidbody;

    /// <summary>The body's, wherever this component sits.</summary>
    public new Transform Transform => _rigidbody.Transform;

    /// <summary>Whether what it last stood on was water.</summary>
    public bool IsPond { get; private set; }

    protected override void OnWake()
    {
        (TargetPosition, _targetRotation) = (_rigidbody.Position, _rigidbody.Rotation);
        _animator.SetFloat(CycleOffsetParameter, Random.Value);
    }

    protected override void OnDisable() => _wasGrounded = false;

    protected override void OnPhysicsStep()
    {
        var origin = _rigidbody.Position + Vector3.Up * (_rayLength / 2f);
        var isGrounded = Physics.Raycast(
            origin,
            Vector3.Down,
            out var ground,
            _rayLength,
            _groundLayers,
            QueryTriggers.Ignore
        );
        var velocity = isGrounded ? _rigidbody.Velocity : Vector3.Zero;
        _velocity = Vector3.LerpClamped(_velocity, velocity, Time.FixedDeltaTime * _velocitySmoothSpeed);
        if (isGrounded)
            MoveOn(ground);
        else if (_wasGrounded)
            _duckSounds.StopSwimming();
        Animate(isSwimming: isGrounded && IsPond);
        _wasGrounded = isGrounded;
    }

    private void MoveOn(RaycastHit ground)
    {
        var wasPond = IsPond;
        IsPond = ground.Collider.Get<PondTag>() is not null;
        Steer();
        UpdateRotation();
        if (IsPond)
            Float(ground.Distance);
        if (!_wasGrounded)
            _duckSounds.PlayOneShotCharacterSound(
                IsPond ? _duckSounds.DuckWaterSplash : _duckSounds.DuckFall,
                Transform
            );
        // It may also wade in or out without ever leaving the ground.
        if (_wasGrounded && IsPond == wasPond)
            return;
        if (IsPond)
            _duckSounds.PlaySwimming(Transform, SwimVolume);
        else
            _duckSounds.StopSwimming();
    }

    private void Float(float distanceToWater)
    {
        var lift = (_swimHeight - distanceToWater) * _swimForce - Physics.Gravity.Y;
        _rigidbody.AddForce(Vector3.Up * lift - _rigidbody.Velocity * _swimDamper, ForceMode.Acceleration);
    }

    private void Animate(bool isSwimming)
    {
        var speed = _velocity.Length();
        _animator.SetFloat(
            SpeedParameter,
            isSwimming ? MathF.Max(LeastPaddle, PaddlePerSpeed * speed) : MathF.Max(LeastWaddle, speed)
        );
        _animator.SetLayerWeight(
            SwimmingLayer,
            Scalar.Lerp(
                _animator.GetLayerWeight(SwimmingLayer),
                isSwimming ? 1f : 0f,
                Time.FixedDeltaTime * SwimBlendRate
            )
        );
    }
}
