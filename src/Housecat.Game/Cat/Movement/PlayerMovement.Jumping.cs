using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Cat.Movement;

// Jumps from the ground and from walls, and what others want to know about a flight.
public sealed partial class PlayerMovement
{
    // Seconds.
    private const float CrouchTime = 0.1f;
    private const float JumpGravityTime = 0.5f;
    private const float FlightMemory = 0.1f;
    private const float LongestTrot = 0.2f;
    private const float FallSampleTime = 0.05f;

    /// <summary>So that a wall which the cat has just left does not catch it again.</summary>
    private const float ReachInFlight = 0.8f;

    // Metres a second: a cat that gets on no faster than the first is held up, and then leaps onto things at the second.
    private const float HeldUpSpeed = 0.5f;
    private const float LeapOverSpeed = 1.2f;

    /// <summary>Seconds after a leap up in which the cat minds the edge: enough for the player to let go of the key.</summary>
    private const float SteadyTime = 0.7f;

    // Metres: what counts as a leap up, and the deepest step that the cat takes right after it.
    private const float LeastLeapUp = 0.15f;
    private const float DeepestStepOnLanding = 0.15f;

    /// <summary>Metres. The cat doesn't stay on what is no wider, such as a car's door.</summary>
    private const float WidestRim = 0.1f;

    // Seconds and metres a second: how a cat gets onto an edge that it has caught in flight.
    private const float PullTime = 0.3f;
    private const float PullSpeed = 1.2f;

    // Metres: how far ahead and above its feet a falling cat still gets hold of an edge, and by how much it then clears it.
    private const float GrabReach = 0.17f;
    private const float GrabHeight = 0.1f;
    private const float GrabClearance = 0.03f;

    /// <summary>Metres above its feet to which its paws reach: onto a table that it sees over, but not onto a counter.</summary>
    private const float HaulHeight = 0.31f;

    // Seconds in the air on one spot until the cat has found a footing, and for which it then has one; metres around that spot.
    private const float HangTime = 0.4f;
    private const float WedgedTime = 0.4f;
    private const float Bobbing = 0.06f;

    private Vector3 _hangsAt;
    private float _hangsFor;
    private float _wedgedFor;
    private bool _hasGrabbed;
    private float _pullFor;
    private Vector3 _flight;
    private float _airTime;
    private float _steadyFor;
    private float _footing;
    private float currentUndetectGroundDelay;
    private float currentJumpDelay;
    private float currentClimbToFreeDuration;
    private float currentGravityMulOnJump = 1f;
    private float resetLastFlyVeloctyDelay = 0.2f;
    private bool _isCrouching;
    private bool _isHeldUp;
    private Vector3 _lastPlace;
    private Quaternion rotationBeforeJump = Quaternion.Identity;

    /// <summary>Metres a second, level and in the world: what a throw adds to the flight.</summary>
    private Vector3 _thrown;

    /// <summary>The velocity in flight, kept for a moment after it.</summary>
    public Vector3 LastFlyVelocity { get; private set; }

    /// <summary>
    /// Whether that was a leap or a fall of its own. A cat that trots off somebody's shoe, or is knocked away, is in the air too.
    /// </summary>
    public bool HasLeapt { get; private set; }

    /// <summary>The fastest fall since the cat last rose.</summary>
    public Vector3 PreviousVelocity { get; set; }

    /// <summary>From the push of a ground jump until the next is allowed.</summary>
    private bool IsPushingOff => currentJumpDelay > 0f && !_isCrouching;

    /// <summary>Sends the cat off at that velocity. A mere push would be lost, as each step sets the speed anew.</summary>
    public void Throw(Vector3 velocity)
    {
        rigidbody.Velocity = velocity;
        _thrown = velocity.WithY(0f);
        currentJumpDelay = jumpDelay;
    }

    private void Jump()
    {
        if (currentJumpDelay > 0f || CurrentMoveState == MoveState.Free)
            return;
        _audioEventSystem.PlayOnObject(_audioEventSystem.JumpStart, SceneObject);
        if (CurrentMoveState != MoveState.Walk)
            JumpOffWall();
        else if (IsGrounded || currentUndetectGroundDelay > 0f)
            StartRoutine(JumpOffGround());
    }

    private IEnumerator<Wait> JumpOffGround()
    {
        _playerAnimator?.JumpAnimation();
        ungroundedRotationFollowStep = 0f;
        currentJumpDelay = jumpDelay;
        _isCrouching = true;
        ChooseSwing();
        yield return Wait.Seconds(CrouchTime);

        _isCrouching = false;
        rotationBeforeJump = Transform.Rotation;
        ChoosePerch();
        Push(Vector3.Up * (jumpForce + rigidbody.Mass * MathF.Max(0f, -rigidbody.Velocity.Y)));
        currentGravityMulOnJump = gravityMulOnJump;
        yield return Wait.Seconds(JumpGravityTime);

        currentGravityMulOnJump = 1f;
    }

    private void JumpOffWall()
    {
        currentClimbToFreeDuration = climbToFreeDuration;
        ungroundedRotationFollowStep = 0f;
        rotationBeforeJump = Transform.Rotation;
        var stick = _inputListener.MoveInput.Y;
        Push(
            stick != 0f
                ? (Vector3.Up * stick - Transform.Forward * climbMoveBackForce) * forwardStuckJumpForce
                : Transform.Forward * -climbIdleBackForce
        );
    }

    /// <summary>Pushing against a table doesn't add up to a run-up that would take the cat over it and down the far side.</summary>
    private Vector3 LeapOver(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        return _isHeldUp && way.Length() > LeapOverSpeed ? velocity + (way.Normalized * LeapOverSpeed - way) : velocity;
    }

