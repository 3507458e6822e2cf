/*
 * Gives the base its tags and passes it each lift reported while the task is active; the base's
 * CountIfTagged decides whether the lift counts.
 */
using Housecat.Game.Props.Gym;

namespace Housecat.Game.Quests.Tasks.Gym;

/// <summary>Counts every lift of a tagged weight.</summary>
public sealed class TaskLiftObject : TaggedThingsTask<LiftingDetector>
{
    internal Type[] _needToLiftTags = [];

    protected override Type[] Tags => _needToLiftTags;

    protected override void ActivateTask() => _environmentEventCollector.OnObjectLifted += CountIfTagged;

    protected override void DeactivateTask() => _environmentEventCollector.OnObjectLifted -= CountIfTagged;
}
