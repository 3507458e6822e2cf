using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Props.Garden;

/// <summary>Fills the fuel tank that its jet lands on. Held near the tank's mouth, it pours into that.</summary>
public sealed class OilCan : TiltedCan
{
    /// <summary>
    /// Metres from the spout to the side. A cat sees little of a funnel behind a can, and can't aim by the drop.
    /// </summary>
    private const float MouthReach = 0.35f;

    internal WaterFlow oilFlow;

    /// <summary>Where the jet leaves at the least and at the greatest tilt; siblings of the jet.</summary>
    internal Transform minFlowPoint;
    internal Transform maxFlowPoint;

    private readonly List<Collider> _nearSpout = [];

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

    protected override void OnPhysicsStep()
    {
        oilFlow.Target = IsFlowing ? MouthInReach() : null;
        base.OnPhysicsStep();
    }

    protected override void PourOn(in RaycastHit hit) => hit.Collider.Get<FuelTank>()?.UpdateFuel(Strength);

    private Vector3? MouthInReach()
    {
        var spout = oilFlow.Transform.Position;
        Physics.OverlapSphere(spout, MouthReach, _nearSpout, _hitLayer, QueryTriggers.Ignore);
        foreach (var collider in _nearSpout)
            if (collider.Get<FuelTank>() is { } tank && Ground.Distance(tank.Mouth, spout) < MouthReach)
                return tank.Mouth;
        return null;
    }
}
