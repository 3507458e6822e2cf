namespace Housecat.Game.Quests.Tasks.Zones;

/// <summary>Ends as soon as it starts: a way to grant awards at the beginning of a phase or a visit.</summary>
public class TaskLevelStart : QuestTask
{
    protected override void ActivateTask() => ActionTaskEnd();

    protected override void DeactivateTask() { }
}
