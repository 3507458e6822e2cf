/*
 * Owns the particles and takes them through each simulated frame. Initialize lays them out once;
 * after that UpdateRope runs the pre-processors, passes the last job's feedback to the bodies,
 * gathers new contacts and ties, and schedules the simulation with the added jobs behind it.
 * OnLateFrame waits for those jobs, interpolates, and calls the post-processors and the renderer.
 * While computingSimulationFrame is set the arrays belong to the jobs, so code that touches
 * particles has to run before the scheduling or after CompleteSimulation.
 */
using Housecat.Engine.Jobs;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Ropes.Renderers;

namespace Housecat.Toolkit.Ropes;

/// <summary>
/// A chain of particles that hangs and swings. It keeps its object on its first particle, so give it one of its own.
/// </summary>
public sealed partial class Rope : Behaviour
{
    public BaseRopeRenderer? ropeRenderer;

    /// <summary>Metres.</summary>
    public float radius = 0.05f;
    public bool isLoop;

    /// <summary>Where it lies at first, in its own space; two points at least.</summary>
    public List<Vector3> spawnPoints = [];
    public RopeInterpolation interpolation;
    public List<Component> ropePreProcessors = [];
    public List<Component> ropePostProcessors = [];
    public SimulationSettings simulation = new();
    public CollisionSettings collisions = new();

    private readonly List<IRopeJobAssigner> _jobAssigners = [];
    private readonly List<IRopeUpdatePreProcessor> _preProcessors = [];
    private readonly List<IRopeUpdatePostProcessor> _postProcessors = [];
    private readonly List<NativeRope> _otherRopes = [];
    /// <summary>
    /// An array of one, so that the job and the rope share the same flag.
    /// </summary>
    private readonly bool[] _isChanged = [false];
    private Measurements _measurements;
    private NativeRope _particles = new([], [], []);
    private Vector3[] interpolatedPositions = [];
    private RopeContacts _contacts = new(0);
    private readonly RopeAnchors _anchors = new();
    private LanyraManager? _manager;
    private JobHandle _job;
    private bool _initialized;
    private bool computingSimulationFrame;
    private bool simulationDisabledPrevFrame;

    /// <summary>
    /// Lays the rope out on demand, and gives zeros while that is not yet possible.
    /// </summary>
    public Measurements measurements => Initialize() ? _measurements : default;

    public Vector3[] Points => _particles.positions;

    /// <summary>Whether it moved in the last simulated frame.</summary>
    public bool IsChanged => _isChanged[0];

    internal float CollisionRadius => radius + collisions.collisionMargin;

    /// <summary>Lays the particles out, if it is in a scene and has a curve. Returns whether it has any.</summary>
    public bool Initialize()
    {
        if (_initialized || !SceneObject.IsLive || spawnPoints.Count < 2)
            return _initialized;

        var length = Utilities.GetLengthOfCurve([.. spawnPoints], Transform.LocalToWorld);
        // Rounds down, then spreads the points evenly over the whole length: 1.27 m at 10 segments
        // a metre makes 12 segments and 13 particles, about 0.106 m apart. However short the
        // curve, one segment remains.
        var segments = Math.Max((int)(length * simulation.resolution), 1);
        var positions = new Vector3[segments + 1];
        Utilities.GetPointsAlongCurve([.. spawnPoints], Transform.LocalToWorld, length / segments, positions);
        _measurements = new(
            length,
            Utilities.GetLengthOfCurve(positions),
            segments,
            positions.Length,
            length / segments
        );
        // The previous positions are a separate copy that starts out equal, so the rope begins
        // without speed.
        _particles = new(positions, [.. positions], new ParticleSettings[positions.Length]);
        Array.Fill(_particles.particleSettings, new ParticleSettings(1, simulation.stiffness, true, true));
        interpolatedPositions = [.. positions];
        _contacts = new RopeContacts(positions.Length);
        // Listed processors go ahead of those that code inserted before the layout.
        _preProcessors.InsertRange(0, ropePreProcessors.OfType<IRopeUpdatePreProcessor>());
        _postProcessors.InsertRange(0, ropePostProcessors.OfType<IRopeUpdatePostProcessor>());

        // Set before the calls below, because renderers and processors read measurements and
        // particles, which call Initialize again and would otherwise recurse without end.
        _initialized = true;
        ropeRenderer?.Initialize(this);
        // Goes through a copy, so that a processor may insert another while it is initialised. One
        // inserted from here on does not get its Initialize called by the rope.
        Array.ForEach([.. _preProcessors], processor => processor.Initialize(this));
        Array.ForEach([.. _postProcessors], processor => processor.Initialize(this));
        return true;
    }

    public void SetActive(bool isActive) => simulation.enabled = isActive;

    public void AddRopeJob(IRopeJobAssigner assigner) => _jobAssigners.Add(assigner);

    /// <summary>
    /// As an unsigned number -1 is larger than any count, so it is cut down to the count and the
    /// processor goes last. An index past the end does the same.
    /// </summary>
    public void InsertRopePreProcessor(IRopeUpdatePreProcessor processor, int index = -1) =>
        _preProcessors.Insert((int)Math.Min((uint)index, _preProcessors.Count), processor);

    public void InsertRopePostProcessor(IRopeUpdatePostProcessor processor, int index = -1) =>
        _postProcessors.Insert((int)Math.Min((uint)index, _postProcessors.Count), processor);

