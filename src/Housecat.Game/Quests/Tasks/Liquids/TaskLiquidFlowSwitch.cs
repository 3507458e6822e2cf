using Housecat.Game.Props.Liquids.Streams;

namespace Housecat.Game.Quests.Tasks.Liquids;

/// <summary>Ends when the tagged stream is switched on, or off. One that runs already counts as switched on.</summary>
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

        // The cat has left it running already.
        EndIf(_isEnableAwaiting && _liquidFlow is { IsDestroyed: false, IsDrawn: true });
    }

    protected override void DeactivateTask()
    {
        _environmentEventCollector.OnLiquidFlowEnabled -= CheckLiquidFlowEnabled;
        _environmentEventCollector.OnLiquidFlowDisabled -= CheckLiquidFlowDisabled;
    }

    private void CheckLiquidFlowEnabled(LiquidFlow flow) => EndIf(_isEnableAwaiting && flow == _liquidFlow);

    private void CheckLiquidFlowDisabled(LiquidFlow flow) => EndIf(!_isEnableAwaiting && flow == _liquidFlow);
}
