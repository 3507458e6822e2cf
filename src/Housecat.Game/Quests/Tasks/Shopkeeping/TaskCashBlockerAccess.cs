/*
 * Ends the task at the first cash slot opened while it listens, whichever blocker reports it;
 * SubTaskCount plays no part.
 */
using Housecat.Game.Props.Tills;

namespace Housecat.Game.Quests.Tasks.Shopkeeping;

/// <summary>Ends when a banknote opens a cash slot.</summary>
public sealed class TaskCashBlockerAccess : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnCashBlockerAccessed += End;

    protected override void DeactivateTask() => _environmentEventCollector.OnCashBlockerAccessed -= End;

    private void End(CashBlocker blocker) => ActionTaskEnd();
}
