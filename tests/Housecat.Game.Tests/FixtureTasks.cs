using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Tests;

internal static class FixtureTasks
{
    /// <summary>Starts a task as the story would.</summary>
    public static T Start<T>(this FixtureGame game, T task)
        where T : QuestTask
    {
        var holder = new SceneObject("Task");
        holder.Add(task);
        game.Scene.Spawn(holder);
        task.Init();
        task.ActionTaskStart();
        return task;
    }

    /// <summary>A story of one side task, and of the scene point that goes with it.</summary>
    public static QuestContainer AsSideTask(this QuestTask task, ScenePoint? point = null)
    {
        var quests = QuestContainer.Create(SceneType.GrannyHouseScene, isStory: false);
        new SceneObject("Task", quests.SideTasksParent).Add(task);
        if (point is not null)
            new SceneObject("Point", quests.ScenePointsParent).Add(point);
        return quests;
    }
}
