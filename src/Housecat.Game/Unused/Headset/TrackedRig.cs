/*
 * Gathers the transforms, colliders, paws and helpers of one headset rig and hands them out
 * through read-only properties. TrackedPoses writes into RawInput and reads the height of
 * BodyCollider, while TrackingSpaceRecenter turns TrackingSpace about Head. The properties return
 * the fields unchecked, so the fields must be filled before those behaviours use them.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Unused.Headset;

/// <summary>The list of the parts that follow a headset.</summary>
public sealed class TrackedRig : Component
{
    internal ControllerInput _controllerInput;
    internal Transform _headTransform;
    internal LocomotionHeadStabilizer _headStabilizer;
    internal HeightChanger _heightChanger;
    internal Transform _trackingSpaceTransform;
    internal LocomotionHand _leftHand;
    internal LocomotionHand _rightHand;
    internal CapsuleCollider _bodyCollider;
    internal CapsuleCollider _bellyCollider;
    internal Transform _groundPoint;

    /// <summary>
    /// Its three transforms are references of their own beside Head, LeftHand and RightHand;
    /// writing a raw pose does not by itself set those.
    /// </summary>
    public ControllerInput RawInput => _controllerInput;

    public Transform Head => _headTransform;

    public LocomotionHeadStabilizer HeadStabilizer => _headStabilizer;

    public HeightChanger HeightChanger => _heightChanger;

    /// <summary>The space that the raw poses are given in.</summary>
    public Transform TrackingSpace => _trackingSpaceTransform;

    public LocomotionHand LeftHand => _leftHand;

    public LocomotionHand RightHand => _rightHand;

    public CapsuleCollider BodyCollider => _bodyCollider;

    public CapsuleCollider BellyCollider => _bellyCollider;

    public Transform GroundPoint => _groundPoint;

    /// <summary>
    /// Gives null for any value other than Left or Right, so callers have to handle a missing paw.
    /// </summary>
    public LocomotionHand? GetHand(VRController hand) =>
        hand switch
        {
            VRController.Left => _leftHand,
            VRController.Right => _rightHand,
            _ => null,
        };

    /// <summary>The raw poses that the tracker writes.</summary>
    public sealed record ControllerInput(Transform Head, Transform LeftHand, Transform RightHand);
}
