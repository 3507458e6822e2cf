/*
 * Supplies the ArticulationAttacher of each active object that has one of the tags, and attaches
 * its key without making that permanent.
 */
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Quests.ScenePoints.Attaching;

/// <summary>Keeps keys in tagged locks.</summary>
public sealed class ScenePointUpdateArticulationAttacher : TargetsScenePoint<ArticulationAttacher>
{
    internal Type[] _attacherTags = [];

    protected override IEnumerable<ArticulationAttacher?> FindTargets() =>
        SceneLookups.Tagged<ArticulationAttacher>(_attacherTags);

    protected override void Change(ArticulationAttacher target) => target.AttachKey(isPermanent: false);
}
