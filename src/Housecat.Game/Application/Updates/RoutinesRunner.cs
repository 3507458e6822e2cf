using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Application.Updates;

/// <summary>Hosts routines that must outlive their own object, but not the scene.</summary>
public sealed class RoutinesRunner : Behaviour
{
    public void Construct(SceneLoadingService sceneLoadingService) =>
        sceneLoadingService.OnStartSceneLoading += StopAllRoutines;
}
