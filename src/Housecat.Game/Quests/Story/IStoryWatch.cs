using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Story;

/// <summary>The screens of the watch.</summary>
public enum ParentPanelType
{
    Tasks = 0,
    Transmission = 1,
    StandBy = 2,
}

/// <summary>
/// What the story needs of the cat's watch. The story decides; the watch shows, and reports by its two flags.
/// </summary>
public interface IStoryWatch
{
    bool IsTaskMenuOpen { get; }

    bool IsTransmissionPlaying { get; }

    void EnableWatch();

    void DisableWatch();

    void OpenTaskMenu();

    void SetAsReadyForNewPhase();

    void ChangeParentPanel(ParentPanelType type, float animationTime);

    /// <summary>Rings until the player opens the menu.</summary>
    void WaitAttention(float cooldown);

    void PlayTransmission(QuestPhase phase);

    void SetPhaseNameText(string text);

    /// <summary>
    /// Uses the previous task's panel, or else the first free one. Without a next task the panel empties.
    /// </summary>
    void SendTaskOnPanel(QuestTask? previousTask, QuestTask? nextTask);

    void ChangeSubTaskCounter(QuestTask task);

    void ShowFinishTasksText(bool allLocationsCompleted);
}
