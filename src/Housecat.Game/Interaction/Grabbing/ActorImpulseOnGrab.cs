/*
 * Ties one object to one actor through two events. A grab of this object makes the ragdoll fall,
 * and the ragdoll's standing up returns the object to the pose recorded at start. Both handlers
 * are attached in OnStart and detached in OnDestroy.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Interaction.Aiming;

namespace Housecat.Game.Interaction.Grabbing;

/// <summary>Fells an actor when the cat takes this thing from under it. It is back in place when the actor gets up.</summary>
public sealed class ActorImpulseOnGrab : Behaviour
{
    internal ActorRagdoll _actorRagdoll;
    internal ActorBodySensor forceBodySensor;

    private ObjectInteractor _objectInteractor;
    /// <summary>
    /// Null if the cat has no such interactor; then no grab is heard, but standing up still is.
    /// </summary>
    private ObjectGrabInteractor? _grabInteractor;
    private (Vector3 Position, Quaternion Rotation) _place;

    public void Construct(ObjectInteractor objectInteractor) => _objectInteractor = objectInteractor;

    protected override void OnStart()
    {
        _place = (Transform.Position, Transform.Rotation);
        _grabInteractor = _objectInteractor.GetInteractor<ObjectGrabInteractor>();
        _grabInteractor?.OnGrabObject += OnGrab;
        _actorRagdoll.OnStandUp += PutBack;
    }

    protected override void OnDestroy()
    {
        _grabInteractor?.OnGrabObject -= OnGrab;
        _actorRagdoll.OnStandUp -= PutBack;
    }

    private void OnGrab(GrabbableObject grabbed)
    {
        // The event reports whatever is grabbed, so other objects are filtered out here.
        if (grabbed.SceneObject == SceneObject)
            _actorRagdoll.ForceFall(forceBodySensor.Transform.Position, Vector3.Zero, playSound: false);
    }

    private void PutBack()
    {
        // Only the object that is the actor's seat goes back; with no seat or no rigidbody it
        // stays where it lies.
        if (_actorRagdoll.seat?.SceneObject != SceneObject || !TryGet<Rigidbody>(out var body))
            return;

        // Made kinematic first, so that physics does not move it off the restored pose.
        body.IsKinematic = true;
        Transform.SetPose(_place.Position, _place.Rotation);
        (body.Position, body.Rotation) = _place;
    }
}
