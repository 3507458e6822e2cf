/*
 * Slides an icicle in and out with the fridge's temperature until a paw breaks it off.
 * OnChangeFridgeTemperature keeps it kinematic on the way and hands it to physics, hung from the
 * joint, once it is almost fully shown. OnFrame then watches the joint's load, and a break sets
 * IsActive, which turns CanMoveByFridgeTemperature off.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Fridges;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Snow;

/// <summary>Hangs by a joint until a paw pulls it off, and is then a tool for battering doors.</summary>
public sealed class Icicle : Behaviour, IKillDoor, IMoveableByFridgeTemperature
{
    private const float LooseStep = 0.99f;

    /// <summary>Newton seconds: the least blow that splinters.</summary>
    internal float detectHitForce;
    internal Transform hidePoint;
    internal Transform showPoint;

    [SetByContent]
    internal float showHideSpeed = 1f;

    /// <summary>On an object of its own, with the icicle as its connected body.</summary>
    internal SixAxisJoint freezeJoint;

    /// <summary>Newtons.</summary>
    internal float unJointForce;

    private FrostSlide _slide;
    private bool isFreezed;

    public event Action<Collision>? OnHit;
    public event Action<SixAxisJoint>? OnUnFreeze;

    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();
    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();

    /// <summary>It has broken off.</summary>
    public bool IsActive { get; private set; }

    public bool CanMoveByFridgeTemperature => !IsActive;

    public void OnChangeFridgeTemperature(float temperatureStep)
    {
        var position = _slide.Step(temperatureStep, showHideSpeed * Time.DeltaTime);
        // The comparison with LooseStep binds first, so the block runs only when the state flips:
        // a ShowStep of 0.98 freezes and 0.99 loosens.
        if (isFreezed != _slide.ShowStep < LooseStep)
        {
            isFreezed = !isFreezed;
            // While frozen the joint rides along with the sliding icicle; once loose it has no
            // parent, so the swinging body can't drag its own anchor.
            freezeJoint.Transform.SetParent(isFreezed ? Transform : null);
            SurfaceMarker.SurfaceType = isFreezed ? SurfaceType.Static : SurfaceType.Dynamic;
            Rigidbody.IsKinematic = isFreezed;
        }
        Transform.Position = position;
    }

    protected override void OnWake()
    {
        _slide = new(hidePoint.Position, showPoint.Position);
        Get<GrabbableObject>()?.InteractBlockers.Add(() => IsActive);
    }

    protected override void OnFrame()
    {
        // The load counts only during a grab, so an icicle that merely hangs or is knocked does
        // not break off.
        if (IsActive || !SurfaceMarker.IsGrabbed || freezeJoint.CurrentForce.Length() <= unJointForce)
            return;
        freezeJoint.ConnectedBody = null;
        IsActive = true;
        OnUnFreeze?.Invoke(freezeJoint);
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        // Hard blows are reported only while a paw holds the icicle, not after it is dropped.
        if (SurfaceMarker.IsGrabbed && collision.Impulse.Length() >= detectHitForce)
            OnHit?.Invoke(collision);
    }
}
