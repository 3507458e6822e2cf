using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Props.Pranks.Shocks;

namespace Housecat.Game.Characters.Ducks;

/// <summary>Makes a duck vanish in a puff of feathers. It turns up again elsewhere if it has anywhere to.</summary>
public sealed class DuckPuff : Behaviour, IShockerReceiver
{
    private const float PuffVolume = 0.5f;

    /// <summary>Not under the duck, or they would vanish with it.</summary>
    internal ParticleSystem? _particles;
    internal Transform _fxPoint;
    internal DuckSounds? _duckSounds;

    /// <summary>The body that is put on the respawn point. The others keep their places round it.</summary>
    internal Rigidbody _bodyPoint;

    /// <summary>One on each of the duck's bodies.</summary>
    internal ActorBodySensor[] _sensors = [];

    /// <summary>Where a body with a <see cref="DuckPuffTag"/> must be to count.</summary>
    internal LayerMask _layerMask;
    internal Transform[] _respawnPoints = [];

    /// <summary>A hit only works once each time the duck is enabled.</summary>
    private bool _isPuff;

    public void Receive() => Puff();

    public void Puff()
    {
        if (!SceneObject.IsActiveInHierarchy)
            return;
        TryPlayFx();
        if (_respawnPoints.Length > 0)
            MoveBy(_respawnPoints[Random.Range(0, _respawnPoints.Length)].Position - _bodyPoint.Position);
        else
            SceneObject.SetActive(false);
    }

    protected override void OnEnable() => _isPuff = false;

    protected override void OnStart()
    {
        foreach (var sensor in _sensors)
            sensor.OnHitted += OnHitted;
    }

    protected override void OnDestroy()
    {
        foreach (var sensor in _sensors)
            sensor.OnHitted -= OnHitted;
    }

    private void OnHitted(ActorBodySensor sensor, Collision collision)
    {
        if (_isPuff || collision.Rigidbody?.SceneObject is not { } hitter)
            return;
        if (!_layerMask.Contains(hitter.Layer) || hitter.Get<DuckPuffTag>() is null)
            return;
        Puff();
        _isPuff = true;
    }

    private void TryPlayFx()
    {
        if (_particles is not null)
        {
            _particles.Transform.Position = _fxPoint.Position;
            _particles.SceneObject.SetActive(true);
            _particles.Play();
        }
        _duckSounds?.PlayOneShotCharacterSound(_duckSounds.DuckPuff, volume: PuffVolume);
    }

    /// <summary>Every place is worked out first: one body may carry another along.</summary>
    private void MoveBy(Vector3 offset)
    {
        var bodies = _sensors.Select(sensor => sensor.Rigidbody).OfType<Rigidbody>();
        foreach (var (body, place) in bodies.Select(body => (body, body.Position + offset)).ToList())
            (body.Velocity, body.AngularVelocity, body.Position) = (Vector3.Zero, Vector3.Zero, place);
    }
}
