/*
 * Follows one round of the mouse game through the launcher's events: the launch brings the
 * instructions, and either the catch or the end of time brings the result. All three go through
 * Say to the info panel. Without a launcher in the scene nothing is subscribed to and the note
 * stays quiet.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Props.MouseGames;

namespace Housecat.Game.Hud.Notes;

/// <summary>Says what the toy mice are let loose for, and how the hunt went.</summary>
public sealed class MouseNote : Behaviour
{
    private const float ReadingTime = 4f;

    private MouseLauncher? _game;

    protected override void OnStart()
    {
        _game = Scene.Find<MouseLauncher>();
        _game?.OnLaunched += Explain;
        _game?.OnMousesCatch += Cheer;
        _game?.OnTimeOvered += Tell;
    }

    /// <summary>
    /// Uses the launcher kept from the start, so that the handlers leave the same object they were
    /// added to.
    /// </summary>
    protected override void OnDestroy()
    {
        _game?.OnLaunched -= Explain;
        _game?.OnMousesCatch -= Cheer;
        _game?.OnTimeOvered -= Tell;
    }

    private void Explain() => Say("Bring them all back to their holes: E takes a mouse, and E puts it in.");

    private void Cheer() => Say("All four mice are home, and you beat the clock!");

    private void Tell(int home) =>
        Say(
            home switch
            {
                0 => "Time's up! They found the way home without you.",
                1 => "Time's up! You brought one mouse home.",
                _ => $"Time's up! You brought {home} mice home.",
            }
        );

    /// <summary>
    /// The panel is looked up for each message, and without one the message is dropped.
    /// </summary>
    private void Say(string text) => Scene.Find<InfoPanelHUD>()?.Tell(text, CardRank.News, ReadingTime);
}
