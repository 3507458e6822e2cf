using Housecat.Engine.Routines;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Ends when the tagged dish has been emptied and has stayed so for a moment.</summary>
public sealed class TaskCleanDish : QuestTask
{
    private const float EmptyTime = 0.5f;

    internal Type _dishCheckerTag;

    private DishChecker? _dishChecker;
    private Routine? _checkDishRoutine;

    public override void Init()
    {
        base.Init();
        _dishChecker = SceneLookups.FirstTagged<DishChecker>(_dishCheckerTag);
    }

    protected override void ActivateTask()
    {
        _environmentEventCollector.OnFoodCountChanged += CheckDish;

        // A cat that ate before it was asked to has nothing left to clean.
        if (_dishChecker is { IsCleared: true })
            EndSoon();
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnFoodCountChanged -= CheckDish;

    private void CheckDish(DishChecker dishChecker, List<Food> foodInDish)
    {
        Log.Info($"check 0 {dishChecker.SceneObject.Name}");
        if (dishChecker != _dishChecker)
            return;
        Log.Info($"check 1 {foodInDish.Count}");
        Log.Info(foodInDish.Count == 0 ? "check 2 " : "check 3 ");
        _checkDishRoutine?.Stop();
        if (foodInDish.Count == 0)
            EndSoon();
    }

    private void EndSoon() => _checkDishRoutine = After(EmptyTime, ActionTaskEnd);
}
