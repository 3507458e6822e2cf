/*
 * Finds a patch by name in Init, to show how far the digging has got, and finishes when a
 * completed patch of that name is reported.
 */
using Housecat.Game.Props.Garden;

namespace Housecat.Game.Quests.Tasks.Garden;

/// <summary>Ends when the patch of that name has been dug out.</summary>
public sealed class TaskDigging : QuestTask
{
    public string ObjectName = "Digging object name";

    private DiggingSurface? _patch;

    /// <summary>
    /// Null when no patch was found or it is destroyed, so a destroyed one is not read.
    /// </summary>
    public override float? Progress => _patch is { IsDestroyed: false } patch ? patch.Share : null;

    public override void Init()
    {
        base.Init();
        _patch = SceneLookups.Named<DiggingSurface>([ObjectName], includeInactive: true).FirstOrDefault();
    }

    protected override void ActivateTask() => _environmentEventCollector.OnDiggingComplete += CheckPatch;

    protected override void DeactivateTask() => _environmentEventCollector.OnDiggingComplete -= CheckPatch;

    private void CheckPatch(DiggingSurface patch)
    {
        // Compares names, not the patch found in Init, so another patch with the same name also
        // finishes the task.
        if (patch.SceneObject.Name != ObjectName)
            return;
        ActionSubTaskIncrement();
        ActionTaskEnd();
    }
}
