using Housecat.Engine.Physics;

namespace Housecat.Engine.Scenes;

// Collision and trigger hooks reach the enabled behaviours on the collider's object and on its body's. Switching a
// collider off ends its touches without an exit.
public abstract partial class Behaviour
{
    protected virtual void OnCollisionEnter(Collision collision) { }

    /// <summary>Each later step of the touch, unless the bodies sleep.</summary>
    protected virtual void OnCollisionStay(Collision collision) { }

    protected virtual void OnCollisionExit(Collision collision) { }

    /// <summary>Raised on both sides, if at least one of them belongs to a body.</summary>
    protected virtual void OnTriggerEnter(Collider other) { }

    protected virtual void OnTriggerStay(Collider other) { }

    protected virtual void OnTriggerExit(Collider other) { }

    /// <summary>A joint on this object broke under that many newtons. It is destroyed after this call.</summary>
    protected virtual void OnJointBreak(float force) { }

    internal void CallPhysics(Hooks hook, Collider? other, in Collision collision, float force)
    {
        switch (hook)
        {
            case Hooks.CollisionEnter:
                OnCollisionEnter(collision);
                break;
            case Hooks.CollisionStay:
                OnCollisionStay(collision);
                break;
            case Hooks.CollisionExit:
                OnCollisionExit(collision);
                break;
            case Hooks.TriggerEnter:
                OnTriggerEnter(other!);
                break;
            case Hooks.TriggerStay:
                OnTriggerStay(other!);
                break;
            case Hooks.TriggerExit:
                OnTriggerExit(other!);
                break;
            case Hooks.JointBreak:
                OnJointBreak(force);
                break;
        }
    }
}
