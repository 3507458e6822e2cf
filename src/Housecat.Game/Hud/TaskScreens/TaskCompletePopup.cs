using Housecat.Engine.Routines;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Menus;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>Celebrates a finished task and shows what it earned.</summary>
public sealed class TaskCompletePopup : Popup
{
    internal Button rewardButton;
    internal Image questImage;
    internal Label _questText;
    internal Label _moneyRewardText;

    /// <summary>Seconds.</summary>
    internal float delayToShowHideButton = 3f;

    private Routine? _closeDelay;

    public event Action? OnClickReward;

    public Button RewardButton => rewardButton;

    /// <summary>Does nothing while it shows. Without a sprite the last picture stays.</summary>
    public void Show(string text, Sprite? sprite, int rewardAmount)
    {
        if (IsShowing)
            return;

        closeButton.SceneObject.SetActive(false);
        _moneyRewardText.Text = $"+{rewardAmount}";
        questImage.Sprite = sprite ?? questImage.Sprite;
        _questText.Text = text;
        Open(freesPointer: false);
        _closeDelay = After(delayToShowHideButton, AllowClosing);
    }

    protected override void OnHidden() => _closeDelay?.Stop();

    /// <summary>Not before: the player is still busy with what this celebrates.</summary>
    private void AllowClosing()
    {
        closeButton.SceneObject.SetActive(true);
        FreePointerAtRest();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        rewardButton.Clicked += () => OnClickReward?.Invoke();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        rewardButton.ClearListeners();
    }
}
