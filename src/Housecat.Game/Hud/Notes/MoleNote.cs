using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Props.MoleGames;

namespace Housecat.Game.Hud.Notes;

/// <summary>Says how a game of moles went, since the cat leaves the cabinet's score board as the time is up.</summary>
public sealed class MoleNote : Behaviour
{
    private const float ReadingTime = 4f;

    private MoleHunter? _game;

    protected override void OnStart()
    {
        _game = Scene.Find<MoleHunter>();
        _game?.OnTimeOvered += Tell;
    }

    protected override void OnDestroy() => _game?.OnTimeOvered -= Tell;

    private void Tell() =>
        Scene
            .Find<InfoPanelHUD>()
            ?.Tell(
                _game!.Score switch
                {
                    0 => "Time's up! Not one mole. They are giggling down there.",
                    1 => "Time's up! You bopped one mole.",
                    var score => $"Time's up! You bopped {score} moles!",
                },
                CardRank.News,
                ReadingTime
            );
}
