/*
 * In state 1, calls PaintAll on each detector that Init looked up by tag, after the base class's
 * delay; other states leave the paint alone.
 */
using Housecat.Game.Props.Cars;

namespace Housecat.Game.Quests.ScenePoints.Painting;

/// <summary>Leaves the tagged surfaces fully painted.</summary>
public sealed class ScenePointCompletePaintableDetector : TargetsScenePoint<PaintableProgressDetector>
{
    internal Type[] _paintableTags = [];

    protected override IEnumerable<PaintableProgressDetector?> FindTargets() =>
        SceneLookups.Tagged<PaintableProgressDetector>(_paintableTags);

    protected override void Change(PaintableProgressDetector target) => target.PaintAll();
}
