using Housecat.Engine.Scenes;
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
}
