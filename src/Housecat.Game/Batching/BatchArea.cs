/*
 * Listens for agents that enter or leave distance-check areas, and passes their batch elements to
 * the groups among this object's children. An event counts only if its area is one this component
 * watches. The elements under the agent are then matched to groups by material; those that belong
 * to another agent nested below it are left out. Entering subscribes and adds each element, and
 * leaving undoes both.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Batching.Groups;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Batching;

/// <summary>Puts the props in its zone into the groups under it, each element by its material.</summary>
public sealed class BatchArea : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float WakeUpDelay = 0.1f;

    /// <summary>
    /// Chooses which of the next two fields is read; the other is then ignored.
    /// </summary>
    internal bool useMultipleAreas;
    internal DistanceCheckArea? _distanceCheckArea;
    internal List<DistanceCheckArea> _distanceCheckAreas = [];
    /// <summary>
    /// While set, both entering and leaving are ignored, so members stay in their groups.
    /// </summary>
    internal bool _isAreaDisabled;

    private DistanceCheckSystem _distanceCheckSystem;
    private IManagedBatchGroup[] _batchGroups = [];

    public void Construct(DistanceCheckSystem distanceCheckSystem) => _distanceCheckSystem = distanceCheckSystem;

    /// <summary>
    /// With a single area that is null, every real area is skipped.
    /// </summary>
    public bool CanSkipArea(DistanceCheckArea area) =>
        useMultipleAreas ? !_distanceCheckAreas.Contains(area) : area != _distanceCheckArea;

    public void TryAddElementToGroup(DistanceCheckAgent agent, DistanceCheckArea area)
    {
        if (!_isAreaDisabled && !CanSkipArea(area))
            TakeIn(agent);
    }

    public void TryRemoveElementFromGroup(DistanceCheckAgent agent, DistanceCheckArea area)
    {
        if (!_isAreaDisabled && !CanSkipArea(area))
            LetGo(agent);
    }

    protected override void OnEnable()
    {
        _distanceCheckSystem.OnAgentInArea += TryAddElementToGroup;
        _distanceCheckSystem.OnAgentLeaveArea += TryRemoveElementFromGroup;
    }

    protected override void OnDisable()
    {
        _distanceCheckSystem.OnAgentInArea -= TryAddElementToGroup;
        _distanceCheckSystem.OnAgentLeaveArea -= TryRemoveElementFromGroup;
    }

    /// <summary>
    /// Until this has run there are no groups, so an agent that enters earlier has its elements
    /// woken but put nowhere. Groups added later are not found.
    /// </summary>
    protected override void OnStart() => _batchGroups = GetAllInChildren<IManagedBatchGroup>();

    /// <summary>An element that has never woken doesn't know its agent yet.</summary>
    private static IEnumerable<IManagedBatchBehaviour> ElementsOf(DistanceCheckAgent agent) =>
        agent
            .GetAllInChildren<IManagedBatchBehaviour>(includeInactive: true)
            .Where(element =>
                (
                    element.DistanceCheckAgent
                    ?? ((Component)element).GetInParent<DistanceCheckAgent>(includeInactive: true)
                ) == agent
            );

    private IEnumerable<IManagedBatchGroup> GroupsFor(IManagedBatchBehaviour element) =>
        _batchGroups.Where(group => group.GroupMaterial == element.GroupMaterial);

    private void TakeIn(DistanceCheckAgent agent)
    {
        foreach (var element in ElementsOf(agent))
        {
            // Waking does not depend on a matching group. Until the delay ends, a sleeping
            // element's enabling and disabling don't reach the groups.
            After(WakeUpDelay, () => element.IsSleeping = false);
            foreach (var group in GroupsFor(element))
            {
                group.SubscribeToBatchElement(element);
                group.AddElementToGroup(element);
            }
        }
    }

    private void LetGo(DistanceCheckAgent agent)
    {
        foreach (var element in ElementsOf(agent))
        foreach (var group in GroupsFor(element))
        {
            group.UnsubscribeFromBatchElement(element);
            group.RemoveElementFromGroup(element);
        }
    }
}
