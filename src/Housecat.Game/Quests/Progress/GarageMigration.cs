using Housecat.Game.Quests.Story;

namespace Housecat.Game.Quests.Progress;

/// <summary>Version 1.1.0 told the garage's story in another order. Its records are moved to the present one.</summary>
internal static class GarageMigration
{
    private const string OldVersion = "1.1.0";
    private const string RepairPhase = "It's time to fix it";
    private const string DrivePhase = "Let's go!";

    public static void Apply(SaveObject record, QuestSystem questSystem)
    {
        var drive = record.NameQuestPhase.IndexOf(DrivePhase);
        if (record.BuildVersion != OldVersion || drive < 0 || !record.ActiveStatusQuestPhase[drive])
            return;

        record.ActiveStatusQuestPhase[drive] = false;
        if (record.NameQuestPhase.IndexOf(RepairPhase) is >= 0 and var repair)
            record.ActiveStatusQuestPhase[repair] = true;
    }
}
