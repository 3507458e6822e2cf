/*
 * Stops and restarts play through the time scale, the volumes of characters and looped sounds, and
 * the activity of the scene's actors. Escape comes from the input listener and leads to
 * SwitchPause, which refreshes the secret room's button and then pauses or unpauses; the resume
 * button calls UnpauseGame directly. Both directions go through SetPaused, the one place that
 * writes IsGamePaused. Construct must run before the component wakes, because OnWake reads the
 * mute state from the audio system.
 */
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Sound;

namespace Housecat.Game.Hud.Pause;

/// <summary>Pauses and resumes the game on Escape, and works the pause menu's buttons.</summary>
public sealed class PauseServicePC : Component
{
    // Seconds of real time.
    private const float HushTime = 0.1f;
    private const float MasterFadeTime = 1f;

    internal Button _goToSecretRoomButton;
    internal Button _soundSwitchButton;
    internal Button _exitGameButton;
    internal Button _resumeGameButton;
    internal PauseScreen _pauseScreen;
    internal Label _soundButtonText;
    internal Image _soundButtonImage;

    /// <summary>The look while the sound is on, then the look while it is off.</summary>
    internal SoundButtonInfo[] _soundButtonInfos;

    // What the button to the secret room says: while it works, while the cat is there, and before that is found.
    internal string _secretRoomOpen = "";
    internal string _secretRoomHere = "";
    internal string _secretRoomLocked = "";

    private PCInputListener _pcInputListener;
    private SceneLoadingService _sceneLoadingService;
    private AudioEventSystem _audioEventSystem;
    private TransitionService _transitionService;
    private SaveLoadProgressService _saveLoadProgressService;

    [Uncalled]
    public event Action? OnGamePaused;
    public event Action? OnGameUnpaused;

    public bool IsGamePaused { get; private set; }
    public bool IsSoundDisabled => _audioEventSystem.IsMuted;

    public void Construct(
        PCInputListener pcInputListener,
        SceneLoadingService sceneLoadingService,
        AudioEventSystem audioEventSystem,
        TransitionService transitionService,
        SaveLoadProgressService saveLoadProgressService
    )
    {
        _pcInputListener = pcInputListener;
        _sceneLoadingService = sceneLoadingService;
        _audioEventSystem = audioEventSystem;
        _transitionService = transitionService;
        _saveLoadProgressService = saveLoadProgressService;
    }

    public void SwitchPause()
    {
        // The button's state depends on the progress and the current scene, so it is worked out
        // anew on each toggle. A direct call of PauseGame leaves it as it was.
        SwitchSecretRoom();
        if (IsGamePaused)
            UnpauseGame();
        else
            PauseGame();
    }

    public void PauseGame()
    {
        _pauseScreen.Show();
        SetPaused(true);
        // Raised last, so that a handler already finds IsGamePaused true and the time scale at
        // zero.
        OnGamePaused?.Invoke();
    }

    public void UnpauseGame()
    {
        _pauseScreen.Hide();
        SetPaused(false);
        OnGameUnpaused?.Invoke();
    }

    public void SwitchSound()
    {
        // ShowSound reads the state back from the audio system, so the button is right only if
        // IsMuted changes at once and not at the end of the fade.
        _audioEventSystem.Mute(!IsSoundDisabled, MasterFadeTime);
        ShowSound();
    }

    public void ExitGame()
    {
        _audioEventSystem.SetMasterVolume(0f, MasterFadeTime);
        Application.Quit();
    }

    public void GoToSecretRoom()
    {
        // Comes first so that the time scale is back at 1 and the pointer is released before the
        // transition starts.
        UnpauseGame();
        _transitionService.GoToScene(SceneType.SecretRoomScene);
    }

    /// <summary>A button that does nothing says why.</summary>
    public void SwitchSecretRoom()
    {
        var isHere = _sceneLoadingService.CurrentSceneType == SceneType.SecretRoomScene;
        // An opened room that the cat is already in gives a dead button with the "here" text,
        // since the text tests the place before the progress.
        _goToSecretRoomButton.Interactable = _saveLoadProgressService.IsSecretRoomOpened && !isHere;
        _goToSecretRoomButton
            .GetInChildren<Label>(includeInactive: true)
            ?.Text =
                isHere ? _secretRoomHere
                : _saveLoadProgressService.IsSecretRoomOpened ? _secretRoomOpen
                : _secretRoomLocked;
    }

    protected override void OnWake() => ShowSound();

    protected override void OnEnable()
    {
        _goToSecretRoomButton.Clicked += GoToSecretRoom;
        _soundSwitchButton.Clicked += SwitchSound;
        _exitGameButton.Clicked += ExitGame;
        _resumeGameButton.Clicked += UnpauseGame;
        _pcInputListener.OnButtonPressed += HandleKey;
    }

    protected override void OnDisable()
    {
        // The handlers are named methods, so each one added in OnEnable can be taken off again and
        // enabling twice does not make a click count double.
        _goToSecretRoomButton.Clicked -= GoToSecretRoom;
        _soundSwitchButton.Clicked -= SwitchSound;
        _exitGameButton.Clicked -= ExitGame;
        _resumeGameButton.Clicked -= UnpauseGame;
        _pcInputListener.OnButtonPressed -= HandleKey;

        // Time and the buses outlive the scene, and a reset of the progress ends it while it is paused.
        if (IsGamePaused)
            SetPaused(false);
    }

    /// <summary>
    /// The record unpacks in the order of its parameters, icon then text. Index 1 is read while
    /// muted, so the array needs at least two entries.
    /// </summary>
    private void ShowSound() =>
        (_soundButtonImage.Sprite, _soundButtonText.Text) = _soundButtonInfos[IsSoundDisabled ? 1 : 0];

    private void SetPaused(bool isPaused)
    {
        // Only the actors depend on this check; volumes, time scale and flag below are set even
        // when the component is not active.
        if (IsActiveAndEnabled)
            Scene.Find<ActorsContainer>()?.SetActorsActivity(!isPaused);

        // One number serves as both volume and time scale. Resuming writes 1, whatever the scale
        // was before the pause.
        var level = isPaused ? 0f : 1f;
        _audioEventSystem.SetCharactersVolume(level, HushTime);
        _audioEventSystem.SetLoopedSoundsVolume(level, HushTime);
        Time.TimeScale = level;
        IsGamePaused = isPaused;
    }

    private void HandleKey(Key key)
    {
        // The pause screen's own MenuKeys is left out of the test, or it could claim Escape and
        // keep the key from resuming the game.
        if (key != Key.Escape || MenuKeys.IsEscapeTaken(Runtime, except: _pauseScreen.Get<MenuKeys>()))
            return;

        SwitchPause();
        // SwitchPause has already flipped the flag, so this runs when the key has just paused the
        // game, not when it resumed it.
        if (IsGamePaused)
            Physics.SyncTransforms();
    }
}
