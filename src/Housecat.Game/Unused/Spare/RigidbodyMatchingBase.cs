/*
 * Drives a body with a damped spring for position and another for rotation. A subclass or caller
 * sets the target pose in world space, and each physics step turns the error into a force and a
 * torque, limits them, drops disabled axes and applies them. OnWake must have run before either is
 * calculated.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Springs the rigid body on its object towards a pose, so that it follows and still collides.</summary>
public abstract class RigidbodyMatchingBase : Behaviour
{
    /// <summary>Applies the results as accelerations.</summary>
    public bool IgnoreMass;

    public ForceParams PositionDrive = new();
    public ForceParams RotationDrive = new();

    /// <summary>
    /// Until a target is set, the body is drawn to the world origin with no rotation.
    /// </summary>
    private Vector3 _targetPosition;
    private Quaternion _targetRotation = Quaternion.Identity;
    private Rigidbody _rigidbody;

    private ForceMode Mode => IgnoreMass ? ForceMode.Acceleration : ForceMode.Force;

    public static Vector3 DisableAxes(Vector3 vector, EnableAxes axes) =>
        new(axes.X ? vector.X : 0f, axes.Y ? vector.Y : 0f, axes.Z ? vector.Z : 0f);

    public void SetTargetPosition(Vector3 position) => _targetPosition = position;

    public void SetTargetRotation(Quaternion rotation) => _targetRotation = rotation;

    public void SetTargetPlacement(Vector3 position, Quaternion rotation) =>
        (_targetPosition, _targetRotation) = (position, rotation);

    public void SetTargetPlacement(Transform target) => SetTargetPlacement(target.Position, target.Rotation);

    /// <summary>
    /// The damper works against the body's whole velocity, not its speed relative to the target, so
    /// the body trails a moving target.
    /// </summary>
    public Vector3 CalculateForce(Vector3 targetPosition) =>
        (targetPosition - _rigidbody.Position) * PositionDrive.Spring - _rigidbody.Velocity * PositionDrive.Damper;

    /// <summary>The turn is taken as the rotations give it, which can be the longer way round.</summary>
    public Vector3 CalculateTorque(Quaternion targetRotation)
    {
        var error = targetRotation * _rigidbody.Rotation.Inverted;
        var imaginary = new Vector3(error.X, error.Y, error.Z);
        // The vector part's length is the sine of half the angle and W its cosine. A quarter turn
        // has 0.707 for both, which gives 1.571 radians; a negative W gives more than half a turn.
        var radians = 2f * MathF.Atan2(imaginary.Length(), error.W);
        var acceleration =
            imaginary.Normalized * radians * RotationDrive.Spring - _rigidbody.AngularVelocity * RotationDrive.Damper;

        // Inertia is one number per axis only in the body's principal frame, so the acceleration
        // is turned into that frame, scaled to a torque and turned back.
        var principal = _rigidbody.Rotation * _rigidbody.InertiaTensorRotation;
        return principal * (principal.Inverted * acceleration * _rigidbody.InertiaTensor);
    }

    protected override void OnWake()
    {
        _rigidbody = Require<Rigidbody>();
        // A cap on spin would keep the body from following fast turns, however strong the spring.
        _rigidbody.MaxAngularVelocity = float.PositiveInfinity;
    }

    protected override void OnPhysicsStep()
    {
        UpdatePosition();
        UpdateRotation();
    }

    protected virtual void UpdatePosition()
    {
        if (PositionDrive.EnableAxes.One)
            _rigidbody.AddForce(Limit(CalculateForce(_targetPosition), PositionDrive), Mode);
    }

    protected virtual void UpdateRotation()
    {
        if (RotationDrive.EnableAxes.One)
            _rigidbody.AddTorque(Limit(CalculateTorque(_targetRotation), RotationDrive), Mode);
    }

    /// <summary>
    /// The length is limited before axes are dropped, so a disabled axis still uses up part of the
    /// limit: (30, 40, 0) with a limit of 10 becomes (6, 8, 0), and (0, 8, 0) with X disabled.
    /// </summary>
    private static Vector3 Limit(Vector3 raw, ForceParams drive) =>
        DisableAxes(raw.Length() > drive.ForceLimit ? raw.Normalized * drive.ForceLimit : raw, drive.EnableAxes);
}
