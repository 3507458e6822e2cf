using Housecat.Engine.Maths;
using Housecat.Game.Unused.Spare;

namespace Housecat.Game.Unused.Authoring;

/// <summary>
/// A bench for tuning footing: it drives the legs at a set pace, with settings read from curves over that pace.
/// </summary>
public sealed class GrannyProceduralLegsTest : ProceduralLegsDriver
{
    internal Vector3 _targetVelocity;

    /// <summary>Degrees a second.</summary>
    internal float _targetRotationVelocity = 0.3f;

    internal float _stepDurationMultiplier = 1;
    internal int _movementLayer;

    /// <summary>0 stands, 0.5 walks and 1 runs.</summary>
    internal float _movementState;

    internal Curve _glueRangeThresholdCurve = Curve.Constant(1);
    internal Curve _limitLegStretchCurve = Curve.Constant(1);
    internal Curve _footRotationEndCurve = Curve.Constant(1);

    protected override void OnFrame()
    {
        Advance(_targetVelocity, _targetRotationVelocity, _movementState);
        TimeSteps(_movementLayer, _stepDurationMultiplier);
        _legs.GlueRange = _glueRangeThresholdCurve.Evaluate(_movementState);
        _legs.StretchLimit = _limitLegStretchCurve.Evaluate(_movementState);

        var (yaw, last) = (_legs.FootYawCurve, _legs.FootYawCurve.Count - 1);
        yaw.MoveKey(last, yaw[last] with { Value = _footRotationEndCurve.Evaluate(_movementState) });
    }
}
