using Housecat.Engine.Routines;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.World.Presence;

/// <summary>
/// Tells when agents enter and leave areas. The query runs on worker threads from late in one frame, and its events
/// are raised in the next. A scene load drops every listener.
/// </summary>
public sealed class DistanceCheckSystem : SceneBoundService
{
    private PresenceQuery? _query;

    public event Action<DistanceCheckAgent, DistanceCheckArea>? OnAgentInArea;

    public event Action<DistanceCheckAgent, DistanceCheckArea>? OnAgentLeaveArea;

    /// <summary>A query has been scheduled in this scene, so there are results to report.</summary>
    public bool IsDistanceCalculated { get; private set; }

    [Uncalled]
    public DistanceCheckArea? CatPresenceArea { get; private set; }

    public override void OnInitialize()
    {
        _sceneLoadingService.OnEndSceneLoading += StartDelayedInitialization;
        _sceneLoadingService.OnStartSceneLoading += EraseData;
    }

    /// <summary>Waits a frame, so that whatever the scene's objects make as they start is tracked too.</summary>
    public void StartDelayedInitialization() => After(Wait.Frame, Init);

    /// <summary>Whether the agent is in any area.</summary>
    [Uncalled]
    public bool CheckObject(int agentIndex) => FindIndex(agentIndex).Count > 0;

    /// <summary>All the agents in the first area that holds this one; none if no area does.</summary>
    public IReadOnlyList<int> FindIndex(int agentIndex)
    {
        CheckAgentsUpdateJobStatus();
        foreach (var detected in _query?.DetectedAgentsResults ?? [])
            if (detected.Contains(agentIndex))
                return detected;
        return [];
    }

    public void CheckAgentsUpdateJobStatus() => _query?.Complete();

    protected override void EnterScene()
    {
        _query = new(
            Scene.FindAll<DistanceCheckAgent>(includeInactive: true),
            Scene.FindAll<DistanceCheckArea>(includeInactive: true)
        );
        CatPresenceArea = _query.Areas.LastOrDefault(area => area.AreaFunction == AreaFunction.CharacterPresenceArea);
        _query.UpdatePositions();
    }

    protected override void LeaveScene()
    {
        StopAllRoutines();
        CheckAgentsUpdateJobStatus();
        _query = null;
        CatPresenceArea = null;
        IsDistanceCalculated = false;
        OnAgentInArea = OnAgentLeaveArea = null;
    }

    protected override void OnFrame()
    {
        if (_query is not { } query)
            return;

        query.Complete();
        for (var area = 0; IsDistanceCalculated && area < query.Areas.Length; area++)
        {
            foreach (var agent in query.SortJobResults[area].InArea)
                Report(query.Agents[agent], query.Areas[area], hasEntered: true);
            foreach (var agent in query.SortJobResults[area].LeaveArea)
                Report(query.Agents[agent], query.Areas[area], hasEntered: false);
        }

        query.UpdatePositions();
    }

    protected override void OnLateFrame()
    {
        _query?.Schedule(Jobs);
        IsDistanceCalculated = _query is not null;
    }

    // Each change is reported only once, so one failing listener must not cost the others theirs.
    private void Report(DistanceCheckAgent agent, DistanceCheckArea area, bool hasEntered)
    {
        if (agent.IsDestroyed || area.IsDestroyed)
            return;

        try
        {
            (hasEntered ? OnAgentInArea : OnAgentLeaveArea)?.Invoke(agent, area);
            if (hasEntered)
                agent.Enter(area);
            else
                agent.Leave(area);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, agent);
        }
    }
}
