/*
 * Waits for completed cube chains while active and finishes on the one held in _chainQuest, which
 * must be set beforehand.
 */
using Housecat.Game.Props.SmartCubes;

namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when the cubes have been lined up into its chain.</summary>
public sealed class TaskMakeSmartCubeWordTag : QuestTask
{
    internal ChainQuest _chainQuest;

    protected override void ActivateTask() => _environmentEventCollector.OnSmartCubeChainCompleted += CheckQuest;

    protected override void DeactivateTask() => _environmentEventCollector.OnSmartCubeChainCompleted -= CheckQuest;

    private void CheckQuest(ChainQuest chainQuest)
    {
        // Any other chain leaves the task waiting, with nothing counted.
        if (chainQuest != _chainQuest)
            return;
        ActionSubTaskIncrement();
        ActionTaskEnd();
    }
}
