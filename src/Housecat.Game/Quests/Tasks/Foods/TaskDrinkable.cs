using Housecat.Game.Props.Drinks;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Counts the tagged drinks that are drunk up.</summary>
public sealed class TaskDrinkable : QuestTask
{
    internal Type[] _needToDrinkTags = [];

    private List<Drinkable> _drinkables = [];

    public override void Init()
    {
        base.Init();
        _drinkables = SceneLookups.Tagged<Drinkable>(_needToDrinkTags);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnDrinkableDrunk += CountDrink;

    protected override void DeactivateTask() => _environmentEventCollector.OnDrinkableDrunk -= CountDrink;

    private void CountDrink(Drinkable drink)
    {
        if (_drinkables.Contains(drink))
            CountOne();
    }
}
