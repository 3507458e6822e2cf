using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Geometry;

/// <summary>A convex collider as the solver sees it.</summary>
internal sealed class ConvexShape(Collider collider) : RigidBodyShape
{
    private Convex _solid;
    private bool _isPlainBox;
    private JVector _centre;
    private JVector _extents;

    /// <summary>Relative to the solver's body, whose origin is the centre of mass.</summary>
    public ref readonly Convex Solid => ref _solid;

    public Collider Collider => collider;

    public bool IsTrigger { get; set; }

    public void Set(in Convex solid)
    {
        (_solid, _centre, _extents) = (solid, solid.Frame.Position, solid.Extents);
        _isPlainBox = solid is { Hull: null, Radius: 0f, Frame.Rotation.IsIdentity: true };
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        // Most shapes are plain boxes, and nothing is asked more often than this.
        if (!_isPlainBox)
        {
            _solid.SupportMap(direction, out result);
            return;
        }

        result.X = _centre.X + MathF.CopySign(_extents.X, direction.X);
        result.Y = _centre.Y + MathF.CopySign(_extents.Y, direction.Y);
        result.Z = _centre.Z + MathF.CopySign(_extents.Z, direction.Z);
    }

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
