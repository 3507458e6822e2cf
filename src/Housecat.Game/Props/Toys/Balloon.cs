/*
 * Pushes a rigidbody upwards each frame and bursts it once, either through BoomBalloon from
 * outside or on contact with a paw whose grip is pressed. Bursting hides the balloon but does not
 * destroy it, so IsBalloonDestroyed is what tells a popped one from a whole one.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Toys;

/// <summary>Floats until a swipe or a claw pops it.</summary>
public sealed class Balloon : Behaviour
{
    private const float LeastRandomLift = 0.001f;
    private const float MostRandomLift = 0.01f;

    internal bool _isEnableRandomForce;

    /// <summary>Newtons, upwards.</summary>
    internal float _balloonForce;
    internal ParticleSystem _boomParticles;

    private AudioEventSystem _audioEventSystem;
    private Rigidbody _rigidbody;

    public event Action<Balloon>? OnBalloonDestroyed;

    public bool IsBalloonDestroyed { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void BoomBalloon()
    {
        if (IsBalloonDestroyed)
            return;
        // Set before the event goes out, so a subscriber that calls BoomBalloon again gets
        // nowhere.
        IsBalloonDestroyed = true;
        _boomParticles.Play();
        _audioEventSystem.PlayOnObject(_audioEventSystem.BalloonBoom, SceneObject);
        // Only the mesh and the colliders are switched off. Deactivating the whole object could
        // cut short the burst and the sound just started on it.
        Require<MeshRenderer>().Enabled = false;
        foreach (var collider in GetAllInChildren<Collider>())
            collider.Enabled = false;
        OnBalloonDestroyed?.Invoke(this);
    }

    protected override void OnWake() => _rigidbody = Require<Rigidbody>();

    protected override void OnStart()
    {
        // Replaces whatever lift was set, with 0.001 to 0.01 newtons.
        if (_isEnableRandomForce)
            _balloonForce = Random.Range(LeastRandomLift, MostRandomLift);
    }

    protected override void OnFrame() => _rigidbody.AddForce(Vector3.Up * _balloonForce);

    protected override void OnCollisionEnter(Collision collision)
    {
        // Without a Grabber the left side is null, which is not equal to Pressed, so walls and
        // floors leave it whole.
        if (collision.SceneObject.Get<Grabber>()?.PawStatePoser.CurrentGripAction == GripAction.Pressed)
            BoomBalloon();
    }
}
