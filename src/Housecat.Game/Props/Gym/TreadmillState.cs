using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Events;

namespace Housecat.Game.Props.Gym;

/// <summary>Presses the cat down and carries it back while a treadmill runs.</summary>
public sealed class TreadmillState : Behaviour
{
    /// <summary>
    /// Metres a second for each newton. The movement sets the velocity outright, so a force alone moves nothing.
    /// </summary>
    private const float BeltSpeed = 0.14f;

    /// <summary>Newtons, and newtons gained per second.</summary>
    internal float _maxForce = 10f;

    internal float _forceAcceleration = 1f;

    private EnvironmentEventCollector _eventCollector;
    private PlayerMovement _playerMovement;
    private bool _isTreadmillActive;
    private float _currentForce;

    public void Construct(EnvironmentEventCollector eventCollector, PlayerMovement playerMovement) =>
        (_eventCollector, _playerMovement) = (eventCollector, playerMovement);

    public void OnTreadmillStateChanged(bool isRunning) => (_isTreadmillActive, _currentForce) = (isRunning, 0f);

    protected override void OnEnable() => _eventCollector.OnTreadmillStateChanged += OnTreadmillStateChanged;

    protected override void OnDisable() => _eventCollector.OnTreadmillStateChanged -= OnTreadmillStateChanged;

    protected override void OnPhysicsStep()
    {
        if (_isTreadmillActive)
        {
            _currentForce = Scalar.MoveTowards(_currentForce, _maxForce, _forceAcceleration * Time.DeltaTime);
            _playerMovement.Rigidbody.AddForce((Vector3.Down + Vector3.Back) * _currentForce);
        }
        _playerMovement.GroundVelocity = Vector3.Back * (_currentForce * BeltSpeed);
    }
}
