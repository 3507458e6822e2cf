using Housecat.Game.Offers;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Unused.Spare;

/// <summary>
/// Ends when the ad of a box with an item of one kind has been watched. A box that opens by itself does not count.
/// </summary>
public sealed class TaskItemRewardGotten : QuestTask
{
    /// <summary>A kind of <see cref="PaidBoxStuffTag"/>.</summary>
    internal Type _targetItemType;

    private AdsService _adsService;

    public void Construct(AdsService adsService) => _adsService = adsService;

    protected override void ActivateTask() => _adsService.OnReceiveReward += CheckItem;

    protected override void DeactivateTask() => _adsService.OnReceiveReward -= CheckItem;

    private void CheckItem(PaidBoxStuffTag item) => EndIf(item.GetType() == _targetItemType);
}
