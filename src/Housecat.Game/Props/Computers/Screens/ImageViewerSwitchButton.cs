namespace Housecat.Game.Props.Computers.Screens;

/// <summary>An arrow of the viewer, or a back button.</summary>
public sealed class ImageViewerSwitchButton : ScreenElement
{
    /// <summary>Seconds, so that a double click counts once.</summary>
    private const float PauseTime = 0.3f;

    private float _readyAt;

    public event Action? OnClick;

    public bool IsBlocked { get; set; }
    public override bool UseFrame => false;

    public override void ClickAction()
    {
        if (IsBlocked || Time.Now < _readyAt)
            return;
        _readyAt = Time.Now + PauseTime;
        OnClick?.Invoke();
    }

    public override void DoubleClickAction() => ClickAction();
}
