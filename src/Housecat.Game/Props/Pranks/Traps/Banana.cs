using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>A peel that reports the characters who step on it.</summary>
public sealed class Banana : Behaviour
{
    internal LayerMask _layers;

    /// <summary>Seconds of quiet after each report.</summary>
    internal float _detectDelay = 1f;

    private float _quietUntil;

    public event Action<Banana, Rigidbody>? OnCharacterTouched;

    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();

    protected override void OnCollisionEnter(Collision collision)
    {
        if (Time.Now < _quietUntil || collision.Rigidbody is not { } body || !_layers.Contains(body.SceneObject.Layer))
            return;
        _quietUntil = Time.Now + _detectDelay;
        OnCharacterTouched?.Invoke(this, body);
    }
}
