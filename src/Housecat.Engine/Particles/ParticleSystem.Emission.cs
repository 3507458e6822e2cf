using Housecat.Engine.Maths;

namespace Housecat.Engine.Particles;

public sealed partial class ParticleSystem
{
    private const int FirstCapacity = 16;

    private MeshSampler? _meshSampler;
    private bool _hasStarted;
    private float _cycleTime;
    private float _owedToTime;
    private float _owedToDistance;
    private Vector3? _lastPosition;

    /// <summary>Off, the cycle runs on but rates and bursts emit nothing.</summary>
    public bool EmissionEnabled { get; set; } = true;

    /// <summary>Particles a second.</summary>
    public float RateOverTime { get; set; }

    /// <summary>Particles for each metre that the system moves.</summary>
    public float RateOverDistance { get; set; }

    public Burst[] Bursts { get; set; } = [];

    /// <summary>No more are born while this many live.</summary>
    public int MaxParticles { get; set; } = 1000;

    public EmitterShape Shape { get; set; }

    /// <summary>Seconds.</summary>
    public FloatRange StartLifetime { get; set; } = 1f;

    /// <summary>Metres a second.</summary>
    public FloatRange StartSpeed { get; set; } = 1f;

    /// <summary>Metres across.</summary>
    public FloatRange StartSize { get; set; } = 0.05f;

    /// <summary>Degrees.</summary>
    public FloatRange StartRotation { get; set; }

    /// <summary>Degrees a second.</summary>
    public FloatRange StartSpin { get; set; }

    public ParticleColour StartColour { get; set; } = Colour.White;

    /// <summary>
    /// Emits at once, playing or not; optionally with the shape moved to a world position, or in another colour.
    /// </summary>
    public void Emit(int count, Vector3? position = null, Colour? colour = null)
    {
        _hasStarted = true;
        var offset = position - Transform.Position ?? Vector3.Zero;
        for (var i = 0; i < count && Count < MaxParticles; i++)
            Spawn(offset, 0f, colour);
    }

    private void RestartCycle()
    {
        _hasStarted = true;
        _cycleTime = _owedToTime = _owedToDistance = 0f;

        // Pooled effects are placed after they are started, and that jump is no distance travelled.
        _lastPosition = null;
    }

    private void EmitDue(float step)
    {
        var position = Transform.Position;
        var back = (_lastPosition ?? position) - position;
        _lastPosition = position;
        if (EmissionEnabled)
        {
            var emittingTime = IsLooping ? step : MathF.Min(step, Duration - _cycleTime);
            EmitSpread(ref _owedToTime, RateOverTime * emittingTime, back, step);
            EmitSpread(ref _owedToDistance, RateOverDistance * back.Length(), back, step);
            EmitBursts(_cycleTime, _cycleTime + step);
        }

        _cycleTime += step;
        if (_cycleTime < Duration)
            return;

        _isCycling = IsLooping;
        _cycleTime = Duration > 0f ? _cycleTime % Duration : 0f;
        if (IsLooping && EmissionEnabled)
            EmitBursts(0f, _cycleTime);
    }

    // Births are spread over the step and the way travelled in it, or a fast stream would come in clumps.
    private void EmitSpread(ref float owed, float amount, Vector3 back, float step)
    {
        if (amount <= 0f)
            return;

        for (owed += amount; owed >= 1f && Count < MaxParticles; owed--)
        {
            var earliness = (owed - 1f) / amount;
            Spawn(Space == ParticleSpace.World ? back * earliness : Vector3.Zero, step * earliness, null);
        }
        owed %= 1f;
    }

    private void EmitBursts(float from, float to)
    {
        foreach (var burst in Bursts)
            if (burst.Time >= from && burst.Time < to)
                Emit(burst.Count);
    }

    private void Spawn(Vector3 worldOffset, float age, Colour? colour)
    {
        var particle = Draw(worldOffset, colour);
        if (!Move(ref particle, age))
            return;

        if (Count == _particles.Length)
            Array.Resize(ref _particles, Math.Max(FirstCapacity, Count * 2));
        _particles[Count++] = particle;
    }

    private Particle Draw(Vector3 worldOffset, Colour? colour)
    {
        var (position, direction) = Shape.Surface is { IsDestroyed: false } surface
            ? (_meshSampler ??= new MeshSampler()).Draw(surface, Transform, Random)
            : Shape.Draw(Random);
        var lifetime = StartLifetime.Draw(Random);
        var particle = new Particle
        {
            Position = position,
            Velocity = direction * StartSpeed.Draw(Random),
            Colour = colour ?? StartColour.Draw(Random),
            Size = StartSize.Draw(Random),
            Rotation = StartRotation.Draw(Random),
            Spin = StartSpin.Draw(Random),
            Lifetime = lifetime,
            RemainingLifetime = lifetime,
        };

        if (Space == ParticleSpace.World)
            Convert(ref particle, Transform.LocalToWorld);
        particle.Position += FromWorld(worldOffset);
        return particle;
    }
}
