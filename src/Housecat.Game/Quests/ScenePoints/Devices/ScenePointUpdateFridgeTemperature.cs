using Housecat.Game.Props.Fridges;

namespace Housecat.Game.Quests.ScenePoints.Devices;

/// <summary>Turns the freezer's thermostat to where a task left it.</summary>
public sealed class ScenePointUpdateFridgeTemperature : TargetsScenePoint<FridgeLogic>
{
    internal float targetTemperature;

    protected override IEnumerable<FridgeLogic?> FindTargets() => [Scene.Find<FridgeLogic>()];

    protected override void Change(FridgeLogic target) => target.ImmediateChangeTemperature(targetTemperature);
}
