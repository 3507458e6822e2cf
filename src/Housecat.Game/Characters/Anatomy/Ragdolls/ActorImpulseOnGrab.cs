using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>
/// Fells an actor when the cat takes this thing from under it. It is back in place when the actor gets up.
/// </summary>
public sealed class ActorImpulseOnGrab : Behaviour
{
    /// <summary>Metres a second at which somebody who is felled slides off it.</summary>
    private const float SlideSpeed = 1.5f;

    internal ActorRagdoll _actorRagdoll;
    internal ActorBodySensor forceBodySensor;

    private ObjectInteractor _objectInteractor;
    private ObjectGrabInteractor? _grabInteractor;
    private (Vector3 Position, Quaternion Rotation) _place;

    public void Construct(ObjectInteractor objectInteractor) => _objectInteractor = objectInteractor;

    protected override void OnStart()
    {
        _place = (Transform.Position, Transform.Rotation);
        _grabInteractor = _objectInteractor.GetInteractor<ObjectGrabInteractor>();
        _grabInteractor?.OnGrabObject += OnGrab;
        _actorRagdoll.OnFall += GiveWay;
        _actorRagdoll.OnStandUp += PutBack;
    }

    protected override void OnDestroy()
    {
        _grabInteractor?.OnGrabObject -= OnGrab;
        _actorRagdoll.OnFall -= GiveWay;
        _actorRagdoll.OnStandUp -= PutBack;
    }

    private void OnGrab(GrabbableObject grabbed)
    {
        if (grabbed.SceneObject == SceneObject)
            _actorRagdoll.ForceFall(forceBodySensor.Transform.Position, Vector3.Zero, playSound: false);
    }

    private void GiveWay()
    {
        if (_actorRagdoll.seat is not { IsGrabbed: false } seat || seat.SceneObject != SceneObject)
            return;

        Get<Rigidbody>()?.IsKinematic = false;
        _actorRagdoll.HitMultiplier(
            SlideSpeed,
            _actorRagdoll.Rig.MovingBody.Transform.Forward,
            ForceMode.VelocityChange
        );
    }

    private void PutBack()
    {
        if (_actorRagdoll.seat?.SceneObject != SceneObject || !TryGet<Rigidbody>(out var body))
            return;

        body.IsKinematic = true;
        Transform.SetPose(_place.Position, _place.Rotation);
        (body.Position, body.Rotation) = _place;
    }
}
