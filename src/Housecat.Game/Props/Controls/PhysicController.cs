using Housecat.Engine.Scenes;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Controls;

/// <summary>A control that the cat moves, and that reports where it stands as a small whole number.</summary>
public abstract class PhysicController : Behaviour
{
    public int _stateIndex;

    /// <summary>How fast it moved at the last change, in metres a second.</summary>
    protected float _applyLinearForce;

    /// <summary>How fast it turned at the last change, in degrees a second.</summary>
    protected float _applyAngularForce;

    private Speedometer? _speedometer;

    /// <summary>The control, its new state, and its linear and angular speed.</summary>
    public event Action<PhysicController, int, float, float>? OnStateChanged;

    public virtual void ChangeStateController(int stateIndex) => Report(stateIndex);

    public virtual void ResetStateController() => Report(0);

    protected override void OnWake() => _speedometer = Get<Speedometer>();

    private void Report(int stateIndex)
    {
        _applyLinearForce = _speedometer?.WorldLinearSpeed ?? 0f;
        _applyAngularForce = _speedometer?.WorldAngularSpeed ?? 0f;
        _stateIndex = stateIndex;
        OnStateChanged?.Invoke(this, stateIndex, _applyLinearForce, _applyAngularForce);
    }
}
