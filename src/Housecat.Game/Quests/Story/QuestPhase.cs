using Housecat.Engine.Logging;
using Housecat.Engine.UI;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Story;

/// <summary>The cats who send transmissions.</summary>
public enum CatPersona
{
    FluffyTamsel = 0,
    ScratchyBrenvia = 1,
    SkinnyHarbeck = 2,
    SweetyOrmily = 3,
}

/// <summary>A chapter of a location's story: a transmission, then its tasks.</summary>
public sealed class QuestPhase(string name, List<QuestTask> tasks)
{
    /// <summary>Shown on the watch, and the phase's key in the save.</summary>
    public string Name => name;

    /// <summary>In the order they come onto the watch.</summary>
    public List<QuestTask> Tasks => tasks;

    /// <summary>Seconds before the watch rings; at least one passes.</summary>
    public float DelayBeforeNotification { get; init; }

    /// <summary>The watch is dark during that wait.</summary>
    public bool IsWatchBlockBeforeNotification { get; init; }

    public CatPersona CatPersona { get; init; }

    public string TransmissionText { get; init; } = "";

    public Sprite? TransmissionImage { get; init; }

    public bool IsPhaseCompleted { get; internal set; }

    public bool IsPhaseInProgress { get; internal set; }

    public bool IsTransmissionShown { get; internal set; }

    /// <summary>Its place in its location, from 1.</summary>
    public int PhaseNumber { get; internal set; }

    internal bool AreAllTasksCompleted => tasks.TrueForAll(task => task.IsCompleted);

    public void LogTasks(Log log)
    {
        foreach (var task in tasks)
            log.Info($"- Task: {task.TaskName} - {task.IsCompleted}");
    }

    internal void Complete() => (IsPhaseCompleted, IsPhaseInProgress) = (true, false);
}
