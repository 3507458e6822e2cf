using Housecat.Game.Props.Foods;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Ends when a food of one type is cut.</summary>
public sealed class TaskFoodCut : QuestTask
{
    internal FoodType _foodType;

    protected override void ActivateTask() => _environmentEventCollector.OnFoodCut += CheckFood;

    protected override void DeactivateTask() => _environmentEventCollector.OnFoodCut -= CheckFood;

    private void CheckFood(FoodType foodType) => EndIf(foodType == _foodType);
}
