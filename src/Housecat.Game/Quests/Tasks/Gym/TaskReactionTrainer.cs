namespace Housecat.Game.Quests.Tasks.Gym;

/// <summary>Ends with the first game in which enough balls are caught.</summary>
public sealed class TaskReactionTrainer : QuestTask
{
    [SetByContent]
    internal int _completeAmount = 10;

    protected override void ActivateTask() => _environmentEventCollector.OnReactionTrainerFinished += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnReactionTrainerFinished -= Check;

    private void Check(int caught)
    {
        Log.Info($"{caught}");
        EndIf(caught >= _completeAmount);
    }
}
