/*
 * Builds the headset's objects onto the ordinary cat, so that headset code can run and be tested
 * without a device. The work is done in AddTo while the scene is being built, and its order is a
 * chain: the raw poses go into the rig, the rig into the body, and the body into the hands, which
 * are then handed back to the rig. Tests reach the result through Body and Rig, or use Sample to
 * make a contact for a state directly.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Unused.Headset;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Tests.Unused;

/// <summary>
/// The real cat with what a headset would add to it: unseen hands that ride on its visible paws, and what they drive.
/// </summary>
internal sealed class TrackedGame(Action<Scene>? build = null)
    : CatGame(scene =>
    {
        /// <summary>
        /// The headset parts go on first, so the caller's build action can already find them.
        /// </summary>
        AddTo(scene.Require<Locomotion>(includeInactive: true));
        build?.Invoke(scene);
    })
{
    // The solid sphere and the trigger sphere of a hand share this radius.
    private const float HandRadius = 0.035f;

    public TrackedBody Body => Scene.Require<TrackedBody>();

    public TrackedRig Rig => Body.Rig;

    /// <summary>One contact of a paw with the floor.</summary>
    public MoveData Sample(VRController side, Vector3 normal) =>
        new()
        {
            handPosition = Vector3.Up,
            normal = normal,
            realHandTransform = new() { handSide = side },
            collidedObject = Scene.FindNamed("Floor")!.Transform,
        };

    private static void AddTo(Locomotion cat)
    {
        // The tracked head is the parent of the cat's own head object, and the tracking space is
        // one level above that. The raw poses hang from this space too, so they share the head's
        // frame.
        var (root, head) = (cat.SceneObject, cat.Rig.Head.Parent!);
        var space = head.Parent!;
        var rig = root.Add(
            new TrackedRig
            {
                _controllerInput = new(RawPose("head"), RawPose("left paw"), RawPose("right paw")),
                _headTransform = head,
                _trackingSpaceTransform = space,
                _bodyCollider = cat.BodyCollider,
                _bellyCollider = root.GetAll<CapsuleCollider>().Single(capsule => capsule != cat.BodyCollider),
                _groundPoint = root.Transform,
            }
        );
        var body = root.Add(
            new TrackedBody
            {
                _locomotion = cat,
                _trackedRig = rig,
                _states = States(root),
            }
        );
        // The stabiliser and the height changer need the rig, and the rig needs them, so these
        // fields can be filled only after the rig exists.
        rig._headStabilizer = root.Add(new LocomotionHeadStabilizer { _trackedRig = rig });
        // Both rig fields get the tracking space, the parent of the raw poses.
        rig._heightChanger = root.Add(
            new HeightChanger
            {
                _rig = rig,
                _moveRig = space,
                _rawRig = space,
                _speedometer = cat.Speedometer,
            }
        );
        // The hands come after the body because each keeps a reference to it. Every hand pairs a
        // raw pose with the paw detector of the same side.
        rig._leftHand = Hand(body, VRController.Left, rig.RawInput.LeftHand, cat.Rig.LeftSurfaceDetector);
        rig._rightHand = Hand(body, VRController.Right, rig.RawInput.RightHand, cat.Rig.RightSurfaceDetector);
        // This works only once both hands are assigned. The visual hands are the cat's own paw
        // controllers.
        var (left, right) = (rig.LeftHand.VisualHand, rig.RightHand.VisualHand);
        // The poses are functions, so each read gives the paw's present place. They are relative
        // to the head: a paw turned exactly like the head yields no rotation at all.
        root.Add(
            new TrackedPoses
            {
                _trackedRig = rig,
                _leftHandPosition = () => head.InverseTransformPoint(left.Position),
                _leftHandRotation = () => head.Rotation.Inverted * left.Rotation,
                _rightHandPosition = () => head.InverseTransformPoint(right.Position),
                _rightHandRotation = () => head.Rotation.Inverted * right.Rotation,
            }
        );

        // Each raw pose starts at the head's local position in the same parent, so head and hands
        // begin at one point until something moves them.
        Transform RawPose(string name) => Part($"Raw {name}", space.SceneObject, head.LocalPosition).Transform;
    }

    // The states live together on one child object, with the processor added before them. The
    // processor is not in the returned array, which is what the body receives and what GetState is
    // asked for in the tests.
    private static LocomotionState[] States(SceneObject root)
    {
        var states = Part("States", root);
        states.Add<LocomotionStateProcessor>();
        return
        [
            states.Add<ScrambleState>(),
            states.Add<ClimbState>(),
            states.Add(new StairsState { stairsLayerMask = GameLayers.Scenery }),
            states.Add<WalkState>(),
            states.Add<AntiStuckState>(),
        ];
    }

    private static LocomotionHand Hand(TrackedBody body, VRController side, Transform rawPose, SurfaceDetector paw)
    {
        // The hand is a child of the raw pose, while the speedometer sits on the raw pose itself
        // and so measures that pose, not the hand's own shifts.
        var hand = Part($"{side} hand", rawPose.SceneObject);
        var speedometer = rawPose.SceneObject.Add<Speedometer>();
        var visible = paw.Pid.HandController;
        // Both spheres have the same size, but the solid one starts disabled, so at first the hand
        // can sense things without pushing them.
        hand.Add(
            new HandColliderController
            {
                defaultCollider = hand.Add(new SphereCollider { Radius = HandRadius, Enabled = false }),
                triggerCollider = hand.Add(new SphereCollider { Radius = HandRadius, IsTrigger = true }),
                localHandRadiusRange = new(HandRadius),
                rawHandSpeedometer = speedometer,
                locomotion = body,
            }
        );
        hand.Add(new HandAntiStuckHelper { locomotion = body, pawAntiStuck = AntiStuck(paw, visible) });
        // The visual hand and its target are the same transform, the visible paw, so there is no
        // gap between them. The body excludes every layer but scenery, which matches the mask of
        // its ray casts.
        return hand.Add(
            new LocomotionHand
            {
                handSide = side,
                offset = new(0f, -0.02f, 0.02f),
                handRaycastMask = GameLayers.Scenery,
                _trackedRig = body.Rig,
                visualHand = visible,
                visualHandTarget = visible,
                defaultPose = rawPose,
                rigidbody = hand.Add(new Rigidbody { IsKinematic = true, ExcludedLayers = ~GameLayers.Scenery }),
                speedometer = speedometer,
            }
        );
    }

    // Ties the recovery to the real paw: its colliders, its physical target and its visible hand.
    // The safe point lies 0.08 below the origin of the hand's parent, and the follower copies the
    // paw's position and rotation.
    private static PawAntiStuck AntiStuck(SurfaceDetector paw, Transform visible) =>
        paw.SceneObject.Add(
            new PawAntiStuck
            {
                _physColliders = paw.GetAll<Collider>(),
                _resetPoint = Part("Safe point", visible.Parent!.SceneObject, new(0, -0.08f, 0)).Transform,
                _hand = visible,
                _physTarget = paw.Transform,
                _follower = Part("Follower", paw.SceneObject)
                    .Add(
                        new VisualPawFollower
                        {
                            FollowTarget = paw.Transform,
                            IsFollowPosition = true,
                            IsFollowRotation = true,
                            IsLeftPaw = !paw.IsRightPaw,
                        }
                    ),
            }
        );

    // A part takes over its parent's layer, so that layer masks treat both alike. The position is
    // local to the parent.
    private static SceneObject Part(string name, SceneObject parent, Vector3 at = default)
    {
        var part = new SceneObject(name, parent) { Layer = parent.Layer };
        part.Transform.LocalPosition = at;
        return part;
    }
}
