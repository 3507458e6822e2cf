/*
 * Gives the locomotion rig a hand for each side, built under the rig's raw hand pose but pointed
 * at the visible paw, and tells the tracker where the paws are as seen from the head. It reads the
 * rig, the tracker, the head and the paws, so all of them must exist before AddHands runs.
 */
using Housecat.Content.Characters.Cat.Paws;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Startup;
using Housecat.Game.Cat.BodyRig.Hands;
using Housecat.Game.World.Speed;

namespace Housecat.Content.Characters.Cat;

// The rig's unseen hands. They ride on the visible paws, and only feel scenery: solid ones would shove doors about.
public sealed partial class PlayerCat
{
    private const float HandRadius = 0.035f;

    private void AddHands()
    {
        Rig.leftHand = Hand(VRController.Left, Rig.RawInput.LeftHand, Paws.Left);
        Rig.rightHand = Hand(VRController.Right, Rig.RawInput.RightHand, Paws.Right);
        (_tracker.leftHandPosition, _tracker.leftHandRotation) = SeenFromHead(Paws.Left.Controller);
        (_tracker.rightHandPosition, _tracker.rightHandRotation) = SeenFromHead(Paws.Right.Controller);
    }

    /// <summary>
    /// Returns functions, not values, so each call reads the paw and head as they are at that
    /// moment. Undoing the head's rotation first leaves only the difference: with the head yawed 90
    /// degrees and the paw 100, the result is 10.
    /// </summary>
    private (Func<Vector3>, Func<Quaternion>) SeenFromHead(Transform paw)
    {
        var head = Head.Transform;
        return (() => head.InverseTransformPoint(paw.Position), () => head.Rotation.Inverted * paw.Rotation);
    }

    private LocomotionHand Hand(VRController side, Transform rawPose, CatPaw paw)
    {
        // The solid sphere starts disabled and the trigger of the same radius does the feeling.
        // The collider controller and the hand share one speedometer, which measures the raw pose,
        // not the hand's own object.
        var hand = Part($"{side} hand", rawPose.SceneObject);
        var speedometer = rawPose.SceneObject.Add<Speedometer>();
        hand.Add(
            new HandColliderController
            {
                defaultCollider = hand.Add(new SphereCollider { Radius = HandRadius, Enabled = false }),
                triggerCollider = hand.Add(new SphereCollider { Radius = HandRadius, IsTrigger = true }),
                localHandRadiusRange = new(HandRadius),
                rawHandSpeedometer = speedometer,
                locomotion = Locomotion,
            }
        );
        hand.Add(new HandAntiStuckHelper { locomotion = Locomotion, pawAntiStuck = paw.AntiStuck });
        return hand.Add(
            new LocomotionHand
            {
                handSide = side,
                offset = new(0f, -0.02f, 0.02f),
                handRaycastMask = GameLayers.Scenery,
                locomotionRig = Rig,
                visualHand = paw.Controller,
                visualHandTarget = paw.Controller,
                defaultPose = rawPose,
                rigidbody = hand.Add(new Rigidbody { IsKinematic = true, ExcludedLayers = ~GameLayers.Scenery }),
                speedometer = speedometer,
            }
        );
    }
}
