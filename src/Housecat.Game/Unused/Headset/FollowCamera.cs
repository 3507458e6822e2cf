/*
 * Takes the camera's rotation outright in each frame, and goes the share SmoothFactor of the way
 * to its position.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Stays with the camera.</summary>
public sealed class FollowCamera : Behaviour
{
    public Transform CameraTarget;
    public float SmoothFactor = 1f;

    protected override void OnStart()
    {
        // Overrides a value set before the start. At 1 the position lands on the camera with no
        // lag.
        SmoothFactor = 1f;
        Transform.SetPose(CameraTarget.Position, CameraTarget.Rotation);
    }

    protected override void OnFrame() =>
        Transform.SetPose(
            Vector3.LerpClamped(Transform.Position, CameraTarget.Position, SmoothFactor),
            CameraTarget.Rotation
        );
}
