using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics.Constraints;

/// <summary>A frame fixed to a body's transform, or with no body to the world.</summary>
internal readonly record struct JointEnd(PhysicsBody? Body, Frame Offset)
{
    public Frame InWorld => Body is null ? Offset : Body.SolverFrame * Offset;
}
