using System.Runtime.CompilerServices;

namespace Housecat.Engine.Physics.Constraints;

/// <summary>
/// One coordinate of a joint during one substep. Its drive, friction and limits are solved together in closed form,
/// so that however stiff the drive is, it never wrestles with a limit over several iterations.
/// </summary>
internal struct JointRow
{
    public int Axis;

    /// <summary>Weighs the bodies' velocities into this coordinate's speed.</summary>
    public Velocities Gauge;

    /// <summary>What a unit impulse does to the bodies, and to this coordinate's speed.</summary>
    public Velocities Response;
    public float Give;
    public float Mass;

    /// <summary>The drive's impulse is <c>Thrust - Resistance * speed</c>.</summary>
    public float Thrust;
    public float Resistance;
    public float MaxDrive;
    public float Friction;
    public float LeastSpeed;
    public float GreatestSpeed;

    /// <summary>
    /// Takes out whatever would disturb <paramref name="locked"/>, and returns how much of it that was.
    /// </summary>
    public float MakeIndependentOf(in JointRow locked)
    {
        var share = Gauge.Dot(locked.Response) * locked.Mass;
        Gauge.Add(locked.Gauge, -share);
        Response.Add(locked.Response, -share);
        return share;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly void Solve(ref Velocities velocities, ref float impulse, float firmness)
    {
        var unhindered = Gauge.Dot(velocities) - impulse * Give;
        var gain =
            LeastSpeed < GreatestSpeed
                ? SpeedReached(unhindered, firmness) - unhindered
                : (GreatestSpeed - unhindered) * firmness;
        var total = gain * Mass;
        velocities.Add(Response, total - impulse);
        impulse = total;
    }

    private readonly float SpeedReached(float speed, float firmness)
    {
        var softening = 1f / (1f + Give * Resistance);
        var drive = (Thrust - Resistance * speed) * softening;
        speed += Give * Math.Clamp(drive, -MaxDrive, MaxDrive);
        var grip = Give * Friction * (MathF.Abs(drive) < MaxDrive ? softening : 1f);
        speed -= Math.Clamp(speed, -grip, grip);
        return speed + (Math.Clamp(speed, LeastSpeed, GreatestSpeed) - speed) * firmness;
    }
}
