/*
 * Ends on the collector's glove-box-fixed event, while the glove box found in Init serves only to
 * report progress.
 */
using Housecat.Game.Props.Cars.Screws;

namespace Housecat.Game.Quests.Tasks.Cars;

public sealed class TaskFixGloveBox : QuestTask
{
    private GloveBoxLogic? _gloveBox;

    /// <summary>
    /// The destroyed check keeps Mended from being read off a dead object; the result is then null.
    /// </summary>
    public override float? Progress => _gloveBox is { IsDestroyed: false } box ? box.Mended : null;

    public override void Init()
    {
        base.Init();
        _gloveBox = Scene.Find<GloveBoxLogic>();
    }

    protected override void ActivateTask() => _environmentEventCollector.OnGloveBoxFixed += ActionTaskEnd;

    protected override void DeactivateTask() => _environmentEventCollector.OnGloveBoxFixed -= ActionTaskEnd;
}
