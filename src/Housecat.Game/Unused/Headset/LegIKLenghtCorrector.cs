/*
 * Each frame sets the constraint's length multiplier to the paw target's distance from the
 * shoulder, scaled by the correction, less its distance from the forearm.
 */
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Fits a leg's length to where its paw is.</summary>
public sealed class LegIKLenghtCorrector : Behaviour
{
    public Transform HandTarget;

    internal Transform _shoulderTarget;
    internal Transform _forearmTarget;
    internal float _correction = 1.4f;

    private TwoBoneConstraint _leg;

    protected override void OnWake() => _leg = Require<TwoBoneConstraint>();

    /// <summary>
    /// With distances of 0.5 and 0.3, 0.5 * 1.4 - 0.3 gives 0.4.
    /// </summary>
    protected override void OnFrame() =>
        _leg.LengthMultiplier =
            Vector3.Distance(HandTarget.Position, _shoulderTarget.Position) * _correction
            - Vector3.Distance(HandTarget.Position, _forearmTarget.Position);
}
