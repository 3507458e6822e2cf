namespace Housecat.Game.Props.CatHoles;

/// <summary>Leads on when it has been held.</summary>
public sealed class TransitionButton : HoldAction
{
    protected override void OnHeld() => ActivateTransition();
}
