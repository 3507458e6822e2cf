using Housecat.Engine;
using Housecat.Engine.Graphics;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    private const float ViewBoundsHeight = 10f;

    private static Camera? MainCamera => Runtime.Current.Graphics.MainCamera;

    /// <summary>A positive offset, as a share of the screen, widens it. With no camera nothing is visible.</summary>
    public static bool IsVisibleInCamera(Vector3 point, float offset = 0f) =>
        IsVisibleInCamera(point, new Vector2(-offset));

    /// <summary>Here a positive offset narrows the screen.</summary>
    public static bool IsVisibleInCamera(Vector3 point, Vector2 offset) =>
        MainCamera?.WorldToViewportPoint(point) is { Z: > 0f } seen && IsInViewport(seen.XY, -offset);

    public static bool IsVisibleInCameraNative(
        Vector3 point,
        float offset,
        Vector3 cameraPosition,
        Quaternion cameraRotation,
        Matrix4x4 projectionMatrix
    ) => IsVisibleInCameraNative(point, new Vector2(offset), cameraPosition, cameraRotation, projectionMatrix);

    /// <summary>
    /// For jobs, which cannot read a camera. The offset widens, and points behind the camera pass too.
    /// </summary>
    public static bool IsVisibleInCameraNative(
        Vector3 point,
        Vector2 offset,
        Vector3 cameraPosition,
        Quaternion cameraRotation,
        Matrix4x4 projectionMatrix
    )
    {
        var clip = Vector4.Transform(cameraRotation.Inverted * (point - cameraPosition), projectionMatrix);
        return IsInViewport((clip.AsVector2() / clip.W + Vector2.One) / 2f, offset);
    }

    /// <summary>
    /// A box round a position, sized by the ground that the bottom edge of the main camera's view sweeps.
    /// </summary>
    public static Bounds CalculateCameraFrustrumXZBounds(Vector3 position)
    {
        var camera = MainCamera ?? throw new InvalidOperationException("There is no camera.");
        var (eye, depth) = (camera.Transform.Position, camera.PixelSize.Y);
        var swept = Bounds.Around(
            eye,
            camera.ViewportToWorldPoint(new(0f, 0f, depth)),
            camera.ViewportToWorldPoint(new(1f, 0f, depth))
        );
        var distance = (position - eye).ToYZPlane().Length();
        var origin = position - camera.Transform.Forward.ToXZPlane() * ((position.Z - eye.Z) / 2f);
        return Bounds.FromMinMax(
            origin + swept.Min.WithY(-ViewBoundsHeight) / distance,
            origin + swept.Max.WithY(ViewBoundsHeight) / distance
        );
    }

    private static bool IsInViewport(Vector2 point, Vector2 margin) =>
        Vector2.GreaterThanAll(point, -margin) && Vector2.LessThanAll(point, Vector2.One + margin);
}
