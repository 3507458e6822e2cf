using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;

namespace Housecat.Game.Props.Controls;

/// <summary>The joint that tilting buttons, levers and knobs share.</summary>
internal static class ControlJoints
{
    /// <summary>Lets a link tilt between its X drive's limits, about a point along its forward axis.</summary>
    public static void MakeTilting(this ArticulationBody link, float anchorOffset)
    {
        link.UsesGravity = false;
        link.AnchorPosition = new Vector3(0f, 0f, anchorOffset);
        link.JointType = ArticulationJointType.Revolute;
        link.TwistMotion = AxisMotion.Limited;
        link.SwingYMotion = AxisMotion.Locked;
        link.SwingZMotion = AxisMotion.Locked;
    }

    /// <summary>Whether a link hangs on another, even while a sleeping or starting prop has them disabled.</summary>
    public static bool HasJoint(this ArticulationBody link) =>
        link.SceneObject.Parent?.GetInParent<ArticulationBody>() is not null;

    /// <summary>Degrees, counting whole turns.</summary>
    public static float TiltAngle(this ArticulationBody link) => link.JointPosition[0] * Scalar.RadToDeg;
}
