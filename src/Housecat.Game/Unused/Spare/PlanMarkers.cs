using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Unused.Spare;

// Actions that do nothing themselves: they only take a place in a plan.

public sealed class ObserveClawAttention : OneStepAction;

public sealed class LookAtClawsOnFurnitureSideAction : OneStepAction;
