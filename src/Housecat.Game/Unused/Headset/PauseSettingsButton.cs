/*
 * Reacts to hover and press calls by swapping textures and tweening the button's scale. A press
 * moves on to the next icon and text, shrinks the button, then raises the action and grows it back
 * to hover size. IsPressed spans that whole animation and shuts out hover changes, which would
 * otherwise replace the press tween. The scale tweens all go through ScaleTo, which keeps one
 * running at a time.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;

namespace Housecat.Game.Unused.Headset;

public enum PauseButtonTypes
{
    None = -1,
    GoToSecretRoom = 0,
    SoundSwitch = 1,
    ExitGame = 2,
    ResumeGame = 3,
}

/// <summary>A button in the world, worked by a paw's pointing ray. Each press shows its next icon and text.</summary>
public sealed class PauseSettingsButton : Behaviour
{
    public PauseButtonTypes ButtonType;

    internal Renderer _buttonVisual;
    internal Renderer _iconVisual;
    internal SceneObject _disabledOverlayVisual;
    internal Label _textVisual;
    internal Texture _baseButtonTexture;
    internal Texture _hoverButtonTexture;
    internal Texture _pressButtonTexture;
    internal Texture _disabledButtonTexture;
    internal Texture[] _iconTextures;

    /// <summary>One for each icon.</summary>
    internal string[] _texts;
    internal float _hoverScaleMultiplier = 1.1f;
    internal float _pressScaleMultiplier = 0.9f;

    /// <summary>Real seconds, since the game is paused.</summary>
    internal float _animationTime = 0.1f;

    /// <summary>
    /// Taken once on waking, so that multipliers apply to the resting size and never to a scale in
    /// mid-tween.
    /// </summary>
    private float _baseScale;
    private int _buttonStateIndex;
    private Tween? _scaling;

    public event Action? OnButtonPressedAction;

    public bool IsHovered { get; private set; }

    public bool IsPressed { get; private set; }

    public bool IsDisabled { get; private set; }

    public void SetButtonActivity(bool isActive)
    {
        IsDisabled = !isActive;
        _buttonVisual.Material.Texture = isActive ? _baseButtonTexture : _disabledButtonTexture;
        _disabledOverlayVisual.SetActive(!isActive);
    }

    public void OnButtonHovered() => Hover(true);

    public void OnButtonUnhovered() => Hover(false);

    public void OnButtonPressed()
    {
        if (IsDisabled)
            return;

        IsPressed = true;
        // Wraps to the first icon after the last: with three icons the index runs 0, 1, 2, 0.
        // There must be at least one icon, as the remainder by zero throws.
        _buttonStateIndex = (_buttonStateIndex + 1) % _iconTextures.Length;
        _iconVisual.Material.Texture = _iconTextures[_buttonStateIndex];
        _textVisual.Text = _texts[_buttonStateIndex];
        _buttonVisual.Material.Texture = _pressButtonTexture;
        ScaleTo(_pressScaleMultiplier).OnComplete(Rebound);
    }

    protected override void OnWake() => _baseScale = Transform.LocalScale.X;

    private void Rebound()
    {
        // Subscribers hear of the press only after the shrink has finished, and IsPressed is still
        // true while they run.
        OnButtonPressedAction?.Invoke();
        ScaleTo(_hoverScaleMultiplier).OnComplete(() => IsPressed = false);
    }

    private void Hover(bool isHovered)
    {
        if (IsPressed || IsDisabled)
            return;

        IsHovered = isHovered;
        _buttonVisual.Material.Texture = isHovered ? _hoverButtonTexture : _baseButtonTexture;
        ScaleTo(isHovered ? _hoverScaleMultiplier : 1f);
    }

    private Tween ScaleTo(float multiplier)
    {
        // The running tween is dropped first, or two would write the same scale. A base of 2 gives
        // 1.8 when pressed and 2.2 when hovered.
        _scaling?.Kill();
        return _scaling = Transform.TweenScale(_baseScale * multiplier, _animationTime).Unscaled();
    }
}
