using Housecat.Engine.Physics.Constraints;

namespace Housecat.Engine.Physics.Joints;

/// <summary>Holds two bodies as they are.</summary>
public sealed class FixedJoint : Joint
{
    private protected override void Describe(Span<JointAxis> axes) => axes.Fill(new(AxisMotion.Locked));
}
