using Housecat.Engine.Scenes;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Awards;

/// <summary>An award that acts on one thing in the scene, and does nothing if that is missing or gone.</summary>
public abstract class SceneObjectAward<T> : TaskAward
    where T : class
{
    private T? _target;

    protected T? Target => _target is IDestroyable { IsDestroyed: true } ? null : _target;

    public override void Init(QuestTask? task) => _target = FindTarget();

    public override void EraseData() => StopAllRoutines();

    public sealed override void GetAward()
    {
        if (Target is { } target)
            Grant(target);
    }

    protected virtual T? FindTarget() => Scene.Find<T>();

    protected abstract void Grant(T target);
}
