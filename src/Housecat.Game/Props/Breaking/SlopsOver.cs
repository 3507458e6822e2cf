using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Props.Breaking;

/// <summary>An open vessel loses what is in it the first time that it is hurled against something.</summary>
public sealed class SlopsOver : Behaviour
{
    /// <summary>Things drop into place as a scene starts.</summary>
    private const float SettlingSeconds = 3;

    internal SpilledDrink _contents;
    internal ParticleSystem _drops;

    /// <summary>Metres a second.</summary>
    internal float _atSpeed;

    private AudioEventSystem _audioEventSystem;
    private Speedometer _speedometer;
    private bool _isEmpty;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnWake() => _speedometer = Require<Speedometer>();

    protected override void OnCollisionEnter(Collision collision)
    {
        if (
            _isEmpty
            || Time.SinceSceneLoad < SettlingSeconds
            || _speedometer.WorldLinearSpeed < _atSpeed
            || collision.SceneObject.Get<SurfaceDetector>() is not null
        )
            return;

        _isEmpty = true;
        _drops.Play();
        _audioEventSystem.PlayOnObject(_audioEventSystem.BrushInBucketHit, SceneObject);
        _contents.Spill();
    }
}
