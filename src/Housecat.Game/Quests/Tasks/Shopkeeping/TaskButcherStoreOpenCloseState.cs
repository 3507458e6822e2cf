/*
 * Watches the shop sign's state, and also checks it once at the start, since a sign that is
 * already open need not change again.
 */
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Quests.Tasks.Shopkeeping;

/// <summary>Ends when the shop's sign is turned to open.</summary>
public sealed class TaskButcherStoreOpenCloseState : QuestTask
{
    protected override void ActivateTask()
    {
        // Subscribed before the check, because EndIf may call DeactivateTask at once; a
        // subscription made after that would be left behind.
        _environmentEventCollector.OnButcherStoreOpenCloseStateChanged += EndIf;
        EndIf(Scene.Find<WellcomeBoard>() is { IsOpen: true });
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnButcherStoreOpenCloseStateChanged -= EndIf;
}
