using Housecat.Game.Props.Foods;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>
/// Ends when a food reaches a cook and a freeze state: in a tagged area, or anywhere if there is none.
/// </summary>
public sealed class TaskFoodThermoByTag : QuestTask
{
    internal FoodType _foodType;
    internal CookState _cookState;
    internal FreezeState _freezeState = FreezeState.Unfreezing;
    internal Type[] _hotAreaTags = [];

    private List<FunctionalArea> _hotArea = [];

    public override void Init()
    {
        base.Init();
        _hotArea = SceneLookups.Tagged<FunctionalArea>(_hotAreaTags);
    }

    protected override void ActivateTask() => _environmentEventCollector.OnFoodCookStateChanged += CheckFood;

    protected override void DeactivateTask() => _environmentEventCollector.OnFoodCookStateChanged -= CheckFood;

    private void CheckFood(FoodType foodType, FunctionalArea? area, FreezeState freezeState, CookState cookState) =>
        EndIf(
            (foodType, freezeState, cookState) == (_foodType, _freezeState, _cookState)
                && (_hotArea.Count == 0 || _hotArea.Contains(area!))
        );
}
