/*
 * Reads and writes single particles by index, in world space, and derives lengths, nearest
 * particles and mesh frames from them. An index is checked by Has, which first lays the rope out
 * if need be, or by CanTouch, which also throws from the scheduling of the job until its
 * completion, because the job works on the same arrays. Velocity is not stored: it is the step
 * from prevPositions to Points, so writing either one changes it.
 */
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Ropes;

// Reading and moving particles. A bad index gives a neutral answer; a job in flight throws.
public sealed partial class Rope
{
    /// <summary>Degrees of roll about the rope.</summary>
    public float customMeshRotation = 90;

    public Matrix4x4[] customMeshFrames { get; private set; } = [];

    public int GetParticleIndexAt(float distance) => measurements.GetParticleIndexAt(distance);

    /// <summary>From 0 at the first particle to 1 at the last.</summary>
    public float GetScalarDistanceAt(int index) => Has(index) ? (float)index / _measurements.segmentCount : 0;

    /// <summary>
    /// The interpolated place is the one worked out in the last late frame; with interpolation off,
    /// the simulated one is given instead.
    /// </summary>
    public Vector3 GetPositionAt(int index, bool interpolated = false) =>
        !CanTouch(index) ? Vector3.Zero
        : interpolated && interpolation != RopeInterpolation.None ? interpolatedPositions[index]
        : Points[index];

    /// <summary>
    /// The previous position stays, so the move also counts as speed: 0.1 m at a step of 0.02 s
    /// adds 5 m/s.
    /// </summary>
    public void SetPositionAt(int index, Vector3 point)
    {
        if (CanTouch(index))
            Points[index] = point;
    }

    public Vector3 GetVelocityAt(int index) =>
        CanTouch(index) ? (Points[index] - _particles.prevPositions[index]) / Time.FixedDeltaTime : Vector3.Zero;

    public void SetVelocityAt(int index, Vector3 velocity)
    {
        // Shifts the previous position and not the particle: 5 m/s at a step of 0.02 s puts it 0.1
        // m behind.
        if (CanTouch(index))
            _particles.prevPositions[index] = Points[index] - velocity * Time.FixedDeltaTime;
    }

    public float GetMassMultiplierAt(int index) =>
        CanTouch(index) ? _particles.particleSettings[index].massMultiplier : 0;

    public void SetMassMultiplierAt(int index, float value)
    {
        if (CanTouch(index))
            _particles.particleSettings[index].massMultiplier = value;
    }

    public void SetParticleCollisions(int index, bool canCollideWithColliders, bool canCollideWithRope)
    {
        if (!Has(index))
            return;

        ref var settings = ref _particles.particleSettings[index];
        (settings.canCollideWithColliders, settings.canCollideWithRope) = (canCollideWithColliders, canCollideWithRope);
    }

    public void GetClosestParticle(Vector3 point, out int index, out float distance) =>
        Utilities.GetClosestPoint(CanTouch(0) ? Points : [], point, out index, out distance);

    public void GetClosestParticle(Ray ray, out int index, out float distance, out float distanceAlongRay) =>
        Utilities.GetClosestPoint(CanTouch(0) ? Points : [], ray, out index, out distance, out distanceAlongRay);

    public float GetCurrentLength() => CanTouch(0) ? Utilities.GetLengthOfCurve(Points, isLoop: isLoop) : 0;

    /// <summary>Lays it still along its spawn curve, from where its object now is.</summary>
    public void ResetToSpawnCurve()
    {
        if (!CanTouch(0))
            return;

        Utilities.GetPointsAlongCurve([.. spawnPoints], Transform.LocalToWorld, _measurements.particleSpacing, Points);
        // Equal positions mean no speed, so the old swing does not carry on.
        Points.CopyTo(_particles.prevPositions);
    }

    /// <summary>Gives each particle a frame that looks along the rope.</summary>
    public void FillMeshFrames()
    {
        if (!CanTouch(0))
            return;

        // The array is reused while the count fits, so a caller that holds on to it sees it change
        // at the next call.
        if (customMeshFrames.Length != Points.Length)
            customMeshFrames = new Matrix4x4[Points.Length];
        for (var i = 0; i < Points.Length; i++)
        {
            // The last particle has none after it and takes the direction of the last segment: of
            // 5 points, both 3 and 4 look from 3 to 4. A rope has at least two points, so next - 1
            // stays in range.
            var next = Math.Min(i + 1, Points.Length - 1);
            var rotation =
                Quaternion.LookRotation(Points[next] - Points[next - 1]) * Quaternion.Euler(0, 0, customMeshRotation);
            customMeshFrames[i] = Matrix4x4.TRS(Points[i], rotation, Vector3.One);
        }
    }

    /// <summary>
    /// The cast turns a negative index into a huge one, so a single comparison rejects both ends.
    /// Initialize comes first because Points is empty until it has run.
    /// </summary>
    private bool Has(int index) => Initialize() && (uint)index < Points.Length;

    private bool CanTouch(int index) =>
        computingSimulationFrame
            ? throw new ArgumentException(
                "This method using native data that cannot be accessed before simulation done. Consider that you calling this method through IRopeUpdatePreProcessor interface or FixedUpdate."
            )
            : Has(index);
}
