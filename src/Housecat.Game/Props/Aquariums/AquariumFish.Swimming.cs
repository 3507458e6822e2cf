/*
 * Steers the fish by pushing and turning its root body. Other code writes a wish into
 * TargetMoveState, and ApplyRequests calls ChangeMoveState when that differs from the current
 * state, which sets the pace and the target point. Swim runs from OnStart on and pushes towards
 * MoveTergetPosition, whatever state chose it. In RandomMove the Wander routine keeps drawing new
 * points, while Focus asks for MoveToTarget for a time and then for RandomMove again.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Aquariums;

// Where it wants to go, and how it gets there.
public sealed partial class AquariumFish
{
    private const float StrokeInterval = 0.05f;
    private const float FocusedPace = 4f;
    /// <summary>
    /// Used as the move speed itself, not as a multiple of _baseMoveSpeed as the paces are.
    /// </summary>
    private const float DriftingForce = 0.1f;

    /// <summary>Metres that one wander may lead up or down.</summary>
    private const float GreatestClimb = 0.3f;
    private static readonly FloatRange WanderingPace = (1f, 6f);
    private static readonly FloatRange WanderingSeconds = (3f, 5f);

    public FishMoveState TargetMoveState;

    /// <summary>Where it swims while it is focused.</summary>
    public Transform? TargetTransform;

    /// <summary>The volume that it wanders in.</summary>
    internal BoxCollider _aquariumCollider;

    /// <summary>Newtons.</summary>
    internal float _baseMoveSpeed;
    internal float _baseRotationSpeed;

    /// <summary>Metres from its target at which it stops pushing.</summary>
    internal float _ignoreTargetDistance;

    private Routine? _createMoveTargetCoroutine;
    private Routine? _focusOnTargetCoroutine;

    public FishMoveState CurrentFishMoveState { get; private set; }
    public bool IsMoving { get; private set; }

    /// <summary>Zero for none.</summary>
    public Vector3 MoveTergetPosition { get; private set; }
    public float CurrentMoveSpeed { get; private set; }
    public float CurrentRotationSpeed { get; private set; }

    /// <summary>Sends it to <see cref="TargetTransform"/> for that many seconds.</summary>
    public void SetFocusOnTarget(float time)
    {
        // An earlier Focus left running would ask for RandomMove at its own end and cut the new
        // call short.
        _focusOnTargetCoroutine?.Stop();
        TargetMoveState = FishMoveState.RandomMove;
        _focusOnTargetCoroutine = StartRoutine(Focus(time));
    }

    /// <summary>
    /// Draws a point in the box, given as shares of its size from the centre. Sideways it stays a
    /// tenth of the size off each wall, and in height a fifth off the floor and a tenth off the
    /// top.
    /// </summary>
    public Vector3 CreateMoveTarget()
    {
        var share = new Vector3(Random.Range(-0.4f, 0.4f), Random.Range(-0.3f, 0.4f), Random.Range(-0.4f, 0.4f));
        var point = _aquariumCollider.Transform.TransformPoint(
            _aquariumCollider.Centre + _aquariumCollider.Size * share
        );
        var height = Transform.Position.Y;
        // Keeps the path fairly level: a fish at 1 m that draws a point at 1.5 m is sent to 1.3 m.
        return point.WithY(Scalar.Clamp(point.Y, height - GreatestClimb, height + GreatestClimb));
    }

    public void AddMoveForce(float speed) => _root.AddForce(Transform.Forward * speed);

    public void RotateTowardsTarget(Vector3 target, float rotationTime, float torqueMultiplier)
    {
        // The turn that leads from the present rotation to one that faces the target.
        var turn = Quaternion.LookRotation((target - Transform.Position).Normalized) * Transform.Rotation.Inverted;
        turn.ToAngleAxis(out var degrees, out var axis);
        // DeltaAngle takes the short way round, so 270 degrees becomes -90. Divided by the time
        // this is the spin wanted in radians a second: 90 degrees in 1 second gives about 1.57.
        var spin = axis * (Scalar.DeltaAngle(0f, degrees) * Scalar.DegToRad / rotationTime);
        // Only the spin that is still lacking is pushed, so the torque fades as the fish reaches
        // it and turns against a spin that is too fast.
        _root.AddTorque((spin - _root.AngularVelocity) * torqueMultiplier);
    }

    private void SetPace(float move, float rotation) =>
        (CurrentMoveSpeed, CurrentRotationSpeed) = (_baseMoveSpeed * move, _baseRotationSpeed * rotation);

    private void ChangeMoveState()
    {
        // Wander would otherwise go on overwriting the target and pace of the new state.
        _createMoveTargetCoroutine?.Stop();
        // Without a target a living fish falls back to None, which is what lets the case below
        // read TargetTransform without a check.
        if (TargetMoveState == FishMoveState.MoveToTarget && IsAlive && TargetTransform is null)
            TargetMoveState = FishMoveState.None;
        CurrentFishMoveState = TargetMoveState;

        switch (CurrentFishMoveState)
        {
            case FishMoveState.MoveToTarget when IsAlive:
                // Read once on entering the state. A target that moves later is not followed until
                // the state is entered again.
                MoveTergetPosition = TargetTransform!.Position;
                SetPace(FocusedPace, 2f * FocusedPace);
                break;
            case FishMoveState.RandomMove when IsAlive:
                SetPace(1f, 1f);
                _createMoveTargetCoroutine = StartRoutine(Wander());
                break;
            case FishMoveState.None:
                (CurrentMoveSpeed, CurrentRotationSpeed) = (DriftingForce, _baseRotationSpeed);
                // Its own place is the target, so Swim leaves it alone until it is carried beyond
                // _ignoreTargetDistance, and then nudges it back with the drifting force.
                MoveTergetPosition = Transform.Position;
                break;
        }
    }

    private IEnumerator<Wait> Swim()
    {
        while (true)
        {
            // A target at zero counts as none, so the fish rests until a state has set one.
            IsMoving =
                !Vector3.Approximately(MoveTergetPosition, Vector3.Zero)
                && Vector3.Distance(Transform.Position, MoveTergetPosition) > _ignoreTargetDistance;
            if (IsMoving && _root.Enabled)
            {
                AddMoveForce(CurrentMoveSpeed);
                RotateTowardsTarget(MoveTergetPosition, 1f, CurrentRotationSpeed);
            }
            // A moving fish gets one push every 0.05 seconds and a frame, so changing the interval
            // changes how hard it swims. A resting one looks again after two frames.
            yield return IsMoving ? Wait.Seconds(StrokeInterval) : Wait.Frame;
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Wander()
    {
        while (true)
        {
            // Out of the water no new point is drawn. The state stays RandomMove, so wandering
            // resumes by itself once the fish is back.
            while (CurrentFishEnvironmentState != FishEnvironmentState.InWater)
                yield return Wait.Frame;
            MoveTergetPosition = CreateMoveTarget();
            var pace = WanderingPace.Draw(Random);
            // Turning grows with the pace: a draw of 3 gives three times the base speed and six
            // times the base rotation.
            SetPace(pace, 2f * pace);
            yield return Wait.Seconds(WanderingSeconds.Draw(Random));
        }
    }

    private IEnumerator<Wait> Focus(float seconds)
    {
        // The frame of wandering makes a fish that is focused already read the target anew.
        yield return Wait.Frame;
        TargetMoveState = FishMoveState.MoveToTarget;
        yield return Wait.Seconds(seconds);
        TargetMoveState = FishMoveState.RandomMove;
    }
}
