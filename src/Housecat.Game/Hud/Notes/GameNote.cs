/*
 * Turns the events of the mole and mouse games into short messages on the info panel. Both games
 * are looked up once at the start, and a scene may lack either, in which case its events are
 * simply not subscribed to. Every handler ends in Say, which looks the panel up anew and does
 * nothing without one.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Props.MoleGames;
using Housecat.Game.Props.MouseGames;

namespace Housecat.Game.Hud.Notes;

/// <summary>Says how the games of moles and of mice went, as no score board is in view when their time is up.</summary>
public sealed class GameNote : Behaviour
{
    private MoleHunter? _moles;
    private MouseLauncher? _mice;

    protected override void OnStart()
    {
        (_moles, _mice) = (Scene.Find<MoleHunter>(), Scene.Find<MouseLauncher>());
        _moles?.OnTimeOvered += CountMoles;
        _mice?.OnLaunched += ExplainMice;
        _mice?.OnMousesCatch += CheerForMice;
        _mice?.OnTimeOvered += CountMice;
    }

    protected override void OnDestroy()
    {
        _moles?.OnTimeOvered -= CountMoles;
        _mice?.OnLaunched -= ExplainMice;
        _mice?.OnMousesCatch -= CheerForMice;
        _mice?.OnTimeOvered -= CountMice;
    }

    /// <summary>
    /// Runs only as a handler of the game found at the start, so _moles is set here. The score is
    /// read when time is up.
    /// </summary>
    private void CountMoles() =>
        Say(
            _moles!.Score switch
            {
                0 => "Time's up! Not one mole. They are giggling down there.",
                1 => "Time's up! You bopped one mole.",
                var score => $"Time's up! You bopped {score} moles!",
            }
        );

    private void ExplainMice() => Say("Bring them all back to their holes: E takes a mouse, and E puts it in.");

    private void CheerForMice() => Say("All four mice are home, and you beat the clock!");

    /// <summary>
    /// The count comes with the event, so the launcher isn't asked: 0 and 1 have wordings of their
    /// own, and 3 gives "3 mice".
    /// </summary>
    private void CountMice(int home) =>
        Say(
            home switch
            {
                0 => "Time's up! They found the way home without you.",
                1 => "Time's up! You brought one mouse home.",
                _ => $"Time's up! You brought {home} mice home.",
            }
        );

    /// <summary>
    /// No seconds are passed, so the panel's own reading time applies.
    /// </summary>
    private void Say(string text) => Scene.Find<InfoPanelHUD>()?.Tell(text, CardRank.News);
}
