using Housecat.Game.Props.Liquids.Streams;

namespace Housecat.Game.Quests.Tasks.Liquids;

/// <summary>Ends when the tagged stream is switched on, or off.</summary>
public sealed class TaskLiquidFlowSwitch : QuestTask
{
    internal Type _liquidFlowTags;
    internal bool _isEnableAwaiting = true;

    private LiquidFlow? _liquidFlow;

    public override void Init()
    {
        base.Init();
        _liquidFlow = SceneLookups.FirstTagged<LiquidFlow>(_liquidFlowTags);
    }

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnLiquidFlowEnabled += CheckLiquidFlowEnabled;
        _environmentEventCollector.OnLiquidFlowDisabled += CheckLiquidFlowDisabled;
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnLiquidFlowEnabled -= CheckLiquidFlowEnabled;
        _environmentEventCollector.OnLiquidFlowDisabled -= CheckLiquidFlowDisabled;
    }

    private void CheckLiquidFlowEnabled(LiquidFlow flow) => EndIf(_isEnableAwaiting && flow == _liquidFlow);

    private void CheckLiquidFlowDisabled(LiquidFlow flow) => EndIf(!_isEnableAwaiting && flow == _liquidFlow);
}
