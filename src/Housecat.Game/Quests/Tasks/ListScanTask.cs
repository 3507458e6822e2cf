using Housecat.Engine.Scenes;

namespace Housecat.Game.Quests.Tasks;

/// <summary>Counts the events that name one of its listed objects.</summary>
public abstract class ListScanTask : QuestTask
{
    /// <summary>An entry that is passed over ends a task whose count is reached already.</summary>
    protected void Scan(List<SceneObject> listed, SceneObject named, bool qualifies = true)
    {
        foreach (var entry in listed)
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
    protected void CatchUp(List<SceneObject> listed, Predicate<SceneObject> isDone)
    {
        // Not from inside the start of the phase, which is still handing out its tasks.
        if (listed.Exists(isDone))
            After(0, CountOne);
    }
}
