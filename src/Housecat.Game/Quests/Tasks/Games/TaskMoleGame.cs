namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>Ends when enough moles have been hit in one game.</summary>
public sealed class TaskMoleGame : QuestTask
{
    internal int _moleCount;

    protected override void ActivateTask() => _environmentEventCollector.OnMoleHunterEnd += CheckMoleCount;

    protected override void DeactivateTask() => _environmentEventCollector.OnMoleHunterEnd -= CheckMoleCount;

    private void CheckMoleCount(int moleCount) => EndIf(moleCount >= _moleCount);
}
