using Housecat.Engine.Input;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Scenes;

/// <summary>Reloads the scene at a key, without a fade, which brings back whatever was broken or eaten.</summary>
public sealed class RestartHandler : Behaviour
{
    internal InputAction restartButtonInput;

    private SceneLoadingService _sceneLoadingService;

    public void Construct(SceneLoadingService sceneLoadingService) => _sceneLoadingService = sceneLoadingService;

    protected override void OnStart()
    {
        restartButtonInput.Performed += _ => _sceneLoadingService.LoadScene(SceneType.VoidScene);
        restartButtonInput.Enable();
    }

    protected override void OnDestroy() => restartButtonInput.Disable();
}
