using Housecat.Engine.Physics.Contacts;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Queries;
using Housecat.Engine.Physics.Stepping;
using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Physics;

/// <summary>Steps the bodies, says which colliders meet, and answers queries. Main thread only.</summary>
public sealed partial class PhysicsWorld : IDisposable
{
    /// <summary>Metres: a margin for probes, wide enough to reach whatever a collider rests on.</summary>
    public const float ContactOffset = 0.01f;

    private readonly Clock _time;
    private readonly QueryRunner _queries;
    private bool _hasSimulated;

    internal PhysicsWorld(Runtime runtime)
    {
        _time = runtime.Time;
        Events = new(runtime.Log);
        Simulation = new(Events);
        _queries = new(Simulation);
        runtime.Loop.On(FramePhase.PhysicsEvents, FinishStep);
        runtime.Loop.On(FramePhase.Finish, FinishFrame);
    }

    /// <summary>
    /// All of a step's collisions in one batch, after their hooks. Those without a contact have just ended.
    /// </summary>
    public event Action<ReadOnlySpan<Collision>>? OnContactReport
    {
        add => Events.Report += value;
        remove => Events.Report -= value;
    }

    public Vector3 Gravity
    {
        get => Simulation.Gravity / Units.PerMetre;
        set => Simulation.Gravity = value * Units.PerMetre;
    }

    /// <summary>
    /// Whether each physics step simulates by itself, after its hooks. Clear it to call <see cref="Simulate"/>.
    /// </summary>
    public bool SimulatesAutomatically { get; set; } = true;

    internal Simulation Simulation { get; }

    internal EventQueue Events { get; }

    /// <summary>Advances the bodies. The events follow when the step hooks have all run.</summary>
    public void Simulate(float seconds)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(seconds);
        if (Events.IsDispatching)
            throw new InvalidOperationException("Physics cannot be simulated from one of its own events.");

        Events.Dispatch();
        _hasSimulated = true;
        Simulation.Step(seconds);
    }

    /// <summary>Shows queries what has been written to transforms since the last step.</summary>
    public void SyncTransforms() => Simulation.Scene.FollowTransforms(forStep: false);

    /// <summary>The layers that a collider on <paramref name="layer"/> meets.</summary>
    public LayerMask LayersCollidingWith(int layer) => Simulation.Filter.LayersMeeting(layer);

    public void IgnoreLayerCollision(int first, int second, bool ignore = true)
    {
        if (LayersCollidingWith(first).Contains(second) != ignore)
            return;

        Simulation.Filter.SetLayersMeet(first, second, !ignore);
        foreach (var collider in Simulation.Scene.Colliders)
            if (collider.Owner is not null && (collider.Layer == first || collider.Layer == second))
                collider.ReviewContacts();
    }

    /// <summary>Holds until it is undone, also while either is disabled.</summary>
    public void IgnoreCollision(Collider first, Collider second, bool ignore = true) => first.Ignore(second, ignore);

    /// <summary>Every pair of one collider from each list. Destroyed ones are passed over.</summary>
    public void IgnoreCollisions(IReadOnlyList<Collider> firsts, IReadOnlyList<Collider> seconds, bool ignore = true)
    {
        foreach (var first in firsts)
        foreach (var second in seconds)
            if (first != second && !first.IsDestroyed && !second.IsDestroyed)
                first.Ignore(second, ignore);
    }

    public bool IsCollisionIgnored(Collider first, Collider second) => first.Ignores(second);

    void IDisposable.Dispose() => Simulation.Dispose();

    private void FinishStep()
    {
        if (SimulatesAutomatically && !_hasSimulated)
            Simulate(_time.FixedDeltaTime);

        if (!_hasSimulated)
            DropForces();

        _hasSimulated = false;
        Events.Dispatch();
    }

    private void FinishFrame()
    {
        if (_time.TimeScale == 0f)
            DropForces();
    }

    /// <summary>
    /// A force lasts one step. Left to add up while physics is frozen or paused, it would come out as one great kick.
    /// </summary>
    private void DropForces()
    {
        foreach (var body in Simulation.Stirred)
            body.DropForces();
    }
}
