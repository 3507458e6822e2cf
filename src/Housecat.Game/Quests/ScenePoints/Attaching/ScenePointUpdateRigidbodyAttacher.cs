/*
 * Supplies the RigidbodyAttacher of each active object that has one of the tags, and attaches its
 * key when the base class applies the change.
 */
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Quests.ScenePoints.Attaching;

/// <summary>Keeps rigid keys in tagged locks.</summary>
public sealed class ScenePointUpdateRigidbodyAttacher : TargetsScenePoint<RigidbodyAttacher>
{
    internal Type[] _attacherTags = [];

    protected override IEnumerable<RigidbodyAttacher?> FindTargets() =>
        SceneLookups.Tagged<RigidbodyAttacher>(_attacherTags);

    protected override void Change(RigidbodyAttacher target) => target.AttachKey();
}
