using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>Says what an action set is working towards. It is injected from the actor's container.</summary>
public interface IGoalsBuilder : IDisposable
{
    void Initialize();

    /// <summary>Asked on every step.</summary>
    StateMap GetNextGoals();
}
