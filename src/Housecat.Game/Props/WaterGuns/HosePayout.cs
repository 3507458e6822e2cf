using Housecat.Engine.Scenes;
using Housecat.Toolkit.Ropes;

namespace Housecat.Game.Props.WaterGuns;

/// <summary>Lets a coil give as much hose as its nozzle is away, and take it back.</summary>
public sealed class HosePayout : Component, IRopeUpdatePreProcessor
{
    /// <summary>So much more than the straight way, to lie on the ground.</summary>
    private const float Slack = 1.08f;

    internal Transform _coil;
    internal Transform _nozzle;

    public void Initialize(Rope rope) { }

    public void PreProcessRope(Rope rope) =>
        rope.simulation.lengthMultiplier =
            Vector3.Distance(_coil.Position, _nozzle.Position) * Slack / rope.measurements.spawnCurveLength;
}
