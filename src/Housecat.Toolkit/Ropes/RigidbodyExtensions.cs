/*
 * Turns a wanted push or point speed into changes of a body's linear and angular velocity.
 * SetPointVelocityNow works out the impulse that a point needs and hands it to ApplyImpulseNow,
 * which divides it by mass and, through the inverse inertia tensor in world axes, by inertia. Both
 * leave a body of mass 0 alone.
 */
using Housecat.Engine.Physics;

namespace Housecat.Toolkit.Ropes;

/// <summary>Changes of velocity that take effect at once, so that the next one sees them.</summary>
public static class RigidbodyExtensions
{
    public static Matrix4x4 GetLocalInertiaTensor(this Rigidbody body) =>
        Tensor(body.InertiaTensor, body.InertiaTensorRotation);

    public static Matrix4x4 GetInertiaTensor(this Rigidbody body) =>
        Tensor(body.InertiaTensor, body.Rotation * body.InertiaTensorRotation);

    public static Matrix4x4 GetInvInertiaTensor(this Rigidbody body)
    {
        var (x, y, z) = (body.InertiaTensor.X, body.InertiaTensor.Y, body.InertiaTensor.Z);
        return Tensor(new(Inverse(x), Inverse(y), Inverse(z)), body.Rotation * body.InertiaTensorRotation);

        // A moment of 0 gives 0 rather than infinity, so no impulse turns the body about that
        // axis.
        static float Inverse(float moment) => moment > 0 ? 1 / moment : 0;
    }

    public static void ApplyImpulseNow(this Rigidbody body, Vector3 point, Vector3 impulse)
    {
        if (body.Mass == 0 || impulse == Vector3.Zero)
            return;

        body.Velocity += impulse / body.Mass;
        body.AngularVelocity += Vector3.TransformNormal(
            Vector3.Cross(point - body.WorldCentreOfMass, impulse),
            body.GetInvInertiaTensor()
        );
    }

    /// <summary>
    /// With a damping of 1 the point takes exactly that speed along the normal; with 0 it gains that much.
    /// </summary>
    public static void SetPointVelocityNow(
        this Rigidbody body,
        Vector3 point,
        Vector3 normal,
        float desiredSpeed,
        float damping = 1
    )
    {
        if (body.Mass == 0)
            return;

        var arm = point - body.WorldCentreOfMass;
        var spin = Vector3.TransformNormal(Vector3.Cross(arm, normal), body.GetInvInertiaTensor());
        // The speed that the point gains along the normal, which must have length one, for each
        // unit of impulse. For 2 kg pushed in line with the centre it is 0.5: going from 1 to 3
        // m/s takes (3 - 1) / 0.5 = 4, and 4 / 2 adds the missing 2 m/s.
        var give = 1 / body.Mass + Vector3.Dot(normal, Vector3.Cross(spin, arm));
        body.ApplyImpulseNow(
            point,
            normal * ((desiredSpeed - damping * Vector3.Dot(normal, body.GetPointVelocity(point))) / give)
        );
    }

    private static Matrix4x4 Tensor(Vector3 moments, Quaternion axes)
    {
        var rotation = Matrix4x4.CreateFromQuaternion(axes);
        // Vectors are rows here, so the product reads from the left: into the principal axes,
        // scale, and back.
        return Matrix4x4.Transpose(rotation) * Matrix4x4.CreateScale(moments) * rotation;
    }
}
