/*
 * Puts a ball in play with Activate and takes it out on a catch or once it has sunk to the given
 * height. Collisions with a paw and swipes both end in Catch, which notifies the listeners and
 * deactivates the ball. The listeners live in the runtime's state, so all balls of one runtime
 * report to the same list.
 */
using Housecat.Engine;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Hitting;

namespace Housecat.Game.Props.Gym;

/// <summary>A ball of the reaction trainer: caught when it meets an outstretched paw, or is swiped.</summary>
public sealed class ReactionBallLogic : Behaviour, IHitInteractable
{
    private bool _isActive;
    private Vector3 _disablePosition;

    /// <summary>Any ball was caught.</summary>
    public static event Action? WasCaught
    {
        add => Runtime.Current.State<Listeners>().Caught += value;
        remove => Runtime.Current.State<Listeners>().Caught -= value;
    }

    public Rigidbody Rigidbody => field ??= Require<Rigidbody>();

    /// <param name="force">Newtons, for one physics step.</param>
    public void Activate(Vector3 position, Vector3 force, Vector3 disablePosition)
    {
        (_isActive, _disablePosition, Transform.Position) = (true, disablePosition, position);
        SceneObject.SetActive(true);
        // Deactivate leaves the body kinematic, and forces don't move such a body, so this comes
        // before AddForce. The velocity is cleared because a ball may be activated again in
        // mid-flight and would add its old motion to the new shot.
        Rigidbody.IsKinematic = false;
        Rigidbody.Velocity = Vector3.Zero;
        Rigidbody.AddForce(force);
    }

    public void Deactivate()
    {
        _isActive = false;
        Rigidbody.IsKinematic = true;
        SceneObject.SetActive(false);
    }

    public void Tick()
    {
        if (_isActive && Transform.Position.Y <= _disablePosition.Y)
            Deactivate();
    }

    public void OnHitInteract() => Catch();

    protected override void OnFrame() => Tick();

    protected override void OnCollisionEnter(Collision collision)
    {
        if (collision.SceneObject.Get<SurfaceDetector>() is not null)
            Catch();
    }

    private void Catch()
    {
        // The same ball can be both swiped and hit by a paw; after the first catch the flag is
        // down, so the second isn't counted.
        if (!_isActive)
            return;

        Runtime.State<Listeners>().Caught?.Invoke();
        Deactivate();
    }

    private sealed class Listeners
    {
        public Action? Caught;
    }
}
