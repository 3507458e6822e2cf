using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;
using Housecat.Game.World.Activity;
using Housecat.Toolkit.Motion;

namespace Housecat.Game.Props.Insects;

/// <summary>Pushes a body towards a point that wanders round its target, and turns it to face the target.</summary>
public sealed class InsectFly : Behaviour, IActivationHandler
{
    /// <summary>Keeps the insects of a swarm out of step.</summary>
    private const float FrequencySpread = 0.25f;
    private const float SpinKeptInAStep = 0.7f;

    /// <summary>Radians a second, for each axis.</summary>
    public Vector3 MovementFrequency;

    /// <summary>Metres.</summary>
    public Vector3 MovementAmplitude;
    public Rigidbody Rigidbody;

    /// <summary>The force is also multiplied by the length of the step, so it takes large gains.</summary>
    public float LinearForcePower = 1f;

    [SetByContent]
    public float AngularForcePower = 1f;

    /// <summary>Its scale's X multiplies the amplitude, and its Y the frequency.</summary>
    public Transform Target;
    public Collider Collider;
    public Animator? Animator;
    public float P;
    public float I;
    public float D;
    public float MaxError = 1f;
    public float MaxOutput = 5000f;

    private readonly PID _pidController = new();
    private Transform? _lookTarget;
    private UpdateHandle _handle;

    public void Construct(PersistentUpdateService persistentUpdateService) =>
        _handle = persistentUpdateService.CreateUpdateHandle(this);

    public void SetLookTarget(Transform target) => _lookTarget = target;

    public void ResetLookTarget() => _lookTarget = null;

    public void ToggleCollider(bool enable) => Collider.Enabled = enable;

    public void OnActivateObject()
    {
        Animator?.Enabled = true;
        OnEnable();
    }

    public void OnDeactivateObject()
    {
        Animator?.Enabled = false;
        OnDisable();
    }

    protected override void OnEnable() => _handle.Start(PersistentUpdateType.Fixed, Fly);

    protected override void OnDisable() => _handle.Stop(PersistentUpdateType.Fixed);

    protected override void OnStart() =>
        MovementFrequency +=
            new Vector3(Random.Range(-1f, 1f), Random.Range(-1f, 1f), Random.Range(-1f, 1f)) * FrequencySpread;

    private void Fly()
    {
        (_pidController.Kp, _pidController.Ki, _pidController.Kd) = (P, I, D);
        (_pidController.MaxOutput, _pidController.MaxIntegratorError) = (MaxOutput, MaxError);
        if (Rigidbody.IsKinematic)
            return;

        var (step, scale) = (Time.FixedDeltaTime, Target.LocalScale);
        var wander = MovementAmplitude * Vector3.Sin(MovementFrequency * Time.Now * scale.Y) * scale.X;
        Rigidbody.AddForce(
            _pidController.Control(Target.Position + wander, Transform.Position, step) * LinearForcePower * step
        );

        var look = Quaternion.LookRotation(((_lookTarget ?? Target).Position - Transform.Position).Normalized);
        Transform.Rotation = Quaternion.SlerpClamped(Rigidbody.Rotation, look, step * AngularForcePower);
        Rigidbody.AngularVelocity *= SpinKeptInAStep;
    }
}
