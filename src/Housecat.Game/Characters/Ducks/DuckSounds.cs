/*
 * Plays a duck's sounds through the audio system given to Construct, which must come first because
 * every event property reads from it. One-shots share a single instance, so a new one fades out
 * the last. The swimming and hungry loops have a LoopingSound each and run on beside it.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Characters.Ducks;

/// <summary>A duck's voice: one sound at a time, over its paddling and its begging.</summary>
public sealed class DuckSounds : Behaviour
{
    private readonly LoopingSound _swimming = new();
    private readonly LoopingSound _hungry = new();
    private AudioEventSystem _audioEventSystem;
    private SoundInstance _characterSoundEvent;

    public SoundEvent DuckFall => _audioEventSystem.DuckFall;
    public SoundEvent DuckWaterSplash => _audioEventSystem.DuckWaterSplash;
    public SoundEvent DuckSwim => _audioEventSystem.DuckSwim;
    public SoundEvent DucksIdle => _audioEventSystem.DucksIdle;

    [Uncalled]
    public SoundEvent DucksHungry => _audioEventSystem.DucksHungry;
    public SoundEvent DuckGrab => _audioEventSystem.DuckGrab;
    public SoundEvent DuckEat => _audioEventSystem.DuckEat;
    public SoundEvent DuckPuff => _audioEventSystem.BoxBagDestroy;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    /// <param name="source">What the sound follows; by default this object.</param>
    public void PlayOneShotCharacterSound(SoundEvent sound, Transform? source = null, float volume = 1f)
    {
        // An empty event returns before the stop, so whatever is playing goes on.
        if (sound.IsEmpty)
            return;
        StopCharacterSound();
        _characterSoundEvent = _audioEventSystem.CreateSoundInstance(sound);
        _characterSoundEvent.Follow(source ?? Transform);
        _characterSoundEvent.SetVolume(volume);
        _characterSoundEvent.Start();
        // The field keeps the instance after its release, so that StopCharacterSound can still
        // fade it.
        _characterSoundEvent.Release();
    }

    public void StopCharacterSound() => _characterSoundEvent.FadeOut();

    public void PlaySwimming(Transform source, float volume) => _swimming.Play(DuckSwim, source, volume);

    public void StopSwimming() => _swimming.FadeOut();

    public void PlayHungry(Transform source, float volume) => _hungry.Play(DucksIdle, source, volume);

    public void StopHungry() => _hungry.FadeOut();

    /// <summary>
    /// Stops the loops but not the one-shot: DuckPuff starts its sound just before it may switch
    /// the duck off.
    /// </summary>
    protected override void OnDisable()
    {
        StopSwimming();
        StopHungry();
    }
}
