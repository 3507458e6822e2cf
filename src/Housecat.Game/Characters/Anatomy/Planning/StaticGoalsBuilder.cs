/*
 * Copies its fixed goals into one map on Initialize and returns that same map each time.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>Goals that never change.</summary>
public sealed class StaticGoalsBuilder(params ActorState[] goals) : IGoalsBuilder
{
    private readonly StateMap _goals = new();

    public void Initialize()
    {
        foreach (var (key, value) in goals)
            _goals.TryAdd(key, value);
    }

    public StateMap GetNextGoals() => _goals;

    /// <summary>
    /// Also empties the goals of a planner that still holds this map.
    /// </summary>
    public void Dispose() => _goals.Clear();
}
