using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Pranks.Mouths;

/// <summary>
/// Lets a blow to the mouth knock an actor's false teeth out, and takes them back when they are brought near.
/// </summary>
public sealed class ActorDenturesBreaker : ActorModule
{
    /// <summary>The face's shape while they are out.</summary>
    internal string _blendshapeName;

    /// <summary>The face's shape that hides the teeth in the mouth.</summary>
    internal string _gumsBlendshapeName;

    /// <summary>Every set that fits. The first is worn at the start.</summary>
    internal Dentures[] _dentures = [];

    /// <summary>Where the rows of teeth are in the mouth.</summary>
    internal Transform _upperSource;
    internal Transform _bottomSource;

    internal ActorBodySensor[] _bodySensors = [];
    internal Transform _spawnPoint;

    /// <summary>Metres, and metres a second, in the spawn point's space.</summary>
    internal Vector3 _spitOffset = Vector3.UnitZ;
    internal Vector3 _spitImpulse = Vector3.UnitZ;

    /// <summary>Metres from the nearer row of teeth within which a blow counts.</summary>
    [SetByContent]
    internal float _distanceFromHit = 0.1f;

    /// <summary>Metres a second.</summary>
    internal float _breakImpulse = 1;

    /// <summary>Metres from the upper row.</summary>
    [SetByContent]
    internal float _reconnectDistance = 0.05f;

    /// <summary>Seconds that they take to come out or go in.</summary>
    [SetByContent]
    internal float _lerpDuration = 0.3f;

    internal ArticulationBody _bottomJaw;
    internal Vector3 _bottomJawImpulse;
    internal Rigidbody _headRigidbody;
    internal Vector3 _headImpulse;

    private ActorFace _face;
    private Dentures? _currentDentures;

    /// <summary>0 in the mouth, 1 out of it.</summary>
    private float _lerp;

    private bool _isBusy;

    public event Action? OnDisconnect;
    public event Action? OnConnect;

    public bool IsBroken { get; private set; }

    public void Construct(ActorFace face) => _face = face;

    public void OnHitted(ActorBodySensor sensor, Collision collision)
    {
        var isOwn = collision.SceneObject.GetInParent<ActorAI>() is { } actor && actor == GetInParent<ActorAI>();
        if (_isBusy || isOwn || collision.SceneObject.Get<Speedometer>() is not { WorldLinearSpeed: var speed })
            return;

        var distance = MathF.Min(
            Vector3.Distance(collision.Point, _upperSource.Position),
            Vector3.Distance(collision.Point, _bottomSource.Position)
        );
        if (speed >= MathF.Max(sensor.minimumInterctableSpeed, _breakImpulse) && distance <= _distanceFromHit)
            Disconnect();
    }

    public void Disconnect()
    {
        if (IsBroken || _currentDentures is not { } dentures)
            return;

        IsBroken = true;
        dentures.Transform.SetPose(_spawnPoint.TransformPoint(_spitOffset), _spawnPoint.Rotation);
        dentures.SceneObject.SetActive(true);
        BeginGlide(dentures, from: 0);
        dentures.Rigidbody.AddForce(_spawnPoint.TransformDirection(_spitImpulse), ForceMode.VelocityChange);
        OnDisconnect?.Invoke();
    }

    public void Connect(Dentures dentures)
    {
        (_currentDentures, IsBroken) = (dentures, false);
        dentures.SurfaceMarker.ReleaseFromPaws();
        BeginGlide(dentures, from: 1);
        OnConnect?.Invoke();
    }

    protected override void OnWake()
    {
        _currentDentures = _dentures[0];
        _currentDentures.SceneObject.SetActive(false);
    }

    protected override void OnEnable()
    {
        foreach (var sensor in _bodySensors)
            sensor.OnHitted += OnHitted;
    }

    protected override void OnDisable()
    {
        foreach (var sensor in _bodySensors)
            sensor.OnHitted -= OnHitted;
    }

    protected override void OnLateFrame()
    {
        if (_isBusy && _currentDentures is { } gliding)
            Glide(gliding);
        else if (IsBroken && FindNearSet() is { } near)
            Connect(near);
        _face.BlendshapeAnimator.SetBlendShape(_blendshapeName, _lerp);
        _face.BlendshapeAnimator.SetBlendShape(_gumsBlendshapeName, IsBroken || _isBusy ? 1 : 0);
    }

    // The gaze and the ragdoll move the head after the late hooks.
    protected override void OnBeforeRender()
    {
        if (_isBusy && _currentDentures is { } gliding)
            PlaceHalves(gliding);
    }

    private Dentures? FindNearSet()
    {
        Dentures? near = null;
        foreach (var dentures in _dentures)
        {
            if (
                dentures.IsActiveAndEnabled
                && Vector3.Distance(dentures.Rigidbody.Position, _upperSource.Position) < _reconnectDistance
            )
                near = dentures;
        }
        return near;
    }

    private void BeginGlide(Dentures dentures, float from)
    {
        (_isBusy, _lerp) = (true, from);
        (dentures.Rigidbody.IsKinematic, dentures.Rigidbody.DetectsCollisions) = (!IsBroken, IsBroken);
        PlaceHalves(dentures);

        var lowerRow = _bottomSource;
        _bottomJaw.AddForceAtPosition(
            lowerRow.TransformDirection(_bottomJawImpulse),
            lowerRow.Position,
            ForceMode.Impulse
        );
    }

    private void Glide(Dentures dentures)
    {
        var end = IsBroken ? 1 : 0;
        _lerp = _lerpDuration > 0 ? Scalar.MoveTowards(_lerp, end, Time.DeltaTime / _lerpDuration) : end;
        _isBusy = _lerp != end;
        if (_isBusy)
            return;

        if (IsBroken)
            _currentDentures = null;
        else
            Wear(dentures);
    }

    private void Wear(Dentures dentures)
    {
        dentures.SceneObject.SetActive(false);
        _headRigidbody.AddRelativeForce(_headImpulse, ForceMode.VelocityChange);
    }

    private void PlaceHalves(Dentures dentures)
    {
        dentures.UpdateDentures(_upperSource, isUpper: true, _lerp);
        dentures.UpdateDentures(_bottomSource, isUpper: false, _lerp);
    }
}
