using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>
/// The rank of one task group. Shuffled groups are dealt the ranks 1, 2, 3... when the actor is made.
/// </summary>
public sealed record ActionsWeightGroup(
    ActionsTaskGroups GroupName,
    bool ShufflePriority = false,
    int GroupPriority = 1
);
