using Housecat.Game.Props.Garden;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Ends when the patch of that name has been dug out.</summary>
public sealed class TaskDigging : QuestTask
{
    public string ObjectName = "Digging object name";

    protected override void ActivateTask() => _environmentEventCollector.OnDiggingComplete += CheckPatch;

    protected override void DeactivateTask() => _environmentEventCollector.OnDiggingComplete -= CheckPatch;

    private void CheckPatch(DiggingSurface patch)
    {
        if (patch.SceneObject.Name != ObjectName)
            return;
        ActionSubTaskIncrement();
        ActionTaskEnd();
    }
}
