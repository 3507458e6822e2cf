using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Switches an object on a second after waking.</summary>
public sealed class LateEnabler : Behaviour
{
    private const float Delay = 1f;

    internal SceneObject _gameObjectToEnable;

    protected override void OnWake() => After(Delay, () => _gameObjectToEnable.SetActive(true));
}
