using Housecat.Engine.Audio;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Props.Garden;

/// <summary>Fills the fuel tank that its jet lands on, or beside.</summary>
public sealed class OilCan : TiltedCan
{
    /// <summary>Metres. Close up, the spout reaches past the tank's funnel, and the jet lands on what is behind it.</summary>
    private const float SpillReach = 0.2f;

    internal WaterFlow oilFlow;

    /// <summary>Where the jet leaves at the least and at the greatest tilt; siblings of the jet.</summary>
    internal Transform minFlowPoint;
    internal Transform maxFlowPoint;

    private readonly List<Collider> _besideJet = [];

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

    protected override void PourOn(in RaycastHit hit) =>
        (hit.Collider.Get<FuelTank>() ?? TankBeside(hit.Point))?.UpdateFuel(Strength);

    private FuelTank? TankBeside(Vector3 point)
    {
        Physics.OverlapSphere(point, SpillReach, _besideJet, _hitLayer, QueryTriggers.Ignore);
        foreach (var collider in _besideJet)
            if (collider.Get<FuelTank>() is { } tank)
                return tank;
        return null;
    }
}
