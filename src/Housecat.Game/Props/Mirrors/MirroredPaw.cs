using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;

namespace Housecat.Game.Props.Mirrors;

/// <summary>Raises a paw of the whole cat when the player raises the one that it follows.</summary>
public sealed class MirroredPaw : Behaviour
{
    // Metres from where the player's paw is otherwise seen.
    private const float Stirring = 0.05f;
    private const float Raised = 0.13f;

    /// <summary>The share of the way to a new place that a paw comes to rest there in a second.</summary>
    private const float Settling = 0.6f;

    internal Transform _paw;
    internal Transform _eye;

    /// <summary>
    /// A point of the glass, whose forward direction is square to it. None for a cat in the player's own place.
    /// </summary>
    internal Transform? _glass;

    /// <summary>It is the one that the player takes things with, and stays up for as long as it has one.</summary>
    internal bool _holdsThings;

    /// <summary>The whole cat's leg, which has a target of its own.</summary>
    internal ChainSolver _leg;

    private Vector3? _rest;

    protected override void OnLateFrame()
    {
        var seen = _eye.InverseTransformPoint(_paw.Position);
        var rest = Vector3.LerpClamped(_rest ?? seen, seen, Settling * Time.DeltaTime);
        _rest = rest;
        _leg.Weight =
            _holdsThings && ObjectGrabInteractor.IsInProcess
                ? 1
                : Scalar.InverseLerp(Stirring, Raised, Vector3.Distance(seen, rest));
        _leg.Target!.Position = _glass is null
            ? _paw.Position
            : _glass.Position + Vector3.Reflect(_paw.Position - _glass.Position, _glass.Forward);
    }
}
