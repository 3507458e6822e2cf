/*
 * Base for behaviours that react to the cat's whereabouts. It ties two overridable handlers, empty
 * by default, to the area events of the cat's agent on enable and unties them on disable.
 */
using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Watch;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Unused.Spare;

/// <summary>Hears, while it is enabled, which areas the cat enters and leaves.</summary>
public abstract class CatAreaListener : Behaviour
{
    [Inject]
    protected CatWatchPC _catWatch;

    /// <summary>
    /// Looked up at first use and then kept, so _catWatch must be injected before the first
    /// OnEnable.
    /// </summary>
    protected DistanceCheckAgent CatAgent => field ??= _catWatch.Require<DistanceCheckAgent>();

    protected virtual void OnCatEntered(DistanceCheckArea area) { }

    protected virtual void OnCatLeft(DistanceCheckArea area) { }

    protected override void OnEnable()
    {
        CatAgent.OnAgentInArea += OnCatEntered;
        CatAgent.OnAgentLeaveArea += OnCatLeft;
    }

    protected override void OnDisable()
    {
        CatAgent.OnAgentInArea -= OnCatEntered;
        CatAgent.OnAgentLeaveArea -= OnCatLeft;
    }
}
