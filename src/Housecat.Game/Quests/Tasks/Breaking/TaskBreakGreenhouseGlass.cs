/*
 * Highlights the glass when the task starts, if the scene has any, and ends the task as soon as
 * the glass is reported broken.
 */
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Quests.Tasks.Breaking;

/// <summary>Ends when the greenhouse glass breaks.</summary>
public sealed class TaskBreakGreenhouseGlass : QuestTask
{
    protected override void ActivateTask()
    {
        Scene.Find<GreenhouseGlassLogic>()?.ToggleHighlight(true);
        _environmentEventCollector.OnGreenhouseGlassBroken += ActionTaskEnd;
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnGreenhouseGlassBroken -= ActionTaskEnd;
}
