/*
 * Runs the power, lock and flash drive state of the computer. A mouse movement leads to
 * SetComputerWakeUp, which refills _sleepTimer; OnFrame drains it and calls SetComputerSleep once
 * it is used up. While the computer is locked, waking opens the password panel, and a correct
 * password leads through UnblockComputer back into SetComputerWakeUp, now on its unlocked path. A
 * flash drive in the port makes drive E grow into view, and pulling it out shrinks the drive
 * again.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Computers.Keyboards;
using Housecat.Game.Props.Computers.Screens;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Computers;

/// <summary>
/// The desk computer. It starts asleep and locked, wakes at any input, and sleeps again when left alone.
/// </summary>
public sealed partial class ComputerLogic : Behaviour
{
    // Seconds.
    private const float FadeTime = 0.1f;
    private const float WelcomeTime = 1f;
    private const float WelcomeHideTime = 0.05f;
    private const float DriveTime = 0.3f;

    /// <summary>
    /// Keeps the arrow keys and double clicks from acting, until a back button is clicked or the cat leaves.
    /// </summary>
    public bool IsSystemBusy;

    internal ComputerKeyboard _computerKeyboard;
    internal ComputerMouse _computerMouse;
    internal ArticulationAttacher _portUSB1;
    internal ScreenArrow _screenArrow;
    internal ScreenPasswordPanel _passwordPanel;
    internal ScreenImageViewer _imageViewer;
    internal ScreenGamePlayer _gamePlayer;
    internal Transform _welcomeScreen;
    internal UiGroup _computerCanvasGroup;
    internal Panel _selectFrame;

    /// <summary>One at least.</summary>
    internal ScreenFolder[] _screenFoldersDriveC;

    internal ImageViewerSwitchButton[] _backButtons;
    internal ComputerDrive _driveE;

    /// <summary>In the order in which the arrow keys go through them.</summary>
    internal ScreenElement[] _selectableScreenElements;

    /// <summary>Seconds.</summary>
    internal float _timeBeforeSleep;

    /// <summary>
    /// Handed to the password panel when a locked computer opens it.
    /// </summary>
    internal string _computerPassword;

    private AudioEventSystem _audioEventSystem;
    private Vector3 _driveEBaseScale;
    private Vector3 _welcomeScreenBaseScale;
    private float _sleepTimer;

    public event Action? OnComputerWakeUp;
    public event Action? OnComputerSleep;
    public event Action? OnComputerUnblock;
    /// <summary>
    /// DinoGameLogic takes its keys from here and compares them with KeyTexts.
    /// </summary>
    public event Action<string>? OnKeyboardKeyPressed;
    public event Action<string>? OnKeyboardKeyReleased;

    /// <summary>
    /// UnblockComputer clears it and SetComputerSleep leaves it alone, so going to sleep does not
    /// bring the password back.
    /// </summary>
    public bool IsComputerBlocked { get; private set; } = true;
    public bool IsComputerSleeping { get; private set; }

    [Uncalled]
    public bool IsFlashDriveInserted { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void ExitSystem() => IsSystemBusy = false;

    /// <summary>
    /// Taken before OnStart shrinks the drive to nothing; read later, the size it has to grow back
    /// to would be lost.
    /// </summary>
    protected override void OnWake() =>
        (_driveEBaseScale, _welcomeScreenBaseScale) = (_driveE.Transform.LocalScale, _welcomeScreen.LocalScale);

    /// <summary>
    /// Each subscription needs its twin in OnDisable, or enabling again would run the handler twice
    /// for one event. OnPasswordCorrect is in neither, because it is held only from the opening of
    /// the panel to its closing.
    /// </summary>
    protected override void OnEnable()
    {
        _computerMouse.OnMouseMoved += SetComputerWakeUp;
        _computerMouse.OnMouseClick += OnMouseClick;
        _computerMouse.OnMouseDoubleClick += OnMouseDoubleClick;
        _computerKeyboard.OnKeyPressed += OnKeyPressed;
        _computerKeyboard.OnKeyReleased += OnKeyReleased;
        _passwordPanel.OnPassPanelOpen += SetCurrentTextInput;
        _passwordPanel.OnPassPanelClose += SetCurrentTextInput;
        _passwordPanel.OnPassPanelClose += UnsubscribeOnPassPanelResult;
        _portUSB1.OnChildAttached += OnFlashDriveAttached;
        _portUSB1.OnChildDetached += OnFlashDriveDetached;
        Array.ForEach(_backButtons, button => button.OnClick += OnBackButonClicked);
    }

    protected override void OnDisable()
    {
        _computerMouse.OnMouseMoved -= SetComputerWakeUp;
        _computerMouse.OnMouseClick -= OnMouseClick;
        _computerMouse.OnMouseDoubleClick -= OnMouseDoubleClick;
        _computerKeyboard.OnKeyPressed -= OnKeyPressed;
        _computerKeyboard.OnKeyReleased -= OnKeyReleased;
        _passwordPanel.OnPassPanelOpen -= SetCurrentTextInput;
        _passwordPanel.OnPassPanelClose -= SetCurrentTextInput;
        _passwordPanel.OnPassPanelClose -= UnsubscribeOnPassPanelResult;
        _portUSB1.OnChildAttached -= OnFlashDriveAttached;
        _portUSB1.OnChildDetached -= OnFlashDriveDetached;
        Array.ForEach(_backButtons, button => button.OnClick -= OnBackButonClicked);
    }

    protected override void OnStart()
    {
        Array.ForEach(_screenFoldersDriveC, folder => folder.IsActive = true);
        _driveE.Transform.TweenScale(0f, DriveTime);
        ListActiveElements();
        SetComputerSleep();
        // SetComputerWakeUp lays the frame on the selected element, so one has to be chosen before
        // the first input.
        _selectedScreenElement = _screenFoldersDriveC[0];
    }

    protected override void OnFrame()
    {
        // The timer stands still during sleep, because the first test fails and the subtraction is
        // skipped. With _timeBeforeSleep at 30, sleep comes on the first frame that brings the
        // time since the last refill to 30 seconds.
        if (!IsComputerSleeping && (_sleepTimer -= Time.DeltaTime) <= 0f)
            SetComputerSleep();
    }

    private void SetComputerSleep()
    {
        IsComputerSleeping = true;
        _computerCanvasGroup.TweenAlpha(0f, FadeTime);
        OnComputerSleep?.Invoke();
    }

    /// <summary>
    /// Runs for an awake computer too: the sound and the reset of the welcome screen are kept for a
    /// real wake, while the timer is refilled each time.
    /// </summary>
    private void SetComputerWakeUp()
    {
        if (IsComputerSleeping)
        {
            _welcomeScreen.LocalScale = _welcomeScreenBaseScale;
            _audioEventSystem.PlayOnObject(_audioEventSystem.ComputerOn, _portUSB1.SceneObject);
        }
        (IsComputerSleeping, _sleepTimer) = (false, _timeBeforeSleep);
        MoveFrameTo(_selectedScreenElement);
        _computerCanvasGroup.TweenAlpha(1f, FadeTime);
        // The open panel already has UnblockComputer subscribed. Going on would subscribe it
        // again, and one correct password would then run it twice.
        if (IsComputerBlocked && _passwordPanel.IsOpen)
            return;
        if (IsComputerBlocked)
        {
            _passwordPanel.OpenPanel(_computerPassword);
            _passwordPanel.OnPasswordCorrect += UnblockComputer;
        }
        else
            _welcomeScreen.TweenScale(0f, WelcomeHideTime).Delayed(WelcomeTime);
        // Also raised by calls on a computer that was already awake, so a listener has to bear
        // repeats.
        OnComputerWakeUp?.Invoke();
    }

    private void UnblockComputer()
    {
        // Has to come before the wake call, which would otherwise return early at the open panel
        // and leave the welcome screen standing.
        IsComputerBlocked = false;
        SetComputerWakeUp();
        // The same 1 second after which the welcome screen begins to shrink, so the two go
        // together.
        Tweens.After(WelcomeTime, _passwordPanel.ClosePanel).For(this);
        OnComputerUnblock?.Invoke();
    }

    /// <summary>
    /// The field is ignored; the parameter is there to fit the close event.
    /// </summary>
    private void UnsubscribeOnPassPanelResult(ScreenTextInput? field) =>
        _passwordPanel.OnPasswordCorrect -= UnblockComputer;

    private void OnFlashDriveAttached(ArticulationAttacher key)
    {
        _driveE.EnableScreenElement(key.Require<FlashDrive>().SpecialContentType);
        SetFlashDrive(isInserted: true, _audioEventSystem.FlashDriveAttach);
    }

    private void OnFlashDriveDetached(ArticulationAttacher key)
    {
        _driveE.DisableScreenElement(key.Require<FlashDrive>().SpecialContentType);
        SetFlashDrive(isInserted: false, _audioEventSystem.FlashDriveDettach);
    }

    /// <summary>
    /// Inserting grows the drive to its base scale over 0.3 seconds and lists the elements after
    /// that; removal lists them at once, while the drive is still shrinking.
    /// </summary>
    private void SetFlashDrive(bool isInserted, SoundEvent sound)
    {
        IsFlashDriveInserted = isInserted;
        var change = _driveE.Transform.TweenScale(isInserted ? _driveEBaseScale : Vector3.Zero, DriveTime);
        _audioEventSystem.PlayOnObject(sound, SceneObject);
        // The frame can't be laid on a drive that has no size yet.
        if (isInserted)
            change.OnComplete(ListActiveElements);
        else
            ListActiveElements();
    }
}
