using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Story;

/// <summary>
/// One scene's phases, tasks and scene points. It lies under the quest system, so it outlives its scene.
/// </summary>
public sealed class QuestContainer : Component
{
    public SceneType SceneType;

    /// <summary>Without a story the watch stays dark.</summary>
    public bool IsStoryContainer;

    public SceneObject StoryTasksParent;
    public SceneObject SideTasksParent;
    public SceneObject RoutineTasksParent;
    public SceneObject ScenePointsParent;

    public List<QuestPhase> QuestPhases = [];

    public QuestTask[] StoryTasks => StoryTasksParent.GetAllInChildren<QuestTask>();

    public QuestTask[] SideTasks => SideTasksParent.GetAllInChildren<QuestTask>();

    public QuestTask[] RoutineTasks => RoutineTasksParent.GetAllInChildren<QuestTask>();

    public ScenePoint[] ScenePoints => ScenePointsParent.GetAllInChildren<ScenePoint>();

    /// <summary>An empty container on a new object, with its four parents.</summary>
    public static QuestContainer Create(SceneType sceneType, bool isStory)
    {
        var root = new SceneObject($"{sceneType} quests");
        return root.Add(
            new QuestContainer
            {
                SceneType = sceneType,
                IsStoryContainer = isStory,
                StoryTasksParent = new("Story tasks", root),
                SideTasksParent = new("Side tasks", root),
                RoutineTasksParent = new("Routine tasks", root),
                ScenePointsParent = new("Scene points", root),
            }
        );
    }
}