    /// <summary>Ties a particle to a point of a body, both ways, for the next simulated frame.</summary>
    public void RegisterRigidbodyConnection(
        int particleIndex,
        Rigidbody? rigidbody,
        float rigidbodyDamping,
        Vector3 point,
        float stiffness
    )
    {
        // A rope that is not simulating takes no ties, so they do not pile up while it is paused.
        // A tie lasts one frame and has to be registered again for the next.
        if (Has(particleIndex) && Enabled && simulation.enabled)
            _anchors.Queue(new(rigidbody, rigidbodyDamping, new(particleIndex, point, stiffness)));
    }

    /// <summary>
    /// Starts this frame's jobs. A rope at rest hands the previous job on, so that the rest stay in order.
    /// </summary>
    public JobHandle UpdateRope(JobHandle previous)
    {
        if (!_initialized || !simulation.enabled)
        {
            simulationDisabledPrevFrame = true;
            return previous;
        }

        // Goes by index, so that a processor may insert others while the loop runs.
        for (var i = 0; i < _preProcessors.Count; i++)
        {
            // A processor can be destroyed and still be listed, as a connection can after a split.
            if (_preProcessors[i] is not IDestroyable { IsDestroyed: true })
                _preProcessors[i].PreProcessRope(this);
        }
        // After a pause the live ties and their feedback are out of date, so they must not pull on
        // the bodies.
        if (simulationDisabledPrevFrame)
            _anchors.Drop(_particles);
        simulationDisabledPrevFrame = false;
        // Comes after the pre-processors, so that the object follows a first particle which they
        // have just pinned or moved.
        Transform.Position = Points[0];

        // Has to come before Find and Prepare, which replace the contacts and ties that the last
        // job's feedback belongs to.
        ApplyRigidbodyFeedback();
        if (collisions.enabled)
            _contacts.Find(this, _particles);
        _anchors.Prepare(_particles, Log);
        return _job = Schedule(previous);
    }

    protected override void OnEnable()
    {
        if (Initialize())
            (_manager = LanyraManager.Instance).RegisterRope(this);
    }

    protected override void OnDisable()
    {
        // The job must be finished before others may use the arrays, and a disabled rope gets no
        // late frame in which to wait for it.
        CompleteSimulation();
        simulationDisabledPrevFrame = true;
        _manager?.RemoveRope(this);
    }

    protected override void OnLateFrame()
    {
        if (!computingSimulationFrame)
            return;

        // Also clears the flag, without which the post-processors below could not read particles.
        CompleteSimulation();
        if (interpolation == RopeInterpolation.Interpolate)
            new InterpolatePositionsJob(
                _particles,
                interpolatedPositions,
                Time.DeltaTime,
                1 / Time.FixedDeltaTime
            ).Execute();
        else if (interpolation == RopeInterpolation.Extrapolate)
            new ExtrapolatePositionsJob(
                _particles,
                interpolatedPositions,
                Time.DeltaTime,
                1 / Time.FixedDeltaTime
            ).Execute();
        // These run after the interpolation and before the renderer, so they see this frame's
        // positions and what they change is still shown.
        foreach (var processor in _postProcessors)
            processor.PostProcessRope(this);
        ropeRenderer?.UpdateRender(this);
    }

    protected override void OnDestroy() => ropeRenderer?.Dispose();

    private void CompleteSimulation()
    {
        _job.Complete();
        _manager?.CompleteJobs();
        computingSimulationFrame = false;
    }

    private void ApplyRigidbodyFeedback()
    {
        // Feedback becomes an impulse through the mass of one particle, the time step and the
        // number of solver passes. With 0.2 kg a metre, 2 m and 21 particles, one weighs about
        // 0.019 kg; 4 substeps of 2 iterations at 0.02 s then give 0.019 / (0.02 * 8), about 0.12.
        // The lower limit of 1 avoids dividing by zero.
        var particleMass = simulation.massPerMeter * _measurements.realCurveLength / _measurements.particleCount;
        var toImpulse =
            particleMass / (Time.FixedDeltaTime * Math.Max(simulation.substeps * simulation.solverIterations, 1));
        if (collisions is { enabled: true, influenceRigidbodies: true })
            _contacts.PushBodies(toImpulse);
        _anchors.PullBodies(_particles, toImpulse);
    }

    private JobHandle Schedule(JobHandle previous)
    {
        _otherRopes.Clear();
        // The job gets the other ropes' own particle arrays, so it relies on the chain of handles
        // to keep it apart from their jobs. The rope itself is left out, as selfCollision covers
        // that.
        foreach (var other in collisions.ropesToCollide)
        {
            if (other.IsAlive() && other != this)
                _otherRopes.Add(other._particles);
        }

        computingSimulationFrame = true;
        var job = Jobs.Schedule(
            new SimulateRopeJob
            {
                Particles = _particles,
                OtherRopes = _otherRopes,
                Contacts = _contacts,
                Anchors = _anchors,
                Simulation = simulation,
                Collisions = collisions,
                IsLoop = isLoop,
                DeltaTime = Time.FixedDeltaTime,
                Acceleration = (simulation.gravity ?? Physics.Gravity) * simulation.gravityMultiplier,
                Spacing = _measurements.particleSpacing * simulation.lengthMultiplier,
                Radius = CollisionRadius,
                IsChanged = _isChanged,
            },
            previous
        );
        // Each job waits for the one before it, so that the first sees the solved positions and
        // later ones see what it made of them.
        foreach (var assigner in _jobAssigners)
            job = assigner.ScheduleRopeJob(this, job);
        return job;
    }
}
