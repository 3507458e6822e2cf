using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>The action that a set ran last, and where it then stood in the plan.</summary>
public readonly record struct PreviousActionData(ActorAction? action, int indexInPlan);
