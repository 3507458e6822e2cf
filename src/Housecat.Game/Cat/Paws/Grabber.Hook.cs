/*
 * Locks a thing to the paw's body by a joint and lets it go again. Hook stores the thing, stills
 * its bounce, joins its body and tells the listeners. Unhook takes off the load and announces the
 * release at once, but FinishRelease frees the joint and throws the thing a frame later. Both paws
 * may hold the same thing, so its former bounce and drag pass from the first paw to the second,
 * and only the last to let go gives them back. Regrab chains a release and a new Hook in a
 * routine.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Movement;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Paws;

// A thing caught on the claws, and locked to the paw's body by a joint.
public sealed partial class Grabber
{
    private const float HookedAngularDrag = 1f;
    private const float FreeAngularDrag = 0.05f;
    private const float BlockAfterRelease = 0.4f;

    /// <summary>A paw slower than this, in metres a second, only drops what it lets go.</summary>
    private const float LeastThrowSpeed = 0.2f;

    private const float ThrowBoost = 1.5f;

    internal Collider[] _pawColliders = [];
    internal Grabber? _oppositeGrabber;

    private Collider? _grabbedCollider;

    /// <summary>
    /// What hangs on the claws and could be carried as well. It doesn't bar the cat's way; doors and lids do.
    /// </summary>
    private SurfaceMarker? _dragged;
    /// <summary>
    /// The angular drag that the hooked body had before either paw took it.
    /// </summary>
    private float _angularDrag;
    private Routine? _releasing;

    public float PhysicsMaterialBounciness { get; private set; }

    private SixAxisJoint Joint => field ??= Require<SixAxisJoint>();

    private bool IsHeldByOtherPaw =>
        _oppositeGrabber is { IsGrabbing: true } other && other.GrabbedObject == GrabbedObject;

    private Carrier? Carrier => field ??= GetInParent<Carrier>();

    /// <summary>
    /// True from Unhook until FinishRelease has run. IsGrabbing is still true in that time.
    /// </summary>
    private bool IsReleasing => _releasing is { IsDone: false };

    /// <summary>Hooks the same thing afresh, by the same spot. A carried thing stays as it is.</summary>
    public void Regrab()
    {
        if (IsGrabbing && !IsCarrying && _grabbedSurfaceMarker is { } marker)
            StartRoutine(RegrabRoutine(marker, _grabbedCollider));
    }

    private void Hook(SurfaceType type, SceneObject target, Collider? collider)
    {
        // Refusal comes before any change, so a failed Hook leaves the paw as it was.
        if (!AreClawsOut || !CanTake(type, collider) || target.Get<SurfaceMarker>() is not { IsCarried: false } marker)
            return;

        (GrabbedObject, _grabbedCollider, _grabbedSurfaceMarker) = (target, collider, marker);
        if (marker.IsHaveReleaseAcceleration)
        {
            // The other paw has already set the bounce to zero, so the former value must come from
            // there. IsHeldByOtherPaw compares GrabbedObject, which is why that is assigned first.
            // Otherwise the first collider's value is taken, and it later goes to all of them.
            PhysicsMaterialBounciness = IsHeldByOtherPaw
                ? _oppositeGrabber!.PhysicsMaterialBounciness
                : marker.SurfaceColliders.FirstOrDefault()?.Material?.Bounciness ?? 0f;
        }

        SetBounciness(marker, 0f);
        if (target.Get<PhysicsBody>() is { } body)
            Join(body, marker);

        SetLoad(marker);
        IgnoreHookedCollider(true);
        Drag(marker);
        RaiseGrab(marker);
        IsGrabbing = true;
    }

    private void Join(PhysicsBody body, SurfaceMarker marker)
    {
        // A kinematic body wouldn't follow the joint. Bodies of other kinds are switched on
        // instead.
        if (body is Rigidbody rigid)
            rigid.IsKinematic = false;
        else
            body.Enabled = true;

        // The other paw has changed the drag already, and knows what it was.
        _angularDrag = IsHeldByOtherPaw ? _oppositeGrabber!._angularDrag : body.AngularDrag;
        if (marker.IsHaveReleaseAcceleration)
            body.AngularDrag = HookedAngularDrag;

        Joint.ConnectedBody = body;
        Joint.LinearMotion = Joint.AngularMotion = AxisMotion.Locked;
    }

    private void Unhook()
    {
        // A carried thing isn't let go here, and a second call during a release does nothing.
        if (!IsGrabbing || IsCarrying || IsReleasing)
            return;

        // Started first, so that a listener that asks for the release again is ignored.
        _releasing = After(Wait.Frame, FinishRelease);
        SetLoad(null);
        Joint.Body.Velocity = Joint.Body.AngularVelocity = Vector3.Zero;
        RaiseRelease(_grabbedSurfaceMarker!);
    }

    private void UnhookAtOnce()
    {
        Unhook();
        // Also cuts short a release that was already waiting, and keeps FinishRelease from running
        // a second time a frame later.
        _releasing?.Stop();
        FinishRelease();
    }

    private void FinishRelease()
    {
        // Read first, as FreeJoint clears it and the throw still needs it.
        var body = Joint.ConnectedBody;
        FreeJoint();
        if (
            _grabbedSurfaceMarker is { IsHaveReleaseAcceleration: true, IsDestroyed: false } marker
            && !IsHeldByOtherPaw
        )
        {
            SetBounciness(marker, PhysicsMaterialBounciness);
            if (body.IsAlive())
                Fling(body);
        }

        (GrabbedObject, _grabbedSurfaceMarker, IsGrabbing) = (null, null, false);
        TemporarilyBlockGrabOpportunity(BlockAfterRelease);
    }

    private void Fling(PhysicsBody body)
    {
        // Given back before the speed is tested, so that a thing merely dropped gets its drag back
        // too.
        body.AngularDrag = _angularDrag;
        var paw = Sensor.Speedometer;
        // The mass cancels out, so light and heavy things fly alike. A paw at 2 m/s gives 0.5 kg
        // an impulse of 2 * 0.5 * 1.5 = 1.5, which adds 3 m/s if the direction has length one.
        if (paw.WorldLinearSpeed > LeastThrowSpeed)
            body.AddForce(paw.DirectionGlobal * paw.WorldLinearSpeed * body.Mass * ThrowBoost, ForceMode.Impulse);
    }

    /// <summary>
    /// Ends the hold at once, with no release event, no throw and no block on grabbing.
    /// </summary>
    private void LoseHookedBody()
    {
        FreeJoint();
        SetLoad(null);
        IsGrabbing = false;
    }

    private void FreeJoint()
    {
        Joint.ConnectedBody = null;
        Joint.LinearMotion = Joint.AngularMotion = AxisMotion.Free;
        // Has to be undone with each release, or the paw would go on passing through the thing.
        IgnoreHookedCollider(false);
        StopDragging();
    }

    private void Drag(SurfaceMarker marker)
    {
        // What is dragged doesn't bar the cat's way, so a thing that it stands on is left out.
        if (marker.Get<GrabbableObject>() is null || HoldsUpTheCat(marker))
            return;

        _dragged = marker;
        Carrier?.Take(marker);
    }

    private bool HoldsUpTheCat(SurfaceMarker marker)
    {
        foreach (var ground in GetInParent<PlayerMovement>()?.GroundChecker.Colliders ?? [])
            if (Array.IndexOf(marker.SurfaceColliders, ground) >= 0)
                return true;
        return false;
    }

    private void StopDragging()
    {
        if (_dragged is not { } marker)
            return;

        // Cleared before the call, so that the Carrier is told only once for each thing.
        _dragged = null;
        Carrier?.LetGo(marker);
    }

    private IEnumerator<Wait> RegrabRoutine(SurfaceMarker marker, Collider? collider)
    {
        // Keeps the spot by which the thing hangs. The automatic anchor is off while Hook connects
        // the body again, so that the saved one can be put back, and comes on again a frame later.
        var anchor = Joint.ConnectedAnchor;
        Joint.HasAutomaticConnectedAnchor = false;
        Unhook();
        // There is a release to wait for: Regrab has checked that something is hooked, so Unhook
        // has either just started one or found one running.
        yield return Wait.For(_releasing!);

        // The thing may have been destroyed during the wait.
        if (!marker.IsDestroyed)
            Hook(marker.SurfaceType, marker.SceneObject, collider);
        Joint.ConnectedAnchor = anchor;
        yield return Wait.Frame;

        Joint.HasAutomaticConnectedAnchor = true;
    }

    /// <summary>
    /// Null stands for an empty paw: little drag, free rotation and a mass of 1 for the controller
    /// that moves it.
    /// </summary>
    private void SetLoad(SurfaceMarker? load)
    {
        Joint.Body.AngularDrag = load is null ? FreeAngularDrag : HookedAngularDrag;
        Sensor.Pid.IsRotationClamped = load is not null;
        Sensor.Pid.GrabbedObjectMass = load?.SummaryWeight ?? 1f;
    }

    private void IgnoreHookedCollider(bool ignore)
    {
        // The collider is optional, and may have been destroyed while it was hooked.
        if (!_grabbedCollider.IsAlive())
            return;

        foreach (var own in _pawColliders)
            Physics.IgnoreCollision(own, _grabbedCollider, ignore);
    }

    /// <summary>Props share their materials, so a collider gets a copy before its own is changed.</summary>
    private static void SetBounciness(SurfaceMarker marker, float bounciness)
    {
        foreach (var collider in marker.SurfaceColliders)
        {
            // A collider without a material counts as 0. Going from 0.6 to 0 makes a copy, but
            // when the second paw asks for 0 again, nothing is copied.
            if (collider.IsDestroyed || (collider.Material?.Bounciness ?? 0f) == bounciness)
                continue;

            var material = collider.Material?.Clone() ?? new PhysicsMaterial();
            material.Bounciness = bounciness;
            collider.Material = material;
        }
    }
}
