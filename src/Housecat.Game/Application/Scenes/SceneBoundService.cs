using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Services;

namespace Housecat.Game.Application.Scenes;

/// <summary>
/// A global service that finds its objects when a scene has loaded and forgets them when the next load starts.
/// </summary>
public abstract class SceneBoundService : Behaviour, IGlobalInitializable
{
    [Inject]
    protected SceneLoadingService _sceneLoadingService;

    public bool IsSystemReady { get; private set; }

    public virtual void OnInitialize()
    {
        _sceneLoadingService.OnEndSceneLoading += Init;
        _sceneLoadingService.OnStartSceneLoading += EraseData;
    }

    /// <summary>A second call in one scene does nothing.</summary>
    public void Init()
    {
        if (IsSystemReady)
            return;

        EnterScene();
        IsSystemReady = true;
        OnSceneEntered();
    }

    public void EraseData()
    {
        IsSystemReady = false;
        LeaveScene();
    }

    protected abstract void EnterScene();

    /// <summary>For what must happen once the service reads as ready.</summary>
    protected virtual void OnSceneEntered() { }

    protected abstract void LeaveScene();
}
