using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>A state that the search has reached. Its priority is that of all the actions on the way there.</summary>
public readonly record struct WorldStateNode(
    int NodeIndex,
    StateMap State,
    float Priority = 0f,
    float Heuristic = 0f,
    int ActionIndex = WorldStateNode.None,
    int ParentIndex = WorldStateNode.None
) : IComparable<WorldStateNode>
{
    public const int None = -1;

    public float TotalCost => Priority + Heuristic;

    public int CompareTo(WorldStateNode other) => TotalCost.CompareTo(other.TotalCost);

    public ulong CalculateHashCode() => ActorsHashUtils.ComputeHashMapFNVHash(State);
}
