using Housecat.Game.Props.Blenders;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Counts every frame in which a tagged fruit blender has been filling its mug for long enough.</summary>
public sealed class TaskBlenderFill : ListScanTask
{
    internal Type[] _types = [];

    /// <summary>Seconds.</summary>
    [SetByContent]
    internal float MinFill = 0.5f;

    protected override Type[] Tags => _types;

    protected override void ActivateTask() => _environmentEventCollector.OnBlenderFill += Check;

    protected override void DeactivateTask() => _environmentEventCollector.OnBlenderFill -= Check;

    private void Check(FruitBlenderLogic blender) => Scan(blender.SceneObject, blender.ButtonHoldDuration >= MinFill);
}
