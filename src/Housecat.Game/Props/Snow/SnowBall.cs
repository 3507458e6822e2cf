/*
 * Runs the life of a reusable snowball. InitializeFromPool makes it inert and StartCreate gives it
 * a paw; OnLateFrame then calls Grow until the ball is finished, and TrackFlight from there on. A
 * knock or ForceKill ends in Kill, which reports the end and deactivates the object.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Snow;

/// <summary>A pooled snowball: it grows under a rubbing paw, lands in its grip, and bursts on a hard knock.</summary>
public sealed partial class SnowBall : Behaviour
{
    private const float DirectionSmoothing = 15f;

    /// <summary>Newton seconds that burst it against anything but the cat.</summary>
    internal float defaultKillForce = 1f;

    /// <summary>The same against the cat.</summary>
    internal float handKillForce = 0.3f;

    /// <summary>Seconds for which a new ball ignores knocks.</summary>
    internal float delayAfterCreate = 0.5f;
    internal int playerLayer = GameLayers.LocomotionBody;

    private AudioEventSystem _audioEventSystem;
    private SphereCollider collider;
    private Rigidbody rb;
    private SurfaceMarker surfaceMarker;
    private float defaultColliderRadius;
    private float currentDelayAfterCreate;
    /// <summary>
    /// The paw's last position while the ball grows, and the ball's own once it is created.
    /// </summary>
    private Vector3 savedPos;

    public event Action<SnowBall, Collision?>? OnKill;
    public event Action<SnowBall>? OnCreate;
    public event Action<SnowBall>? OnSnowballHitAim;

    public bool IsCreated { get; private set; }
    public bool IsKilled { get; private set; }

    /// <summary>Metres a frame, smoothed.</summary>
    public Vector3 LastMoveDirection { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void InitializeFromPool()
    {
        surfaceMarker.ReleaseFromPaws();
        (IsKilled, IsCreated, currentMoveDistance) = (false, false, 0f);
        scaleBall.LocalScale = Vector3.Zero;
        // Static, kinematic and without a collider, the ball neither falls nor collides until
        // Finish reverses these settings.
        surfaceMarker.SurfaceType = SurfaceType.Static;
        rb.IsKinematic = true;
        (collider.Enabled, collider.Radius) = (false, 0f);
    }

    public void ForceKill() => Kill(null);

    public void Kill(Collision? collision)
    {
        if (IsKilled)
            return;
        // Set before the release and the event, so a listener that calls Kill again gets no second
        // OnKill.
        IsKilled = true;
        surfaceMarker.ReleaseFromPaws();
        OnKill?.Invoke(this, collision);
        SceneObject.SetActive(false);
    }

    protected override void OnWake()
    {
        (rb, surfaceMarker) = (Require<Rigidbody>(), Require<SurfaceMarker>());
        collider = GetInChildren<SphereCollider>(includeInactive: true)!;
        // Kept from the built collider, because InitializeFromPool sets the radius to zero and
        // Finish needs the full size.
        defaultColliderRadius = collider.Radius;
    }

    /// <summary>
    /// Drops the paw and fades the sound, so a ball that is enabled again does not go on following
    /// its old paw.
    /// </summary>
    protected override void OnDisable() => StopCreate();

    protected override void OnLateFrame()
    {
        if (IsCreated)
            TrackFlight();
        else if (currentDetector is { } paw)
            Grow(paw);
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        if (!IsCreated || currentDelayAfterCreate > 0f || IsKilled)
            return;
        var isOnTarget = collision.Collider.Get<SnowballsAimTag>() is not null;
        if (isOnTarget)
            OnSnowballHitAim?.Invoke(this);
        // A knock of 0.5 newton seconds bursts the ball on the player's layer, where 0.3 is
        // enough, but not elsewhere, where it takes 1. An aim target bursts it at any force.
        var threshold = collision.SceneObject.Layer == playerLayer ? handKillForce : defaultKillForce;
        if (isOnTarget || collision.Impulse.Length() >= threshold)
            Kill(collision);
    }

    private void TrackFlight()
    {
        // At 0.02 seconds a frame the factor is 0.3, so each frame closes 30 percent of the gap to
        // the newest movement.
        LastMoveDirection = Vector3.LerpClamped(
            LastMoveDirection,
            Transform.Position - savedPos,
            Time.DeltaTime * DirectionSmoothing
        );
        savedPos = Transform.Position;
        currentDelayAfterCreate = MathF.Max(0f, currentDelayAfterCreate - Time.DeltaTime);
    }
}
