using Housecat.Game.Actors.Actions;

namespace Housecat.Game.Actors.Planning;

/// <summary>The action that a set ran last, and where it then stood in the plan.</summary>
public readonly record struct PreviousActionData(ActorAction? action, int indexInPlan);
