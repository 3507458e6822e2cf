/*
 * Counts eaten edibles in one of two modes, chosen by _typeCheck: specific listed objects, or any
 * food of one type.
 */
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Counts meals: of listed edibles, or of one type of food.</summary>
public sealed class TaskFoodEdible : QuestTask
{
    internal TypeCheck _typeCheck;
    internal List<Edible> _edibles = [];
    internal FoodType _edible;

    [Uncalled]
    public void CheckEat() => EndIf(SubTaskCompletedCount == SubTaskCount);

    protected override void OnWake()
    {
        // The goal is taken here, before eating starts to shorten the list.
        if (_typeCheck == TypeCheck.List)
            SubTaskCount = _edibles.Count;
    }

    protected override void ActivateTask() => _environmentEventCollector.OnEdibleEaten += CheckEdible;

    protected override void DeactivateTask() => _environmentEventCollector.OnEdibleEaten -= CheckEdible;

    private void CheckEdible(Edible eaten)
    {
        // Remove both tests and strikes off, so a listed edible counts once. An edible without a
        // Food parent gives null and doesn't match.
        if (_typeCheck == TypeCheck.List ? _edibles.Remove(eaten) : eaten.GetInParent<Food>()?.FoodType == _edible)
            CountOne();
    }
}
