/*
 * Moves points between the plane and space, and compares axis-aligned boxes. The To...Plane
 * methods keep a 3D vector and overwrite one component, while the To...Space methods lift a 2D
 * one. The XZ box methods work on the ground plane.
 */
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    public static Vector3 ToXZPlane(this Vector3 vec, float y = 0f) => vec.WithY(y);

    public static Vector3 ToXYPlane(this Vector3 vec) => vec.WithZ(0f);

    public static Vector3 ToYZPlane(this Vector3 vec) => vec.WithX(0f);

    public static Vector3 ToXZSpace(this Vector2 vector2) => vector2.ToXZ();

    public static Vector3 ToXYSpace(this Vector2 vector2) => vector2.WithZ(0f);

    public static Vector2 FromXZSpace(this Vector3 vector3) => vector3.XZ;

    /// <summary>
    /// InverseLerp stays in 0..1, so a point beyond either end gives that end, and a line of no
    /// length gives its start.
    /// </summary>
    public static Vector3 GetClosestPointOnFiniteLine(Vector3 point, Vector3 lineStart, Vector3 lineEnd) =>
        Vector3.Lerp(lineStart, lineEnd, Vector3.InverseLerp(lineStart, lineEnd, point));

    /// <summary>
    /// The two extreme corners are enough, since everything else in the target lies between them.
    /// </summary>
    public static bool Contains(this Bounds bounds, Bounds target) =>
        bounds.Contains(target.Min) && bounds.Contains(target.Max);

    /// <summary>The overlap as a flat box at height 0. Boxes that are apart give a negative size.</summary>
    public static Bounds IntersectXZ(this Bounds a, Bounds b) =>
        Bounds.FromMinMax(Vector3.Max(a.Min, b.Min).ToXZPlane(), Vector3.Min(a.Max, b.Max).ToXZPlane());

    /// <summary>Slides the child horizontally until its edges are back inside the parent.</summary>
    public static Bounds FitBoundsInsideXZ(Bounds parent, Bounds child)
    {
        // On each axis, under is positive if the child sticks out below the parent, and over is
        // negative if it sticks out above.
        var (under, over) = (parent.Min - child.Min, parent.Max - child.Max);
        return child with { Centre = child.Centre + new Vector3(Shift(under.X, over.X), 0f, Shift(under.Z, over.Z)) };

        // For a parent 0..10 and a child 8..12, under is -8 and over is -2, so the child moves by
        // -2 to 6..10. It must be no wider than the parent to fit.
        static float Shift(float under, float over) => under > 0f ? under : MathF.Min(over, 0f);
    }
}
