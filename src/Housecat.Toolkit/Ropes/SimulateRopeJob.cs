/*
 * Moves one rope's particles through a frame, writing to the arrays in Particles in place. Each
 * substep integrates, then parts the rope from itself and from others if that is switched on, then
 * sweeps over spacing, contact planes and targets. Velocity is not stored: it is the gap between a
 * particle's position and its previous one, so a constraint that moves a particle also changes its
 * speed in the next substep. The pushes owed to touched bodies and targets add up in Contacts and
 * Anchors.
 */
using Housecat.Engine.Jobs;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Ropes;

/// <summary>One frame of a rope: Verlet steps, each followed by a few sweeps over the constraints.</summary>
internal readonly struct SimulateRopeJob : IJob
{
    /// <summary>Metres in a substep, on any axis.</summary>
    private const float LeastMove = 1e-4f;

    public required NativeRope Particles { get; init; }
    public required List<NativeRope> OtherRopes { get; init; }
    public required RopeContacts Contacts { get; init; }
    public required RopeAnchors Anchors { get; init; }
    public required Rope.SimulationSettings Simulation { get; init; }
    public required Rope.CollisionSettings Collisions { get; init; }
    public required bool IsLoop { get; init; }
    public required float DeltaTime { get; init; }
    public required Vector3 Acceleration { get; init; }
    public required float Spacing { get; init; }
    public required float Radius { get; init; }
    /// <summary>
    /// An array, so that the result can be read outside this readonly struct. Only slot 0 is used
    /// here.
    /// </summary>
    public required bool[] IsChanged { get; init; }

    public void Execute()
    {
        Array.Clear(Anchors.Feedbacks);
        IsChanged[0] = false;
        // Each pair sees the moves of the pair before it, so a sweep carries error towards one
        // end. Turning round evens that out, and the flag outlives the substep so that an odd
        // number of sweeps still alternates.
        var isForwards = true;
        for (var substep = 0; substep < Simulation.substeps; substep++)
        {
            Integrate(DeltaTime / Simulation.substeps);
            if (Collisions is { selfCollision: true, selfCollisionRadius: > 0 })
                KeepOffRopes();
            for (var sweep = 0; sweep < Simulation.solverIterations; sweep++, isForwards = !isForwards)
            {
                KeepSpacing(isForwards);
                if (Collisions.enabled)
                    KeepOffPlanes();
                PullToTargets();
            }
        }
    }

    private void Integrate(float seconds)
    {
        var (positions, previous, settings) = Particles;
        for (var i = 0; i < positions.Length; i++)
        {
            var step = positions[i] - previous[i];
            // Comes before the check for pinned particles, so that one moved from outside has no
            // stored-up speed when it is released.
            previous[i] = positions[i];
            if (settings[i].massMultiplier == 0)
                continue;

            IsChanged[0] |= Vector3.Abs(step).MaxComponent >= LeastMove;
            positions[i] += (step + Acceleration * (seconds * seconds)) * (1 - Simulation.energyLoss);
        }
    }

    private void KeepOffRopes()
    {
        var (positions, _, settings) = Particles;
        for (var a = 0; a < positions.Length; a++)
        {
            if (!settings[a].canCollideWithRope)
                continue;

            for (var b = 0; b < positions.Length; b++)
            {
                // Half for each side. When b is a itself, the push is zero.
                var push = Overlap(positions[a], positions[b]) / 2;
                positions[a] += push;
                if (settings[b].canCollideWithRope)
                    positions[b] -= push;
            }
            // Other ropes are only read here, so this particle takes the whole overlap.
            foreach (var other in OtherRopes)
            foreach (var point in other.positions)
                positions[a] += Overlap(positions[a], point);
        }
    }

    /// <summary>Nothing for points that coincide, which have no way to part.</summary>
    private Vector3 Overlap(Vector3 point, Vector3 other) =>
        (point - other).Normalized * MathF.Max(Collisions.selfCollisionRadius - Vector3.Distance(point, other), 0);

    private void KeepSpacing(bool isForwards)
    {
        var positions = Particles.positions;
        var pairs = IsLoop ? positions.Length : positions.Length - 1;
        for (var pair = 0; pair < pairs; pair++)
        {
            var a = isForwards ? pair : pairs - 1 - pair;
            var b = (a + 1) % positions.Length;
            var (weightA, weightB, span) = (WeightOf(a), WeightOf(b), positions[b] - positions[a]);
            if (weightA + weightB == 0)
                continue;

            // Positive when stretched, and shared out by inverse mass. Masses 1 and 3 weigh 1 and
            // 1/3, so a stretch of 0.4 at stiffness 1 gives 0.3: a moves by 0.3 and b by 0.1.
            var error = span.Normalized * ((span.Length() - Spacing) * Simulation.stiffness / (weightA + weightB));
            positions[a] += error * weightA;
            positions[b] -= error * weightB;
        }
    }

    /// <summary>
    /// Inverse mass, with 0 for a pinned particle: it stays put and its neighbour takes the whole
    /// correction.
    /// </summary>
    private float WeightOf(int particle) =>
        Particles.particleSettings[particle].massMultiplier is var mass and not 0 ? 1 / mass : 0;

    private void KeepOffPlanes()
    {
        var (positions, previous, settings) = Particles;
        for (var i = 0; i < positions.Length; i++)
        {
            if (!settings[i].canCollideWithColliders)
                continue;

            // By reference, so that the feedback is added to the stored plane and not to a copy.
            foreach (ref var plane in Contacts.PlanesOf(i))
            {
                var depth = Radius - Vector3.Dot(positions[i] - plane.point, plane.normal);
                if (depth < 0)
                    continue;

                positions[i] += plane.normal * depth;
                plane.feedback -= plane.normal * (depth * settings[i].massMultiplier);
                var slip = positions[i] - previous[i] - plane.velocityChange;
                // Friction moves the previous position, which lowers the speed without moving the
                // particle. A depth of 0.02 with friction 0.5 takes away up to 0.01 of slip; a
                // smaller slip vanishes whole and is never reversed.
                previous[i] += slip.Normalized * MathF.Min(slip.Length(), depth * Collisions.friction);
            }
        }
    }

    private void PullToTargets()
    {
        for (var slot = 0; slot < Anchors.Targets.Length; slot++)
        {
            var (particle, position, stiffness) = Anchors.Targets[slot];
            if (particle < 0)
                continue;

            // Runs last in a sweep, so at stiffness 1 the particle ends exactly on its target.
            var move = (position - Particles.positions[particle]) * stiffness;
            Particles.positions[particle] += move;
            Anchors.Feedbacks[slot] -= move * Particles.particleSettings[particle].massMultiplier;
        }
    }
}
