/*
 * Tests the whole stack around a connector, both for pieces joined before activation and for each
 * new connection.
 */
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Wants a burger with the recipe's bottom and top, and each of its fillings somewhere.</summary>
public sealed class TaskCreateFoodConnection : QuestTask
{
    /// <summary>From the bottom up.</summary>
    internal List<FoodType> correctReciept = [];

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnFoodConnectionCreated += Check;
        // Pieces joined earlier raise no new event, so they are checked once here.
        foreach (var piece in Scene.FindAll<FoodConnector>())
            if (piece.Joint is not null)
                Check(piece);
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnFoodConnectionCreated -= Check;

    private void Check(FoodConnector connector)
    {
        var layers = connector.FoodConnection().ConvertAll(piece => piece.Food.FoodType);
        // The count checks come first so that the indexing can't fail. For a recipe A, B, C, the
        // stack A, C, B, C passes, but A, C is too short.
        EndIf(
            correctReciept.Count > 0
                && layers.Count >= correctReciept.Count
                && (layers[0], layers[^1]) == (correctReciept[0], correctReciept[^1])
                && correctReciept.TrueForAll(layers.Contains)
        );
    }
}
