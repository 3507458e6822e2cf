using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Quests.ScenePoints.Garden;

/// <summary>Cuts the grass again after a load, which has let it grow back.</summary>
public sealed class ScenePointLawnMown : DelayedScenePoint
{
    private LawnMoverCutter? _cutter;

    public override void Init() => _cutter = Scene.Find<LawnMoverCutter>(includeInactive: true);

    protected override void Apply()
    {
        if (StateIndex == 1)
            _cutter?.CutLanes();
    }
}
