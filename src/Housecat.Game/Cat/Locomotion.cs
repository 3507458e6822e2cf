using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Cat;

/// <summary>
/// The cat as everybody else knows it. It tells what <see cref="PlayerMovement"/> does, and moves nothing.
/// </summary>
public sealed class Locomotion : Behaviour
{
    /// <summary>Seconds for which a climb is remembered: a paw comes off the wall only after it.</summary>
    private const float ClimbMemory = 0.4f;

    internal PlayerMovement _playerMovement;
    internal LocomotionRig locomotionRig;
    internal Rigidbody rigidbody;
    internal CapsuleCollider bodyCollider;
    internal Speedometer speedometer;
    internal DistanceCheckAgent _presence;

    private float _sinceClimb;

    public LocomotionRig Rig => locomotionRig;

    public Rigidbody Rigidbody => rigidbody;

    public CapsuleCollider BodyCollider => bodyCollider;

    public Speedometer Speedometer => speedometer;

    /// <summary>Knows which areas the cat is in.</summary>
    public DistanceCheckAgent Presence => _presence;

    /// <summary>
    /// Once it is off, the cat stays as it was last known. A knocked-out cat is, until the scene has been loaded again.
    /// </summary>
    public bool IsActive { get; private set; } = true;

    public bool IsGrounded { get; private set; }

    public bool IsMoving { get; private set; }

    /// <summary>Up a wall.</summary>
    public bool IsClimbing { get; private set; }

    /// <summary>Up a wall, or just off it.</summary>
    public bool ClimbingWasActive { get; private set; }

    public void SetLocomotionActivity(bool active) => IsActive = active;

    protected override void OnPhysicsStep()
    {
        if (!IsActive)
            return;
        IsGrounded = _playerMovement.IsGrounded;
        IsMoving = _playerMovement.IsMoving;
        IsClimbing = _playerMovement.CurrentMoveState == MoveState.Climb;
        RememberClimb();
    }

    private void RememberClimb()
    {
        if (_sinceClimb >= ClimbMemory)
            ClimbingWasActive = false;
        else if (ClimbingWasActive)
            _sinceClimb += Time.FixedDeltaTime;
        if (IsClimbing)
            (ClimbingWasActive, _sinceClimb) = (true, 0f);
    }
}
