using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Controls;

namespace Housecat.Game.Mechanisms.Controls;

/// <summary>Taps turn a knob one way only, so this reverses them at its first and last notch.</summary>
public sealed class KnobTurnaround : Component
{
    private RotationController _knob;

    protected override void OnWake() => _knob = Require<RotationController>();

    protected override void OnEnable() => _knob.OnStateChanged += TurnAround;

    protected override void OnDisable() => _knob.OnStateChanged -= TurnAround;

    private void TurnAround(PhysicController knob, int state, float linearSpeed, float angularSpeed)
    {
        if (state != 0 && state != _knob._numOfStates - 1)
            return;

        var taps = Require<RotatorInteractable>();
        taps.fastAdditionalValue = MathF.Abs(taps.fastAdditionalValue) * (state == 0 ? 1f : -1f);
    }
}
