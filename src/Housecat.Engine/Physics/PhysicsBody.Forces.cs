/*
 * Gathers pushes on a body and turns them into velocity during the step. The Add methods end in
 * AddForce and AddTorque, which sort each accepted push by mode into _force or _impulse. BeginStep
 * spends the impulses once and clears them, even for a body that is not dynamic. ApplyForces adds
 * the forces for the length of one substep and leaves them queued, so they act again on each call
 * until DropForces or DropQueued clears them.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Stepping;
using Jitter2.Dynamics;

namespace Housecat.Engine.Physics;

// Everything here is queued until the next step, so it survives a velocity that is set outright in between.
public abstract partial class PhysicsBody
{
    private Push _force;
    private Push _impulse;
    private bool _isStirred;

    private Vector3 FreeLinear => Free(MotionAxes.LinearX, MotionAxes.LinearY, MotionAxes.LinearZ);

    private Vector3 FreeAngular => Free(MotionAxes.AngularX, MotionAxes.AngularY, MotionAxes.AngularZ);

    public void AddForce(Vector3 force, ForceMode mode = ForceMode.Force)
    {
        if (Accepts(force))
            QueueOf(mode).AddLinear(force, IgnoresMass(mode));
    }

    public void AddTorque(Vector3 torque, ForceMode mode = ForceMode.Force)
    {
        if (Accepts(torque))
            QueueOf(mode).AddAngular(torque, IgnoresMass(mode));
    }

    /// <summary>Along its own axes.</summary>
    public void AddRelativeForce(Vector3 force, ForceMode mode = ForceMode.Force) =>
        AddForce(Transform.Rotation * force, mode);

    /// <summary>About its own axes.</summary>
    public void AddRelativeTorque(Vector3 torque, ForceMode mode = ForceMode.Force) =>
        AddTorque(Transform.Rotation * torque, mode);

    public void AddForceAtPosition(Vector3 force, Vector3 position, ForceMode mode = ForceMode.Force)
    {
        // Torque has to go through the inertia, so a push that ignores mass is first made one that
        // counts it: 3 m/s² on 2 kg becomes 6 N, which Apply divides by the mass again.
        if (IgnoresMass(mode))
            (force, mode) = (force * Mass, mode == ForceMode.Acceleration ? ForceMode.Force : ForceMode.Impulse);
        AddForce(force, mode);
        AddTorque(Vector3.Cross(position - WorldCentreOfMass, force), mode);
    }

    /// <summary>
    /// Pushes its nearest point away from <paramref name="centre"/>, less with distance and not at all beyond the
    /// radius, unless that is 0.
    /// </summary>
    public void AddExplosionForce(float force, Vector3 centre, float radius, ForceMode mode = ForceMode.Force)
    {
        var point = NearestPointTo(centre);
        // Falls off in a straight line: with a radius of 4 m, a point 1 m away gets 0.75 of the
        // force and one at 4 m none.
        var share = radius > 0f ? 1f - Vector3.Distance(point, centre) / radius : 1f;
        if (share <= 0f)
            return;

        var direction = (WorldCentreOfMass - centre).Normalized;
        AddForceAtPosition((direction == Vector3.Zero ? Vector3.Up : direction) * (force * share), point, mode);
    }

    internal void DropForces() => _force = default;

    internal virtual void BeginStep()
    {
        if (Native is not null && IsDynamic)
        {
            // An impulse is already a total, hence the 1 for seconds. It goes in before the
            // velocities are saved below, so they include it.
            Apply(_impulse, 1f);
            LookAheadIfFast();
            (_linearBeforeSolve, _angularBeforeSolve) = (Native.Linear, Native.Angular);
        }

        _impulse = default;
    }

    internal void ApplyForces()
    {
        if (Native is not null && IsDynamic)
            Apply(_force, Simulation.SubstepSeconds);
    }

    private protected void Stir()
    {
        if (_isStirred)
            return;

        _isStirred = true;
        Simulation.Stirred.Add(this);
    }

    private protected virtual void DropQueued() => _force = _impulse = default;

    private static bool IgnoresMass(ForceMode mode) => mode is ForceMode.Acceleration or ForceMode.VelocityChange;

    private static void ThrowIfNotFinite(Vector3 value)
    {
        if (!value.AllFinite)
            throw new ArgumentException($"A body cannot be given {value}.", nameof(value));
    }

    /// <summary>
    /// Gives 1 for a free axis and 0 for a locked one; Apply multiplies by it, so a linear push
    /// along a locked axis adds no speed.
    /// </summary>
    private Vector3 Free(MotionAxes x, MotionAxes y, MotionAxes z)
    {
        var free = Native!.AllowedMotion;
        return new((free & x) != 0 ? 1f : 0f, (free & y) != 0 ? 1f : 0f, (free & z) != 0 ? 1f : 0f);
    }

    private ref Push QueueOf(ForceMode mode) =>
        ref mode is ForceMode.Force or ForceMode.Acceleration ? ref _force : ref _impulse;

    private bool Accepts(Vector3 amount)
    {
        if (amount == Vector3.Zero || Native is null || !AcceptsVelocity(amount))
            return false;

        Stir();
        return true;
    }

    /// <summary>By its true mass, whatever the solver has been lent.</summary>
    private void Apply(in Push push, float seconds)
    {
        var native = Native!;
        native.Linear += (push.Linear / Mass + push.LinearPerMass) * FreeLinear * seconds;
        // The solver's inverse inertia was divided by _massFactor, so multiplying by it cancels
        // the loan: at 4 the response is a quarter, then whole again.
        native.Angular +=
            (native.AngularResponse(push.Angular) * _massFactor + push.AngularPerMass * FreeAngular) * seconds;
    }

    private Vector3 NearestPointTo(Vector3 point)
    {
        // Starting from the centre of mass gives a body without solid colliders an answer too.
        var nearest = WorldCentreOfMass;
        foreach (var collider in Colliders)
            if (
                !collider.IsTrigger
                && collider.ClosestPoint(point) is var candidate
                && Vector3.DistanceSquared(candidate, point) < Vector3.DistanceSquared(nearest, point)
            )
                nearest = candidate;
        return nearest;
    }
}
