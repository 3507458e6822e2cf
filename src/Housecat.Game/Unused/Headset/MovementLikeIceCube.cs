/*
 * Pushes the player's body while a paw touches the ground. Touch opens a short window by setting
 * IsGroundTouched; within it OnPhysicsStep works out a force from the stroke and OnFrame applies
 * it, faded by speed. The window closes by its timer, by Lift, by BlockMove or by a touch of the
 * opposite paw. Both steps do nothing outside the window.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Headset;

/// <summary>Walking by paddling: a paw that touches the ground pushes the body along its stroke.</summary>
public sealed class MovementLikeIceCube : Behaviour
{
    private const float TouchSeconds = 0.01f;
    private const float VerticalShare = 0.25f;

    /// <summary>Faster than this, in metres a second, the push turns mostly the way the camera looks.</summary>
    private const float SteeringSpeed = 0.5f;

    private const float StrokeShare = 0.3f;
    private const float WeakestSteering = 10f;
    private const float StrongestSteering = 100f;
    private const float MovingBoost = 1.5f;
    private const float StartingBoost = 4f;

    /// <summary>The push dies away at this many times the speed limit.</summary>
    private const float FadeMargin = 1.25f;

    public float SpeedLimit = 1.7f;
    public float TotalSpeedMultiplier = 0.3f;

    internal float _moveForce = 1000f;
    internal float _minimalForceCompensation = 0.0005f;
    internal Speedometer _cameraSpeedometer;

    private SurfaceDetector _surfaceDetector;
    private PlayerRigidBodyHandler _playerRigidBodyHandler;
    private Vector3 _frameForce;
    private Routine? _touchTime;

    public bool IsGroundTouched { get; private set; }

    /// <summary>
    /// Has to be run as a routine, as it clears the flag once a frame until the time is used up.
    /// Zero or negative seconds block nothing.
    /// </summary>
    public IEnumerator<Wait> BlockMove(float seconds)
    {
        for (var left = seconds; left > 0f; left -= Time.DeltaTime)
        {
            IsGroundTouched = false;
            yield return Wait.Frame;
        }
    }

    protected override void OnWake()
    {
        _surfaceDetector = Require<SurfaceDetector>();
        _playerRigidBodyHandler = _surfaceDetector.Pid.PlayerRigidbody.Require<PlayerRigidBodyHandler>();
    }

    protected override void OnEnable()
    {
        _surfaceDetector.OnTouchForMove += Touch;
        _surfaceDetector.OnDetouchForMove += Lift;
    }

    protected override void OnDisable()
    {
        _surfaceDetector.OnTouchForMove -= Touch;
        _surfaceDetector.OnDetouchForMove -= Lift;
    }

    protected override void OnPhysicsStep()
    {
        if (!IsGroundTouched)
            return;

        // Points from the controller to the paw, so a controller pulled back behind a planted paw
        // pushes forward. A gap of 0.05 gives 50 at the default force.
        var stroke = (Transform.Position - _surfaceDetector.Pid.HandController.Position) * _moveForce;
        stroke.Y *= VerticalShare;
        // Steering keeps the stroke's strength within bounds: 5 is raised to 10, and 250 is cut to
        // 100.
        var steering =
            _cameraSpeedometer.Transform.Forward * Math.Clamp(stroke.Length(), WeakestSteering, StrongestSteering);
        // Once moving, the force is 30% stroke and 70% camera direction; from a near standstill
        // the stroke alone decides, with a larger boost.
        _frameForce =
            _cameraSpeedometer.WorldLinearSpeed > SteeringSpeed
                ? Vector3.Lerp(steering, stroke, StrokeShare) * MovingBoost
                : stroke * StartingBoost;
    }

    protected override void OnFrame()
    {
        var body = _surfaceDetector.Pid.PlayerRigidbody;
        if (!IsGroundTouched || body.Velocity.Length() >= SpeedLimit)
            return;

        var speed = _cameraSpeedometer.WorldLinearSpeed;
        // At the default limit of 1.7 the fade reaches zero at 2.125, so a camera speed of 0.85
        // keeps 0.6 of the force.
        _frameForce *= Scalar.Clamp01(1f - speed / (FadeMargin * SpeedLimit));
        // The small constant lets a body at rest start at all, since the other term is zero at
        // zero speed.
        body.AddForce(_frameForce * (_minimalForceCompensation + speed * TotalSpeedMultiplier));
    }

    private void Touch(SurfaceType type, SceneObject touched, float speed)
    {
        var poser = _surfaceDetector.PawStatePoser;
        poser.SetPawPoseTouch();
        if (type != SurfaceType.Ground || poser.CurrentClawState != ClawState.Hided)
            return;

        // Stopping the old timer keeps it from cutting the new window short, and ending the other
        // paw's touch leaves one paw pushing at a time.
        EndTouch();
        Get<OppositePawLink>()?.Movement?.EndTouch();
        IsGroundTouched = true;
        _touchTime = After(TouchSeconds, () => IsGroundTouched = false);
        _playerRigidBodyHandler.EnableMoveActionDrag();
    }

    private void Lift(SurfaceMaterial material, Vector3 point)
    {
        _surfaceDetector.PawStatePoser.SetPawPoseIdle();
        // The timer may still fire later, but it only clears the flag again, and a new Touch stops
        // it first.
        IsGroundTouched = false;
    }

    private void EndTouch()
    {
        _touchTime?.Stop();
        IsGroundTouched = false;
    }
}
