using Housecat.Game.Props.Fires;

namespace Housecat.Game.Quests.Tasks.Fires;

/// <summary>Ends when a fire target of exactly one class is burnt.</summary>
public sealed class TaskBurnFireplace : QuestTask
{
    internal Type burnType;

    protected override void ActivateTask() => _environmentEventCollector.OnFireplaceBurned += CheckTarget;

    protected override void DeactivateTask() => _environmentEventCollector.OnFireplaceBurned -= CheckTarget;

    private void CheckTarget(FireplaceBase target) => EndIf(target.GetType() == burnType);
}
