using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Breaking;

/// <summary>Breaks into parts that were made beforehand as its hidden children, and switches itself off.</summary>
public sealed class Breakable : Behaviour, IActivationHandler
{
    /// <summary>Props drop into place as a scene starts, and must survive that.</summary>
    private const float SettlingSeconds = 3f;
    private const float FallingAsleepSeconds = 1f;
    private const float LeastThrowSpeed = 1f;

    /// <summary>Radians a second.</summary>
    private const float ToppleSpeed = 5f;

    /// <summary>Whether its own fall may break it just now.</summary>
    public bool IsCanBreak = true;
    public bool IsBreaked;
    public PartingType PartingType;

    /// <summary>Bodies fastened to it, in view all along, that fly off with the parts.</summary>
    public List<Rigidbody> ConnectedRigidbody = [];

    /// <summary>Bodies that the break only detaches.</summary>
    public List<ArticulationBody> ConnectedArticulationBody = [];

    internal Rigidbody? _rigidbody;
    internal ArticulationBody? _articulationBody;
    internal Rigidbody[] _partsOfBreakable = [];
    internal ParticleSystem? _breakParticles;

    /// <summary>Switched on by the break.</summary>
    internal Collider[] _sleepingColliders = [];

    internal bool _canBeBrokenFromCollision = true;
    internal bool _sendOnBreakEvent = true;

    /// <summary>The share of its speed with which the parts fly apart.</summary>
    internal float _explosionForce = 0.8f;

    /// <summary>Metres a second. Whatever is made to break in Housecat.Content has one of its own.</summary>
    internal float _speedForBreak = 3f;

    private readonly List<Collider> _partsColliders = [];

    /// <summary>In the whole, from the first break on.</summary>
    private (Vector3 Position, Quaternion Rotation)[]? _partPoses;
    private Speedometer? _speedometer;
    private SurfaceMarker? _surfaceMarker;

    /// <summary>Once, with the parts already in flight.</summary>
    public event Action<Breakable, Rigidbody[]>? OnBreak;

    [Uncalled]
    public bool IsRigidbodyBased => _rigidbody is not null;

    private float Speed => _speedometer?.WorldLinearSpeed ?? 0f;

    public void Break()
    {
        _partPoses ??= Array.ConvertAll(
            _partsOfBreakable,
            part => (part.Transform.LocalPosition, part.Transform.LocalRotation)
        );
        var scatterSpeed = MathF.Max(Speed, LeastThrowSpeed) * _explosionForce;
        var velocity = _rigidbody?.Velocity ?? _articulationBody?.Velocity ?? Vector3.Zero;
        _breakParticles?.Transform.SetParent(null);
        _breakParticles?.Play();
        foreach (var collider in _sleepingColliders.Concat(_partsColliders))
            collider.Enabled = true;

        foreach (var part in _partsOfBreakable)
        {
            part.Transform.SetParent(null);
            part.SceneObject.SetActive(true);
            ShareCatNearby(part);
            Throw(part, velocity + GetExplosionDirection() * scatterSpeed);
            Topple(part);
        }

        foreach (var body in ConnectedRigidbody)
        {
            body.Transform.SetParent(null);
            Throw(body, velocity + GetExplosionDirection() * scatterSpeed);
        }

        foreach (var link in ConnectedArticulationBody)
            link.Transform.SetParent(null);

        // Set first, so that a listener which breaks it again cannot make it report twice.
        var isFirstBreak = !IsBreaked;
        IsBreaked = true;
        if (isFirstBreak && _sendOnBreakEvent)
            OnBreak?.Invoke(this, _partsOfBreakable);
        SceneObject.SetActive(false);
    }

    /// <summary>Makes it whole again, with its pieces back inside.</summary>
    public void Mend()
    {
        if (!IsBreaked)
            return;

        for (var i = 0; i < _partsOfBreakable.Length; i++)
        {
            var part = _partsOfBreakable[i];
            part.Get<SurfaceMarker>()?.ReleaseFromPaws();
            part.SceneObject.SetActive(false);
            part.Transform.SetParent(Transform);
            part.Transform.SetLocalPose(_partPoses![i].Position, _partPoses[i].Rotation);
            (part.IsKinematic, part.UsesGravity) = (true, false);
        }

        _breakParticles?.Transform.SetParent(Transform);
        IsBreaked = false;
        SceneObject.SetActive(true);
    }

    /// <summary>Does nothing while it is unbreakable already.</summary>
    public void SetTemporarilyUnbreakable(float seconds)
    {
        if (!IsCanBreak)
            return;

        IsCanBreak = false;

        // Not a routine: one would die if the prop were switched off meanwhile, and leave it unbreakable for good.
        Tweens.After(seconds, () => IsCanBreak = true).For(this);
    }

    public Vector3 GetExplosionDirection() =>
        new Vector3(Random.Range(-1f, 1f), Random.Range(-1f, 1f), Random.Range(-1f, 1f)).Normalized;

    public void OnActivateObject() { }

    public void OnDeactivateObject()
    {
        if (_canBeBrokenFromCollision)
            SetTemporarilyUnbreakable(FallingAsleepSeconds);
    }

    protected override void OnWake()
    {
        _speedometer = Get<Speedometer>();
        _surfaceMarker = Get<SurfaceMarker>();

        foreach (var part in _partsOfBreakable)
            part.SceneObject.GetAllInChildren(_partsColliders);
        foreach (var collider in _partsColliders)
            collider.Enabled = false;
        SetTemporarilyUnbreakable(SettlingSeconds);
    }

    protected override void OnStart()
    {
        foreach (var body in _partsOfBreakable.Concat(ConnectedRigidbody))
            (body.IsKinematic, body.UsesGravity) = (true, false);
        foreach (var part in _partsOfBreakable)
            part.SceneObject.SetActive(false);
    }

    protected override void OnCollisionEnter(Collision collision)
    {
        if (!_canBeBrokenFromCollision || Time.SinceSceneLoad < SettlingSeconds)
            return;

        var other = collision.SceneObject;
        if (
            PartingType == PartingType.BreakFromAnySurface
            && other.GetInParent<Speedometer>()?.WorldLinearSpeed > _speedForBreak
        )
            Break();
        else if (PartingType == PartingType.Break && IsCanBreak && Speed >= _speedForBreak && !IsPawInvolved(other))
            ReleaseThenBreak();
    }

    private static void Throw(Rigidbody body, Vector3 velocity)
    {
        (body.IsKinematic, body.UsesGravity) = (false, true);
        body.Velocity = velocity;
    }

    /// <summary>Tips it over away from the middle, or the sides of a box would stay on their edges.</summary>
    private void Topple(Rigidbody part)
    {
        var outwards = (part.Transform.Position - Transform.Position).WithY(0);
        part.AngularVelocity = Vector3.Cross(Vector3.UnitY, outwards.Normalized) * ToppleSpeed;
    }

    /// <summary>A part starts awake or asleep as the whole was.</summary>
    private void ShareCatNearby(Rigidbody part)
    {
        if (Get<ObjectActivityController>() is { } whole)
            part.Get<ObjectActivityController>()?.IsCatNearby = whole.IsCatNearby;
    }

    private bool IsPawInvolved(SceneObject other) =>
        other.Get<SurfaceDetector>() is not null || _surfaceMarker is { IsPawTuched: true };

    private void ReleaseThenBreak()
    {
        _surfaceMarker?.ReleaseFromPaws();
        After(Wait.Frame, Break);
    }
}
