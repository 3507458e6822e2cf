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

    /// <summary>Of the fullest.</summary>
    public override float? Progress
    {
        get
        {
            var most = 0f;
            foreach (var container in _liquidContainers)
                if (!container.IsDestroyed)
                    most = MathF.Max(most, container.FillAmount);
            return most / LiquidContainer.MaxFill;
        }
    }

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
