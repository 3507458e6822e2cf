/*
 * Supplies the Breakable of each active object that has one of the tags, and breaks it when the
 * base class applies the change.
 */
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Quests.ScenePoints.Breaking;

/// <summary>Keeps broken things broken.</summary>
public sealed class ScenePointBreakablesState : TargetsScenePoint<Breakable>
{
    internal Type[] _objectTags = [];

    protected override IEnumerable<Breakable?> FindTargets() => SceneLookups.Tagged<Breakable>(_objectTags);

    protected override void Change(Breakable target) => target.Break();
}
