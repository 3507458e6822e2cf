/*
 * Turns the wanted direction into the direction, side and speed that the animator plays. Steer
 * runs once per physics step in Controlled mode and picks one of three courses: turn on the spot,
 * correct the heading while walking, or let the direction value fade to zero. Both turning courses
 * go through Face, which sets the angle and side, and then DirectionValue, which scales them.
 */
using Housecat.Engine.Maths;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Walking;

// Turning the wanted direction into the animator's parameters.
public sealed partial class GenericActorMover
{
    private const float SharpestTurn = 0.8f;

    /// <summary>Half-turns below which a turn on the spot is hurried, or it would never quite end.</summary>
    private const float SmallAngle = 0.25f;

    // Rates are per second.
    private const float WalkingPickUp = 80;
    private const float RunningPickUp = 120;
    private const float InPlaceSmoothing = 4;
    private const float MultiplierRate = 15;
    private const float WalkingMultiplier = 2;
    private const float RunningMultiplier = 3;

    /// <summary>From the scaled turning angle to the animator's direction value.</summary>
    internal Curve angleCurve = Curve.Linear(0, 0, 1, 1);

    /// <summary>The fastest that the direction value changes, per second.</summary>
    internal float movementAngleChangeSpeed = 10;

    [SetByContent]
    internal float movementAngleMultiplier = 1;

    /// <summary>
    /// 1 for left and -1 for right. The current side is the one last steered to while walking;
    /// turning on the spot reads it but does not change it.
    /// </summary>
    private float _targetSide;
    private float _currentSide;
    private float _latestDirection;
    private float _currentProgression;
    private float _currentAngleMultiplier;

    /// <summary>Half-turns.</summary>
    public float MovementAngle { get; private set; }

    private void Steer(float step)
    {
        // How fast the direction value may change itself builds up: from 0 to 10 takes 0.125
        // seconds when walking.
        _currentProgression = Scalar.MoveTowards(
            _currentProgression,
            movementAngleChangeSpeed,
            (IsRunning ? RunningPickUp : WalkingPickUp) * step
        );
        _latestDirection =
            IsContainsMovementFlags(MovementFlags.Turning) ? TurnInPlace(step)
            : IsContainsMovementFlags(MovementFlags.NeedToMove) ? TurnOnTheWay(step)
            : Scalar.MoveTowards(_latestDirection, 0, _currentProgression * step);

        // The order matters: the speed is cut by the angle written here, and the last call uses
        // the speed type that the second one sets.
        Steps.SetMovementDirection(_latestDirection, _targetSide);
        Steps.SetMovementSpeed(IsRunning, _speedOverridePercentage);
        Steps.UpdateTargetSpeedTime(Body.Transform.Forward, _targetMovingDirection, _isSingleIntersection);
    }

    private float TurnInPlace(float step)
    {
        Face(Vector3.Slerp(_currentDirection, _targetMovingDirection, InPlaceSmoothing * step));
        var value = DirectionValue(hurry: 1 + 2 * (1 - Scalar.Clamp01(MovementAngle / SmallAngle)), step);
        return Steps.IsSteppingAgainst(_currentSide) ? 0 : value;
    }

    private float TurnOnTheWay(float step)
    {
        Face(_targetMovingDirection);
        var value = DirectionValue(hurry: 1, step);
        // A change of side restarts the build-up, so the swing to the other side begins gently. A
        // walker's value stands still for this step, while a runner keeps half the rate.
        if (_currentSide != _targetSide)
            _currentProgression = IsRunning ? movementAngleChangeSpeed / 2 : 0;
        _currentSide = _targetSide;
        return Scalar.MoveTowards(
            _latestDirection,
            Steps.IsSteppingAgainst(_currentSide) ? 0 : value,
            _currentProgression * step
        );
    }

    private void Face(Vector3 direction)
    {
        _currentDirection = direction.ToXZPlane();
        MovementAngle = TurningAngle(_currentDirection);
        _targetSide = MovementAngle > 0 ? 1 : -1;
    }

    private float DirectionValue(float hurry, float step)
    {
        var multiplier = (IsRunning ? RunningMultiplier : WalkingMultiplier) * hurry;
        _currentAngleMultiplier = Scalar.MoveTowards(_currentAngleMultiplier, multiplier, MultiplierRate * step);
        // Walking with an angle of 0.25, an eighth of a circle, gives 2 * 0.25 = 0.5 on the
        // default curve. From 0.4 upwards the result stays at 0.8, negative to the right.
        var value = angleCurve.Evaluate(MathF.Abs(_currentAngleMultiplier * MovementAngle * movementAngleMultiplier));
        return Scalar.Clamp(value * _targetSide, -SharpestTurn, SharpestTurn);
    }
}
