using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics;

/// <summary>A cylinder with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Centre
    {
        get;
        set => Change(ref field, value);
    }

    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    /// <summary>From tip to tip.</summary>
    public float Height
    {
        get;
        set => Change(ref field, value);
    } = 2f;

    /// <summary>
    /// Ends in a flat disc at the far end of its direction, so that it doesn't slip under an edge at that height.
    /// </summary>
    public bool HasFlatTop
    {
        get;
        set => Change(ref field, value);
    }

    public Axis Direction
    {
        get;
        set => Change(ref field, value);
    } = Axis.Y;

    private protected override Convex? Describe(Frame frame, Vector3 scale)
    {
        var (size, along) = (Vector3.Abs(scale), (int)Direction);
        var radius = Radius * size.WithAxis(along, 0f).MaxComponent;
        var turn = Quaternion.FromTo(Vector3.Up, Vector3.Zero.WithAxis(along, 1f));
        return Convex.Capsule(
            frame * new Frame(Centre * scale, turn),
            Height * size[along] * 0.5f - radius,
            radius
        ) with
        {
            HasFlatTop = HasFlatTop,
        };
    }
}
