/*
 * Turns a centre and radius, both changed through the inherited Change, into a convex sphere.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics;

/// <summary>It stays round: the largest of the transform's scales holds.</summary>
public sealed class SphereCollider : Collider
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

    /// <summary>
    /// The centre scales per axis, the radius by the largest magnitude: at scale (1, -3, 2), 0.5
    /// becomes 1.5.
    /// </summary>
    private protected override Convex? Describe(Frame frame, Vector3 scale) =>
        Convex.Sphere(frame * (Centre * scale), Radius * Vector3.Abs(scale).MaxComponent);
}
