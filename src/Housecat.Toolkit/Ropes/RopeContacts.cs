using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Toolkit.Spatial;

namespace Housecat.Toolkit.Ropes;

/// <summary>The planes that a rope's particles are kept out of for one frame, and the bodies behind them.</summary>
internal sealed class RopeContacts(int particleCount)
{
    public const int MaxCollisionPlanesPerParticle = 3;

    /// <summary>In radii.</summary>
    private const float SearchReach = 1.5f;

    /// <summary>Metres behind a particle that a ray at a concave mesh starts.</summary>
    private const float RunUp = 0.1f;

    private readonly int[] _counts = new int[particleCount];
    private readonly CollisionPlane[] _planes = new CollisionPlane[particleCount * MaxCollisionPlanesPerParticle];
    private readonly Rigidbody?[] _bodies = new Rigidbody[particleCount * MaxCollisionPlanesPerParticle];

    public Span<CollisionPlane> PlanesOf(int particle) =>
        _planes.AsSpan(particle * MaxCollisionPlanesPerParticle, _counts[particle]);

    /// <summary>The overlaps are answered in a batch, so each particle goes by what was near it a frame ago.</summary>
    public void Find(Rope rope, NativeRope particles)
    {
        var (overlaps, layers, radius) = (
            OverlapSphereFactory.Instance,
            ~rope.collisions.ignoreLayers,
            rope.CollisionRadius
        );
        Array.Clear(_counts);
        for (var i = 0; i < particleCount; i += Math.Max(rope.collisions.stride, 1))
        {
            var position = particles.positions[i];
            var step = position - particles.prevPositions[i];
            foreach (var collider in overlaps.GetHits(overlaps.ScheduleOverlap(position, radius * SearchReach, layers)))
            {
                if (collider is null)
                    break;
                if (
                    collider is { IsActiveAndEnabled: true, IsTrigger: false }
                    && Touch(collider, position + step) is { } hit
                )
                    Add(i, hit);
            }
            // From where it last was, so that a particle which has been yanked through a thin floor is put back.
            if (
                step.Length() > radius
                && rope.Runtime.Physics.Linecast(
                    position - step,
                    position + step,
                    out var ahead,
                    layers,
                    QueryTriggers.Ignore
                )
            )
                Add(i, ahead);
        }
    }

    public void PushBodies(float toImpulse)
    {
        for (var i = 0; i < particleCount; i++)
        for (
            var slot = i * MaxCollisionPlanesPerParticle;
            slot < i * MaxCollisionPlanesPerParticle + _counts[i];
            slot++
        )
        {
            if (_bodies[slot] is { IsDestroyed: false, IsKinematic: false } body)
                body.ApplyImpulseNow(_planes[slot].point, _planes[slot].feedback * toImpulse);
        }
    }

    private static RaycastHit? Touch(Collider collider, Vector3 point)
    {
        if (collider is MeshCollider { IsConvex: false })
        {
            var way = (collider.Transform.Position - point).Normalized;

            // A floor's origin lies in its own plane, so a ray towards that only skims it.
            return Probe(way) ?? Probe(Vector3.Down);

            RaycastHit? Probe(Vector3 along) =>
                along != Vector3.Zero && collider.Raycast(new Ray(point - along * RunUp, along), out var hit)
                    ? hit
                    : null;
        }

        var closest = collider.ClosestPoint(point);
        var normal = (point - closest).Normalized;
        return normal == Vector3.Zero ? null : new RaycastHit(collider, closest, normal, 0);
    }

    private void Add(int particle, RaycastHit hit)
    {
        if (_counts[particle] == MaxCollisionPlanesPerParticle)
            return;

        var slot = particle * MaxCollisionPlanesPerParticle + _counts[particle]++;
        var body = _bodies[slot] = hit.Rigidbody;
        _planes[slot] = new(
            hit.Point,
            hit.Normal,
            body?.GetPointVelocity(hit.Point) * body?.Runtime.Time.FixedDeltaTime ?? Vector3.Zero
        );
    }
}
