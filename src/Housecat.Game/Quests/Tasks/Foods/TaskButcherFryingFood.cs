using Housecat.Game.Props.Foods;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Counts each food of a type that comes up out of the fryer, once.</summary>
public sealed class TaskButcherFryingFood : QuestTask
{
    internal FoodType foodType;

    private readonly HashSet<Food> friedFood = [];

    public override void EraseData() => friedFood.Clear();

    protected override void ActivateTask() => _environmentEventCollector.OnFryingStopped += CountBatch;

    protected override void DeactivateTask() => _environmentEventCollector.OnFryingStopped -= CountBatch;

    private void CountBatch(List<Food> foods)
    {
        // An uncut food brings its hidden slices along.
        foreach (var food in foods)
            if (food.FoodType == foodType && food.IsActiveAndEnabled && friedFood.Add(food))
                ActionSubTaskIncrement();
        EndIf(SubTaskCompletedCount >= SubTaskCount);
    }
}
