/*
 * Edits a loaded 1.1.0 record in place, before SaveLoadProgressService stores it again. If the
 * drive phase was active, the repair phase becomes active instead, and repair tasks whose car
 * points are still at state 0 lose their completion. Other records are left as they are. An index
 * found in a name list is used in its parallel lists, so the caller must check AreListsParallel
 * first.
 */
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints.Cars;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Progress;

/// <summary>Version 1.1.0 told the garage's story in another order. Its records are moved to the present one.</summary>
internal static class GarageMigration
{
    public const string OldVersion = "1.1.0";
    private const string RepairPhase = "It's time to fix it";
    private const string DrivePhase = "Let's go!";

    public static void Apply(SaveObject record, QuestSystem questSystem)
    {
        var drive = record.NameQuestPhase.IndexOf(DrivePhase);
        if (record.BuildVersion != OldVersion || drive < 0 || !record.ActiveStatusQuestPhase[drive])
            return;

        // This also keeps a second run from repeating the move, since BuildVersion isn't changed
        // here.
        record.ActiveStatusQuestPhase[drive] = false;
        if (record.NameQuestPhase.IndexOf(RepairPhase) is >= 0 and var repair)
            record.ActiveStatusQuestPhase[repair] = true;

        if (
            questSystem
                .GetAllInChildren<QuestContainer>()
                .FirstOrDefault(quests => quests.SceneType == SceneType.GrannyGarageScene) is
            { } garage
        )
            ReopenUncountedRepairs(record, garage);
    }

    /// <summary>A repair that was done before the car counted them has to be done again.</summary>
    private static void ReopenUncountedRepairs(SaveObject record, QuestContainer garage)
    {
        var awards = garage.GetAllInChildren<AwardChangeScenePointState>();
        foreach (var point in garage.GetAllInChildren<ScenePointCarRepairProgression>())
        {
            var name = point.SceneObject.Name;
            var stored = record.NameScenePoints.IndexOf(name);
            // Leads from the car's point to its task: the first award whose scene point has the
            // same object name, then the QuestTask on that award's own object.
            var task = awards.FirstOrDefault(award => award._scenePoint?.SceneObject.Name == name)?.Get<QuestTask>();
            // Any state but 0 means the car has counted the repair, so its task stays done.
            if (stored < 0 || record.StateIndexScenePoints[stored] != 0 || task is null)
                continue;
            if (record.NameStoryTasks.IndexOf(task.TaskName) is >= 0 and var done)
                record.CompleteStatusStoryTasks[done] = false;
        }
    }
}
