using Housecat.Game.Actors.Actions;

namespace Housecat.Game.Characters.Granny.Lifting;

// Actions that do nothing themselves: they only take a place in a plan.

public sealed class ObserveClawAttention : OneStepAction;

public sealed class LookAtClawsOnFurnitureSideAction : OneStepAction;
