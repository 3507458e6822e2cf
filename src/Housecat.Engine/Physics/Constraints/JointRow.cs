namespace Housecat.Engine.Physics.Constraints;

/// <summary>
/// One coordinate of a joint during one substep. Its drive, friction and limits are solved together in closed form,
/// so that however stiff the drive is, it never wrestles with a limit over several iterations.
/// </summary>
internal struct JointRow
{
    public int Axis;
    public Vector3 Linear;
    public Vector3 AngularA;
    public Vector3 AngularB;

    /// <summary>What a unit impulse does to the bodies, and to this coordinate's speed.</summary>
    public Velocities Response;
    public float Give;

    /// <summary>The drive's impulse is <c>Thrust - Resistance * speed</c>.</summary>
    public float Thrust;
    public float Resistance;
    public float MaxDrive;
    public float Friction;
    public float LeastSpeed;
    public float GreatestSpeed;

    public readonly float SpeedAt(in Velocities velocities) =>
        Vector3.Sum(
            Linear * (velocities.LinearB - velocities.LinearA)
                + AngularB * velocities.AngularB
                - AngularA * velocities.AngularA
        );

    /// <summary>Takes out whatever would disturb <paramref name="locked"/>, and returns how much of it that was.</summary>
    public float MakeIndependentOf(in JointRow locked)
    {
        var share = SpeedAt(locked.Response) / locked.Give;
        Linear -= locked.Linear * share;
        AngularA -= locked.AngularA * share;
        AngularB -= locked.AngularB * share;
        Response.Add(locked.Response, -share);
        return share;
    }

    public readonly void Solve(ref Velocities velocities, ref float impulse, float firmness)
    {
        var unhindered = SpeedAt(velocities) - impulse * Give;
        var speed = unhindered;
        if (LeastSpeed < GreatestSpeed)
        {
            var softening = 1f / (1f + Give * Resistance);
            var drive = (Thrust - Resistance * speed) * softening;
            speed += Give * Math.Clamp(drive, -MaxDrive, MaxDrive);
            var grip = Give * Friction * (MathF.Abs(drive) < MaxDrive ? softening : 1f);
            speed -= Math.Clamp(speed, -grip, grip);
        }

        speed += (MathF.Min(MathF.Max(speed, LeastSpeed), GreatestSpeed) - speed) * firmness;
        var total = (speed - unhindered) / Give;
        velocities.Add(Response, total - impulse);
        impulse = total;
    }
}
