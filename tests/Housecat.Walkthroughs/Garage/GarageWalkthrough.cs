/*
 * Tries the bay, car, workshop and gym lookups in turn; the first non-null step wins.
 */
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.Garage;

internal sealed partial class GarageWalkthrough(TestGame game) : Walkthrough(game)
{
    protected override Action? StepFor(QuestTask task) =>
        BayStep(task) ?? CarStep(task) ?? WorkshopStep(task) ?? GymStep(task);
}
