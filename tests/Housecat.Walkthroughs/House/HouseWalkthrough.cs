/*
 * Finds the step for a quest task in the house and holds the two stair routes for steps that
 * change floors. StepFor asks one group of steps after another and returns the first action that
 * isn't null, or null when no group knows the task. The routes are fixed lists of points, nearly
 * each other's reverse.
 */
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.House;

internal sealed partial class HouseWalkthrough(TestGame game) : Walkthrough(game)
{
    /// <summary>
    /// Order matters only if two groups match one task: the earlier one wins and the later ones
    /// aren't asked.
    /// </summary>
    protected override Action? StepFor(QuestTask task) =>
        MischiefStep(task)
        ?? KitchenStep(task)
        ?? GadgetStep(task)
        ?? WaterStep(task)
        ?? SecretStep(task)
        ?? SideStep(task);

    /// <summary>From the hall to the landing, by the bedroom door.</summary>
    private TestPlayer WalkUpstairs() =>
        Player.WalkAlong(
            In("Hall", 1.7f, 6.2f),
            In("Hall", 1.8f, 2.3f),
            In("Hall", 3.05f, 2.3f),
            In("Landing", 3.05f, 7.2f),
            In("Landing", 1.5f, 7.1f),
            In("Landing", 1.3f, 1.5f)
        );

    /// <summary>From the bedroom to the foot of the stairs.</summary>
    private TestPlayer WalkDownstairs() =>
        Player.WalkAlong(
            In("Dormer", 4.5f, 1.5f),
            In("Landing", 1.3f, 1.5f),
            In("Landing", 1.5f, 7.1f),
            In("Landing", 3.05f, 7.2f),
            In("Hall", 3.05f, 2.3f),
            In("Hall", 1.8f, 2.3f)
        );
}
