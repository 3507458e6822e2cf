/*
 * Relays the listener's hit and throw events to its own subscribers, such as PawHitHandler, while
 * it is enabled, and times how long the hit pad is held. Construct has to come before OnEnable,
 * which subscribes to the listener.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Cat.Swiping;

/// <summary>Passes on the hit and throw presses. Disabling it stills the paw.</summary>
public sealed class PawHitInteractor : Behaviour
{
    /// <summary>
    /// PawHitHandler multiplies a throw's speed by this. With an empty paw it swipes instead, with
    /// a multiplier of 1 + 1 = 2.
    /// </summary>
    private const float ThrowPower = 1f;

    private PCInputListener _pcInputListener;

    public event Action? OnSimpleHit;
    public event Action<float>? OnThrowHit;

    /// <summary>Seconds for which the hit button has been held.</summary>
    public float PresTime { get; private set; }

    public void Construct(PCInputListener pcInputListener) => _pcInputListener = pcInputListener;

    public void Hit() => OnSimpleHit?.Invoke();

    protected override void OnEnable()
    {
        _pcInputListener.OnHitPressed += Hit;
        _pcInputListener.OnThrowPressed += Throw;
    }

    protected override void OnDisable()
    {
        _pcInputListener.OnHitPressed -= Hit;
        _pcInputListener.OnThrowPressed -= Throw;
    }

    protected override void OnFrame() => PresTime = _pcInputListener.HitInput > 0f ? PresTime + Time.DeltaTime : 0f;

    private void Throw() => OnThrowHit?.Invoke(ThrowPower);
}
