using Housecat.Game.Props.Computers;

namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when the computer is unlocked. If it is already, it locks itself first.</summary>
public sealed class TaskUnblockPC : QuestTask
{
    protected override void ActivateTask()
    {
        Scene.Find<ComputerLogic>()?.Lock();
        _environmentEventCollector.OnComputerUnblock += ActionTaskEnd;
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnComputerUnblock -= ActionTaskEnd;
}
