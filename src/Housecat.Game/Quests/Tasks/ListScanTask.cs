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
}
