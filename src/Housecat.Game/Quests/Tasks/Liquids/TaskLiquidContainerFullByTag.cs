/*
 * Ends when a container from one tagged list is reported full by a stream from another. Init
 * gathers both lists from the scene, the event handler checks against them, and Progress reads the
 * fill of the containers in use.
 */
using Housecat.Game.Cat.Grabbing;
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

    /// <summary>Of the one that the cat holds or that is being filled: what stands about full says nothing.</summary>
    public override float? Progress
    {
        get
        {
            // Stays null until a container in use is found, which keeps "none in use" apart from
            // "in use but empty".
            float? most = null;
            foreach (var container in _liquidContainers)
                if (!container.IsDestroyed && IsInUse(container))
                    most = MathF.Max(most ?? 0f, container.FillAmount);
            // Measured against FullFill and capped at 1: with containers in use at a quarter and a
            // half of FullFill, the result is 0.5.
            return most is { } fill ? MathF.Min(fill / LiquidContainer.FullFill, 1f) : null;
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

    /// <summary>
    /// The grab is looked up through the parents, as the grabbable object may sit above the
    /// container.
    /// </summary>
    private static bool IsInUse(LiquidContainer container) =>
        container.IsLiquidAdded || container.GetInParent<GrabbableObject>() is { IsGrabbed: true };

    /// <summary>
    /// Both must match: a tagged container filled by an untagged stream does not end the task.
    /// </summary>
    private void CheckLiquidContainer(LiquidContainer container, LiquidFlow flow) =>
        EndIf(_liquidContainers.Contains(container) && _liquidFlows.Contains(flow));
}
