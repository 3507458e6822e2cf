/*
 * Works a lighter as a two-state toggle held in _isOpen. Open and Close return early if the
 * lighter is already in the wanted state; otherwise they let Flip turn the state over, then start
 * or stop the flame's particles and looping sound. Construct has to run before the first flip,
 * because Flip plays its click through the audio system given there.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;

namespace Housecat.Game.Unused.Spare;

/// <summary>A lighter with a hinged head, worked by whatever the scene wires to it.</summary>
public sealed class FlipLighter : Behaviour
{
    /// <summary>Seconds.</summary>
    internal float _openDuration = 0.2f;
    internal Transform _headHinge;

    // Local Euler angles.
    internal Vector3 _headCloseRotation;
    internal Vector3 _headOpenRotation;
    internal SceneObject _fireTrigger;
    internal ParticleSystem _fireParticles;
    internal SoundEvent _openSound = new(nameof(AudioEventSystem.FlipLighterOpen));
    internal SoundEvent _closeSound = new(nameof(AudioEventSystem.FlipLighterClose));
    internal SoundEvent _fireLoopSound = new(nameof(AudioEventSystem.FlipLighterFlameLoop));

    private readonly LoopingSound _flame = new();
    private AudioEventSystem _audioEventSystem;
    private bool _isOpen;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void Open()
    {
        if (_isOpen)
            return;
        Flip(_headOpenRotation, _openSound);
        _fireParticles.Play();
        _flame.Play(_fireLoopSound, Transform);
    }

    public void Close()
    {
        if (!_isOpen)
            return;
        Flip(_headCloseRotation, _closeSound);
        _fireParticles.Stop();
        _flame.Stop();
    }

    public void OnTriggeredRight()
    {
        if (_isOpen)
            Close();
        else
            Open();
    }

    public void OnTriggeredLeft() => OnTriggeredRight();

    /// <summary>
    /// Dropping a closed lighter changes nothing and makes no click, as Close returns early.
    /// </summary>
    public void OnDrop() => Close();

    /// <summary>
    /// Inverts _isOpen instead of setting it, so callers must check the state first. Otherwise the
    /// head's angles and the click would disagree with the fire trigger, which follows the new
    /// state.
    /// </summary>
    private void Flip(Vector3 angles, SoundEvent click)
    {
        _isOpen = !_isOpen;
        _headHinge.TweenLocalRotation(Quaternion.Euler(angles), _openDuration);
        _fireTrigger.SetActive(_isOpen);
        _audioEventSystem.PlayOnObject(click, SceneObject);
    }
}
