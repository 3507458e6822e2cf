using Housecat.Engine.Routines;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Menus;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>Celebrates a finished task and shows what it earned.</summary>
public sealed class TaskCompletePopup : Popup
{
    // Seconds.
    private const float ReadingTime = 4f;

    /// <summary>From then on, whoever plays on has seen it.</summary>
    private const float SeenTime = 1.5f;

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

        _moneyRewardText.Text = $"+{rewardAmount}";
        questImage.Sprite = sprite ?? questImage.Sprite;
        _questText.Text = text;
        _stage.Ask(this, CardRank.Praise, ReadingTime, stays: true);
    }

    public override void Appear()
    {
        closeButton.SceneObject.SetActive(false);
        base.Appear();
        _closeDelay = After(delayToShowHideButton, AllowClosing);
    }

    public override void Disappear()
    {
        _closeDelay?.Stop();
        base.Disappear();
    }

    /// <summary>
    /// Not before: the player is still busy with what this celebrates. The pointer stays captured, so that he can look
    /// round.
    /// </summary>
    private void AllowClosing()
    {
        closeButton.SceneObject.SetActive(true);
        _closeDelay = After(SeenTime, AwaitPlay);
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
