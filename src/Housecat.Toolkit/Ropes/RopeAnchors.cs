/*
 * Keeps the ties between particles and bodies for one rope. Queue collects them, Prepare makes
 * them live and writes the Targets for the job, and after the job PullBodies applies the Feedbacks
 * to the bodies and lets the ties go. A tie, its target and its feedback share one index, so
 * PullBodies has to run before Prepare refills the lists.
 */
using Housecat.Engine.Logging;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Toolkit.Ropes;

/// <summary>
/// A rope's two-way ties to bodies: queued, then live for one frame's job, and then felt by the bodies.
/// </summary>
internal sealed class RopeAnchors
{
    public const int InitialParticleTargets = 3;
    public const int MaxRigidbodyConnections = 24;

    private readonly List<RigidbodyConnection> _queued = [];
    private readonly List<RigidbodyConnection> _live = [];

    public ParticleTarget[] Targets { get; private set; } = new ParticleTarget[InitialParticleTargets];

    public Vector3[] Feedbacks { get; private set; } = new Vector3[InitialParticleTargets];

    public void Queue(RigidbodyConnection connection) => _queued.Add(connection);

    public void Drop(NativeRope particles)
    {
        _queued.Clear();
        Untie(particles);
    }

    public void PullBodies(NativeRope particles, float toImpulse)
    {
        for (var i = 0; i < Math.Min(_live.Count, Feedbacks.Length); i++)
        {
            var (body, damping, target) = _live[i];
            if (body is not { IsDestroyed: false, IsKinematic: false })
                continue;

            body.ApplyImpulseNow(target.position, Feedbacks[i] * toImpulse);
            // Takes away that share of the point's speed along the pull: with a damping of 0.1, 2
            // m/s becomes 1.8 m/s.
            if (damping > 0)
                body.SetPointVelocityNow(target.position, Feedbacks[i].Normalized, 0, damping);
        }
        Untie(particles);
    }

    public void Prepare(NativeRope particles, Log log)
    {
        _live.AddRange(_queued);
        _queued.Clear();
        // Grows to twice the need, so that a few more ties do not allocate again: 4 ties make 8
        // slots. The old feedback is lost here, but PullBodies has already used it.
        if (_live.Count > Targets.Length && _live.Count <= MaxRigidbodyConnections)
            (Targets, Feedbacks) = (new ParticleTarget[_live.Count * 2], new Vector3[_live.Count * 2]);
        else if (_live.Count > Targets.Length)
            log.Warning(
                $"Encountered too many live rigid body connections ({_live.Count}) this frame. "
                    + $"Limiting enforcement to the max value ({MaxRigidbodyConnections}) to avoid a performance drop..."
            );

        Array.Fill(Targets, ParticleTarget.None);
        for (var i = 0; i < Math.Min(_live.Count, Targets.Length); i++)
        {
            var (body, _, target) = _live[i];
            // A tie whose body is gone keeps its slot, so that the indices still match, but has no
            // stiffness to pull with.
            Targets[i] = body.IsAlive() ? target : target with { stiffness = 0 };
            // A kinematic body does not give way, so its particle gets a multiplier of 0, like a
            // pinned one, until Untie.
            if (body is { IsDestroyed: false, IsKinematic: true })
                particles.particleSettings[target.particleIndex].massMultiplier = 0;
        }
    }

    private void Untie(NativeRope particles)
    {
        // Sets 1 whatever the multiplier was before, for each live tie and not just the kinematic
        // ones.
        foreach (var connection in _live)
            particles.particleSettings[connection.target.particleIndex].massMultiplier = 1;
        _live.Clear();
    }
}
