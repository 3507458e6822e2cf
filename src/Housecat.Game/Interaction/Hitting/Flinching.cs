using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;

namespace Housecat.Game.Interaction.Hitting;

/// <summary>Something that stands fast, but shows that it feels a swipe, and what is thrown at it.</summary>
public sealed class Flinching : Behaviour, IHitInteractable
{
    // Seconds.
    private const float SwayTime = 0.7f;
    private const float BlinkTime = 0.25f;

    private const int Sways = 5;

    /// <summary>What is left of the height of an eye that is shut.</summary>
    private const float ShutEye = 0.12f;

    /// <summary>Metres a second. Whatever is slower only leans on it.</summary>
    private const float LeastSpeed = 1f;

    internal Transform _body;

    /// <summary>Degrees that it leans to the left, as the paw comes from the right.</summary>
    internal float _lean;

    /// <summary>The share of its height by which it is squashed.</summary>
    internal float _squash;

    /// <summary>They look along their own Y axis.</summary>
    internal Transform[] _eyes = [];
    internal ParticleSystem? _shed;
    internal Func<AudioEventSystem, SoundEvent> _sound;

    private AudioEventSystem _audioEventSystem;
    private Tween? _sway;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void OnHitInteract() => Flinch();

    protected override void OnCollisionEnter(Collision collision)
    {
        if (collision.Body is not null && collision.RelativeVelocity.Length() > LeastSpeed)
            Flinch();
    }

    private void Flinch()
    {
        // Each sway starts from where it stands, so a second one would leave it askew.
        if (_sway is { IsDone: false })
            return;

        _audioEventSystem.PlayOnObject(_sound(_audioEventSystem), SceneObject);
        _shed?.Play();
        if (_lean > 0f)
            _sway = _body.PunchRotation(LeanAside(), SwayTime, Sways);
        if (_squash > 0f)
            _sway = _body.PunchScale(new Vector3(_squash / 2f, -_squash, _squash / 2f), SwayTime, Sways);
        foreach (var eye in _eyes)
        {
            eye.LocalScale = new Vector3(1f, 1f, ShutEye);
            After(BlinkTime, () => eye.LocalScale = Vector3.One);
        }
    }

    /// <summary>Away from the cat, it would hardly be seen to move, and a mop in a corner would go into the wall.</summary>
    private Vector3 LeanAside()
    {
        var away = Graphics.MainCamera is { } eyes ? _body.Position - eyes.Transform.Position : _body.Forward;
        return _body.InverseTransformDirection(away.WithY(0f).Normalized) * _lean;
    }
}
