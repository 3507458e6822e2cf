using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Menus;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Offers;

/// <summary>Asks for a rating after every story task that the player did, until the player has answered once.</summary>
public sealed class RateUSMobileController : Component
{
    /// <summary>Seconds: the task may end in the middle of a jump.</summary>
    private const float Patience = 3f;

    internal RateUsPopup _rateUsPopup;

    private QuestSystem _questSystem;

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
        if (_questSystem.FinishedStoryTasks.LastOrDefault() is { TookEffort: true })
            RateUs();
    }
}
