using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Paws;

/// <summary>A paw's sense of touch: short probes that tell markers, and the paw's own parts, what it is on.</summary>
public sealed partial class SurfaceDetector : Behaviour
{
    private const float ReportSeconds = 0.05f;
    private const float FallClearSeconds = 0.4f;

    /// <summary>Metres that a paw lags behind where it should be before that counts as a pull.</summary>
    private const float PullDistance = 0.05f;

    /// <summary>While false, the touch line feels nothing.</summary>
    public bool IsEnabled = true;

    public bool IsRightPaw;

    /// <summary>The touch line runs from inside the paw to just beyond it.</summary>
    public Transform StartDetectPoint;

    public Transform EndDetectPoint;
    public PawStatePoser PawStatePoser;

    /// <summary>How far a hooked load has dragged the paw from where it should be.</summary>
    [Uncalled]
    public float ControllerPIDDistance;

    internal LayerMask _detectSurfaceLayers;

    private bool _isSurfaceChecked;
    private bool _isTouched;
    private bool _isTouchActionSent;
    private SurfaceMarker? _justDropped;
    private double _fallsClearAt;

    /// <summary>The kind of surface, its object, that object's speed and the collider touched.</summary>
    public event Action<SurfaceType, SceneObject, float, Collider?>? OnTouch;

    [Uncalled]
    public event Action<SurfaceType, SceneObject, float>? OnTouchForMove;
    public event Action<SurfaceMaterial, Vector3>? OnDetouch;

    [Uncalled]
    public event Action<SurfaceMaterial, Vector3>? OnDetouchForMove;

    public SurfaceMarker? DetectedSurfaceMarker { get; private set; }

    public SurfaceType DetectedSurfaceType { get; private set; }

    public SurfaceMaterial DetectedSurfaceMaterial { get; private set; }

    /// <summary>Like the object, the collider and the point, kept after the contact ends.</summary>
    [Uncalled]
    public InteractionObject DetectedInteractionObject { get; private set; }

    [Uncalled]
    public SceneObject? DetectedSurfaceObject { get; private set; }

    public Collider? DetectedSurfaceCollider { get; private set; }

    public Vector3 DetectHitPoint { get; private set; }

    /// <summary>Includes what the paw carries, which its touch line overlooks.</summary>
    public SurfaceMarker? HeldOrDetectedMarker => Grabber.GrabbedObject?.Get<SurfaceMarker>() ?? DetectedSurfaceMarker;

    public VisualHandPID Pid => field ??= Require<VisualHandPID>();

    /// <summary>Whether the paw is straining against whatever holds it back.</summary>
    public bool IsPullingAway => Pid.DistanceToHand > PullDistance;

    public Grabber Grabber => field ??= Require<Grabber>();

    public Speedometer Speedometer => field ??= Require<Speedometer>();

    /// <summary>Ends the touch line's contact with a marker, if it has one.</summary>
    internal void LeaveSurface(SurfaceMarker marker)
    {
        if (DetectedSurfaceMarker == marker)
            EndContact();
    }

    /// <summary>A dropped thing falls through the paw, which is not a new touch.</summary>
    internal void LetFall(SurfaceMarker marker) =>
        (_justDropped, _fallsClearAt) = (marker, Time.Now + FallClearSeconds);

    internal bool HasJustDropped(SurfaceMarker? marker) => marker == _justDropped && Time.Now < _fallsClearAt;

    protected override void OnFrame()
    {
        ProbeAround();
        ProbeAhead();
        ProbeTouchLine();
        if (_checkSideTouch)
            ProbeSides();
    }

    private bool Feel(Transform from, Transform to, out RaycastHit hit) =>
        Physics.Linecast(from.Position, to.Position, out hit, _detectSurfaceLayers, QueryTriggers.Ignore);

    private void ProbeTouchLine()
    {
        if (!IsEnabled || !Feel(StartDetectPoint, EndDetectPoint, out var hit))
        {
            EndContact();
            return;
        }

        // A slide onto another surface is a new contact.
        var marker = hit.Collider.GetInParent<SurfaceMarker>();
        var isOverlooked = Overlooks(marker);
        if (isOverlooked || marker != DetectedSurfaceMarker)
            EndContact();
        if (isOverlooked)
            return;

        Remember(hit, marker);
        if (!_isSurfaceChecked)
            StartRoutine(ReportTouch(marker, marker?.SceneObject ?? hit.Collider.SceneObject));
    }

    /// <summary>
    /// A carried thing is touched by its hold, and one in the mouth is always in the way of the paws.
    /// </summary>
    private bool Overlooks(SurfaceMarker? marker) =>
        marker is { IsCarried: true }
        || HasJustDropped(marker)
        || (marker is { IsMouthGrabbed: true } && PawStatePoser.CurrentClawState == ClawState.Hided);

    private void Remember(in RaycastHit hit, SurfaceMarker? marker)
    {
        _isTouched = true;
        DetectedSurfaceObject = marker?.SceneObject ?? hit.Collider.SceneObject;
        if (marker is null)
            return;

        DetectedSurfaceMarker = marker;
        DetectedSurfaceType = marker.SurfaceType;
        DetectedSurfaceMaterial = marker.SurfaceMaterial;
        DetectedInteractionObject = marker.InteractionObject;
        DetectedSurfaceCollider = hit.Collider;
        DetectHitPoint = hit.Point;
    }

    private IEnumerator<Wait> ReportTouch(SurfaceMarker? marker, SceneObject touched)
    {
        var speed = touched.Get<Speedometer>()?.WorldLinearSpeed ?? 0f;
        if (marker is not null && !_isTouchActionSent)
        {
            _isTouchActionSent = true;
            marker.RaiseTouch(this);
        }

        OnTouch?.Invoke(marker?.SurfaceType ?? SurfaceType.None, touched, speed, DetectedSurfaceCollider);
        PawStatePoser.SetPawPoseTouch();
        yield return Wait.Seconds(ReportSeconds);

        OnTouchForMove?.Invoke(marker?.SurfaceType ?? SurfaceType.None, touched, speed);

        // The report of a surface that the paw has slid off must not silence the next one's.
        if (marker == DetectedSurfaceMarker)
            _isSurfaceChecked = true;
    }

    private void EndContact()
    {
        if (_isTouched)
        {
            _isTouched = false;
            OnDetouch?.Invoke(DetectedSurfaceMaterial, DetectHitPoint);
            PawStatePoser.SetPawPoseIdle();
            OnDetouchForMove?.Invoke(DetectedSurfaceMaterial, DetectHitPoint);
            if (_isTouchActionSent)
            {
                _isTouchActionSent = false;
                DetectedSurfaceMarker?.RaiseDeTouch(this);
            }
        }

        _isSurfaceChecked = false;
        DetectedSurfaceMarker = null;
        DetectedSurfaceType = SurfaceType.None;
        DetectedSurfaceMaterial = SurfaceMaterial.None;
    }
}
