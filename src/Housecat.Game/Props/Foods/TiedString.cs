using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Foods;

/// <summary>
/// Things that hang one from the other. What is taken or eaten comes off, and what hung from it falls.
/// </summary>
public sealed class TiedString : Behaviour
{
    /// <summary>
    /// Metres. A held thing goes wherever the paw does, and would fling about whatever stayed tied to it.
    /// </summary>
    private const float Slack = 0.02f;

    internal List<SixAxisJoint> _knots = [];

    protected override void OnPhysicsStep()
    {
        for (var i = _knots.Count - 1; i >= 0; i--)
        {
            var knot = _knots[i];
            if (!knot.IsDestroyed && !IsTaken(knot.Body) && !IsTaken(knot.ConnectedBody) && Gap(knot) <= Slack)
                continue;
            _knots.RemoveAt(i);
            if (knot.IsDestroyed)
                continue;

            // It may have come to rest as it hung, and is only gone after this step.
            knot.Body.WakeUp();
            knot.LinearMotion = AxisMotion.Free;
            knot.Destroy();
        }
    }

    private static bool IsTaken(PhysicsBody? body) =>
        body?.Get<SurfaceMarker>() is { IsGrabbed: true } or { IsMouthGrabbed: true };

    private static float Gap(SixAxisJoint knot)
    {
        var above = knot.ConnectedBody?.Transform.TransformPoint(knot.ConnectedAnchor) ?? knot.ConnectedAnchor;
        return Vector3.Distance(knot.Transform.TransformPoint(knot.Anchor), above);
    }
}
