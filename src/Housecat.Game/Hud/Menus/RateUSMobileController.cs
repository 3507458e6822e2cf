using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Hud.Menus;

/// <summary>
/// Asks for a rating after every story task that the player did, but for the very first, until the player has answered. It
/// waits until there is nothing else to read and everybody leaves the cat alone.
/// </summary>
public sealed class RateUSMobileController : Behaviour
{
    /// <summary>Seconds: the task may end in the middle of a jump.</summary>
    private const float Patience = 3f;

    internal RateUsPopup _rateUsPopup;
    internal Popup _taskCard;

    private QuestSystem _questSystem;
    private Routine? _asking;

    private ActorsContainer? Actors => field ??= Scene.Find<ActorsContainer>();

    private bool IsCatLeftAlone => Actors?.IsCatLeftAlone ?? true;

    /// <summary>Neither does the task's card show, nor is the message of a new phase due.</summary>
    private bool IsScreenFree =>
        !_taskCard.IsShowing && _questSystem.CurrentActivePhase is not { IsTransmissionShown: false } && IsCatLeftAlone;

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    public void RateUs()
    {
        if (Settings.GetInt(RateUsPopup.AnsweredKey, 0) < 1)
            _rateUsPopup.Show(Patience);
    }

    protected override void OnEnable() => _questSystem.OnStoryTaskCompleted += FollowTasks;

    protected override void OnDisable() => _questSystem.OnStoryTaskCompleted -= FollowTasks;

    private void FollowTasks()
    {
        if (
            _questSystem.FinishedStoryTasks.LastOrDefault() is not { TookEffort: true }
            || _questSystem.AllStoryTasks.Count(task => task.IsCompleted) <= 1
        )
            return;

        _asking?.Stop();
        _asking = StartRoutine(AskInPeace());
    }

    private IEnumerator<Wait> AskInPeace()
    {
        while (true)
        {
            yield return Wait.Until(() => IsScreenFree);
            RateUs();
            yield return Wait.Until(() => !_rateUsPopup.IsShowing || !IsCatLeftAlone);
            if (!_rateUsPopup.IsShowing)
                yield break;
            _rateUsPopup.Withdraw();
        }
    }
}
