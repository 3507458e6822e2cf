using Housecat.Engine.Scenes;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Awards;

/// <summary>Something that happens when the task on or above its object ends.</summary>
public abstract class TaskAward : Behaviour
{
    /// <summary>Its scene has loaded: look its objects up.</summary>
    /// <param name="task">The task on the award's own object, if any.</param>
    public virtual void Init(QuestTask? task) { }

    public virtual void EraseData() { }

    public abstract void GetAward();

    /// <summary>At every start of the task.</summary>
    public virtual void OnTaskActivated(QuestTask task) { }
}
