using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs;

/// <summary>Moves the story on without playing it.</summary>
public static class StoryProgress
{
    /// <summary>
    /// Marks everything that comes before that task as done, in every location. The scene shows it after its next load.
    /// </summary>
    public static void SkipTo(this QuestSystem quests, QuestTask task)
    {
        var phase = quests.SceneQuestPhases.First(phase => phase.Tasks.Contains(task));
        foreach (var earlier in quests.AllQuestPhases.TakeWhile(earlier => earlier != phase))
        {
            earlier.Tasks.ForEach(Finish);
            earlier.Complete();
        }

        phase.Tasks.TakeWhile(earlier => earlier != task).ToList().ForEach(Finish);
        (phase.IsPhaseInProgress, phase.IsTransmissionShown) = (true, task != phase.Tasks[0]);
    }

    /// <summary>Marks all of the loaded location as done, the side tasks too.</summary>
    public static void FinishScene(this QuestSystem quests)
    {
        quests.SceneStoryTasks.Concat(quests.SceneSideTasks).ToList().ForEach(Finish);
        quests.SceneQuestPhases.ForEach(phase => phase.Complete());
    }

    private static void Finish(QuestTask task)
    {
        task.IsCompleted = true;
        foreach (var award in task.GetAllInChildren<TaskAward>())
        {
            if (award is AwardChangeScenePointState one)
                one._scenePoint.StateIndex = one._stateIndex;
            else if (award is AwardChangeScenePointStateWithArray several)
                Array.ForEach(several._scenePoints, point => point.StateIndex = several._stateIndex);
            else if (award is AwardChangeScenePointStateGraffiti picture)
                picture._scenePoint.StateIndex = 1;
            else if (award is AwardKeepPlant plant)
                plant._scenePoint.StateIndex = 1;
            else if (award is AwardSaveMilestone)
                award.GetAward();
        }
    }
}
