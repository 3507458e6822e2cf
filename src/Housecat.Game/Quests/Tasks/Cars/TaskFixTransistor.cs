/*
 * Ends as soon as the collector reports a fixed transistor, and listens only while active.
 */
namespace Housecat.Game.Quests.Tasks.Cars;

public sealed class TaskFixTransistor : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnTransistorFixed += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnTransistorFixed -= ActionTaskEnd;
}
