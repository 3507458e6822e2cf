/*
 * Turns the whole car into a wreck once, either played out by StartCar or put in place by
 * LoadCrashed; both check and set _hasStarted, so whichever comes first shuts out the other.
 * StartCar hangs Drive, HitGate and EndAsWreck on the dashboard's sequence at set times. Drive
 * moves only the shell, _carRB, and OnLateFrame brings the articulation root after it. Both ways
 * end in MoveOnGraphs.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Props.Cars;

// The car's one journey: forwards, through the gate.
public sealed partial class CarLogic
{
    /// <summary>Metres along the world's X axis.</summary>
    public const float DriveDistance = 1.4f;
    private const float DriveOvershoot = 1.25f;

    /// <summary>Real seconds.</summary>
    private const float EngineDelay = 1.5f;

    private static readonly Vector3 KnockUp = new(0f, 10f, 0f);

    internal Breakable _frontGlass;
    internal SceneObject _wholeCar;

    /// <summary>Shown between the impact and the end of the drive.</summary>
    internal SceneObject _riggedCar;
    internal SceneObject _crashedCar;
    internal SceneObject _wholeGate;
    internal SceneObject _crashedGate;
    internal Collider _bumperCollider;

    /// <summary>Seconds.</summary>
    internal float _delayBeforeMovement = 1f;

    /// <summary>Whoever is in this sphere at the impact is knocked over.</summary>
    internal Transform _hitSpherePos;
    internal float _hitSphereRadius;
    internal LayerMask _characterLayerMask;
    internal float _hitForce = 10f;

    /// <summary>Where characters cannot walk, before the drive and after it.</summary>
    internal Collider _boundStart;
    internal Collider _boundFinish;

    private readonly LoopingSound _engineLoop = new();
    private ActorRagdoll? _actorRagdoll;
    private bool _hasStarted;

    /// <summary>When it has crashed.</summary>
    public event Action? CarStarted;

    /// <summary>It crashed on an earlier visit.</summary>
    public bool IsOldWreck { get; private set; }

    /// <summary>Only the first call does anything.</summary>
    public void StartCar()
    {
        if (_hasStarted)
            return;
        _hasStarted = true;
        Log.Info("Car Started");
        After(Wait.RealSeconds(EngineDelay), () => _engineLoop.Play(_audioEventSystem.CarEngineLoop, Transform));
        // Inserted callbacks go by time from the start, and appended steps follow the dashboard's
        // 4.5 seconds. With a delay and duration of 1, the drive starts at 1 second, the gate is
        // hit at 1.5 and the wreck stands at 2, while the lights are still coming up; the
        // speedometer then revs until 4.75, and the blinking starts.
        LightDashboard()
            .InsertCallback(_delayBeforeMovement, Drive)
            .Append(Swing(_speedometerArrow, TopSpeedAngle, RevTime))
            .InsertCallback(_delayBeforeMovement + _duration / 2f, HitGate)
            .InsertCallback(_delayBeforeMovement + _duration, EndAsWreck)
            .AppendCallback(BlinkDashboard)
            .OnComplete(MoveOnGraphs)
            .For(this);
    }

    /// <summary>Puts the wreck where the drive left it, without the drive or its event.</summary>
    public void LoadCrashed()
    {
        if (_hasStarted)
            return;
        _hasStarted = IsOldWreck = true;
        var drive = Vector3.Right * DriveDistance;
        _carRB.Position += drive;
        // The root is shifted by the same amount as the shell, so the locks and controls are not
        // left behind.
        _carAB.TeleportRoot(_carAB.Transform.Position + drive, _carAB.Transform.Rotation);
        // Wheels that have joined the shell move with it, and would go 2.8 metres if they were
        // shifted here too. Those still on the ground have to be moved by themselves.
        foreach (var wheel in _leftSideWheels.Where(wheel => !wheel.IsWithin(_carRB.Transform)))
            wheel.Position += drive;
        foreach (var whole in new[] { _frontGlass.SceneObject, _wholeCar, _wholeGate })
            whole.SetActive(false);
        _crashedCar.SetActive(true);
        _crashedGate.SetActive(true);
        MoveOnGraphs();
    }

    private void Drive()
    {
        _audioEventSystem.PlayOnObject(_audioEventSystem.CarCrash, SceneObject);
        var start = Transform.Position;
        // The path is fixed in world space from where the car stands now. The easing draws it back
        // a little before it sets off, and carries it past the end before it settles.
        Tweens
            .Value(start, start + Vector3.Right * DriveDistance, _duration, _carRB.MovePosition)
            .Eased(Ease.InOutBack, DriveOvershoot)
            .During(TweenPhase.PhysicsStep)
            .For(this);
    }

    private void HitGate()
    {
        // The bumper can only be bumped into from here until EndAsWreck.
        _bumperCollider.Enabled = true;
        _frontGlass.IsCanBreak = true;
        _frontGlass.Break();
        _wholeCar.SetActive(false);
        _riggedCar.SetActive(true);
        _wholeGate.SetActive(false);
        _crashedGate.SetActive(true);

        var centre = _hitSpherePos.Position;
        // This only asks whether a character is in the sphere. The one knocked over is the ragdoll
        // that OnStart found, and without one nothing happens.
        if (!Physics.CheckSphere(centre, _hitSphereRadius, _characterLayerMask))
            return;
        Log.Info("HIT");
        _actorRagdoll?.ForceFall(centre, KnockUp);
        _actorRagdoll?.Explosion(_hitForce, centre, ForceMode.VelocityChange);
    }

    private void EndAsWreck()
    {
        // Handlers run while the rigged car is still shown and before the navigation changes.
        CarStarted?.Invoke();
        _riggedCar.SetActive(false);
        _crashedCar.SetActive(true);
        _bumperCollider.Enabled = false;
    }

    private void MoveOnGraphs()
    {
        // The reload comes first, so that the finish is marked on the graphs that stay in use.
        Navigation.ReloadCachedGraphs();
        UpdateGraph(_boundFinish.Bounds, isWalkable: false);
    }
}
