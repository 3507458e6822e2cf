using Housecat.Engine.Physics;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>Fells an actor who steps or sits on a drawing pin.</summary>
public sealed class PinButtonAffector : ActorAffector
{
    internal PinButton[] pinButtons = [];
    internal float _pinButtonImpulse = 5;

    protected override void OnEnable()
    {
        foreach (var pin in pinButtons)
            pin.OnCharacterTouched += OnCharacterTouchedPinButton;
    }

    protected override void OnDisable()
    {
        foreach (var pin in pinButtons)
            pin.OnCharacterTouched -= OnCharacterTouchedPinButton;
    }

    private void OnCharacterTouchedPinButton(PinButton pin, Rigidbody body) =>
        Trip(body, pin.Rigidbody, _pinButtonImpulse);
}
