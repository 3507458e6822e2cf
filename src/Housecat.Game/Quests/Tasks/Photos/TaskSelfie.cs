/*
 * Adds one for each selfie taken while the task listens, whichever activator reports it, and ends
 * at SubTaskCount.
 */
using Housecat.Game.Props.Cameras;

namespace Housecat.Game.Quests.Tasks.Photos;

public sealed class TaskSelfie : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnSelfieTaken += CountSelfie;

    protected override void DeactivateTask() => _environmentEventCollector.OnSelfieTaken -= CountSelfie;

    private void CountSelfie(SelfieActivator activator) => CountOne();
}
