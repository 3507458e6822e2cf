using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.WaterGuns;

/// <summary>A nozzle whose jet opens with its rotor or a squeeze. The jet recoils, pushes, wets and cools.</summary>
public sealed class Hydrant : Behaviour, IActivationHandler
{
    private const float LeastFlow = 0.05f;
    private const float LoudestSqueak = 0.5f;

    public SurfaceMarker SurfaceMarker;

    /// <summary>The flow above which <see cref="OnActivate"/> is raised.</summary>
    public float ActivationProgress = 0.5f;

    /// <summary>
    /// The valve is shut while their forward directions are at right angles, and open while they are in line.
    /// </summary>
    public Transform Rotor;
    public Transform Stator;

    internal LayerMask _hitLayer;

    /// <summary>Newtons, at full flow.</summary>
    [SetByContent]
    internal float _maxHitForce = 100f;
    internal WaterFlow _liquidFlow;
    internal WaterHitCenter _waterHitCenter;

    /// <summary>Fire strength taken each second, at full flow.</summary>
    internal float fireplaceInfluence = 1.75f;
    internal float hydrantSoundMul = 25f;

    /// <summary>The recoil, along its right direction.</summary>
    internal float backwardForce = 1f;

    private readonly LoopingSound audioLoop = new();
    private readonly LoopingSound audioLoopHydrant = new();
    private AudioEventSystem _audioEventSystem;
    private ArticulationBody _articulationBody;
    private bool isObjectActive = true;
    private float lastDot;

    /// <summary>In every frame of a strong flow.</summary>
    [Uncalled]
    public event Action? OnActivate;

    /// <summary>In every frame in which the jet hits something.</summary>
    public event Action<Hydrant, RaycastHit>? OnHydrantHit;

    /// <summary>The flow, from 0 to 1.</summary>
    public float Progress { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void OnActivateObject() => isObjectActive = true;

    public void OnDeactivateObject() => isObjectActive = false;

    protected override void OnWake()
    {
        _articulationBody = Require<ArticulationBody>();
        SurfaceMarker.OnSurfaceRelease += (_, _) => _liquidFlow.Shut(immediate: true);
    }

    protected override void OnDisable() => FallSilent();

    protected override void OnFrame()
    {
        var turned = MathF.Pow(Vector3.Dot(Rotor.Forward, Stator.Forward), 2f);
        Progress = MathF.Max(turned, SurfaceMarker.Squeeze);
        if (Progress > LeastFlow)
            _liquidFlow.UpdateValve(Progress, immediate: false);
        else
            _liquidFlow.Shut(immediate: false);
        Sound(MathF.Abs(lastDot - turned));
        lastDot = turned;

        if (Progress > LeastFlow)
            _articulationBody.AddForce(Transform.Right * Progress * backwardForce * Time.DeltaTime);
        if (Progress > ActivationProgress)
            OnActivate?.Invoke();

        // A jet that hits nothing must not go on cooling the place that it hit last.
        var isHit = _liquidFlow.Raycast(out var hit, _hitLayer, out var ray);
        _waterHitCenter.Strength = isHit ? Progress * fireplaceInfluence : 0f;
        if (isHit)
            Soak(hit, ray.Direction);
    }

    private void Sound(float turn)
    {
        if (Progress <= LeastFlow || !isObjectActive)
        {
            FallSilent();
            return;
        }
        if (!audioLoop.IsPlaying)
            _audioEventSystem.PlayOnObject(_audioEventSystem.WaterHoseStart, SceneObject);
        audioLoop.Play(_audioEventSystem.WaterHoseLoop, Transform, Progress);
        audioLoopHydrant.Play(
            _audioEventSystem.MicrowaveRollLoop,
            Rotor,
            MathF.Min(hydrantSoundMul * turn, LoudestSqueak)
        );
    }

    private void FallSilent()
    {
        audioLoop.FadeOut();
        audioLoopHydrant.FadeOut();
    }

    private void Soak(in RaycastHit hit, Vector3 direction)
    {
        _waterHitCenter.Transform.Position = hit.Point;
        _liquidFlow.Push(hit, direction, _maxHitForce * Scalar.Clamp01(Progress));
        OnHydrantHit?.Invoke(this, hit);
    }
}
