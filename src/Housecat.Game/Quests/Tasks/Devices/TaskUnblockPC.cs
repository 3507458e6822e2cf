using Housecat.Game.Props.Computers;

namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when the computer is unlocked, also if it was before.</summary>
public sealed class TaskUnblockPC : QuestTask
{
    protected override void ActivateTask()
    {
        _environmentEventCollector.OnComputerUnblock += ActionTaskEnd;
        EndIf(Scene.Find<ComputerLogic>() is { IsComputerBlocked: false });
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnComputerUnblock -= ActionTaskEnd;
}
