using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Cat;

/// <summary>The parts of the cat that others look at.</summary>
public sealed class LocomotionRig : Component
{
    internal Transform headTransform;
    internal SurfaceDetector rightSurfaceDetector;
    internal SurfaceDetector leftSurfaceDetector;

    /// <summary>Where the cat looks from, and what others look and aim at.</summary>
    public Transform Head => headTransform;

    public SurfaceDetector RightSurfaceDetector => rightSurfaceDetector;

    public SurfaceDetector LeftSurfaceDetector => leftSurfaceDetector;

    public PawStatePoser RightPawPoser => rightSurfaceDetector.PawStatePoser;

    public PawStatePoser LeftPawPoser => leftSurfaceDetector.PawStatePoser;

    public VisualHandPID RightPid => rightSurfaceDetector.Pid;

    public VisualHandPID LeftPid => leftSurfaceDetector.Pid;
}

/// <summary>The top of the cat's rig: every rigid body under it moves in a teleport.</summary>
public sealed class PlayerMarker : Component;
