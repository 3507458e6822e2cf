using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Quests.Tasks.Zones;

/// <summary>Ends at its start only if the cat has just come from another location.</summary>
public sealed class TaskLevelStartOnce : TaskLevelStart
{
    private SceneLoadingService _sceneLoadingService;

    public void Construct(SceneLoadingService sceneLoadingService) => _sceneLoadingService = sceneLoadingService;

    protected override void ActivateTask()
    {
        var previous = _sceneLoadingService.PreviousSceneType;
        EndIf(
            previous != _sceneLoadingService.CurrentSceneType
                && previous is not (SceneType.SplashScene or SceneType.TutorialScene)
        );
    }
}
