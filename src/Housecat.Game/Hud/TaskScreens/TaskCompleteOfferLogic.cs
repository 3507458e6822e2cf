using Housecat.Engine.Scenes;
using Housecat.Game.Application.Services;
using Housecat.Game.Offers;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Progress;
using Housecat.Game.Quests.Tasks;
using Housecat.Publisher;

namespace Housecat.Game.Hud.TaskScreens;

/// <summary>Shows the popup of a finished task, and doubles the task's money for a watched ad.</summary>
public sealed class TaskCompleteOfferLogic : Behaviour
{
    /// <summary>The analytics name of a task's plain money award.</summary>
    public const string IncomePlace = "task_complete";

    private const string DoubledIncomePlace = "task_double_reward";

    // Seconds.
    private const float IncomeDelay = 0.1f;
    private const float PayOutDelay = 0.5f;

    internal TaskCompletePopup popup;

    /// <summary>The placement of the rewarded ad.</summary>
    internal string rewardKey;

    private AdsService _adsService;
    private ITransactionRepoService _transactionDummyRepoService;
    private SaveLoadProgressService _saveLoadProgressService;

    /// <summary>The task that the popup shows.</summary>
    private QuestTask? activeTask;

    public void Construct(
        AdsService adsService,
        ITransactionRepoService transactionRepoService,
        SaveLoadProgressService saveLoadProgressService
    )
    {
        _adsService = adsService;
        _transactionDummyRepoService = transactionRepoService;
        _saveLoadProgressService = saveLoadProgressService;
    }

    public bool Shows(QuestTask task) => popup.IsShowing && activeTask == task;

    public void ActivatePopup(AwardSendMessageToInfoPanel reward)
    {
        if (reward.Get<QuestTask>() is not { } task)
            return;

        After(IncomeDelay, () => ReportIncome(task, IncomePlace));
        if (popup.IsShowing)
            return;

        activeTask = task;
        // Only a story task's doubling can be saved, and an offer with no ad behind it would be a dead button.
        popup.RewardButton.SceneObject.SetActive(task.IsStoryTask && Corvenna.RewardedAvailable(rewardKey));
        popup.Show(reward.Message, reward.Icon, task.MoneyAward);
    }

    public void OnClickReward() => _adsService.ShowRewardAds(rewardKey, OnRecieveReward);

    public void OnRecieveReward(bool rewarded)
    {
        if (!rewarded || activeTask is not { IsStoryTask: true, IsDoubleRewarded: false } task)
            return;

        task.IsDoubleRewarded = true;
        _saveLoadProgressService.SaveProgress();
        // The scene may have ended while the ad played.
        if (IsActiveAndEnabled)
            After(PayOutDelay, () => PayOut(task));
    }

    protected override void OnEnable() => popup.OnClickReward += OnClickReward;

    protected override void OnDisable() => popup.OnClickReward -= OnClickReward;

    private void PayOut(QuestTask task)
    {
        ReportIncome(task, DoubledIncomePlace);
        popup.Hide();
        _transactionDummyRepoService.SendMoneyUdatedEvent(isSilentMoneyUdate: false);
    }

    private void ReportIncome(QuestTask task, string place) =>
        Analytics.SoftIncome(task.MoneyAward, _transactionDummyRepoService.CalculateMoney(), place);
}
