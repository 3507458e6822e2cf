using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.CatHoles;

namespace Housecat.Game.Quests.ScenePoints.Locks;

/// <summary>Keeps the way with that tagged lock open, key or no key.</summary>
public sealed class ScenePointUnboltedWay : TargetsScenePoint<TransitionHole>
{
    internal Type _lockTag;

    protected override IEnumerable<TransitionHole?> FindTargets() =>
        SceneLookups.Tagged<ArticulationAttacher>([_lockTag]).Select(keyhole => keyhole.GetInParent<TransitionHole>());

    protected override void Change(TransitionHole target) => target.Unbolt();
}
