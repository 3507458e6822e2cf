using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Props.CatHoles;

public enum TransitionType
{
    Scene = 0,
    Teleport = 1,
}

/// <summary>
/// A way to another scene, or to another place in this one. It only announces; <see cref="TransitionService"/> acts.
/// </summary>
public abstract class TransitionAction : Behaviour
{
    internal TransitionType _transitionType;
    internal SceneType _transitToScene;
    internal Transform? _teleportationTarget;

    public event Action<SceneType>? OnSceneTransitionActivated;

    public event Action<Transform>? OnTeleportTransitionActivated;

    protected void ActivateTransition()
    {
        if (_transitionType == TransitionType.Scene)
            OnSceneTransitionActivated?.Invoke(_transitToScene);
        else if (_teleportationTarget is not null)
            OnTeleportTransitionActivated?.Invoke(_teleportationTarget);
    }
}
