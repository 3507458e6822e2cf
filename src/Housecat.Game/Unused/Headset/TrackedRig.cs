using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Unused.Headset;

/// <summary>The list of the parts that follow a headset.</summary>
public sealed class TrackedRig : Component
{
    internal ControllerInput controllerInput;
    internal Transform headTransform;
    internal LocomotionHeadStabilizer headStabilizer;
    internal HeightChanger heightChanger;
    internal Transform trackingSpaceTransform;
    internal LocomotionHand leftHand;
    internal LocomotionHand rightHand;
    internal CapsuleCollider bodyCollider;
    internal CapsuleCollider bellyCollider;
    internal Transform groundPoint;

    public ControllerInput RawInput => controllerInput;

    public Transform Head => headTransform;

    public LocomotionHeadStabilizer HeadStabilizer => headStabilizer;

    public HeightChanger HeightChanger => heightChanger;

    /// <summary>The space that the raw poses are given in.</summary>
    public Transform TrackingSpace => trackingSpaceTransform;

    public LocomotionHand LeftHand => leftHand;

    public LocomotionHand RightHand => rightHand;

    public CapsuleCollider BodyCollider => bodyCollider;

    public CapsuleCollider BellyCollider => bellyCollider;

    public Transform GroundPoint => groundPoint;

    public LocomotionHand? GetHand(VRController hand) =>
        hand switch
        {
            VRController.Left => leftHand,
            VRController.Right => rightHand,
            _ => null,
        };

    /// <summary>The raw poses that the tracker writes.</summary>
    public sealed record ControllerInput(Transform Head, Transform LeftHand, Transform RightHand);
}
