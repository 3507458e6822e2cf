using Housecat.Game.Props.Cars;

namespace Housecat.Game.Quests.ScenePoints.Cars;

/// <summary>One repair of the car. Each such point in state 1 is counted again after a load.</summary>
public sealed class ScenePointCarRepairProgression : ScenePoint
{
    private CarLogic? _carLogic;

    public override void Init() => _carLogic = Scene.Find<CarLogic>();

    public override void RealizeState()
    {
        if (StateIndex == 1 && _carLogic is { IsDestroyed: false })
            _carLogic.IncreaseCarProgress();
    }
}
