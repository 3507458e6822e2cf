/*
 * Joins the enter and leave events of DistanceCheckSystem into one call for subclasses, with a
 * flag to tell them apart.
 */
using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.World.Presence;

/// <summary>Hears every agent that enters or leaves any area, for as long as it is enabled.</summary>
public abstract class AreaListener : Behaviour
{
    [Inject]
    protected DistanceCheckSystem _distanceCheckSystem;

    private bool _isListening;

    /// <summary>It goes on listening until it is destroyed.</summary>
    protected virtual bool ListensWhileDisabled => false;

    /// <summary>
    /// False for an agent without a SurfaceMarker, since null equals no type.
    /// </summary>
    protected static bool Carries(DistanceCheckAgent agent, SurfaceType type) =>
        agent.Get<SurfaceMarker>()?.SurfaceType == type;

    /// <summary>
    /// Runs before the agent's own Areas list is updated: on entry the area is not yet in it.
    /// </summary>
    protected abstract void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered);

    protected override void OnEnable()
    {
        // With ListensWhileDisabled true, a disable keeps the subscription; without this check the
        // next enable would add a second, and each change would be heard twice.
        if (_isListening)
            return;
        _isListening = true;
        _distanceCheckSystem.OnAgentInArea += OnAgentInArea;
        _distanceCheckSystem.OnAgentLeaveArea += OnAgentLeaveArea;
    }

    protected override void OnDisable()
    {
        if (!ListensWhileDisabled)
            StopListening();
    }

    protected override void OnDestroy() => StopListening();

    /// <summary>
    /// May run twice, on disable and then on destroy; removing a handler that is already gone does
    /// nothing.
    /// </summary>
    private void StopListening()
    {
        _isListening = false;
        _distanceCheckSystem.OnAgentInArea -= OnAgentInArea;
        _distanceCheckSystem.OnAgentLeaveArea -= OnAgentLeaveArea;
    }

    private void OnAgentInArea(DistanceCheckAgent agent, DistanceCheckArea area) =>
        OnAgentInAreaChange(agent, area, entered: true);

    private void OnAgentLeaveArea(DistanceCheckAgent agent, DistanceCheckArea area) =>
        OnAgentInAreaChange(agent, area, entered: false);
}
