using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Cars.Tyres;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Cars;

/// <summary>
/// The mechanic's car: counts its repairs, comes off its jack, and takes its key once enough is mended.
/// </summary>
public sealed partial class CarLogic : Behaviour
{
    /// <summary>Real seconds after the start.</summary>
    private const float LockDelay = 0.1f;

    /// <summary>Metres, or degrees, that can't be seen.</summary>
    private const float Offset = 0.0005f;

    /// <summary>Metres along the key's Z axis.</summary>
    private const float KeyDepth = 0.025f;
    private const float KeyStepSeconds = 0.5f;

    /// <summary>The ignition.</summary>
    internal ArticulationAttacher _attacher;
    internal Transform _keyVisual;

    /// <summary>The root of its locks and controls.</summary>
    internal ArticulationBody _carAB;

    /// <summary>Its kinematic shell, which goes wherever the root does.</summary>
    internal Rigidbody _carRB;
    internal SceneObject _jack;
    internal AttacherHologram _keyHologram;
    internal ArticulationAttacher _keyAttacher;

    /// <summary>They stay on the ground while the car is tilted, and join it once it is level.</summary>
    internal Transform[] _leftSideWheels = [];

    /// <summary>Repairs after which the key can be used.</summary>
    internal int _allowStartProgressThreshold;

    /// <summary>Seconds of the levelling, and of the drive.</summary>
    internal float _duration = 1f;

    private AudioEventSystem _audioEventSystem;
    private bool _isKeyTurned;

    /// <summary>Repairs done.</summary>
    public int CarProgress { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void IncreaseCarProgress()
    {
        if (++CarProgress == _allowStartProgressThreshold && !_keyHologram.CanBeActivated)
            _keyHologram.CanBeActivated = _keyAttacher.IsKeyCanBeActioned = true;
    }

    /// <summary>Pushes a key home and gives it a quarter turn.</summary>
    internal static Sequence TurnHome(Component owner, Transform key) =>
        owner
            .SceneObject.Runtime.Tweens.Sequence()
            .Append(key.TweenLocalZ(KeyDepth, KeyStepSeconds))
            .Append(key.TweenLocalRotation(Quaternion.Euler(0f, 0f, -90f), KeyStepSeconds).Eased(Ease.OutBack))
            .For(owner);

    protected override void OnEnable() => _attacher.OnChildAttached += TurnKey;

    protected override void OnDisable() => _attacher.OnChildAttached -= TurnKey;

    protected override void OnStart()
    {
        _actorRagdoll = Scene.Find<ActorRagdoll>();
        Scene.Find<WheelAxleLogic>()?.OnWheelBoltsScrewedIn += ComeOffJack;
        After(Wait.RealSeconds(LockDelay), () => _keyAttacher.IsKeyCanBeActioned = false);
        _riggedCar.SetActive(false);
        _crashedCar.SetActive(false);
        _bumperCollider.Enabled = false;
        UpdateGraph(_boundStart.Bounds, isWalkable: false);
    }

    private void UpdateGraph(Bounds bounds, bool isWalkable) => Navigation.SetWalkable(bounds, isWalkable);

    private void ComeOffJack()
    {
        _jack.SetActive(false);
        Tweens
            .To(() => _carRB.Transform.Rotation, _carRB.MoveRotation, Quaternion.Identity, _duration)
            .Eased(Ease.Linear)
            .During(TweenPhase.PhysicsStep)
            .OnComplete(() => Array.ForEach(_leftSideWheels, wheel => wheel.SetParent(_carRB.Transform)))
            .For(this);
    }

    // The shell arrives a step after it is sent, and the dashboard would sink into it if it went ahead.
    protected override void OnLateFrame()
    {
        var (shell, root) = (_carRB.Transform, _carAB.Transform);
        if (
            Vector3.Distance(shell.Position, root.Position) > Offset
            || Quaternion.Angle(shell.Rotation, root.Rotation) > Offset
        )
            _carAB.TeleportRoot(shell.Position, shell.Rotation);
    }

    private void TurnKey(ArticulationAttacher key)
    {
        if (_isKeyTurned)
            return;
        _isKeyTurned = true;
        Log.Info("Key Attached");
        TurnHome(this, _keyVisual).OnComplete(StartCar);
    }
}
