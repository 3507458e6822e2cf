/*
 * Adds one for each trashed surface, without looking at its marker, so any kind will do; CountOne
 * ends the task at SubTaskCount.
 */
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Shopkeeping;

/// <summary>Counts whatever goes into the trash can.</summary>
public sealed class TaskButcherSurfaceTrash : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnButcherSurfaceTrashed += CountTrash;

    protected override void DeactivateTask() => _environmentEventCollector.OnButcherSurfaceTrashed -= CountTrash;

    private void CountTrash(SurfaceMarker trash) => CountOne();
}
