using Housecat.Game.Props.Pipes;

namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Counts the times that water reaches a tagged cell of the pipe board.</summary>
public sealed class TaskPipeFlow : ListScanTask
{
    internal Type[] _types = [];

    protected override Type[] Tags => _types;

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnPipeSlotFlow += Check;
        CatchUp(cell => cell.Get<PipeSlot>() is { HasFlowed: true });
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnPipeSlotFlow -= Check;

    private void Check(PipeSlot slot) => Scan(slot.SceneObject);
}
