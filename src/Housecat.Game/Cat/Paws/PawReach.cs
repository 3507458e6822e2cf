using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Paws;

/// <summary>While its claws are out, stretches the visible paw towards the centre of the view and lets its body touch things.</summary>
public sealed class PawReach : Behaviour
{
    internal SurfaceDetector _sensor;
    internal Transform _eye;

    /// <summary>This component moves its target.</summary>
    internal TwoBoneConstraint _arm;

    /// <summary>How far from the eye a surface can be clawed, in metres.</summary>
    internal float _reach = 0.6f;

    /// <summary>Where the claws wait when there is nothing to claw.</summary>
    internal float _idleDistance = 0.36f;

    /// <summary>From the claws to the wrist, in the eye's space.</summary>
    internal Vector3 _wristOffset;

    /// <summary>The arm's weight a second.</summary>
    internal float _speed = 7f;

    /// <summary>How quickly the claws follow a change of distance, in metres a second.</summary>
    internal float _stretchSpeed = 2f;

    /// <summary>A hook slips when the paw is dragged this far from where it shows.</summary>
    internal float _slipDistance = 0.4f;

    private Rigidbody _body;
    private float _distance;

    protected override void OnWake() => (_body, _distance) = (_sensor.Require<Rigidbody>(), _idleDistance);

    protected override void OnFrame()
    {
        var grabber = _sensor.Grabber;
        var isReaching = _sensor.PawStatePoser.CurrentClawState == ClawState.Open && !grabber.IsCarrying;
        var isHooked = isReaching && grabber.IsGrabbing;
        _arm.Weight = Scalar.MoveTowards(_arm.Weight, isReaching ? 1f : 0f, _speed * Time.DeltaTime);

        // At rest the paw is a ghost, or walking up to a thing would push it away.
        if (_body.DetectsCollisions != isReaching)
            _body.DetectsCollisions = isReaching;
        if (isReaching && !isHooked)
            _distance = Scalar.MoveTowards(_distance, DistanceToSurface(), _stretchSpeed * Time.DeltaTime);
        if (isHooked && _sensor.Pid.DistanceToHand > _slipDistance)
            grabber.Release();

        _arm.Target?.Position = _eye.TransformPoint(Vector3.Forward * _distance + _wristOffset);
    }

    private float DistanceToSurface() =>
        Physics.Raycast(
            _eye.Position,
            _eye.Forward,
            out var hit,
            _reach,
            _sensor._detectSurfaceLayers,
            QueryTriggers.Ignore
        )
            ? hit.Distance
            : _idleDistance;
}
