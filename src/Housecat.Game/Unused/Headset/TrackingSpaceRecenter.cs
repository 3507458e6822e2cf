/*
 * Waits for the delay, then turns the rig's tracking space and a second space about the vertical
 * line through the head, by the same angle in opposite directions.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Turns the tracking space towards the head once, shortly after the scene starts.</summary>
public sealed class TrackingSpaceRecenter : Behaviour
{
    internal TrackedBody locomotion;
    internal Transform referencedTrackedSpace;

    /// <summary>Seconds.</summary>
    internal float delay = 1f;

    protected override void OnStart() => After(delay, Recentre);

    private void Recentre()
    {
        var (space, head) = (locomotion.Rig.TrackingSpace, locomotion.Rig.Head);
        var angle = Vector3.Angle(space.Forward, head.Forward);
        space.RotateAround(head.Position, Vector3.Up, -angle);
        referencedTrackedSpace.RotateAround(head.Position, Vector3.Up, angle);
        // RotateAround also shifts a transform that is off the axis, so zeroing both local
        // positions keeps only the turn.
        space.LocalPosition = referencedTrackedSpace.LocalPosition = Vector3.Zero;
    }
}
