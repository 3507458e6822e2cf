using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Cameras;

/// <summary>A place to look from and a lens. View space has x right, y up and z ahead; clip depth runs -1..1.</summary>
public readonly record struct CameraView(
    Vector3 Position,
    Matrix4x4 WorldToView,
    Matrix4x4 Projection,
    float Near,
    float Far
)
{
    /// <summary>How far in front of and behind z = 0 a pixel view reaches.</summary>
    private const float PixelDepth = 10_000;

    /// <summary>The view itself has nothing but the first tenth of the near plane's distance there.</summary>
    private static readonly Matrix4x4 NearestDepths = Matrix4x4.Identity with { M33 = 0.1f, M43 = -0.9f };

    public Matrix4x4 WorldToClip => WorldToView * Projection;

    /// <summary>
    /// The same picture, but in depth it comes before everything that is seen through the view itself.
    /// </summary>
    public CameraView InFront => this with { Projection = Projection * NearestDepths };

    public Frustum Frustum => new(WorldToClip);

    /// <param name="fieldOfView">Degrees, from the bottom of the picture to the top.</param>
    public static CameraView Perspective(
        Vector3 position,
        Quaternion rotation,
        float fieldOfView,
        float aspect,
        float near,
        float far
    )
    {
        var zoom = 1 / MathF.Tan(fieldOfView * Scalar.DegToRad / 2);
        var projection = new Matrix4x4
        {
            M11 = zoom / aspect,
            M22 = zoom,
            M33 = (far + near) / (far - near),
            M34 = 1,
            M43 = -2 * far * near / (far - near),
        };
        return new CameraView(position, LookFrom(position, rotation), projection, near, far);
    }

    public static CameraView Orthographic(Vector3 position, Quaternion rotation, Vector2 size, float near, float far)
    {
        var projection = Matrix4x4.CreateScale(2 / size.X, 2 / size.Y, 2 / (far - near));
        projection.M43 = -(far + near) / (far - near);
        return new CameraView(position, LookFrom(position, rotation), projection, near, far);
    }

    /// <summary>One unit is one pixel, from the bottom left.</summary>
    public static CameraView Pixels(Vector2 size) =>
        Orthographic(new Vector3(size / 2, 0), Quaternion.Identity, size, -PixelDepth, PixelDepth);

    private static Matrix4x4 LookFrom(Vector3 position, Quaternion rotation) =>
        Matrix4x4.CreateTranslation(-position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(rotation));
}
