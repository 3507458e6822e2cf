/*
 * Holds a body's linear and angular velocity and limits it around each solver substep. While
 * Native exists and is dynamic the solver owns the velocity; otherwise it waits in KeptLinear and
 * KeptAngular, which StartMoving hands over. BeginSubstep applies gravity, drag and limits and
 * records the state from which EndSubstep measures travel; EndStep clears per-step flags and
 * writes the pose back. Public velocities are in metres, while kept and native linear ones are
 * multiplied by Units.PerMetre.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Stepping;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics;

public abstract partial class PhysicsBody
{
    /// <summary>Radians a second.</summary>
    public const float DefaultMaxAngularVelocity = 50f;

    /// <summary>
    /// Above this speed of any of its points, a body looks ahead so as not to pass through thin things.
    /// </summary>
    internal const float LookAheadSpeed = 1f * Units.PerMetre;

    private Vector3 _linearBeforeSolve;
    private Vector3 _angularBeforeSolve;
    private Vector3 _positionBeforeSolve;

    public bool UsesGravity
    {
        get;
        set
        {
            if (field != value)
                WakeUp();
            field = value;
        }
    } = true;

    /// <summary>The share of its speed lost per second. From one per step upwards it stops the body dead.</summary>
    public float LinearDrag { get; set; }

    public float AngularDrag { get; set; } = 0.05f;

    public float MaxVelocity { get; set; } = 100f;

    /// <summary>Radians per second.</summary>
    public float MaxAngularVelocity { get; set; } = DefaultMaxAngularVelocity;

    /// <summary>Of the centre of mass. Setting it does nothing to a body that does not move by itself.</summary>
    [NotCloned]
    public Vector3 Velocity
    {
        get => (Native is not null && IsDynamic ? Native.Linear : KeptLinear) / Units.PerMetre;
        set
        {
            if (!AcceptsVelocity(value))
                return;

            if (Native is null)
                KeptLinear = value * Units.PerMetre;
            else
                Native.Velocity = value * Units.PerMetre;
        }
    }

    /// <summary>Radians per second.</summary>
    [NotCloned]
    public Vector3 AngularVelocity
    {
        get => Native is not null && IsDynamic ? Native.Angular : KeptAngular;
        set
        {
            if (!AcceptsVelocity(value))
                return;

            if (Native is null)
                KeptAngular = value;
            else
                Native.AngularVelocity = value;
        }
    }

    internal int LastMovedStep { get; set; }

    /// <summary>
    /// The velocity that the solver does not hold: what it will start with, or that of its last kinematic move.
    /// </summary>
    private protected Vector3 KeptLinear { get; set; }

    private protected Vector3 KeptAngular { get; set; }

    public Vector3 GetPointVelocity(Vector3 point) =>
        Velocity + Vector3.Cross(AngularVelocity, point - WorldCentreOfMass);

    internal Vector3 VelocityBeforeSolve(Vector3 arm) => _linearBeforeSolve + Vector3.Cross(_angularBeforeSolve, arm);

    internal void BeginSubstep()
    {
        var native = Native!;
        if (IsDynamic)
        {
            var simulation = Simulation;
            var linear =
                native.Linear + (UsesGravity ? simulation.Gravity * simulation.SubstepSeconds * FreeLinear : default);
            native.Linear = Vector3.ClampMagnitude(
                linear * Damping(LinearDrag, simulation),
                MaxVelocity * Units.PerMetre
            );
            native.Angular = Vector3.ClampMagnitude(
                native.Angular * Damping(AngularDrag, simulation),
                MaxAngularVelocity
            );
            FadeRaisedMass(simulation.SubstepSeconds);
            LookAheadIfFast();
        }

        (_linearBeforeSolve, _angularBeforeSolve) = (native.Linear, native.Angular);
        _positionBeforeSolve = native.Centre;
    }

    /// <summary>
    /// A body squeezed between stronger ones may be shot out, through walls, before its speed is next limited.
    /// </summary>
    internal void EndSubstep()
    {
        const float Rounding = 1.01f;
        var hasBegun = LastMovedStep == Simulation.StepNumber;
        // Without a match _positionBeforeSolve may date from an earlier step, and way would then
        // span more than one substep.
        if (!IsDynamic || !hasBegun)
            return;

        var native = Native!;
        var greatestSpeed = MaxVelocity * Units.PerMetre;
        if (native.Linear.Length() > greatestSpeed * Rounding)
            native.Linear = Vector3.ClampMagnitude(native.Linear, greatestSpeed);

        var way = native.Centre - _positionBeforeSolve;
        // At 100 m/s and a substep of 0.005 s this is 0.5 m, so a body thrown 2 m is put back on
        // the same line, 0.5 m from where it began.
        var longest = greatestSpeed * Simulation.SubstepSeconds;
        if (way.Length() > longest * Rounding)
            native.Position = _positionBeforeSolve + Vector3.ClampMagnitude(way, longest);
    }

    internal void EndStep()
    {
        // Stays set only while the solver has the body inactive; Teleport reads it to decide
        // whether a moved body sleeps on.
        _wasPutToSleep &= Native?.IsActive != true;
        (_isStirred, _isWaking, _force) = (false, false, default);
        if (Native is not null)
            WriteBack();
    }

    internal virtual void StopMoving()
    {
        // The kept pair is cleared too, so a body disabled and enabled again starts from rest
        // unless a velocity is set in between.
        KeptLinear = KeptAngular = _linearBeforeSolve = _angularBeforeSolve = Vector3.Zero;
        if (Native is null)
            return;

        Native.Linear = Native.Angular = Vector3.Zero;
        Native.EnableCcd = false;
    }

    /// <summary>
    /// WriteTransform also notes the transform's new version, so FollowTransform does not take the
    /// solver's own move for a teleport.
    /// </summary>
    private protected virtual void WriteBack()
    {
        if (IsDynamic)
            WriteTransform(SolverFrame);
    }

    /// <summary>
    /// Gives the factor for one substep, so that all of them together lose drag times the step
    /// time. With drag 25 and a step of 0.02 s the loss is 0.5, and four substeps each keep
    /// 0.5^(1/4), about 0.841. Below a loss of 0.02 plain division comes close enough: 0.001 over
    /// four gives 0.99975.
    /// </summary>
    private static float Damping(float drag, Simulation simulation)
    {
        const float Slight = 0.02f;
        var loss = Math.Clamp(drag * simulation.StepSeconds, 0f, 1f);
        return loss < Slight ? 1f - loss / simulation.Substeps : MathF.Pow(1f - loss, 1f / simulation.Substeps);
    }

    private void StartMoving()
    {
        if (IsDynamic)
            (Native!.Linear, Native!.Angular) = (KeptLinear, KeptAngular);
        (KeptLinear, KeptAngular, _massFactor, _wasPutToSleep) = (default, default, 1f, false);
    }

    private bool AcceptsVelocity(Vector3 velocity)
    {
        ThrowIfNotFinite(velocity);
        // A pending change of motion type goes first; applied later, ApplyMotion would call
        // StopMoving and wipe the velocity being set.
        if (Native is not null && Native.MotionType != Motion)
            Simulation.Scene.ApplyChanges();
        if (IsDynamic && velocity != Vector3.Zero)
            WakeUp();
        return IsDynamic;
    }

    private void LookAheadIfFast()
    {
        var native = Native!;
        var speed = native.Linear.Length() + native.Angular.Length() * Reach;
        // Once on, it goes off only at 0.9 of the threshold or below, so a body at 0.95 m/s keeps
        // whichever state it has instead of flickering.
        native.EnableCcd = speed > (native.EnableCcd ? LookAheadSpeed * 0.9f : LookAheadSpeed);
    }
}
