namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>A state that is true when any, or all, of some others hold.</summary>
public sealed record CombineData(int combinedStateName, CombineRule combineRule, ActorState[] statesToCombine);

public enum CombineRule
{
    IfAny,
    IfAll,
}
