using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Startup;
using Housecat.Game.Cat.BodyRig.Hands;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Cat;

/// <summary>The list of the rig's parts.</summary>
public sealed class LocomotionRig : Component
{
    internal ControllerInput controllerInput;
    internal Transform headTransform;
    internal LocomotionHeadStabilizer headStabilizer;
    internal HeightChanger heightChanger;
    internal Transform trackingSpaceTransform;
    internal LocomotionHand leftHand;
    internal LocomotionHand rightHand;
    internal PawStatePoser rightPawPoser;
    internal PawStatePoser leftPawPoser;
    internal SurfaceDetector rightSurfaceDetector;
    internal SurfaceDetector leftSurfaceDetector;
    internal VisualHandPID rightPid;
    internal VisualHandPID leftPid;
    internal CapsuleCollider bodyCollider;
    internal CapsuleCollider bellyCollider;
    internal Transform groundPoint;

    public ControllerInput RawInput => controllerInput;

    /// <summary>Where the cat looks from, and what others look and aim at.</summary>
    public Transform Head => headTransform;

    public LocomotionHeadStabilizer HeadStabilizer => headStabilizer;

    public HeightChanger HeightChanger => heightChanger;

    /// <summary>The space that the raw poses are given in.</summary>
    public Transform TrackingSpace => trackingSpaceTransform;

    public LocomotionHand LeftHand => leftHand;

    public LocomotionHand RightHand => rightHand;

    public PawStatePoser RightPawPoser => rightPawPoser;

    public PawStatePoser LeftPawPoser => leftPawPoser;

    public SurfaceDetector RightSurfaceDetector => rightSurfaceDetector;

    public SurfaceDetector LeftSurfaceDetector => leftSurfaceDetector;

    public VisualHandPID RightPid => rightPid;

    public VisualHandPID LeftPid => leftPid;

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
