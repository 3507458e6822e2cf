using System.CommandLine;
using Housecat.Desktop;
using Housecat.Engine;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.Story;
using Housecat.Walkthroughs;

namespace Housecat.Dev.Verbs;

internal static class TaskOption
{
    public static Option<string?> At() =>
        new("--at") { Description = "Starts with the story played up to that task.", HelpName = "task" };

    /// <summary>Loads the scene again, as it is when that task comes. The next frame begins the load.</summary>
    /// <exception cref="HostException">The scene's story has no such task.</exception>
    public static void SkipTo(Runtime runtime, SceneType scene, string name)
    {
        var quests = runtime.Container.Resolve<QuestSystem>();
        var task =
            quests.SceneStoryTasks.Find(task => task.TaskName.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw new HostException(
                $"{scene} has no task \"{name}\", only these:\n{string.Join('\n', quests.SceneStoryTasks.Select(task => task.TaskName))}"
            );
        quests.SkipTo(task);
        runtime.Container.Resolve<SceneLoadingService>().LoadScene(scene);
    }
}
