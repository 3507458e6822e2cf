using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.WaterGuns;

/// <summary>
/// A jet along its forward axis: a short chain of falling particles. Its owner sets the valve every frame.
/// </summary>
public sealed partial class WaterFlow : Behaviour, IActivationHandler
{
    /// <summary>Below this valve the jet hits nothing.</summary>
    public const float LeastValve = 0.01f;

    /// <summary>An easing valve never quite gets to 0, and the jet would be rebuilt long after it has gone.</summary>
    private const float ClosedValve = 0.001f;
    private const float ValveRate = 17f;
    private const float SleepFadeRate = 5f;

    /// <summary>Metres that a particle must be from the nozzle before the next one leaves.</summary>
    private const float Spacing = 0.005f;

    public static readonly ShaderProperty ShaderHitDistanceProperty = "_HitDistance";
    public static readonly ShaderProperty ShaderAmountProperty = "_Amount";

    /// <summary>From 0 to 1.</summary>
    public float valve;

    [SetByContent]
    internal int maxParticles = 10;

    /// <summary>Metres a second at full valve.</summary>
    [SetByContent]
    internal float flowForce = 0.5f;

    /// <summary>"_Amount" at full valve.</summary>
    [SetByContent]
    internal float targetAmount = 0.09f;

    /// <summary>Degrees and radians a second of the nozzle's wobble.</summary>
    internal float shakingWave;
    internal float shakingWaveLenght;

    /// <summary>The jet fades out while its prop sleeps.</summary>
    internal bool useActivityController;

    private readonly List<Particle> particles = [];
    private float _forceOffValveValue = 1f;
    private bool _forceOffValve;
    private float _lastValve;
    private bool _isStale;

    public void UpdateValve(float targetValve, bool immediate)
    {
        valve = Scalar.Lerp(valve, targetValve, immediate ? 1f : ValveRate * Time.DeltaTime) * _forceOffValveValue;
        if (valve < ClosedValve && targetValve == 0f)
            valve = 0f;
        SetOnMaterials(ShaderAmountProperty, targetAmount * Scalar.Clamp01(valve));
        ForceUpdate();
    }

    [Uncalled]
    public Tween DoValve(float target, float duration) =>
        Tweens.Value(valve, target, duration, value => valve = value).For(this);

    public void ForceUpdate()
    {
        Setup();
        if (valve == 0f && _lastValve == 0f)
            return;

        // A chain left from the last squirt would hang in the air, and hit things, where that was.
        if (_lastValve == 0f)
        {
            particles.Clear();
            _course.Clear();
        }
        PopulateParticles();
        _isStale = true;
        _lastValve = valve;
    }

    public void OnActivateObject() => _forceOffValve = false;

    public void OnDeactivateObject() => _forceOffValve = useActivityController;

    protected override void OnWake()
    {
        SetOnMaterials(ShaderHitDistanceProperty, 1f);
        Setup();
        _forceOffValve = useActivityController;
    }

    // Nobody wakes a prop that the cat is beside from the start.
    protected override void OnStart() =>
        _forceOffValve &= GetInParent<ObjectActivityController>() is not { IsActive: true };

    protected override void OnFrame() =>
        _forceOffValveValue = Scalar.MoveTowards(
            _forceOffValveValue,
            _forceOffValve ? 0f : 1f,
            SleepFadeRate * Time.DeltaTime
        );

    /// <summary>Only now is the nozzle where it is seen: the paw that holds it has followed the head.</summary>
    protected override void OnLateFrame()
    {
        if (!_isStale)
            return;
        _isStale = false;
        TraceCourse();
        PopulateMesh();
    }

    private void PopulateParticles()
    {
        var wobble = Quaternion.Euler(
            MathF.Sin(Time.Now * shakingWaveLenght) * shakingWave,
            MathF.Sin(Time.Now * (shakingWaveLenght + 1f)) * shakingWave,
            0f
        );
        var launch = Transform.Rotation * wobble * Vector3.Forward * flowForce;
        var nozzle = new Particle(Vector3.Zero, Transform.Position);
        if (particles.Count == 0)
            particles.AddRange(
                nozzle,
                nozzle with
                {
                    Velocity = Vector3.LerpClamped(Physics.Gravity.Normalized, launch, valve),
                }
            );
        else if (Vector3.Distance(particles[1].Position, nozzle.Position) > Spacing)
            particles.Insert(1, nozzle with { Velocity = launch * valve });
        if (particles.Count > maxParticles)
            particles.RemoveAt(particles.Count - 1);
        particles[0] = nozzle;

        for (var i = 0; i < particles.Count; i++)
        {
            var velocity = Vector3.Lerp(particles[i].Velocity, Physics.Gravity, Time.DeltaTime);
            particles[i] = new(velocity, particles[i].Position + velocity * Time.DeltaTime);
        }
    }

    private readonly record struct Particle(Vector3 Velocity, Vector3 Position);
}
