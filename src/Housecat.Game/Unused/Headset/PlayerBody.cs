/*
 * Casts short lines from _sphereCastPoint each frame and turns the hits into flags and remembered
 * objects. ProbeGround runs first because the later steps depend on it: Land clears LastPullUp
 * before the probe ahead may set it again, and ProbeLanding runs only while IsGrounded is false. A
 * new surface below and ahead starts the air brake of PlayerRigidBodyHandler, which reports back
 * through IsAirBrakeEnabled.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Unused.Headset;

/// <summary>Probes what is under, ahead of and above the body, and marks the surface that it lands on.</summary>
public sealed class PlayerBody : Behaviour
{
    private const float GroundReach = 0.12f;
    private const float SettleSeconds = 0.1f;

    // In the probe point's frame.
    private static readonly Vector3 Ahead = new(0f, 0f, 0.3f);
    private static readonly Vector3 BelowAhead = new(0f, -0.4f, 0.2f);
    private static readonly Vector3 Overhead = new(0f, 1f, 0f);

    /// <summary>
    /// Written by RunAirBrakeRoutine. While it is true no further brake is started, which keeps two
    /// routines from overlapping.
    /// </summary>
    public bool IsAirBrakeEnabled;

    internal Transform _sphereCastPoint;
    internal Collider? _collider;
    internal LayerMask _softLandingMask;
    internal LayerMask _triggerDetectMask;
    internal LayerMask _airBrakeMask;
    internal LayerMask _decorationsMask;
    internal Label? _debugText;

    private PlayerRigidBodyHandler _playerRigidBodyHandler;
    /// <summary>
    /// The last marker seen underfoot, updated also when walking; it differs from SurfaceMarker,
    /// which changes only on landing.
    /// </summary>
    private SurfaceMarker? _currentSurfaceMarker;

    public bool IsGrounded { get; private set; }

    /// <summary>True from a moment after landing.</summary>
    public bool IsGroundedDelay { get; private set; }

    public bool IsOnGround { get; private set; }

    public bool IsOnPlatform { get; private set; }

    public bool IsUnderCelling { get; private set; }

    /// <summary>What it last landed on; walking onto something else does not change it.</summary>
    public SurfaceMarker? SurfaceMarker { get; private set; }

    /// <summary>The last one met ahead since it landed.</summary>
    public PullUp? LastPullUp { get; private set; }

    protected override void OnWake() => _playerRigidBodyHandler = Scene.Require<PlayerRigidBodyHandler>();

    protected override void OnFrame()
    {
        ProbeGround();
        if (Probe(Ahead, _triggerDetectMask, QueryTriggers.Include)?.Get<PullUp>() is { } pullUp)
            LastPullUp = pullUp;
        if (!IsGrounded && !IsAirBrakeEnabled)
            ProbeLanding();

        var ceiling = Probe(Overhead, _decorationsMask);
        IsUnderCelling = ceiling is not null;
        _debugText?.Text = ceiling?.Name ?? "No celling";
    }

    private SceneObject? Probe(Vector3 to, LayerMask mask, QueryTriggers triggers = QueryTriggers.Ignore) =>
        Physics.Linecast(
            _sphereCastPoint.Position,
            _sphereCastPoint.TransformPoint(to),
            out var hit,
            mask,
            triggers,
            _collider
        )
            ? hit.Transform.SceneObject
            : null;

    private void ProbeGround()
    {
        // Probe applies the point's transform to its argument, so the world vector is first taken
        // through the inverse. The line then reaches 0.12 straight down however the point is
        // turned or scaled.
        var down = _sphereCastPoint.InverseTransformVector(Vector3.Down * GroundReach);
        if (Probe(down, _softLandingMask) is not { } ground)
        {
            IsGrounded = IsGroundedDelay = IsOnGround = IsOnPlatform = false;
            SurfaceMarker?.IsBodyTuched = false;
        }
        else if (ground.TryGet<SurfaceMarker>(out var marker))
        {
            _currentSurfaceMarker = marker;
            if (!IsGrounded)
                Land(marker);
        }
    }

    private void Land(SurfaceMarker marker)
    {
        (SurfaceMarker, LastPullUp) = (marker, null);
        IsGrounded = marker.IsBodyTuched = true;
        IsOnGround = marker.SurfaceType == SurfaceType.Ground;
        IsOnPlatform = !IsOnGround;
        // IsGrounded is read when the timer fires, not now. A body that bounces off after 0.05
        // seconds and is still in the air at 0.1 gets false.
        After(SettleSeconds, () => IsGroundedDelay = IsGrounded);
    }

    private void ProbeLanding()
    {
        // The surface last stood on is left out, so a hop on the spot does not brake.
        if (Probe(BelowAhead, _airBrakeMask)?.Get<SurfaceMarker>() is { } marker && marker != _currentSurfaceMarker)
            StartRoutine(_playerRigidBodyHandler.RunAirBrakeRoutine());
    }
}
