using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Quests.Tasks.Attaching;

/// <summary>
/// Tagged keys must be seated or pulled out. One to be seated may still be hidden when the scene loads.
/// </summary>
public sealed class TaskAttacherByTag : ArticulatedKeyTask
{
    internal Type[] _needToAttachKeysTags = [];
    internal Type[] _needToDetachKeysTags = [];

    protected override IEnumerable<ArticulationAttacher> FindKeysToAttach() =>
        SceneLookups.Tagged<ArticulationAttacher>(_needToAttachKeysTags, includeInactive: true);

    protected override IEnumerable<ArticulationAttacher> FindKeysToDetach() =>
        SceneLookups.Tagged<ArticulationAttacher>(_needToDetachKeysTags);
}
