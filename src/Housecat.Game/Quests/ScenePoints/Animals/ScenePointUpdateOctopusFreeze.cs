/*
 * Looks up the first active object with the given tag and unfreezes its Octopus at once; if none
 * is found, the one target is null.
 */
using Housecat.Game.Props.Octopuses;

namespace Housecat.Game.Quests.ScenePoints.Animals;

/// <summary>Frees the tagged octopus.</summary>
public sealed class ScenePointUpdateOctopusFreeze : TargetsScenePoint<Octopus>
{
    internal Type _octopusTag;

    protected override IEnumerable<Octopus?> FindTargets() => [SceneLookups.FirstTagged<Octopus>(_octopusTag)];

    protected override void Change(Octopus target) => target.ImmediateUnfreeze();
}
