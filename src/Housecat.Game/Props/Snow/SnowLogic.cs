/*
 * Links snow covers, balls, particle trails and sound by events. OnWake gathers the covers, which
 * has to happen before OnEnable subscribes to them. A cover's touch brings a ball to Adopt, which
 * subscribes to the ball's own events and lends it a trail; those events then lead to
 * ReportCreated, ReportHit or Burst. The array _followed runs parallel to snowParticles, and a
 * null entry marks a trail that is free to lend.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Fridges;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Snow;

/// <summary>
/// The scene's snow: it gives growing balls their trails and bursting ones their puff, and reports both.
/// </summary>
public sealed class SnowLogic : Behaviour
{
    /// <summary>Seconds for which a trail is silent, so that its jump to the ball leaves no streak.</summary>
    private const float TrailDelay = 0.1f;
    private const int TrailParticles = 1000;
    private const float TrailParticlesPerMetre = 250f;

    internal ParticleSystem[] snowParticles = [];
    internal Vector3 fxOffset;

    /// <summary>
    /// Balls whose events are already subscribed to. A ball comes to Adopt again with each new
    /// touch, and a second subscription would report and burst it twice.
    /// </summary>
    private readonly List<SnowBall> initializedForKillSnowballs = [];
    private AudioEventSystem _audioEventSystem;
    private SnowballFxPool killFxPool;
    private SnowCover[] snowCovers = [];

    /// <summary>The ball that each trail follows, if any.</summary>
    private SnowBall?[] _followed = [];

    public event Action<SnowBall>? OnSnowballCreated;
    public event Action<SnowBall>? OnSnowballAimHitted;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake()
    {
        killFxPool = Scene.Require<SnowballFxPool>();
        // Inactive covers count too, so one that is switched on later is already listened to.
        snowCovers = [.. Scene.FindAll<SnowCover>(includeInactive: true)];
        _followed = new SnowBall?[snowParticles.Length];
        if (Scene.Find<FridgeLogic>() is { } fridge)
            Array.ForEach(snowCovers, fridge.AddMoveableByTemperatureItem);
    }

    protected override void OnEnable()
    {
        foreach (var cover in snowCovers)
        {
            cover.OnSnowCoverTouch += Adopt;
            cover.OnSnowCoverUntouch += FreeTrail;
        }
    }

    protected override void OnDisable()
    {
        foreach (var cover in snowCovers)
        {
            cover.OnSnowCoverTouch -= Adopt;
            cover.OnSnowCoverUntouch -= FreeTrail;
        }
        foreach (var ball in initializedForKillSnowballs)
        {
            ball.OnKill -= Burst;
            ball.OnCreate -= ReportCreated;
            ball.OnSnowballHitAim -= ReportHit;
        }
        // Emptied so that Adopt subscribes afresh once this is enabled again.
        initializedForKillSnowballs.Clear();
    }

    private static void SetTrail(ParticleSystem trail, int most, float rate, ParticleSpace space)
    {
        foreach (var system in trail.GetAllInChildren<ParticleSystem>())
            (system.MaxParticles, system.RateOverDistance, system.Space) = (most, rate, space);
    }

    private void Adopt(SnowBall ball)
    {
        if (!initializedForKillSnowballs.Contains(ball))
        {
            initializedForKillSnowballs.Add(ball);
            ball.OnKill += Burst;
            ball.OnCreate += ReportCreated;
            ball.OnSnowballHitAim += ReportHit;
        }

        // With every trail lent out the index is -1, and the ball goes without one, though its
        // events stay subscribed.
        var free = Array.IndexOf(_followed, null);
        if (free < 0)
            return;
        _followed[free] = ball;
        var trail = snowParticles[free];
        SetTrail(trail, most: 0, rate: 0f, ParticleSpace.Local);
        trail.Transform.SetParent(ball.Transform);
        trail.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        // World space leaves the particles lying where the ball has been. At 250 a metre, a system
        // reaches its limit of 1000 after 4 m if none has expired by then.
        After(TrailDelay, () => SetTrail(trail, TrailParticles, TrailParticlesPerMetre, ParticleSpace.World));
    }

    /// <summary>
    /// Frees only the slot: the trail remains a child of the ball until Adopt lends it out again.
    /// </summary>
    private void FreeTrail(SnowBall ball)
    {
        if (Array.IndexOf(_followed, ball) is >= 0 and var index)
            _followed[index] = null;
    }

    private void ReportCreated(SnowBall ball)
    {
        // A ball that has no trail at this moment gives -1 and skips this block, but is reported
        // all the same.
        if (Array.IndexOf(_followed, ball) is >= 0 and var index)
        {
            _followed[index] = null;
            var trail = snowParticles[index].Transform;
            trail.SetParent(Transform);
            trail.SetLocalPose(trail.LocalPosition + fxOffset, Quaternion.Identity);
        }
        OnSnowballCreated?.Invoke(ball);
    }

    private void ReportHit(SnowBall ball) => OnSnowballAimHitted?.Invoke(ball);

    private void Burst(SnowBall ball, Collision? collision)
    {
        // Without a collision the normal is taken as straight up: a ball moving along (0.6, -0.8,
        // 0) then throws its puff along (0.6, 0.8, 0).
        var rebound = Vector3.Reflect(ball.LastMoveDirection.Normalized, collision?.Normal ?? Vector3.Up);
        // Taken from the direction before normalising, so a length of 2 gives the particles start
        // speeds of 2 and 6.
        var speed = ball.LastMoveDirection.Length();
        var effect = killFxPool.GetSnowBallKillFx();
        effect.Transform.SetPose(ball.Transform.Position, Quaternion.LookRotation(rebound));
        foreach (var system in effect.GetAllInChildren<ParticleSystem>())
            system.StartSpeed = (speed, 3f * speed);
        effect.Play();
        _audioEventSystem.PlayOnObject(_audioEventSystem.SnowballBreak, effect.SceneObject);
    }
}
