/*
 * Supplies a box as the collider's solid; setting a different centre or size queues the shape for
 * rebuilding.
 */
using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics;

public sealed class BoxCollider : Collider
{
    public Vector3 Centre
    {
        get;
        set => Change(ref field, value);
    }

    public Vector3 Size
    {
        get;
        set => Change(ref field, value);
    } = Vector3.One;

    /// <summary>
    /// Halved because the solid is built from half extents.
    /// </summary>
    private protected override Convex? Describe(Frame frame, Vector3 scale) =>
        Convex.Box(frame with { Position = frame * (Centre * scale) }, Size * scale * 0.5f);
}
