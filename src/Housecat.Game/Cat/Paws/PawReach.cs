using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Cat.Paws;

/// <summary>
/// While its claws are out, stretches the visible paw towards the centre of the view and lets its body touch things. On what
/// stands firm it rakes down again and again, unless the player draws by looking round.
/// </summary>
public sealed class PawReach : Behaviour
{
    /// <summary>Metres. As wide as all claws, so that the lines of one stroke don't run into those of another.</summary>
    private const float StrokeGap = 0.027f;

    // Metres.
    private const float LeastReach = 0.15f;
    private const float Thickness = 0.03f;

    /// <summary>Seconds that the paw stays on what it has pressed or turned.</summary>
    private const float PressTime = 0.35f;

    /// <summary>Metres from the eye, for a button that is held down.</summary>
    private const float LongestReach = 1.1f;

    /// <summary>Any nearer to the eye, the visible paw would be all round it.</summary>
    private const float NearestPaw = 0.22f;

    /// <summary>
    /// As far as a cat's leg goes. The paws are drawn over everything, so one at this distance seems to lie on whatever is
    /// further off in the same line.
    /// </summary>
    private const float FarthestPaw = 0.46f;

    /// <summary>Kilograms by square metre. A lighter paw would roll over what it strokes, and turn its claws away from it.</summary>
    private static readonly Vector3 Steadiness = new(2e-3f);

    private static readonly LayerMask Skins = LayerMask.Of(GameLayers.Character, GameLayers.Garment);

    internal SurfaceDetector _sensor;
    internal Transform _eye;

    /// <summary>This component moves its target.</summary>
    internal TwoBoneConstraint _arm;

    /// <summary>How far from the eye a surface can be clawed, in metres.</summary>
    internal float _reach = 1f;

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

    /// <summary>Metres above the centre of the view where a stroke of the claws begins, and below it where it ends.</summary>
    internal Vector2 _stroke = new(0.07f, -0.09f);

    /// <summary>Seconds that a stroke takes, and that the paw is off the surface before it.</summary>
    internal float _strokeSeconds = 0.42f;
    internal float _liftSeconds = 0.24f;

    /// <summary>How far it is off then, as a share of the way to the surface.</summary>
    internal float _lift = 0.12f;

    /// <summary>Degrees a second; whoever looks round faster draws with the claws himself.</summary>
    internal float _drawingSpeed = 12f;

    private Rigidbody _body;
    private float _distance;

    /// <summary>What the cat has just pressed, where on it, and until when the paw stays there.</summary>
    private Transform? _pressed;
    private Vector3 _pressedAt;
    private float _pressEnds;

    /// <summary>Where its body is meanwhile, in the eye's space.</summary>
    private Vector3 _home;

    /// <summary>Where the paw lies, or has lain until it is home again.</summary>
    private Vector3? _touched;
    private Quaternion _lastView = Quaternion.Identity;

    /// <summary>Seconds since the paw last left the surface.</summary>
    private float _raked;
    private int _strokes;
    private bool _isOnSurface;
    private bool _isDrawing;

    /// <summary>Metres to the surface, straight ahead.</summary>
    private float _ahead;

    /// <summary>What the paw lies on while its claws are in: a stick that the cat steers by.</summary>
    internal Transform? Rest { get; set; }

    /// <summary>From the moment that the claws come out.</summary>
    public float SecondsToScratch => _liftSeconds + _strokeSeconds;

    public bool IsAtFurniture => Look(Vector3.Forward, out var ahead) && ahead.Body is null;

    private Vector3? RestingPlace =>
        Rest is { } rest ? rest.Position
        : Time.Now < _pressEnds && !_sensor.Grabber.IsGrabbing && _pressed is { SceneObject.IsDestroyed: false }
            ? _pressed.TransformPoint(_pressedAt)
        : null;

    private bool IsLifted => _raked < _liftSeconds;

    /// <summary>From the eye to the claws, in its own space.</summary>
    private Vector3 Way
    {
        get
        {
            if (!_isOnSurface || _isDrawing)
                return Vector3.Forward;

            var share =
                !IsLifted ? (_raked - _liftSeconds) / _strokeSeconds
                : _strokes > 0 ? 1f - _raked / _liftSeconds
                : 0f;
            // By turns in the middle, to its right and to its left.
            var side = ((_strokes + 1) % 3 - 1) * StrokeGap;
            return new Vector3(side, Scalar.Lerp(_stroke.X, _stroke.Y, share), _ahead).Normalized;
        }
    }

    /// <summary>Where the visible paw goes to be seen at a place.</summary>
    public static Vector3 Shown(Transform eye, Vector3 place) => Vector3.MoveTowards(eye.Position, place, FarthestPaw);

