using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Quests.Tasks.Attaching;

/// <summary>Keys, known by their objects' names, must be seated or pulled out.</summary>
public sealed class TaskAttacher : ArticulatedKeyTask
{
    internal string[] _needToAttachKeysNames = [];
    internal string[] _needToDetachKeysNames = [];

    protected override IEnumerable<ArticulationAttacher> FindKeysToAttach() =>
        SceneLookups.Named<ArticulationAttacher>(_needToAttachKeysNames);

    protected override IEnumerable<ArticulationAttacher> FindKeysToDetach() =>
        SceneLookups.Named<ArticulationAttacher>(_needToDetachKeysNames);
}
