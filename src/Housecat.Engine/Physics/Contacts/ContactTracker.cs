/*
 * Works around the solver in each substep and turns its contacts into collision events at the end
 * of the step. BeforeSolve lists the contacts in a fixed order and sets their friction and solver
 * masses. AfterSolve goes through the same list, adds rolling resistance and bounce, and sums up
 * the results by collider pair; EndStep then queues at most one event for each pair. The calls
 * must keep that order, because _solved holds indexes into the world's contact array, which must
 * not be rearranged in between.
 */
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Housecat.Engine.Scenes;
using Jitter2;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics.Contacts;

/// <summary>Gives the solver's contacts their materials, and turns them into collision events.</summary>
internal sealed class ContactTracker(World world, EventQueue events)
{
    /// <summary>Anything slower stays down, or a bouncy prop would never come to rest.</summary>
    private const float SlowestBounce = 0.5f * Units.PerMetre;
    private const float SlowestSlide = 0.02f * Units.PerMetre;

    /// <summary>
    /// Fast bodies get contacts ahead of time; one that neither pushes nor is this near is no touch yet.
    /// </summary>
    private const float TouchingGap = 0.002f * Units.PerMetre;

    /// <summary>
    /// Nothing is perfectly round: friction also acts on this lever, or a pencil would roll for ever.
    /// </summary>
    private const float RollingLever = 0.0005f * Units.PerMetre;

    private readonly Dictionary<ulong, Collider> _collidersByShape = [];
    private readonly Dictionary<ColliderPair, Encounter> _byPair = [];
    private readonly List<Encounter> _encounters = [];
    private readonly Stack<Encounter> _spare = [];
    private readonly List<Solved> _solved = [];
    private long _substep;

    /// <summary>
    /// Must run before the shape's first contact, as BeforeSolve looks up both shapes and throws on
    /// an unknown id. Adding an id twice throws too.
    /// </summary>
    public void Register(ulong shapeId, Collider collider) => _collidersByShape.Add(shapeId, collider);

    public void Forget(ulong shapeId) => _collidersByShape.Remove(shapeId);

    public void BeforeSolve()
    {
        // Counted up first, so that no substep has the number 0, which in an Encounter means not
        // yet met.
        _substep++;
        var contacts = world.RawData.ActiveContacts;
        // A contact with none of its four points in use is left out, as Manifold.Of would divide
        // by a total weight of zero.
        for (var i = 0; i < contacts.Length; i++)
            if ((contacts[i].UsageMask & 0b1111) != 0 && contacts[i].Key is var key)
                _solved.Add(new(key, i, _collidersByShape[key.Key1], _collidersByShape[key.Key2]));

        // The solver's own order follows hash codes, which differ from one process to the next.
        _solved.Sort(
            static (a, b) =>
                a.Key.Key1 != b.Key.Key1 ? a.Key.Key1.CompareTo(b.Key.Key1) : a.Key.Key2.CompareTo(b.Key.Key2)
        );
        foreach (var (_, index, a, b) in _solved)
        {
            ref var data = ref contacts[index];
            data.Friction = FrictionOf(ref data, a, b);
            if (a.Owner is { IsDynamic: true } first && b.Owner is { IsDynamic: true } second)
                MassBalance.Even(first, second, ref data);
        }
    }

    public void AfterSolve()
    {
        var contacts = world.RawData.ActiveContacts;
        foreach (var (_, index, a, b) in _solved)
            Record(ref contacts[index], a, b);
        _solved.Clear();
    }

    public void EndStep()
    {
        var kept = 0;
        for (var i = 0; i < _encounters.Count; i++)
        {
            var encounter = _encounters[i];
            if (Report(encounter))
            {
                _encounters[kept++] = encounter;
                continue;
            }

            // The key has to go before Pair is cleared. Clearing it keeps a spare encounter from
            // holding on to its colliders.
            _byPair.Remove(encounter.Pair);
            encounter.Pair = default;
            _spare.Push(encounter);
        }

        _encounters.RemoveRange(kept, _encounters.Count - kept);
    }

    private static float FrictionOf(ref ContactData data, Collider a, Collider b)
    {
        var (resting, sliding) = PhysicsMaterial.FrictionBetween(a.Material, b.Material);
        return resting == sliding || Manifold.Of(ref data).VelocityBeforeSolve(a, b).Length() > SlowestSlide
            ? sliding
            : resting;
    }

    /// <summary>
    /// The solver's own restitution is lost on contacts made ahead of time, so all bouncing is done here.
    /// </summary>
    private static float Bounce(in Manifold manifold, Collider a, Collider b, float approach)
    {
        if (
            approach < SlowestBounce
            || PhysicsMaterial.BouncinessBetween(a.Material, b.Material) is not (> 0f and var bounciness)
        )
            return 0f;

        // With an approach of 4 and a bounciness of 0.5 they should part at 2. If they already
        // part at 0.5, the push makes up the other 1.5; at 2 or more it is zero.
        var impulse = manifold.ImpulseToPart(a.Host!, b.Host!, approach * bounciness);
        manifold.Push(a.Host!, b.Host!, impulse);
        return impulse;
    }

