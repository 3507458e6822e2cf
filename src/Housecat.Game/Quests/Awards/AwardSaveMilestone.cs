/*
 * Raises one of two progress flags on SaveLoadProgressService when the award is granted. It
 * doesn't save by itself: the flag reaches the stored record at the next SaveProgress.
 */
using Housecat.Game.Quests.Progress;

namespace Housecat.Game.Quests.Awards;

public enum MilestoneType
{
    TutorialEnded = 0,
    SecretRoomOpened = 1,
}

/// <summary>Changes where the game starts from now on.</summary>
public sealed class AwardSaveMilestone : TaskAward
{
    internal MilestoneType _milestoneType;

    private SaveLoadProgressService _saveLoadProgressService;

    public void Construct(SaveLoadProgressService saveLoadProgressService) =>
        _saveLoadProgressService = saveLoadProgressService;

    public override void GetAward()
    {
        // Or-assignment can only raise a flag, so a TutorialEnded award leaves IsSecretRoomOpened
        // as it was instead of clearing it.
        _saveLoadProgressService.IsTutorialEnded |= _milestoneType == MilestoneType.TutorialEnded;
        _saveLoadProgressService.IsSecretRoomOpened |= _milestoneType == MilestoneType.SecretRoomOpened;
    }
}
