/*
 * Ends the task when a sticker lands on a blender product. The tag is sought up the hierarchy from
 * the collider that was hit.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Props.Mincers;

namespace Housecat.Game.Quests.Tasks.Shopkeeping;

public sealed class TaskStickerOnBlenderProduct : QuestTask
{
    protected override void ActivateTask() => _environmentEventCollector.OnStickerSticked += CheckSticker;

    protected override void DeactivateTask() => _environmentEventCollector.OnStickerSticked -= CheckSticker;

    private void CheckSticker(RaycastHit hit) => EndIf(hit.Collider.GetInParent<BlenderProductTag>() is not null);
}
