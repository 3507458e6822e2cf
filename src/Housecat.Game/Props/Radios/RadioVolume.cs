/*
 * Turns each tap of the knob into a volume change on the Radio, louder to the left; a tap of 10
 * degrees gives 0.1.
 */
namespace Housecat.Game.Props.Radios;

public sealed class RadioVolume : RotatorOfIndication
{
    internal Radio _radio;

    /// <summary>For each degree of a tap.</summary>
    internal float _changeVolumeStep = 0.01f;

    public override void TakeLeftRotateAction() => _radio.AddVolume(_changeVolumeStep * TapAngle);

    public override void TakeRightRotateAction() => _radio.AddVolume(-_changeVolumeStep * TapAngle);
}
