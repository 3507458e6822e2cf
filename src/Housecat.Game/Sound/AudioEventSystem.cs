using Housecat.Engine.Audio;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Sound;

/// <summary>
/// The catalogue of the game's sounds. It also loads the banks, fades the buses and plays each scene's ambience.
/// </summary>
public sealed partial class AudioEventSystem : SceneBoundService
{
    private const string MutedKey = "IsSoundMuted";
    private const float SplashDelay = 1f;
    private const float SplashFadeIn = 1f;

    internal float ambientVolume = 1f;

    /// <summary>What the fades last asked for. The player's own choice overrules it.</summary>
    private float _masterVolume = 1f;

    private BusFader _masterBus;
    private BusFader _loopedSoundsBus;
    private BusFader _charactersBus;

    /// <summary>The scene is still settling, and nothing that is played on an object can be heard.</summary>
    private bool IsHushed => _sceneLoadingService.IsSettling;

    [Uncalled]
    public float MasterVolume => _masterBus.Bus.Volume;

    /// <summary>The player's choice, kept for the next run.</summary>
    public bool IsMuted => Settings.GetInt(MutedKey) == 1;

    /// <summary>Loads the banks of the <see cref="BankLoader"/> beside it. Without one the game is silent.</summary>
    public override void OnInitialize()
    {
        Get<BankLoader>()?.Load();
        Audio.Walls = GameLayers.Scenery;

        // Before the first scene, whose fader asks for silence until there is something to see.
        _masterBus = new BusFader(Audio.GetBus(SoundBuses.Master), Tweens);
        _loopedSoundsBus = new BusFader(Audio.GetBus(SoundBuses.Looped), Tweens);
        _charactersBus = new BusFader(Audio.GetBus(SoundBuses.Characters), Tweens);
        _masterBus.Bus.Volume = IsMuted ? 0f : 1f;
        base.OnInitialize();
    }

    /// <summary>Plays a sound at the world's origin: for those that have no place, such as ambience.</summary>
    public void PlayOnHead(SoundEvent sound, float volume) => Audio.Play(sound, Vector3.Zero, volume);

    /// <summary>Plays a sound once, following an object. A scene that is still settling stays quiet.</summary>
    public void PlayOnObject(SoundEvent sound, SceneObject target, float volume = 1f)
    {
        if (!IsHushed)
            Audio.Play(sound, target.Transform, volume);
    }

    /// <summary>
    /// Makes a sound without starting it; the caller releases it. For a loop, use a <see cref="LoopingSound"/>.
    /// </summary>
    public SoundInstance CreateSoundInstance(SoundEvent sound) => IsHushed ? default : Audio.CreateInstance(sound);

    public void SetMasterVolume(float volume, float seconds)
    {
        _masterVolume = volume;
        _masterBus.FadeTo(IsMuted ? 0f : volume, seconds);
    }

    public void Mute(bool isMuted, float seconds)
    {
        Settings.SetInt(MutedKey, isMuted ? 1 : 0);
        SetMasterVolume(_masterVolume, seconds);
    }

    public void SetLoopedSoundsVolume(float volume, float seconds) => _loopedSoundsBus.FadeTo(volume, seconds);

    public void SetCharactersVolume(float volume, float seconds) => _charactersBus.FadeTo(volume, seconds);

    public void StopAllSounds() => _masterBus.Bus.StopAll();

    [Uncalled]
    public void StopLoopedSounds() => _loopedSoundsBus.Bus.StopAll();

    [Uncalled]
    public void StopCharactersSounds() => _charactersBus.Bus.StopAll();

    protected override void OnFrame() => FollowCamera();

    protected override void EnterScene()
    {
        PlayAmbient();
    }

    /// <summary>
    /// A load that skipped the usual fade must not leave the old scene's loops playing under the new one's.
    /// </summary>
    protected override void LeaveScene()
    {
        StopAllRoutines();
        StopPurring();
        StopAllSounds();
    }

    private void PlayAmbient()
    {
        Note("Play Ambient");
        if (Scene.Name == SceneLoadingService.SplashScreenSceneName)
            StartRoutine(PlaySplashAmbient());
        else
            PlayOnHead(AmbientOf(Scene.Name), ambientVolume);
    }

    private SoundEvent AmbientOf(string sceneName) =>
        sceneName switch
        {
            SceneLoadingService.GrannyHouseSceneName or SceneLoadingService.WardrobeSceneName => MainSceneLoop,
            SceneLoadingService.TutorialSceneName => TutorialSceneLoop,
            SceneLoadingService.GrannyGarageSceneName => GarageLoop,
            SceneLoadingService.ButcherShopSceneName => ButcherLoop,
            SceneLoadingService.SecretRoomSceneName => SecretRoomLoop,
            SceneLoadingService.OutsideSceneName => OutsideLoop,
            _ => default,
        };

    private IEnumerator<Wait> PlaySplashAmbient()
    {
        yield return Wait.Seconds(SplashDelay);

        SetMasterVolume(1f, SplashFadeIn);
        Note("Playing purrr");
        PlayOnHead(SplashSceneLoop, 1f);
    }

    private void Note(string text) => Log.Info($"[{nameof(AudioEventSystem)}] {text}");
}