    /// <summary>Lays the paw on it for a moment. It goes along with what turns.</summary>
    public void Press(Transform thing, Vector3 at) =>
        (_pressed, _pressedAt, _pressEnds) = (thing, thing.InverseTransformPoint(at), Time.Now + PressTime);

    protected override void OnWake() => (_body, _distance) = (_sensor.Require<Rigidbody>(), _idleDistance);

    protected override void OnFrame()
    {
        if (Time.Now < _pressEnds && Input.IsHeld(KeyBindings.Use) && IsInReach(_touched))
            _pressEnds = Time.Now + PressTime;

        var grabber = _sensor.Grabber;
        var isReaching = _sensor.PawStatePoser.CurrentClawState == ClawState.Open && !grabber.IsCarrying;
        var isHooked = isReaching && grabber.IsGrabbing;
        var place = isReaching ? null : RestingPlace;
        _arm.Weight = Scalar.MoveTowards(
            _arm.Weight,
            isReaching || place is not null ? 1f : 0f,
            _speed * Time.DeltaTime
        );
        _touched = place ?? (isReaching || _arm.Weight == 0f ? null : _touched);

        // At rest the paw is a ghost, or walking up to a thing would push it away.
        if (_body.DetectsCollisions != isReaching)
        {
            if (isReaching)
                DrawBack();
            _body.DetectsCollisions = isReaching;
        }
        Steady(isReaching && !isHooked);
        if (isReaching && !isHooked)
            Rake();
        else if (isHooked || _arm.Weight == 0f || _touched is not null)
            (_raked, _strokes, _isOnSurface) = (0f, 0, false);
        if (isHooked && _sensor.Pid.DistanceToHand > _slipDistance)
            grabber.Release();

        var shown = Scalar.Clamp(_distance, NearestPaw, FarthestPaw);
        _arm.Target?.Position = _touched is { } touched
            ? Shown(_eye, touched) + _eye.TransformDirection(_wristOffset)
            : _eye.TransformPoint(Way * shown + _wristOffset);
        if (_touched is null || Rest is not null)
        {
            _home = _eye.InverseTransformPoint(_body.Position);
            _sensor.Pid.Offset = _eye.TransformDirection(Way) * ((_distance - shown) * _arm.Weight);
        }
        else
            // A mere press is over at once, and must not feel what runs or burns beside the button.
            _sensor.Pid.Offset = _eye.TransformPoint(_home) - _sensor.Pid.HandController.Position;
    }

    /// <summary>The ghost of a cat that stands close to a wall is behind that, and would be shut out there.</summary>
    private void DrawBack()
    {
        var way = _body.Position - _eye.Position;
        if (Look(_eye.InverseTransformDirection(way.Normalized), out var hit) && hit.Distance < way.Length())
            _body.Position = hit.Point + hit.Normal * Thickness;
    }

    private bool IsInReach(Vector3? place) => place is { } at && Vector3.Distance(_eye.Position, at) < LongestReach;

    private void Steady(bool isClawing)
    {
        if (_body.HasAutomaticInertia != isClawing)
            return;
        if (isClawing)
            _body.InertiaTensor = Steadiness;
        else
            _body.ResetInertiaTensor();
    }

    private void Rake()
    {
        _isDrawing = Quaternion.Angle(_lastView, _eye.Rotation) > _drawingSpeed * Time.DeltaTime;
        _lastView = _eye.Rotation;
        var isHit = Look(Vector3.Forward, out var ahead);
        _isOnSurface = isHit && IsFirm(ahead);
        _ahead = MathF.Max(isHit ? ahead.Distance : _idleDistance, LeastReach);
        if (!_isOnSurface)
            _raked = 0f;
        else if (!_isDrawing)
            _raked += Time.DeltaTime;
        if (_raked > _liftSeconds + _strokeSeconds)
            (_raked, _strokes) = (0f, _strokes + 1);

        var distance = isHit ? ahead.Distance : _idleDistance;
        if (_isOnSurface)
        {
            // A stroke may run over the edge.
            if (Look(Way, out var there) && IsFirm(there))
                distance = there.Distance;
            if (IsLifted && !_isDrawing)
                distance *= 1f - _lift;
        }
        _distance = Scalar.MoveTowards(_distance, distance, _stretchSpeed * Time.DeltaTime);
    }

    /// <summary>Things would be hooked and pulled along, as is somebody out cold. Whoever is awake stands firm.</summary>
    private static bool IsFirm(in RaycastHit hit) =>
        hit.Body is null
        || (hit.Body is Rigidbody { IsKinematic: true } && Skins.Contains(hit.Transform.SceneObject.Layer));

    private bool Look(Vector3 way, out RaycastHit hit) =>
        Physics.Raycast(
            _eye.Position,
            _eye.TransformDirection(way),
            out hit,
            _reach,
            _sensor._detectSurfaceLayers,
            QueryTriggers.Ignore
        );
}
