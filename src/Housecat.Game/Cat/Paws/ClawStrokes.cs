using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Cat.Paws;

/// <summary>
/// Where the claws go that are out. On what stands firm they rake down again and again, unless the player draws by
/// looking round. Elsewhere they stay before the eyes.
/// </summary>
internal sealed class ClawStrokes(PawReach paw)
{
    /// <summary>
    /// Metres. As wide as all claws, so that the lines of one stroke don't run into those of another.
    /// </summary>
    private const float Gap = 0.027f;

    // Metres above the centre of the view where a stroke begins, and below it where it ends.
    private const float Top = 0.07f;
    private const float Bottom = -0.09f;

    // Seconds that the claws are off the surface before a stroke, and that it takes.
    private const float LiftTime = 0.24f;
    private const float RakeTime = 0.42f;

    /// <summary>From the moment that the claws come out until they have scratched.</summary>
    public const float FirstStrokeTime = LiftTime + RakeTime;

    /// <summary>How far off they are then, as a share of the way to the surface.</summary>
    private const float Lift = 0.12f;

    /// <summary>Degrees a second; whoever looks round faster draws with the claws himself.</summary>
    private const float DrawingSpeed = 12f;

    // Metres from the eye: where the claws wait when there is nothing to claw, and how near they come.
    private const float IdleDistance = 0.36f;
    private const float LeastDistance = 0.15f;

    /// <summary>How quickly the claws follow a change of distance, in metres a second.</summary>
    private const float StretchSpeed = 2f;

    private static readonly LayerMask Skins = LayerMask.Of(GameLayers.Character, GameLayers.Garment);

    private Quaternion _lastView = Quaternion.Identity;

    /// <summary>Seconds since the claws last left the surface.</summary>
    private float _raked;
    private int _strokes;
    private bool _isOnSurface;
    private bool _isDrawing;

    /// <summary>Metres to the surface, straight ahead.</summary>
    private float _ahead;

    /// <summary>Metres from the eye to the claws.</summary>
    public float Distance { get; private set; } = IdleDistance;

    /// <summary>From the eye to the claws, in its own space.</summary>
    public Vector3 Way
    {
        get
        {
            if (!_isOnSurface || _isDrawing)
                return Vector3.Forward;

            var share =
                !IsLifted ? (_raked - LiftTime) / RakeTime
                : _strokes > 0 ? 1f - _raked / LiftTime
                : 0f;
            // By turns in the middle, to its right and to its left.
            var side = ((_strokes + 1) % 3 - 1) * Gap;
            return new Vector3(side, Scalar.Lerp(Top, Bottom, share), _ahead).Normalized;
        }
    }

    private bool IsLifted => _raked < LiftTime;

    public void GoOn(Quaternion view, float seconds)
    {
        _isDrawing = Quaternion.Angle(_lastView, view) > DrawingSpeed * seconds;
        _lastView = view;
        var isHit = paw.Look(Vector3.Forward, out var ahead);
        _isOnSurface = isHit && IsFirm(ahead);
        _ahead = MathF.Max(isHit ? ahead.Distance : IdleDistance, LeastDistance);
        if (!_isOnSurface)
            _raked = 0f;
        else if (!_isDrawing)
            _raked += seconds;
        if (_raked > FirstStrokeTime)
            (_raked, _strokes) = (0f, _strokes + 1);

        var distance = isHit ? ahead.Distance : IdleDistance;
        if (_isOnSurface)
        {
            // A stroke may run over the edge.
            if (paw.Look(Way, out var there) && IsFirm(there))
                distance = there.Distance;
            if (IsLifted && !_isDrawing)
                distance *= 1f - Lift;
        }
        Distance = Scalar.MoveTowards(Distance, distance, StretchSpeed * seconds);
    }

    public void End() => (_raked, _strokes, _isOnSurface) = (0f, 0, false);

    /// <summary>
    /// Things would be hooked and pulled along, as is somebody out cold. Whoever is awake stands firm.
    /// </summary>
    private static bool IsFirm(in RaycastHit hit) =>
        hit.Body is null
        || (hit.Body is Rigidbody { IsKinematic: true } && Skins.Contains(hit.Transform.SceneObject.Layer));
}
