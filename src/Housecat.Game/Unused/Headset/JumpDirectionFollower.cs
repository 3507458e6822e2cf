/*
 * Follows the camera's pose in each frame, with the pitch held between 280 and 315 degrees, which
 * is 80 to 45 degrees above level.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Points where a jump would go: the way the camera looks, but always steeply up.</summary>
public sealed class JumpDirectionFollower : Behaviour
{
    private const float Steepest = 280f;
    private const float Shallowest = 315f;
    private const float StraightDown = 90f;

    internal Transform _camera;

    protected override void OnFrame()
    {
        var angles = _camera.EulerAngles;
        // The order of the arms matters: 10, a look slightly down, is also below 280 and must meet
        // the second arm first to become 315. A pitch of 300 stays, and 275 becomes 280.
        var pitch = angles.X switch
        {
            > Steepest and < Shallowest => angles.X,
            > Shallowest or (> 0f and < StraightDown) => Shallowest,
            < Steepest => Steepest,
            _ => 0f,
        };
        Transform.SetPose(_camera.Position, Quaternion.Euler(pitch, angles.Y, angles.Z));
    }
}
