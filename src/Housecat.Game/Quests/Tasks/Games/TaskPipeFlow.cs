using Housecat.Engine.Scenes;
using Housecat.Game.Props.Pipes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Counts the times that water reaches a tagged cell of the pipe board.</summary>
public sealed class TaskPipeFlow : ListScanTask
{
    internal Type[] _types = [];

    private List<SceneObject> _targets = [];

    public override void Init()
    {
        base.Init();
        _targets = Utilities.FindObjectsByTag(_types, includeInactive: true);
    }

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnPipeSlotFlow += Check;
        CatchUp(_targets, cell => cell.Get<PipeSlot>() is { HasFlowed: true });
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnPipeSlotFlow -= Check;

    private void Check(PipeSlot slot) => Scan(_targets, slot.SceneObject);
}
