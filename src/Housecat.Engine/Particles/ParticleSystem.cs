using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Particles;

/// <summary>
/// Emits and moves particles. Every setting may change while it plays; a <see cref="ParticleRenderer"/> shows them.
/// </summary>
[ExecutionOrder(AfterEverythingHasMoved)]
public sealed partial class ParticleSystem : Behaviour
{
    private const int AfterEverythingHasMoved = 10_000;
    private const float LongestStep = 1f / 30f;

    private ParticleSpace _space;
    private Particle[] _particles = [];
    private bool _isPaused;
    private bool _isCycling;

    /// <summary>Seconds in a cycle of emission.</summary>
    public float Duration { get; set; } = 1f;

    public bool IsLooping { get; set; } = true;

    public bool PlaysOnEnable { get; set; } = true;

    /// <summary>Destroys the object once its particles, and those of the systems below it, have played out.</summary>
    public bool DestroysObjectWhenDone { get; set; }

    public float SimulationSpeed { get; set; } = 1f;

    public ParticleSpace Space
    {
        get => _space;
        set
        {
            if (value != _space && Count > 0)
                Convert(value == ParticleSpace.World ? Transform.LocalToWorld : Transform.WorldToLocal);
            _space = value;
        }
    }

    /// <summary>The size over a particle's age, as a factor.</summary>
    public Curve? SizeOverLife { get; set; }

    /// <summary>The colour over a particle's age, as a tint.</summary>
    public Gradient? ColourOverLife { get; set; }

    public int Count { get; private set; }

    /// <summary>The live particles, to read or change in place. Their order changes as they die.</summary>
    public Span<Particle> Particles => _particles.AsSpan(0, Count);

    public bool IsEmitting => _isCycling && !_isPaused;

    /// <summary>Emitting or with particles still out, even if paused.</summary>
    public bool IsAlive => _isCycling || Count > 0;

    public bool IsPlaying => IsAlive && !_isPaused;

    internal Matrix4x4 ParticlesToWorld => Space == ParticleSpace.Local ? Transform.LocalToWorld : Matrix4x4.Identity;

    /// <summary>Starts emitting, or carries on after a pause. It does nothing to a system that is emitting.</summary>
    public void Play(bool withChildren = true) => ForFamily(withChildren, static system => system.PlayAlone());

    public void Pause(bool withChildren = true) => ForFamily(withChildren, static system => system._isPaused = true);

    /// <summary>Stops emitting. Particles already out live on.</summary>
    public void Stop(bool withChildren = true) =>
        ForFamily(withChildren, static system => system._isCycling = system._isPaused = false);

    /// <summary>Plays it, or else stops it. Like both, it can be called again in every frame.</summary>
    public void Switch(bool isOn)
    {
        if (isOn)
            Play();
        else
            Stop();
    }

    public void Clear(bool withChildren = true) => ForFamily(withChildren, static system => system.Count = 0);

    public void StopAndClear(bool withChildren = true)
    {
        Stop(withChildren);
        Clear(withChildren);
    }

    /// <summary>Advances by hand and leaves the system paused, so that the frames don't advance it too.</summary>
    public void Simulate(float seconds)
    {
        ForFamily(withChildren: true, seconds, static (system, time) => system.Advance(time));
        Pause();
    }

    internal float SizeOf(in Particle particle) => particle.Size * (SizeOverLife?.Evaluate(particle.Age) ?? 1f);

    internal Colour ColourOf(in Particle particle) =>
        particle.Colour * (ColourOverLife?.Evaluate(particle.Age) ?? Colour.White);

    protected override void OnEnable()
    {
        if (PlaysOnEnable)
            PlayAlone();
    }

    protected override void OnDisable() => StopAndClear(withChildren: false);

    protected override void OnLateFrame()
    {
        if (IsPlaying)
            Advance(Time.DeltaTime);
        else
            DestroyIfDone();
    }

    private void PlayAlone()
    {
        _isPaused = false;
        if (_isCycling)
            return;

        _isCycling = true;
        RestartCycle();
    }

    private void Advance(float seconds)
    {
        seconds *= SimulationSpeed;
        var steps = (int)MathF.Ceiling(seconds / LongestStep);
        for (var i = 0; i < steps; i++)
        {
            Move(seconds / steps);
            if (_isCycling)
                EmitDue(seconds / steps);
        }
        ReportHits();
    }

    private void DestroyIfDone()
    {
        if (DestroysObjectWhenDone && _hasStarted && !IsAnyAlive(Transform))
            SceneObject.Destroy();
    }

    private void Convert(in Matrix4x4 matrix)
    {
        foreach (ref var particle in Particles)
            Convert(ref particle, matrix);
    }

    private static void Convert(ref Particle particle, in Matrix4x4 matrix)
    {
        particle.Position = matrix.MultiplyPoint(particle.Position);
        particle.Velocity = matrix.MultiplyVector(particle.Velocity);
        particle.Size *= ScaleOf(matrix);
    }

    internal static float ScaleOf(in Matrix4x4 matrix) => Vector3.Abs(matrix.LossyScale).MaxComponent;

    private void ForFamily(bool withChildren, Action<ParticleSystem> action) =>
        ForFamily(withChildren, action, static (system, act) => act(system));

    private void ForFamily<T>(bool withChildren, T argument, Action<ParticleSystem, T> action)
    {
        action(this, argument);
        if (withChildren)
            ForDescendants(Transform, argument, action);
    }

    private static void ForDescendants<T>(Transform parent, T argument, Action<ParticleSystem, T> action)
    {
        for (var i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.Children[i];
            if (!child.SceneObject.IsActiveSelf)
                continue;
            if (child.SceneObject.Get<ParticleSystem>() is { } system)
                action(system, argument);
            ForDescendants(child, argument, action);
        }
    }

    private static bool IsAnyAlive(Transform root)
    {
        for (var i = 0; i < root.ChildCount; i++)
            if (IsAnyAlive(root.Children[i]))
                return true;
        return root.SceneObject.Get<ParticleSystem>() is { IsAlive: true };
    }
}
