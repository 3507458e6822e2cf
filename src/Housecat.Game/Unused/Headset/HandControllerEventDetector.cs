/*
 * Reads marked volumes around a paw and turns them into flags for other code. The idle, in-front
 * and down flags are rebuilt in each frame, while a jump flag is raised by a stroke and lowered by
 * a timer. A stroke counts after the paw has been in an idle volume, which sets
 * _isCanTriggerEvent, and the jump uses that up.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Unused.Headset;

/// <summary>Tells what a paw is doing from the marked volumes that it is in.</summary>
public sealed class HandControllerEventDetector : Behaviour
{
    internal const float Radius = 0.05f;

    private const float StrokeSpeed = 0.5f;
    private const float JumpSeconds = 0.1f;

    /// <summary>Metres that the paw must drop in one frame.</summary>
    private const float DropInAir = 1f;

    private const float DropWhenSettled = 0.025f;
    private const float DropOnGround = 0.04f;

    public PawAntiStuck PawAntiStuck;

    internal Transform _sphereCastPoint;
    internal PlayerBody _playerBody;
    internal LayerMask _eventCollidersDetectMask;

    private readonly Collider[] _hits = new Collider[5];
    private Speedometer _speedometer;
    private Vector3 _previousHandPosition;
    /// <summary>
    /// Survives from frame to frame, since the paw has normally left the idle volume by the time it
    /// reaches the jump volume.
    /// </summary>
    private bool _isCanTriggerEvent;

    public bool IsForwardJumpConditions { get; private set; }

    public bool IsBackwardJumpConditions { get; private set; }

    public bool IsIdleConditions { get; private set; }

    public bool IsHandInFrontConditions { get; private set; }

    public bool IsHandDownConditions { get; private set; }

    /// <summary>
    /// Compared with the drop since the last frame, not with a speed. A fall from 0.90 to 0.87 is
    /// 0.03, enough when IsGroundedDelay is set but not for the 0.04 otherwise needed on the
    /// ground.
    /// </summary>
    private float LeastDrop =>
        !_playerBody.IsGrounded ? DropInAir
        : _playerBody.IsGroundedDelay ? DropWhenSettled
        : DropOnGround;

    private bool IsSweepingDown =>
        _speedometer.LocalLinearSpeed > StrokeSpeed && _previousHandPosition.Y - Transform.Position.Y > LeastDrop;

    protected override void OnWake() => _speedometer = Require<Speedometer>();

    protected override void OnFrame()
    {
        IsIdleConditions = IsHandInFrontConditions = IsHandDownConditions = false;
        var count = Physics.OverlapSphere(_sphereCastPoint.Position, Radius, _hits, _eventCollidersDetectMask);
        // The array is reused between frames, so the slice keeps out entries left from an earlier
        // query.
        foreach (var volume in _hits.AsSpan(0, count))
        {
            IsIdleConditions |= volume.Get<IdleTrigger>() is not null;
            IsHandInFrontConditions |= volume.Get<InFrontHandTrigger>() is not null;
            IsHandDownConditions |= volume.Get<HandIsDownTrigger>() is not null;
            _isCanTriggerEvent |= volume.Get<IdleTrigger>() is not null;
            if (_isCanTriggerEvent && volume.Get<JumpTrigger>() is { } jump && IsSweepingDown)
                AskForJump(jump.JumpDirection);
        }

        // Must come after the loop, because IsSweepingDown needs the height from the frame before.
        _previousHandPosition = Transform.Position;
    }

    private void AskForJump(JumpDirection direction)
    {
        // Cleared first, so that another jump volume later in the same loop cannot ask again
        // unless an idle volume comes between.
        _isCanTriggerEvent = false;
        SetJump(direction, true);
        After(JumpSeconds, () => SetJump(direction, false));
    }

    private void SetJump(JumpDirection direction, bool isAsked)
    {
        if (direction == JumpDirection.Forward)
            IsForwardJumpConditions = isAsked;
        else
            IsBackwardJumpConditions = isAsked;
    }
}
