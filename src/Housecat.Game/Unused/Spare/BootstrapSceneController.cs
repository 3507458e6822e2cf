using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Goes straight on to another scene, without a fade.</summary>
public sealed class BootstrapSceneController : SceneController
{
    internal SceneType _nextScene;

    protected override void OnStart() => _sceneLoadingService.LoadScene(_nextScene);
}
