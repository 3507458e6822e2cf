using Housecat.Engine.Maths;
using Housecat.Game.Cat.BodyRig.Hands;
using Housecat.Game.World.Events;

namespace Housecat.Game.Cat.BodyRig.States;

/// <summary>Presses the cat down and carries it back while a treadmill runs.</summary>
public sealed class TreadmillState : LocomotionState
{
    /// <summary>Newtons lost per second once it has stopped.</summary>
    private const float FadeRate = 10f;

    /// <summary>Metres a second for each newton. The movement sets the velocity outright, so a force alone moves nothing.</summary>
    private const float BeltSpeed = 0.14f;

    /// <summary>Newtons, and newtons gained per second.</summary>
    internal float _maxForce = 10f;
    internal float _forceAcceleration = 1f;

    private EnvironmentEventCollector _eventCollector;
    private bool _isTreadmillActive;
    private float _currentForce;

    public void Construct(EnvironmentEventCollector eventCollector) => _eventCollector = eventCollector;

    public void OnTreadmillStateChanged(bool isRunning) => (_isTreadmillActive, _currentForce) = (isRunning, 0f);

    public override bool CanEnterState(IList<MoveData> moveData) => _isTreadmillActive || _currentForce > 0f;

    public override void OnUpdate(IList<MoveData> moveData)
    {
        var (target, rate) = _isTreadmillActive ? (_maxForce, _forceAcceleration) : (0f, FadeRate);
        _currentForce = Scalar.MoveTowards(_currentForce, target, rate * Time.DeltaTime);
        Body.AddForce((Vector3.Down + Vector3.Back) * _currentForce);
        Locomotion._playerMovement.GroundVelocity = Vector3.Back * (_currentForce * BeltSpeed);
    }

    public override void OnExit() => Locomotion._playerMovement.GroundVelocity = Vector3.Zero;

    protected override void OnEnable() => _eventCollector.OnTreadmillStateChanged += OnTreadmillStateChanged;

    protected override void OnDisable() => _eventCollector.OnTreadmillStateChanged -= OnTreadmillStateChanged;
}
