namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>Fells an actor who steps or sits on a drawing pin.</summary>
public sealed class PinButtonAffector : ActorAffector<PinButton>
{
    internal PinButton[] pinButtons = [];

    [SetByContent]
    internal float _pinButtonImpulse = 5;

    protected override PinButton[] Traps => pinButtons;

    protected override float? TrapImpulse => _pinButtonImpulse;
}
