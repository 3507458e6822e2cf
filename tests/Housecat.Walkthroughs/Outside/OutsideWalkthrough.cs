/*
 * Asks four groups of steps in turn; the first that knows the task supplies its action, and null
 * means none does.
 */
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.Outside;

internal sealed partial class OutsideWalkthrough(TestGame game) : Walkthrough(game)
{
    protected override Action? StepFor(QuestTask task) =>
        YardStep(task) ?? DogStep(task) ?? SewerStep(task) ?? BackyardStep(task);
}
