/*
 * Adds the locomotion components to the root and joins them to the body, head and movement made
 * earlier. AddBody, AddHead and AddMovement must run first, since their results are read here
 * once.
 */
using Housecat.Game.Cat;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Props.Gym;

namespace Housecat.Content.Characters.Cat;

// What the rest of the game knows the cat by.
public sealed partial class PlayerCat
{
    private LocomotionControllersTracker _tracker;

    public Locomotion Locomotion { get; private set; }

    /// <summary>
    /// Fails until AddLocomotion has set Locomotion.
    /// </summary>
    private LocomotionRig Rig => Locomotion.Rig;

    private void AddLocomotion()
    {
        var rig = Root.Add(new LocomotionRig { headTransform = Head.Transform });
        Locomotion = Root.Add(
            new Locomotion
            {
                _playerMovement = Movement,
                locomotionRig = rig,
                rigidbody = Body,
                bodyCollider = _bodyCapsule,
                speedometer = _speedometer,
            }
        );
        Root.Add<LocomotionInstaller>();
        Root.Add<TreadmillState>();
        // Follows the neck, whereas the rig follows the head on it. AddHands fills in its paw
        // readings later.
        _tracker = Root.Add(
            new LocomotionControllersTracker
            {
                _head = _neck.Transform,
                _bodyCollider = _bodyCapsule,
                PositionOffset = _neck.Transform.LocalPosition,
            }
        );
    }
}
