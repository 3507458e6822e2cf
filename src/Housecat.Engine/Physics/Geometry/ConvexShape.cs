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
    private int _changes;
    private JVector _boxedAt;
    private JQuaternion _boxedAs;
    private JBoundingBox _bounds;
    private TurnedBox _box;

    /// <summary>Relative to the solver's body, whose origin is the centre of mass.</summary>
    public ref readonly Convex Solid => ref _solid;

    public Collider Collider => collider;

    public bool IsTrigger { get; set; }

    /// <summary>From the centre of mass.</summary>
    public float Reach { get; private set; }

    /// <summary>Counts how often it has changed its place or its form.</summary>
    public int Changes
    {
        get
        {
            FollowBody();
            return _changes;
        }
    }

    /// <summary>In the world.</summary>
    public ref readonly TurnedBox Box
    {
        get
        {
            FollowBody();
            return ref _box;
        }
    }

    public void Set(in Convex solid)
    {
        (_solid, _centre, _extents) = (solid, solid.Frame.Position, solid.Extents);
        _isPlainBox = solid is { Hull: null, Radius: 0f, Frame.Rotation.IsIdentity: true };

        // No body is ever turned like this, so it counts as moved.
        _boxedAs = default;
        var local = solid.BoundsIn(Frame.Identity);
        Reach = (Vector3.Abs(local.Centre) + local.Extents).Length();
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
        Place(orientation, position);
        box = _bounds;
    }

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        var isHit = Solid.Raycast(origin, direction, out lambda, out var surface);
        normal = surface;
        return isHit;
    }

    private void FollowBody()
    {
        ref var body = ref RigidBody.Data;
        Place(body.Orientation, body.Position);
    }

    /// <summary>The solver asks for the bounds several times in each step.</summary>
    private void Place(in JQuaternion orientation, in JVector position)
    {
        if (_boxedAs == orientation && _boxedAt == position)
            return;

        _changes++;
        (_boxedAs, _boxedAt) = (orientation, position);
        _box = _solid.BoxIn(new(position, orientation));
        _bounds = new(_box.Bounds.Min, _box.Bounds.Max);
    }
}
