/*
 * Keeps one flag for whether the agent is in the target zone, changed only by the agent's enter
 * and leave events. GetData reports it to the planner, and MechanicGoalBuilder reads it directly
 * to tell garage from workshop.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Characters.Mechanic.Senses;

/// <summary>An agent is in a zone. Leaving any one area of that zone counts as leaving it.</summary>
public sealed class DistanceCheckSensor : ActorBaseSensor
{
    internal int _stateName;
    internal DistanceCheckAgent _agent;
    internal AreaZoneType _zoneTarget;

    public bool IsInLocation { get; private set; }

    public override void GetData(StateMap world) => world.TryAdd(_stateName, IsInLocation);

    protected override void OnEnable()
    {
        _agent.OnAgentInArea += OnAgentInAreaHandler;
        _agent.OnAgentLeaveArea += OnAgentLeaveHandler;
    }

    protected override void OnDisable()
    {
        _agent.OnAgentInArea -= OnAgentInAreaHandler;
        _agent.OnAgentLeaveArea -= OnAgentLeaveHandler;
    }

    /// <summary>
    /// An area of another zone yields false here, and OR leaves the flag as it was.
    /// </summary>
    private void OnAgentInAreaHandler(DistanceCheckArea area) => IsInLocation |= area.AreaZoneType == _zoneTarget;

    /// <summary>
    /// The reverse: another zone yields true, and AND changes nothing; only the target zone lowers
    /// the flag.
    /// </summary>
    private void OnAgentLeaveHandler(DistanceCheckArea area) => IsInLocation &= area.AreaZoneType != _zoneTarget;
}
