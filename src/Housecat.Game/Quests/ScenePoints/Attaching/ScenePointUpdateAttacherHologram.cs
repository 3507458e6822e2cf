/*
 * Supplies the AttacherHologram of each active object that has one of the tags, and forces its
 * attachment when the base class applies the change.
 */
using Housecat.Game.Props.Attachers.Slots;

namespace Housecat.Game.Quests.ScenePoints.Attaching;

/// <summary>Keeps keys in the locks of tagged holograms.</summary>
public sealed class ScenePointUpdateAttacherHologram : TargetsScenePoint<AttacherHologram>
{
    internal Type[] _attacherHologramTags = [];

    protected override IEnumerable<AttacherHologram?> FindTargets() =>
        SceneLookups.Tagged<AttacherHologram>(_attacherHologramTags);

    protected override void Change(AttacherHologram target) => target.ForceAttach();
}
