/*
 * Plays an actor's sounds through the audio system, if the sound exists and the cat's floor allows
 * it. Lines and swings each keep their last instance, so that a new one can fade out the old;
 * steps and the cat's cry are started and forgotten, and may overlap. Cat area events keep the
 * floor flag that MayPlay reads. Construct has to come before OnWake, which chooses the sounds by
 * personality, and before OnEnable, which subscribes to the cat.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Characters.Anatomy.Voices;

/// <summary>An actor's voice, steps and swings. A new line cuts off the last, and so does a new swing.</summary>
public sealed partial class AudioPlayerCharacter : ActorModule
{
    /// <summary>For a character downstairs, who would else be heard through the floor.</summary>
    internal bool _playOnlyAtFirstFloor;

    private AudioEventSystem _audioEventSystem;
    private ActorPersonality _characterPersonality;
    private DistanceCheckAgent? _catAgent;
    private SoundInstance _characterSoundEvent;
    private SoundInstance _weaponSoundEvent;
    /// <summary>
    /// Starts false, so an actor limited to the first floor is silent until the cat is reported in
    /// an area there.
    /// </summary>
    private bool _isCatOnFirstFloor;

    public void Construct(ActorAI actorAI, AudioEventSystem audioEventSystem, Locomotion cat) =>
        (_characterPersonality, _audioEventSystem, _catAgent) = (actorAI.Personality, audioEventSystem, cat.Presence);

    /// <param name="source">What the line follows; by default this object.</param>
    public void PlayOneShotCharacterSound(
        SoundEvent sound,
        Transform? source = null,
        IReadOnlyDictionary<string, int>? parameters = null,
        float volume = 1
    )
    {
        // Asked before the old line is stopped, so a line that may not play doesn't silence the
        // current one.
        if (!MayPlay(sound))
            return;

        StopCharacterSound();
        _characterSoundEvent = _audioEventSystem.CreateSoundInstance(sound);
        _characterSoundEvent.Follow(source ?? Transform);
        if (parameters is not null)
        {
            // Parameters and volume are set before the start, so the line has them from its first
            // moment.
            foreach (var (name, value) in parameters)
                _characterSoundEvent.SetParameter(name, value);
        }
        _characterSoundEvent.SetVolume(volume);
        _characterSoundEvent.Start();
        _characterSoundEvent.Release();
    }

    /// <summary>
    /// Swings have their own instance, so they don't cut off speech. The sound stays where the
    /// source was at the start, while a line follows its source.
    /// </summary>
    public void PlayWeaponSound(SoundEvent sound, Transform source)
    {
        if (!MayPlay(sound))
            return;
        StopWeaponSound();
        _weaponSoundEvent = PlayOnce(sound, source);
    }

    public void PlayFootstepSound(Transform source)
    {
        if (MayPlay(FootstepSound))
            PlayOnce(FootstepSound, source);
    }

    public void PlayCatReactionSound()
    {
        // Without a source, the instance is given no position.
        if (MayPlay(CatDamageSound))
            PlayOnce(CatDamageSound, null);
    }

    public void StopCharacterSound() => _characterSoundEvent.FadeOut();

    public void StopWeaponSound() => _weaponSoundEvent.FadeOut();

    protected override void OnWake() => ChooseSounds(_audioEventSystem);

    /// <summary>
    /// With no cat agent there is nothing to subscribe to, and the floor flag stays false.
    /// </summary>
    protected override void OnEnable() => _catAgent?.OnAgentInArea += OnCatEnteredArea;

    protected override void OnDisable() => _catAgent?.OnAgentInArea -= OnCatEnteredArea;

    private bool MayPlay(SoundEvent sound) => !sound.IsEmpty && (_isCatOnFirstFloor || !_playOnlyAtFirstFloor);

    private SoundInstance PlayOnce(SoundEvent sound, Transform? source)
    {
        var instance = _audioEventSystem.CreateSoundInstance(sound);
        if (source is not null)
            instance.PlaceAt(source.Position);
        instance.Start();
        instance.Release();
        return instance;
    }

    private void OnCatEnteredArea(DistanceCheckArea area)
    {
        // An area that belongs to neither floor leaves the flag as it was.
        if (area.IsGameZone(AreaZoneType.Floor1st))
            _isCatOnFirstFloor = true;
        else if (area.IsGameZone(AreaZoneType.Floor2nd))
            _isCatOnFirstFloor = false;
    }
}
