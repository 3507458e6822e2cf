/*
 * Passes typed keys to the text input and follows the panel's verdict. A full input or Enter
 * raises the entry, PasswordPanel compares it and raises its correct or incorrect event, and
 * ShowResult then blocks keys until EndResult closes the panel or opens it for another try. Keys
 * and cursor both depend on TakesKeys, which needs the board activated, not yet opened and not
 * showing a result.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Computers.Keyboards;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Passwords;

/// <summary>
/// A keypad with a display. It is dead until it is activated, and stays open once its password has been typed.
/// </summary>
public sealed class PasswordBoardLogic : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float ResultTime = 1f;

    internal ComputerKeyboard _computerKeyboard;
    internal PasswordPanel _passwordPanel;

    /// <summary>Seconds between blinks of the cursor.</summary>
    internal float _firstSymbolUpdateDelay = 1f;

    internal string _computerPassword;

    private AudioEventSystem _audioEventSystem;
    private ScreenTextInput _currentTextInput;
    private bool isShowingResult;
    private bool _isCursorShown = true;
    private float _untilBlink;

    public event Action? OnCorrectPasswordEntered;

    [Uncalled]
    public PasswordPanel PasswordPanel => _passwordPanel;
    public bool IsActivated { get; private set; }
    public bool IsOpened { get; private set; }

    private bool TakesKeys => IsActivated && !IsOpened && !isShowingResult;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void Activate()
    {
        IsActivated = true;
        _passwordPanel.SceneObject.SetActive(true);
    }

    /// <summary>Shows it as solved, without telling anyone.</summary>
    public void Complete()
    {
        Activate();
        _passwordPanel.ForceClosePanel();
        IsOpened = true;
    }

    protected override void OnWake()
    {
        _currentTextInput = GetInChildren<ScreenTextInput>(includeInactive: true)!;
        // Follows IsActivated instead of plainly hiding the panel, so that an Activate made before
        // waking is not undone.
        _passwordPanel.SceneObject.SetActive(IsActivated);
    }

    protected override void OnEnable()
    {
        _computerKeyboard.OnKeyPressed += OnKeyPressed;
        _passwordPanel.OnPasswordCorrect += OnCorrect;
        _passwordPanel.OnPasswordIncorrect += ShowResult;
    }

    protected override void OnDisable()
    {
        _computerKeyboard.OnKeyPressed -= OnKeyPressed;
        _passwordPanel.OnPasswordCorrect -= OnCorrect;
        _passwordPanel.OnPasswordIncorrect -= ShowResult;
    }

    protected override void OnStart()
    {
        // A board that Complete has already solved must keep its opened display, which OpenPanel
        // would replace with a waiting cursor.
        if (!IsOpened)
            _passwordPanel.OpenPanel(_computerPassword);
    }

    protected override void OnLateFrame()
    {
        // The countdown sits behind TakesKeys, so it stands still while keys are refused. It
        // starts at zero, so the cursor flips on the first frame that takes keys and then once
        // every _firstSymbolUpdateDelay.
        if (!TakesKeys || (_untilBlink -= Time.DeltaTime) > 0f)
            return;
        (_isCursorShown, _untilBlink) = (!_isCursorShown, _firstSymbolUpdateDelay);
        _currentTextInput.ShowCursor(_isCursorShown);
    }

    private void OnKeyPressed(string keyChar)
    {
        if (!TakesKeys)
            return;
        if (KeyTexts.IsTypable(keyChar))
            _currentTextInput.Add(keyChar);
        else if (keyChar == KeyTexts.Backspace)
            _currentTextInput.RemoveLast();
        // Checked after the key is added, so the character that fills the input also submits it,
        // without Enter.
        if (keyChar == KeyTexts.Enter || _currentTextInput.IsFull)
            _currentTextInput.RaiseEntered();
    }

    private void OnCorrect()
    {
        // Set before the event, so that listeners already find the board open and EndResult later
        // takes the closing branch.
        IsOpened = true;
        OnCorrectPasswordEntered?.Invoke();
        ShowResult();
    }

    private void ShowResult()
    {
        isShowingResult = true;
        _audioEventSystem.PlayOnObject(_audioEventSystem.CoinTake, _passwordPanel.SceneObject);
        // A refusal on the panel lasts 0.1 + 0.5 + 0.1 = 0.7 seconds, so it has faded before this
        // second is over and keys are taken again.
        Tweens.After(ResultTime, EndResult).For(this);
    }

    private void EndResult()
    {
        isShowingResult = false;
        if (IsOpened)
            _passwordPanel.ClosePanel();
        else
            _passwordPanel.OpenPanel(_computerPassword);
    }
}
