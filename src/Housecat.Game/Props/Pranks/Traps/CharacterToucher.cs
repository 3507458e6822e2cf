using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>A prank prop that reports a body it touches, and then nothing for a while.</summary>
public abstract class CharacterToucher<TSelf> : Behaviour
    where TSelf : CharacterToucher<TSelf>
{
    internal LayerMask _layers;

    /// <summary>Seconds between reports.</summary>
    internal float _detectDelay = 1f;

    private float _armedAt;

    public event Action<TSelf, Rigidbody>? OnCharacterTouched;

    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();

    protected bool IsArmed => Time.Now >= _armedAt;

    protected void Report(Collision collision)
    {
        if (IsArmed && collision.Rigidbody is { } body && _layers.Contains(body.SceneObject.Layer))
            Report(body);
    }

    protected void Report(Rigidbody body)
    {
        _armedAt = Time.Now + _detectDelay;
        OnCharacterTouched?.Invoke((TSelf)this, body);
    }
}
