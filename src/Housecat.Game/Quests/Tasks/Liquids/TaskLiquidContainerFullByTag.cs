using Housecat.Game.Props.Liquids;
using Housecat.Game.Props.Liquids.Streams;

namespace Housecat.Game.Quests.Tasks.Liquids;

/// <summary>Ends when a tagged stream has filled a tagged container.</summary>
public sealed class TaskLiquidContainerFullByTag : QuestTask
{
    internal Type[] _liquidContainerTags = [];
    internal Type[] _liquidFlowTags = [];

    private List<LiquidContainer> _liquidContainers = [];
    private List<LiquidFlow> _liquidFlows = [];

    public override void Init()
    {
        base.Init();
        _liquidContainers = SceneLookups.Tagged<LiquidContainer>(_liquidContainerTags);
        _liquidFlows = SceneLookups.Tagged<LiquidFlow>(_liquidFlowTags);
    }

    protected override void ActivateTask() =>
        _environmentEventCollector.OnLiquidContainerIsFull += CheckLiquidContainer;

    protected override void DeactivateTask() =>
        _environmentEventCollector.OnLiquidContainerIsFull -= CheckLiquidContainer;

    private void CheckLiquidContainer(LiquidContainer container, LiquidFlow flow) =>
        EndIf(_liquidContainers.Contains(container) && _liquidFlows.Contains(flow));
}
