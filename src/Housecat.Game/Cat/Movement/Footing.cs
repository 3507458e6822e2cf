using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// Keeps a slick body sure-footed. The cat must slide along walls and over edges while it moves, but not off them while
/// it rests; and neither a ledge nor the top of a slope may launch it.
/// </summary>
[ExecutionOrder(CatFrame.AfterMovement)]
public sealed class Footing : Behaviour
{
    /// <summary>Metres above and below the feet in which a slope is looked for.</summary>
    private const float Reach = 0.1f;

    /// <summary>Metres by which the probe is slimmer than the body, so that it misses walls.</summary>
    private const float Skin = 0.01f;

    /// <summary>Metres a second.</summary>
    private const float LeastRise = 0.1f;
    private const float ClimbRise = 0.5f;

    // The upward part of a normal: about 60, 50 and 3 degrees.
    private const float SteepestEdge = 0.5f;
    private const float Steepest = 0.64f;
    private const float Flattest = 0.9985f;

    // Metres: how far ahead an edge is seen, from how far above the feet, and the deepest step that the cat takes at it.
    private const float EdgeSight = 0.22f;
    private const float EdgeSightHeight = 0.35f;
    private const float DeepestStep = 0.6f;

    /// <summary>Degrees by which it turns aside from an edge.</summary>
    private const float Aside = 45f;

    // Metres a second: a cat that gets on no faster than the first is held up, and then leaps onto things at the second.
    private const float HeldUpSpeed = 0.5f;
    private const float LeapOverSpeed = 1.2f;

    internal CapsuleCollider _collider;
    internal PhysicsMaterial _slick;
    internal PhysicsMaterial _grippy;

    private PlayerMovement _playerMovement;
    private PCInputListener _inputListener;
    private MoveState _lastState;
    private bool _isFollowing;
    private bool _hasToppedOut;
    private bool _isHeldUp;
    private Vector3 _lastPlace;

    private Rigidbody Body => _playerMovement.Rigidbody;

    private LayerMask Ground => _playerMovement.GroundChecker.checkMask;

    private Vector3 HeelCentre =>
        Transform.TransformPoint(_collider.Centre + Vector3.Down * (_collider.Height / 2f - _collider.Radius));

    public void Construct(PlayerMovement playerMovement, PCInputListener inputListener)
    {
        _playerMovement = playerMovement;
        _inputListener = inputListener;
    }

    protected override void OnPhysicsStep()
    {
        var (state, isDriven) = (_playerMovement.CurrentMoveState, _playerMovement.Enabled);
        var isAtRest = !isDriven || (_inputListener.MoveInput == Vector2.Zero && state != MoveState.Free);
        _collider.Material = isAtRest && _playerMovement.GroundVelocity == Vector3.Zero ? _grippy : _slick;

        // A round head slips under the rim of a stool, and then no jump gets past it; a flat one catches on shelves in a climb.
        var isClimbing = state == MoveState.Climb || (state == MoveState.WalkOrClimb && Body.Velocity.Y > ClimbRise);
        _collider.HasFlatTop = state == MoveState.Walk || (!isClimbing && _collider.HasFlatTop);

        if (isDriven && isAtRest && state == MoveState.Climb)
            Body.AddForce(-Physics.Gravity, ForceMode.Acceleration);
        if (isDriven && state == MoveState.Walk && !_playerMovement.IsInDirectZone)
            KeepToGround();
        else
            _isFollowing = false;
        StayOnTop(state);
        LeapAsFastAsItWalked(state);
        _lastState = state;
    }

    /// <summary>The key that took the cat up a wall doesn't take it off the far side: that needs another press, or a jump.</summary>
    private void StayOnTop(MoveState state)
    {
        var isJumpingOff = _lastState == MoveState.Walk && state == MoveState.Free && _playerMovement.IsPushingOff;
        _hasToppedOut =
            _inputListener.MoveInput.Y > 0f
            && state is (MoveState.Free or MoveState.Walk)
            && (_lastState == MoveState.Climb || (_hasToppedOut && !isJumpingOff));
        if (!_hasToppedOut)
            return;
        var way = Body.Velocity.WithY(0f);
        if (way == Vector3.Zero || IsGroundAhead(way))
            return;
        Body.Velocity -= way;
        // At a corner, a cat that comes up at a slant would else hang there for ever.
        if (state == MoveState.Free)
            Body.Velocity += WayOntoTop(way);
    }

    private Vector3 WayOntoTop(Vector3 way)
    {
        foreach (var side in new ReadOnlySpan<float>([-Aside, Aside]))
            if (Quaternion.Euler(0f, side, 0f) * way is var turned && IsGroundAhead(turned))
                return turned;
        return Vector3.Zero;
    }

    private bool IsGroundAhead(Vector3 way) =>
        Physics.Raycast(
            Transform.Position + way.Normalized * EdgeSight + Vector3.Up * EdgeSightHeight,
            Vector3.Down,
            out _,
            EdgeSightHeight + DeepestStep,
            Ground,
            QueryTriggers.Ignore
        );

    /// <summary>Pushing against a table doesn't add up to a run-up that would take the cat over it and down the far side.</summary>
    private void LeapAsFastAsItWalked(MoveState state)
    {
        var way = Body.Velocity.WithY(0f);
        if (state != MoveState.Free)
            _isHeldUp = way.Length() > HeldUpSpeed && Progress() < HeldUpSpeed;
        else if (_isHeldUp && way.Length() > LeapOverSpeed)
            Body.Velocity += way.Normalized * LeapOverSpeed - way;
        _lastPlace = Transform.Position;

        float Progress() => (Transform.Position - _lastPlace).XZ.Length() / Time.DeltaTime;
    }

    private void KeepToGround()
    {
        var isOnSlope = !_playerMovement.IsPushingOff && IsOverSlope();
        var hasCaughtLedge = _lastState == MoveState.Free && Body.Velocity.Y > 0f;
        if (!isOnSlope && !_isFollowing && !hasCaughtLedge)
            return;
        var rise = _playerMovement.IsPushingOff && IsOverSlope() ? 0f : RiseOfGround();
        Body.Velocity = Body.Velocity.WithY(rise);
        _isFollowing = isOnSlope || rise > LeastRise;
    }

    private bool IsOverSlope() =>
        Physics.Raycast(
            HeelCentre,
            Vector3.Down,
            out var ground,
            _collider.Radius + Reach,
            Ground,
            QueryTriggers.Ignore,
            _collider
        ) && ground is { Body: null, Normal.Y: > Steepest and < Flattest };

    /// <summary>The upward speed that ends this step on the ground ahead.</summary>
    private float RiseOfGround()
    {
        var stride = Body.Velocity.WithY(0f) * Time.DeltaTime;
        var above = HeelCentre + stride + Vector3.Up * Reach;
        return
            stride != Vector3.Zero
            && Physics.SphereCast(
                above,
                _collider.Radius - Skin,
                Vector3.Down,
                out var ground,
                2f * Reach,
                Ground,
                QueryTriggers.Ignore,
                _collider
            )
            && ground is { Distance: > 0f, Normal.Y: > SteepestEdge }
            ? (Reach - ground.Distance + Skin / ground.Normal.Y) / Time.DeltaTime
            : 0f;
    }
}
