namespace Housecat.Game.Hud.Cards;

/// <summary>
/// A card that lies over the game. It knows how it comes and goes, and the <see cref="CardStage"/> when.
/// </summary>
public interface ICard
{
    void Appear();

    void Disappear();
}
