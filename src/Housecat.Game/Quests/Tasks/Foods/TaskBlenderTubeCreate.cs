/*
 * Checks each strand the collector reports, and ends on the first that was made from some product.
 */
using Housecat.Game.Props.Mincers;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Ends when the butcher's blender has made a strand.</summary>
public sealed class TaskBlenderTubeCreate : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnBlenderTubeCreated += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnBlenderTubeCreated -= Check;

    /// <summary>
    /// A strand with no product tags is passed over.
    /// </summary>
    private void Check(ExtrudedTube tube) => EndIf(tube.UsedBlenderProductTags.Count > 0);
}