    /// <summary>A cat that has come down between two things, with its feet in the gap, can walk and jump out of there.</summary>
    private void FeelHanging()
    {
        var isThere = Vector3.Distance(Transform.Position, _hangsAt) < Bobbing;
        if (CurrentMoveState != MoveState.Free || !isThere)
            (_hangsFor, _hangsAt) = (0f, Transform.Position);
        else
            _hangsFor += Time.DeltaTime;
        if (_hangsFor > HangTime)
            _wedgedFor = WedgedTime;
    }

    private void RememberProgress()
    {
        if (CurrentMoveState != MoveState.Free)
            _isHeldUp = rigidbody.Velocity.WithY(0f).Length() > HeldUpSpeed && Progress() < HeldUpSpeed;
        _lastPlace = Transform.Position;

        float Progress() => (Transform.Position - _lastPlace).XZ.Length() / Time.DeltaTime;
    }

    private void RememberLanding(MoveState before, Vector3 velocity)
    {
        if (_inputListener.MoveInput == Vector2.Zero)
            _steadyFor = 0f;
        if (CurrentMoveState == MoveState.Free)
        {
            _flight = velocity.WithY(0f);
            return;
        }
        _hasGrabbed = false;
        if (before == MoveState.Free && Transform.Position.Y > _footing + LeastLeapUp)
            _steadyFor = SteadyTime;
        if (!IsPushingOff)
            _footing = Transform.Position.Y;
    }

    /// <summary>A leap that falls short by a paw's length still ends on top, if a better timed one would have.</summary>
    private Vector3 GrabEdge(Vector3 velocity)
    {
        var way = velocity.WithY(0f).Normalized;
        if (_hasGrabbed || velocity.Y >= 0f || way == Vector3.Zero)
            return velocity;
        if (!FindEdge(way, GrabHeight, LeapHeight, Ground, out var edge) && !FindTable(way, out edge))
            return velocity;
        _hasGrabbed = true;
        var rise = edge - Transform.Position.Y + GrabClearance;
        return velocity.WithY(MathF.Sqrt(2f * rise * -Physics.Gravity.Y));
    }

    /// <summary>Furniture onto which it can pull itself up, but no fence, and nobody's back.</summary>
    private bool FindTable(Vector3 way, out float height) =>
        FindEdge(way, HaulHeight, LeapHeight + HaulHeight, GameLayers.Scenery, out height)
        && TopAt(way * (GrabReach + WidestRim), out var beyond) is not null
        && MathF.Abs(beyond - height) < Unevenness;

    private bool FindEdge(Vector3 way, float reach, float highest, LayerMask mask, out float height)
    {
        var isThere = Physics.Raycast(
            Transform.Position + way * GrabReach + Vector3.Up * reach,
            Vector3.Down,
            out var edge,
            reach,
            mask,
            QueryTriggers.Ignore,
            bodyCollider
        );
        height = edge.Point.Y;
        return isThere
            && edge is { Distance: > 0f, Normal.Y: > Steepest }
            && height > _footing + LeastLeapUp
            && height < _footing + highest
            && IsFree(Transform.Position + Vector3.Up * (reach + Knees), way * GrabReach)
            && IsFree(Transform.Position + Vector3.Up * (reach + Ears), way * GrabReach);
    }

    /// <summary>Paws that come down on an edge pull the rest of the cat after them, though the player has let go of the key.</summary>
    private Vector3 PullOntoEdge(Vector3 velocity, MoveState before)
    {
        if (before == MoveState.Free && !IsOverGround(out _))
            _pullFor = PullTime;
        if (_pullFor <= 0f || IsPushingOff || _flight == Vector3.Zero || velocity.WithY(0f) != Vector3.Zero)
            return velocity;
        if (IsOverGround(out _) || !IsGroundAhead(_flight, 0f))
            _pullFor = 0f;
        return _pullFor > 0f ? velocity + _flight.Normalized * PullSpeed : velocity;
    }

    /// <summary>A cat that has leapt up onto something doesn't run on over the far edge of it at once, unless that is a mere rim.</summary>
    private Vector3 Steady(Vector3 velocity)
    {
        var way = velocity.WithY(0f);
        return
            _steadyFor > 0f
            && way != Vector3.Zero
            && !IsPushingOff
            && !IsGroundAhead(way, DeepestStepOnLanding)
            && HasGround(Vector3.Zero, DeepestStepOnLanding)
            && HasGround(way.Normalized * -WidestRim, DeepestStepOnLanding)
            ? velocity - way
            : velocity;
    }

    private void RememberFlight()
    {
        if (CurrentMoveState == MoveState.Free)
        {
            (LastFlyVelocity, resetLastFlyVeloctyDelay) = (rigidbody.Velocity, FlightMemory);
            _airTime += Time.DeltaTime;
            HasLeapt = _thrown == Vector3.Zero && (IsPushingOff || _airTime > LongestTrot);
            return;
        }

        _airTime = 0f;
        if ((resetLastFlyVeloctyDelay -= Time.DeltaTime) < 0f)
            (LastFlyVelocity, resetLastFlyVeloctyDelay) = (Vector3.Zero, 0f);
    }

    private IEnumerator<Wait> SampleFalls()
    {
        while (true)
        {
            yield return Wait.Seconds(FallSampleTime);
            if (rigidbody.Velocity.Y < PreviousVelocity.Y)
                PreviousVelocity = rigidbody.Velocity;

            yield return Wait.Seconds(FallSampleTime);
            if (rigidbody.Velocity.Y > 0f)
                PreviousVelocity = rigidbody.Velocity;
        }
    }
}
