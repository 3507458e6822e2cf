/*
 * Adds the XpAward of the QuestTask found by TryGet to the rewards counter, which Construct must
 * supply first.
 */
using Housecat.Game.Quests.Experience;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Game.Quests.Awards;

public sealed class AwardAddExperience : TaskAward
{
    private RewardsCounterService _rewardsCounterService;

    public void Construct(RewardsCounterService rewardsCounterService) =>
        _rewardsCounterService = rewardsCounterService;

    public override void GetAward()
    {
        // Without a task nothing is added.
        if (TryGet<QuestTask>(out var task))
            _rewardsCounterService.AddExperience(task.XpAward);
    }
}
