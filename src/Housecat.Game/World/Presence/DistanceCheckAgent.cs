using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Presence;

/// <summary>
/// A point that areas notice: its object's origin. Only agents that the scene was loaded with are tracked.
/// </summary>
public sealed class DistanceCheckAgent : Component
{
    private readonly List<DistanceCheckArea> areas = [];

    public event Action<DistanceCheckArea>? OnAgentInArea;

    public event Action<DistanceCheckArea>? OnAgentLeaveArea;

    /// <summary>Its place among the scene's agents; -1 while it is not tracked.</summary>
    [NotCloned]
    public int AgentIndex { get; internal set; } = -1;

    /// <summary>The areas it is in; already up to date when its events are raised.</summary>
    public IReadOnlyList<DistanceCheckArea> Areas => areas;

    internal void Enter(DistanceCheckArea area)
    {
        if (!areas.Contains(area))
            areas.Add(area);
        OnAgentInArea?.Invoke(area);
    }

    internal void Leave(DistanceCheckArea area)
    {
        areas.Remove(area);
        OnAgentLeaveArea?.Invoke(area);
    }
}
