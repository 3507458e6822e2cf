/*
 * Compares what is typed with a password given by the caller, and shows the outcome before it
 * closes or asks again. OpenPanel stores the password and clears the last attempt. Enter or the
 * access button leads to CheckPassword, which raises the result event at once and leaves the
 * display to PlayResult. A granted result ends in ClosePanel, a denied one in AskAgain.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Computers.Keyboards;

namespace Housecat.Game.Props.Computers.Screens;

/// <summary>The computer's password dialogue.</summary>
public sealed class ScreenPasswordPanel : ScreenWindow
{
    // Seconds.
    private const float FadeTime = 0.1f;
    private const float SwellTime = 0.3f;
    private const float ShakeTime = 0.6f;
    private const float ReadTime = 0.5f;

    private const float Swell = 1.2f;
    private const float ShakeStrength = 0.1f;

    public static readonly Colour Denied = Colour.Hex(0xD62439);
    private static readonly Colour Granted = Colour.Hex(0x1AA81F);

    internal Label _resultText;
    internal ScreenTextInput _textInput;
    internal Button _accessButton;

    private string _passwordRef = "";
    private Sequence? _resultSequence;
    /// <summary>
    /// Stays true until the next OpenPanel, so a second Enter while the result shows can't raise
    /// OnPasswordCorrect again.
    /// </summary>
    private bool _isGranted;

    public event Action<ScreenTextInput?>? OnPassPanelOpen;

    /// <summary>Raised with null.</summary>
    public event Action<ScreenTextInput?>? OnPassPanelClose;

    public event Action? OnPasswordCorrect;

    [Uncalled]
    public event Action? OnPasswordIncorrect;

    public void OpenPanel(string passwordRef)
    {
        // The last result would go on to empty or close this one.
        _resultSequence?.Kill();
        (_passwordRef, _isGranted, _resultText.Alpha) = (passwordRef, false, 0f);
        _textInput.Clear();
        // ScreenFolder drops its handler for the result on this event, so a caller must subscribe
        // to OnPasswordCorrect after OpenPanel, not before.
        OnPassPanelOpen?.Invoke(_textInput);
        SetOpen(true);
        _accessButton.SceneObject.SetActive(true);
    }

    public void ClosePanel()
    {
        _passwordRef = "";
        _textInput.Clear();
        OnPassPanelClose?.Invoke(null);
        SetOpen(false);
    }

    public void CheckPassword()
    {
        // IsOpen falls as soon as closing begins, so an entry made while the panel shrinks isn't
        // checked.
        if (_isGranted || !IsOpen)
            return;
        _isGranted = _textInput.Typed == _passwordRef;
        (_isGranted ? OnPasswordCorrect : OnPasswordIncorrect)?.Invoke();
        PlayResult(_isGranted);
    }

    public void PlayResult(bool isAccess)
    {
        _accessButton.SceneObject.SetActive(false);
        (_resultText.Text, _resultText.Colour) = isAccess ? ("Access granted", Granted) : ("Access denied", Denied);
        // Enter still works while a denial is showing, so an earlier result may be under way.
        _resultSequence?.Kill();
        var label = _resultText.Transform;
        // A swell or shake that was cut short may have left the label at another scale.
        label.LocalScale = Vector3.One;
        _resultSequence = Tweens.Sequence().Append(_resultText.TweenAlpha(1f, FadeTime)).For(this);
        // Both ways take 1.3 seconds in all: 0.1 + 0.3 + 0.3 + 0.5 + 0.1 when granted, 0.1 + 0.6 +
        // 0.5 + 0.1 when denied.
        if (isAccess)
            _resultSequence.Append(label.TweenScale(Swell, SwellTime)).Append(label.TweenScale(1f, SwellTime));
        else
            _resultSequence.Append(label.ShakeScale(new Shake(ShakeStrength), ShakeTime));
        _resultSequence
            .AppendInterval(ReadTime)
            .Append(_resultText.TweenAlpha(0f, FadeTime))
            .AppendCallback(isAccess ? ClosePanel : AskAgain);
    }

    protected override void OnEnable()
    {
        _textInput.OnTextEntered += CheckPassword;
        _textInput.OnEnterTextCancelled += ClosePanel;
        _accessButton.Clicked += CheckPassword;
    }

    protected override void OnDisable()
    {
        _textInput.OnTextEntered -= CheckPassword;
        _textInput.OnEnterTextCancelled -= ClosePanel;
        _accessButton.Clicked -= CheckPassword;
    }

    /// <summary>
    /// Also raises OnPassPanelClose once at the start.
    /// </summary>
    protected override void OnStart() => ClosePanel();

    private void AskAgain()
    {
        _textInput.Clear();
        _accessButton.SceneObject.SetActive(true);
    }
}
