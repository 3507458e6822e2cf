using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>A convex collider as the solver sees it.</summary>
internal sealed class ConvexShape(Collider collider) : RigidBodyShape
{
    /// <summary>Relative to the solver's body, whose origin is the centre of mass.</summary>
    public Convex Solid;

    public Collider Collider => collider;

    public override void SupportMap(in JVector direction, out JVector result) =>
        Solid.SupportMap(direction, out result);

    public override void GetCenter(out JVector point) => Solid.GetCenter(out point);

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        var bounds = Solid.BoundsIn(new(position, orientation));
        box = new(bounds.Min, bounds.Max);
    }

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        var isHit = Solid.Raycast(origin, direction, out lambda, out var surface);
        normal = surface;
        return isHit;
    }
}
