namespace Housecat.Game.Props.Computers.Screens;

/// <summary>Opens the game that its kind of content names.</summary>
public sealed class ScreenIcon : ScreenElement
{
    internal ScreenGamePlayer _gamePlayer;

    public override void DoubleClickAction() => _gamePlayer.OpenGame(SpecialContentType);
}
