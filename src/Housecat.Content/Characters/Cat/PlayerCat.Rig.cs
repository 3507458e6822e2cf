/*
 * Builds the components that move the player's body: a rig that gathers the head, tracking space
 * and capsules, the Locomotion that runs movement states on it, and helpers that track, steady and
 * resize it. AddRig makes them in order of need, then links two helpers back into the rig. The
 * head, tracking space, capsules, rigid body, movement and speedometer must exist before it runs.
 * AddPaws and AddPresence must come after it, since they write into Rig and Locomotion.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat;
using Housecat.Game.Cat.BodyRig;
using Housecat.Game.Cat.BodyRig.States;
using Housecat.Game.Cat.Movement;

namespace Housecat.Content.Characters.Cat;

// The body rig: what the rest of the game knows the cat by.
public sealed partial class PlayerCat
{
    private LocomotionControllersTracker _tracker;

    public Locomotion Locomotion { get; private set; }

    private LocomotionRig Rig => Locomotion.Rig;

    private void AddRig()
    {
        var rig = Root.Add(
            new LocomotionRig
            {
                controllerInput = new(RawPose("Raw head"), RawPose("Raw left paw"), RawPose("Raw right paw")),
                headTransform = Head.Transform,
                trackingSpaceTransform = _trackingSpace.Transform,
                bodyCollider = _bodyCapsule,
                bellyCollider = _bellyCapsule,
                groundPoint = Root.Transform,
            }
        );
        // States() runs while this initializer is evaluated, so Locomotion, and with it Rig, is
        // still null inside it.
        Locomotion = Root.Add(
            new Locomotion
            {
                _playerMovement = Movement,
                states = States(),
                locomotionRig = rig,
                rigidbody = Body,
                bodyCollider = _bodyCapsule,
                bellyCollider = _bellyCapsule,
                speedometer = _speedometer,
            }
        );
        Root.Add<LocomotionInstaller>();

        _tracker = Root.Add(
            new LocomotionControllersTracker { locomotionRig = rig, PositionOffset = Head.Transform.LocalPosition }
        );
        // The rig and its helpers refer to each other, so these two links can be set only once the
        // rig exists.
        rig.headStabilizer = Root.Add(new LocomotionHeadStabilizer { locomotionRig = rig });
        rig.heightChanger = Root.Add(
            new HeightChanger
            {
                _rig = rig,
                _moveRig = _trackingSpace.Transform,
                _rawRig = Part("Tracking space at rest", _neck, _trackingSpace.Transform.LocalPosition).Transform,
                _speedometer = _speedometer,
            }
        );
    }

    /// <summary>
    /// The paws start from the head's local position too.
    /// </summary>
    private Transform RawPose(string name) => Part(name, _trackingSpace, Head.Transform.LocalPosition).Transform;

    /// <summary>Without the two-paw jump, which the walking paws would set off against any wall.</summary>
    private LocomotionState[] States()
    {
        var states = Part("States", Root);
        states.Add<LocomotionStateProcessor>();
        return
        [
            states.Add<ScrambleState>(),
            states.Add<ClimbState>(),
            states.Add(new StairsState { stairsLayerMask = GameLayers.Scenery }),
            states.Add<WalkState>(),
            states.Add<AntiStuckState>(),
            states.Add(new TreadmillState { _forceAcceleration = 3f }),
        ];
    }
}
