/*
 * Checks a typed password and shows the outcome on a label and on the display's material.
 * OpenPanel stores the expected password, the text input's entered event leads to CheckPassword,
 * and PlayResult fades a message in and out. ClosePanel and ForceClosePanel both end in the opened
 * look, the first by a gradual blend and the second at once. The label is shared by the messages,
 * so a running sequence is killed before another text is set to stay.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Computers.Keyboards;
using Housecat.Game.Props.Computers.Screens;

namespace Housecat.Game.Props.Passwords;

/// <summary>The display of a password board.</summary>
public sealed class PasswordPanel : Component
{
    // Seconds.
    private const float FadeTime = 0.1f;
    private const float CorrectTime = 1f;
    private const float DeclineTime = 0.5f;
    private const float OpenedBlendTime = 1f;

    private static readonly ShaderProperty MainTextureWeight = "_MainTextureWeight";

    internal Label _resultText;
    internal ScreenTextInput _textInput;
    internal Material displayMaterial;
    internal Colour correctPanelColor;
    internal Colour correctTextColor;
    internal Colour defaultTextColor;

    private string _passwordRef = "";
    private Tween? _resultSequence;

    public event Action? OnPasswordCorrect;
    public event Action? OnPasswordIncorrect;

    /// <summary>It waits for a password.</summary>
    [Uncalled]
    public bool IsOpen { get; private set; }

    public void OpenPanel(string passwordRef)
    {
        (_passwordRef, IsOpen) = (passwordRef, true);
        _textInput.Clear();
        _textInput.ShowCursor(true);
    }

    public void ClosePanel()
    {
        _passwordRef = "";
        ShowOpened();
        Tweens.Progress(OpenedBlendTime, BlendToOpened).For(this);
    }

    public void ForceClosePanel()
    {
        ShowOpened();
        BlendToOpened(1f);
    }

    public void CheckPassword()
    {
        // The comparison is exact and has to come before PlayResult, which clears the typed text.
        // Listeners are told first, while that text is still there.
        var isAccess = _textInput.Typed == _passwordRef;
        (isAccess ? OnPasswordCorrect : OnPasswordIncorrect)?.Invoke();
        PlayResult(isAccess);
    }

    public void PlayResult(bool isAccess)
    {
        _textInput.Clear();
        (_resultText.Text, _resultText.Colour) = isAccess
            ? ("Correct!", correctTextColor)
            : ("Decline!", ScreenPasswordPanel.Denied);
        // Two sequences at once would both drive the label's alpha.
        _resultSequence?.Kill();
        _resultSequence = Tweens
            .Sequence()
            .Append(_resultText.TweenAlpha(1f, FadeTime))
            .AppendInterval(isAccess ? CorrectTime : DeclineTime)
            .Append(_resultText.TweenAlpha(0f, FadeTime))
            .For(this);
        // This would close the panel after 0.1 + 1 + 0.1 = 1.2 seconds. PasswordBoardLogic closes
        // it after 1 second, which kills the sequence before its end.
        if (isAccess)
            _resultSequence.OnComplete(ClosePanel);
    }

    protected override void OnWake() => BlendToOpened(0f);

    /// <summary>
    /// The blend is written into the material itself, so it is put back to the unopened look when
    /// the panel goes.
    /// </summary>
    protected override void OnDestroy() => BlendToOpened(0f);

    protected override void OnEnable()
    {
        _textInput.OnTextEntered += CheckPassword;
        _textInput.OnEnterTextCancelled += ClosePanel;
    }

    protected override void OnDisable()
    {
        _textInput.OnTextEntered -= CheckPassword;
        _textInput.OnEnterTextCancelled -= ClosePanel;
    }

    private void ShowOpened()
    {
        // Without this, a result still playing would go on to fade "Opened!" out.
        _resultSequence?.Kill();
        _textInput.Clear();
        (_resultText.Text, _resultText.Colour, IsOpen) = ("Opened!", defaultTextColor.WithAlpha(1f), false);
    }

    private void BlendToOpened(float share)
    {
        // A share of 0 gives full texture weight and white; 0.5 gives half the weight and a colour
        // midway; 1 gives no weight and correctPanelColor.
        displayMaterial.SetFloat(MainTextureWeight, 1f - share);
        displayMaterial.Colour = Colour.Lerp(Colour.White, correctPanelColor, share);
    }
}
