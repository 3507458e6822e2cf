/*
 * Moves the radio's pointer a little for each tap of the tuning knob, left towards positive
 * positions, and stops it at the ends of the dial.
 */
namespace Housecat.Game.Props.Radios;

public sealed class RadioTune : RotatorOfIndication
{
    // Metres.
    private const float TravelPerDegree = 0.001f;
    private const float DialEnd = 0.1f;

    internal RadioPointer _radioPointer;

    public override void TakeLeftRotateAction() => Move(TapAngle);

    public override void TakeRightRotateAction() => Move(-TapAngle);

    /// <summary>
    /// A tap of 10 degrees moves the pointer by 0.01 metres.
    /// </summary>
    private void Move(float degrees) =>
        _radioPointer.PointerPosition = Math.Clamp(
            _radioPointer.PointerPosition + degrees * TravelPerDegree,
            -DialEnd,
            DialEnd
        );
}
