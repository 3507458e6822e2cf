/*
 * Finds, in a chain of jobs, which of a fixed set of agents are in which of a fixed set of areas.
 * A round is UpdatePositions, Schedule, Complete: agent positions go into the tree's points, then
 * the jobs rebuild the tree, fill one list of agents for each area and compare that list with the
 * last one. The jobs work on the arrays held here, so leave these alone between Schedule and
 * Complete.
 */
using Housecat.Engine.Jobs;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;
using Housecat.Toolkit.Spatial;

namespace Housecat.Game.World.Presence;

/// <summary>One scene's agents and areas, and the chain of jobs that finds which is in which.</summary>
internal sealed class PresenceQuery
{
    private const int UsualAgentsInArea = 512;
    private const int SortBatchSize = 4;

    private readonly Transform[] _transforms;
    private readonly PointTree _pointTree;
    private readonly Vector3[] _areasPositions;
    private readonly Vector3[] _areasSizes;
    private readonly int[] _areaFormTypes;
    private JobHandle _chain;

    public PresenceQuery(DistanceCheckAgent[] agents, DistanceCheckArea[] areas)
    {
        (Agents, Areas) = (agents, areas);
        // An agent's index is its place in the tree's points too, so the order of the array must
        // not change afterwards.
        for (var i = 0; i < agents.Length; i++)
            agents[i].AgentIndex = i;
        for (var i = 0; i < areas.Length; i++)
            areas[i].Index = i;

        _transforms = [.. agents.Select(agent => agent.Transform)];
        // The points are all zero until UpdatePositions has run, so the tree is left unbuilt; the
        // first job of each round builds it.
        _pointTree = new PointTree(new Vector3[agents.Length], buildNow: false);
        _areasPositions = new Vector3[areas.Length];
        _areasSizes = new Vector3[areas.Length];
        _areaFormTypes = new int[areas.Length];
        DetectedAgentsResults = [.. areas.Select(_ => new List<int>(UsualAgentsInArea))];
        SortJobResults = [.. areas.Select(_ => new SortJobResult())];
    }

    public DistanceCheckAgent[] Agents { get; }

    public DistanceCheckArea[] Areas { get; }

    /// <summary>
    /// For each area. Like <see cref="SortJobResults"/>, to be read only after <see cref="Complete"/>.
    /// </summary>
    public List<int>[] DetectedAgentsResults { get; }

    public SortJobResult[] SortJobResults { get; }

    public void UpdatePositions()
    {
        // A destroyed agent is passed over and its point stays where it was, which keeps all other
        // indices valid.
        for (var i = 0; i < Agents.Length; i++)
            if (!Agents[i].IsDestroyed)
                _pointTree.Points[i] = _transforms[i].Position;
    }

    public void Schedule(JobSystem jobs)
    {
        for (var i = 0; i < Areas.Length; i++)
        {
            if (Areas[i].IsDestroyed)
                continue;

            _areasPositions[i] = Areas[i].Transform.Position;
            _areasSizes[i] = Areas[i].Transform.LocalScale;
            _areaFormTypes[i] = (int)Areas[i].AreaFormType;
        }

        var query = new QueryAnyFormBatchJob(
            _pointTree,
            _areasPositions,
            _areasSizes,
            _areaFormTypes,
            DetectedAgentsResults
        );
        // The first job waits for the chain of the round before, so two rounds can't work on the
        // same tree and lists at once.
        _chain = jobs.Schedule(new PointTreeRebuildJob(_pointTree), _chain);
        _chain = jobs.ScheduleParallel(query, Areas.Length, Utilities.GetJobBatchSize(Agents.Length), _chain);
        _chain = jobs.ScheduleParallel(
            new DistanceSortJob(DetectedAgentsResults, SortJobResults),
            Areas.Length,
            SortBatchSize,
            _chain
        );
    }

    public void Complete() => _chain.Complete();
}
