namespace Housecat.Game.Application.Transitions;

/// <summary>Leads on when it has been held.</summary>
public sealed class TransitionButton : HoldAction
{
    protected override void OnHeld() => ActivateTransition();
}
