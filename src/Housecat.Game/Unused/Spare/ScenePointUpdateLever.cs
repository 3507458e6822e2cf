/*
 * Supplies the levers that carry the types in _leverTags as targets, and puts a target into state
 * 1 when Change is called.
 */
using Housecat.Game.Props.Controls;
using Housecat.Game.Quests;
using Housecat.Game.Quests.ScenePoints;

namespace Housecat.Game.Unused.Spare;

/// <summary>Keeps levers thrown.</summary>
public sealed class ScenePointUpdateLever : TargetsScenePoint<Lever>
{
    internal Type[] _leverTags = [];

    protected override IEnumerable<Lever?> FindTargets() => SceneLookups.Tagged<Lever>(_leverTags);

    protected override void Change(Lever target) => target.ChangeStateController(1);
}
