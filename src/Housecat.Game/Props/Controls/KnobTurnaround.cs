using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Controls;

/// <summary>Taps turn a knob or reel one way only, so this reverses them at its first and last notch.</summary>
public sealed class KnobTurnaround : Component
{
    private PhysicController _knob;

    private int LastState =>
        (_knob is ReelController reel ? reel._numOfStates : ((RotationController)_knob)._numOfStates) - 1;

    protected override void OnWake() => _knob = Require<PhysicController>();

    protected override void OnEnable() => _knob.OnStateChanged += TurnAround;

    protected override void OnDisable() => _knob.OnStateChanged -= TurnAround;

    private void TurnAround(PhysicController knob, int state, float linearSpeed, float angularSpeed)
    {
        if (state != 0 && state != LastState)
            return;

        var taps = Require<RotatorInteractable>();
        taps.fastAdditionalValue = MathF.Abs(taps.fastAdditionalValue) * (state == 0 ? 1f : -1f);
    }
}
