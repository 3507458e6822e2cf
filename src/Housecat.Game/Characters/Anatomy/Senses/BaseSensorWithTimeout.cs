using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Senses;

/// <summary>A sensor that is true for a while after an event.</summary>
public abstract class BaseSensorWithTimeout : ActorBaseSensor
{
    internal int _state;

    /// <summary>Seconds. An action that needs the state is interrupted when they run out.</summary>
    internal float _timeout = 2f;

    private float _expiresAt = float.NegativeInfinity;

    public bool Value => Time.Now < _expiresAt;

    public void ActivateSensor() => _expiresAt = Time.Now + _timeout;

    /// <summary>Keeps the value as it is until the next activation or reset.</summary>
    public void TryStopTimeoutCoroutine()
    {
        if (Value)
            _expiresAt = float.PositiveInfinity;
    }

    public override void GetData(StateMap world) => world.TryAdd(_state, Value);

    public override void ResetSensor()
    {
        _expiresAt = float.NegativeInfinity;
        OnResetSensor();
    }

    protected virtual void OnResetSensor() { }
}
