/*
 * Holds what BuildPlanJob needs of an action: IsApplicable tests a node's state, and Apply writes
 * the state that follows into another map.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>An action as the search sees it.</summary>
public readonly record struct ActionData(
    string Name,
    ActorState[] Preconditions,
    ActorState[] Effects,
    int Index,
    float Priority
)
{
    public bool IsApplicable(StateMap state) => state.Holds(Preconditions);

    /// <summary>
    /// Effects are written after the copy, so they override old values. Pass two different maps, or
    /// the parent's state is changed too.
    /// </summary>
    public void Apply(StateMap state, StateMap newState)
    {
        newState.CopyFrom(state);
        foreach (var (key, value) in Effects)
            newState[key] = value;
    }

    [Uncalled]
    public bool IsApplicableGoalPartially(StateMap goal) => Effects.Any(goal.Contains);

    [Uncalled]
    public void ExcludeGoals(StateMap goal)
    {
        foreach (var effect in Effects)
            goal.Remove(effect.state);
    }
}
