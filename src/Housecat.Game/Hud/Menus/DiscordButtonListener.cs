/*
 * Handles a button that opens a link on each click and grants a one-time bonus. A stored setting
 * is the only record of the bonus: it decides the button's look on wake and ends later clicks once
 * the link is open.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Services;
using Housecat.Game.Hud.TaskScreens;
using Housecat.Game.Props.Wardrobe;
using Housecat.Game.Quests.Money;
using Housecat.Publisher.Storage;

namespace Housecat.Game.Hud.Menus;

/// <summary>Opens the community's link, and pays a bonus the first time.</summary>
public sealed class DiscordButtonListener : Component
{
    /// <summary>
    /// Goes to analytics only; changing it doesn't change the player's balance here.
    /// </summary>
    private const int ReportedBonus = 100;

    internal Image defaultButtonVisual;

    /// <summary>The look that promises money.</summary>
    internal Image moneyButtonVisual;

    private ITransactionRepoService _transactionDummyRepoService;

    private Button Button => field ??= Require<Button>();

    private bool IsPaid => Settings.GetInt(TransactionDummyRepoService.CommunityBonusKey, 0) == 1;

    public void Construct(ITransactionRepoService transactionRepoService) =>
        _transactionDummyRepoService = transactionRepoService;

    protected override void OnWake()
    {
        if (IsPaid)
            ShowPlainLook();
    }

    protected override void OnEnable() => Button.Clicked += OpenLink;

    protected override void OnDisable() => Button.Clicked -= OpenLink;

    private void OpenLink()
    {
        Application.OpenUrl(PublisherSettings.Current.communityLink);
        if (IsPaid)
            return;

        // The mark is stored before the money event and before CalculateMoney, so whatever reads
        // the setting during those calls finds the bonus already granted.
        Settings.SetInt(TransactionDummyRepoService.CommunityBonusKey, 1);
        Settings.Flush();
        _transactionDummyRepoService.SendMoneyUdatedEvent(isSilentMoneyUdate: false);
        ShowPlainLook();
        Analytics.SoftIncome(
            ReportedBonus,
            _transactionDummyRepoService.CalculateMoney(),
            TaskCompleteOfferLogic.IncomePlace
        );
    }

    private void ShowPlainLook()
    {
        defaultButtonVisual.SceneObject.SetActive(true);
        moneyButtonVisual.SceneObject.SetActive(false);
        // The button's target graphic has to follow the swap, or it would still be the image just
        // switched off.
        Button.TargetGraphic = defaultButtonVisual;
    }
}
