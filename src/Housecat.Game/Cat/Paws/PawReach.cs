using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Cat.Paws;

/// <summary>
/// Stretches the visible paw towards what it claws (<see cref="ClawStrokes"/>), presses or rests on. Only while its
/// claws are out does its body touch things.
/// </summary>
public sealed class PawReach : Behaviour
{
    /// <summary>Metres from the eye at which a surface can be clawed.</summary>
    private const float Reach = 1f;

    /// <summary>Metres from the eye, for a button that is held down.</summary>
    private const float LongestReach = 1.1f;

    /// <summary>Seconds that the paw stays on what it has pressed or turned.</summary>
    private const float PressTime = 0.35f;

    /// <summary>The arm's weight a second.</summary>
    private const float Speed = 7f;

    /// <summary>Any nearer to the eye, the visible paw would be all round it.</summary>
    private const float NearestPaw = 0.22f;

    /// <summary>
    /// As far as a cat's leg goes. The paws are drawn over everything, so one at this distance seems to lie on whatever
    /// is further off in the same line.
    /// </summary>
    private const float FarthestPaw = 0.46f;

    // How far aside of the centre and above it the paw is seen, for each metre ahead. It goes round with a crank, and
    // the arm would cross the whole view.
    private const float FarthestLeft = 0.3f;
    private const float FarthestRight = 0.5f;
    private const float Highest = 0.2f;

    /// <summary>Metres from people within which a click is a meow, and scratches no furniture.</summary>
    private const float Elbowroom = 0.25f;

    // Metres: half a paw, and how far one may be dragged from where it shows before its hook slips.
    private const float Thickness = 0.03f;
    private const float SlipDistance = 0.4f;

    /// <summary>
    /// Kilograms by square metre. A lighter paw would roll over what it strokes, and turn its claws away from it.
    /// </summary>
    private static readonly Vector3 Steadiness = new(2e-3f);

    internal SurfaceDetector _sensor;
    internal Transform _eye;

    /// <summary>This component moves its target.</summary>
    internal TwoBoneConstraint _arm;

    /// <summary>From the claws to the wrist, in the eye's space.</summary>
    internal Vector3 _wristOffset;

    private readonly ClawStrokes _strokes;
    private Rigidbody _body;

    /// <summary>What the cat has just pressed, where on it, and until when the paw stays there.</summary>
    private Transform? _pressed;
    private Vector3 _pressedAt;
    private float _pressEnds;

    /// <summary>Where its body is meanwhile, in the eye's space.</summary>
    private Vector3 _home;

    /// <summary>Where the paw lies, or has lain until it is home again.</summary>
    private Vector3? _touched;

    public PawReach() => _strokes = new(this);

    /// <summary>What the paw lies on while its claws are in: a stick that the cat steers by.</summary>
    internal Transform? Rest { get; set; }

    public bool IsAtFurniture =>
        Look(Vector3.Forward, out var ahead)
        && ahead.Body is null
        && !Physics.CheckSphere(ahead.Point, Elbowroom, GameLayers.Characters);

    private Vector3? RestingPlace =>
        Rest is { } rest ? rest.Position
        : Time.Now < _pressEnds && !_sensor.Grabber.IsGrabbing && _pressed is { SceneObject.IsDestroyed: false }
            ? _pressed.TransformPoint(_pressedAt)
        : null;

    /// <summary>Where the visible paw goes to be seen at a place.</summary>
    public static Vector3 Shown(Transform eye, Vector3 place) => Vector3.MoveTowards(eye.Position, place, FarthestPaw);

    /// <summary>Lays the paw on it for a moment. It goes along with what turns.</summary>
    public void Press(Transform thing, Vector3 at) =>
        (_pressed, _pressedAt, _pressEnds) = (thing, thing.InverseTransformPoint(at), Time.Now + PressTime);

