namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when a run on the computer is over with a high enough score.</summary>
public sealed class TaskDinoGameFinish : QuestTask
{
    internal int _scoreToFinish;

    protected override void ActivateTask() => _environmentEventCollector.OnDinoGameEnd += CheckDinoGameEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnDinoGameEnd -= CheckDinoGameEnd;

    private void CheckDinoGameEnd(int score) => EndIf(score >= _scoreToFinish);
}
