using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Paws;

/// <summary>
/// What a paw holds, as props and characters see it: either a thing hooked on its claws by a joint, or the thing that
/// the player carries (see <see cref="PawHold"/>).
/// </summary>
public sealed partial class Grabber : Behaviour
{
    /// <summary>Impulse for each kilogram, towards the claws.</summary>
    private const float PullIn = 0.5f;

    public PawStatePoser PawStatePoser;

    private SurfaceMarker? _grabbedSurfaceMarker;
    private SurfaceType _touchedSurfaceType;
    private SceneObject? _touchedObject;
    private Collider? _touchedCollider;

    public Grabber() => Hold = new PawHold(this);

    public event Action<SurfaceMarker>? OnGrab;

    [Uncalled]
    public event Action<SurfaceMarker>? OnRelease;

    /// <summary>Whether a touch may hook something.</summary>
    public bool IsCanGrab { get; private set; }

    public bool IsGrabbing { get; private set; }

    /// <summary>What it holds was picked up by the player, and hangs on no joint.</summary>
    public bool IsCarrying { get; private set; }

    public SceneObject? GrabbedObject { get; private set; }

    public PawHold Hold { get; }

    internal SurfaceDetector Sensor => field ??= Require<SurfaceDetector>();

    private bool AreClawsOut => PawStatePoser.CurrentClawState == ClawState.Open;

    /// <summary>
    /// Hands the paw an object: onto its claws if they are out, or else to be carried from the next frame.
    /// </summary>
    public void Grab(SurfaceType surfaceType, SceneObject detectedObject, float speed, Collider? grabbedCollider)
    {
        if (AreClawsOut)
            Hook(surfaceType, detectedObject, grabbedCollider);
        else if (CanTake(surfaceType, grabbedCollider))
            Hold.TakeNextFrame(detectedObject);
    }

    public void Release()
    {
        if (IsCarrying)
            Hold.Drop();
        else
            Unhook();
    }

    /// <summary>A block that is already running is not made longer.</summary>
    public void TemporarilyBlockGrabOpportunity(float time)
    {
        if (!IsCanGrab)
            return;

        IsCanGrab = false;
        After(time, () => IsCanGrab = true);
    }

    /// <summary>Shows a carried object as held, or with none, the paw as empty.</summary>
    internal void ShowCarried(SurfaceMarker? marker)
    {
        if (IsGrabbing && !IsCarrying)
            UnhookAtOnce();

        _grabbedSurfaceMarker = marker;
        GrabbedObject = marker?.SceneObject;
        IsGrabbing = IsCarrying = marker is not null;
    }

    internal void RaiseGrab(SurfaceMarker marker)
    {
        OnGrab?.Invoke(marker);
        marker.RaiseGrab(Sensor);
    }

    internal void RaiseRelease(SurfaceMarker marker)
    {
        OnRelease?.Invoke(marker);
        marker.RaiseRelease(Sensor);
    }

    protected override void OnEnable()
    {
        Sensor.OnTouch += ReactionOnTouch;
        Sensor.OnDetouch += ClearTouchedObject;
        Sensor.OnTouchHovered += PullInObject;
        PawStatePoser.OnClawsOpen += ReactionOnGrip;
        PawStatePoser.OnClawsHided += Unhook;
    }

    protected override void OnDisable()
    {
        Sensor.OnTouch -= ReactionOnTouch;
        Sensor.OnDetouch -= ClearTouchedObject;
        Sensor.OnTouchHovered -= PullInObject;
        PawStatePoser.OnClawsOpen -= ReactionOnGrip;
        PawStatePoser.OnClawsHided -= Unhook;
    }

    protected override void OnStart()
    {
        IsCanGrab = true;
        if (Sensor.IsRightPaw)
            Hold.Follow(Scene.Find<ObjectGrabInteractor>());
    }

    protected override void OnFrame()
    {
        Hold.Update();
        Sensor.ControllerPIDDistance = IsGrabbing && !IsCarrying ? Sensor.Pid.DistanceToHand : 0f;
        if (IsGrabbing && !IsCarrying && !Joint.ConnectedBody.IsAlive())
            LoseHookedBody();
    }

    private bool CanTake(SurfaceType type, Collider? collider) =>
        type == SurfaceType.Dynamic && !IsGrabbing && collider?.Get<UngrabableMarker>() is null;

    private void ReactionOnTouch(SurfaceType type, SceneObject touched, float speed, Collider? collider)
    {
        (_touchedSurfaceType, _touchedObject, _touchedCollider) = (type, touched, collider);
        ReactionOnGrip();
    }

    private void ReactionOnGrip()
    {
        if (IsCanGrab && AreClawsOut && _touchedObject.IsAlive())
            Hook(_touchedSurfaceType, _touchedObject, _touchedCollider);
    }

    private void ClearTouchedObject(SurfaceMaterial material, Vector3 point) =>
        (_touchedSurfaceType, _touchedObject, _touchedCollider) = (SurfaceType.None, null, null);

    private void PullInObject(SurfaceMarker marker)
    {
        if (!AreClawsOut || IsGrabbing || marker.SurfaceType != SurfaceType.Dynamic)
            return;

        var direction = (Sensor.StartDetectPoint.Position - marker.GetCenterOfMass()).Normalized;
        var impulse = direction * marker.SummaryWeight * PullIn;
        foreach (var body in marker.Bodies)
        {
            var sharers =
                body is Rigidbody ? marker.SurfaceRigidbodies.Length : marker.SurfaceArticulationbodies.Length;
            body.AddForce(impulse / sharers, ForceMode.Impulse);
        }
    }
}
