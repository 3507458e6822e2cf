using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Controls;
using Housecat.Game.Core;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// Keeps a slick body sure-footed. The cat must slide along walls and over edges while it moves, but not off them while
/// it stands, and must neither take off from the top of a slope nor bounce down it.
/// </summary>
[ExecutionOrder(CatOrder.AfterMovement)]
public sealed class Footing : Behaviour
{
    /// <summary>Metres above and below the feet in which a slope is looked for.</summary>
    private const float Reach = 0.12f;

    /// <summary>The upward part of the normal of the steepest slope, about 50 degrees.</summary>
    private const float Steepest = 0.64f;

    /// <summary>Metres a second.</summary>
    private const float LeastRise = 0.05f;

    internal Collider _collider;
    internal PhysicsMaterial _slick;
    internal PhysicsMaterial _grippy;

    private PlayerMovement _playerMovement;
    private PCInputListener _inputListener;
    private bool _wasOnSlope;

    public void Construct(PlayerMovement playerMovement, PCInputListener inputListener)
    {
        _playerMovement = playerMovement;
        _inputListener = inputListener;
    }

    protected override void OnPhysicsStep()
    {
        var state = _playerMovement.CurrentMoveState;
        var isAtRest = _inputListener.MoveInput == Vector2.Zero && state != MoveState.Free;
        _collider.Material = isAtRest || !_playerMovement.Enabled ? _grippy : _slick;

        if (_playerMovement.Enabled && state == MoveState.Walk && !_playerMovement.IsInDirectZone)
            FollowSlope(_playerMovement.Rigidbody);
        else
            _wasOnSlope = false;
    }

    private void FollowSlope(Rigidbody body)
    {
        var rise = _playerMovement.IsPushingOff ? 0f : RiseOfGround(body.Velocity);
        var isOnSlope = MathF.Abs(rise) > LeastRise;
        if (isOnSlope || _wasOnSlope)
            body.Velocity = body.Velocity.WithY(rise);
        _wasOnSlope = isOnSlope;
    }

    private float RiseOfGround(Vector3 velocity) =>
        Physics.Raycast(
            Transform.Position + Vector3.Up * Reach,
            Vector3.Down,
            out var ground,
            2f * Reach,
            GameLayers.Scenery,
            QueryTriggers.Ignore
        )
        && ground.Normal.Y > Steepest
            ? -Vector2.Dot(ground.Normal.XZ, velocity.XZ) / ground.Normal.Y
            : 0f;
}
