/*
 * Helpers that keep no state of their own, so they need no order of calls. The distance methods
 * build on one another: each plain distance is the root of its squared twin, which is the cheaper
 * choice when distances are only compared. The finite-line ones measure to the closest point that
 * Utilities finds.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Unused.Spare;

/// <summary>Remapping, lines, layers and angles. Aligning by an anchor is in <see cref="Utilities"/>.</summary>
public static class Utils
{
    /// <summary>Not clamped.</summary>
    public static float Remap(float value, float minOld, float maxOld, float minNew, float maxNew) =>
        value.Remap(minOld, maxOld, minNew, maxNew);

    /// <summary>Not clamped.</summary>
    public static float RemapTo01(float value, float minOld, float maxOld) => (value - minOld) / (maxOld - minOld);

    /// <summary>
    /// Reads the collision layers from the current runtime, so there must be one when this is
    /// called.
    /// </summary>
    public static LayerMask GetPhysicsLayerMask(int currentLayer) =>
        Runtime.Current.Physics.LayersCollidingWith(currentLayer);

    /// <summary>
    /// The length of lineDir does not matter, but it must not be zero. The result may lie behind
    /// lineStart: for the point (3, 2, 0), a start of (5, 0, 0) and the direction (1, 0, 0), it is
    /// (3, 0, 0).
    /// </summary>
    public static Vector3 GetClosestPointOnInfiniteLine(Vector3 point, Vector3 lineStart, Vector3 lineDir) =>
        lineStart + Vector3.Project(point - lineStart, lineDir);

    public static Vector3 GetClosestPointOnFiniteLine(Vector3 point, Vector3 lineStart, Vector3 lineEnd) =>
        Utilities.GetClosestPointOnFiniteLine(point, lineStart, lineEnd);

    public static float GetClosestDistanceToInfiniteLine(Vector3 point, Vector3 lineStart, Vector3 lineDir) =>
        MathF.Sqrt(GetClosestSqrDistanceToInfiniteLine(point, lineStart, lineDir));

    /// <summary>
    /// The cross product with a unit direction is as long as the perpendicular distance. For the X
    /// axis through the origin and the point (3, 4, 0) it is (0, 0, 4), which gives 16.
    /// </summary>
    public static float GetClosestSqrDistanceToInfiniteLine(Vector3 point, Vector3 lineStart, Vector3 lineDir) =>
        Vector3.Cross(lineDir.Normalized, point - lineStart).LengthSquared();

    public static float GetClosestDistanceToFiniteLine(Vector3 point, Vector3 lineStart, Vector3 lineEnd) =>
        MathF.Sqrt(GetClosestSqrDistanceToFiniteLine(point, lineStart, lineEnd));

    public static float GetClosestSqrDistanceToFiniteLine(Vector3 point, Vector3 lineStart, Vector3 lineEnd) =>
        Vector3.DistanceSquared(point, GetClosestPointOnFiniteLine(point, lineStart, lineEnd));

    /// <summary>
    /// Overwrites whatever layers the descendants had, at every depth, and not just those that
    /// matched the parent's.
    /// </summary>
    public static void SetGameLayerRecursive(SceneObject obj, int layer)
    {
        obj.Layer = layer;
        foreach (var child in obj.Transform.Children)
            SetGameLayerRecursive(child.SceneObject, layer);
    }

    /// <summary>
    /// Blends only the spring and the damper; the third value is float.MaxValue whatever a and b
    /// hold.
    /// </summary>
    public static JointDrive LerpJointDrives(JointDrive a, JointDrive b, float t) =>
        new(Scalar.Lerp(a.Spring, b.Spring, t), Scalar.Lerp(a.Damper, b.Damper, t), float.MaxValue);

    public static bool IsVisible(Vector3 pos, Vector3 boundsSize, Camera camera) =>
        IsVisible(new Bounds(pos, boundsSize), camera);

    /// <summary>
    /// Tests the box against the view frustum only, so something hidden behind a wall still counts
    /// as visible.
    /// </summary>
    public static bool IsVisible(Bounds bounds, Camera camera) => camera.View.Frustum.Intersects(bounds);

    /// <summary>The command-line argument that follows <paramref name="name"/>, if any.</summary>
    public static string? GetArg(string name) =>
        Environment.GetCommandLineArgs().SkipWhile(argument => argument != name).ElementAtOrDefault(1);

    /// <summary>Into -180..180 degrees, both ends included.</summary>
    public static float NormalizeAngle(float angle) =>
        MathF.Abs(angle) <= 180f
            ? angle
            : angle - MathF.CopySign(360f * MathF.Ceiling((MathF.Abs(angle) - 180f) / 360f), angle);

    /// <summary>
    /// Treats each axis on its own: (270, -190, 90) becomes (-90, 170, 90).
    /// </summary>
    public static Vector3 NormalizeEulerAngles(Vector3 eulerAngles) =>
        new(NormalizeAngle(eulerAngles.X), NormalizeAngle(eulerAngles.Y), NormalizeAngle(eulerAngles.Z));

    /// <summary>The highest <typeparamref name="T"/> on or above <paramref name="child"/>.</summary>
    public static T? FindRootParent<T>(Transform child)
        where T : class =>
        (child.Parent is null ? null : FindRootParent<T>(child.Parent)) ?? child.SceneObject.Get<T>();
}
