/*
 * Tries the floor, kitchen, cold and secret lookups in turn; the first non-null step wins.
 */
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.ButcherShop;

internal sealed partial class ShopWalkthrough(TestGame game) : Walkthrough(game)
{
    protected override Action? StepFor(QuestTask task) =>
        FloorStep(task) ?? KitchenStep(task) ?? ColdStep(task) ?? SecretStep(task);
}
