using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.ScenePoints.Switching;

/// <summary>Switches tagged objects on and off.</summary>
public abstract class SwitchingScenePoint(bool findsInactive) : DelayedScenePoint
{
    internal Type[] _objectTags = [];

    private List<SceneObject> _objects = [];

    public override void Init() => _objects = [.. FindObjects()];

    protected virtual IEnumerable<SceneObject> FindObjects() => Utilities.FindObjectsByTag(_objectTags, findsInactive);

    /// <summary>Whether the object is on in the present state; null leaves it alone.</summary>
    protected abstract bool? IsOn(SceneObject target);

    protected override void Apply() => Switch(IsOn);

    protected void Switch(Func<SceneObject, bool?> isOn)
    {
        foreach (var target in _objects)
            if (isOn(target) is { } state)
            {
                var turnsUp = state && !target.IsActiveSelf;
                target.SetActive(state);
                if (turnsUp && !_sceneLoadingService.IsSettling)
                    OnTurnedUp(target);
            }
    }

    /// <summary>It was switched on in the middle of the game, and not by a load.</summary>
    protected virtual void OnTurnedUp(SceneObject target) { }
}
