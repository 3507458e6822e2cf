using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Core.SceneLoading;

namespace Housecat.Game.Cat.BodyRig.Debugging;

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
