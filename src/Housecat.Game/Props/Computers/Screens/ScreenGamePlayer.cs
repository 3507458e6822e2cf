/*
 * Holds three games in one window and shows at most one of them. OpenGame picks a game by content
 * type, switches the others off, starts it and grows the window; CloseGame switches them all off
 * and shrinks it. OnStart closes, so the games begin switched off.
 */
using Housecat.Game.Props.Computers.Games;

namespace Housecat.Game.Props.Computers.Screens;

/// <summary>Shows one of the computer's games.</summary>
public sealed class ScreenGamePlayer : ScreenWindow
{
    internal ComputerGame _dinoGame;
    internal ComputerGame _snakeGame;
    internal ComputerGame _spikesGame;

    [Uncalled]
    public event Action? OnGameOpen;

    [Uncalled]
    public event Action? OnGameClose;

    /// <summary>Does nothing for content that is no game.</summary>
    public void OpenGame(SpecialsContentType type)
    {
        var game = type switch
        {
            SpecialsContentType.DinoGame => _dinoGame,
            SpecialsContentType.SnakeGame => _snakeGame,
            SpecialsContentType.SpikesGame => _spikesGame,
            _ => null,
        };
        // None and PronFolder end here, and a game already showing is left as it is.
        if (game is null)
            return;
        // Switched on first, so that StartGame runs on an active object.
        ShowOnly(game);
        game.StartGame();
        OnGameOpen?.Invoke();
        SetOpen(true);
    }

    public void CloseGame()
    {
        ShowOnly(null);
        OnGameClose?.Invoke();
        SetOpen(false);
    }

    protected override void OnStart() => CloseGame();

    /// <summary>
    /// Null matches none of the games, so it switches them all off.
    /// </summary>
    private void ShowOnly(ComputerGame? shown)
    {
        foreach (var game in new[] { _dinoGame, _snakeGame, _spikesGame })
            game.SceneObject.SetActive(game == shown);
    }
}
