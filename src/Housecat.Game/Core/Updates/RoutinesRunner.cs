using Housecat.Engine.Scenes;
using Housecat.Game.Core.SceneLoading;

namespace Housecat.Game.Core.Updates;

/// <summary>Hosts routines that must outlive their own object, but not the scene.</summary>
public sealed class RoutinesRunner : Behaviour
{
    public void Construct(SceneLoadingService sceneLoadingService) =>
        sceneLoadingService.OnStartSceneLoading += StopAllRoutines;
}
