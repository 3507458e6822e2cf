using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.Tasks;

/// <summary>Counts the events that name one of its listed objects.</summary>
public abstract class ListScanTask : QuestTask
{
    protected abstract Type[] Tags { get; }

    protected List<SceneObject> Listed { get; private set; } = [];

    public override void Init()
    {
        base.Init();
        Listed = Utilities.FindObjectsByTag(Tags, includeInactive: true);
    }

    /// <summary>An entry that is passed over ends a task whose count is reached already.</summary>
    protected void Scan(SceneObject named, bool qualifies = true)
    {
        foreach (var entry in Listed)
        {
            if (entry == named && qualifies)
            {
                CountOne();
                return;
            }
            EndIf(SubTaskCompletedCount >= SubTaskCount);
        }
    }

    /// <summary>Counts one that was done before it was asked for, and will not be reported again.</summary>
    protected void CatchUp(Predicate<SceneObject> isDone)
    {
        // Not from inside the start of the phase, which is still handing out its tasks.
        if (Listed.Exists(isDone))
            After(0, CountOne);
    }
}
