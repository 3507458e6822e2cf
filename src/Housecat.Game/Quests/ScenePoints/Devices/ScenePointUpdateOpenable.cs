using Housecat.Game.Props.Doors;

namespace Housecat.Game.Quests.ScenePoints.Devices;

/// <summary>Keeps a door, a case or a panel open.</summary>
public sealed class ScenePointUpdateOpenable : TargetsScenePoint<IOpenable>
{
    internal Type _openableTag;

    protected override IEnumerable<IOpenable?> FindTargets() => [SceneLookups.FirstTagged<IOpenable>(_openableTag)];

    protected override void Change(IOpenable target) => target.Open();
}
