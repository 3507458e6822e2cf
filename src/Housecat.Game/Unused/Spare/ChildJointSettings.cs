/*
 * Holds four joint values of an articulation link: Of reads them and ApplyTo writes them back. It
 * keeps no reference to the link, so later changes to the link leave the stored values alone.
 */
using Housecat.Engine.Physics.Articulations;

namespace Housecat.Game.Unused.Spare;

/// <summary>What a link of an articulation is given back when its root returns.</summary>
public sealed record ChildJointSettings(
    float LinearDamping,
    float AngularDamping,
    float JointFriction,
    ArticulationJointType JointType
)
{
    /// <summary>
    /// Call it while the link still has the values that are to be restored.
    /// </summary>
    public static ChildJointSettings Of(ArticulationBody link) =>
        new(link.LinearDrag, link.AngularDrag, link.JointFriction, link.JointType);

    public void ApplyTo(ArticulationBody link) =>
        (link.LinearDrag, link.AngularDrag, link.JointFriction, link.JointType) = (
            LinearDamping,
            AngularDamping,
            JointFriction,
            JointType
        );
}
