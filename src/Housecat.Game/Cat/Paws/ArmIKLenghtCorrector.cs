using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Paws;

/// <summary>Lengthens a foreleg as its paw moves away from the shoulder.</summary>
public sealed class ArmIKLenghtCorrector : Behaviour
{
    internal Transform _handTarget;
    internal Transform _shoulderTarget;

    /// <summary>Metres from the shoulder at which the stretching begins.</summary>
    [SetByContent]
    internal float _blendBorder = 0.18f;

    [SetByContent]
    internal float shortPawLength = 0.8f;

    [SetByContent]
    internal float _lengthCorrection = 4.2f;

    private TwoBoneConstraint _arm;

    protected override void OnWake() => _arm = Require<TwoBoneConstraint>();

    protected override void OnFrame()
    {
        var beyond = Vector3.Distance(_handTarget.Position, _shoulderTarget.Position) - _blendBorder;
        _arm.LengthMultiplier = shortPawLength + MathF.Max(beyond, 0f) * _lengthCorrection;
    }
}