    /// <param name="way">In the eye's space.</param>
    internal bool Look(Vector3 way, out RaycastHit hit) =>
        Physics.Raycast(
            _eye.Position,
            _eye.TransformDirection(way),
            out hit,
            Reach,
            _sensor._detectSurfaceLayers,
            QueryTriggers.Ignore
        );

    protected override void OnWake() => _body = _sensor.Require<Rigidbody>();

    protected override void OnFrame()
    {
        if (Time.Now < _pressEnds && Input.IsHeld(KeyBindings.Use) && IsInReach(_touched))
            _pressEnds = Time.Now + PressTime;

        var grabber = _sensor.Grabber;
        var isReaching = _sensor.PawStatePoser.CurrentClawState == ClawState.Open && !grabber.IsCarrying;
        var isHooked = isReaching && grabber.IsGrabbing;
        var isClawing = isReaching && !isHooked;

        RaiseArm(isReaching);
        LetTouch(isReaching);
        Steady(isClawing);
        if (isClawing)
            _strokes.GoOn(_eye.Rotation, Time.DeltaTime);
        else if (isHooked || _arm.Weight == 0f || _touched is not null)
            _strokes.End();
        if (isHooked && _sensor.Pid.DistanceToHand > SlipDistance)
            grabber.Release();
        Place();
    }

    private void RaiseArm(bool isReaching)
    {
        var place = isReaching ? null : RestingPlace;
        var weight = isReaching || place is not null ? 1f : 0f;
        _arm.Weight = Scalar.MoveTowards(_arm.Weight, weight, Speed * Time.DeltaTime);
        _touched = place ?? (isReaching || _arm.Weight == 0f ? null : _touched);
    }

    /// <summary>At rest the paw is a ghost, or walking up to a thing would push it away.</summary>
    private void LetTouch(bool isReaching)
    {
        if (isReaching && !_body.DetectsCollisions)
            DrawBack();
        _body.DetectsCollisions = isReaching;
    }

    /// <summary>The ghost of a cat that stands close to a wall is behind that, and would be shut out there.</summary>
    private void DrawBack()
    {
        var way = _body.Position - _eye.Position;
        if (Look(_eye.InverseTransformDirection(way.Normalized), out var hit) && hit.Distance < way.Length())
            _body.Position = hit.Point + hit.Normal * Thickness;
    }

    private void Steady(bool isClawing)
    {
        if (!isClawing)
            _body.ResetInertiaTensor();
        else if (_body.HasAutomaticInertia)
            _body.InertiaTensor = Steadiness;
    }

    /// <summary>Moves the visible paw, and its body after it.</summary>
    private void Place()
    {
        var shown = Scalar.Clamp(_strokes.Distance, NearestPaw, FarthestPaw);
        _arm.Target?.Position = _touched is { } touched
            ? Shown(_eye, InView(touched)) + _eye.TransformDirection(_wristOffset)
            : _eye.TransformPoint(_strokes.Way * shown + _wristOffset);
        if (_touched is null || Rest is not null)
        {
            _home = _eye.InverseTransformPoint(_body.Position);
            _sensor.Pid.Offset = _eye.TransformDirection(_strokes.Way) * ((_strokes.Distance - shown) * _arm.Weight);
        }
        else
            // A mere press is over at once, and must not feel what runs or burns beside the button.
            _sensor.Pid.Offset = _eye.TransformPoint(_home) - _sensor.Pid.HandController.Position;
    }

    private Vector3 InView(Vector3 place)
    {
        var way = _eye.InverseTransformPoint(place);
        way.Z = MathF.Max(way.Z, NearestPaw);
        way.X = Scalar.Clamp(way.X, -FarthestLeft * way.Z, FarthestRight * way.Z);
        way.Y = MathF.Min(way.Y, Highest * way.Z);
        return _eye.TransformPoint(way);
    }

    private bool IsInReach(Vector3? place) => place is { } at && Vector3.Distance(_eye.Position, at) < LongestReach;
}
