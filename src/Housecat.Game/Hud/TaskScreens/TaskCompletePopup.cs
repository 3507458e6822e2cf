/*
 * Fills in the text, picture and sum of a finished task, then asks the card stage for a turn
 * instead of appearing by itself. Appear holds the close button back for a delay, and Disappear
 * cancels that delay. Clicks on the reward button are passed on through OnClickReward.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Cards;
using Housecat.Game.Hud.Menus;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>Celebrates a finished task and shows what it earned.</summary>
public sealed class TaskCompletePopup : Popup
{
    /// <summary>Seconds.</summary>
    private const float ReadingTime = 6f;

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
        _stage.Ask(this, CardRank.Praise, ReadingTime);
    }

    public override void Appear()
    {
        closeButton.SceneObject.SetActive(false);
        base.Appear();
        _closeDelay = After(delayToShowHideButton, () => closeButton.SceneObject.SetActive(true));
    }

    public override void Disappear()
    {
        // A delay left running would reach into the next showing: with 3 seconds, a popup that
        // reappears 2.5 seconds after it first appeared would get its close button after half a
        // second.
        _closeDelay?.Stop();
        base.Disappear();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        rewardButton.Clicked += () => OnClickReward?.Invoke();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // The lambda added in OnEnable is not kept, so it cannot be removed singly; without this,
        // each enabling would add another.
        rewardButton.ClearListeners();
    }
}
