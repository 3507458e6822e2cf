using Housecat.Game.Props.Cars;

namespace Housecat.Game.Quests.Awards;

/// <summary>Counts one repair of the car.</summary>
public sealed class AwardCarRepairProgression : SceneObjectAward<CarLogic>
{
    protected override void Grant(CarLogic target) => target.IncreaseCarProgress();
}
