/*
 * Listens to the distance check system and forces an agent's first batch element to sleep when the
 * agent enters the configured area, then to wake when it leaves. Both handlers go through
 * ElementOf, which picks out the events that concern this area.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Batching.Groups;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Unused.Spare;

/// <summary>A zone in which a prop's first element draws itself.</summary>
public sealed class DeBatchArea : Behaviour
{
    internal DistanceCheckArea _distanceCheckArea;

    private DistanceCheckSystem _distanceCheckSystem;

    /// <summary>
    /// Has to run before the first OnEnable, which subscribes to the system stored here.
    /// </summary>
    public void Construct(DistanceCheckSystem distanceCheckSystem) => _distanceCheckSystem = distanceCheckSystem;

    public void ExcludeObjectFromGroups(DistanceCheckAgent agent, DistanceCheckArea area) =>
        ElementOf(agent, area)?.ForceSleep();

    public void IncludeObjectInGroups(DistanceCheckAgent agent, DistanceCheckArea area) =>
        ElementOf(agent, area)?.ForceWake();

    protected override void OnEnable()
    {
        _distanceCheckSystem.OnAgentInArea += ExcludeObjectFromGroups;
        _distanceCheckSystem.OnAgentLeaveArea += IncludeObjectInGroups;
    }

    protected override void OnDisable()
    {
        _distanceCheckSystem.OnAgentInArea -= ExcludeObjectFromGroups;
        _distanceCheckSystem.OnAgentLeaveArea -= IncludeObjectInGroups;
    }

    /// <summary>
    /// Null, for another area or an agent without a batch element, makes the callers' conditional
    /// calls do nothing.
    /// </summary>
    private IManagedBatchBehaviour? ElementOf(DistanceCheckAgent agent, DistanceCheckArea area) =>
        area == _distanceCheckArea ? agent.GetInChildren<IManagedBatchBehaviour>() : null;
}
