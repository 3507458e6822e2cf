/*
 * Gives the base its tags and passes it each painted surface reported while the task is active;
 * the base's CountIfTagged decides whether the surface counts.
 */
using Housecat.Game.Props.Cars;

namespace Housecat.Game.Quests.Tasks.Painting;

/// <summary>Counts each time that a tagged surface is finished.</summary>
public sealed class TaskPaintableProgress : TaggedThingsTask<PaintableProgressDetector>
{
    internal Type[] _needToPaintTags = [];

    protected override Type[] Tags => _needToPaintTags;

    protected override void ActivateTask() => _environmentEventCollector.OnPaintableCompleted += CountIfTagged;

    protected override void DeactivateTask() => _environmentEventCollector.OnPaintableCompleted -= CountIfTagged;
}