    private static void ResistRolling(Collider collider, float grip)
    {
        if (!collider.IsRound || collider.Host is not { IsDynamic: true } body)
            return;

        // A dying spin's length rounds to zero long before its components do.
        var spin = body.Angular.Length();
        if (spin == 0f)
            return;

        var slowing = body.AngularResponse(body.Angular / spin).Length() * grip * RollingLever;
        // The loss is capped at the whole spin, so this can stop a body but not turn it back: a
        // spin of 2 with a slowing of 0.5 keeps three quarters, with a slowing of 3 nothing.
        body.Angular *= MathF.Max(0f, 1f - slowing / spin);
    }

    /// <summary>
    /// One sleeping dynamic body is enough. Report then keeps the pair although no touch was
    /// recorded, so falling asleep is not taken for parting.
    /// </summary>
    private static bool RestTogether(in ColliderPair pair)
    {
        var (a, b) = (pair.A.Owner, pair.B.Owner);
        return (a?.IsDynamic == true && a.IsSleeping) || (b?.IsDynamic == true && b.IsSleeping);
    }

    private void Record(ref ContactData data, Collider a, Collider b)
    {
        var manifold = Manifold.Of(ref data);
        var (bodyA, bodyB) = (a.Host!, b.Host!);
        var gap = Vector3.Dot(bodyB.Centre + manifold.ArmB - bodyA.Centre - manifold.ArmA, manifold.Normal);
        if (manifold.Impulse <= 0f && gap > TouchingGap)
            return;

        ResistRolling(a, manifold.Impulse * data.Friction);
        ResistRolling(b, manifold.Impulse * data.Friction);

        var velocity = manifold.VelocityBeforeSolve(a, b);
        // Bounce changes the bodies' velocities, so it has to come before ImpulseToCome is worked
        // out from them.
        var impulse = manifold.Impulse + Bounce(manifold, a, b, -Vector3.Dot(velocity, manifold.Normal));
        var encounter = EncounterOf(ColliderPair.Of(a, b));
        // The solver's A may be the pair's B. The first collider is pushed against the normal if
        // it is a, and along it if it is b, so the sign makes every sum one seen from the pair's
        // first.
        var side = encounter.Pair.A == a ? 1f : -1f;
        var perImpulse = manifold.Normal * (-side / Units.PerMetre);
        encounter.Impulse += perImpulse * impulse;
        // Replaced rather than added to, because what was left after an earlier substep may since
        // have arrived in Impulse.
        if (!encounter.WasReported)
            encounter.ImpulseToCome = perImpulse * manifold.ImpulseToPart(bodyA, bodyB, 0f);
        if (encounter.MetInSubstep == 0)
            (encounter.MetInSubstep, encounter.RelativeVelocity) = (_substep, velocity * (side / Units.PerMetre));
        // Later substeps only add to the impulse; velocity and points stay those of the first
        // meeting in this step.
        if (encounter.MetInSubstep != _substep)
            return;

        for (var i = 0; i < Manifold.MostPoints; i++)
        {
            if (!Manifold.Has(data, i))
                continue;

            ref var point = ref Manifold.PointOf(ref data, i);
            // Taken from B's side if A is dynamic, so a prop on a static floor gets its point on
            // the floor, whichever of the two is A.
            var position = bodyA.IsDynamic
                ? bodyB.Centre + (Vector3)point.RelativePosition2
                : bodyA.Centre + (Vector3)point.RelativePosition1;
            encounter.Points.Add(new(position / Units.PerMetre, (Vector3)point.Normal * -side));
        }
    }

    private Encounter EncounterOf(in ColliderPair pair)
    {
        if (_byPair.TryGetValue(pair, out var encounter))
            return encounter;

        encounter = _spare.TryPop(out var spare) ? spare : new();
        (encounter.Pair, encounter.WasReported) = (pair, false);
        encounter.StartStep();
        _byPair.Add(pair, encounter);
        _encounters.Add(encounter);
        return encounter;
    }

    /// <summary>Returns whether they still touch.</summary>
    private bool Report(Encounter encounter)
    {
        if (encounter.Pair.IsStale)
            return false;

        if (encounter.MetInSubstep != 0)
        {
            events.Add(encounter.WasReported ? Hooks.CollisionStay : Hooks.CollisionEnter, encounter.ToCollision());
            encounter.WasReported = true;
            encounter.StartStep();
            return true;
        }

        if (RestTogether(encounter.Pair))
            return true;

        // Only a pair reported before gets here, so an exit follows an enter. Its velocity,
        // impulse and points are zero, as StartStep left them.
        events.Add(Hooks.CollisionExit, encounter.ToCollision());
        return false;
    }

    private readonly record struct Solved(ArbiterKey Key, int Index, Collider A, Collider B);
}
