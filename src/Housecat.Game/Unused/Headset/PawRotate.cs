using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Rolls a paw against an example's roll, from a quarter turn outwards.</summary>
public sealed class PawRotate : Behaviour
{
    private const float QuarterTurn = 90f;

    internal Transform _exampleRotation;
    internal bool _isLeft;

    protected override void OnFrame() =>
        Transform.LocalEulerAngles = Transform.LocalEulerAngles with
        {
            Z = (_isLeft ? -QuarterTurn : QuarterTurn) - _exampleRotation.LocalEulerAngles.Z,
        };
}
