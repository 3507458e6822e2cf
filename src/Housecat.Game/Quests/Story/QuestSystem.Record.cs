/*
 * Copies quest state between the live phases, tasks and scene points and a record made of parallel
 * columns, where one row across the lists is one element. Saving appends a row per element;
 * loading and resetting share Apply, which gathers the elements once, finds each one's row by name
 * and writes either the stored values or defaults. Only the remembered values are written here: a
 * scene point's StateIndex changes, but RealizeState is not called.
 */
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Story;

// Every scene's quests in the progress record. They are matched by name, and the first entry of a name counts.
public sealed partial class QuestSystem
{
    /// <summary>
    /// Turns true at the first load or reset, even when no record is stored; by then the lists
    /// below have been filled.
    /// </summary>
    public bool IsProgressLoaded { get; private set; }

    public List<QuestPhase> AllQuestPhases { get; } = [];

    public List<QuestTask> AllStoryTasks { get; } = [];

    public List<QuestTask> AllSideTasks { get; } = [];

    public List<QuestTask> AllRoutineTasks { get; } = [];

    public List<ScenePoint> AllScenePoints { get; } = [];

    /// <summary>
    /// Only appends, so it expects a record with empty columns: older rows would come first, and a
    /// load would take those.
    /// </summary>
    public void SaveQuests(SaveObject record)
    {
        foreach (var phase in AllQuestPhases)
        {
            record.NameQuestPhase.Add(phase.Name);
            record.CompleteStatusQuestPhase.Add(phase.IsPhaseCompleted);
            record.ActiveStatusQuestPhase.Add(phase.IsPhaseInProgress);
            record.TransmissionShownStatusQuestPhase.Add(phase.IsTransmissionShown);
        }

        foreach (var (tasks, columns) in TaskGroups(record))
        foreach (var task in tasks)
        {
            columns.Names.Add(task.TaskName);
            columns.Completed.Add(task.IsCompleted);
            columns.Counts.Add(task.SubTaskCompletedCount);
            // Doubled is null for a group without that column, whose tasks then read back as
            // false.
            columns.Doubled?.Add(task.IsDoubleRewarded);
        }

        foreach (var point in AllScenePoints)
        {
            record.NameScenePoints.Add(point.SceneObject.Name);
            record.StateIndexScenePoints.Add(point.StateIndex);
        }
    }

    public void LoadProgress() => Apply(keepValues: true);

    /// <summary>
    /// Returns whatever the stored record names to its first state, the milestones too. Saves nothing.
    /// </summary>
    public void ResetProgress()
    {
        Apply(keepValues: false);
        // Reaches tasks that the record does not name, too, and runs even when there is no record.
        foreach (var task in GetAllInChildren<QuestTask>())
            task.StartOver();
        _saveLoadProgressService.ForgetMilestones();
    }

    private void Apply(bool keepValues)
    {
        // GatherAll appends to the lists, so a second run would enter each element twice.
        if (!IsProgressLoaded)
            GatherAll();
        IsProgressLoaded = true;
        if (_saveLoadProgressService.LoadProgress() is not { } record)
            return;

        foreach (var (phase, row) in Rows(AllQuestPhases, phase => phase.Name, record.NameQuestPhase))
        {
            phase.IsPhaseCompleted = Read(record.CompleteStatusQuestPhase, row);
            phase.IsPhaseInProgress = Read(record.ActiveStatusQuestPhase, row);
            phase.IsTransmissionShown = Read(record.TransmissionShownStatusQuestPhase, row);
        }

        foreach (var (tasks, columns) in TaskGroups(record))
        foreach (var (task, row) in Rows(tasks, task => task.TaskName, columns.Names))
        {
            task.IsCompleted = Read(columns.Completed, row);
            task.SubTaskCompletedCount = Read(columns.Counts, row);
            task.IsDoubleRewarded = columns.Doubled is not null && Read(columns.Doubled, row);
        }

        foreach (var (point, row) in Rows(AllScenePoints, point => point.SceneObject.Name, record.NameScenePoints))
            point.StateIndex = Read(record.StateIndexScenePoints, row);

        // Each column must be as long as its names, since the row found there indexes them all.
        // With keepValues false the result is false or 0.
        T Read<T>(List<T> column, int row)
            where T : struct => keepValues ? column[row] : default;
    }

    /// <summary>
    /// IndexOf gives the first match or -1, and the -1 rows are dropped, so an element missing from
    /// the record keeps its present values. With the names A, B, A, both elements named A read row
    /// 0.
    /// </summary>
    private static IEnumerable<(T Element, int Row)> Rows<T>(
        List<T> elements,
        Func<T, string> nameOf,
        List<string> names
    ) => elements.Select(element => (element, Row: names.IndexOf(nameOf(element)))).Where(match => match.Row >= 0);

    private (List<QuestTask> Tasks, TaskColumns Columns)[] TaskGroups(SaveObject record) =>
        [
            (AllStoryTasks, record.StoryColumns),
            (AllSideTasks, record.SideColumns),
            (AllRoutineTasks, record.RoutineColumns),
        ];

    private void GatherAll()
    {
        foreach (var container in GetAllInChildren<QuestContainer>())
        {
            AllQuestPhases.AddRange(container.QuestPhases);
            AllStoryTasks.AddRange(container.StoryTasks);
            AllSideTasks.AddRange(container.SideTasks);
            AllRoutineTasks.AddRange(container.RoutineTasks);
            AllScenePoints.AddRange(container.ScenePoints);
        }
    }
}
