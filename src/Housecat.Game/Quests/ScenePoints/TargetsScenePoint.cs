using Housecat.Engine.Scenes;

namespace Housecat.Game.Quests.ScenePoints;

/// <summary>The usual scene point: in state 1 it makes one change to each of its targets.</summary>
public abstract class TargetsScenePoint<T> : DelayedScenePoint
{
    private T[] _targets = [];

    public sealed override void Init() => _targets = [.. FindTargets().OfType<T>()];

    /// <summary>A target that is missing may be given as null.</summary>
    protected abstract IEnumerable<T?> FindTargets();

    protected abstract void Change(T target);

    protected sealed override void Apply()
    {
        foreach (var target in _targets)
            if (StateIndex == 1 && target is not IDestroyable { IsDestroyed: true })
                Change(target);
    }
}
