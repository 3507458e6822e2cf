using Housecat.Game.Props.Paints;

namespace Housecat.Game.Quests.Tasks.Painting;

/// <summary>Counts sprayed walls, each once. It must all be done in one visit.</summary>
public sealed class TaskGraffiti : QuestTask
{
    private readonly HashSet<PaintGraffitiWall> usedGraffities = [];

    public override void EraseData()
    {
        SubTaskCompletedCount = 0;
        usedGraffities.Clear();
    }

    protected override void ActivateTask()
    {
        // A count read back from the record is of walls that are blank again, and would let one wall count twice.
        SubTaskCompletedCount = usedGraffities.Count;
        _environmentEventCollector.OnGraffitiComplete += CountWall;
    }

    protected override void DeactivateTask() => _environmentEventCollector.OnGraffitiComplete -= CountWall;

    private void CountWall(PaintGraffitiWall wall)
    {
        if (usedGraffities.Add(wall))
            CountOne();
    }
}
