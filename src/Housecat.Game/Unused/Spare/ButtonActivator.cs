using Housecat.Engine.Scenes;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Unused.Spare;

/// <summary>Senses that a button is down by a short ray to the base beneath it.</summary>
public sealed class ButtonActivator : Behaviour
{
    /// <summary>Metres.</summary>
    public const float RestingLength = 0.012f;

    public float ActivatorLenght;

    internal LayerMask _chordLayerMask;
    internal Speedometer _speedometer;

    private bool _isActivatorHit;

    /// <summary>With the speed of the press.</summary>
    public event Action<float>? OnActivatorHit;
    public event Action? OnActivatorUp;

    protected override void OnStart() => ActivatorLenght = RestingLength;

    protected override void OnFrame()
    {
        var isHit = Physics.Raycast(Transform.Position, -Transform.Up, out _, ActivatorLenght, _chordLayerMask);
        if (isHit == _isActivatorHit)
            return;

        _isActivatorHit = isHit;
        if (isHit)
            OnActivatorHit?.Invoke(_speedometer.WorldLinearSpeed);
        else
            OnActivatorUp?.Invoke();
    }
}
