/*
 * Adds one to the count for each selfie reported while the task is active, whichever activator it
 * came from.
 */
using Housecat.Game.Painting.Photos;

namespace Housecat.Game.Quests.Tasks.Outside;

public sealed class TaskSelfie : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnSelfieTaken += CountSelfie;

    protected override void DeactivateTask() => _environmentEventCollector.OnSelfieTaken -= CountSelfie;

    private void CountSelfie(SelfieActivator activator) => CountOne();
}
