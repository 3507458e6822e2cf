/*
 * Listens to the cat's grabs from start to destruction, and drops the actor without sound or push
 * when the thing grabbed is this very object.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;

namespace Housecat.Game.Characters.Anatomy.Ragdolls;

/// <summary>Fells an actor when the cat takes this thing from under it.</summary>
public sealed class ActorImpulseOnGrab : Behaviour
{
    internal ActorRagdoll _actorRagdoll;
    internal ActorBodySensor forceBodySensor;

    private ObjectInteractor _objectInteractor;
    private ObjectGrabInteractor? _grabInteractor;

    /// <summary>
    /// Must run before OnStart, which asks this interactor for the grabbing one.
    /// </summary>
    public void Construct(ObjectInteractor objectInteractor) => _objectInteractor = objectInteractor;

    protected override void OnStart()
    {
        _grabInteractor = _objectInteractor.GetInteractor<ObjectGrabInteractor>();
        _grabInteractor?.OnGrabObject += OnGrab;
    }

    protected override void OnDestroy() => _grabInteractor?.OnGrabObject -= OnGrab;

    /// <summary>
    /// ForceFall skips the checks that a blow goes through: IgnoreHits doesn't prevent this, and an
    /// actor already down begins its wait to stand up anew.
    /// </summary>
    private void OnGrab(GrabbableObject grabbed)
    {
        if (grabbed.SceneObject == SceneObject)
            _actorRagdoll.ForceFall(forceBodySensor.Transform.Position, Vector3.Zero, playSound: false);
    }
}
