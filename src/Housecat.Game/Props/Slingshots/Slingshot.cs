using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Slingshots;

/// <summary>
/// A fixed slingshot: the cat pulls its sling and lets go, and a pooled projectile flies between the forks.
/// </summary>
public sealed partial class Slingshot : Behaviour
{
    private const float FullStretchPitchRise = 0.2f;

    /// <summary>The point between the forks that the pouch shoots towards.</summary>
    internal Transform ReleaseTarget;

    /// <summary>The pouch.</summary>
    internal Transform SlingTarget;

    /// <summary>The loaded projectile, when the shot would go the way the pouch faces.</summary>
    internal SceneObject ChargeVisualFront;
    internal SceneObject ChargeVisualBack;
    internal SurfaceMarker SlingSurface;
    internal ParticleSystem HitParticle;
    internal SlingshotProjectile[] ProjectilesPool = [];

    /// <summary>Metres of pull up to which nothing is shot.</summary>
    internal float DistanceMin = 0.05f;

    /// <summary>Metres of pull that give full power.</summary>
    [SetByContent]
    internal float DistanceMax = 0.35f;

    /// <summary>Metres a second at full power.</summary>
    [SetByContent]
    internal float Velocity = 10f;

    /// <summary>
    /// Metres of pull at which the pouch slips from the paw: a cat that carries it could walk off with it.
    /// </summary>
    [SetByContent]
    internal float _slipDistance = float.PositiveInfinity;

    internal LayerMask HitLayers;

    /// <summary>The creak's volume for each metre that the pull changes in a frame.</summary>
    internal float deltaSoundMul = 25f;

    private readonly LoopingSound _stretchLoop = new();
    private AudioEventSystem _audioEventSystem;
    private bool _isCharged;
    private int _shotCount;
    private float lastDistance;

    public event Action<Slingshot, SlingshotProjectile, RaycastHit>? OnHit;

    private Vector3 Pull => ReleaseTarget.Position - SlingTarget.Position;

    private float Power => Scalar.InverseLerp(DistanceMin, DistanceMax, Pull.Length());

    private Vector3 LaunchVelocity => Pull.Normalized * Power * Velocity;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake()
    {
        HitParticle.Transform.SetParent(null);
        hitFx.Transform.SetParent(null);
        hitFx.Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnStart()
    {
        SlingSurface.OnSurfaceGrab += Charge;
        SlingSurface.OnSurfaceRelease += Shoot;
        foreach (var projectile in ProjectilesPool)
        {
            projectile.OnHit += Land;
            projectile.Transform.SetParent(null);
        }

        LineRenderer?.Material.SetFloat(AlphaMultiplier, 0f);
    }

    protected override void OnDestroy()
    {
        SlingSurface.OnSurfaceGrab -= Charge;
        SlingSurface.OnSurfaceRelease -= Shoot;
        foreach (var projectile in ProjectilesPool)
            projectile.OnHit -= Land;
    }

    protected override void OnFrame()
    {
        if (_isCharged && Pull.Length() > _slipDistance)
            SlingSurface.ReleaseFromPaws();

        var isFront = Vector3.Dot(Pull, SlingTarget.Forward) > 0f;
        ChargeVisualFront.SetActive(_isCharged && isFront);
        ChargeVisualBack.SetActive(_isCharged && !isFront);
        if (LineRenderer is not null)
            UpdateAim(LineRenderer, isFront);

        if (_isCharged)
            Creak();
        else
            _stretchLoop.FadeOut();
    }

    private void Creak()
    {
        var distance = Pull.Length();
        _stretchLoop.Play(
            _audioEventSystem.OctopusStretchLoop,
            Transform,
            deltaSoundMul * MathF.Abs(distance - lastDistance)
        );
        _stretchLoop.Instance.SetPitch(1f + FullStretchPitchRise * Power);
        lastDistance = distance;
    }

    private void Charge(SurfaceDetector paw, SurfaceMarker sling) => (_isCharged, lastDistance) = (true, Pull.Length());

    private void Shoot(SurfaceDetector paw, SurfaceMarker sling)
    {
        if (!_isCharged)
            return;

        _isCharged = false;
        if (Pull.Length() <= DistanceMin)
            return;

        var projectile = ProjectilesPool[_shotCount++ % ProjectilesPool.Length];
        projectile.Setup(SlingTarget.Position, LaunchVelocity, HitLayers);
        projectile.SceneObject.SetActive(true);
        _audioEventSystem.PlayOnObject(_audioEventSystem.PawTouch, SceneObject);
        _audioEventSystem.PlayOnObject(_audioEventSystem.SlingshotShot, SceneObject);
    }

    private void Land(SlingshotProjectile projectile, RaycastHit hit)
    {
        _audioEventSystem.PlayOnObject(_audioEventSystem.VegetableFallLight, projectile.SceneObject);
        projectile.SceneObject.SetActive(false);
        HitParticle.Transform.Position = hit.Point;
        HitParticle.Play();
        OnHit?.Invoke(this, projectile, hit);
    }
}
