using Housecat.Engine.Audio;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Props.Garden;

/// <summary>Fills the fuel tank that its jet lands on.</summary>
public sealed class OilCan : TiltedCan
{
    internal WaterFlow oilFlow;

    /// <summary>Where the jet leaves at the least and at the greatest tilt; siblings of the jet.</summary>
    internal Transform minFlowPoint;
    internal Transform maxFlowPoint;

    protected override WaterFlow Jet => oilFlow;
    protected override SoundEvent Sound => _audioEventSystem.GasolineOutLoop;

    protected override void OnFrame()
    {
        oilFlow.Transform.LocalPosition = Vector3.Lerp(
            minFlowPoint.LocalPosition,
            maxFlowPoint.LocalPosition,
            Strength
        );
        base.OnFrame();
    }

    protected override void PourOn(in RaycastHit hit) => hit.Collider.Get<FuelTank>()?.UpdateFuel(Strength);
}
