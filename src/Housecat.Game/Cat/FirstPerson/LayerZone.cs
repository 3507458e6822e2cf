/*
 * Narrows the presence system's events, which tell of any area, down to the area on this object,
 * and hands each crossing to Cross. The subclass decides there what becomes of the agent; the two
 * layers are only held here for it.
 */
using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Cat.FirstPerson;

/// <summary>A presence area, on the same object, that moves things to another layer while something is inside it.</summary>
public abstract class LayerZone : Behaviour
{
    internal int layerInZone;
    internal int layerOutZone;

    [Inject]
    internal DistanceCheckSystem _distanceCheckSystem;

    private DistanceCheckArea checkArea;

    protected abstract void Cross(DistanceCheckAgent agent, bool isInside);

    /// <summary>
    /// Fetched on waking, before OnEnable subscribes, so that the handlers have an area to compare
    /// with.
    /// </summary>
    protected override void OnWake() => checkArea = Require<DistanceCheckArea>();

    protected override void OnEnable()
    {
        _distanceCheckSystem.OnAgentInArea += Enter;
        _distanceCheckSystem.OnAgentLeaveArea += Leave;
    }

    protected override void OnDisable()
    {
        // Only stops listening: Cross isn't called for agents that are still inside.
        _distanceCheckSystem.OnAgentInArea -= Enter;
        _distanceCheckSystem.OnAgentLeaveArea -= Leave;
    }

    private void Enter(DistanceCheckAgent agent, DistanceCheckArea area)
    {
        if (area == checkArea)
            Cross(agent, isInside: true);
    }

    private void Leave(DistanceCheckAgent agent, DistanceCheckArea area)
    {
        if (area == checkArea)
            Cross(agent, isInside: false);
    }
}
