/*
 * Presets twelve notches over 330 degrees, 330 / 11 = 30 apart, and makes SetSleeping do nothing.
 */
namespace Housecat.Game.Props.Controls;

/// <summary>A rotary knob. It never sleeps.</summary>
public sealed class RotationController : NotchedController
{
    public RotationController() =>
        (_numOfStates, _lowerLimit, _upperLimit, _stiffness, _damping) = (12, 0f, 330f, 2f, 0f);

    public override void SetSleeping(bool isSleeping) { }
}
