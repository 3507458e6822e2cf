using Housecat.Game.Interaction.Surfaces;

namespace Housecat.Game.Quests.Tasks.Shopkeeping;

/// <summary>Counts what goes into the trash can, each thing once a visit.</summary>
public sealed class TaskButcherSurfaceTrash : QuestTask
{
    private readonly HashSet<SurfaceMarker> _binned = [];

    protected override void ActivateTask()
    {
        _binned.Clear();
        _environmentEventCollector.OnButcherSurfaceTrashed += CountTrash;
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnButcherSurfaceTrashed -= CountTrash;

    private void CountTrash(SurfaceMarker trash)
    {
        if (_binned.Add(trash))
            CountOne();
    }
}
