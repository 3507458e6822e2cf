using Housecat.Engine.Jobs;

namespace Housecat.Game.World.Presence;

/// <summary>Compares the agents found in each area with those of the last query.</summary>
internal readonly struct DistanceSortJob(List<int>[] detectedAgentsResults, SortJobResult[] results) : IParallelJob
{
    public void Execute(int index) => results[index].Compare(detectedAgentsResults[index]);
}
