namespace Housecat.Game.Props.CatHoles;

/// <summary>Leads on when it has been held.</summary>
public sealed class TransitionButton : HoldAction
{
    /// <summary>It is a bed, and the cat sleeps on the way.</summary>
    internal bool _isBed;

    protected override void OnHeld() => ActivateTransition();
}
